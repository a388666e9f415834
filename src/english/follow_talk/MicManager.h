#pragma once
// The microphone of follow-talk. The device records and scores; this starts and stops it, and turns the score
// into praise, coins or another try. A score that never comes ends the sentence after a while.
#include "engine/skeleton/Armature.h"
#include "engine/ui/Button.h"
#include "english/follow_talk/Marking.h"
#include "english/lessons/LevelConfig.h"

namespace sprout::FollowTalk {

// On the object "Score", to which the device answers.
class GetScore : public ScenePart<GetScore> {
 public:
  double _score = 0;
  Action callback;  // waits for the next score
  void ScoreCallback(std::string score);
};

class MicManager : public ScenePart<MicManager> {
 public:
  Ref<Button> mic;
  Ref<Armature> _animation, _bgAnim;  // the microphone, and the waves around it
  Ref<Object> Bg_Image;               // its first child is the ring that fills
  int touch_anim = 2, record_anim = 3, save_anim = 1;
  float total_record_time = 5,
        local_wait_time = 10;  // seconds: the longest recording, and wait for its score
  bool isStartRecord = false;  // the ring advances

  void Invite();  // the sentence has been said
  void Touch();   // starts or stops the recording
  void Cancel();  // nothing follows from what was recorded

  void Update() override;
  void OnDisable() override { Cancel(); }
  void OnDestroy() override;

 private:
  void Record();
  void Check();
  void CheckOffline();
  void StopRecord();
  void Marking();
  Task AskAgain();
  Task Reward(Outcome outcome);
  void Save();
  void ShowIdle();
  void SetRing(float share);

  float record_time = 0;
  Timer scoreWait;
};

}  // namespace sprout::FollowTalk
