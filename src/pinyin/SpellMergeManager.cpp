#include "pinyin/SpellMergeManager.h"

#include "accounts/centre/CommonMergeManager.h"
#include "engine/device/HostDevice.h"
#include "engine/files/Files.h"
#include "net/Assist.h"
#include "platform/AndroidHelper.h"
#include "platform/DataConverter.h"

namespace sprout {

SpellMergeManager& SpellMergeManager::getInstance() {
  static auto* instance = [] {
    if (!AndroidHelper::IsSpellApp()) AssistServiceSpell::GetSetting();
    return new SpellMergeManager;
  }();
  return *instance;
}

void SpellMergeManager::SpellGmInit() {
  GenAndroidObject();
  StartBegin();
  IsSpellGmInit = true;
}

void SpellMergeManager::GenAndroidObject() {
  HostDevice& device = HostDevice::Get();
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

void SpellMergeManager::LoginForAllApps(std::string mobile, Action done) {
  CommonMergeManager::LoginPinyin(mobile, std::move(done));
}

}  // namespace sprout
