/*
 * Plays sequences from scene files as tasks that wait between their entries. ClipEvent pairs
 * animations with sounds, DragonBonesEvent repeats animations, and FadeEvent finds an object for
 * each step and calls a method on it. The last two enter themselves in a manager under their
 * object's name in Awake and leave it in OnDestroy, so the name must stay the same in between. The
 * managers start them through their function fields, not by calling the methods directly.
 */
#include "ui/animation/GameEvents.h"

#include "engine/core/World.h"
#include "engine/motion/Tween.h"

namespace sprout {

// With a sound of 3 seconds and a `delay` of 0.5, the result is 3.5 if isAddMusicTime is set,
// otherwise 0.5. `time` changes only when a sound is really started.
float ClipEvent::Begin(const ClipEventProperty& entry) {
  if (entry.dragonsBones) entry.dragonsBones->Play(std::to_string(entry.animationClip), 0);
  if (entry.clip && player) {
    time = static_cast<float>(LengthOf(entry.clip));
    player->Play(entry.clip);
  }
  return entry.delay + (entry.isAddMusicTime ? time : 0);
}
Task ClipEvent::PlayAll() {
  // The loop runs over a copy, because `properties` may be changed while the task waits.
  auto entries = properties;
  for (auto& entry : entries) {
    float length = Begin(entry);
    co_await Seconds{entry.clip ? length : entry.delay};
    // An index of −1 becomes the largest size_t here, so the range check below rejects it like any
    // other index that is too large.
    size_t following = static_cast<size_t>(entry.reflect_properties_ch);
    if (entry.clip && language_type == 0 && following < properties_ch.size())
      co_await Seconds{Begin(properties_ch[following])};
  }
}

// Stop only clears `loop`, and the task notices it after the current wait. If entries follow, one
// more animation starts before co_return; after the last entry the outer condition ends the task.
// That condition also ends an empty list, which would otherwise repeat forever without waiting.
Task DragonBonesEvent::PlayInTurn() {
  do {
    for (size_t i = 0; i < properties.size(); ++i) {
      if (dragonsBones) dragonsBones->Play(std::to_string(properties[i].animationClip));
      if (!loop) co_return;
      co_await Seconds{properties[i].delay};
    }
  } while (loop && !properties.empty());
}
void DragonBonesEvent::Awake() { DragonBonesEventManager::Add(object->Name(), this); }
void DragonBonesEvent::Start() {
  if (StartOnAwake) Play();
}
void DragonBonesEvent::OnDestroy() { DragonBonesEventManager::Remove(object->Name()); }

namespace DragonBonesEventManager {
static std::map<std::string, Ref<DragonBonesEvent>>& List() {
  static auto& list = *new std::map<std::string, Ref<DragonBonesEvent>>;
  return list;
}
static void Call(const std::string& key, Action DragonBonesEvent::* what) {
  auto found = List().find(key);
  if (found == List().end() || !found->second) return;
  // Runs a copy of the function, so the field may be replaced or the component destroyed during
  // the call.
  if (Action action = (*found->second).*what) action();
}
// If two objects have the same name, the first one keeps the entry.
void Add(const std::string& key, DragonBonesEvent* m) { List().try_emplace(key, m); }
void Remove(const std::string& key) { List().erase(key); }
void Play(const std::string& key) { Call(key, &DragonBonesEvent::Run); }
void Stop(const std::string& key) { Call(key, &DragonBonesEvent::Exit); }
}  // namespace DragonBonesEventManager

// The manager gets a copy of Run as it is now; a later change of the field doesn't reach it. Add
// throws if another FadeEvent already uses the name.
void FadeEvent::Awake() { FadeEventManager::Add(object->Name(), Run); }
void FadeEvent::OnDestroy() { FadeEventManager::Remove(object->Name()); }
void FadeEvent::Doit(const std::string& name) {
  if (name == object->Name()) StartTask(RunAll());
}
void FadeEvent::PlayClip(int i) {
  // A wrong index or an empty clip leaves clipTime as it was.
  if (!player || i < 0 || i >= static_cast<int>(clips.size()) || !clips[i]) return;
  clipTime = static_cast<float>(clips[i]->Length());
  player->Play(clips[i]);
}
void FadeEvent::FadeObject(int i) {
  // Unlike PlayClip, a wrong index throws an exception here, because of at().
  FadeTo(objs.at(i), fadevalue == FadeValue::one ? 1 : 0, {.time = delay});
}
// Finds an object by name in the same order as scene files do: first below `from`, then below each of its
// ancestors, then anywhere in the scene.
static Object* TargetOf(Object& from, const std::string& prefix) {
  auto isNamed = [&](auto& component) {
    const Type* type = Type::Of(*component);
    return type && type->Is(prefix);
  };
  auto isHere = [&](Object* object) { return object && object->GetScene() == from.GetScene(); };
  // An empty prefix, or the type name of one of this object's own components, means the object
  // itself. This goes before any object with that name.
  if (prefix.empty() || std::ranges::any_of(from.Components(), isNamed)) return &from;
  // "Door/Panel" is first tried as a path to an object Panel below Door. Only then is the last
  // part taken as a component, and Door is searched for. Without a slash, both rounds use the same
  // text.
  for (const std::string& path : {prefix, prefix.substr(0, prefix.rfind('/'))}) {
    for (Object* at = &from; at; at = at->Parent())
      if (Object* found = path.find('/') == path.npos ? at->FindBelow(path) : at->Child(path)) return found;
    if (Object* found = FindObject(path); isHere(found)) return found;
  }
  // As a last resort, the prefix is taken as a component's type, and the first such component in
  // the same scene decides.
  for (Component* component : AllComponents())
    if (isNamed(component) && isHere(component->object)) return component->object;
  return nullptr;
}

void FadeEvent::Call(const Value& step) {
  if (auto* function = step.AsFunction()) {
    (*function)({});
    return;
  }
  const std::string* call = step.AsText() ? step.AsText() : step[size_t(0)].AsText();
  if (!call) return;
  // The method's name is the part after the last point. If there is no point, it is the whole text, because
  // npos + 1 is 0.
  std::string method = call->substr(call->rfind('.') + 1);
  // For "Door/Panel.Open", 15 − 5 characters leave "Door/Panel". For "PlayClip", the minimum
  // limits 9 to the 8 characters there are, so the prefix is empty instead of the subtraction
  // wrapping around.
  Object* target =
      TargetOf(*object, call->substr(0, call->size() - std::min(method.size() + 1, call->size())));
  const Value& argument = step[size_t(1)];
  // A step that finds no object or no method is only logged, and the sequence goes on.
  if (!target ||
      !(argument.IsNone() ? CallOnObject(target, method) : CallOnObject(target, method, {argument})))
    LogError("{}: nothing takes the step {}", object->Path(), *call);
}
Task FadeEvent::RunAll() {
  // Steps can run any script code, even code that changes `events`, so the loop uses a copy.
  auto steps = events;
  for (auto& step : steps) {
    Call(step);
    // clipTime is read after the call, so a PlayClip step counts with its own sound: 0.2 + 1.5
    // gives 1.7 seconds.
    co_await Seconds{delay + clipTime};
  }
  LogInfo("over");
  co_await Seconds{10};
  // Removes just the component, not its object; OnDestroy then frees the name in FadeEventManager.
  Destroy(this);
}

namespace FadeEventManager {
static std::map<std::string, FadeDelegate>& Events() {
  static auto& events = *new std::map<std::string, FadeDelegate>;
  return events;
}
void Add(const std::string& key, FadeDelegate d) {
  if (!Events().try_emplace(key, std::move(d)).second)
    throw std::invalid_argument(fmt::format("two fade events have the name {}", key));
}
void Remove(const std::string& key) { Events().erase(key); }
void Run(const std::string& name) {
  auto found = Events().find(name);
  if (found == Events().end()) throw std::out_of_range(fmt::format("no fade event has the name {}", name));
  // The copy keeps the function alive if the call leads to Remove, which erases the entry in the
  // map.
  FadeDelegate call = found->second;
  call(name);
}
}  // namespace FadeEventManager

DESCRIBE_NAMESPACE(DragonBonesEventManager, Function(Add), Function(Remove), Function(Play), Function(Stop));
DESCRIBE_NAMESPACE(FadeEventManager, Function(Add), Function(Remove), Function(Run));
DESCRIBE(ClipEventProperty, Field(dragonsBones), Field(reflect_properties_ch), Field(animationClip),
         Field(clip), Field(isAddMusicTime), Field(delay));
DESCRIBE(ClipEvent, Field(player), Field(language_type), Field(properties), Field(properties_ch),
         Method(Play), Method(Run, void()));
DESCRIBE(DragonBonesEventProperty, Field(animationClip), Field(delay));
DESCRIBE(DragonBonesEvent, Field(dragonsBones), Field(loop), Field(StartOnAwake), Field(properties),
         Method(Play), Method(Stop), Method(Run, void()), Method(Exit, void()));
DESCRIBE(FadeEvent, Field(objs), Field(clips), Field(player), Field(fadevalue), Field(delay), Field(events),
         Method(Run, void(std::string)), Method(Doit), Method(PlayClip), Method(FadeObject));

}  // namespace sprout
