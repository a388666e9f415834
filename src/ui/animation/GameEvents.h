#pragma once
// Sequences that are defined in scene files and started by the name of their object: animations with sounds,
// animations in a loop, and arbitrary steps.
#include <map>
#include <string>
#include <vector>

#include "engine/core/Object.h"
#include "engine/skeleton/Armature.h"
#include "engine/sound/AudioSource.h"

namespace sprout {

// An animation with a sound. The animation's name is a number.
struct ClipEventProperty {
  Ref<Armature> dragonsBones;
  int reflect_properties_ch = -1;  // the index of the entry in `properties_ch` that follows; -1: none
  int animationClip = 0;
  Asset<Clip> clip;
  bool isAddMusicTime = false;  // if true, the entry lasts as long as its clip plus the delay
  float delay = 0;
};

// Plays a list of entries. Each may be followed by an entry in a second language.
class ClipEvent : public Component {
 public:
  Ref<AudioSource> player;
  float time = 0;         // the length of the last clip in seconds
  int language_type = 0;  // 0: also plays the entries in the second language
  std::vector<ClipEventProperty> properties, properties_ch;
  Action Run = [this] { Play(); };
  void Play() { StartTask(PlayAll()); }

 private:
  Task PlayAll();
  float Begin(const ClipEventProperty& entry);  // starts an entry and returns its duration in seconds
};

struct DragonBonesEventProperty {
  int animationClip = 0;
  float delay = 0;
};

// Plays a list of animations in a loop until it is stopped. Without `loop`, it plays only the first one.
class DragonBonesEvent : public Component {
 public:
  Ref<Armature> dragonsBones;
  bool loop = false, StartOnAwake = false;
  std::vector<DragonBonesEventProperty> properties;
  Action Run = [this] { Play(); }, Exit = [this] { Stop(); };
  void Play() { self = StartTask(PlayInTurn()); }
  void Stop() { loop = false; }  // stops the loop; one more animation may start before that

  void Awake() override;
  void Start() override;
  void OnDestroy() override;

 private:
  Task PlayInTurn();
  TaskHandle self;
};
namespace DragonBonesEventManager {  // starts and stops sequences by name; ignores unknown names
void Add(const std::string& key, DragonBonesEvent* m);
void Remove(const std::string& key);
void Play(const std::string& key);
void Stop(const std::string& key);
}  // namespace DragonBonesEventManager

enum class FadeValue { one, zero };
DESCRIBE_ENUM(FadeValue, one, zero);

// Runs a list of steps once and destroys itself ten seconds later. A step is a script's function or a method
// call like in an Animator's events: ["PlayClip", 0] or ["Panel.Open"]. The method may be preceded by a
// component of this object, by another object, or by both as in "Door/Panel.Open".
class FadeEvent : public Component {
 public:
  std::vector<Ref<Object>> objs;
  std::vector<Asset<Clip>> clips;
  Ref<AudioSource> player;
  FadeValue fadevalue = FadeValue::one;
  float delay = 0.2f;  // seconds after each step, and the duration of a fade
  float clipTime = 0;  // the length of the last clip in seconds
  std::vector<Value> events;
  std::function<void(std::string)> Run = [this](std::string name) { Doit(name); };

  void Doit(const std::string& name);  // runs the steps if `name` is the name of its object
  void PlayClip(int i);
  void FadeObject(int i);

  void Awake() override;
  void OnDestroy() override;

 private:
  void Call(const Value& step);
  Task RunAll();
};
namespace FadeEventManager {
using FadeDelegate = std::function<void(std::string)>;
void Add(const std::string& key, FadeDelegate d);  // throws if the name is in use
void Remove(const std::string& key);
void Run(const std::string& name);  // throws if there is no such name
}  // namespace FadeEventManager

}  // namespace sprout
