#include "lessons/script/ZefScriptBehaviour.h"

#include "engine/core/Log.h"
#include "engine/draw/Picture.h"
#include "engine/scene/Template.h"
#include "engine/sound/Clip.h"
#include "lessons/LoadHotPatchCtrl.h"
#include "lessons/script/AppDomainBll.h"

namespace sprout {

DESCRIBE(ValueParam, Field(name), Field(value));
DESCRIBE(ObjectParam, Field(name), Field(value));
DESCRIBE(ScriptBehaviourAdapter, Base(ScriptBehaviour));
DESCRIBE(ZefScriptBehaviour, Field(scriptName), Field(valueParams), Field(objectParams),
         Method(AnimationEvent1), Method(AnimationEvent2), Method(AnimationEvent3), Method(AnimationEvent4),
         Method(AnimationEvent5), Method(AnimationEvent6), Method(clickButton));

bool Conversion<EngineObject>::From(const Value& value, EngineObject& to, const Lookup* lookup) {
  const std::string* path = value.AsText();
  if (!path) {
    bool fits = value.IsNone() || value.kind() == Value::Kind::Entity || value.AsResource();
    if (!fits) return false;
    to.held = value;
    return true;
  }
  if (Object* object = lookup ? lookup->FindObject(*path) : nullptr) {
    to.held = object;
    return true;
  }
  for (auto* kind : {&KindOf<Picture>(), &KindOf<Clip>(), &KindOf<Template>()})
    if (auto found = LoadResource(*kind, *path, true)) {
      to.held = found;
      return true;
    }
  return false;
}

void ScriptBehaviourAdapter::Awake() {
  watch.Begin(*this);
  ScriptBehaviour::Awake();
}
void ScriptBehaviourAdapter::LateUpdate() {
  const Ref<ScriptBehaviourAdapter> living = this;
  ScriptBehaviour::LateUpdate();
  if (living) watch.Look(*this);
}
void ScriptBehaviourAdapter::OnContact(const Contact& contact) {
  bool isLeftOut =
      contact.when == Contact::When::End && !contact.passes && dynamic_cast<DeepBox*>(&contact.own);
  if (isLeftOut) return;
  static constexpr const char* Triggers[] = {"OnTriggerBegin", "OnTriggerStay", "OnTriggerEnd"};
  static constexpr const char* Collisions[] = {"OnCollisionBegin", "OnCollisionStay", "OnCollisionEnd"};
  const auto moment = static_cast<size_t>(contact.when);
  if (contact.passes) {
    Call(Triggers[moment], {&contact.other});
  } else if (Has(Collisions[moment])) {
    Record collision;
    collision["own"] = &contact.own;
    collision["other"] = &contact.other;
    Call(Collisions[moment], {collision});
  }
  ScriptBehaviour::OnContact(contact);
}
std::optional<Value> ScriptBehaviourAdapter::CallOther(std::string_view method,
                                                       std::span<const Value> arguments) {
  if (isStartedByScene && method.starts_with("AnimationEvent")) return std::nullopt;
  return ScriptBehaviour::CallOther(method, arguments);
}

void ZefScriptBehaviour::LoadOnce() {
  if (isLoad || scriptName.empty() || !AppDomainBll::getInstance().IsReady) return;
  isLoad = true;
  OnLoaded();
}

void ZefScriptBehaviour::OnLoaded() {
  Building untilItHasItsParameters;
  auto* script = AddScript(*object, AppDomainBll::getInstance().GetAppdomain(), scriptName);
  adaptorInstance = dynamic_cast<ScriptBehaviourAdapter*>(script);
  if (!adaptorInstance) {
    // The loaded scripts don't contain the class. Probably the file with the scripts is incomplete.
    if (auto load = std::dynamic_pointer_cast<LoadHotPatchCtrl>(LoadingCtrl::getInstance().GetCurrent()))
      load->ScriptIsDamaged();
    return;
  }
  adaptorInstance->isStartedByScene = true;
  Record values, objects;
  auto add = [this](Record& to, const std::string& name, const Value& value) {
    if (to.Find(name)) LogWarning("{} has two parameters {}; the last one counts", scriptName, name);
    to[name] = value;
  };
  for (auto& param : valueParams) add(values, param.name, param.value);
  for (auto& param : objectParams) add(objects, param.name, param.value.held);
  adaptorInstance->CallInherited("ParamsLoaded", {values, objects});
}

}  // namespace sprout
