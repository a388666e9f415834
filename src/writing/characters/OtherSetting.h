#pragma once
// The reward of a writing scene: a figure that reacts to every stroke, a special animation when the character
// is complete, and the end of the lesson after the last round.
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
  Ref<AudioSource> player1, player2;  // player1 plays voices, player2 sounds

  Ref<AnimatorMini> animator;
  Ref<AnimatorLite> animatorLite;  // the animator of the object "Animator", a sibling of `animators`
  Ref<DBAccess> DB;
  Ref<WriteController> controller;
  Action ResetStatus;  // resets the figure to its first state
  // restarts the game for the next round of stroke practice; if empty, there is only one round
  Action ResetController;
  Action onComplete;      // replaces the end of the lesson in scenes that are played outside a lesson
  int writtenRounds = 0;  // number of rounds whose last stroke was reported to the reward

  // Plays the reward for a step. The classic kinds count finished strokes, the others finished rounds; both
  // from 0.
  void PlayAnim(int step);
  void CompleteWrite();  // ends the round or the lesson; only the first call after each set-up counts
  void PlayAgainAudio(Action callback);
  void PlayClip(int index);                          // plays a clip of `clipCache`
  Object* Neighbour(const std::string& name) const;  // finds a sibling of `animators`
  Object* anim_Effect() const { return Neighbour("effect"); }
  Object* animIntoEffect() const { return Neighbour("over"); }
  void Later(double seconds, Action action) { After(seconds, std::move(action), this); }

  void InitAnimator();
  void GetRandomAnimator();
  static Object* GetNode(Object* target);  // the topmost ancestor of `target`
  static float GetAnimDuration(const Armature* armature, const std::string& name);

  void Start() override;

 private:
  int m_roundTimes = 0;
  bool isSetUp = false, isComplete = false;
};

}  // namespace sprout
