#pragma once
// Named states with key frames, in game time. A state's tracks change an object at or below the animator's:
//
//   "Animator": {"start": "idle", "states": {
//     "idle": {"length": 2, "loop": true, "tracks": {"star": {"scale": [[0, 1], [1, 1.1], [2, 1]]}}},
//     "open": {"length": 0.3, "next": "idle", "tracks": {".": {"at": [[0, [0, -40]], [0.3, [0, 0],
//     "OutBack"]],
//              "alpha": [[0, 0], [0.2, 1]], "Image.picture": [[0, "Sprites/a"]]}},
//              "events": [[0.3, "Panel.Opened"]]}}}
//
// Tracks: at, scale, turn, alpha, active, and "Component.field". A key is [time, value, how it is reached].
// Numbers, vectors and colours glide; everything else switches. Going on after the last key holds its value.
#include <map>
#include <string>
#include <vector>

#include "engine/core/Object.h"
#include "engine/core/Type.h"
#include "engine/motion/Ease.h"

namespace sprout {

// A change of state: when `when` compares true, or the trigger of that name was set.
struct AnimatorChange {
  std::string to;
  std::string parameter;    // empty: as soon as the state has ended
  std::optional<Value> is;  // the parameter's value; without it the parameter is a trigger
};

struct AnimatorState {
  float length = 0;
  bool loop = false;
  std::string next;  // follows when the state has ended
  std::vector<AnimatorChange> changes;
  std::map<std::string, Record> tracks;
  std::vector<Value> events;  // [time, "Class.Method", argument], at or below the animator
};

class Animator : public Component {
 public:
  // Switches at once, so that Length and StateName are the new state's; an unknown state does no harm.
  void Play(std::string state);
  void PlayAt(std::string state, float share);  // from this share of its length on
  const std::string& StateName() const { return current; }
  bool Has(const std::string& state) const { return states.contains(state); }
  float Share() const;  // counts on past 1, also in a loop
  float Length() const;
  float LengthOf(const std::string& state) const;  // 0 when there is none
  void Set(std::string parameter, Value value);
  void SetTrigger(std::string parameter);
  Value Parameter(const std::string& parameter) const;

  float speed = 1;
  std::string start;
  std::map<std::string, AnimatorState> states;
  Event<std::string> ended;  // a state has reached its end; a loop does so each time

  void Awake() override;
  void OnEnable() override;
  void OnDisable() override;
  void Step();  // the frame calls it

 private:
  struct Key {
    float time;
    Value value;
    Ease ease;
  };
  struct Track {
    Ref<Object> object;
    Ref<Component> component;
    std::string field;
    std::vector<Key> keys;
  };
  void Enter(const std::string& state, float share);
  void Pose() const;
  void RaiseEvents(float from, float to);
  void FollowChanges();

  std::string current;
  float time = 0;
  std::vector<Track> tracks;
  std::map<std::string, Value> parameters;
};

}  // namespace sprout
