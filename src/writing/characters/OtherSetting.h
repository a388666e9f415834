#pragma once
// What a writing scene shows as a reward: a cartoon figure, such as an animal or a robot, that reacts to
// every stroke and plays a special animation when the character is complete. Also ends the lesson after the
// last round.
#include <string>
#include <vector>

#include "engine/core/Convert.h"
#include "engine/core/Frame.h"
#include "engine/core/Object.h"

namespace sprout {

class AnimatorLite;
class AnimatorMini;
class Armature;
class AudioClipCache;
class AudioSource;
class DBAccess;
class WriteController;

enum class AnimType {
  EatFoodAndChangeColor,
  EatChip,
  BeatBalloon,
  FlyMachine,
  Drink,
  Robot,
  Bath,
  new_EatFoodAndChangeColor,
  new_BeatBalloon,
  new_Bath,
  new_Robot,
  new_FlyMachine,
  new_Drink,
  new_EatChip
};
DESCRIBE_ENUM(AnimType, EatFoodAndChangeColor, EatChip, BeatBalloon, FlyMachine, Drink, Robot, Bath,
              new_EatFoodAndChangeColor, new_BeatBalloon, new_Bath, new_Robot, new_FlyMachine, new_Drink,
              new_EatChip);

class OtherSetting : public Component {
 public:
  AnimType animType = AnimType::EatFoodAndChangeColor;
  std::vector<Ref<AnimatorMini>> animators;
  Ref<AudioClipCache> clipCache;
  Ref<AudioSource> player1, player2;  // player1 plays voices, player2 plays sound effects

  Ref<AnimatorMini> animator;
  // The animator of the object "Animator", which has the same parent object as the `animators`.
  Ref<AnimatorLite> animatorLite;
  Ref<DBAccess> DB;
  Ref<WriteController> controller;
  Action ResetStatus;  // returns the reward's cartoon figure to its first animation state
  // Restarts the writing game for the next round if a stroke is practised several times. Without this
  // function, it is practised once.
  Action ResetController;
  Action onComplete;  // runs at the end in scenes that don't belong to a lesson; if empty, the lesson ends
  int writtenRounds = 0;  // how many times the child has written the whole character

  // Plays the reward's next animation. For the classic kinds of rewards, `step` is the index of the finished
  // stroke; for the others, it tells how many times the character was completed before.
  void PlayAnim(int step);
  // Gives the coins and ends the lesson, or restarts the game if the stroke is practised again. Later calls
  // do nothing.
  void CompleteWrite();
  void PlayAgainAudio(Action callback);
  void PlayClip(int index);  // plays the sound that has the index `index` in `clipCache`
  // Finds an object by its name among those that have the same parent object as the `animators`.
  Object* Neighbour(const std::string& name) const;
  Object* anim_Effect() const { return Neighbour("effect"); }
  Object* animIntoEffect() const { return Neighbour("over"); }
  void Later(double seconds, Action action) { After(seconds, std::move(action), this); }

  void InitAnimator();
  void GetRandomAnimator();
  static Object* GetNode(Object* target);  // returns the topmost ancestor of `target`
  static float GetAnimDuration(const Armature* armature, const std::string& name);

  void Start() override;

 private:
  int m_roundTimes = 0;
  bool isSetUp = false, isComplete = false;
};

}  // namespace sprout
