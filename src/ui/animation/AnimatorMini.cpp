/*
 * Runs a state machine whose states and transitions are components on child objects. When a
 * StateLabel wakes up, it hands its parent's AnimatorMini an action that enters the state;
 * ApplyBuiltInMotion then runs the default one. Entering a state raises its start event, checks
 * its transitions and plays its animation. RunIn adds up the frame times and, at the end of a
 * cycle, runs the same state again to check the transitions with the current parameters. A
 * transition either calls ChangeState at once or leaves an action in toNextState for RunIn.
 */
#include "ui/animation/AnimatorMini.h"

#include "engine/skeleton/Armature.h"
#include "ui/animation/AnimatorSystem.h"

namespace sprout {
namespace {

const char* NameOf(MiniParameter kind) {
  return kind == MiniParameter::Int ? "Integer" : kind == MiniParameter::Float ? "Float" : "Bool";
}

// The comparison is exact for floats too. The value of the parameter stands on the left: Greater
// with value 5 and limit 3 tests 5 > 3 and is true.
template <class Number>
bool Compare(MiniComparison comparison, Number value, Number with) {
  switch (comparison) {
    case MiniComparison::Equal:
      return value == with;
    case MiniComparison::Greater:
      return value > with;
    case MiniComparison::Less:
      return value < with;
  }
  return false;
}

}  // namespace

void AnimatorMini::Awake() { AnimatorSystem::Of(*object).AddAnimator(this); }
void AnimatorMini::Start() {
  if (enable_on_awake) ApplyBuiltInMotion();
}

void AnimatorMini::ApplyBuiltInMotion() {
  // Must be set before Run: a transition without exit time calls ChangeState from inside Run, and
  // ChangeState refuses to work while isApply is false.
  isApply = true;
  toNextState = nullptr;
  std::string idle = GetIdle();
  onAnimationStart.Raise(idle, [] {});
  Run(idle);
  DoCallback();
}
void AnimatorMini::DoCallback() {
  // Taking the callbacks out first makes them run once. A callback that is added while they run
  // lands in the new, empty event and waits for the next DoCallback.
  auto callbacks = std::exchange(afterInit, {});
  callbacks.Raise();
}

void AnimatorMini::AddState(const std::string& key, Action sender) {
  if (!object->Child(key)) return;
  // The first state with a name wins; a second one is reported and not added, since Run and Label
  // find states by name alone.
  if (std::any_of(tree.begin(), tree.end(), [&](auto& state) { return state.first == key; }))
    return LogError("{} has two states with the name {}", object->Path(), key);
  tree.emplace_back(key, std::move(sender));
}
// Returns an empty string if the default child doesn't exist or hasn't been added as a state, for
// example because it has no StateLabel.
std::string AnimatorMini::GetIdle() const {
  Object* first = object->Child(defaultState);
  for (auto& [name, run] : tree)
    if (first && name == first->Name()) return name;
  return "";
}
void AnimatorMini::Run(const std::string& state) {
  for (auto& [name, run] : tree)
    if (name == state) {
      // Runs a copy, because the action may lead to AddState, and a growing vector would move the
      // original while it is executing.
      Action call = run;
      return call();
    }
  throw std::invalid_argument(fmt::format("{} has no state with the name \"{}\"", object->Path(), state));
}

// Raises a copy of the event, so that a listener may call RemoveListenerAll for this state without
// destroying the event that is being raised.
void AnimatorMini::TellEnd() {
  if (auto found = bleedtree.find(current_state); found != bleedtree.end()) Event<>(found->second).Raise();
}

void AnimatorMini::ChangeState(const std::string& tag) {
  if (!isApply) {
    if (!enable_on_awake) LogInfo("the motion is not apply, use ApplyBuiltInMotion instead");
    return;
  }
  // The limit for state changes that trigger each other immediately. Transitions that don't wait for the end
  // of an animation can form an endless cycle.
  constexpr int Most = 20;
  if (changing == Most) return LogError("{} never comes to rest", object->Path());
  // Counts nested calls. The destructor lowers the number even when Run throws; otherwise failed
  // changes would add up until the limit blocks every further change.
  struct Count {
    int& number;
    explicit Count(int& number) : number(++number) {}
    ~Count() { --number; }
  } count(changing);
  // Until the first cycle is complete, leaving a state tells no end listeners. current_state still
  // holds the old name here.
  if (is_current) {
    TellEnd();
    onAnimationOver.Raise(current_state, [] {});
  }
  // Has to come before Run, because Run can change the state again at once. That nested
  // ChangeState must find is_current false, or it would report an end for a state that never
  // finished a cycle.
  ResetState();
  onAnimationStart.Raise(tag, [] {});
  Run(tag);
  LogInfo("+[Animator info], play: {}", tag);
}

void AnimatorMini::RunIn() {
  if (current_state.empty()) return;
  // With a duration of 0.6 and frames of 0.25 seconds, Progress reaches 0.25, 0.5 and 0.75, so the
  // third frame ends the cycle. The surplus of 0.15 is dropped, not carried over.
  Progress += Time::Delta();
  if (Progress <= duration) return;
  Progress = 0;
  if (!is_current) {
    TellEnd();
    is_current = true;
  }
  // As the state is already current, this neither raises its start event nor restarts the
  // animation; it chooses the transition anew.
  Run(current_state);
  // The copy keeps the action alive: it enters another state, and StateLabel::Run clears
  // toNextState meanwhile.
  if (Action next = toNextState) next();
}

StateLabel* AnimatorMini::Label(const std::string& state) const {
  for (auto& [name, run] : tree)
    if (Object* child = name == state ? object->Child(name) : nullptr) return child->Get<StateLabel>();
  return nullptr;
}
// End listeners are kept in bleedtree under the name, even if no such state has been added yet.
// Start listeners are kept in the StateLabel, so for an unknown state they are dropped silently.
void AnimatorMini::AddListener(const std::string& state, bool anim_over, Action events) {
  if (anim_over) bleedtree[state].Add(std::move(events));
  else if (StateLabel* label = Label(state)) label->PlusEvent(std::move(events));
}
void AnimatorMini::RemoveListenerAll(const std::string& state, bool anim_over) {
  if (anim_over) bleedtree.erase(state);
  else if (StateLabel* label = Label(state)) label->SetEvent(nullptr);
}
void AnimatorMini::RemoveListenerAllAndAddNew(const std::string& state, bool anim_over, Action events) {
  if (!anim_over) {
    if (StateLabel* label = Label(state)) label->SetEvent(std::move(events));
  } else if (auto found = bleedtree.find(state); found != bleedtree.end()) {
    found->second = {};
    found->second.Add(std::move(events));
  }
}

// A parameter must match in kind as well as in name or index. A name can yield several results;
// the pointers are valid as long as the parameters vector isn't changed.
std::vector<const ParametersField*> AnimatorMini::Find(const Key& key, MiniParameter kind) const {
  std::vector<const ParametersField*> found;
  for (size_t i = 0; i < parameters.size(); ++i) {
    auto* id = std::get_if<int>(&key);
    bool isMeant = id ? *id == static_cast<int>(i) : std::get<std::string>(key) == parameters[i].condition;
    if (isMeant && parameters[i].selection == kind) found.push_back(&parameters[i]);
  }
  return found;
}
// Writes to all matches. A double holds the int, float and bool values without loss, so one
// function serves the three kinds.
void AnimatorMini::Set(const Key& key, MiniParameter kind, double value) {
  auto found = Find(key, kind);
  for (auto* each : found) {
    auto& parameter = const_cast<ParametersField&>(*each);
    if (kind == MiniParameter::Int) parameter.int_value = static_cast<int>(value);
    if (kind == MiniParameter::Float) parameter.float_value = static_cast<float>(value);
    if (kind == MiniParameter::Bool) parameter.bool_value = value != 0;
  }
  if (found.empty())
    std::visit([&](auto& k) { LogWarning("waring: \"{}\" is not an {} parameter", k, NameOf(kind)); }, key);
}
const ParametersField& AnimatorMini::Get(const Key& key, MiniParameter kind) const {
  auto found = Find(key, kind);
  if (!found.empty()) return *found.back();
  std::string problem = std::visit(
      [&](auto& k) { return fmt::format("waring: {} is not an {} parameter", k, NameOf(kind)); }, key);
  LogWarning("{}", problem);
  throw std::invalid_argument(problem);
}

void StateLabel::Awake() {
  auto* machine = object->Parent() ? object->Parent()->Get<AnimatorMini>() : nullptr;
  if (!machine) return;
  machine->AddState(object->Name(), [self = Ref(this), machine = Ref(machine)] {
    if (self && machine) self->Run(*machine);
  });
}

void StateLabel::Run(AnimatorMini& machine) {
  // The object must keep the name under which Awake added it: RunIn looks the state up by
  // current_state, and AnimatorMini::Run throws for an unknown name.
  std::string name = object->Name();
  bool isAgain = machine.current_state == name;
  if (!isAgain) Internal.events.Raise();
  machine.toNextState = nullptr;
  machine.current_state = name;
  FollowTransitions(machine);
  // If a transition has already led to another state, playing this animation now would replace the
  // one that the new state has just started.
  if (isAgain || machine.current_state != name || !machine.anim) return;
  machine.anim->speed = time_scale;
  machine.duration = machine.anim->Play(std::to_string(motion), loop ? 0 : 1).duration;
}

void StateLabel::FollowTransitions(AnimatorMini& machine) {
  // Becomes true when a transition was chosen; a transition without conditions is only used as long as this
  // is false.
  bool isDecided = false;
  for (ConditionLabel* label : object->GetAllBelow<ConditionLabel>()) {
    // Conditional transitions take precedence over unconditional ones in either order. With an
    // unconditional one to "walk" and a fulfilled one to "jump", both waiting for the exit time,
    // "jump" replaces "walk" if it comes later, and "walk" is skipped if "jump" came first.
    if (label->has_condition() ? !label->IsFulfilled(machine) : isDecided) continue;
    isDecided = true;
    Internal.transition = label;
    if (label->next_tag == "None") continue;
    if (!label->HasExitTime) {
      machine.ChangeState(label->next_tag);
      continue;
    }
    // Reads Internal.transition when the cycle ends, not now, so nothing happens if the chosen
    // transition has been destroyed by then.
    machine.toNextState = [self = Ref(this), machine = Ref(&machine)] {
      if (!self || !self->Internal.transition) return;
      LogInfo("+[Animator info], nextTag: {}", self->Internal.transition->next_tag);
      machine->ChangeState(self->Internal.transition->next_tag);
    };
  }
}

bool ConditionLabel::IsFulfilled(const AnimatorMini& machine) const {
  return std::all_of(_fields.begin(), _fields.end(), [&](const ConditionField& field) {
    // The kind of the parameter decides which value is compared. An index outside the list makes
    // at() throw std::out_of_range.
    const ParametersField& value = machine.parameters.at(field.condition);
    switch (value.selection) {
      case MiniParameter::Bool:
        return value.bool_value == field.bool_value;
      case MiniParameter::Int:
        return Compare(field.selection, value.int_value, field.int_value);
      case MiniParameter::Float:
        return Compare(field.selection, value.float_value, field.float_value);
    }
    return false;
  });
}
void ConditionLabel::Awake() {
  if (next_tag != "None") return;
  object->SetName(object->Name() + "(Not Active)");
  object->SetActive(false);
}

DESCRIBE(ParametersField, Field(condition), Field(selection), Field(bool_value), Field(float_value),
         Field(int_value));
DESCRIBE(ConditionField, Field(condition), Field(selection), Field(bool_value), Field(float_value),
         Field(int_value));
DESCRIBE(AnimatorMini, Field(anim), Field(enable_on_awake), Field(Progress), Field(duration),
         Field(current_state), Field(parameters), Field(defaultState), Field(isApply), Field(onAnimationOver),
         Field(onAnimationStart), Method(ApplyBuiltInMotion), Method(ChangeState), Method(GetIdle),
         Method(AddListener), Method(RemoveListenerAll), Method(RemoveListenerAllAndAddNew),
         Method(SetInteger, void(std::string, int), void(int, int)),
         Method(SetFloat, void(std::string, float), void(int, float)),
         Method(SetBool, void(std::string, bool), void(int, bool)),
         Method(GetInteger, int(std::string), int(int)), Method(GetFloat, float(std::string), float(int)),
         Method(GetBool, bool(std::string), bool(int)), Method(AfterInit), Method(ResetState));
DESCRIBE(StateLabel, Field(motion), Field(loop), Field(time_scale), Method(SetEvent), Method(PlusEvent));
DESCRIBE(ConditionLabel, Field(HasExitTime), Field(next_tag), Field(selection), Field(_fields));

}  // namespace sprout
