#pragma once
// A row of the applications that pinyin recommends; the template is "Prefabs/AppTableViewCell".
#include <optional>

#include "engine/text/Text.h"
#include "engine/ui/Image.h"
#include "sharing/family/AppLists.h"

namespace sprout {

class AppTableViewCell : public Component {
 public:
  std::optional<RecommendAppInfo> AppInfo;
  int RowNumber = 0;  // chooses one of four colours
  void Display();
  void OnClick();

 private:
  DESCRIBED;
  Ref<Image> imgBg, buttonBg, imgThumb;
  Ref<Text> textTitle, textSize, textIntrol;
};

}  // namespace sprout
