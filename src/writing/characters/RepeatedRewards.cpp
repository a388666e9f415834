#include "writing/characters/RepeatedRewards.h"

#include "engine/core/Clock.h"
#include "engine/draw/Camera.h"
#include "engine/files/Preferences.h"
#include "engine/skeleton/Armature.h"
#include "engine/sound/AudioSource.h"
#include "ui/animation/AnimatorLite.h"
#include "ui/animation/AnimatorMini.h"
#include "writing/characters/SceneCaches.h"
#include "writing/characters/WriteController.h"

namespace sprout {

namespace {

// What they share. The machine's parameter "count" holds the strokes that are finished in this round.
class RepeatedReward : public Reward {
 public:
  using Reward::Reward;

  void OnStroke(int round) final {
    if (round == 2) return OnThirdRound();
    if (round < 0 || round > 2 || !scene.animatorLite) return;
    int count = machine().GetInteger("count");
    if (count < Strokes() - 1) {
      machine().SetInteger("count", count + 1);
      return OnNextStroke();
    }
    machine().SetInteger("count", 0);
    scene.controller->ResetTrail();
    if (round == 0) OnWritten();
    else OnWrittenTwice();
  }

 protected:
  virtual void OnNextStroke() = 0;  // after any stroke but the last
  virtual void OnWritten() = 0;
  virtual void OnWrittenTwice() = 0;
  // Scenes that go on to a third round do it with a figure of children, the mini machine.
  virtual void OnThird(AnimatorMini& mini, bool isLast) = 0;

  void OnThirdRound() {
    if (!scene.animator) return;
    AnimatorMini& mini = *scene.animator;
    int count = mini.GetInteger("count");
    bool last = count >= Strokes() - 1;
    mini.SetInteger("count", last ? 0 : count + 1);
    OnThird(mini, last);
  }

  AnimatorLite& machine() const { return *scene.animatorLite; }
  int Strokes() const { return scene.controller->Strokes(); }
  void Play(const std::string& state) { machine().Play(state); }
  std::string Prefix() const {  // "kiwi" of "kiwi_idle"
    std::string state = machine().CurrentState();
    return state.substr(0, state.find('_'));
  }
  void PoseWhileWriting(std::function<std::string(bool)> pose) {
    scene.controller->writeEvent = [this, pose = std::move(pose)](bool writing) {
      if (scene.controller->canTouch) Play(pose(writing));
    };
  }
  std::function<std::string(bool)> PrefixPose() {
    return [this](bool writing) { return Prefix() + (writing ? "_write" : "_idle"); };
  }
  void AgainAfter(const std::string& state) {
    Once(state, true, [this] { scene.controller->ResetGame(); });
  }
  void EndAfter(const std::string& state) {
    Once(state, true, [this] { scene.CompleteWrite(); });
  }
  void Once(const std::string& state, bool atEnd, Action action) {
    machine().AddListener(state, atEnd, [this, state, atEnd, action = std::move(action)] {
      Action present = action;  // removing the listener frees this function
      machine().RemoveListener(state, atEnd);
      present();
    });
  }
  void Later(double seconds, Action action) { After(seconds, std::move(action), &scene); }
};

// A figure in one of four colours eats, and changes its colour each time the character is written.
class ColourReward : public RepeatedReward {
 public:
  using RepeatedReward::RepeatedReward;

  void Begin() override {
    machine().SetEnabled(true);
    finished = false;
    PoseWhileWriting([this](bool writing) { return Colour() + (writing ? "_write" : "_idle"); });
    for (std::string colour : {"y", "p", "b"})
      machine().AddListener(colour + "_idle", true, [this] { OnColourReached(); });
    for (std::string colour : {"g", "p", "y", "b"})
      machine().AddListener(colour + "_prepare", false,
                            [this] { Later(0.1, [this] { scene.PlayClip(2); }); });
  }

 private:
  std::string Colour() const { return machine().CurrentState().substr(0, 1); }
  void OnNextStroke() override { Play(Prefix() + "_idle"); }
  void OnWritten() override { ChangeColour(); }
  void OnWrittenTwice() override {
    finished = true;
    ChangeColour();
  }
  void OnThird(AnimatorMini& mini, bool isLast) override {
    if (!isLast) return;
    mini.SetInteger("caddyType", 3);
    mini.ChangeState("3");
    Object* effect = scene.Neighbour("effect");
    if (auto* armature = effect ? effect->Get<Armature>() : nullptr) armature->Play("3");
  }

  void ChangeColour() {
    static const std::map<std::string, std::string> Next{{"g", "ybp"}, {"y", "bp"}, {"b", "yp"}, {"p", "yb"}};
    std::string from = Colour();
    auto choices = Next.find(from);
    if (choices == Next.end()) return LogWarning("the writing figure has no colour {}", from);
    char to = choices->second[size_t(Chance::Int(0, int(choices->second.size())))];
    changing = true;
    machine().SetInteger("caddyType", to == 'y' ? 2 : to == 'b' ? 3 : 4);
    Play(from + "_" + to);
    if (scene.clipCache) PlayOneShot(scene.clipCache->GetAudioClip(0));
  }
  // The colour's idle pose also plays between two strokes; only the first time after a change counts.
  void OnColourReached() {
    if (!changing) return;
    changing = false;
    machine().SetInteger("caddyType", 0);
    if (!finished) return scene.controller->ResetGame();
    Preferences::Set("DEFAULT_KEY_NEW_WRITE_STATUS", 1);
    scene.CompleteWrite();
  }
  bool changing = false, finished = false;
};

class BalloonReward : public RepeatedReward {
 public:
  using RepeatedReward::RepeatedReward;

