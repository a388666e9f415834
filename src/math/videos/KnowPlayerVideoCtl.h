#pragma once
// Plays the videos of a category one after the other, with their list beside the player. Each completed video
// earns coins.
#include "math/videos/MathKnowledge.h"
#include "ui/lists/PooledGrid.h"
#include "video/panel/VideoPanel.h"

namespace sprout {

class KnowPlayerVideoCtl : public Component {
 public:
  Ref<VideoPanel> panel;

  // `isOpenVideo` is true when the player opens; then it also fills the list. When the child only chooses
  // another video, it is false.
  void SetVideoData(std::vector<MathKnowVideoListInfo> dataInfo, std::string videoText, int index,
                    bool isOpenVideo);
  bool isShowScreen() const { return panel->IsScreen(); }
  void ReturnScreen() { panel->ReturnScreen(); }

  void Awake() override;
  void OnDisable() override;

 private:
  DESCRIBED;
  void actionMkvItemVideo(int index) { SetVideoData(knowVideoList, videoTextTitle, index, false); }
  Task ScrollToPositon(int levelIndex);
  void Finished();

  Ref<Text> videoTitle, categorTitle;
  Ref<UIVertical> verticalCategoryVideo;
  Ref<Object> categoryVideoContent;
  std::vector<MathKnowVideoListInfo> knowVideoList;
  std::string videoTextTitle;
  int playIndex = 0;
};

}  // namespace sprout
