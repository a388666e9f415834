#pragma once
// A state machine over one armature: named states that each play one animation, and transitions that follow
// when conditions on its parameters hold. Games set parameters, force states and hear of their begin and end.
// An engine animator on the same object follows it and can move more than the armature.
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
  // Whether transitions are looked at whenever a parameter is set, or only when a state's time has run out.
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
    float m_DefaultFloat = 0;  // these three are the present value
    int m_DefaultInt = 0;
    bool m_DefaultBool = false;
    int nameHash() const;
    bool operator==(const AnimatorLiteParameter&) const = default;
  };
  // Greater and Less compare the threshold with the value, not the other way round: with a threshold of 3,
  // Greater holds for 1.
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
    std::string transition_name;  // the next state; "empty" means none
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
    std::vector<AnimatorLiteTransitions> transitions;  // the first one that holds is taken
    Action beginAnimationEvents, endAnimationEvents;   // for authoring code; the machine has its own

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

  std::map<std::string, AnimatorState> animator;  // for the companion, when there is none yet
  Ref<Armature> anim;
  PlayeMode runMode = PlayeMode::NotHaveExitTime;
  std::vector<AnimatorLiteParameter> parameters;  // the place in the list is the id
  std::string defaultState;
  std::vector<AnimatorLiteState> animatorLiteStates;

  void Play(const std::string& state);  // an unknown name changes nothing

  // By name, what doesn't exist is passed over. By id, another kind of parameter throws.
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

  // One for the begin and one for the end of each state; the end comes after the length of its animation,
  // unless another state was played meanwhile.
  void AddListener(const std::string& state, bool animOver, Action action);
  void RemoveListener(const std::string& state, bool animOver);
  void SetAsDefaultState(std::string name) { defaultState = std::move(name); }  // before it starts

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
  int Id(const std::string& name) const;  // −1 when there is none
  void Changed(const AnimatorLiteParameter& parameter, Value value);
  Animator& Companion();
  Task LateInit();
  static Task IApi(Action action, float delay);
  RuntimeAnimatorLiteInfo InfoOf(const AnimatorLiteState& state) const;
  const Transition* MatchNextState() const;  // the first one of the present state that holds
  void CreateNextInfo();
  void CheckNextState();
  void PlayAnimation();
  void InvokeEvent(Action action, float delay);
  AnimatorLiteTransitionsSetting GetCurrentSetting() const;
  void UpdateAnimator();

  RuntimeAnimatorLiteInfo current, next;
  std::map<std::string, Action> beginAnimationEvents, endAnimationEvents;
  std::deque<Action> methodList;  // one a frame
  bool updates = false;           // counts the state's time by itself
  TaskHandle invokingCorotine;
  float schedule = 0;  // seconds in the present state
};

}  // namespace sprout
