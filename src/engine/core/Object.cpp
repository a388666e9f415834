#include "engine/core/Object.h"

#include "engine/core/LifeCycle.h"
#include "engine/core/Type.h"
#include "engine/core/World.h"

namespace sprout {

DESCRIBE(Component, Method(IsEnabled), Method(SetEnabled), Method(IsRunning), Method(StopTasks));
DESCRIBE(Object, Method(Name), Method(SetName), Method(Path), Field(tag), Method(Parent), Method(Ancestor),
         Method(SetParent, void(Object*), void(Object*, bool)), Method(Children), Method(ChildCount),
         Method(Child, Object*(int), Object*(std::string)), Method(FindBelow), Method(SiblingIndex),
         Method(SetSiblingIndex), Method(IsActiveItself), Method(IsActive), Method(SetActive), Method(Layer),
         Method(SetLayer, void(int), void(int, bool)), Method(LocalPosition), Method(SetLocalPosition),
         Method(Position), Method(SetPosition), Method(LocalRotation), Method(SetLocalRotation),
         Method(Rotation), Method(SetRotation), Method(LocalScale), Method(SetLocalScale, void(Vec3)),
         Method(Scale), Method(SetMirrored), Method(IsMirrored), Method(ToWorld), Method(ToLocal),
         Method(AnchoredPosition), Method(SetAnchoredPosition), Method(Size), Method(SetSize),
         Method(SetWidth), Method(SetHeight), Method(WorldBounds));
const Type* Type::OfAllComponents() { return &Register("Component", typeid(Component)); }

void Component::SetEnabled(bool on) {
  if (enabled == on) return;
  enabled = on;
  ScreenChanged();
  if (on) LifeCycle::Activate({this});
  else LifeCycle::Disable(*this);
}

bool Component::Bind(Binding binding) {
  EventBase* event = FindEvent(*this, binding.event);
  if (!event) return false;
  event->Bind([binding](std::span<const Value> raised) {
    Object* target = binding.target;
    if (!target) return LogWarning("{}.{}: its object is gone", binding.component, binding.method);
    for (auto& component : target->Components()) {
      const Type* type = Type::Of(*component);
      if (!type || (!binding.component.empty() && !type->Is(binding.component))) continue;
      if (!component->IsAlive()) continue;
      // If an event binding has no constant argument, it passes the event's own arguments, provided that the
      // method accepts them.
      if (binding.argument.empty() && !raised.empty() && CallMethod(*component, binding.method, raised))
        return;
      if (CallMethod(*component, binding.method, binding.argument)) return;
    }
    LogWarning("{} has no {}.{} for this argument", target->Path(), binding.component, binding.method);
  });
  bindings.push_back(std::move(binding));
  return true;
}

Object::Object(std::string name, Object* parent) : name(std::move(name)) {
  LifeCycle::Register(*this);
  activeInTree = false;
  if (parent) {
    this->parent = parent;
    parent->children.push_back(this);
    scene = parent->scene;
    layer = parent->layer;
    activeInTree = parent->activeInTree;
    parent->Rearrange();
  } else {
    scene = World::Active();
    scene->roots.push_back(this);
    activeInTree = true;
  }
}
Object::~Object() = default;
Object* Object::Create(std::string name, Object* parent) {
  auto* made = new Object(std::move(name), parent);
  // A child of a destroyed object counts as destroyed, too, but both objects can be used until the frame
  // ends.
  if (parent && !parent->alive) LifeCycle::End(*made);
  return made;
}

void Object::SetName(std::string newName) {
  if (name == newName) return;
  LifeCycle::Unregister(*this);
  name = std::move(newName);
  LifeCycle::Register(*this);
}
std::string Object::Path() const { return parent ? parent->Path() + "/" + name : name; }
Object* Object::Ancestor(int levels) const {
  Object* at = const_cast<Object*>(this);
  while (at && levels-- > 0) at = at->parent;
  return at;
}

void Object::SetParent(Object* newParent, bool keepPlace) {
  if (newParent == parent || !alive) return;
  for (Object* at = newParent; at; at = at->parent)
    if (at == this) return LogError("{} cannot be put below itself", Path());
  if (newParent && !newParent->IsAlive())
    return LogError("{} cannot be put below {}, which is destroyed", Path(), newParent->Path());
  Matrix before = World();
  float turn = Rotation();
  Object* oldParent = parent;
  std::erase(parent ? parent->children : scene->roots, this);
  parent = newParent;
  Scene* newScene = parent ? parent->scene : scene;
  (parent ? parent->children : newScene->roots).push_back(this);
  if (newScene != scene) Visit([&](Object& object) { object.scene = newScene; });
  Invalidate();
  if (oldParent) oldParent->Rearrange();
  if (parent) parent->Rearrange();
  if (keepPlace) {
    Vec2 old{Vec2{before.a, before.b}.Length(), Vec2{before.c, before.d}.Length()};
    Vec2 above = parent ? parent->Scale() : Vec2{1, 1};
    SetRotation(turn);
    SetLocalScale({above.x ? old.x / above.x : 0, above.y ? old.y / above.y : 0, scale.z});
    SetPosition(Vec3({before.tx, before.ty}, Position().z));
  }
  UpdateActive();
}

Object* Object::Child(int index) const {
  return index >= 0 && index < ChildCount() ? children[index] : nullptr;
}
Object* Object::Child(std::string_view path) const {
  size_t slash = path.find('/');
  std::string_view first = path.substr(0, slash);
  for (Object* child : children) {
    if (child->name != first) continue;
    if (slash == path.npos) return child;
    if (Object* found = child->Child(path.substr(slash + 1))) return found;
  }
  Object* made = MakeChild(first);
  return made && slash != path.npos ? made->Child(path.substr(slash + 1)) : made;
}
Object* Object::MakeChild(std::string_view childName) const {
  for (auto& component : components)
    if (Object* made = component->IsAlive() ? component->MakeChild(childName) : nullptr) return made;
  return nullptr;
}
Object* Object::FindBelow(std::string_view childName) const {
  auto find = [&](auto& find, const Object& from) -> Object* {
    for (Object* child : from.children) {
      if (child->name == childName) return child;
      if (Object* found = find(find, *child)) return found;
    }
    return nullptr;
  };
  if (Object* found = find(find, *this)) return found;
  auto make = [&](auto& make, const Object& from) -> Object* {
    if (Object* made = from.MakeChild(childName)) return made;
    for (Object* child : from.children)
      if (Object* made = make(make, *child)) return made;
    return nullptr;
  };
  return make(make, *this);
}
int Object::SiblingIndex() const {
  auto& siblings = parent ? parent->children : scene->roots;
  return static_cast<int>(std::find(siblings.begin(), siblings.end(), this) - siblings.begin());
}
void Object::SetSiblingIndex(int index) {
  auto& siblings = parent ? parent->children : scene->roots;
  std::erase(siblings, this);
  size_t place = index < 0 ? siblings.size() : std::min<size_t>(index, siblings.size());
  siblings.insert(siblings.begin() + place, this);
  ScreenChanged();
  if (parent) parent->Rearrange();
}
Scene* Object::GetScene() const { return scene; }

void Object::SetActive(bool on) {
  if (active == on || !alive) return;
  active = on;
  ScreenChanged();
  if (parent) parent->Rearrange();
  UpdateActive();
}
void Object::UpdateActive() {
  std::vector<Object*> changed;
  auto update = [&](auto& self, Object& object) -> void {
    bool now = object.active && (!object.parent || object.parent->activeInTree);
    if (now == object.activeInTree) return;
    object.activeInTree = now;
    changed.push_back(&object);
    for (Object* child : object.children) self(self, *child);
  };
  update(update, *this);
  std::vector<Component*> touched;
  for (Object* object : changed)
    for (auto& component : object->components) touched.push_back(component.get());
  if (activeInTree) return LifeCycle::Activate(std::move(touched));
  for (Component* component : touched) component->StopTasks();
  // Disables the components. Those of an object that a callback has meanwhile activated again stay enabled.
  for (Component* component : touched)
    if (!component->object->IsActive()) LifeCycle::Disable(*component);
}
void Object::SetLayer(int newLayer, bool below) {
  layer = newLayer;
  ScreenChanged();
  if (below)
    for (Object* child : children) child->SetLayer(newLayer, true);
}

Component* Object::Add(std::string_view typeName) {
  const Type* type = Type::Find(typeName);
  Entity* made = type && type->create ? type->create() : nullptr;
  auto* component = dynamic_cast<Component*>(made);
  if (!component) {
    delete made;
    LogError("{}: there is no component \"{}\"", Path(), typeName);
    return nullptr;
  }
  Attach(std::unique_ptr<Component>(component));
  return component;
}
void Object::Attach(std::unique_ptr<Component> made) {
  Component* component = made.get();
  component->object = this;
  const Type* type = Type::Of(*component);
  component->order = type ? type->order : 0;
  components.push_back(std::move(made));
  ScreenChanged();
  if (!IsAlive()) return LifeCycle::End(*component);
  // A new layout component takes effect before its Awake, so that Awake reads correct positions.
  if (auto* own = dynamic_cast<Arranger*>(component)) SetArranger(own);
  LifeCycle::Activate({component});
}

void Object::Invalidate() const {
  ScreenChanged();
  if (arranger && !arranging) arranged = false;
  if (!settled) return;  // nothing to do, because everything below this object is already marked as changed
  settled = false;
  for (Object* child : children) child->Invalidate();
}

void Object::Settle() const {
  if (settled) return;
  if (parent) parent->Settle();
  if (settled) return;  // ends here if the parent's layout has already updated this object
  auto compute = [this] {
    if (isRect) {
      Vec2 whole = parent && parent->isRect ? parent->size : Vec2{};
      Vec2 parentPivot = parent && parent->isRect ? parent->place.pivot : Vec2{};
      Vec2 low = (place.anchorMin - parentPivot) * whole, high = (place.anchorMax - parentPivot) * whole;
      size = high - low + place.size;
      Vec2 pivot = low + (high - low) * place.pivot + place.position;
      position = {pivot.x, pivot.y, position.z};
    }
    Matrix own = Matrix::From(position, rotation, {mirrored ? -scale.x : scale.x, scale.y});
    world = parent ? parent->world * own : own;
    settled = true;
  };
  compute();
  if (arranger && !arranged && !arranging) {
    arranged = arranging = true;
    arranger->Arrange();
    arranging = false;
    if (!settled) compute();  // computes the rectangle again if the layout has changed the object's own size
  }
}

void Object::SetArranger(Arranger* newArranger) {
  arranger = newArranger;
  if (arranger) Rearrange();
}
void Object::Rearrange() {
  if (arranging) return;
  if (arranger) {
    arranged = false;
    Invalidate();
    if (parent) parent->Rearrange();
  }
}

Vec3 Object::LocalPosition() const {
  if (isRect) Settle();
  return position;
}
void Object::SetLocalPosition(Vec3 to) {
  if (isRect) {
    Settle();
    Vec2 shift = to - position;
    bool isDeeper = std::exchange(position.z, to.z) != to.z;
    if (shift == Vec2{}) return isDeeper ? ScreenChanged() : void();
    place.position += shift;
  } else {
    if (position == to) return;
    position = to;
  }
  Invalidate();
}
Vec3 Object::Position() const {
  Settle();
  float z = position.z;
  for (Object* at = parent; at; at = at->parent) z += at->position.z;
  return Vec3({world.tx, world.ty}, z);
}
void Object::SetPosition(Vec3 to) {
  float z = 0;
  for (Object* at = parent; at; at = at->parent) z += at->position.z;
  Vec2 local = parent ? parent->ToLocal(to) : Vec2(to);
  SetLocalPosition(Vec3(local, to.z - z));
}
void Object::SetLocalRotation(float degrees) {
  if (rotation == degrees) return;
  rotation = degrees;
  Invalidate();
}
float Object::Rotation() const { return rotation + (parent ? parent->Rotation() : 0); }
void Object::SetRotation(float degrees) { SetLocalRotation(degrees - (parent ? parent->Rotation() : 0)); }
void Object::SetLocalScale(Vec3 to) {
  if (scale == to) return;
  scale = to;
  Invalidate();
}
Vec2 Object::Scale() const {
  Settle();
  return {Vec2{world.a, world.b}.Length(), Vec2{world.c, world.d}.Length()};
}
void Object::SetMirrored(bool on) {
  if (mirrored == on) return;
  mirrored = on;
  Invalidate();
}
const Matrix& Object::World() const {
  Settle();
  return world;
}

const RectPlace& Object::GetRect() const {
  if (parent) parent->Settle();  // lays out the parent first, because that may change this rectangle
  return place;
}
void Object::SetRect(const RectPlace& to) {
  if (isRect && place == to) return;
  bool resized =
      !isRect || place.size != to.size || place.anchorMin != to.anchorMin || place.anchorMax != to.anchorMax;
  isRect = true;
  place = to;
  Invalidate();
  if (resized && parent) parent->Rearrange();
}
void Object::SetAnchors(Vec2 min, Vec2 max) {
  RectPlace to = GetRect();
  to.anchorMin = min;
  to.anchorMax = max;
  SetRect(to);
}
void Object::SetPivot(Vec2 pivot) {
  RectPlace to = GetRect();
  to.pivot = pivot;
  SetRect(to);
}
void Object::SetAnchoredPosition(Vec2 at) {
  RectPlace to = GetRect();
  to.position = at;
  SetRect(to);
}
Vec2 Object::Size() const {
  Settle();
  return size;
}
void Object::SetSize(Vec2 wanted) {
  RectPlace to = GetRect();
  Vec2 whole = parent && parent->isRect ? parent->Size() : Vec2{};
  to.size = wanted - (to.anchorMax - to.anchorMin) * whole;
  SetRect(to);
}
void Object::SetInset(Edge edge, float inset, float length) {
  RectPlace to = GetRect();
  bool upright = edge == Edge::Top || edge == Edge::Bottom, far = edge == Edge::Right || edge == Edge::Top;
  auto axis = [upright](Vec2& v) -> float& { return upright ? v.y : v.x; };
  axis(to.anchorMin) = axis(to.anchorMax) = far;
  axis(to.size) = length;
  axis(to.position) = far ? -inset - length * (1 - axis(to.pivot)) : inset + length * axis(to.pivot);
  SetRect(to);
}
void Object::Stretch(float margin) {
  RectPlace to = GetRect();
  to.anchorMin = {0, 0};
  to.anchorMax = {1, 1};
  to.position = (Vec2{0.5f, 0.5f} - to.pivot) * (2 * margin);
  to.size = {-2 * margin, -2 * margin};
  SetRect(to);
}
Box Object::LocalBox() const {
  Settle();
  return {-place.pivot.x * size.x, -place.pivot.y * size.y, size.x, size.y};
}
std::array<Vec2, 4> Object::WorldCorners() const {
  Box box = LocalBox();
  return {world * Vec2{box.x, box.y}, world * Vec2{box.Right(), box.y}, world * Vec2{box.Right(), box.Top()},
          world * Vec2{box.x, box.Top()}};
}
Box Object::WorldBounds() const {
  auto corners = WorldCorners();
  return Box::Around(corners[0], corners[2]).Including(Box::Around(corners[1], corners[3]));
}

}  // namespace sprout
