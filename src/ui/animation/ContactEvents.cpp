/*
 * Passes contacts of hit shapes on to static events that are shared by the whole program. A
 * listener component receives a contact in OnContact and drops it if it is of the other kind.
 * Raise then picks the event from a table by the depth of the shape and the phase of the contact.
 * The same tables serve Listen and RemoveListener, which find an event by its name, and Dispose,
 * which clears a whole kind.
 */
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

// The name of a contact event and the event itself. The tables below contain first the events for flat, then
// those for deep shapes, each in the order of Contact::When.
struct Named {
  std::string_view name;
  ReciverEvent* event;
};
using System = Named[2][3];
// Derives the text and the pointer from one identifier, so they can't differ: OnStayTrigger2D
// becomes the name "OnStayTrigger2D" and the address of that event.
#define NAMED(system, event) {#event, &system::event}
// Raise uses the positions as indices, so the order enter, stay, exit matters here. The
// declarations in the classes use a different order.
constexpr System Triggers{
    {NAMED(TriggerEventSystem, OnEnterTrigger2D), NAMED(TriggerEventSystem, OnStayTrigger2D),
     NAMED(TriggerEventSystem, OnExitTrigger2D)},
    {NAMED(TriggerEventSystem, OnEnterTrigger), NAMED(TriggerEventSystem, OnStayTrigger),
     NAMED(TriggerEventSystem, OnExitTrigger)}};
constexpr System Collisions{
    {NAMED(CollisionEventSystem, OnEnterCollision2D), NAMED(CollisionEventSystem, OnStayCollision2D),
     NAMED(CollisionEventSystem, OnExitCollision2D)},
    {NAMED(CollisionEventSystem, OnEnterCollision), NAMED(CollisionEventSystem, OnStayCollision),
     NAMED(CollisionEventSystem, OnExitCollision)}};

void Raise(const System& system, const Contact& contact) {
  // The type of the object's own shape decides, not that of the other one. A DeepBox gives index
  // 1, so its stay contact takes system[1][1], which is OnStayTrigger or OnStayCollision.
  bool isDeep = dynamic_cast<DeepBox*>(&contact.own);
  system[isDeep][static_cast<int>(contact.when)].event->Raise(contact.own.object, Args(contact.other.object));
}
void Clear(const System& system) {
  for (auto& kind : system)
    for (auto& each : kind) each.event->Clear();
}
// The name must match exactly, including "2D". Each system searches just its own table, so a
// trigger event's name throws when it is passed to CollisionEventSystem.
ReciverEvent& EventOf(const System& system, const std::string& name) {
  for (auto& kind : system)
    for (auto& each : kind)
      if (each.name == name) return *each.event;
  throw std::invalid_argument("there is no contact event " + name);
}

}  // namespace

// Despite their names, the SetOn functions neither store nor subscribe anything: they raise the
// event by hand, without a contact.
void TriggerEventSystem::SetOnEnterTrigger2D(Object* o, const Args& a) { OnEnterTrigger2D.Raise(o, a); }
void TriggerEventSystem::SetOnExitTrigger2D(Object* o, const Args& a) { OnExitTrigger2D.Raise(o, a); }
void TriggerEventSystem::SetOnStayTrigger2D(Object* o, const Args& a) { OnStayTrigger2D.Raise(o, a); }
void TriggerEventSystem::SetOnEnterTrigger(Object* o, const Args& a) { OnEnterTrigger.Raise(o, a); }
void TriggerEventSystem::SetOnExitTrigger(Object* o, const Args& a) { OnExitTrigger.Raise(o, a); }
void TriggerEventSystem::SetOnStayTrigger(Object* o, const Args& a) { OnStayTrigger.Raise(o, a); }
void TriggerEventSystem::Dispose() { Clear(Triggers); }
void CollisionEventSystem::Dispose() { Clear(Collisions); }

// The returned token is needed to unsubscribe; pass it to RemoveListener together with the same
// event name, because the token is looked up in that event alone.
int TriggerEventSystem::Listen(const std::string& event, ReciverEvent::Listener listener) {
  return EventOf(Triggers, event).Add(std::move(listener));
}
void TriggerEventSystem::RemoveListener(const std::string& event, int token) {
  EventOf(Triggers, event).Remove(token);
}
int CollisionEventSystem::Listen(const std::string& event, ReciverEvent::Listener listener) {
  return EventOf(Collisions, event).Add(std::move(listener));
}
void CollisionEventSystem::RemoveListener(const std::string& event, int token) {
  EventOf(Collisions, event).Remove(token);
}

// The two listener classes test contact.passes in opposite ways, so an object that has both raises
// a given contact in just one of the systems.
void UniversalTriggerListener::OnContact(const Contact& contact) {
  if (contact.passes) Raise(Triggers, contact);
}
void UniversalCollisionListener::OnContact(const Contact& contact) {
  if (!contact.passes) Raise(Collisions, contact);
}

DESCRIBE(UniversalEventArgs, Field(target), Field(position));
DESCRIBE(TriggerEventSystem, Function(Listen), Function(RemoveListener), Function(SetOnEnterTrigger2D),
         Function(SetOnExitTrigger2D), Function(SetOnStayTrigger2D), Function(SetOnEnterTrigger),
         Function(SetOnExitTrigger), Function(SetOnStayTrigger), Function(Dispose));
DESCRIBE(CollisionEventSystem, Function(Listen), Function(RemoveListener), Function(Dispose));
DESCRIBE(UniversalTriggerListener);
DESCRIBE(UniversalCollisionListener);

}  // namespace sprout
