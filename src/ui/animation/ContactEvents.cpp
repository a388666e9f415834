#include "ui/animation/ContactEvents.h"

namespace sprout {

ReciverEvent TriggerEventSystem::OnEnterTrigger2D, TriggerEventSystem::OnExitTrigger2D,
    TriggerEventSystem::OnStayTrigger2D, TriggerEventSystem::OnEnterTrigger,
    TriggerEventSystem::OnExitTrigger, TriggerEventSystem::OnStayTrigger;
ReciverEvent CollisionEventSystem::OnEnterCollision2D, CollisionEventSystem::OnExitCollision2D,
    CollisionEventSystem::OnStayCollision2D, CollisionEventSystem::OnEnterCollision,
    CollisionEventSystem::OnExitCollision, CollisionEventSystem::OnStayCollision;

namespace {

using Args = UniversalEventArgs;

// By flat or deep shapes, then in the order of Contact::When.
using System = std::array<std::array<ReciverEvent*, 3>, 2>;
constexpr System Triggers{{{&TriggerEventSystem::OnEnterTrigger2D, &TriggerEventSystem::OnStayTrigger2D,
                            &TriggerEventSystem::OnExitTrigger2D},
                           {&TriggerEventSystem::OnEnterTrigger, &TriggerEventSystem::OnStayTrigger,
                            &TriggerEventSystem::OnExitTrigger}}};
constexpr System Collisions{
    {{&CollisionEventSystem::OnEnterCollision2D, &CollisionEventSystem::OnStayCollision2D,
      &CollisionEventSystem::OnExitCollision2D},
     {&CollisionEventSystem::OnEnterCollision, &CollisionEventSystem::OnStayCollision,
      &CollisionEventSystem::OnExitCollision}}};

void Raise(const System& system, const Contact& contact) {
  bool isDeep = dynamic_cast<DeepBox*>(&contact.own);
  system[isDeep][static_cast<int>(contact.when)]->Raise(contact.own.object, Args(contact.other.object));
}
void Clear(const System& system) {
  for (auto& kind : system)
    for (ReciverEvent* event : kind) event->Clear();
}

}  // namespace

void TriggerEventSystem::SetOnEnterTrigger2D(Object* o, const Args& a) { OnEnterTrigger2D.Raise(o, a); }
void TriggerEventSystem::SetOnExitTrigger2D(Object* o, const Args& a) { OnExitTrigger2D.Raise(o, a); }
void TriggerEventSystem::SetOnStayTrigger2D(Object* o, const Args& a) { OnStayTrigger2D.Raise(o, a); }
void TriggerEventSystem::SetOnEnterTrigger(Object* o, const Args& a) { OnEnterTrigger.Raise(o, a); }
void TriggerEventSystem::SetOnExitTrigger(Object* o, const Args& a) { OnExitTrigger.Raise(o, a); }
void TriggerEventSystem::SetOnStayTrigger(Object* o, const Args& a) { OnStayTrigger.Raise(o, a); }
void TriggerEventSystem::Dispose() { Clear(Triggers); }
void CollisionEventSystem::Dispose() { Clear(Collisions); }

void UniversalTriggerListener::OnContact(const Contact& contact) {
  if (contact.passes) Raise(Triggers, contact);
}
void UniversalCollisionListener::OnContact(const Contact& contact) {
  if (!contact.passes) Raise(Collisions, contact);
}

DESCRIBE(UniversalEventArgs, Field(target), Field(position));
DESCRIBE(UniversalTriggerListener);
DESCRIBE(UniversalCollisionListener);

}  // namespace sprout
