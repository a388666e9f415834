#include "pinyin/SpellMergeManager.h"

#include "accounts/centre/CommonMergeManager.h"
#include "engine/device/HostDevice.h"
#include "engine/files/Files.h"
#include "net/Assist.h"
#include "pinyin/play_time/StudyTimeServiceSpell.h"
#include "platform/AndroidHelper.h"
#include "platform/Channels.h"
#include "platform/DataConverter.h"
#include "platform/PathHelper.h"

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

void SpellMergeManager::Init() {
  if (HostDevice::Get().IsAndroid()) {
    AndroidHelper::checkIsPad();
    AndroidHelper::SetChannelInfo();
    if (!AndroidHelper::IsSpellApp())
      AppConstSpell::UserDefault_Background_Download.Set(
          DataConverter::ToInt(CallBridge("getBackDownloadValue")));
  }
  PathHelperSpell::InitPath();
}

void SpellMergeManager::SpellInit() {
  Preferences::Set("kUserSetting_NeedShowFreeClass", 0);
  Init();
  SetPlaySpell("1");
}

void SpellMergeManager::SetPlaySpell(std::string type) {
  const Channel& channel = PinyinChannel();
  CallBridge("setPlaySpell", std::array{Value(type), Value(std::to_string(channel.id)), Value(channel.tag)});
  auto& playTime = StudyTimeServiceSpell::getInstance();
  if (type == "1") playTime.BeginPlay();
  else playTime.PausePlay(false);
  PlayType = std::move(type);
  StudyTimeServiceSpell::isPlaySpell = PlayType == "1";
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
