/*
 * Plays one video out of a list and keeps the list beside it in step. SetVideoData takes the list,
 * opens the video and starts the scrolling; a tap on an item and the end of a video both go
 * through actionMkvItemVideo with the index to play.
 */
#include "math/videos/KnowPlayerVideoCtl.h"

#include "math/videos/MathKnowItems.h"
#include "platform/ApplicationUtil.h"
#include "platform/GoldTypes.h"
#include "video/panel/VideoTime.h"

namespace sprout {

void KnowPlayerVideoCtl::Awake() {
  verticalCategoryVideo->InitData();
  panel->pauseKeepsControls = false;
  panel->finished.Add([this] { Finished(); });
  panel->screenChanged.Add([this](bool isFull) {
    panel->hasLock = isFull;
    panel->tapHides = !isFull;
    panel->ShowControls(true);
  });
}

void KnowPlayerVideoCtl::OnDisable() {
  if (panel && panel->videoPlayer) panel->videoPlayer->Close();
}

void KnowPlayerVideoCtl::SetVideoData(std::vector<MathKnowVideoListInfo> dataInfo, std::string videoText,
                                      int index, bool isOpenVideo) {
  // Checked before anything is changed, so a bad index or an empty list leaves the current video
  // alone.
  if (index < 0 || index >= std::ssize(dataInfo)) return;
  knowVideoList = std::move(dataInfo);
  videoTextTitle = std::move(videoText);
  playIndex = index;
  videoTitle->text = knowVideoList[index].Name;
  categorTitle->text = videoTextTitle;
  if (isOpenVideo) {
    const auto fill =
        MathKnowVideoListItem::Fill(knowVideoList, [this](int chosen) { actionMkvItemVideo(chosen); });
    verticalCategoryVideo->InitListForVideo(int(knowVideoList.size()), 1, fill, true);
    panel->ShowControls(true);
  }
  StartTask(ScrollToPositon(index));
  panel->Open(knowVideoList[index].Video);
}

Task KnowPlayerVideoCtl::ScrollToPositon(int levelIndex) {
  co_await Seconds{0.2};
  Object& content = *categoryVideoContent;
  // A list shorter than its window has nothing hidden and stays at 0. With 400 hidden, an item
  // that begins at 500 scrolls only to 400, the end of the list.
  const float hidden = std::max(content.Size().y - content.Parent()->Size().y, 0.f);
  const float top = float(verticalCategoryVideo->itemHeight * levelIndex);
  content.SetAnchoredPosition({content.AnchoredPosition().x, std::min(top, hidden)});
  // Waits until the list has scrolled and its items show their new contents.
  co_await Seconds{0.02};
  // Cells are found by name, which is the index they show, not by their place among the children.
  for (Object* cell : categoryVideoContent->Children())
    cell->Child(0)->Child(1)->SetActive(cell->Name() == std::to_string(levelIndex));
}

void KnowPlayerVideoCtl::Finished() {
  using namespace ApplicationUtil;
  // Gold comes first, while playIndex still names the finished video.
  SetGoldNumTemp(GoldTypeMathKnowVideo, GoldNum05, playIndex);
  actionMkvItemVideo(NextVideo(playIndex, int(knowVideoList.size())));
}

DESCRIBE(KnowPlayerVideoCtl, Field(panel), Field(videoTitle), Field(categorTitle),
         Field(verticalCategoryVideo), Field(categoryVideoContent), Field(playIndex), Method(isShowScreen),
         Method(ReturnScreen));

}  // namespace sprout
