#pragma once
// A row of the storage page: the package of one math test, and the button that deletes it.
#include "engine/text/Text.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"

namespace sprout {

class MathCacheItem : public Component {
 public:
  int levelId = 0;

  void InitResInfo();
  void SetdelBtnStatusOff();
  void OnDelBtn();
  void DelLevel();
  bool DelRes() const;  // false when the folder is still there

 private:
  DESCRIBED;
  Ref<Text> statusText;
  Ref<Button> delBtn;  // it has a look of its own while it is off
  bool haveRes = false, canDel = false;
};

}  // namespace sprout
