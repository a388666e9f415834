#pragma once
// A panel in the settings with links to the agreement pages and to the customer service. A page that is
// opened covers the panel.
#include "accounts/consent/AgreementPages.h"

namespace sprout {

class AgreementList : public Component {
 public:
  void OnProtocolBtn1();  // opens the privacy policy
  void OnProtocolBtn2();  // opens the user agreement
  void OnProtocolBtn3();  // opens the policy on children's privacy
  virtual void OnUserInfoBtn();

 protected:
  // The folder on the web with the agreement pages; see AgreementUrl.
  virtual std::string_view Folder() const = 0;
  virtual std::string_view Panel() const { return AgreementPanel; }

 private:
  void Open(AgreementPage page);
};

// The list of agreement pages for the literacy sub-app or the knowledge courses, whichever is in use. When it
// is closed, a page that is open over it closes, too.
class ProtocolCenter : public AgreementList {
 public:
  Action OnClose;
  void OnBtnClose();
  void Awake() override;

 protected:
  DESCRIBED;
  virtual bool IsForKnowledge() const { return LevelSceneHelper::appType == AppType::Knowledge; }
  std::string_view Folder() const override { return IsForKnowledge() ? "privacy" : "shizi"; }
  Ref<Object> closeBtn, closeBtnForKnow;
};

class KnowProtocolCenter : public ProtocolCenter {
  bool IsForKnowledge() const override { return true; }
};

// The list of agreement pages for the pinyin sub-app. When it is closed, a page that is open over it stays
// open.
class ProtocolCenterPinYin : public AgreementList {
 public:
  bool isPad = false;
  void OnUserInfoBtn() override;
  void OnClose() { Destroy(object); }
  void StopMainBgAudio(bool isStop);  // pauses (`isStop`) or resumes the music of the pinyin map
  void WebServiceCloseCallback() { StopMainBgAudio(false); }

 private:
  std::string_view Folder() const override { return "pinyin"; }
  std::string_view Panel() const override { return PinyinAgreementPanel(isPad); }
};

}  // namespace sprout
