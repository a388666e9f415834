#pragma once
// A state machine for an armature's animations. Each state plays one animation, and transitions depend on
// conditions for parameters. Games set parameters, start states directly, and can listen for the start and
// end of a state. An Animator on the same object follows the states and can animate other things as well.
//
//   {"name": "panda", "Armature": {…}, "AnimatorLite": {"anim": ".", "defaultState": "idle",
//     "parameters": [{"m_Name": "happy", "m_Type": "Bool"}],
//     "animatorLiteStates": [
//       {"state": "idle", "motion": "breathe", "isLooping": true, "transitions": [
//         {"transition_name": "jump", "conditions": [{"parameter": "happy", "mode": "If"}]}]},
//       {"state": "jump", "motion": "jump", "transitions": [{"transition_name": "idle"}]}]}}
#include <deque>
#include <map>
#include <string>
#include <vector>

#include "engine/core/Object.h"
#include "engine/core/Type.h"
#include "engine/motion/Animator.h"

namespace sprout {

class Armature;

class AnimatorLite : public Component {
 public:
  // Tells when the state machine checks its transitions. NotHaveExitTime: whenever a parameter changes.
  // HaveExitTime: only at the end of a state's animation.
  enum class PlayeMode { NotHaveExitTime, HaveExitTime };
  enum class ParameterType { Float = 1, Int = 3, Bool = 4, Trigger = 9 };
  enum class AnimatorConditionMode { If = 1, IfNot, Greater, Less, Equals = 6, NotEqual };
  enum class TransitionInterruptionSource {
    None,
    Source,
    Destination,
    SourceThenDestination,
    DestinationThenSource
  };

  struct AnimatorLiteParameter {
    std::string m_Name;
    ParameterType m_Type = ParameterType::Float;
    // The fields `m_Default…` hold the current value of the parameter, not only the default.
    float m_DefaultFloat = 0;
    int m_DefaultInt = 0;
    bool m_DefaultBool = false;
    int nameHash() const;
    bool operator==(const AnimatorLiteParameter&) const = default;
  };
  // A transition's condition for the value of a parameter. Greater and Less compare the threshold with the
  // value, not the other way round: with a threshold of 3, Greater is true for 1.
  struct AnimatorLiteConditions {
    std::string parameter;
    AnimatorConditionMode mode = AnimatorConditionMode::If;
    float threshold = 0;
  };
  struct AnimatorLiteTransitionsSetting {
    bool hasExitTime = false;
    float exitTime = 0;
    bool hasFixedDuration = false;
    float duration = 0, offset = 0;
    TransitionInterruptionSource interruptionSource = TransitionInterruptionSource::None;
    bool orderedInterruption = false, canTransitionToSelf = false;
  };
  struct AnimatorLiteTransitions {
    std::string transition_name;  // the state to which the transition leads; "empty" means none
    std::vector<AnimatorLiteConditions> conditions;
    AnimatorLiteTransitionsSetting setting;

    void InitConditions(int count) { conditions.assign(count, {}); }
    void PutCondition(int index, std::string parameter, AnimatorConditionMode mode, float threshold) {
      conditions.at(index) = {std::move(parameter), mode, threshold};
    }
    const std::vector<AnimatorLiteConditions>& GetConditions() const { return conditions; }
  };
  struct AnimatorLiteState {
    std::string state, motion;
    bool isLooping = false;
    // The transitions to other states; the first one whose conditions hold is used.
    std::vector<AnimatorLiteTransitions> transitions;
    // `beginAnimationEvents` and `endAnimationEvents` exist for tools that write scene files. The state
    // machine doesn't use them.
    Action beginAnimationEvents, endAnimationEvents;

