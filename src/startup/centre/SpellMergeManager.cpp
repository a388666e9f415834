/*
 * Passes calls to the host device and logs users in for the Spell app's accounts. SpellGmInit
 * first finds out whether the bridge is in use, then sends the start-up calls through it.
 * CallBridge does nothing without the bridge, whereas Call always reaches the device.
 */
#include "startup/centre/SpellMergeManager.h"

#include "accounts/Membership.h"
#include "accounts/UserDalSpell.h"
#include "engine/device/HostDevice.h"
#include "engine/files/Files.h"
#include "net/Assist.h"
#include "platform/AndroidHelper.h"
#include "platform/DataConverter.h"

namespace sprout {

SpellMergeManager& SpellMergeManager::getInstance() {
  // Created at the first call and never deleted. Outside the Spell app, that call also requests
  // the settings, once.
  static auto* instance = [] {
    if (!AndroidHelper::IsSpellApp()) AssistServiceSpell::GetSetting();
    return new SpellMergeManager;
  }();
  return *instance;
}

void SpellMergeManager::SpellGmInit() {
  // Must come before StartBegin, whose calls depend on openUse.
  GenAndroidObject();
  StartBegin();
  IsSpellGmInit = true;
}

void SpellMergeManager::GenAndroidObject() {
  HostDevice& device = HostDevice::Get();
  // Devices other than Android aren't asked at all.
  openUse = device.IsAndroid() && DataConverter::ToBool(device.Call("isOpenUse"));
}

void SpellMergeManager::StartBegin() {
  CallBridge("setCommonPath", std::array{Value(Folders::Data())});
  CallBridge("CopyOpeningVideo");
}

Value SpellMergeManager::Call(std::string_view method, std::span<const Value> arguments) const {
  return HostDevice::Get().Call(method, arguments);
}
Value SpellMergeManager::CallBridge(std::string_view method, std::span<const Value> arguments) const {
  return openUse ? HostDevice::Get().Call(method, arguments) : Value();
}

// Logs in as a guest if `mobile` is empty. The stored level progress and gold are reset before the
// request, so they are lost even if the login fails.
void SpellMergeManager::LoginForAllApps(std::string mobile, Action done) {
  AndroidHelper::SetChannelInfo();
  UserDefaultKeySpell::Has_Complete_Level_Pass.Set(0);
  UserDefaultKeySpell::LevelGold_Gold.Set(0);
  auto answer = [done = std::move(done)](LoginResult<UserInfoPinYin> login) {
    // A failed login leaves the current user as it was. `done` runs in both cases, so it can't
    // tell them apart.
    if (login.isOk && login.userInfo) MembershipPinYin.CurLoginUser = login.userInfo;
    if (done) done();
  };
  if (mobile.empty()) UserDalSpell().GuestLoagin({}, {}, answer);
  else UserDalSpell().MobileLogin(mobile, {}, {}, {}, answer);
}

}  // namespace sprout
