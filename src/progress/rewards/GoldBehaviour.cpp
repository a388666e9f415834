#include "progress/rewards/GoldBehaviour.h"

#include "accounts/Membership.h"
#include "engine/motion/Tween.h"
#include "platform/ApplicationUtil.h"
#include "platform/LessonState.h"
#include "ui/AudioHelper.h"

namespace sprout {
namespace {

// In the order of AddGoldType; what has no name is not booked here.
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

void GoldBehaviour::Book(int amount) const {
  const auto kind = static_cast<size_t>(AddType);
  if (kind < std::size(Awards) && !Awards[kind].empty())
    ApplicationUtil::SetGoldNumTemp(std::string(Awards[kind]), amount, LevelId);
}

void GoldBehaviour::ShowGoldPig() {
  panelMask->SetActive(ShowMask);
  textGold->text = std::to_string(Membership.Gold());
  for (Armature* later : {AddEffect.get(), goldNum.get()}) later->object->SetActive(false);
  StartTask(Play(this));
}

Task GoldBehaviour::Play(Ref<GoldBehaviour> gold) {
  co_await Seconds{0.3};
  AudioHelper::PlayAudio(gold->audioEffect, "gold/gold_1");
  co_await Played(gold->goldPig, "1");
  gold->goldPig->Play("55");
  if (gold->CanRewardGold) co_await Reward(gold);
  co_await Seconds{1};
  if (gold->AutoHideGold) co_await Played(gold->goldPig, "14");
  else gold->goldPig->Play("55");
  gold->panelMask->SetActive(false);
  if (gold->actionComplete) gold->actionComplete();
}

// The coin comes out of the pig, shows how much it is, and flies to the others.
Task GoldBehaviour::Reward(Ref<GoldBehaviour> gold) {
  const int amount = gold->Amount();
  gold->Book(amount);
  const auto picture = Load<Picture>(fmt::format("Sprites/Gold/gold_{}", amount));
  AudioHelper::PlayAudio(gold->audioEffect, "gold/gold_2");
  gold->goldPig->Slot("j10")->Replace(picture);
  co_await Played(gold->goldPig, "2");

  Object* coin = gold->goldNum->object;
  coin->SetActive(true);
  gold->goldNum->Slot("j10")->Replace(picture);
  gold->goldPig->Play("5");
  co_await Played(gold->goldNum, "19");
  Awaited<bool> isSaid;
  AudioHelper::PlayAudio(gold->audioDub, "gold/gold_reward", [isSaid] { isSaid(true); });
  co_await isSaid;

  const Vec3 to = gold->balanceAnim->object->Position();
  MoveTo(coin, {to.x, to.y}, {.time = 0.5f, .ease = Ease::Linear});
  ScaleTo(coin, Vec2{0.5f, 0.5f} * coin->LocalScale().x, {.time = 0.5f});
  co_await Seconds{0.5};
  coin->SetActive(false);
  gold->AddEffect->object->SetActive(true);
  AudioHelper::PlayAudio(gold->audioEffect, "gold/gold_3");
  co_await Played(gold->AddEffect, "8");
  gold->AddEffect->object->SetActive(false);
  gold->balanceAnim->Play("7");
  gold->textGold->text = std::to_string(Membership.Gold() + amount);
}

DESCRIBE(GoldBehaviour, Field(AddType), Field(LevelId), Field(CanRewardGold), Field(AutoHideGold),
         Field(ShowMask), Field(actionComplete), Field(panelMask), Field(goldPig), Field(balanceAnim),
         Field(AddEffect), Field(goldNum), Field(textGold), Field(audioEffect), Field(audioDub),
         Method(ShowGoldPig));

}  // namespace sprout
