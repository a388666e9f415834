#include "navigation/transitions/Transitions.h"

#include "engine/motion/Tween.h"
#include "platform/ApplicationUtil.h"
#include "platform/LessonState.h"

namespace sprout {

std::string_view TransitionLesson::Voice() const {
  static const std::map<std::string_view, std::string_view> byName{{"TransitionLesson", "lesson"},
                                                                   {"TransitionWrite", "write"},
                                                                   {"TransitionPractise", "practise"},
                                                                   {"TransitionPlay", "play"}};
  if (object->Name() != "TransitionLevel") {
    auto found = byName.find(object->Name());
    return found == byName.end() ? std::string_view() : found->second;
  }
  switch (LevelSceneHelper::lessonType) {
    case LessonType::Recognize:
      return "recognize";
    case LessonType::Study:
      return "study";
    case LessonType::Practise:
      return "practise";
    case LessonType::Write:
      return "write";
    default:
      return {};
  }
}

void TransitionLesson::TransitionInit() {
  if (Voice().empty()) return;
  if (Object* sign = object->FindBelow(Voice())) sign->SetActive(true);
}

void TransitionLesson::Update() {
  if (!animator || animator->Share() < 1) return;
  if (animator->StateName() == "1") {
    animator->Play("2");
  } else if (animator->StateName() == "3") {
    HideComplete();
  } else if (!isCovering) {
    Say(Voice());
    ShowComplete(pause);
  }
}
DESCRIBE(TransitionLesson, Alias(TransitionCard), Alias(TransitionEnglish), Alias(TransitionLevel),
         Field(pause));

void Transition1::TransitionInit() {
  MoveTo(imgTransition, object->Position(),
         {.time = 1, .ease = Ease::InOutCubic, .end = [this] { ShowComplete(); }});
}
void Transition1::HideTransition() {
  TransitionBehaviour::HideTransition();
  MoveTo(imgTransition, Vec2(object->Position()) - Vec2{0, 1320},
         {.time = 0.8f, .ease = Ease::Linear, .end = [this] { HideComplete(); }});
}
DESCRIBE(Transition1, Field(imgTransition));

void TransitionGame::TransitionInit() {
  float scale = ApplicationUtil::GetScaleFactor();
  Vec2 middle = object->Parent() ? object->Parent()->Position() : object->Position();
  Vec2 zefBegin = middle - Vec2{100, 0}, qorBegin = middle + Vec2{200, 46} * scale;
  Say("game");
  MoveTo(zef, zefBegin, {.time = 1.3f, .ease = Ease::Linear, .end = [=, this] {
                           if (isHiding) return;
                           Wander(zef, zefBegin, 2.5f);
                           Wander(qor, qorBegin, 3.5f);
                           ShowComplete(0.5f);
                         }});
  MoveTo(qor, qorBegin, {.time = 1.3f, .ease = Ease::Linear});
}
void TransitionGame::Wander(Object* who, Vec2 begin, float seconds) const {
  Vec2 offset = Vec2{30, 30} * ApplicationUtil::GetScaleFactor();
  MoveAlong(who, std::array{begin, begin - offset, begin, begin + offset, begin},
            {.time = seconds, .ease = Ease::Linear, .loop = Loop::Restart});
}
void TransitionGame::HideTransition() {
  TransitionBehaviour::HideTransition();
  float scale = ApplicationUtil::GetScaleFactor();
  MoveTo(zef, Vec2{1611.5f, -201} * scale,
         {.time = 0.75f, .ease = Ease::Linear, .end = [this] { HideComplete(); }});
  MoveTo(qor, Vec2{1713.5f, 134} * scale, {.time = 0.75f, .ease = Ease::Linear});
}
DESCRIBE(TransitionGame, Field(zef), Field(qor));

void TransitionMath::TransitionInit() {
  armatureAnim->complete.Add([this](const std::string& name) {
    if (name == "1" && !isHiding) armatureAnim->Play("2", 0);
    if (name == "3") HideComplete();
  });
  armatureAnim->loopComplete.Add([this](const std::string& name) {
    if (name == "2" && !isCovering) ShowComplete();
  });
  armatureAnim->Play("1");
}
void TransitionMath::HideTransition() {
  TransitionBehaviour::HideTransition();
  armatureAnim->Play("3");
}
DESCRIBE(TransitionMath, Field(armatureAnim));

}  // namespace sprout
