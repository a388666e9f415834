#pragma once
// The screen on which a child records an English book. On each page it hears the text, repeats it, and
// listens to its own recording. After the last page, the recordings can be saved as a book.
#include "books/read_along/Recordings.h"
#include "engine/skeleton/Armature.h"
#include "engine/sound/AudioSource.h"
#include "engine/ui/Image.h"
#include "english/sharing/EnglishImageHC.h"

namespace sprout {

class ShareCtl;

class FollowUpMain : public Component {
 public:
  void Org_beekerBtnClick();  // starts or stops a recording
  void AgainRecordBtnClick();
  void FinishBtnClick();  // turns to the next page
  void PlayRecordBtnClick();
  bool DetermineRecord();  // shows the page's buttons if the page is recorded

  void Awake() override;
  void Start() override;
  void Update() override;
  void OnDestroy() override;

 private:
  DESCRIBED;
  static constexpr int recordTotalTime = 5;  // the longest recording, in seconds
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
  void ShowWork(bool isNew);  // gives coins only for a new recorded book, or for the first one

  Ref<Armature> org_beeker, playRecord;
  Ref<Image> loading;
  Ref<Object> againRecord, finish, playRecordObj, Viewport;
  Ref<AudioSource> yinpinPlayer;
  Ref<EnglishImageHC> ihctl;
  Ref<ShareCtl> sCtl;

  std::vector<std::string> _audioStrList;  // the path of each page's narration
  std::shared_ptr<Clip> _RecordAudio;
  int level = 0, currentIndex = 0, totalPage = 0;
  int recordedPage = 0;  // the page that is being recorded, even if the child has turned to another one
  float recordTime = 0;
  bool recroding = false, allrecroding = false;  // a page is being recorded; its recording is being saved
  // a recording is being played; the narration is being played
  bool playrecroding = false, playoriginaling = false;
  bool isautoFollowUp = true;  // the next page's narration and recording start automatically
  TaskHandle buttonPlayback;
};

// Plays a recording and ends with it. If the file is missing or damaged, ends at once. The file is read in
// the background.
Task PlayRecording(Ref<AudioSource> player, std::string file);

}  // namespace sprout