  void Begin() override {
    machine().SetAsDefaultState(Chance::Int(0, 2) ? "p_appear" : "y_appear");
    machine().SetEnabled(true);
    PoseWhileWriting(PrefixPose());
    AgainAfter("1"), AgainAfter("2"), EndAfter("over");
  }

 private:
  void OnNextStroke() override { Play(Prefix() + "_idle"); }
  void OnWritten() override {
    machine().SetBool("isWrite", false);
    scene.PlayClip(1);
    Play(machine().CurrentState().starts_with("y") ? "1" : "2");
  }
  void OnWrittenTwice() override {
    machine().SetBool("isWrite", false);
    Play("3");
    scene.PlayClip(2);
    Later(LengthOf(scene.clipCache ? scene.clipCache->GetAudioClip(2) : nullptr),
          [this] { scene.PlayClip(3); });
  }
  void OnThird(AnimatorMini& mini, bool isLast) override {
    if (isLast) {
      mini.SetBool("complete", true);
      scene.PlayClip(1);
    }
    mini.ChangeState("3");
  }
};

class BathReward : public RepeatedReward {
 public:
  using RepeatedReward::RepeatedReward;

  void Begin() override {
    machine().SetInteger("type", Chance::Int(0, 2) ? 2 : 1);
    machine().SetEnabled(true);
    PoseWhileWriting([this](bool writing) {
      return writing ? std::to_string(machine().GetInteger("type")) : std::string("idle");
    });
    machine().AddListener("wash", false, [this] { scene.PlayClip(1); });
  }

 private:
  void OnNextStroke() override { Play("idle"); }
  void OnWritten() override {
    machine().SetInteger("type", 3 - machine().GetInteger("type"));
    Once("over", true, [this] {
      Later(1, [this] {
        scene.controller->ResetGame();
        Play("idle");
      });
    });
    Play("wash");
  }
  void OnWrittenTwice() override {
    EndAfter("over");
    Play("wash");
  }
  void OnThird(AnimatorMini& mini, bool isLast) override {
    if (isLast) mini.SetInteger("type", Chance::Int(0, 2));
    mini.ChangeState("3");
  }
};

class DrinkReward : public RepeatedReward {
 public:
  using RepeatedReward::RepeatedReward;

  void Begin() override {
    machine().SetAsDefaultState(Chance::Int(0, 2) ? "kiwi_idle" : "w_idle");
    machine().SetEnabled(true);
    PoseWhileWriting(PrefixPose());
    EndAfter("o_eat");
  }

 private:
  void OnNextStroke() override { Play(Prefix() + "_idle"); }
  void OnWritten() override {
    Once("o_idle", false, [this] { Later(1, [this] { scene.controller->ResetGame(); }); });
    Play(machine().CurrentState().starts_with("w") ? "w_eat" : "kiwi_eat");
    scene.PlayClip(1);
  }
  void OnWrittenTwice() override {
    Play("o_eat");
    scene.PlayClip(1);
  }
  void OnThird(AnimatorMini& mini, bool isLast) override {
    if (!isLast) return mini.ChangeState("3");
    mini.ChangeState("o-finish");
    Later(2, [this] { scene.PlayClip(4); });
  }
};

class ChipReward : public RepeatedReward {
 public:
  using RepeatedReward::RepeatedReward;

  void Begin() override {
    PoseWhileWriting([](bool writing) { return writing ? "wantEat" : "hungry"; });
    Once("over", false, [this] { scene.PlayClip(1); });
    EndAfter("over");
  }

 private:
  void OnNextStroke() override { Play("hungry"); }
  void OnWritten() override {
    scene.PlayClip(0);
    AgainAfter("eat");
    Play(std::to_string(1 + Chance::Int(0, 3)));
  }
  void OnWrittenTwice() override {
    scene.PlayClip(0);
    machine().SetBool("isEnd", true);
    Play(std::to_string(1 + Chance::Int(0, 3)));
  }
  void OnThird(AnimatorMini& mini, bool isLast) override {
    if (!isLast) return;
    scene.PlayClip(0);
    mini.ChangeState("preper-3");
  }
};

}  // namespace

std::unique_ptr<Reward> MakeRepeatedReward(AnimType type, OtherSetting& scene) {
  switch (type) {
    case AnimType::new_EatFoodAndChangeColor:
      return std::make_unique<ColourReward>(scene);
    case AnimType::new_BeatBalloon:
      return std::make_unique<BalloonReward>(scene);
    case AnimType::new_Bath:
      return std::make_unique<BathReward>(scene);
    case AnimType::new_Drink:
      return std::make_unique<DrinkReward>(scene);
    case AnimType::new_EatChip:
      return std::make_unique<ChipReward>(scene);
    default:
      return nullptr;
  }
}

}  // namespace sprout
