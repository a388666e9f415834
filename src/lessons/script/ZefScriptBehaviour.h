#pragma once
// Puts a class of the lesson's scripts on the scene's object:
//
//   "ZefScriptBehaviour": { "scriptName": "Lesson.Card",
//                           "valueParams": [{ "name": "speed", "value": "2" }],
//                           "objectParams": [{ "name": "star", "value": "../star" }] }
//
// The class is looked up once, as soon as the scripts are loaded. The class's base gets the parameters by
// ParamsLoaded, before the first call to the class itself.
#include <string>
#include <vector>

#include "engine/script/ScriptBehaviour.h"
#include "lessons/script/ScriptWatch.h"

namespace sprout {

struct ValueParam {
  std::string name, value;
};

// An object of the scene, a picture, a sound or a template; in scene files its path.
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

// Runs the class. Enabling and the end of a bump between deep shapes are not passed on.
class ScriptBehaviourAdapter : public ScriptBehaviour {
 public:
  bool isStartedByScene = false;  // then animation events come by way of what started it
  void Awake() override;
  void OnEnable() override {}
  void LateUpdate() override;
  // Besides OnContact: OnTriggerBegin, …Stay and …End with the other shape, OnCollisionBegin and so on with
  // {own, other}.
  void OnContact(const Contact& contact) override;
  std::optional<Value> CallOther(std::string_view method, std::span<const Value> arguments) override;

 private:
  ScriptWatch watch;
};
// ILScriptBehaviour is a class of the scripts here, so the same adapter runs what builds on it.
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
