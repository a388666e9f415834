#pragma once
// A dialog that shows the levels by subject: four tabs above a grid of level cards.
#include "engine/sound/AudioSource.h"
#include "engine/text/Text.h"
#include "math/packages/MathLevelListInfoService.h"

namespace sprout {

class MathClassifyDialog : public Component {
 public:
  // the first tab to show, from 1; must be called before Start
  void SetTag(int tag_page) { tagPage = tag_page; }
  void OnTagClick(int tag_id);  // `tag_id` is the tab's number; −1 closes the dialog
  void Start() override;

 private:
  DESCRIBED;
  void GetMianCategory();
  void InitCategoryName();
  void GetMianList();
  void ClassificationSelectMove(const Object& tag, std::string tag_title, int index);
  void initVerticalList(const std::vector<MathLevelListInfo>& levelList);

  std::vector<Ref<Object>> tags;  // the tabs; each has its caption as a child
  Ref<Object> imgClassificationSelect;
  Ref<Text> textSelect;
  Ref<Object> scrollContent;
  std::vector<LevelCategoryInfo> mCategoryList;
  Ref<AudioSource> audioDub;
  int tagPage = 1;
};

}  // namespace sprout
