#pragma once
// A coin that the child taps. It bursts into small ones, which fly into the mascot's pot and are counted
// there. Whoever shows it says how many coins, lets it begin, and goes on when the pool of flying coins is
// empty:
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
  float disappearTime = 5;           // seconds after which the coin bursts by itself
  Ref<Armature> gold, coin, finger;  // the mascot, the coin to tap, and who shows how
  Ref<AudioSource> player;
  // 0: the coin comes, 4: praise, 8: it bursts, 5 and 9 to 11: one to four coins fall into the pot
  std::vector<Asset<Clip>> clips;

  int coinCount = 0;
  std::string describe = "other series";  // the name of the coins' way
  std::vector<Ref<Object>> type;          // layouts, of which the seventh is used
  Ref<Object> currentActive;              // the mascot and, behind it, that way
  Vec3 coin_start_position;
  Action play_clip;

  struct Award {
    int coins = 0;
    bool isPraised = true, isDark = true;  // by a voice; and the scene behind is
  };
  // From the coin's coming to the mascot's going; then `sender` runs.
  static void Collect(Award award, Action sender);

  void StartCounter();  // the coin can be tapped once it has come
  void OnClick();
  void AddCoin(int count);
  void PlayCoinEffect(int coin);
  void PlayFaceAnimationWait(int, Action) {}
  void PlayFaceAnimationContinue(int anim, Action sender);  // after the mascot's going
  void PlayAnimation(int kind);                             // shows the mascot, or with 0 hides it

  // Without a coin to tap; the mascot says goodbye. For level scripts.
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
  void Leave(Action then);  // fades, acts, and is gone

  Ref<Text> counter;
  Ref<Object> mascot;
  Vec3 ori_pos;  // where the mascot belongs
  Timer autoCollect, hint;
  int thrown = 0, landed = 0;
};

}  // namespace sprout
