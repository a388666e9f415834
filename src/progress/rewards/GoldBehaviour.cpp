#include "progress/rewards/GoldBehaviour.h"

#include "accounts/Membership.h"
#include "engine/core/World.h"
#include "engine/motion/Tween.h"
#include "platform/ApplicationUtil.h"
#include "platform/LessonState.h"
#include "platform/PreferenceKeys.h"
#include "ui/AudioHelper.h"

namespace sprout {
namespace {

// The server's names for the kinds of awards, in the order of AddGoldType. Where the name is empty, the
// screen that shows the animation gives the coins itself.
constexpr std::string_view Awards[] = {
    "EnglishGame",     "EnglishGame", "EnglishBookFollowRead", "", "", "EnglishBookSpell",
    "EnglishWordCard", "EnglishSong"};
constexpr int Usual = 5, ForExam = 20;

Seconds Played(Armature* armature, const std::string& animation) {
  return Seconds{armature->Play(animation, 1).duration};
}

}  // namespace

int GoldBehaviour::Amount() const {
  int amount = Usual;
  if (AddType == AddGoldType::Game) amount = LevelSceneHelper::Gold;
  if (AddType == AddGoldType::Exam) amount = UserDefaultKey::Credit_Achievement.Get(ForExam);
  return amount < 1 ? Usual : amount;
}

void GoldBehaviour::Book() {
  if (gold > 0) return;
  gold = Amount();
  const auto kind = static_cast<size_t>(AddType);
  if (CanRewardGold && kind < std::size(Awards) && !Awards[kind].empty())
    ApplicationUtil::SetGoldNumTemp(std::string(Awards[kind]), gold, LevelId);
}

void GoldBehaviour::ShowGoldPig() {
  panelMask->SetActive(ShowMask);
  textGold->text = std::to_string(Membership.Gold());
  for (Armature* later : {AddEffect.get(), goldNum.get()}) later->object->SetActive(false);
  Book();  // gives the coins before the animation, in case the child leaves early
  StartTask(HandleGoldPig());
}

Task GoldBehaviour::HandleGoldPig() {
  co_await Seconds{0.3};
  AudioHelper::PlayAudio(audioEffect, "gold/gold_1");
  co_await Played(goldPig, "1");
  goldPig->Play("55");
  AddGold();
}

void GoldBehaviour::AddGold() {
  if (!CanRewardGold) return (void)StartTask(AddComplete());
  StartTask(RequestCallback(gold));
}

// Plays the animation of an award: a coin comes out of the piggy bank, shows its value and flies to the
// number of the child's coins.
Task GoldBehaviour::RequestCallback(int amount) {
  const auto goldTexture = Load<Picture>(fmt::format("Sprites/Gold/gold_{}", amount));
  AudioHelper::PlayAudio(audioEffect, "gold/gold_2");
  goldPig->Slot("j10")->Replace(goldTexture);
  co_await Played(goldPig, "2");

  goldNum->object->SetActive(true);
  goldNum->Slot("j10")->Replace(goldTexture);
  goldPig->Play("5");
  co_await Played(goldNum, "19");
  AudioHelper::PlayAudio(audioDub, "gold/gold_reward", [self = Ref(this)] {
    if (self) self->HandleGoldNum();
  });
}

void GoldBehaviour::HandleGoldNum() {
  Object* coin = goldNum->object;
  const Vec2 to = balanceAnim->object->ToWorld({0, -60 / balanceAnim->object->LocalScale().y});
  MoveTo(coin, {to.x, to.y},
         {.time = 0.5f, .ease = Ease::Linear, .target = object, .text = "CompleteMoveGold"});
  ScaleTo(coin, Vec2{0.5f, 0.5f} * coin->LocalScale().x, {.time = 0.5f});
}

void GoldBehaviour::TweenOncomplete(std::string param) {
  if (param != "CompleteMoveGold") return;
  goldNum->object->SetActive(false);
  AddEffect->object->SetActive(true);
  AudioHelper::PlayAudio(audioEffect, "gold/gold_3");
  After(AddEffect->Play("8", 1).duration, [this] { HandleAddEffect(); }, this);
}

void GoldBehaviour::HandleAddEffect() {
  AddEffect->object->SetActive(false);
  balanceAnim->Play("7");
  textGold->text = std::to_string(Membership.Gold() + gold);
  StartTask(AddComplete());
}

Task GoldBehaviour::AddComplete() {
  co_await Seconds{1};
  if (AutoHideGold) co_await Played(goldPig, "14");
  else goldPig->Play("55");
  Copmplete();
}

void GoldBehaviour::Copmplete() {
  panelMask->SetActive(false);
  // Removes the display of the child's coins, which would otherwise cover the next screen.
  if (AutoHideGold) Destroy(object, 0.1);
  if (actionComplete) actionComplete();
}

DESCRIBE(GoldBehaviour, Field(AddType), Field(LevelId), Field(CanRewardGold), Field(AutoHideGold),
         Field(ShowMask), Field(actionComplete), Field(panelMask), Field(goldPig), Field(balanceAnim),
         Field(AddEffect), Field(goldNum), Field(textGold), Field(audioEffect), Field(audioDub),
         Method(ShowGoldPig), Method(TweenOncomplete));

}  // namespace sprout
