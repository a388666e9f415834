#include "ui/animation/AnimatorLite.h"

#include "engine/skeleton/Armature.h"
#include "platform/TextHash.h"

namespace sprout {

using ParameterType = AnimatorLite::ParameterType;
using Mode = AnimatorLite::AnimatorConditionMode;

void AnimatorLite::Start() {
  Companion();
  StartTask(LateInit());
}
Animator& AnimatorLite::Companion() {
  auto* companion = object->Get<Animator>();
  if (!companion) {
    companion = object->Add<Animator>();
    companion->states = animator;
  }
  companion->SetEnabled(true);
  return *companion;
}
Task AnimatorLite::LateInit() {
  co_await NextFrame{};
  current.state = defaultState;
  Play(defaultState);
}

const AnimatorLite::AnimatorLiteState* AnimatorLite::GetLiteState(const std::string& name) const {
  for (auto& state : animatorLiteStates)
    if (state.state == name) return &state;
  return nullptr;
}
AnimatorLite::RuntimeAnimatorLiteInfo AnimatorLite::InfoOf(const AnimatorLiteState& state) const {
  if (anim && !anim->Has(state.motion))
    throw std::invalid_argument(fmt::format("{} has no animation \"{}\" for its state {}", object->Path(),
                                            state.motion, state.state));
  return {state.state,
          state.motion,
          state.isLooping,
          anim ? anim->Duration(state.motion) : 0,
          GetBeginEvents(state.state),
          GetEndEvents(state.state)};
}

void AnimatorLite::Play(const std::string& state) {
  auto* found = GetLiteState(state);
  if (!found) return;
  Companion();
  current = InfoOf(*found);
  CreateNextInfo();
  if (auto begin = current.beginAnimationEvents) begin();
  PlayAnimation();
}
void AnimatorLite::PlayAnimation() {
  if (!anim) return;
  anim->Play(current.motion, current.isLooping ? 0 : 1);
  if (auto& companion = Companion(); companion.Has(current.state) && companion.Share() >= 1)
    companion.PlayAt(current.state, 0);
  InvokeEvent(
      [this, state = current.state] {
        if (auto end = GetEndEvents(state)) end();
        if (runMode == PlayeMode::NotHaveExitTime) CheckNextState();
      },
      current.length);
  updates = runMode == PlayeMode::HaveExitTime;
}

// Calls `action` when the animation of the new state ends. The call that was planned for the previous state
// is cancelled.
void AnimatorLite::InvokeEvent(Action action, float delay) {
  if (invokingCorotine.IsRunning()) StopTasks();
  invokingCorotine = StartTask(IApi(std::move(action), delay));
}
Task AnimatorLite::IApi(Action action, float delay) {
  co_await Seconds{delay};
  action();
}

AnimatorLite::Verdict AnimatorLite::Judge(const AnimatorLiteConditions& condition) const {
  auto* parameter = GetParameter(condition.parameter);
  auto verdict = [](bool holds) { return holds ? Verdict::Holds : Verdict::Fails; };
  if (!parameter || parameter->m_Type == ParameterType::Trigger) return Verdict::Skipped;
  if (parameter->m_Type == ParameterType::Bool)
    return verdict(parameter->m_DefaultBool == (condition.mode == Mode::If));
  bool isInt = parameter->m_Type == ParameterType::Int;
  float value = isInt ? static_cast<float>(parameter->m_DefaultInt) : parameter->m_DefaultFloat;
  if (condition.mode == Mode::Greater) return verdict(condition.threshold > value);
  if (condition.mode == Mode::Less) return verdict(condition.threshold < value);
  if (isInt && condition.mode == Mode::Equals) return verdict(condition.threshold == value);
  if (isInt && condition.mode == Mode::NotEqual) return verdict(condition.threshold != value);
  return Verdict::Skipped;
}
bool AnimatorLite::IsChosen(const Transition& transition) const {
  bool holds = transition.conditions.empty();
  for (auto& condition : transition.conditions) {
    Verdict verdict = Judge(condition);
    if (verdict == Verdict::Fails) return false;
    holds |= verdict == Verdict::Holds;
  }
  return holds;
}

const AnimatorLite::Transition* AnimatorLite::MatchNextState() const {
  if (auto* state = GetLiteState(current.state))
    for (const Transition& transition : state->transitions)
      if (IsChosen(transition)) return &transition;
  return nullptr;
}
void AnimatorLite::CreateNextInfo() {
  next.state.clear();
  const Transition* chosen = MatchNextState();
  if (!chosen) return;
  const std::string& name = chosen->transition_name;
  if (name.empty() || name == "empty") return;
  auto* following = GetLiteState(name);
  if (!following)
    throw std::invalid_argument(fmt::format("{} has no state \"{}\" to go to", object->Path(), name));
  next = InfoOf(*following);
}
void AnimatorLite::CheckNextState() {
  if (next.state.empty()) return;
  updates = false;
  current = next;
  CreateNextInfo();
  methodList.push_back([this, state = current.state] { Play(state); });
}

void AnimatorLite::Update() {
  if (updates) UpdateAnimator();
  if (methodList.empty()) return;
  Action first = std::move(methodList.front());
  methodList.pop_front();
  first();
}
void AnimatorLite::UpdateAnimator() {
  if (schedule > current.length) {
    schedule = 0;
    CreateNextInfo();
    CheckNextState();
  }
  schedule += Time::Delta();
}

// Transition settings for the Animator on the same object, which follows this state machine. They are taken
// from the transition that is listed last in the current state.
AnimatorLite::AnimatorLiteTransitionsSetting AnimatorLite::GetCurrentSetting() const {
  auto* state = GetLiteState(current.state);
  if (!state || state->transitions.empty()) return {};
  auto& last = state->transitions.back();
  return IsChosen(last) ? last.setting : AnimatorLiteTransitionsSetting();
}
void AnimatorLite::Changed(const AnimatorLiteParameter& parameter, Value value) {
  auto& companion = Companion();
  companion.Set(parameter.m_Name, std::move(value));
  if (runMode == PlayeMode::HaveExitTime) {
    float share = current.length > 0 ? schedule / current.length : 0;
    if (companion.Has(current.motion)) companion.PlayAt(current.motion, share * GetCurrentSetting().exitTime);
  } else {
    CreateNextInfo();
    CheckNextState();
  }
}

const AnimatorLite::AnimatorLiteParameter* AnimatorLite::GetParameter(const std::string& name,
                                                                      int* id) const {
  int found = Id(name);
  if (id) *id = std::max(found, 0);
  return found < 0 ? nullptr : &parameters[found];
}
int AnimatorLite::AnimatorLiteParameter::nameHash() const { return TextHash(m_Name); }
int AnimatorLite::Id(const std::string& name) const {
  for (size_t i = 0; i < parameters.size(); ++i)
    if (parameters[i].m_Name == name) return static_cast<int>(i);
  return -1;
}
const AnimatorLite::AnimatorLiteParameter* AnimatorLite::Parameter(int id, ParameterType type) const {
  if (id < 0 || id >= static_cast<int>(parameters.size())) return nullptr;
  if (parameters[id].m_Type != type)
    throw std::invalid_argument(
        fmt::format("this parameter value isn't {}", type == ParameterType::Bool  ? "bool"
                                                     : type == ParameterType::Int ? "int"
                                                                                  : "float"));
  return &parameters[id];
}
AnimatorLite::AnimatorLiteParameter* AnimatorLite::Parameter(int id, ParameterType type) {
  return const_cast<AnimatorLiteParameter*>(std::as_const(*this).Parameter(id, type));
}

void AnimatorLite::SetBool(int id, bool value) {
  if (auto* found = Parameter(id, ParameterType::Bool)) Changed(*found, found->m_DefaultBool = value);
}
void AnimatorLite::SetInteger(int id, int value) {
  if (auto* found = Parameter(id, ParameterType::Int)) Changed(*found, found->m_DefaultInt = value);
}
void AnimatorLite::SetFloat(int id, float value) {
  if (auto* found = Parameter(id, ParameterType::Float)) Changed(*found, found->m_DefaultFloat = value);
}
bool AnimatorLite::GetBool(int id) const {
  auto* found = Parameter(id, ParameterType::Bool);
  return found && found->m_DefaultBool;
}
int AnimatorLite::GetInteger(int id) const {
  auto* found = Parameter(id, ParameterType::Int);
  return found ? found->m_DefaultInt : 0;
}
float AnimatorLite::GetFloat(int id) const {
  auto* found = Parameter(id, ParameterType::Float);
  return found ? found->m_DefaultFloat : 0;
}
void AnimatorLite::SetBool(const std::string& name, bool value) { SetBool(Id(name), value); }
void AnimatorLite::SetInteger(const std::string& name, int value) { SetInteger(Id(name), value); }
void AnimatorLite::SetFloat(const std::string& name, float value) { SetFloat(Id(name), value); }
bool AnimatorLite::GetBool(const std::string& name) const { return GetBool(Id(name)); }
int AnimatorLite::GetInteger(const std::string& name) const { return GetInteger(Id(name)); }
float AnimatorLite::GetFloat(const std::string& name) const { return GetFloat(Id(name)); }

namespace {
Action Find(const std::map<std::string, Action>& events, const std::string& state) {
  auto found = events.find(state);
  return found == events.end() ? nullptr : found->second;
}
}  // namespace
Action AnimatorLite::GetBeginEvents(const std::string& state) const {
  return Find(beginAnimationEvents, state);
}
Action AnimatorLite::GetEndEvents(const std::string& state) const { return Find(endAnimationEvents, state); }

void AnimatorLite::AddListener(const std::string& state, bool animOver, Action action) {
  if (GetLiteState(state)) (animOver ? endAnimationEvents : beginAnimationEvents)[state] = std::move(action);
}
void AnimatorLite::RemoveListener(const std::string& state, bool animOver) {
  (animOver ? endAnimationEvents : beginAnimationEvents).erase(state);
}

int AnimatorLite::AnimationSortingOrder() const { return anim ? anim->order.get() : 0; }
void AnimatorLite::SetAnimationSortingOrder(int order) {
  if (anim) anim->order = order;
}

DESCRIBE_ENUM(AnimatorLite::PlayeMode, NotHaveExitTime, HaveExitTime);
DESCRIBE_ENUM(AnimatorLite::ParameterType, Float, Int, Bool, Trigger);
DESCRIBE_ENUM(AnimatorLite::AnimatorConditionMode, If, IfNot, Greater, Less, Equals, NotEqual);
DESCRIBE_ENUM(AnimatorLite::TransitionInterruptionSource, None, Source, Destination, SourceThenDestination,
              DestinationThenSource);
DESCRIBE(AnimatorLite::AnimatorLiteParameter, Field(m_Name), Field(m_Type), Field(m_DefaultFloat),
         Field(m_DefaultInt), Field(m_DefaultBool));
DESCRIBE(AnimatorLite::AnimatorLiteConditions, Field(parameter), Field(mode), Field(threshold));
DESCRIBE(AnimatorLite::AnimatorLiteTransitionsSetting, Field(hasExitTime), Field(exitTime),
         Field(hasFixedDuration), Field(duration), Field(offset), Field(interruptionSource),
         Field(orderedInterruption), Field(canTransitionToSelf));
DESCRIBE(AnimatorLite::AnimatorLiteTransitions, Field(transition_name), Field(conditions), Field(setting));
DESCRIBE(AnimatorLite::AnimatorLiteState, Field(state), Field(motion), Field(isLooping), Field(transitions));
DESCRIBE(AnimatorLite, Field(animator), Field(anim), Field(runMode), Field(parameters), Field(defaultState),
         Field(animatorLiteStates), Method(Play), Method(SetBool, void(std::string, bool), void(int, bool)),
         Method(SetInteger, void(std::string, int), void(int, int)),
         Method(SetFloat, void(std::string, float), void(int, float)),
         Method(GetBool, bool(std::string), bool(int)), Method(GetInteger, int(std::string), int(int)),
         Method(GetFloat, float(std::string), float(int)), Method(AddListener), Method(RemoveListener),
         Method(SetAsDefaultState), Method(CurrentState), Method(SetAnimationSortingOrder));

}  // namespace sprout
