#pragma once
// The reward of a writing scene: a figure that gets on with every stroke, something special when the
// character is written, and the end of the lesson after the last time.
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Convert.h"
#include "engine/core/Object.h"

namespace sprout {

class AnimatorLite;
class AnimatorMini;
class AudioClipCache;
class AudioSource;
class DBAccess;
class OtherSetting;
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

// One kind of reward. It is told of every finished stroke, with the number of the round from 0.
class Reward {
 public:
  explicit Reward(OtherSetting& scene) : scene(scene) {}
  virtual ~Reward() = default;
  virtual void Begin() = 0;
  virtual void OnStroke(int round) = 0;

 protected:
  OtherSetting& scene;
};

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

  void PlayAnim(int step);
  void CompleteWrite();
  void PlayAgainAudio(Action callback);
  void PlayClip(int index);                          // of the clip cache
  Object* Neighbour(const std::string& name) const;  // beside the animators

  void Start() override;

 private:
  void InitAnimator();
  std::unique_ptr<Reward> reward;
  int m_roundTimes = 0;
};

}  // namespace sprout
