#pragma once
// The check box for agreeing to the terms, below the login buttons. As long as it isn't ticked, the login
// buttons don't log in, and the check box draws attention to itself instead.
#include "engine/core/Object.h"

namespace sprout {

class Image;
class Picture;

class AgreementSelect : public Component {
 public:
  // Returns whether the box is ticked, and draws attention to it if not. Every login button calls this first.
  bool CheckIsSecect();
  void SetSelect(bool setSelect);
  void ClickSelect() { SetSelect(!isSelect); }
  // Opens a page: 1 is the user agreement, 2 the privacy policy, 3 the phone carrier's terms.
  void ClickHyperlinks(int index);
  void ClickLink(std::string index) { ClickHyperlinks(std::atoi(index.c_str())); }

  void Start() override;

 private:
  DESCRIBED;
  Ref<Image> protocolBtn;
  // The text beside the check box; it shakes if the user tries to log in without the tick.
  Ref<Object> textAgreement;
  // A hint that appears for a moment if the user tries to log in without the tick; may be null.
  Ref<Object> selectHint;
  Asset<Picture> selectOn, selectOff;
  bool isSelect = false;
};

}  // namespace sprout
