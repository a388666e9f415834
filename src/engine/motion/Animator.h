#pragma once
// Plays key-frame animations, in game time. Each state has tracks, which change the animator's object or
// objects below it:
//
//   "Animator": {"start": "idle", "states": {
//     "idle": {"length": 2, "loop": true, "tracks": {"star": {"scale": [[0, 1], [1, 1.1], [2, 1]]}}},
//     "open": {"length": 0.3, "next": "idle", "tracks": {".": {"at": [[0, [0, -40]], [0.3, [0, 0],
//     "OutBack"]],
//              "alpha": [[0, 0], [0.2, 1]], "Image.picture": [[0, "Sprites/a"]]}},
//              "events": [[0.3, "Panel.Opened"]]}}}
//
// Tracks: at, scale, turn, alpha, active, and "Component.field". A key is [time, value, how it is reached].
// Numbers, vectors and colours change gradually, everything else at once. After the last key, its value
// stays.
#include <map>
#include <string>
#include <vector>

#include "engine/core/Object.h"
#include "engine/core/Type.h"
#include "engine/motion/Ease.h"

namespace sprout {

// A transition to another state. It happens when a parameter has the given value, or when a trigger was set.
struct AnimatorChange {
  std::string to;
  // The name of the parameter or trigger; empty: the transition happens at the end of the state.
  std::string parameter;
  std::optional<Value> is;  // the value that causes the transition; none: the parameter is a trigger
};

struct AnimatorState {
  float length = 0;
  bool loop = false;
  std::string next;  // the state that follows when this one has ended
  std::vector<AnimatorChange> changes;
  std::map<std::string, Record> tracks;
  // Events of the form [time, "Class.Method", argument]. They call a method on the animator's object or below
  // it.
  std::vector<Value> events;
};

class Animator : public Component {
 public:
  // Switches to a state at once; Length and StateName change with it. An unknown name does nothing.
  void Play(std::string state);
  // Starts a state at a point between its beginning (0) and its end (1).
  void PlayAt(std::string state, float share);
  const std::string& StateName() const { return current; }
  bool Has(const std::string& state) const { return states.contains(state); }
  float Share() const;  // the elapsed share of the state's length; in a loop it continues beyond 1
  float Length() const;
  float LengthOf(const std::string& state) const;  // the length of a state; 0 if there is no such state
  void Set(std::string parameter, Value value);
  void SetTrigger(std::string parameter);

  float speed = 1;
  std::string start;
  std::map<std::string, AnimatorState> states;
  Event<std::string> ended;  // raised when a state ends; in a loop, at the end of each pass

  void Awake() override;
  void OnEnable() override;
  void OnDisable() override;
  void Step();  // advances the animation; called in each frame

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
