#pragma once
// Runs a class of a script on an object. The instance gets the same calls as a component (Awake, OnEnable,
// Start, Update, …) and those of the finger, as far as its class has them; self.object and self.component are
// set.
#include <memory>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/core/Object.h"
#include "engine/core/Result.h"
#include "engine/physics/HitShapes.h"
#include "engine/ui/Pointer.h"

struct lua_State;

namespace sprout {

class ScriptDomain;

class ScriptBehaviour : public Component, public PointerTarget, public ContactTarget {
 public:
  ~ScriptBehaviour() override;
  // Makes the instance, without its Init. To be called before the component wakes; AddScript does it all.
  Result<void> Carry(std::shared_ptr<ScriptDomain> domain, const std::string& className);
  const std::string& ClassName() const { return className; }
  bool Has(std::string_view method) const;
  // Nothing when the class has no such method, or when it fails, which is logged.
  Value Call(std::string_view method, std::initializer_list<Value> arguments = {}) const;
  // The same for a method that a class above its own has.
  Value CallInherited(std::string_view method, std::initializer_list<Value> arguments = {}) const;
  // Tweens, animations, buttons and the device call the script's methods by name, like those of C++.
  std::optional<Value> CallOther(std::string_view method, std::span<const Value> arguments) override;
  bool PushInstance(lua_State* lua) const;  // for this folder; false in another domain

  void Awake() override { Call("Awake"); }
  void OnEnable() override { Call("OnEnable"); }
  void Start() override { Call("Start"); }
  void FixedUpdate() override { Call("FixedUpdate"); }
  void Update() override;
  void LateUpdate() override { Call("LateUpdate"); }
  void OnDisable() override { Call("OnDisable"); }
  void OnDestroy() override { Call("OnDestroy"); }
  void OnPause(bool paused) override { Call("OnPause", {paused}); }
  void OnFocus(bool focused) override { Call("OnFocus", {focused}); }
  void OnQuit() override { Call("OnQuit"); }

  bool TakesTouch(const PointerEvent&) override;
  void OnPointerDown(const PointerEvent&) override { Call("OnPointerDown"); }
  void OnPointerUp(const PointerEvent&) override { Call("OnPointerUp"); }
  void OnPointerClick(const PointerEvent&) override { Call("OnPointerClick"); }
  void OnPointerEnter(const PointerEvent&) override;
  void OnPointerExit(const PointerEvent&) override;
  bool TakesDrag(const PointerEvent&) override { return Has("OnDrag"); }
  void OnDrag(const PointerEvent&) override { Call("OnDrag"); }
  // The script gets {when = "Begin", "Stay" or "End", passes = …, own = shape, other = shape}.
  void OnContact(const Contact& contact) override;

 private:
  static constexpr int Missing = -2;
  int Find(std::string_view method, bool inherited) const;
  Value CallFound(int method, std::span<const Value> arguments) const;

  std::shared_ptr<ScriptDomain> domain;
  std::string className;
  int instance = Missing;
  bool isUnderPointer = false;
  mutable std::vector<std::pair<std::string, int>> methods;  // looked up once, those that are missing too
};

// Adds the domain's kind of behaviour for a class of its scripts; on an active object it has woken by then.
ScriptBehaviour* AddScript(Object& object, std::shared_ptr<ScriptDomain> domain,
                           const std::string& className);

}  // namespace sprout
