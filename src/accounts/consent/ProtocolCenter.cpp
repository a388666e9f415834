/*
 * Opens the agreement pages for a list panel and handles closing the panel. The three page buttons
 * share Open, which asks the subclass for the web folder and the panel template, so a new kind of
 * list mainly has to supply those two.
 */
#include "accounts/consent/ProtocolCenter.h"

#include "accounts/LoginQueues.h"
#include "accounts/centre/CommonMergeManager.h"

namespace sprout {

void AgreementList::Open(AgreementPage page) {
  const std::string title(AgreementNames[static_cast<int>(page)].title);
  // The page becomes a sibling of this panel, under the same parent, and OnBtnClose relies on
  // that.
  OpenAgreement(object->Parent(), AgreementUrl(Folder(), page), title, Panel());
  LogInfo("点击{}", title);
}
void AgreementList::OnProtocolBtn1() { Open(AgreementPage::Policy); }
void AgreementList::OnProtocolBtn2() { Open(AgreementPage::Agreement); }
void AgreementList::OnProtocolBtn3() { Open(AgreementPage::ChildrenGuide); }

void AgreementList::OnUserInfoBtn() { CommonMergeManager::ShowWebService(); }

void ProtocolCenter::Awake() {
  if (closeBtn) closeBtn->SetActive(!IsForKnowledge());
  if (closeBtnForKnow) closeBtnForKnow->SetActive(IsForKnowledge());
}

// The music stops before the service page opens; WebServiceCloseCallback starts it again.
void ProtocolCenterPinYin::OnUserInfoBtn() {
  StopMainBgAudio(true);
  LogInfo("选择联系在线客服");
  AgreementList::OnUserInfoBtn();
}

void ProtocolCenterPinYin::StopMainBgAudio(bool isStop) {
  if (Object* map = FindObject("CanvasMainBg")) CallOnObject(map, isStop ? "StopBgAudio" : "PlayBgAudio");
}

void ProtocolCenter::OnBtnClose() {
  // Destroying the parent also removes a page that Open has put there. The reference is taken
  // before OnClose runs, because that action may destroy the panel itself.
  Ref<Object> overlay = object->Parent() ? object->Parent() : object;
  if (OnClose) OnClose();
  if (overlay) Destroy(overlay);
}

DESCRIBE(AgreementList, Method(OnProtocolBtn1), Method(OnProtocolBtn2), Method(OnProtocolBtn3),
         Method(OnUserInfoBtn));
DESCRIBE(ProtocolCenter, Base(AgreementList), Field(closeBtn), Field(closeBtnForKnow), Method(OnBtnClose));
DESCRIBE(KnowProtocolCenter, Base(ProtocolCenter));
DESCRIBE(ProtocolCenterPinYin, Base(AgreementList), Field(isPad), Method(OnClose), Method(StopMainBgAudio),
         Method(WebServiceCloseCallback));

}  // namespace sprout
