#pragma once
// Sequences that scenes describe and code starts by the name of their object: animations with sounds,
// animations in turn, and steps of any kind.
#include <map>
#include <string>
#include <vector>

#include "engine/core/Object.h"
#include "engine/skeleton/Armature.h"
#include "engine/sound/AudioSource.h"

namespace sprout {

// Animations are named by numbers here.
struct ClipEventProperty {
  Ref<Armature> dragonsBones;
  int reflect_properties_ch = -1;  // which follow-up entry comes after it
  int animationClip = 0;
  Asset<Clip> clip;
  bool isAddMusicTime = false;  // it lasts as long as the clip, and the delay
  float delay = 0;
};

// Plays its entries one after another, each perhaps followed by one in a second language.
class ClipEvent : public Component {
 public:
  Ref<AudioSource> player;
  float time = 0;         // length of the clip that was played last
  int language_type = 0;  // others than 0 leave out what follows
  std::vector<ClipEventProperty> properties, properties_ch;
  Action Run = [this] { Play(); };
  void Play() { StartTask(PlayAll()); }

 private:
  Task PlayAll();
  float Begin(const ClipEventProperty& entry);  // how long it lasts
};

struct DragonBonesEventProperty {
  int animationClip = 0;
  float delay = 0;
};

// Plays its animations in turn until it is stopped; without `loop` only the first one.
class DragonBonesEvent : public Component {
 public:
  Ref<Armature> dragonsBones;
  bool loop = false, StartOnAwake = false;
  std::vector<DragonBonesEventProperty> properties;
  Action Run = [this] { Play(); }, Exit = [this] { Stop(); };
  void Play() { self = StartTask(PlayInTurn()); }
  void Stop() { loop = false; }  // the animation after the present one still begins

  void Awake() override;
  void Start() override;
  void OnDestroy() override;

 private:
  Task PlayInTurn();
  TaskHandle self;
};
namespace DragonBonesEventManager {  // unknown names do nothing
void Add(const std::string& key, DragonBonesEvent* m);
void Remove(const std::string& key);
void Play(const std::string& key);
void Stop(const std::string& key);
}  // namespace DragonBonesEventManager

enum class FadeValue { one, zero };
DESCRIBE_ENUM(FadeValue, one, zero);

// Runs its steps once and goes ten seconds later. A step is a call like in an animator's events,
// ["PlayClip", 0] or ["Panel.Open"], or a function of a script. Before the method stands a component of this
// object, any other object, or both as in "Door/Panel.Open".
class FadeEvent : public Component {
 public:
  std::vector<Ref<Object>> objs;
  std::vector<Asset<Clip>> clips;
  Ref<AudioSource> player;
  FadeValue fadevalue = FadeValue::one;
  float delay = 0.2f;  // after each step; also how long fading takes
  float clipTime = 0;  // length of the clip that was played last
  std::vector<Value> events;
  std::function<void(std::string)> Run = [this](std::string name) { Doit(name); };

  void Doit(const std::string& name);  // only when it is the name of its object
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
void Add(const std::string& key, FadeDelegate d);  // throws when the name is taken
void Remove(const std::string& key);
void Run(const std::string& name);  // throws when there is none
}  // namespace FadeEventManager

}  // namespace sprout
