#include "navigation/transitions/Transitions.h"

#include "engine/motion/Tween.h"
#include "platform/ApplicationUtil.h"
#include "platform/LessonState.h"

namespace sprout {

// How long the name of the next module is spoken before that module begins to load, in seconds.
static constexpr float NameTime = 0.75f;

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
  if (animator) animator->Play("1");
  if (Voice().empty()) return;
  if (Object* sign = object->FindBelow(Voice())) sign->SetActive(true);
}

void TransitionLesson::UpdateTransition() {
  if (HasFinished("1")) {
    animator->Play("2");
  } else if (HasFinished("3")) {
    HideComplete();
  } else if (HasFinished("2") && animStep < Step::Shown) {
    Say(Voice());
    ShowComplete(Voice().empty() ? 0 : NameTime);
  }
}
void TransitionLesson::HideTransition() {
  TransitionBehaviour::HideTransition();
  if (animator && animator->StateName() != "3") animator->Play("3");
}
DESCRIBE(TransitionLesson, Alias(TransitionLevel));

void TransitionCard::TransitionInit() { animator->Play("1"); }
void TransitionCard::UpdateTransition() {
  if (HasFinished("3")) {
    animator->Set("animId", 0);
    HideComplete();
  } else if (!isHiding && HasFinished("1") && animStep == Step::Begun) {
    animStep = Step::FirstShown;
    animator->Set("animId", 2);
  } else if (!isHiding && HasFinished("2") && animStep == Step::FirstShown) {
    animator->Set("animId", 0);
    ShowComplete();
  }
}
void TransitionCard::HideTransition() {
  TransitionBehaviour::HideTransition();
  animator->Set("animId", 3);
}
DESCRIBE(TransitionCard, Alias(TransitionEnglish));

void Transition1::TransitionInit() {
  MoveTo(imgTransition, object->Position(),
         {.time = 1, .ease = Ease::InOutCubic, .target = object, .text = "ShowImgTransition"});
  auto appear = [this] {
    if (animator && !isHiding) animator->Play("1");
  };
  After(0.24, appear, this);
}
void Transition1::HideTransition() {
  TransitionBehaviour::HideTransition();
  if (animator) animator->Play("3");
  MoveTo(imgTransition, Vec2(object->Position()) - Vec2{0, 1320},
         {.time = 0.8f, .ease = Ease::Linear, .target = object, .text = "RemoveImg"});
}
void Transition1::TweenOncomplete(std::string param) {
  if (param == "ShowImgTransition") ShowComplete();
  if (param == "RemoveImg") HideComplete();
}
DESCRIBE(Transition1, Field(imgTransition), Method(TweenOncomplete));

void TransitionGame::TransitionInit() {
  Vec2 middle = object->Parent() ? object->Parent()->Position() : object->Position();
  zefBeginPosition = middle - Vec2{100, 0};
  qorBeginPosition = middle + Vec2{200, 46} * ApplicationUtil::GetScaleFactor();
  Say("game");
  MoveTo(zef, zefBeginPosition,
         {.time = 1.3f, .ease = Ease::Linear, .target = object, .text = "MoveZefComplete"});
  MoveTo(qor, qorBeginPosition,
         {.time = 1.3f, .ease = Ease::Linear, .target = object, .text = "MoveQorComplete"});
}
void TransitionGame::TweenOncomplete(std::string param) {
  if (param == "RemoveZefComplete") return HideComplete();
  if (param != "MoveZefComplete" || isHiding) return;
  Wander(zef, zefBeginPosition, 2.5f);
  Wander(qor, qorBeginPosition, 3.5f);
  ShowComplete(0.5f);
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
         {.time = 0.75f, .ease = Ease::Linear, .target = object, .text = "RemoveZefComplete"});
  MoveTo(qor, Vec2{1713.5f, 134} * scale, {.time = 0.75f, .ease = Ease::Linear});
}
DESCRIBE(TransitionGame, Field(zef), Field(qor), Method(TweenOncomplete));

void TransitionMath::TransitionInit() {
  armatureAnim->complete.Add([this](const std::string& name) {
    if (name == "3") return HideComplete();
    if (name != "1" || isHiding) return;
    animStep = Step::FirstShown;
    armatureAnim->Play("2", 0);
  });
  armatureAnim->loopComplete.Add([this](const std::string& name) {
    if (name == "2" && animStep < Step::Shown) ShowComplete();
  });
  armatureAnim->Play("1");
}
void TransitionMath::HideTransition() {
  TransitionBehaviour::HideTransition();
  armatureAnim->Play("3");
}
DESCRIBE(TransitionMath, Field(armatureAnim));

}  // namespace sprout
