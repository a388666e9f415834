#pragma once
// Connects an object of the scene with a class from the lesson's scripts. In the scene file, it looks like
// this:
//
//   "ZefScriptBehaviour": { "scriptName": "Lesson.Card",
//                           "valueParams": [{ "name": "speed", "value": "2" }],
//                           "objectParams": [{ "name": "star", "value": "../star" }] }
//
// The script is created as soon as the lesson's scripts are loaded. The parameters are set first, by calling
// ParamsLoaded, and then the other methods are called.
#include <string>
#include <vector>

#include "engine/script/ScriptBehaviour.h"
#include "lessons/script/ScriptWatch.h"

namespace sprout {

struct ValueParam {
  std::string name, value;
};

// The value of a parameter in `objectParams`. It can be an object of the scene, a picture, a sound or a
// template. The scene file contains its path.
struct EngineObject {
  Value held;
};
template <>
struct Conversion<EngineObject> {
  static Value To(const EngineObject& v) { return v.held; }
  static bool From(const Value& value, EngineObject& to, const Lookup* lookup);
  static std::string Name() { return "the path of an object, picture, sound or template"; }
};
struct ObjectParam {
  std::string name;
  EngineObject value;
};

// Runs a level script as a component of an object. Two events aren't passed on to the script: OnEnable, and
// the end of a collision between shapes with depth.
class ScriptBehaviourAdapter : public ScriptBehaviour {
 public:
  // True if ZefScriptBehaviour has created the script. In that case, ZefScriptBehaviour also passes on
  // animation events, and they must not arrive twice.
  bool isStartedByScene = false;
  void Awake() override;
  void OnEnable() override {}
  void LateUpdate() override;
  // Tells the script about a contact of its object. For a trigger, OnTriggerBegin, OnTriggerStay or
  // OnTriggerEnd receives the other shape. For a collision, OnCollisionBegin, OnCollisionStay or
  // OnCollisionEnd receives both shapes. After that, OnContact is called.
  void OnContact(const Contact& contact) override;
  std::optional<Value> CallOther(std::string_view method, std::span<const Value> arguments) override;

 private:
  ScriptWatch watch;
};
// Another name for ScriptBehaviourAdapter, used for scripts that derive from ILScriptBehaviour.
using ILScriptBehaviourAdapter = ScriptBehaviourAdapter;

class ZefScriptBehaviour : public Component {
 public:
  std::string scriptName;
  std::vector<ValueParam> valueParams;
  std::vector<ObjectParam> objectParams;
  Ref<ScriptBehaviourAdapter> adaptorInstance;
  bool isLoad = false;

  void OnLoaded();
  void AnimationEvent1() { Tell("AnimationEvent1"); }
  void AnimationEvent2() { Tell("AnimationEvent2"); }
  void AnimationEvent3() { Tell("AnimationEvent3"); }
  void AnimationEvent4(std::string param) { Tell("AnimationEvent4", {param}); }
  void AnimationEvent5(std::string param) { Tell("AnimationEvent5", {param}); }
  void AnimationEvent6(std::string param) { Tell("AnimationEvent6", {param}); }
  void clickButton() { LogInfo("clickButton"); }

  void Awake() override { LoadOnce(); }
  void Update() override { LoadOnce(); }

 private:
  void LoadOnce();
  void Tell(std::string_view method, std::initializer_list<Value> arguments = {}) {
    if (adaptorInstance) adaptorInstance->Call(method, arguments);
  }
};

}  // namespace sprout
