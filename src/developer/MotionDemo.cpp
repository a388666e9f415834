#include "engine/skeleton/Armature.h"
#include "engine/ui/Control.h"
#include "ui/animation/AnimatorLite.h"
#include "ui/animation/MoveTarget.h"
#include "ui/animation/ObliqueThrow.h"
#include "ui/animation/TweenPath.h"
#include "ui/animation/TweenUtil.h"

namespace sprout {

// The scene "MotionScene", in which developers can try animations. It shows a panda with several moods, and
// an animal that has to be dragged to its Chinese character.
class MotionDemo : public Component, public CoinCollector {
 public:
  Ref<AnimatorLite> panda;
  Ref<MoveTargetTouch> mover;
  Ref<TweenPath> way;
  Ref<Object> place;
  std::string answer;  // name of the card that must be dragged to this place

  void Feel(int mood) { panda->SetInteger("mood", mood); }

  void Start() override {
    for (auto& state : panda->animatorLiteStates)
      if (state.state != "idle") panda->AddListener(state.state, true, [this] { Feel(0); });
    mover->Condition = [](Object* object) { return object->Name().starts_with("card"); };
    mover->MouseDownCallback = [](Object* card) {
      card->SetSiblingIndex(-1);
      TweenUtil::ScaleTo(card, nullptr, {1.1f, 1.1f, 1}, 0.1f);
    };
    mover->MouseUpCallback = [](Object* card) { TweenUtil::ScaleTo(card, nullptr, {1, 1, 1}, 0.1f); };
    mover->CheckCorrect = [this](Object* card, Object*) { return card->Name() == answer; };
    mover->MoveTargetCompleteCallback = [this](Object* card, Object*) { Praise(card); };
    ObliqueThrowPool::ProxyFace()->BindEndEvent([this] { Feel(0); });
  }

  std::string CoinPath() const override { return way->pathName; }
  Vec3 CoinStart() const override { return place->Position(); }
  void PlayCoinClip() override { PlaySound("Audios/Effects/coins"); }

 private:
  void Praise(Object* card) {
    PlaySound("Audios/Effects/right");
    Feel(3);
    Vec3 from = place->Position(), to = panda->object->Position() + Vec3{0, 1.5f};
    way->nodes = {from, Lerp(from, to, 0.5f) + Vec3{0, 1.5f}, to};
    ObliqueThrowPool::ProxyFace()->AddCoin(4);
    After(3, [card = Ref(card)] { TweenUtil::FadeTo(card, nullptr, 0.4f, 0.5f); }, this);
  }
};
DESCRIBE(MotionDemo, Field(panda), Field(mover), Field(way), Field(place), Field(answer), Method(Feel));

}  // namespace sprout
