#pragma once
// The microphone of follow-talk. The device records and scores; this starts and stops it, and turns the score
// into praise, coins or another try. A score that never comes ends the sentence after a while.
#include "engine/core/ScenePart.h"
#include "engine/skeleton/Armature.h"
#include "engine/text/Text.h"
#include "engine/ui/Button.h"
#include "english/follow_talk/Marking.h"

namespace sprout::FollowTalk {

// On the object "Score", to which the device answers.
class GetScore : public ScenePart<GetScore> {
 public:
  Ref<Text> text;  // shows the score to makers
  double _score = 0;
  bool isSilent = false;  // nobody has spoken
  std::string Mp3File;    // what the device has said behind the last score
  Action callback;        // waits for the next score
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

  void Invite();             // the sentence has been said
  void Touch();              // starts or stops the recording
  void forSkip();            // stops it, and nothing follows from what was recorded
  void ChangeSceneAction();  // stops it, and the score is waited for
  void PlayDragonAnim(int id, bool loop);
  float GetMaxVolume() const;  // 0 to 1, of what was heard just now

  void Update() override;
  void OnDisable() override;

 private:
  void Record();
  void Check();
  void StopRecord();
  void Marking();
  Task AskAgain();
  Task Reward(Outcome outcome);
  void Save();
  void ShowIdle();
  void StopWaiting();
  void SetRing(float share);

  float record_time = 0;
  Timer scoreWait;
};

}  // namespace sprout::FollowTalk
