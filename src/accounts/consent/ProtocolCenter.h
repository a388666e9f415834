#pragma once
// The list of pages to agree to, and the way to the customer service, as the settings show it. Closing
// removes its parent, the overlay, together with any page that is open.
#include "engine/core/Frame.h"
#include "engine/core/Object.h"

namespace sprout {

class ProtocolCenter : public Component {
 public:
  Action OnClose;
  std::string folder;  // see AgreementUrl; empty: of literacy or the knowledge courses, whichever is in use
  void OnProtocolBtn1();  // privacy
  void OnProtocolBtn2();  // agreement
  void OnProtocolBtn3();  // children
  void OnUserInfoBtn();
  void OnBtnClose();

  void StopMainBgAudio(bool isStop);  // of the pinyin map
  void WebServiceCloseCallback() { StopMainBgAudio(false); }

 private:
  void Open(int page);
};

}  // namespace sprout
