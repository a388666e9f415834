#pragma once
// A row of the ranking. Rows are reused while the list scrolls, so one only shows a record and reports taps.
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
