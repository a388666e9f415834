#pragma once
// The list of pages to agree to, and the way to the customer service, as the settings show it. A page opens
// over the centre's parent, the overlay.
#include "accounts/consent/AgreementPages.h"

namespace sprout {

class AgreementList : public Component {
 public:
  void OnProtocolBtn1();  // privacy
  void OnProtocolBtn2();  // agreement
  void OnProtocolBtn3();  // children
  virtual void OnUserInfoBtn();

 protected:
  virtual std::string_view Folder() const = 0;  // see AgreementUrl
  virtual std::string_view Panel() const { return AgreementPanel; }

 private:
  void Open(AgreementPage page);
};

// The list of literacy or of the knowledge courses, whichever is in use. Closing removes the overlay with any
// open page.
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

// Closing removes only itself.
class ProtocolCenterPinYin : public AgreementList {
 public:
  bool isPad = false;
  void OnUserInfoBtn() override;
  void OnClose() { Destroy(object); }
  void StopMainBgAudio(bool isStop);  // of the pinyin map
  void WebServiceCloseCallback() { StopMainBgAudio(false); }

 private:
  std::string_view Folder() const override { return "pinyin"; }
  std::string_view Panel() const override { return PinyinAgreementPanel(isPad); }
};

}  // namespace sprout
