// Plays the films of a pinyin lesson in the device's own video player. The player reports when a film has
// started or ended.
#include "engine/core/Bus.h"
#include "engine/core/Type.h"
#include "engine/files/Files.h"
#include "pinyin/SpellMergeManager.h"
#include "pinyin/loading/TransitionNativeSpell.h"
#include "pinyin/ui/GameManagerSpell.h"
#include "pinyin/video/PinyinFilms.h"
#include "platform/KeepScreenAwake.h"
#include "platform/MsgConst.h"
#include "platform/PathHelper.h"
#include "platform/PreferenceKeys.h"
#include "resources/FileUtil.h"

namespace sprout {
namespace {

// `Receiver` marks this player's own requests for the mask, so that it can recognise the answer.
// The two file names are those of the films that are treated differently below.
constexpr const char *Receiver = "HevcVideoBehaviour", *LessonFilm = "lesson_1.mp4", *Trailer = "trailer.mp4";

void Tell(std::string_view command, std::vector<Value> arguments = {}) {
  SpellMergeManager::getInstance().Call(command, arguments);
}
const char* Flag(bool on) { return on ? "1" : "0"; }

// Returns null if there is no manager. Unlike GameManagerSpell::Mask, it adds the component if
// that is absent.
TransitionNativeSpell* DeviceMask() {
  GameManagerSpell* ui = GameManagerSpell::Instance();
  return ui ? ui->object->GetOrAdd<TransitionNativeSpell>() : nullptr;
}

}  // namespace

class HevcVideoBehaviour : public Component {
 public:
  // Functions that the device's video player calls.
  void PlayFirstFrameCallback() {
    // Once `isOver` is set, the mask covers the change to the next scene, so a late report from
    // the player mustn't remove it.
    if (auto* mask = DeviceMask(); mask && !isOver) mask->HideTransition();
  }
  void FinishPlayCallback() {
    // Lifts the mask here too, in case the film ended without reporting its first frame.
    PlayFirstFrameCallback();
    PlayNextVideo();
  }
  // Skips only the current film; the next one in the list still plays.
  void SkinCallback() { PlayNextVideo(); }
  void ClickBackCallback() { ApplicationUtilSpell::GoMainScene(true); }
  void AddGoldCoin(std::string) { lesson->AddGoldCoin(5); }
  void OnClickSkip(std::string name) { lesson->AddSkipVideo(name); }

  void Start() override;
  void OnDestroy() override { KeepScreenAwake(); }

 private:
  void PlayNextVideo();
  void PlayVideo(const std::string& videoUrl, bool isLessonVideo, bool inBundle, bool haveNextVideo,
                 bool showTransition) const;
  static void ShowVideoUI() { AndroidDebug::AndroidLog("showVideoUi"); }
  void SetVideoSliceUI() const;
  void ShowVideoSlice(const std::string& configText) const;
  void ChangeScene();
  void FinishShowTransition(const std::string& receiver);

