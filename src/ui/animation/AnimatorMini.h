#pragma once
// A state machine for an armature's animations that is defined by objects in a scene file. Each child with a
// StateLabel is a state with the child's name, and each ConditionLabel below it is a transition. Transitions
// are checked when a state starts and at the end of each cycle of its animation.
//
//   {"name": "panda", "Armature": {…}, "AnimatorMini": {"anim": ".", "parameters": [{"condition": "happy",
//    "selection": "Bool"}]}, "children": [
//      {"name": "idle", "StateLabel": {"motion": 1, "loop": true}, "children": [
//        {"name": "toJump", "ConditionLabel": {"next_tag": "jump", "_fields": [{"bool_value": true}]}}]},
//      {"name": "jump", "StateLabel": {"motion": 2}}]}
#include <map>
#include <string>
#include <utility>
#include <variant>
#include <vector>

#include "engine/core/Event.h"
#include "engine/core/Object.h"

namespace sprout {

class Armature;
class ConditionLabel;

enum class MiniParameter { Float, Int, Bool };
enum class MiniComparison { Equal, Greater, Less };
DESCRIBE_ENUM(MiniParameter, Float, Int, Bool);
DESCRIBE_ENUM(MiniComparison, Equal, Greater, Less);

struct ParametersField {
  std::string condition;  // the name of the parameter
  MiniParameter selection = MiniParameter::Float;
  bool bool_value = false;
  float float_value = 0;
  int int_value = 0;
};

// A transition's condition for the value of a parameter. For boolean parameters, `selection` is ignored: the
// values must be equal.
struct ConditionField {
  int condition = 0;  // the index of the parameter that is compared
  MiniComparison selection = MiniComparison::Equal;
  bool bool_value = false;
  float float_value = 0;
  int int_value = 0;
};

class AnimatorMini : public Component {
 public:
  using AnimatorEvents = Event<std::string, Action>;

  Ref<Armature> anim;
  bool enable_on_awake = true;  // if true, the state machine starts as soon as its object wakes up
  float Progress = 0;  // the seconds since the animation of the current state has begun its present cycle
  float duration = 0;  // the length of the current animation in seconds
  std::string current_state;
  std::vector<ParametersField> parameters;
  int defaultState = 0;  // the index of the child object that is the first state
  // For each state its name and the action that runs it, in the order in which the states were added.
  std::vector<std::pair<std::string, Action>> tree;
  std::map<std::string, Event<>> bleedtree;  // for each state, the event that is raised when the state ends
  Action toNextState;       // The change to the next state. It is made at the end of the animation's cycle.
  bool is_current = false;  // true once the animation of the current state has finished its first cycle
  Event<> afterInit;        // raised once, when the state machine has started
  bool isApply = false;     // true once the state machine has started
  AnimatorEvents onAnimationOver, onAnimationStart;

  void ApplyBuiltInMotion();
  void ChangeState(const std::string& tag);
  void AddState(const std::string& key, Action sender);
  std::string GetIdle() const;

  // Adds a listener that is called when a state starts. With `anim_over`, it is called when the state's
  // animation has finished its first cycle, and again when the state is left after that.
  void AddListener(const std::string& state, bool anim_over, Action events);
  void RemoveListenerAll(const std::string& state, bool anim_over);
  void RemoveListenerAllAndAddNew(const std::string& state, bool anim_over, Action events);

  // Set and read parameters. A new value takes effect at the end of the animation's current cycle. Setting an
  // unknown parameter logs a warning; reading one throws an exception.
  void SetInteger(const std::string& name, int value) { Set(name, MiniParameter::Int, value); }
  void SetInteger(int id, int value) { Set(id, MiniParameter::Int, value); }
  void SetFloat(const std::string& name, float value) { Set(name, MiniParameter::Float, value); }
  void SetFloat(int id, float value) { Set(id, MiniParameter::Float, value); }
  void SetBool(const std::string& name, bool value) { Set(name, MiniParameter::Bool, value); }
  void SetBool(int id, bool value) { Set(id, MiniParameter::Bool, value); }
  int GetInteger(const std::string& name) const { return Get(name, MiniParameter::Int).int_value; }
  int GetInteger(int id) const { return Get(id, MiniParameter::Int).int_value; }
  float GetFloat(const std::string& name) const { return Get(name, MiniParameter::Float).float_value; }
  float GetFloat(int id) const { return Get(id, MiniParameter::Float).float_value; }
  bool GetBool(const std::string& name) const { return Get(name, MiniParameter::Bool).bool_value; }
  bool GetBool(int id) const { return Get(id, MiniParameter::Bool).bool_value; }

  void AfterInit(Action callback) { afterInit.Add(std::move(callback)); }
  void DoCallback();
  void ResetState() {
    Progress = 0;
    is_current = false;
  }
  void DrawRect() {}

  void RunIn();  // updates the state machine; AnimatorSystem calls it in each frame
  void Awake() override;
  void Start() override;

 private:
  using Key = std::variant<std::string, int>;  // identifies a parameter by its name or its index
  std::vector<const ParametersField*> Find(const Key& key, MiniParameter kind) const;
  void Set(const Key& key, MiniParameter kind, double value);
  const ParametersField& Get(const Key& key, MiniParameter kind) const;
  void Run(const std::string& state);
  void TellEnd();
  class StateLabel* Label(const std::string& state) const;
  int changing = 0;  // the number of state changes that have triggered each other immediately
};

// Marks an object in the scene file as a state of the AnimatorMini on its parent.
class StateLabel : public Component {
 public:
  int motion = 0;  // the number that is the name of the state's animation
  bool loop = false;
  float time_scale = 1;
  struct StateLabelInternal {
    Event<> events;                  // raised when the state starts
    Ref<ConditionLabel> transition;  // the last transition of the state whose conditions were met
  } Internal;

  void SetEvent(Action events) { Internal.events.Set(std::move(events)); }
  void PlusEvent(Action events) { Internal.events.Add(std::move(events)); }
  void Awake() override;

 private:
  void Run(AnimatorMini& machine);
  void FollowTransitions(AnimatorMini& machine);
};

// A transition to another state. It starts from the state on the parent object.
class ConditionLabel : public Component {
 public:
  bool HasExitTime = true;  // if true, the transition waits until the animation's current cycle ends
  // The name of the state to which the transition leads; "None" disables the transition.
  std::string next_tag = "idle";
  int selection = 1;
  std::vector<ConditionField> _fields;  // the conditions of the transition, all of which must be met

  bool has_condition() const { return !_fields.empty(); }
  bool IsFulfilled(const AnimatorMini& machine) const;
  void Awake() override;
};

}  // namespace sprout
