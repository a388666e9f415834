/*
 * Keeps one shared state of scenes, object names and enabled components, and leads components
 * through their life from Awake to OnDestroy. Activate wakes and enables a batch, or holds it back
 * while a Building exists; RunStarts then calls Start, and the frame phases registered at the end
 * call the update methods through EachRunning. Ending an entity runs its callbacks at once but
 * only moves its memory to a list of dead ones, which the Free phase or World::Clear empties.
 */
#include "engine/core/World.h"

#include <unordered_set>

#include "engine/core/LifeCycle.h"
#include "engine/core/Log.h"
#include "engine/core/Type.h"
#include "engine/files/Preferences.h"

namespace sprout {
namespace {

struct WorldState {
  Scene survivors;
  std::vector<std::unique_ptr<Scene>> owned;
  std::vector<Scene*> scenes;
  Scene* active = nullptr;
  int serial = 0;

  std::unordered_map<std::string, std::vector<Object*>> byName;
  // The enabled components by execution order. Those of equal order are sorted by when they were enabled.
  std::map<int, std::vector<Ref<Component>>> running;
  // Disabled components that are still in the list `running`. They are removed from it after the next phase.
  std::unordered_set<const Component*> disabledEntries;
  bool hasStaleEntries = false;  // true while the list `running` contains disabled or deleted components
  std::vector<Ref<Component>> starts;
  // New components that wait until the tree of objects around them is complete.
  std::vector<Ref<Component>> waitingForTree;
  int objects = 0, building = 0, visiting = 0;
  std::vector<const Component*> ending;  // components whose OnDestroy is running
  std::vector<std::unique_ptr<Object>> deadObjects;
  std::vector<std::unique_ptr<Component>> deadComponents;

