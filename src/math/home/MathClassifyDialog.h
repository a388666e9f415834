#pragma once
// A dialog that shows the mathematics levels by subject: four tabs above a grid of level cards.
#include "engine/sound/AudioSource.h"
#include "engine/text/Text.h"
#include "math/packages/MathLevelListInfoService.h"

namespace sprout {

class MathClassifyDialog : public Component {
 public:
  // Sets the number of the tab that is open at first, from 1. Must be called before Start.
  void SetTag(int tag_page) { tagPage = tag_page; }
  // Opens a tab by its number; −1 closes the dialog.
  void OnTagClick(int tag_id);
  void Start() override;

 private:
  DESCRIBED;
  void GetMianCategory();
  void InitCategoryName();
  void GetMianList();
  void ClassificationSelectMove(const Object& tag, std::string tag_title, int index);
  void initVerticalList(const std::vector<MathLevelListInfo>& levelList);

  // The four tabs. The first child of a tab is its caption.
  std::vector<Ref<Object>> tags;
  Ref<Object> imgClassificationSelect;
  Ref<Text> textSelect;
  Ref<Object> scrollContent;
  std::vector<LevelCategoryInfo> mCategoryList;
  Ref<AudioSource> audioDub;
  int tagPage = 1;
};

}  // namespace sprout
