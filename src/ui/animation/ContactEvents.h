#pragma once
// Trigger contacts, told to everybody: a listener on a hit shape raises the events of its system, to which
// any code can subscribe. When any listener is destroyed, its system forgets all subscribers; those who stay
// longer subscribe again.
#include "engine/core/Event.h"
#include "engine/core/World.h"
#include "engine/physics/HitShapes.h"

namespace sprout {

// The other one.
struct UniversalEventArgs {
  Ref<Object> target;
  Vec3 position;  // where it was at that moment

  UniversalEventArgs() = default;
  explicit UniversalEventArgs(Object* target) : target(target), position(target->Position()) {}
  template <class T>
  T* GetComponent() const {
    return target ? target->template Get<T>() : nullptr;
  }
  template <class T>
  void Destory() const {
    if (T* found = GetComponent<T>()) Destroy(found);
  }
};

using ReciverEvent = Event<Object*, UniversalEventArgs>;  // the listener's object, and the other one

// One passes through the other. Without 2D: boxes with depth.
struct TriggerEventSystem {
  static ReciverEvent OnEnterTrigger2D, OnExitTrigger2D, OnStayTrigger2D;
  static ReciverEvent OnEnterTrigger, OnExitTrigger, OnStayTrigger;
  static void SetOnEnterTrigger2D(Object* sender, const UniversalEventArgs& eventArgs);
  static void SetOnExitTrigger2D(Object* sender, const UniversalEventArgs& eventArgs);
  static void SetOnStayTrigger2D(Object* sender, const UniversalEventArgs& eventArgs);
  static void SetOnEnterTrigger(Object* sender, const UniversalEventArgs& eventArgs);
  static void SetOnExitTrigger(Object* sender, const UniversalEventArgs& eventArgs);
  static void SetOnStayTrigger(Object* sender, const UniversalEventArgs& eventArgs);
  static void Dispose();
  // For scripts: by the name of the event.
  static int Listen(const std::string& event, ReciverEvent::Listener listener);
  static void RemoveListener(const std::string& event, int token);
};

// Solid ones bump into each other.
struct CollisionEventSystem {
  static ReciverEvent OnEnterCollision2D, OnExitCollision2D, OnStayCollision2D;
  static ReciverEvent OnEnterCollision, OnExitCollision, OnStayCollision;
  static void Dispose();
  static int Listen(const std::string& event, ReciverEvent::Listener listener);
  static void RemoveListener(const std::string& event, int token);
};

class UniversalTriggerListener : public Component, public ContactTarget {
 public:
  void OnContact(const Contact& contact) override;
  void OnDestroy() override { TriggerEventSystem::Dispose(); }
};
class UniversalCollisionListener : public Component, public ContactTarget {
 public:
  void OnContact(const Contact& contact) override;
  void OnDestroy() override { CollisionEventSystem::Dispose(); }
};

}  // namespace sprout
