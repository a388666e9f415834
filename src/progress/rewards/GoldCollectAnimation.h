#pragma once
// An animation with a coin that the child taps. The coin bursts into small ones, which fly into the mascot's
// pot and are counted there. The calling screen sets the number of coins, starts the animation and continues
// once the last flying coin has landed:
//
//   collector->coinCount = 2;
//   collector->StartCounter();
//   ObliqueThrowPool::ProxyFace()->BindEndEvent([=] { … });
#include <string>
#include <vector>

#include "engine/skeleton/Armature.h"
#include "engine/sound/AudioSource.h"
#include "engine/text/Text.h"
#include "ui/animation/ObliqueThrow.h"
#include "ui/buttons/TriggerButton.h"

namespace sprout {

class GoldCollectAnimation : public Component, public CoinCollector {
 public:
  float disappearTime = 5;           // seconds until the coin bursts without a tap
  Ref<Armature> gold, coin, finger;  // the mascot, the coin to tap, and a finger that shows where to tap
  Ref<AudioSource> player;
  // Sounds by index. 0: the coin appears, 4: praise, 8: the coin bursts, 5 and 9 to 11: one to four coins
  // land in the pot
  std::vector<Asset<Clip>> clips;

  int coinCount = 0;
  std::string describe = "other series";  // name of the coins' path
  std::vector<Ref<Object>> type;          // layouts of the template; only the seventh is used
  Ref<Object> currentActive;              // the layout in use: the mascot, then the coins' path
  Vec3 coin_start_position;
  Action play_clip;

  struct Award {
    int coins = 0;
    bool isPraised = true, isDark = true;  // isPraised: plays a voice; isDark: darkens the scene behind
  };
  // Plays the whole animation, from the coin's appearance until the mascot has left; then `sender` runs.
  static void Collect(Award award, Action sender);

  void StartCounter();  // shows the coin, which can be tapped once it has appeared
  void OnClick();
  void AddCoin(int count);
  void PlayCoinEffect(int coin);
  void PlayFaceAnimationWait(int, Action) {}
  void PlayFaceAnimationContinue(int anim, Action sender);  // runs `sender` once the mascot has left
  void PlayAnimation(int kind);                             // shows the mascot; 0 hides it

  // Versions for level scripts, without a coin to tap. The mascot says goodbye at the end.
  static void ShowGoldCollector(int gold_count, int anim, Action sender);
  static void ShowGoldIsCollect(Action sender);

  std::string CoinPath() const override { return describe; }
  Vec3 CoinStart() const override { return coin_start_position; }
  void PlayCoinClip() override;

  void Awake() override;
  void Start() override;
  void Update() override;

 private:
  DESCRIBED;
  void SetPath();
  void ShowFinger();
  void PlayClip(size_t index);
  static GoldCollectAnimation* FindOrCreate();
  void SayGoodbye(Action then);
  void Leave(Action then);  // fades out, runs `then` and destroys the animation

  Ref<Text> counter;
  Ref<Object> mascot;
  Vec3 ori_pos;  // the mascot's place while it is visible
  Timer autoCollect, hint;
  int thrown = 0, landed = 0;
};

}  // namespace sprout
