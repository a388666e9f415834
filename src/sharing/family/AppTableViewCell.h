#pragma once
// A row in the list of applications that the pinyin sub-app recommends to parents. Its template is
// "Prefabs/AppTableViewCell".
#include <optional>

#include "engine/text/Text.h"
#include "engine/ui/Image.h"
#include "engine/ui/Pointer.h"
#include "sharing/family/AppLists.h"

namespace sprout {

class AppTableViewCell : public Component, public PointerTarget {
 public:
  std::optional<RecommendAppInfo> AppInfo;
  // Index of the row. Four background colours alternate from row to row.
  int RowNumber = 0;
  void Display();
  void OnClick();
  void SetHighlighted() const;
  void SetSelected() const;
  void OnPointerDown(const PointerEvent&) override { SetHighlighted(); }
  void OnPointerClick(const PointerEvent&) override { SetSelected(); }

 private:
  DESCRIBED;
  Ref<Image> imgBg, buttonBg, imgThumb;
  Ref<Text> textTitle, textSize, textIntrol;
};

}  // namespace sprout
