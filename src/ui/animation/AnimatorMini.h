#pragma once
// A state machine over one armature that is put together in a scene file: each child with a StateLabel is a
// state, named like the child, and each ConditionLabel below it is a way out. The ways are looked at when a
// state is entered and at the end of each of its cycles.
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
  std::string condition;  // its name
  MiniParameter selection = MiniParameter::Float;
  bool bool_value = false;
  float float_value = 0;
  int int_value = 0;
};

// The condition of a transition on a parameter. Booleans are always compared for equality.
struct ConditionField {
  int condition = 0;  // index into the machine's parameters
  MiniComparison selection = MiniComparison::Equal;
  bool bool_value = false;
  float float_value = 0;
  int int_value = 0;
};

class AnimatorMini : public Component {
 public:
  using AnimatorEvents = Event<std::string, Action>;

  Ref<Armature> anim;
  bool enable_on_awake = true;  // starts by itself
  float Progress = 0;           // seconds of the present cycle
  float duration = 0;           // of the present state's animation
  std::string current_state;
  std::vector<ParametersField> parameters;
  int defaultState = 0;                              // which child is the first state
  std::vector<std::pair<std::string, Action>> tree;  // what runs a state, in the order of registration
  std::map<std::string, Event<>> bleedtree;          // who wants to know of a state's end
  Action toNextState;                                // follows at the end of the cycle
  bool is_current = false;                           // the state has finished its first cycle
  Event<> afterInit;                                 // once, after the start
  bool isApply = false;                              // it was started
  AnimatorEvents onAnimationOver, onAnimationStart;

  void ApplyBuiltInMotion();
  void ChangeState(const std::string& tag);
  void AddState(const std::string& key, Action sender);
  std::string GetIdle() const;

  // Called when a state is entered or, with `anim_over`, when it has finished its first cycle and again when
  // it is left after that.
  void AddListener(const std::string& state, bool anim_over, Action events);
  void RemoveListenerAll(const std::string& state, bool anim_over);
  void RemoveListenerAllAndAddNew(const std::string& state, bool anim_over, Action events);

  // Nothing changes before the end of the cycle. Setting what does not exist is a warning, reading it throws.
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

  void RunIn();  // one frame; AnimatorSystem calls it
  void Awake() override;
  void Start() override;

 private:
  using Key = std::variant<std::string, int>;  // a parameter's name or its place in the list
  std::vector<const ParametersField*> Find(const Key& key, MiniParameter kind) const;
  void Set(const Key& key, MiniParameter kind, double value);
  const ParametersField& Get(const Key& key, MiniParameter kind) const;
  void Run(const std::string& state);
  void TellEnd();
  class StateLabel* Label(const std::string& state) const;
  int changing = 0;  // how many changes of state run within each other
};

// A state; see AnimatorMini.
class StateLabel : public Component {
 public:
  int motion = 0;  // the animation has this number as its name
  bool loop = false;
  float time_scale = 1;
  struct StateLabelInternal {
    Event<> events;                  // the state is entered
    Ref<ConditionLabel> transition;  // the last one that was fulfilled
  } Internal;

  void SetEvent(Action events) { Internal.events.Set(std::move(events)); }
  void PlusEvent(Action events) { Internal.events.Add(std::move(events)); }
  void Awake() override;

 private:
  void Run(AnimatorMini& machine);
  void FollowTransitions(AnimatorMini& machine);
};

// A way out of the state above it.
class ConditionLabel : public Component {
 public:
  bool HasExitTime = true;        // waits for the end of the cycle
  std::string next_tag = "idle";  // the next state; "None" switches the way off
  int selection = 1;
  std::vector<ConditionField> _fields;  // all have to be fulfilled

  bool has_condition() const { return !_fields.empty(); }
  bool IsFulfilled(const AnimatorMini& machine) const;
  void Awake() override;
};

}  // namespace sprout