    AnimatorLiteState& SetState(std::string name) {
      state = std::move(name);
      return *this;
    }
    AnimatorLiteState& SetMotion(std::string name) {
      motion = std::move(name);
      return *this;
    }
    AnimatorLiteState& SetLooping(bool loops) {
      isLooping = loops;
      return *this;
    }
    AnimatorLiteState& InitTransitions(int count) {
      transitions.assign(count, {});
      return *this;
    }
    AnimatorLiteState& PutTransition(int index, std::string name) {
      transitions.at(index) = {std::move(name), {}, {}};
      return *this;
    }
    AnimatorLiteState& AddBeginAnimationEvents(Action a) {
      beginAnimationEvents = std::move(a);
      return *this;
    }
    AnimatorLiteState& AddEndAnimationEvents(Action a) {
      endAnimationEvents = std::move(a);
      return *this;
    }
    const std::vector<AnimatorLiteTransitions>& GetTransitions() const { return transitions; }
  };
  struct RuntimeAnimatorLiteInfo {
    std::string state, motion;
    bool isLooping = false;
    float length = 0;
    Action beginAnimationEvents, endAnimationEvents;
  };

  // The states for the Animator that is added if the object has none.
  std::map<std::string, AnimatorState> animator;
  Ref<Armature> anim;
  PlayeMode runMode = PlayeMode::NotHaveExitTime;
  // The parameters of the state machine; the index of a parameter is also its id.
  std::vector<AnimatorLiteParameter> parameters;
  std::string defaultState;
  std::vector<AnimatorLiteState> animatorLiteStates;

  void Play(const std::string& state);  // starts the state with this name; does nothing if there is none

  // Set and read parameters by name or id. Unknown names are ignored. If an id belongs to a parameter of
  // another type, an exception is thrown.
  void SetBool(const std::string& name, bool value);
  void SetBool(int id, bool value);
  void SetInteger(const std::string& name, int value);
  void SetInteger(int id, int value);
  void SetFloat(const std::string& name, float value);
  void SetFloat(int id, float value);
  bool GetBool(const std::string& name) const;
  bool GetBool(int id) const;
  int GetInteger(const std::string& name) const;
  int GetInteger(int id) const;
  float GetFloat(const std::string& name) const;
  float GetFloat(int id) const;

  // Sets an action that runs when a state starts or, with `animOver`, when its animation ends. If another
  // state starts before the end of the animation, the action for the end is dropped.
  void AddListener(const std::string& state, bool animOver, Action action);
  void RemoveListener(const std::string& state, bool animOver);
  // Sets the state in which the machine begins. Call it before Start.
  void SetAsDefaultState(std::string name) { defaultState = std::move(name); }

  const std::string& CurrentState() const { return current.state; }
  Armature* Motion() const { return anim; }
  int AnimationSortingOrder() const;
  void SetAnimationSortingOrder(int order);
  Action GetBeginEvents(const std::string& state) const;
  Action GetEndEvents(const std::string& state) const;
  const AnimatorLiteParameter* GetParameter(const std::string& name, int* id = nullptr) const;
  bool GetParameterName(const std::string& name) const { return GetParameter(name); }
  const AnimatorLiteState* GetLiteState(const std::string& name) const;

  void Start() override;
  void Update() override;

 private:
  using Transition = AnimatorLiteTransitions;
  enum class Verdict { Fails, Holds, Skipped };
  Verdict Judge(const AnimatorLiteConditions& condition) const;
  bool IsChosen(const Transition& transition) const;
  AnimatorLiteParameter* Parameter(int id, ParameterType type);
  const AnimatorLiteParameter* Parameter(int id, ParameterType type) const;
  // Returns the id of the parameter with this name, or −1 if there is none.
  int Id(const std::string& name) const;
  void Changed(const AnimatorLiteParameter& parameter, Value value);
  Animator& Companion();
  Task LateInit();
  static Task IApi(Action action, float delay);
  RuntimeAnimatorLiteInfo InfoOf(const AnimatorLiteState& state) const;
  // Returns the first transition of the current state whose conditions hold; null if there is none.
  const Transition* MatchNextState() const;
  void CreateNextInfo();
  void CheckNextState();
  void PlayAnimation();
  void InvokeEvent(Action action, float delay);
  AnimatorLiteTransitionsSetting GetCurrentSetting() const;
  void UpdateAnimator();

  RuntimeAnimatorLiteInfo current, next;
  std::map<std::string, Action> beginAnimationEvents, endAnimationEvents;
  std::deque<Action> methodList;  // the waiting changes of state; one of them is carried out in each frame
  bool updates = false;           // true if Update measures the time since the start of the state
  TaskHandle invokingCorotine;
  float schedule = 0;  // the seconds since the start of the current state
};

}  // namespace sprout
