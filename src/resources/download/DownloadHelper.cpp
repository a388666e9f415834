#include "resources/download/DownloadHelper.h"

#include "engine/core/Clock.h"
#include "engine/device/HostDevice.h"
#include "platform/AppConst.h"
#include "platform/ApplicationUtil.h"
#include "platform/PreferenceKeys.h"
#include "platform/SubApp.h"
#include "platform/SubAppBehaviour.h"
#include "ui/GameManager.h"

namespace sprout {
namespace {

struct Rules {
  int& day;  // the day of the year on which an adult last allowed downloads over mobile data
  // The default of the setting that an adult must allow downloads over mobile data; 1 means on.
  int asksUsually;
  bool tellsClosedGate;
  std::string_view gate;  // the text that the parental gate shows
  std::function<void(std::string)> showNoNetwork;
  GlobalUi* ui;
};

bool IsAllowed(const Rules& rules, const GateCallback& gate, const MessageCallback& alert, bool noAlert) {
  const Reachability network = HostDevice::Get().Network();
  const bool isMobile = network == Reachability::Mobile;
  auto refuse = [&](std::string_view reason, const std::function<void(std::string)>& show) {
    if (!noAlert && alert) alert(std::string(reason));
    else if (!noAlert && show) show(std::string(reason));
    return false;
  };
  if (network == Reachability::None) return refuse(AppConst::NoNetworkAlertMsg, rules.showNoNetwork);
  // Despite its name, the preference Allow4GDownload forbids downloads over mobile data if its value is 1.
  if (isMobile && UserDefaultKey::Allow4GDownload.Get() == 1)
    return refuse("当前设置为4G网络环境下，不允许下载！", [&](std::string reason) {
      if (rules.ui) rules.ui->ShowMsg(std::move(reason));
    });
  if (!isMobile || UserDefaultKey::DownloadCheckByParent.Get(rules.asksUsually) != 1) return true;
  const int today = Clock::DayOfYear();
  if (rules.day == today) return true;
  if (noAlert || !rules.ui) return false;
  auto passed = [&day = rules.day, today, gate] {
    day = today;
    if (gate) gate(true);
  };
  auto closed = [gate] {
    if (gate) gate(false);
  };
  rules.ui->ShowParentalgate(passed, rules.tellsClosedGate ? Action(closed) : Action(),
                             std::string(rules.gate));
  return false;
}

int& PresentDay() {
  switch (LevelSceneHelper::appType) {
    case AppType::English:
      return ApplicationUtil::AlreadyRemind4GDayEnglish;
    case AppType::Math:
      return ApplicationUtil::AlreadyRemind4GDayMath;
    default:
      return ApplicationUtil::AlreadyRemind4GDay;
  }
}

}  // namespace

bool DownloadHelper::CheckPermissions(GateCallback gate, MessageCallback alert, bool noAlert) {
  auto showNoNetwork = [](std::string text) { GameManager::Instance().ShowNetworkAlert(std::move(text)); };
  return IsAllowed(
      {PresentDay(), 0, true, "4G环境下载，需要家长验证", showNoNetwork, &GameManager::Instance()}, gate,
      alert, noAlert);
}

bool DownloadHelperSpell::CheckPermissions(GateCallback gate, MessageCallback alert, bool noAlert) {
  return IsAllowed(
      {ApplicationUtilSpell::AlreadyRemind4GDay, 1, false, "", {}, BehaviourOf(AppType::Spell).OwnUi()}, gate,
      alert, noAlert);
}

}  // namespace sprout