  PinyinFilms* lesson = nullptr;
  std::vector<std::string> videoList;
  size_t videoIndex = 0;  // the position of the next film in `videoList`
  std::string videoName;
  bool isOver = false;
  Subscription loaded, covered;
};

void HevcVideoBehaviour::Start() {
  lesson = PinyinFilms::Current();
  if (!lesson) return ClickBackCallback();
  // Both subscriptions come before AttachLoader, so that the message of a loader that finishes at
  // once isn't missed.
  loaded = Bus::Listen(MsgConstSpell::LoadAllResourceComplete, [] { Tell("LoadResComplete"); });
  covered = Bus::Listen(MsgConstSpell::FinishShowTransition,
                        [this](std::string receiver) { FinishShowTransition(receiver); });
  ShowVideoUI();
  lesson->AttachLoader(*object);
  videoList = lesson->GetVideoList();
  PlayNextVideo();
}

void HevcVideoBehaviour::PlayNextVideo() {
  // An empty list also ends here, so a lesson without films goes straight on to its scene.
  if (videoIndex >= videoList.size()) return ChangeScene();
  videoName = videoList[videoIndex];
  const bool isLessonVideo = videoName == LessonFilm, isFirstLevel = lesson->LevelId() == 1;
  std::string path = lesson->GetVideoPath(videoName);
  // Films of other levels are reported as not built in, wherever their path lies.
  const bool inBundle = isFirstLevel && Folders::IsBuiltIn(path);
  // Only the path changes, from "lesson_1.mp4" to "lesson_1_wo.mp4" in the same folder.
  // `videoName` keeps the plain name, which ChangeScene compares later.
  if (isLessonVideo && isFirstLevel && AppConstSpell::UserDefault_SettingOSpeakMode.Get() == 1)
    path = Paths::Join(Paths::Folder(path), "lesson_1_wo.mp4");
  PlayVideo(PathHelperSpell::AddFileProtocol(path), isLessonVideo, inBundle,
            videoIndex + 1 < videoList.size(), videoName != Trailer);
  if (isLessonVideo) SetVideoSliceUI();
  // Raised only after PlayVideo, which reads the index to tell whether a film came before. With
  // three films, the flags for an earlier and a next film are 0 and 1, then 1 and 1, then 1 and 0.
  ++videoIndex;
}

void HevcVideoBehaviour::PlayVideo(const std::string& videoUrl, bool isLessonVideo, bool inBundle,
                                   bool haveNextVideo, bool showTransition) const {
  using AndroidDebug::AndroidLog;
  AndroidLog("PlayVideo");
  Tell(isLessonVideo ? "showVieoWithProgressCmd" : "showVieoNoProgressCmd",
       {videoUrl, Flag(inBundle), Flag(isLessonVideo), Flag(videoIndex > 0), Flag(haveNextVideo),
        Flag(showTransition)});
  if (isLessonVideo) return;
  AndroidLog("showVieoNoProgressCmd");
  AndroidLog(haveNextVideo ? "haveNextVideo true" : "haveNextVideo false");
  AndroidLog(inBundle ? "showVieoNoProgressCmd1" : "showVieoNoProgressCmd2");
}

void HevcVideoBehaviour::SetVideoSliceUI() const {
  const std::string configText = FileUtilSpell::LoadFile(lesson->GetVideoPath("video.txt"));
  // If the text is empty, the player is sent no chapters and the film plays without them.
  if (!configText.empty()) ShowVideoSlice(configText);
}

void HevcVideoBehaviour::ShowVideoSlice(const std::string& configText) const {
  Tell("getVideoInfo", {configText, std::to_string(lesson->LevelId())});
}

void HevcVideoBehaviour::ChangeScene() {
  // A skip or an end reported after the last film leads here again; only the first call may start
  // the scene change.
  if (std::exchange(isOver, true)) return;
  auto* mask = DeviceMask();
  // Without a mask no message will arrive, so the scene changes directly. Passing `Receiver`
  // satisfies the test in FinishShowTransition.
  if (videoName == Trailer || !mask) return FinishShowTransition(Receiver);
  // The scene changes later, when the message that the mask is closed names `Receiver`. Category 1
  // gives type 0.
  mask->ShowTransition(true, Receiver, ApplicationUtilSpell::GetCategory(lesson->LevelId()) - 1);
}

void HevcVideoBehaviour::FinishShowTransition(const std::string& receiver) {
  // The message goes to all listeners on the bus, and masks can be requested for other receivers,
  // whose messages mustn't change the scene here.
  if (receiver == Receiver) lesson->ChangeSceneForVideoScene(*object);
}

DESCRIBE(HevcVideoBehaviour, Method(PlayFirstFrameCallback), Method(FinishPlayCallback), Method(SkinCallback),
         Method(ClickBackCallback), Method(AddGoldCoin), Method(OnClickSkip));

}  // namespace sprout
