#pragma once
// Reading along: the child hears a page, says it, and hears itself. With the last page the takes become a
// work.
#include "books/read_along/Recordings.h"
#include "engine/skeleton/Armature.h"
#include "engine/sound/AudioSource.h"
#include "engine/ui/Image.h"
#include "english/sharing/EnglishImageHC.h"

namespace sprout {

class ShareCtl;

class FollowUpMain : public Component {
 public:
  void Org_beekerBtnClick();  // starts a recording, or ends it
  void AgainRecordBtnClick();
  void FinishBtnClick();  // the next page
  void PlayRecordBtnClick();
  bool DetermineRecord();  // shows the page's buttons if it has a take

  void Awake() override;
  void Start() override;
  void Update() override;
  void OnDestroy() override;

 private:
  DESCRIBED;
  static constexpr int recordTotalTime = 5;  // seconds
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
  void ShowWork(bool isNew);  // only a new one, or the first, brings coins

  Ref<Armature> org_beeker, playRecord;
  Ref<Image> loading;
  Ref<Object> againRecord, finish, playRecordObj, Viewport;
  Ref<AudioSource> yinpinPlayer;
  Ref<EnglishImageHC> ihctl;
  Ref<ShareCtl> sCtl;

  std::vector<std::string> _audioStrList;  // the narration of each page
  std::shared_ptr<Clip> _RecordAudio;
  int level = 0, currentIndex = 0, totalPage = 0;
  int recordedPage = 0;  // that of the running recording, wherever the child has gone since
  float recordTime = 0;
  bool recroding = false, allrecroding = false;         // a take is recorded, is saved
  bool playrecroding = false, playoriginaling = false;  // a take plays, the narration does
  bool isautoFollowUp = true;                           // narration and recording will come by themselves
  TaskHandle buttonPlayback;
};

// A worker reads the file. One that is missing or broken is silent and lasts no time.
Task PlayRecording(Ref<AudioSource> player, std::string file);

}  // namespace sprout
