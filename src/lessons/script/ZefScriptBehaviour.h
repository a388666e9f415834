#pragma once
// Adds a script class of the lesson to an object of the scene:
//
//   "ZefScriptBehaviour": { "scriptName": "Lesson.Card",
//                           "valueParams": [{ "name": "speed", "value": "2" }],
//                           "objectParams": [{ "name": "star", "value": "../star" }] }
//
// The class is looked up as soon as the scripts are loaded. Its base class gets the parameters through
// ParamsLoaded, before any method of the class itself is called.
#include <string>
#include <vector>

#include "engine/script/ScriptBehaviour.h"
#include "lessons/script/ScriptWatch.h"

namespace sprout {

struct ValueParam {
  std::string name, value;
};

// A value of objectParams: an object of the scene, a picture, a sound or a template. Scene files contain its
// path.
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

// Runs an instance of a script class as a component. It doesn't pass on OnEnable or the end of a collision
// between deep shapes.
class ScriptBehaviourAdapter : public ScriptBehaviour {
 public:
  // ZefScriptBehaviour has created the script and passes on animation events, so they must not arrive twice
  bool isStartedByScene = false;
  void Awake() override;
  void OnEnable() override {}
  void LateUpdate() override;
  // Calls OnTriggerBegin, OnTriggerStay and OnTriggerEnd with the other shape, or OnCollisionBegin, …Stay and
  // …End with {own, other}; then OnContact.
  void OnContact(const Contact& contact) override;
  std::optional<Value> CallOther(std::string_view method, std::span<const Value> arguments) override;

 private:
  ScriptWatch watch;
};
// Scripts derived from ILScriptBehaviour use the same adapter, since that class is itself a script.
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
