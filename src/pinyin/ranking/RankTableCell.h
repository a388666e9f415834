#pragma once
// A row of the ranking. The list reuses its rows while the child scrolls, so a row keeps no data of its own;
// it only shows a learner and reports taps.
#include "engine/core/Event.h"
#include "engine/text/Text.h"
#include "engine/ui/Image.h"
#include "pinyin/ranking/RankDal.h"

namespace sprout {

class RankTableCell : public Component {
 public:
  void Display(const RankListInfo& rankInfo, int row);
  void OnClickFollow();

  Action follow;

 private:
  DESCRIBED;
  Ref<Image> goNum, imgPortrait, btnFollow;
  Ref<Text> textNum, textNickname, textLastLevel, textCupNum, textComplete, textArea, textSchool;
  Ref<Object> textSelf;
  Asset<Picture> spriteNum1, spriteNum2, spriteNum3, spriteFollow, spriteNoFollow;
};

}  // namespace sprout
