#pragma once
// The panel in the settings that lists the agreement pages and leads to the customer service. Pages open over
// the panel's parent, an overlay.
#include "accounts/consent/AgreementPages.h"

namespace sprout {

class AgreementList : public Component {
 public:
  void OnProtocolBtn1();  // opens the privacy policy
  void OnProtocolBtn2();  // opens the user agreement
  void OnProtocolBtn3();  // opens the policy on children's privacy
  virtual void OnUserInfoBtn();

 protected:
  virtual std::string_view Folder() const = 0;  // the pages' folder on the web host, see AgreementUrl
  virtual std::string_view Panel() const { return AgreementPanel; }

 private:
  void Open(AgreementPage page);
};

// The agreement list of literacy or of the knowledge courses, whichever is in use. Closing it also closes a
// page that is open over it.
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

// The agreement list of pinyin. Closing it leaves an open page as it is.
class ProtocolCenterPinYin : public AgreementList {
 public:
  bool isPad = false;
  void OnUserInfoBtn() override;
  void OnClose() { Destroy(object); }
  void StopMainBgAudio(bool isStop);  // pauses or resumes the music of the pinyin map
  void WebServiceCloseCallback() { StopMainBgAudio(false); }

 private:
  std::string_view Folder() const override { return "pinyin"; }
  std::string_view Panel() const override { return PinyinAgreementPanel(isPad); }
};

}  // namespace sprout
