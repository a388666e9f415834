#include "fish_tank/FishTankController.h"

#include "accounts/Membership.h"
#include "engine/device/HostDevice.h"
#include "engine/motion/Tween.h"
#include "fish_tank/FishModule.h"
#include "platform/PreferenceKeys.h"
#include "progress/rewards/GoldService.h"
#include "ui/AudioHelper.h"
#include "ui/Toast.h"

namespace sprout {
namespace {
// A message appears if the server hasn't answered after so many seconds.
constexpr float Patience = 10;
}  // namespace

void FishTankController::Awake() {
  IsFishTankShow = UserDefaultKey::IsFishTankShow.Get(1) == 1;
  textGoldMove->object->SetActive(false);
  textGold->text = std::to_string(Membership.Gold());
  if (!IsFishTankShow)
    for (Object* child : object->Children()) child->SetActive(child == audioDub->object);
}

void FishTankController::Start() {
  if (IsFishTankShow) fishTank->Play("1", 0);
  UpdateGld();
}

void FishTankController::UpdateGld() {
  isWaitIng = false;
  GoldService::getInstance().TakePending();
  goldNumTemp = GoldService::getInstance().Unconfirmed();
  if (goldNumTemp > 0) After(0.1, [this] { UpdateGoldToClound(); }, this);
}

void FishTankController::UpdateGoldToClound() {
  isWaitIng = true;
  GoldService::getInstance().UpdateToClound([tank = Ref(this)](int balance, const std::string& msg) {
    if (tank) tank->OnAnswer(balance, msg);
  });
}

void FishTankController::OnAnswer(int balance, const std::string& msg) {
  isWaitIng = false;
  if (balance < 0) return engineMakeToast(-1, msg);
  if (balance == 0) return;
  if (IsFishTankShow) StartTask(StartGoldAnimator(this, balance));
  else textGold->text = std::to_string(balance);
}

// Shows a message if the server doesn't answer for some seconds. If it answers later, the answer is still
// used.
void FishTankController::FixedUpdate() {
  countDownTime = isWaitIng ? countDownTime + Time::Delta() : 0;
  if (countDownTime <= Patience) return;
  isWaitIng = false;
  countDownTime = 0;
  engineMakeToast(408, "超时");
}

void FishTankController::engineMakeToast(int code, const std::string& msg) {
  if (HostDevice::Get().IsAndroid())
    ShowToast(fmt::format("鱼缸网络服务异常（{}:{}），请重启App同步！", code, msg));
}

Task FishTankController::StartGoldAnimator(Ref<FishTankController> tank, int goldNum) {
  co_await Seconds{0.2};
  AudioHelper::PlayAudio(tank->audioDub, "gold/gold_1");
  co_await Seconds{0.3};
  co_await Seconds{tank->fishTank->Play("2", 1).duration};
  tank->fishTank->Play("1", 0);
  tank->textGold->text = std::to_string(goldNum);
  Object* gain = tank->textGoldMove->object;
  tank->textGoldMove->text = fmt::format("+{}", tank->goldNumTemp);
  gain->SetActive(true);
  const Vec3 from = gain->Position();
  constexpr float Time = 1.5f;
  MoveTo(gain, {from.x, from.y + 0.2f}, {.time = Time, .ease = Ease::Linear});
  co_await Seconds{Time + 0.5};
  gain->SetActive(false);
  gain->SetPosition(from);
}

void FishTankController::ClickFishTank() {
  AudioHelper::PlayAudio(audioDub, "Main/ui_click", [tank = Ref(this)] {
    // `tank` is null if another screen was opened before the click sound has ended.
    if (tank) FishModule::Open();
  });
}

DESCRIBE(FishTankController, Field(audioDub), Field(textGold), Field(textGoldMove), Field(textClick),
         Field(fishTank), Field(IsFishTankShow), Method(ClickFishTank), Method(UpdateGld),
         Method(UpdateGoldToClound));

}  // namespace sprout
