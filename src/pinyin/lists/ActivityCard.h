#pragma once
// A card in one of the four lists. It is locked until its lesson has been played.
#include "engine/text/Text.h"
#include "engine/ui/Image.h"
#include "pinyin/PinyinState.h"
#include "pinyin/progress/ActivityKind.h"

namespace sprout {

class ActivityCard : public Component {
 public:
  void SetItemValue(int index);
  void onClickItem();

 protected:
  DESCRIBED;
  ActivityCard(LevelResTypeSpell type, const char* word) : kind(*ActivityKind::Of(type)), word(word) {}
  virtual bool OpensForLinks() const { return true; }
  virtual void Show(const StudyProgressInfoPinYin& lesson);  // an empty record when the lesson has none
  virtual void Begin() = 0;

  float Result(const StudyProgressInfoPinYin& lesson) const;  // of this activity
  void ShowLetter();

  const ActivityKind& kind;
  const char* word;  // in the names of its pictures
  Ref<Object> imgLock, imgComplete;
  Ref<Text> textTitle;
  Ref<Image> imgLetter;
  bool isPad = false;
  int itemIndex = 0, levelId = 0;
  bool isLock = true;

 private:
  bool IsRefused() const { return isLock && !isDeepLink; }
  bool isDeepLink = false;
};

}  // namespace sprout
