#pragma once
// The screen on which a child records an English book. On each page it hears the text, repeats it, and
// listens to its own voice. After the last page, the child can save the recordings as a book.
#include "books/read_along/Recordings.h"
#include "engine/skeleton/Armature.h"
#include "engine/sound/AudioSource.h"
#include "engine/ui/Image.h"
#include "english/sharing/EnglishImageHC.h"

namespace sprout {

class ShareCtl;

class FollowUpMain : public Component {
 public:
  // The record button was tapped: starts the recording, or stops it if it is running.
  void Org_beekerBtnClick();
  void AgainRecordBtnClick();
  void FinishBtnClick();  // turns to the next page of the book
  void PlayRecordBtnClick();
  void BeginPage();  // has the current page read aloud and recorded, unless it has been recorded
  // Shows or hides the buttons that only make sense if the current page is recorded. Returns whether it is.
  bool DetermineRecord();

  void Awake() override;
  void Start() override;
  void Update() override;
  void OnDestroy() override;

 private:
  DESCRIBED;
  static constexpr int recordTotalTime = 5;  // the longest recording of a page, in seconds
  Recordings Files() const { return Recordings(level); }
  bool IsBusy() const { return recroding || allrecroding || playrecroding || playoriginaling; }
  void ShowPageButtons(bool on);

  Task Greet();
  Task AutoFollowUp(double time);
  Task AutoplayerAudio();
  void StartRecroding();
  void EndRecording();
  Task SaveRecording(int page);
  Task PlayTake(int page);
  Task PlayerRecord(int page);
  Task PlayerbtnRecord();
  void JudgeIfWorkComplete();
  // Shows the panel to save and share the book; `isNew` is true if the child has just recorded the last page.
  void ShowWork(bool isNew);

  Ref<Armature> org_beeker, playRecord;
  Ref<Image> loading;
  Ref<Object> againRecord, finish, playRecordObj, Viewport;
  Ref<AudioSource> yinpinPlayer;
  Ref<EnglishImageHC> ihctl;
  Ref<ShareCtl> sCtl;

  std::vector<std::string> _audioStrList;  // for each page, the path of the recording that reads its text
  std::shared_ptr<Clip> _RecordAudio;
  int level = 0, currentIndex = 0, totalPage = 0;
  int recordedPage = 0;  // the page whose recording is running, even if the child has turned to another one
  float recordTime = 0;
  // `recroding` is true while the child is recorded, `allrecroding` while that recording is being saved.
  bool recroding = false, allrecroding = false;
  // `playrecroding` is true while the child's recording is played, `playoriginaling` while the text is read
  // out
  bool playrecroding = false, playoriginaling = false;
  bool isautoFollowUp = true;  // if true, each page is read out and recorded without a tap
  TaskHandle buttonPlayback;
};

// Plays a sound file; the task ends together with the sound. If the file is missing or damaged, the task ends
// at once.
Task PlayRecording(Ref<AudioSource> player, std::string file);

}  // namespace sprout
