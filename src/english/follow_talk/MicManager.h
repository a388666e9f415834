#pragma once
// The microphone button of follow-talk. It starts and stops the device's recording, and reacts to the score
// with praise, coins or another try. If no score arrives in time, the game goes on without one.
#include "engine/core/ScenePart.h"
#include "engine/skeleton/Armature.h"
#include "engine/text/Text.h"
#include "engine/ui/Button.h"
#include "english/follow_talk/Marking.h"

namespace sprout::FollowTalk {

// Receives the scores from the device, which sends them to the object "Score".
class GetScore : public ScenePart<GetScore> {
 public:
  Ref<Text> text;  // shows the score to developers
  double _score = 0;
  bool isSilent = false;  // nobody has spoken
  std::string Mp3File;    // the text that the device sent after the last score
  Action callback;        // called once with the next score
  void ScoreCallback(std::string score);
};

class MicManager : public ScenePart<MicManager> {
 public:
  Ref<Button> mic;
  Ref<Armature> _animation, _bgAnim;  // the microphone, and the sound waves around it
  Ref<Object> Bg_Image;               // its first child is a ring that fills during the recording
  int touch_anim = 2, record_anim = 3, save_anim = 1;
  float total_record_time = 5,
        local_wait_time = 10;  // in seconds: the longest recording, and the longest wait for its score
  bool isStartRecord = false;  // the ring around the microphone is filling

  void Invite();             // called after the sentence was read out; lets the child record
  void Touch();              // starts or stops the recording
  void forSkip();            // stops the recording and ignores its score
  void ChangeSceneAction();  // stops the recording and waits for its score
  void PlayDragonAnim(int id, bool loop);
  float GetMaxVolume() const;  // the present volume at the microphone, 0 to 1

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
