// Plays an English song, and returns to the list of songs at its end. The buttons for the film belong to the
// class VideoPanel.
#include "engine/scene/Scenes.h"
#include "english/songs/SongLists.h"
#include "video/panel/VideoPanel.h"

namespace sprout {

class SongController : public Component {
 public:
  void FinishPlay() {
    if (!std::exchange(isFinishPlay, true)) StartTask(FinishPlayideo());
  }

  void OnClickBakc() {
    if (std::exchange(isLeaving, true)) return;
    LogInfo("返回主场景");
    Scenes::Load("SongListScene");
  }

  void Start() override {
    LogInfo("加载视频URL为： {}", SongSceneHelper::VideoPath);
    SongViedo->finished.Add([this] { FinishPlay(); });
    SongViedo->videoPlayer->told.Add([self = Ref(this)](VideoNews news, VideoError) {
      if (self) VideoEvent(news);
    });
    SongViedo->Open(SongSceneHelper::VideoPath);
  }

 private:
  DESCRIBED;

  static void VideoEvent(VideoNews news) {
    static const std::map<VideoNews, const char*> notes{{VideoNews::MetaData, "媒体数据准备准备中触发"},
                                                        {VideoNews::Ready, "准备去播放触发"},
                                                        {VideoNews::Started, "开始播放触发"},
                                                        {VideoNews::Closing, "关闭播放器触发"},
                                                        {VideoNews::Error, "报错误时触发"}};
    if (notes.contains(news)) LogInfo("{}", notes.at(news));
    // Removes a song that can't be played, so that the next tap on it downloads it again.
    if (news == VideoNews::Error) SongResService::getInstance().Forget(SongSceneHelper::SongId);
  }

  Task FinishPlayideo() {
    co_await Seconds{1.8};
    SongViedo->videoPlayer->Stop();
    co_await Seconds{0.02};
    OnClickBakc();
  }

  Ref<VideoPanel> SongViedo;
  bool isFinishPlay = false, isLeaving = false;
};
DESCRIBE(SongController, Field(SongViedo), Method(FinishPlay), Method(OnClickBakc));

}  // namespace sprout
