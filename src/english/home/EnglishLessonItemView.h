#pragma once
// A lesson's card on the English home: its scene, and buttons for its course, book, test and word game, in
// this order. It only reports taps; the home decides what may open.
#include "engine/skeleton/Armature.h"
#include "engine/text/Text.h"
#include "engine/ui/Image.h"
#include "english/progress/EnglishStudyProgressService.h"

namespace sprout {

class EnglishLessonItemView : public Component {
 public:
  enum class LabelStyle { Done, Plain, Current };
  std::function<void(int lesson)> lessonOnClickAction, drawOnClickAction, testOnClickAction, funOnClickAction;

  static std::string Title(int lesson);   // empty when there is no such lesson
  static std::string Letter(int lesson);  // of its word game: "Aa"

  void Init(int lesson);
  void Lock(EnglishStudyType part);
  void SetCurLesson(int lesson, int prgress);  // the mascot comes onto that activity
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
  std::vector<Ref<Armature>> zefArma;  // the mascot and its finger; they always play the same
  std::vector<Ref<Armature>> titleArmas, backgroundArmas;
  std::vector<Ref<Text>> lessonTexts;
  std::vector<Ref<Object>> locks;
  std::vector<Ref<Image>> classImgs;  // of all activities but the course

  int curLesson = 0;
  int curProgress = -1;  // the current activity's place in classImgs
  Ref<Armature> lessonArma;
};

}  // namespace sprout
