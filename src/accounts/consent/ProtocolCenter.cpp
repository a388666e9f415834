#include "accounts/consent/ProtocolCenter.h"

#include "accounts/LoginQueues.h"
#include "accounts/centre/CommonMergeManager.h"
#include "accounts/consent/AgreementPages.h"

namespace sprout {

void ProtocolCenter::Open(int page) {
  constexpr std::pair<AgreementPage, const char*> Pages[] = {
      {AgreementPage::Policy, "隐私政策"},
      {AgreementPage::Agreement, "用户协议"},
      {AgreementPage::ChildrenGuide, "儿童隐私保护指引"}};
  const bool isKnowledge = LevelSceneHelper::appType == AppType::Knowledge;
  const std::string at = !folder.empty() ? folder : isKnowledge ? "privacy" : "shizi";
  OpenAgreement(object->Parent(), AgreementUrl(at, Pages[page].first), Pages[page].second);
}
void ProtocolCenter::OnProtocolBtn1() { Open(0); }
void ProtocolCenter::OnProtocolBtn2() { Open(1); }
void ProtocolCenter::OnProtocolBtn3() { Open(2); }

void ProtocolCenter::OnUserInfoBtn() {
  if (folder == AgreementFolder(AppType::Spell)) StopMainBgAudio(true);
  CommonMergeManager::ShowWebService();
}

void ProtocolCenter::StopMainBgAudio(bool isStop) {
  if (Object* map = FindObject("CanvasMainBg")) CallOnObject(map, isStop ? "StopBgAudio" : "PlayBgAudio");
}

void ProtocolCenter::OnBtnClose() {
  Ref<Object> overlay = object->Parent() ? object->Parent() : object;
  if (OnClose) OnClose();
  if (overlay) Destroy(overlay);
}

DESCRIBE(ProtocolCenter, Field(folder), Method(OnProtocolBtn1), Method(OnProtocolBtn2),
         Method(OnProtocolBtn3), Method(OnUserInfoBtn), Method(OnBtnClose), Method(StopMainBgAudio),
         Method(WebServiceCloseCallback), Alias(KnowProtocolCenter), Alias(ProtocolCenterPinYin));

}  // namespace sprout