  WorldState() {
    survivors.survives = true;
    survivors.name = "survivors";
    scenes.push_back(&survivors);
  }
};
// The state is created on first use and never destroyed, so that static objects can use it before
// and after main runs.
WorldState& state() {
  static WorldState& one = *new WorldState;
  return one;
}

template <class Call>
void Guard(Component& component, const char* phase, Call&& call) {
  try {
    call();
  } catch (...) {
    const Type* type = Type::Of(component);
    LogException(fmt::format("{}: {}.{}", component.object->Path(), type ? type->name : "component", phase));
  }
}

// Calls every enabled component once. Components that are disabled during the loop stay in the list, so that
// none is skipped or called twice.
template <class Call>
void EachRunning(const char* phase, Call&& call) {
  ++state().visiting;
  for (auto& [order, components] : state().running) {
    // If a component is enabled during this phase of the frame, it first runs in the next phase.
    size_t count = components.size();
    // Goes by index, because a callback that enables a component of the same order appends to this
    // list, which can invalidate iterators.
    for (size_t i = 0; i < count; ++i)
      if (Component* component = components[i]; component && LifeCycle::Runs(*component))
        Guard(*component, phase, [&] { call(*component); });
  }
  // Only the outermost loop tidies the lists, because removing entries would shift the indexes of
  // the loops around it. When `visiting` goes from 2 to 1, the function returns before the
  // exchange, so the flag stays set for the outer loop.
  if (--state().visiting || !std::exchange(state().hasStaleEntries, false)) return;
  for (auto& [order, components] : state().running)
    std::erase_if(components, [](auto& component) { return !component || !LifeCycle::Runs(*component); });
  state().disabledEntries.clear();
}

}  // namespace

int CountObjects() { return state().objects; }
void LifeCycle::Register(Object& object) {
  state().byName[object.name].push_back(&object);
  ++state().objects;
}
void LifeCycle::Unregister(Object& object) {
  auto found = state().byName.find(object.name);
  if (found == state().byName.end()) return;
  state().objects -= std::erase(found->second, &object);
  if (found->second.empty()) state().byName.erase(found);
}

// Works in two passes, so that Awake has run across the batch before the first OnEnable.
// Components of equal order keep the given sequence.
void LifeCycle::Activate(std::vector<Component*> components) {
  if (state().building) {
    state().waitingForTree.insert(state().waitingForTree.end(), components.begin(), components.end());
    return;
  }
  std::vector<Ref<Component>> all;
  for (Component* component : components)
    if (component->object->IsActive()) all.push_back(component);
  std::stable_sort(all.begin(), all.end(), [](auto& a, auto& b) { return a->order < b->order; });
  for (auto& component : all) {
    // Tests again, because an earlier Awake may have destroyed, woken or deactivated this
    // component. `awake` is set before the call, so that a nested Activate does not wake it twice.
    if (!component || component->awake || !component->object->IsActive()) continue;
    component->awake = true;
    Guard(*component, "Awake", [&] { component->Awake(); });
  }
  for (auto& component : all) {
    if (!component || component->running || !component->awake || !component->IsRunning()) continue;
    component->running = true;
    // A component that is enabled again before the tidying still has its entry in `running`.
    // Taking it out of `disabledEntries` makes that entry valid again; a second entry would call
    // the component twice in each phase.
    if (!state().disabledEntries.erase(component)) state().running[component->order].push_back(component);
    if (!component->started) state().starts.push_back(component);
    Guard(*component, "OnEnable", [&] { component->OnEnable(); });
  }
}

// The flag is cleared before OnDisable, so that a nested call returns at once. The entry in the
// list `running` stays until EachRunning tidies up, since a loop may be going through it.
void LifeCycle::Disable(Component& component) {
  if (!component.running) return;
  component.running = false;
  state().disabledEntries.insert(&component);
  state().hasStaleEntries = true;
  Guard(component, "OnDisable", [&] { component.OnDisable(); });
}

void LifeCycle::RunStarts() {
  // Calls Start of new components. Start may create more objects, whose Start is called at once; the limit
  // prevents an endless chain.
  for (int round = 0; round < 1000 && !state().starts.empty(); ++round) {
    // Takes the whole list, so that components enabled by a Start go into a fresh one for the next
    // round. What is left after 1000 rounds waits for the next call.
    auto starts = std::exchange(state().starts, {});
    std::erase_if(starts, [](auto& component) { return !component; });
    std::stable_sort(starts.begin(), starts.end(), [](auto& a, auto& b) { return a->order < b->order; });
    for (auto& component : starts) {
      // A component that was enabled twice before its Start is listed twice; `started` stops the
      // second call. One that is disabled now leaves the list unstarted, and Activate enters it
      // again later.
      if (!component || component->started || !component->running) continue;
      component->started = true;
      Guard(*component, "Start", [&] { component->Start(); });
    }
  }
}

// `ending` stops a second End from within OnDisable or OnDestroy, as EndLife comes only after
// these callbacks. Nested calls finish in reverse order, so pop_back removes the right entry.
void LifeCycle::End(Component& component) {
  if (!component.IsAlive() || std::ranges::count(state().ending, &component)) return;
  state().ending.push_back(&component);
  Disable(component);
  component.StopTasks();
  if (component.awake) Guard(component, "OnDestroy", [&] { component.OnDestroy(); });
  if (auto* own = dynamic_cast<Arranger*>(&component); own && own == component.object->arranger)
    component.object->SetArranger(nullptr);
  component.EndLife();
  // Forgets the address, because a new component could be created at the same one, and Activate
  // would take it for an entry still in the list.
  state().disabledEntries.erase(&component);
  state().ending.pop_back();
}

// Works in passes over the whole tree: disables the components, ends them, then unlinks the tree
// and hands it over for freeing. So the components found at the start are disabled before the
// first OnDestroy.
void LifeCycle::End(Object& object) {
  if (!object.alive) return;
  std::vector<Object*> all;
  object.Visit([&](Object& o) { all.push_back(&o); });
  // Marks all objects as destroyed first, so that a callback can't destroy one of them again.
  for (Object* o : all) o->alive = false;
  for (Object* o : all)
    for (size_t i = 0; i < o->components.size(); ++i) Disable(*o->components[i]);
  for (Object* o : all)
    for (size_t i = 0; i < o->components.size(); ++i) End(*o->components[i]);
  // Ends here if a callback has destroyed the parent, because this object was then destroyed with it.
  if (!object.IsAlive()) return;
  Object* parent = object.parent;
  std::erase(parent ? parent->children : object.scene->roots, &object);
  all.clear();  // collects all objects of the tree again, because callbacks may have added some
  object.Visit([&](Object& o) { all.push_back(&o); });
  for (Object* o : all) {
    o->alive = false;
    o->activeInTree = false;
    Unregister(*o);
    for (size_t i = 0; i < o->components.size(); ++i) End(*o->components[i]);
    o->EndLife();
    state().deadObjects.emplace_back(o);
  }
  if (parent) parent->Rearrange();
  ScreenChanged();
}

const std::vector<Scene*>& World::Scenes() { return state().scenes; }
Scene* World::Active() {
  if (!state().active) state().active = Add("");
  return state().active;
}
void World::SetActive(Scene* scene) { state().active = scene; }
Scene* World::Add(std::string name) {
  auto scene = std::make_unique<Scene>();
  scene->name = std::move(name);
  scene->serial = ++state().serial;
  state().scenes.push_back(scene.get());
  state().owned.push_back(std::move(scene));
  return state().scenes.back();
}
void World::Remove(Scene* scene) {
  // The number of objects that callbacks may still create while their scene is destroyed. The limit ends
  // endless chains.
  constexpr int MostNew = 1000;
  // With 3 roots, `left` starts at 1003. The first 1003 passes end objects normally; if roots are
  // still there at 0, the error is logged once, and from then on objects are silenced before they
  // end.
  for (int left = scene->roots.size() + MostNew; !scene->roots.empty(); --left) {
    Object& last = *scene->roots.back();
    if (left == 0) LogError("{} comes back whenever its scene is destroyed", last.Path());
    if (left <= 0) LifeCycle::Silence(last);
    LifeCycle::End(last);
  }
  if (scene->survives) return;
  std::erase(state().scenes, scene);
  if (state().active == scene) state().active = nullptr;
  std::erase_if(state().owned, [&](auto& owned) { return owned.get() == scene; });
}
void World::Keep(Object* root) {
  if (root) LifeCycle::MoveTo(*root, state().survivors);
}
// With `awake` and `running` cleared, End calls neither OnDisable nor OnDestroy, so these
// callbacks can create nothing more.
void LifeCycle::Silence(Object& root) {
  root.Visit([](Object& object) {
    for (auto& component : object.components) component->awake = component->running = false;
  });
}
// Each object stores its scene, so the change goes through the whole tree. End relies on it to
// find the list of roots that holds the object.
void LifeCycle::MoveTo(Object& root, Scene& scene) {
  if (root.scene == &scene) return;
  root.SetParent(nullptr, true);
  std::erase(root.scene->roots, &root);
  scene.roots.push_back(&root);
  root.Visit([&](Object& object) { object.scene = &scene; });
}
// Removes the last scene until only the survivors are left, reading the size anew because
// callbacks may add scenes. The lists of dead entities are emptied last, because removing scenes
// fills them.
void World::Clear() {
  while (state().scenes.size() > 1) Remove(state().scenes.back());
  Remove(&state().survivors);
  state().starts.clear();
  state().waitingForTree.clear();
  FreeTimers();
  FreeTasks();
  state().deadComponents.clear();
  state().deadObjects.clear();
}

// An object's position in the tree. Comparing the positions of several objects tells which one comes first.
static std::vector<int> Place(const Object* object) {
  // For an object with sibling index 2 under a root with index 0 in scene 1, this collects 2, 0, 1
  // and reverses it to 1, 0, 2. The parent's place 1, 0 is a prefix of it and so compares as
  // smaller.
  std::vector<int> place;
  for (const Object* at = object; at; at = at->Parent()) place.push_back(at->SiblingIndex());
  auto& scenes = state().scenes;
  place.push_back(std::find(scenes.begin(), scenes.end(), object->GetScene()) - scenes.begin());
  std::reverse(place.begin(), place.end());
  return place;
}

// The first name of a path may belong to an object at any depth, not just to a root. For "a/b/c"
// the table yields the objects named "a", and each active one is asked for its child "b/c". A
// leading slash is dropped.
Object* FindObject(std::string_view nameOrPath) {
  size_t slash = nameOrPath.find('/');
  if (slash == 0) return FindObject(nameOrPath.substr(1));
  auto found = state().byName.find(std::string(nameOrPath.substr(0, slash)));
  if (found == state().byName.end()) return nullptr;
  Object* first = nullptr;
  for (Object* object : found->second) {
    if (!object->IsActive()) continue;
    Object* match = slash == nameOrPath.npos ? object : object->Child(nameOrPath.substr(slash + 1));
    if (match && match->IsActive() && (!first || Place(match) < Place(first))) first = match;
  }
  return first;
}
Object* FindTagged(std::string_view tag) {
  Object* first = nullptr;
  for (Scene* scene : state().scenes)
    for (Object* root : scene->roots)
      root->Visit(
          [&](Object& o) {
            if (!first && o.tag == tag) first = &o;
          },
          false);
  return first;
}
std::vector<Component*> AllComponents(bool hidden) { return FindAll<Component>(hidden); }

void Destroy(Entity* entity) {
  if (!entity || !entity->IsAlive()) return;
  if (auto* object = dynamic_cast<Object*>(entity)) return LifeCycle::End(*object);
  if (auto* component = dynamic_cast<Component*>(entity)) {
    LifeCycle::End(*component);
    LifeCycle::KeepUntilFrameEnd(*component);
  }
}
void LifeCycle::KeepUntilFrameEnd(Component& component) {
  if (!component.object->alive) return;  // a destroyed object frees its components itself
  auto& siblings = component.object->components;
  auto found =
      std::find_if(siblings.begin(), siblings.end(), [&](auto& owned) { return owned.get() == &component; });
  // The component may be gone from the list already, if its own OnDestroy has called Destroy for
  // it.
  if (found == siblings.end()) return;
  state().deadComponents.push_back(std::move(*found));
  siblings.erase(found);
  ScreenChanged();
}
void Destroy(Entity* entity, double afterSeconds) {
  After(afterSeconds, [target = Ref<Entity>(entity)] { Destroy(target.get()); });
}

bool CallOnObject(Object* object, std::string_view method, std::initializer_list<Value> arguments) {
  bool taken = false;
  if (!object) return false;
  std::vector<Ref<Component>> components;
  for (auto& component : object->Components()) components.push_back(component.get());
  for (auto& component : components)
    if (component)
      Guard(*component, "call by name",
            [&] { taken |= CallMethod(*component, method, arguments).has_value(); });
  return taken;
}

// The time is stopped or released before the callbacks. The preferences are saved after them, so
// that changes made in OnPause are included.
void TellPause(bool paused) {
  Time::isStopped = paused;
  EachRunning("OnPause", [&](Component& c) { c.OnPause(paused); });
  if (paused) Preferences::Save();
}
void TellFocus(bool focused) {
  EachRunning("OnFocus", [&](Component& c) { c.OnFocus(focused); });
}
void TellQuit() {
  EachRunning("OnQuit", [](Component& c) { c.OnQuit(); });
  Preferences::Save();
}

Building::Building() { ++state().building; }
// Only the outermost instance wakes components. If Clone runs inside another Building, the count
// goes from 2 to 1 here, and the copies wait for the outer one.
Building::~Building() {
  if (--state().building) return;
  std::vector<Component*> born;
  for (auto& component : std::exchange(state().waitingForTree, {}))
    if (component) born.push_back(component);
  LifeCycle::Activate(std::move(born));
}

namespace {
using Twins = std::unordered_map<const Entity*, Entity*>;
Value Remap(Value value, const Twins& twins) {
  if (value.kind() == Value::Kind::Entity) {
    auto twin = twins.find(value.AsEntity());
    return twin == twins.end() ? value : Value(twin->second);
  }
  if (auto* list = value.AsList())
    for (Value& item : *list) item = Remap(std::move(item), twins);
  if (auto* record = value.AsRecord())
    for (auto& entry : *record) entry.value = Remap(std::move(entry.value), twins);
  return value;
}
}  // namespace

// Creates the objects and components and notes each pair in `twins`. Field values follow in Clone,
// because a field may refer to an object whose copy does not exist yet.
Object* LifeCycle::CopyTree(const Object& from, Object* parent, std::string name, Twins& twins) {
  Object* to = Object::Create(std::move(name), parent);
  twins[&from] = to;
  to->tag = from.tag;
  to->layer = from.layer;
  to->position = from.position;
  to->rotation = from.rotation;
  to->scale = from.scale;
  to->mirrored = from.mirrored;
  to->groupAlpha = from.groupAlpha;
  if (from.isRect) to->SetRect(from.GetRect());
  to->SetActive(from.active);
  for (auto& component : from.components) {
    const Type* type = Type::Of(*component);
    if (!type || !type->create) continue;
    Component* copy = to->Add(type->name);
    copy->enabled = component->enabled;
    twins[component.get()] = copy;
  }
  for (Object* child : from.children) CopyTree(*child, to, child->name, twins);
  return to;
}

Object* Clone(const Object* object, Object* parent) {
  // Declared first and so destroyed last: the Awake of the copies waits until their fields and
  // bindings are filled in.
  Building building;
  Twins twins;
  // If the new parent is the original object or one of its descendants, the copy gets its parent only at the
  // end. Otherwise it would be copied itself, again and again.
  const Object* above = parent;
  while (above && above != object) above = above->Parent();
  Object* copy = LifeCycle::CopyTree(*object, above ? nullptr : parent, object->Name() + "(Clone)", twins);
  if (above) copy->SetParent(parent);
  for (auto& [from, to] : twins) {
    auto* source = dynamic_cast<const Component*>(from);
    auto* target = dynamic_cast<Component*>(to);
    if (!source) continue;
    for (const Type* type = Type::Of(*source); type; type = type->base)
      for (auto& field : type->fields)
        if (!field.event)
          SetField(*target, field.name, Remap(GetField(const_cast<Component&>(*source), field.name), twins));
    // Changes a copy of each binding, so the original keeps its own. A target within the tree is
    // replaced by its twin; CopyTree pairs objects only with objects, which the cast relies on.
    for (Binding binding : source->Bindings()) {
      auto twin = twins.find(binding.target.get());
      if (twin != twins.end()) binding.target = static_cast<Object*>(twin->second);
      for (Value& argument : binding.argument) argument = Remap(std::move(argument), twins);
      target->Bind(std::move(binding));
    }
  }
  return copy;
}

static FrameWork fixedUpdates(Phase::FixedStep, 10,
                              [] { EachRunning("FixedUpdate", [](Component& c) { c.FixedUpdate(); }); });
static FrameWork updates(Phase::Update, 0, [] { EachRunning("Update", [](Component& c) { c.Update(); }); });
static FrameWork lateUpdates(Phase::LateUpdate, 0,
                             [] { EachRunning("LateUpdate", [](Component& c) { c.LateUpdate(); }); });
// The lists are emptied before their contents are freed, so that a destructor that ends further
// entities adds them to a new list and not to the one being destroyed.
static FrameWork freeing(Phase::Free, 0, [] {
  FreeTasks();
  auto components = std::exchange(state().deadComponents, {});
  auto objects = std::exchange(state().deadObjects, {});
});

}  // namespace sprout
