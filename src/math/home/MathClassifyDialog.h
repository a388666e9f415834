#pragma once
// The levels by their subjects: four tabs above a grid of cards.
#include "engine/sound/AudioSource.h"
#include "engine/text/Text.h"
#include "math/packages/MathLevelListInfoService.h"

namespace sprout {

class MathClassifyDialog : public Component {
 public:
  void SetTag(int tag_page) { tagPage = tag_page; }  // the first tab, from 1; before it starts
  void OnTagClick(int tag_id);                       // −1 closes the dialog
  void Start() override;

 private:
  DESCRIBED;
  void GetMianCategory();
  void InitCategoryName();
  void GetMianList();
  void ClassificationSelectMove(const Object& tag, std::string tag_title, int index);
  void initVerticalList(const std::vector<MathLevelListInfo>& levelList);

  std::vector<Ref<Object>> tags;  // each with its caption below it
  Ref<Object> imgClassificationSelect;
  Ref<Text> textSelect;
  Ref<Object> scrollContent;
  std::vector<LevelCategoryInfo> mCategoryList;
  Ref<AudioSource> audioDub;
  int tagPage = 1;
};

}  // namespace sprout
