// The literacy album of poems: a tab for each category, the videos of the selected category, and a player
// that plays one video after the other. A video continues when another category is opened.
#include "engine/core/Bus.h"
#include "engine/core/World.h"
#include "engine/scene/Template.h"
#include "navigation/loading/PackageSceneHelper.h"
#include "platform/ApplicationUtil.h"
#include "platform/GoldTypes.h"
#include "platform/MsgConst.h"
#include "progress/stats/StatsService.h"
#include "video/album/AlbumItems.h"
#include "video/album/VideoDal.h"
#include "video/panel/VideoPanel.h"
#include "video/panel/VideoTime.h"

namespace sprout {
namespace {

using Items = std::vector<Ref<AlbumItem>>;

// Creates an item from the template of this kind and appends it. The number in its name is read
// before the append, so it equals the item's index: the first tab is named topItem0.
AlbumItem* AddItem(Items& items, const std::string& kind, Object* content, Vec2 place) {
  Object* item = Create("Prefabs/Video/" + kind, content);
  item->SetName(kind + std::to_string(items.size()));
  item->SetAnchoredPosition(place);
  return items.emplace_back(item->Get<AlbumItem>());
}

// Tells every item whether it is the chosen one, which also deselects the previous one. An empty
// list is allowed; it occurs while the rows of a category are still being requested.
void Select(const Items& items, int index) {
  for (int i = 0; i < std::ssize(items); ++i) items[i]->ChangeIsSelect(i == index);
}

}  // namespace

// UpdeteList makes the tabs and opens the first, ActionChoose requests the videos of a tab,
// ShowVideos makes their rows, and RActionChoose opens a video in the panel. When a video ends,
// Finished chooses the next one.
class PlayerVideoCtl : public Component {
 public:
  void Back();
  void Start() override;

 private:
  DESCRIBED;
  void UpdeteList(std::vector<VideoClassModel> categories);
  void ActionChoose(int category);
  void ShowVideos(std::vector<VideoListModel> videos);
  void RActionChoose(int video);
  void Finished();
  // Outside full screen the button stays visible; in full screen it follows the panel's controls.
  // Both events of the panel lead here, since either can change the answer.
  void ShowBack() { btnBack->SetActive(!panel->IsScreen() || panel->IsShowControl()); }
  void Say(const char* text);

  Ref<VideoPanel> panel;
  Ref<Object> btnBack, tabContent, listContent;
  Ref<Text> EmptyText;

  std::vector<VideoClassModel> CmodelList;
  // The videos of the category that was opened last. Categories without videos don't change this list.
  std::vector<VideoListModel> LmodelList;
  // LItemList can be empty while LmodelList still holds videos, because the rows are removed as
  // soon as a tab is chosen.
  Items CItemList, LItemList;
  int playIndex = 0;
  // The number of requests for lists of videos so far. Only the answer to the latest one is used.
  int requests = 0;
  bool isIpad = false;
  Subscription pauses, resets;
};

void PlayerVideoCtl::Start() {
  isIpad = ApplicationUtil::IsDeviceForPad();
  pauses = Bus::Listen(MsgConst::PauseVideo, [this] { panel->PauseVideo(); });
  resets = Bus::Listen(MsgConst::ResetVideo, [this] { panel->ResetVideo(); });
  panel->finished.Add([this] { Finished(); });
  panel->controlsShown.Add([this](bool) { ShowBack(); });
  panel->screenChanged.Add([this](bool) { ShowBack(); });
  // The result isn't examined: the list is read in either case, and an empty one leads to the
  // message in UpdeteList.
  Refresh<VideoCategories>([self = Ref(this)](Result<void>) {
    if (self) self->UpdeteList(VideoCategories::getInstance().GetList());
  });
  StatsService::getInstance().ModuleClick(StatsService::Poem);
}

void PlayerVideoCtl::UpdeteList(std::vector<VideoClassModel> categories) {
  CmodelList = std::move(categories);
  if (CmodelList.empty()) return Say("网络不好，请联系家长");
  tabContent->SetSize({217.f * float(CmodelList.size()), 74});
  for (int i = 0; i < std::ssize(CmodelList); ++i)
    AddItem(CItemList, "topItem", tabContent, {172.f * float(i), 74})
        ->Show(CmodelList[i].videoname, CmodelList[i].normal_image, [this, i] { ActionChoose(i); });
  ActionChoose(0);
}

void PlayerVideoCtl::ActionChoose(int category) {
  // The rows disappear before the new list has arrived. LItemList is emptied in the same step, so
  // that Select can't reach a destroyed row.
  for (const Ref<AlbumItem>& row : std::exchange(LItemList, {})) Destroy(row->object);
  Select(CItemList, category);
  // If two tabs are tapped quickly, their requests get the numbers 2 and 3. When the answer to 2
  // arrives, `requests` is already 3 and the answer is dropped.
  VideoDal::GetVideoList(CmodelList[category].category_id,
                         [self = Ref(this), request = ++requests](ApiModelListInfo<VideoListModel> list) {
                           if (!self || self->requests != request) return;
                           if (!list) return self->Say("网络不好，请联系家长");
                           self->ShowVideos(std::move(list.Data));
                         });
}

void PlayerVideoCtl::ShowVideos(std::vector<VideoListModel> videos) {
  Say(videos.empty() ? "这里还没有视频" : "");
  if (videos.empty()) return;
  // Must be read before the list is replaced. Only the first list with videos starts one by
  // itself; later lists leave the current video running.
  const bool isFirst = LmodelList.empty();
  LmodelList = std::move(videos);
  const auto count = float(LmodelList.size());
  listContent->SetAnchoredPosition({15, 0});
  // Three videos need 630 by 111 on a tablet, where the rows lie side by side, and 205 by 383 on
  // other devices, where they are stacked.
  listContent->SetSize(isIpad ? Vec2{210 * count, 111} : Vec2{205, 121 * count + 20});
  for (int i = 0; i < std::ssize(LmodelList); ++i)
    AddItem(LItemList, "rightItem", listContent,
            isIpad ? Vec2{210.f * float(i), 15} : Vec2{0, -121.f * float(i)})
        ->Show(LmodelList[i].videoname, LmodelList[i].image, [this, i] { RActionChoose(i); });
  if (isFirst) RActionChoose(0);
}

void PlayerVideoCtl::RActionChoose(int video) {
  playIndex = video;
  panel->Open(LmodelList[video].video);
  Select(LItemList, video);
}

void PlayerVideoCtl::Finished() {
  using namespace ApplicationUtil;
  // Comes before RActionChoose, which overwrites playIndex, so that the reward is recorded for the
  // video that has just ended.
  SetGoldNumTemp(GoldTypeChineseAncientPoetry, GoldNum05, playIndex);
  RActionChoose(NextVideo(playIndex, int(LmodelList.size())));
}

void PlayerVideoCtl::Say(const char* text) { EmptyText->text = text; }

void PlayerVideoCtl::Back() {
  // In full screen the first press only leaves full screen; the next one opens the main scene.
  if (panel->IsScreen()) panel->ReturnScreen();
  else PackageSceneHelper::LoadMainScene();
}

DESCRIBE(PlayerVideoCtl, Field(panel), Field(btnBack), Field(tabContent), Field(listContent),
         Field(EmptyText), Method(Back));

}  // namespace sprout
