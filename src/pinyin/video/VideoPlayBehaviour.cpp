// Plays the films of a pinyin lesson on devices that have no video player of their own. The child gets no
// coins for these films.
#include "engine/core/Bus.h"
#include "engine/core/Type.h"
#include "engine/draw/Canvas.h"
#include "pinyin/ui/GameManagerSpell.h"
#include "pinyin/video/PinyinFilms.h"
#include "platform/AndroidHelper.h"
#include "platform/MsgConst.h"
#include "resources/FileUtil.h"
#include "video/panel/VideoChapters.h"
#include "video/panel/VideoPanel.h"
#include "video/panel/VideoTime.h"

namespace sprout {

// Start opens the first film. After that, the end of a film, an error or a skip leads to
// PlayNextVideo, until the list is used up and changeScene hands over to the lesson.
class VideoPlayBehaviour : public Component {
 public:
  void ClickCanvas() { (isLessonVideo ? goTool : goTool2)->IsActiveItself() ? hideUI() : showUI(); }
  void ClickBtnPlay() { SetPlaying(!isPlaying); }
  void ClickSlice(int frame) { videoPlayer->SeekToFrame(frame); }
  void btnSkinClick();

  void Start() override;
  void Update() override;

 private:
  DESCRIBED;
  // Counted in calls of Update, so the time depends on the frame rate: 180 frames are 3 seconds at
  // 60 frames per second.
  static constexpr int ShownFrames = 180;
  void PlayNextVideo();
  void changeScene();
  void SetVideoSliceUI();
  void SetPlaying(bool on);
  void ShowSkip(bool shown);
  void showUI();
  void hideUI();

  Ref<Video> videoPlayer;
  Ref<Image> imgBtnPlay, imgBtnPlay2, imgProgress;
  Ref<Text> textTime;
  // `goTool` has the buttons for a lesson's films, `goTool2` those for other films.
  Ref<Object> goTool, goTool2;
  Ref<Object> goProgressBg, btnSkin, btnSkin2;

  PinyinFilms* lesson = nullptr;
  std::vector<std::string> videoList;
  size_t videoIndex = 0;  // the position of the next film in `videoList`
  int autoHideUITime = ShownFrames;
  bool isPlaying = false, isLessonVideo = false, isOver = false;
  Subscription loaded;
};

void VideoPlayBehaviour::Start() {
  lesson = PinyinFilms::Current();
  if (!lesson) return ApplicationUtilSpell::GoMainScene(true);
  Ref(Canvas::Of(*object))->factor = AndroidHelper::GetLayoutScale();
  ShowSkip(false);
  // Subscribed before AttachLoader, so that a loader that finishes at once still makes the skip
  // buttons appear.
  loaded = Bus::Listen(MsgConstSpell::LoadAllResourceComplete, [this] { ShowSkip(true); });
  videoPlayer->told.Add([self = Ref(this)](VideoNews news, VideoError) {
    // An error counts as the end of the film, so a film that can't be played doesn't hold up the
    // lesson.
    if (self && (news == VideoNews::Finished || news == VideoNews::Error)) self->PlayNextVideo();
  });
  lesson->AttachLoader(*object);
  videoList = lesson->GetVideoList();
  PlayNextVideo();
}

void VideoPlayBehaviour::PlayNextVideo() {
  if (videoIndex >= videoList.size()) return changeScene();
  const std::string& name = videoList[videoIndex++];
  // A film such as "lesson_2.mp4" also uses `goTool` when the child taps the picture, but only
  // "lesson_1.mp4" shows it from the beginning.
  isLessonVideo = name.starts_with("lesson");
  goTool->SetActive(name == "lesson_1.mp4");
  goTool2->SetActive(false);
  // Reads whether `goTool` is active, so it must follow the lines that set this.
  SetVideoSliceUI();
  videoPlayer->Open(lesson->GetVideoPath(name));
  SetPlaying(true);
}

void VideoPlayBehaviour::changeScene() {
  // Later calls do nothing, so the lesson is told to change the scene only once.
  if (!std::exchange(isOver, true)) lesson->ChangeSceneForVideoScene(*object);
}

void VideoPlayBehaviour::SetVideoSliceUI() {
  const bool hasChapters = goTool->IsActiveItself();
  ShowChapters(
      *goProgressBg, hasChapters ? FileUtilSpell::LoadFile(lesson->GetVideoPath("video.txt")) : "",
      [this](std::string name) { return lesson->GetVideoPath(name); },
      [this](int frame) { ClickSlice(frame); });
}

void VideoPlayBehaviour::Update() {
  // The frame count is tested because the next line divides by it. Frame 450 of 1800 fills a
  // quarter of the bar.
  if (videoPlayer->IsPlaying() && videoPlayer->FrameCount() > 0) {
    imgProgress->SetFill(float(videoPlayer->Frame()) / float(videoPlayer->FrameCount()));
    textTime->text = getTimeString(int(videoPlayer->Position()));
  }
  // Counts down to 0, hides the buttons in that frame and then rests at -1, which means that no
  // countdown is running.
  if (autoHideUITime >= 0 && autoHideUITime-- == 0) hideUI();
}

void VideoPlayBehaviour::btnSkinClick() {
  GameManagerSpell* ui = GameManagerSpell::Instance();
  // Without a manager nobody can show the question, so the film is skipped at once. When the films
  // are over, the call has no effect.
  if (!ui || isOver) return PlayNextVideo();
  // Pauses the player directly, so `isPlaying` and the button pictures stay unchanged while the
  // question is open.
  videoPlayer->Pause();
  // The shared manager shows the box, so the answer may come when this player is gone; both
  // answers test for that.
  const Ref self(this);
  ui->ShowConfirmBox(
      "小朋友，你确定要跳过吗？",
      [self] {
        if (self) self->PlayNextVideo();
      },
      [self] {
        if (self) self->SetPlaying(true);
      });
}

void VideoPlayBehaviour::SetPlaying(bool on) {
  // After the scene change has begun, a late tap or answer mustn't start the film again.
  if (isOver) return;
  isPlaying = on;
  on ? videoPlayer->Play() : videoPlayer->Pause();
  // Both buttons are updated, whichever bar is visible, so that neither shows an old state later.
  ShowPlayOrPause(imgBtnPlay, !on);
  ShowPlayOrPause(imgBtnPlay2, !on);
}

void VideoPlayBehaviour::ShowSkip(bool shown) {
  btnSkin->SetActive(shown);
  btnSkin2->SetActive(shown);
}

void VideoPlayBehaviour::showUI() {
  // Each showing restarts the countdown in Update.
  autoHideUITime = ShownFrames;
  (isLessonVideo ? goTool : goTool2)->SetActive(true);
  if (auto* ui = GameManagerSpell::Instance()) ui->ShowBtnBack();
}

void VideoPlayBehaviour::hideUI() {
  goTool->SetActive(false);
  goTool2->SetActive(false);
  if (auto* ui = GameManagerSpell::Instance()) ui->HideBtnBack();
}

DESCRIBE(VideoPlayBehaviour, Field(videoPlayer), Field(imgBtnPlay), Field(imgBtnPlay2), Field(imgProgress),
         Field(textTime), Field(goTool), Field(goTool2), Field(goProgressBg), Field(btnSkin), Field(btnSkin2),
         Method(ClickCanvas), Method(ClickBtnPlay), Method(btnSkinClick));

}  // namespace sprout
