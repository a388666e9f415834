#pragma once
// The card of a lesson on the English home screen. It has buttons for the lesson's main part, its book, its
// assessment and its word-shooting game, in this order. The card only reports taps; the home screen decides
// what may be opened.
#include "engine/skeleton/Armature.h"
#include "engine/text/Text.h"
#include "engine/ui/Image.h"
#include "english/progress/EnglishStudyProgressService.h"

namespace sprout {

class EnglishLessonItemView : public Component {
 public:
  enum class LabelStyle { Done, Plain, Current };
  std::function<void(int lesson)> lessonOnClickAction, drawOnClickAction, testOnClickAction, funOnClickAction;

  static std::string Title(int lesson);  // returns the title of a lesson; empty for unknown lessons
  // Returns the letter that the lesson's word-shooting game teaches, such as "Aa".
  static std::string Letter(int lesson);

  void Init(int lesson);
  void Lock(EnglishStudyType part);
  // Places the mascot beside the activity `prgress` of the lesson.
  void SetCurLesson(int lesson, int prgress);
  void ShowMascot(bool isShown);
  void SetTextColor(LabelStyle state, int index);

  void OnClickLession();
  void OnClickDraw() { drawOnClickAction(curLesson); }
  void OnClickTest() { testOnClickAction(curLesson); }
  void OnClickFun() { funOnClickAction(curLesson); }

 private:
  DESCRIBED;
  Task playZef(std::string state, float late, int pos);
  void PlayMascot(const std::string& animation, int times);
  void AnimationEventHandler(const std::string& completed);
  void PlayImagefloat();

  Ref<Image> lessonImage;
  Ref<Object> animObject, chain;
  // The mascot and its pointing finger. Each animation is started on both at once.
  std::vector<Ref<Armature>> zefArma;
  std::vector<Ref<Armature>> titleArmas, backgroundArmas;
  std::vector<Ref<Text>> lessonTexts;
  std::vector<Ref<Object>> locks;
  std::vector<Ref<Image>> classImgs;  // the pictures of the lesson's book, assessment and word-shooting game

  int curLesson = 0;
  // The index in `classImgs` of the activity that the child should do next; -1 if it is none of them.
  int curProgress = -1;
  Ref<Armature> lessonArma;
};

}  // namespace sprout
