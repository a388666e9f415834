#pragma once
// Global events for contacts between hit shapes. Put a listener component on a hit shape; any code can then
// subscribe to the events. When a listener component is destroyed, all subscriptions of its system end, so
// whoever needs them longer must subscribe again.
#include "engine/core/Event.h"
#include "engine/core/World.h"
#include "engine/physics/HitShapes.h"

namespace sprout {

// The other object of a contact.
struct UniversalEventArgs {
  Ref<Object> target;
  Vec3 position;  // the other object's position at the time of the contact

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

// Contacts in which one shape is a trigger. Events without "2D" are for boxes with depth.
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
  // For scripts: subscribes to an event by its name.
  static int Listen(const std::string& event, ReciverEvent::Listener listener);
  static void RemoveListener(const std::string& event, int token);
};

// Contacts between solid shapes.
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
