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
  float disappearTime = 5;           // after how many seconds the coin bursts if the child doesn't tap it
  Ref<Armature> gold, coin, finger;  // the mascot, the coin to tap, and a finger that shows where to tap
  Ref<AudioSource> player;
  // The sounds, by index. 0: the coin appears. 4: the child is praised. 8: the coin bursts. 5: one coin lands
  // in the pot; 9, 10 and 11: two, three or four coins land.
  std::vector<Asset<Clip>> clips;

  int coinCount = 0;
  std::string describe = "other series";  // name of the path along which the coins fly
  std::vector<Ref<Object>> type;  // alternative layouts in the template, of which only the seventh is used
  // The layout that is used. Its children are the mascot and the path of the coins.
  Ref<Object> currentActive;
  Vec3 coin_start_position;
  Action play_clip;

  struct Award {
    int coins = 0;
    // Whether a voice praises the child, and whether the scene behind the coins is darkened.
    bool isPraised = true, isDark = true;
  };
  // Plays the whole animation. `sender` runs when the coins have been collected and the mascot has left.
  static void Collect(Award award, Action sender);

  void StartCounter();  // shows the coin; the child can tap it as soon as it has appeared
  void OnClick();
  void AddCoin(int count);
  void PlayCoinEffect(int coin);
  void PlayFaceAnimationWait(int, Action) {}
  void PlayFaceAnimationContinue(int anim, Action sender);  // runs `sender` when the mascot has left
  void PlayAnimation(int kind);                             // shows the mascot, or hides it if `kind` is 0

  // Shorter animations for level scripts: no coin has to be tapped. At the end, the mascot says goodbye.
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
  void Leave(Action then);  // fades the animation out, destroys it and then runs `then`

  Ref<Text> counter;
  Ref<Object> mascot;
  Vec3 ori_pos;  // where the mascot stands while it is visible
  Timer autoCollect, hint;
  int thrown = 0, landed = 0;
};

}  // namespace sprout
