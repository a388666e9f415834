#pragma once
// The microphone button of the speaking exercise. It starts and stops the recording, and reacts to the score
// with praise, coins or another try. If the device sends no score in time, the game continues without one.
#include "engine/core/ScenePart.h"
#include "engine/skeleton/Armature.h"
#include "engine/text/Text.h"
#include "engine/ui/Button.h"
#include "english/follow_talk/Marking.h"

namespace sprout::FollowTalk {

// Receives the scores of the recordings. The device sends them to the object with the name "Score".
class GetScore : public ScenePart<GetScore> {
 public:
  Ref<Text> text;  // shows the score on the screen, for developers
  float _score = 0;
  bool isSilent = false;  // true if the child has said nothing during the recording
  std::string Mp3File;    // the text behind the "+" in the device's last reply
  Action callback;        // called once, when the next score arrives
  void ScoreCallback(std::string score);
};

class MicManager : public ScenePart<MicManager> {
 public:
  Ref<Button> mic;
  Ref<Armature> _animation, _bgAnim;  // `_animation` is the microphone, `_bgAnim` the sound waves around it
  Ref<Object> Bg_Image;  // the first child of this object is a ring that fills up during the recording
  int touch_anim = 2, record_anim = 3, save_anim = 1;
  // `total_record_time` is the longest recording, `local_wait_time` the longest wait for its score; both in
  // seconds.
  float total_record_time = 5, local_wait_time = 10;
  bool isStartRecord = false;  // true while the ring around the microphone is filling up

  void Invite();   // lets the child record the sentence after it was read out
  void Touch();    // starts the recording, or stops it if it is running
  void forSkip();  // stops the recording and ignores its score; called when the child skips the game
  void ChangeSceneAction();  // stops the recording and waits for its score
  void PlayDragonAnim(int id, bool loop);
  float GetMaxVolume() const;  // returns the present volume at the microphone, 0 to 1

  void Update() override;
  void OnDisable() override;

 private:
  void Record();
  void Check();
  void StopRecord();
  void Marking();
  Task AskAgain();
  Task Reward(Outcome outcome);
  void Save(bool isDone = true);  // `isDone` tells whether the child has said the sentence
  void ShowIdle();
  void StopWaiting();
  void SetRing(float share);

  float record_time = 0;
  Timer scoreWait;
};

}  // namespace sprout::FollowTalk
