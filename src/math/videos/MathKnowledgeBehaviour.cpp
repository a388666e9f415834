// The screen of the knowledge videos in the mathematics sub-app. It shows the categories and the videos of
// the selected one. While a video plays, the player takes their place.
#include "engine/draw/Canvas.h"
#include "math/videos/KnowPlayerVideoCtl.h"
#include "math/videos/MathKnowItems.h"
#include "navigation/SubAppEntry.h"
#include "ui/ByShape.h"

namespace sprout {

// Each step starts the next: the categories arrive, the first one is selected, its videos are
// requested and shown, and a tapped video goes to the player. CanvasList and CanvasViedo are
// switched in opposite directions, so that one of them is visible at a time.
class MathKnowledgeBehaviour : public Component {
 public:
  void ClickClose();
  void Awake() override;

 private:
  DESCRIBED;
  void SetZoom(bool isFullScreen);
  void ShowCategories(std::vector<MathKnowCategoryInfo> list);
  void actionMkcItemSelsect(int index);
  void GetKnowVideoList(int categoryId);
  void ShowVideos(std::vector<MathKnowVideoListInfo> list);
  void actionMkvItemClick(int index);

  Ref<Object> CanvasList, CanvasViedo, categoryContent;
  Ref<UIVertical> verticalCategory, verticalVideo;
  Ref<KnowPlayerVideoCtl> kpvcObj;
  std::vector<MathKnowCategoryInfo> knowCategoryList;
  // The fill function of the video list refers to this vector, so later lists are assigned to it
  // and it must live as long as the cells are filled.
  std::vector<MathKnowVideoListInfo> knowVideoList;
  // The name of the selected category, which the player receives together with the videos.
  std::string categoryTitle;
};

void MathKnowledgeBehaviour::Awake() {
  SetZoom(false);
  kpvcObj = CanvasViedo->Get<KnowPlayerVideoCtl>();
  kpvcObj->panel->screenChanged.Add([this](bool isFull) { SetZoom(isFull); });
  CanvasViedo->SetActive(false);
  verticalCategory->InitData();
  verticalVideo->InitData();
  // This request comes last because a stored list is delivered immediately, and ShowCategories
  // needs the list views after their InitData. A downloaded list may arrive when the screen is
  // gone, which is why self is tested.
  MathKnowCategoryService::getInstance().GetCategoryListData(true, [self = Ref(this)](auto* list) {
    if (self && list) self->ShowCategories(*list);
  });
}

// Scales the layout to the screen. On screens that are narrower than the design it gets smaller, so that less
// is cut off at the sides. A video in full screen always fills the height.
void MathKnowledgeBehaviour::SetZoom(bool isFullScreen) {
  const float match = isFullScreen ? 1 : ByShape{0.38f, 0.58f}.Now();
  for (Canvas* canvas : object->GetAllBelow<Canvas>(true)) canvas->match = match;
}

void MathKnowledgeBehaviour::ShowCategories(std::vector<MathKnowCategoryInfo> list) {
  // The member is set before the cells are filled, because the fill function reads the categories
  // from it by index.
  knowCategoryList = std::move(list);
  const auto fill = [this](Object* view, int index) {
    auto* item = view->Get<MathKnowCategoryItem>();
    item->SetItemData(knowCategoryList[index], index);
    item->actionClick = [this](int, int chosen) { actionMkcItemSelsect(chosen); };
  };
  verticalCategory->InitListForVideo(int(knowCategoryList.size()), 1, fill, true);
  // The cells must exist before one is selected, because the highlight is switched on their child
  // objects. With no categories there is no element 0 to select.
  if (!knowCategoryList.empty()) actionMkcItemSelsect(0);
}

void MathKnowledgeBehaviour::actionMkcItemSelsect(int index) {
  // Category i must be child i of the content object. With three categories and index 1, the
  // highlights of children 0 and 2 are switched off and that of child 1 is switched on.
  for (int i = 0; i < std::ssize(knowCategoryList); ++i)
    categoryContent->Child(i)->Child(1)->SetActive(i == index);
  categoryTitle = knowCategoryList[index].Name;
  GetKnowVideoList(knowCategoryList[index].CategoryId);
}

void MathKnowledgeBehaviour::GetKnowVideoList(int categoryId) {
  MathKnowVideoListService::getInstance().GetKnowVideoListData(categoryId, true,
                                                               [self = Ref(this)](auto* list) {
                                                                 // The pointer is valid only during this call, so
                                                                 // ShowVideos takes its own copy. After a failed
                                                                 // request the list is null, and the videos shown
                                                                 // before stay.
                                                                 if (self && list) self->ShowVideos(*list);
                                                               });
}

void MathKnowledgeBehaviour::ShowVideos(std::vector<MathKnowVideoListInfo> list) {
  knowVideoList = std::move(list);
  const auto fill =
      MathKnowVideoListItem::Fill(knowVideoList, [this](int chosen) { actionMkvItemClick(chosen); });
  verticalVideo->InitListForVideo(int(knowVideoList.size()), 4, fill, false);
}

// The player gets the whole list and not just the tapped video, because it goes on to the next
// ones and shows them beside the picture.
void MathKnowledgeBehaviour::actionMkvItemClick(int index) {
  CanvasList->SetActive(false);
  CanvasViedo->SetActive(true);
  kpvcObj->SetVideoData(knowVideoList, categoryTitle, index, true);
}

// Goes back one level per tap: from full screen to the player, from the player to the lists, and
// from the lists to the home screen. From a video in full screen, the home screen is therefore
// three taps away.
void MathKnowledgeBehaviour::ClickClose() {
  if (kpvcObj->isShowScreen()) return kpvcObj->ReturnScreen();
  if (!CanvasViedo->IsActiveItself()) return OpenHomeOf(AppType::Math);
  CanvasList->SetActive(true);
  CanvasViedo->SetActive(false);
}

DESCRIBE(MathKnowledgeBehaviour, Field(verticalCategory), Field(verticalVideo), Field(categoryContent),
         Field(CanvasList), Field(CanvasViedo), Method(ClickClose));

}  // namespace sprout
