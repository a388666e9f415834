#pragma once
// Global events for contacts between the hit shapes of two objects. Put a listener component on one of the
// objects; then any code can subscribe to the events. When any listener component is destroyed, all
// subscriptions to events of its kind end. Code that still needs them must subscribe again.
#include "engine/core/Event.h"
#include "engine/core/World.h"
#include "engine/physics/HitShapes.h"

namespace sprout {

// Describes the other object that takes part in a contact.
struct UniversalEventArgs {
  Ref<Object> target;
  Vec3 position;  // the other object's position when the contact was reported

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

// The type of all contact events. Listeners receive the object with the listener component, and the other
// object of the contact.
using ReciverEvent = Event<Object*, UniversalEventArgs>;

// Events for contacts in which one of the hit shapes is a trigger. Names that end with "2D" are for flat
// shapes, the others for boxes with depth.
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
  // Subscribes to the event with this name; used by level scripts.
  static int Listen(const std::string& event, ReciverEvent::Listener listener);
  static void RemoveListener(const std::string& event, int token);
};

// Events for contacts between two solid hit shapes.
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
