#pragma once
// The tick box below the buttons of a login: without the tick, none of them works. It points at itself then.
#include "engine/core/Object.h"

namespace sprout {

class Image;
class Picture;

class AgreementSelect : public Component {
 public:
  bool CheckIsSecect();  // asked first by every login
  void SetSelect(bool setSelect);
  void ClickSelect() { SetSelect(!isSelect); }
  void ClickHyperlinks(int index);  // 1 agreement, 2 privacy, 3 the carrier's
  void ClickLink(std::string index) { ClickHyperlinks(std::atoi(index.c_str())); }

  void Start() override;

 private:
  DESCRIBED;
  Ref<Image> protocolBtn;
  Ref<Object> textAgreement;  // trembles
  Ref<Object> selectHint;     // may be absent
  Asset<Picture> selectOn, selectOff;
  bool isSelect = false;
};

}  // namespace sprout
