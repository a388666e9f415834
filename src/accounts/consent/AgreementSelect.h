#pragma once
// The tick box "I agree" below the login buttons. While it is not ticked, no button logs in; the box draws
// attention to itself instead.
#include "engine/core/Object.h"

namespace sprout {

class Image;
class Picture;

class AgreementSelect : public Component {
 public:
  bool CheckIsSecect();  // every login button asks this before it logs in
  void SetSelect(bool setSelect);
  void ClickSelect() { SetSelect(!isSelect); }
  void ClickHyperlinks(int index);  // opens a page: 1 agreement, 2 privacy policy, 3 phone carrier's terms
  void ClickLink(std::string index) { ClickHyperlinks(std::atoi(index.c_str())); }

  void Start() override;

 private:
  DESCRIBED;
  Ref<Image> protocolBtn;
  Ref<Object> textAgreement;  // shakes when a login is tried without the tick
  Ref<Object> selectHint;     // a hint that appears for a moment if the tick is missing; may be null
  Asset<Picture> selectOn, selectOff;
  bool isSelect = false;
};

}  // namespace sprout
