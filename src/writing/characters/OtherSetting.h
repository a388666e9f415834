#pragma once
// The reward of a writing scene: a figure that gets on with every stroke, something special when the
// character is written, and the end of the lesson after the last time.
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
  Ref<AudioSource> player1, player2;  // voices; sounds

  Ref<AnimatorMini> animator;
  Ref<AnimatorLite> animatorLite;  // on the object "Animator" beside the animators
  Ref<DBAccess> DB;
  Ref<WriteController> controller;
  Action ResetStatus;      // the figure's beginning once more
  Action ResetController;  // what a stroke-practice round starts again; without it, one round is enough
  Action onComplete;       // in place of the lesson, for a scene that is played outside of one
  int writtenRounds = 0;   // whose last stroke the reward has heard of

  // For the classic kinds the finished step, for the others the round; both from 0.
  void PlayAnim(int step);
  void CompleteWrite();  // counts once for each set-up
  void PlayAgainAudio(Action callback);
  void PlayClip(int index);                          // of the clip cache
  Object* Neighbour(const std::string& name) const;  // beside the animators
  Object* anim_Effect() const { return Neighbour("effect"); }
  Object* animIntoEffect() const { return Neighbour("over"); }
  void Later(double seconds, Action action) { After(seconds, std::move(action), this); }

  void InitAnimator();
  void GetRandomAnimator();
  static Object* GetNode(Object* target);  // its topmost ancestor
  static float GetAnimDuration(const Armature* armature, const std::string& name);

  void Start() override;

 private:
  int m_roundTimes = 0;
  bool isSetUp = false, isComplete = false;
};

}  // namespace sprout
