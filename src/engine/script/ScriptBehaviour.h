#pragma once
// Runs an instance of a script's class as a component of an object. The instance gets all calls that its
// class has methods for: those of a component (Awake, OnEnable, Start, Update, …) and those of touches.
// self.object and self.component are set.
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
  // Creates an instance of the script's class without calling its Init. Call this before the component's
  // Awake, or use AddScript, which does everything in the right order.
  Result<void> Carry(std::shared_ptr<ScriptDomain> domain, const std::string& className);
  const std::string& ClassName() const { return className; }
  bool Has(std::string_view method) const;
  // Calls a method of the script. Returns an empty value if the class has no such method or if it fails; a
  // failure is logged.
  Value Call(std::string_view method, std::initializer_list<Value> arguments = {}) const;
  // Calls a method that the script's class has inherited, even if the class has its own method of that name.
  Value CallInherited(std::string_view method, std::initializer_list<Value> arguments = {}) const;
  // Lets the engine call the script's methods by name, like those of C++ components, for example when a
  // button is tapped or a tween ends.
  std::optional<Value> CallOther(std::string_view method, std::span<const Value> arguments) override;
  // Pushes the script's instance on the Lua stack. Returns false if `lua` is another interpreter than the
  // script's own. Only for use inside engine/script.
  bool PushInstance(lua_State* lua) const;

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
  // Passes the contact to the script as a table: {when = "Begin", "Stay" or "End", passes = …, own = shape,
  // other = shape}. `passes` is true if one of the two shapes is a trigger, which others can pass through.
  void OnContact(const Contact& contact) override;

 private:
  static constexpr int Missing = -2;
  int Find(std::string_view method, bool inherited) const;
  Value CallFound(int method, std::span<const Value> arguments) const;

  std::shared_ptr<ScriptDomain> domain;
  std::string className;
  int instance = Missing;
  bool isUnderPointer = false;
  // The script's methods that were already looked up, including missing ones.
  mutable std::vector<std::pair<std::string, int>> methods;
};

// Adds a component that runs a class of the package's scripts. If the object is active, the component's Awake
// has already run when this function returns.
ScriptBehaviour* AddScript(Object& object, std::shared_ptr<ScriptDomain> domain,
                           const std::string& className);

}  // namespace sprout
