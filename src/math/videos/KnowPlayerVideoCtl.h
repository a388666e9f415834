#pragma once
// Plays the knowledge videos of a category one after the other. A list of the videos is beside the player.
// The child earns coins for each completed video.
#include "math/videos/MathKnowledge.h"
#include "ui/lists/PooledGrid.h"
#include "video/panel/VideoPanel.h"

namespace sprout {

class KnowPlayerVideoCtl : public Component {
 public:
  Ref<VideoPanel> panel;

  // Plays the video number `index` of a list. `isOpenVideo` is true if the player has just been opened and
  // must also fill its list, and false if the child has chosen another video there.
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
