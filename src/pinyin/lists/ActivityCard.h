#pragma once
// A card in the pinyin sub-app's lists of writing, reading aloud, spelling and tests. It stays locked until
// the child has played its lesson.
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
  // Shows the card. `lesson` is the learner's progress in the lesson; it is empty if the lesson was never
  // played.
  virtual void Show(const StudyProgressInfoPinYin& lesson);
  virtual void Begin() = 0;

  // Returns the learner's result in the activity that the card opens.
  float Result(const StudyProgressInfoPinYin& lesson) const;
  void ShowLetter();

  const ActivityKind& kind;
  // The word that stands for the activity in the names of picture files, such as "read" or "write".
  const char* word;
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
