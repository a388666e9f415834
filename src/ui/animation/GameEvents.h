#pragma once
// Sequences of animations, sounds and method calls. They are defined in scene files and started by the name
// of their object.
#include <map>
#include <string>
#include <vector>

#include "engine/core/Object.h"
#include "engine/skeleton/Armature.h"
#include "engine/sound/AudioSource.h"

namespace sprout {

// An animation and the sound that is played with it. The name of the animation is a number.
struct ClipEventProperty {
  Ref<Armature> dragonsBones;
  // The index in `properties_ch` of the entry that is played next, in the second language; −1 for none.
  int reflect_properties_ch = -1;
  int animationClip = 0;
  Asset<Clip> clip;
  bool isAddMusicTime = false;  // if true, the next entry waits for the length of this sound plus `delay`
  float delay = 0;
};

// Plays a list of animations with sounds. After each entry, the same content can follow in a second language.
class ClipEvent : public Component {
 public:
  Ref<AudioSource> player;
  float time = 0;  // the length in seconds of the sound that was played last
  // The languages to play. 0: both; any other value: only the first one.
  int language_type = 0;
  std::vector<ClipEventProperty> properties, properties_ch;
  Action Run = [this] { Play(); };
  void Play() { StartTask(PlayAll()); }

 private:
  Task PlayAll();
  // Starts the animation and the sound of an entry, and returns its duration in seconds.
  float Begin(const ClipEventProperty& entry);
};

struct DragonBonesEventProperty {
  int animationClip = 0;
  float delay = 0;
};

// Plays a list of animations again and again until it is stopped. If `loop` is false, only the first
// animation is played.
class DragonBonesEvent : public Component {
 public:
  Ref<Armature> dragonsBones;
  bool loop = false, StartOnAwake = false;
  std::vector<DragonBonesEventProperty> properties;
  Action Run = [this] { Play(); }, Exit = [this] { Stop(); };
  void Play() { self = StartTask(PlayInTurn()); }
  void Stop() { loop = false; }  // ends the repetition; one more animation may still start

  void Awake() override;
  void Start() override;
  void OnDestroy() override;

 private:
  Task PlayInTurn();
  TaskHandle self;
};
// Starts and stops a DragonBonesEvent by the name of its object. Unknown names are ignored.
namespace DragonBonesEventManager {
void Add(const std::string& key, DragonBonesEvent* m);
void Remove(const std::string& key);
void Play(const std::string& key);
void Stop(const std::string& key);
}  // namespace DragonBonesEventManager

enum class FadeValue { one, zero };
DESCRIBE_ENUM(FadeValue, one, zero);

// Runs a list of steps one after another. Ten seconds after the last step it destroys itself. A step is a
// script's function or a method call like in an Animator's events: ["PlayClip", 0] or ["Panel.Open"]. The
// method may be preceded by a component of this object, by another object, or by both as in
// "Door/Panel.Open".
class FadeEvent : public Component {
 public:
  std::vector<Ref<Object>> objs;
  std::vector<Asset<Clip>> clips;
  Ref<AudioSource> player;
  FadeValue fadevalue = FadeValue::one;
  // The seconds to wait after each step and its sound. A step that calls FadeObject also takes this long to
  // fade the object in or out.
  float delay = 0.2f;
  float clipTime = 0;  // the length in seconds of the sound that was played last
  std::vector<Value> events;
  std::function<void(std::string)> Run = [this](std::string name) { Doit(name); };

  void Doit(const std::string& name);  // runs the steps if `name` is the name of this component's object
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
// Registers a sequence under a name; throws an exception if the name is already in use.
void Add(const std::string& key, FadeDelegate d);
void Remove(const std::string& key);
void Run(const std::string& name);  // runs the sequence with this name; throws an exception if there is none
}  // namespace FadeEventManager

}  // namespace sprout
