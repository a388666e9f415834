#pragma once
// A lesson's card on the English home. It has buttons for the lesson's course, book, test and word game, in
// this order. The card only reports taps; the home decides what may open.
#include "engine/skeleton/Armature.h"
#include "engine/text/Text.h"
#include "engine/ui/Image.h"
#include "english/progress/EnglishStudyProgressService.h"

namespace sprout {

class EnglishLessonItemView : public Component {
 public:
  enum class LabelStyle { Done, Plain, Current };
  std::function<void(int lesson)> lessonOnClickAction, drawOnClickAction, testOnClickAction, funOnClickAction;

  static std::string Title(int lesson);   // the lesson's title; empty for unknown lessons
  static std::string Letter(int lesson);  // the letter of the lesson's word game, such as "Aa"

  void Init(int lesson);
  void Lock(EnglishStudyType part);
  void SetCurLesson(int lesson, int prgress);  // places the mascot beside the given activity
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
  std::vector<Ref<Armature>> zefArma;  // the mascot and its finger, which always play the same animations
  std::vector<Ref<Armature>> titleArmas, backgroundArmas;
  std::vector<Ref<Text>> lessonTexts;
  std::vector<Ref<Object>> locks;
  std::vector<Ref<Image>> classImgs;  // the pictures of the book, the test and the word game

  int curLesson = 0;
  int curProgress = -1;  // the current activity's index in classImgs
  Ref<Armature> lessonArma;
};

}  // namespace sprout
