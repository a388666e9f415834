// The scene "ActivityListScene": a row with the posters of all promotional activities. A tap on a poster
// opens the activity. Since this leaves the application, a parent must confirm it first.
#include "engine/text/Text.h"
#include "engine/ui/Image.h"
#include "navigation/SubAppEntry.h"
#include "navigation/loading/PackageSceneHelper.h"
#include "sharing/activities/ActivityListDal.h"
#include "sharing/activities/UIHorizontal.h"

namespace sprout {

class ActivityListUI : public Component {
 public:
  void Start() override {
    list->InitData();
    ActivityListDal::GetActivityList([self = Ref(this)](ApiModelListInfo<ActivityListInfo> answer) {
      if (!self) return;
      if (!answer) self->empty->GetBelow<Text>(true)->text = "活动暂时打不开，请检查网络后再来！";
      self->Show(std::move(answer.Data));
    });
  }
  void OnClickBack() { OpenHomeOf(LevelSceneHelper::appType); }

 private:
  DESCRIBED;
  void Show(std::vector<ActivityListInfo> found) {
    activities = std::move(found);
    const int count = static_cast<int>(activities.size());
    empty->SetActive(count == 0);
    // If the row of posters is shorter than the screen, it is shown in the middle.
    const float room = object->Size().x;
    list->object->SetWidth(std::min(room, float(std::max(count, 1) * list->itemWidth)));
    list->InitActivityList(
        count, [this](int index) { Open(activities[size_t(index)]); },
        [this](Object* item, int index) {
          list->SetImage(activities[size_t(index)].image, item->Child("poster")->Get<Image>());
        });
  }

  static void Open(const ActivityListInfo& activity) {
    PackageSceneHelper::AskParents([activity] { OpenActivity(activity); });
  }

  Ref<UIHorizontal> list;
  Ref<Object> empty;  // a message that is visible if there are no activities
  std::vector<ActivityListInfo> activities;
};

DESCRIBE(ActivityListUI, Field(list), Field(empty), Method(OnClickBack));

}  // namespace sprout
