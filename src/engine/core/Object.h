#pragma once
// A scene is a tree of named objects that carry components. An object is placed freely (position, rotation,
// scale) or as a rectangle that its parent lays out. Positions and sizes are always up to date when they are
// read.
#include <array>
#include <memory>
#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Entity.h"
#include "engine/core/Geometry.h"
#include "engine/core/ScreenVersion.h"
#include "engine/core/Task.h"
#include "engine/core/Value.h"

namespace sprout {

class Object;
class Scene;

// An event binding from a scene file: when the event is raised, a method of a component is called.
struct Binding {
  std::string event;  // the name of the event, such as "click"
  Ref<Object> target;
  // The type of the component that receives the event; empty: the first one that has the method.
  std::string component;
  std::string method;
  // A constant argument for the method; empty: the method gets the event's own arguments.
  std::vector<Value> argument;
};

// The base class of components, which give an object its behaviour. Callbacks come in this order: Awake once,
// when the whole tree around the component exists and the object is active; OnEnable at each activation;
// Start before the next phase of the frame, so that the creator can set fields first.
class Component : public Entity {
 public:
  Object* object = nullptr;  // the object that carries this component; set before Awake, never changed

  virtual void Awake() {}
  virtual void OnEnable() {}
  virtual void Start() {}
  virtual void FixedUpdate() {}
  virtual void Update() {}
  virtual void LateUpdate() {}
  virtual void OnDisable() {}
  virtual void OnDestroy() {}
  // Called when the application is paused or continues. On a desktop, losing the window's focus pauses it.
  virtual void OnPause(bool paused) { (void)paused; }
  virtual void OnFocus(bool focused) { (void)focused; }
  virtual void OnQuit() {}
  // Called when a child object is looked up that doesn't exist. The component may create and return it.
  virtual Object* MakeChild(std::string_view /*name*/) { return nullptr; }
  // Calls a method that DESCRIBE doesn't list, such as one of a Lua script.
  virtual std::optional<Value> CallOther(std::string_view /*method*/, std::span<const Value> /*arguments*/) {
    return std::nullopt;
  }

  bool IsEnabled() const { return enabled; }
  void SetEnabled(bool on);
  bool IsRunning() const;  // true when the component is enabled and its object active

  // Connects an event of this component to a method. Copies of the object get the same connection.
  bool Bind(Binding binding);
  const std::vector<Binding>& Bindings() const { return bindings; }

  TaskHandle StartTask(Task task);
  void StopTasks();

 private:
  friend class Object;
  friend struct LifeCycle;
  bool enabled = true, awake = false, started = false, running = false;
  int order = 0;
  std::vector<std::weak_ptr<Runner>> tasks;
  std::vector<Binding> bindings;
};

// The place of a rectangle within its parent's rectangle, in design pixels of the canvas. Anchors are shares
// of the parent's size, from 0 to 1; position and size are added to them.
struct RectPlace {
  Vec2 anchorMin{0.5f, 0.5f}, anchorMax{0.5f, 0.5f};
  Vec2 pivot{0.5f, 0.5f};
  // The way from the anchor to the pivot. If the two anchors differ, it begins at the point between them that
  // `pivot` gives: for (0.5, 0.5) in the middle, for (0, 0) at anchorMin.
  Vec2 position;
  // The size that is added to the distance between the anchors; with equal anchors, the whole size.
  Vec2 size;
  bool operator==(const RectPlace&) const = default;
};
enum class Edge { Left, Right, Top, Bottom };

// A layout component: it arranges its object's children, or sets its object's own size. It runs only after a
// change, as soon as somebody reads the position or size of an object below it.
class Arranger {
 public:
  virtual ~Arranger() = default;
  virtual void Arrange() = 0;
};

class Object final : public Entity {
 public:
  // This constructor is for internal use; everybody else calls Object::Create.
  explicit Object(std::string name = "Object", Object* parent = nullptr);
  ~Object() override;
  static Object* Create(std::string name, Object* parent = nullptr);

  // The object's name and its place in the tree. Siblings are drawn in their order.
  const std::string& Name() const { return name; }
  void SetName(std::string newName);
  std::string Path() const;  // the full path for messages, such as "Canvas/Panel/title"
  std::string tag;
  Object* Parent() const { return parent; }
  // Ancestor(1) is the parent, Ancestor(2) the parent's parent, and so on.
  Object* Ancestor(int levels) const;
  void SetParent(Object* newParent, bool keepPlace = false);
  const std::vector<Object*>& Children() const { return children; }
  int ChildCount() const { return static_cast<int>(children.size()); }
  Object* Child(int index) const;              // the child at this index; null if there is none
  Object* Child(std::string_view path) const;  // finds a child by name or by a path "a/b", even a hidden one
  // Searches all objects below this one, even hidden ones, depth first.
  Object* FindBelow(std::string_view childName) const;
  int SiblingIndex() const;
  void SetSiblingIndex(int index);  // the position among the parent's children; −1: the last
  Scene* GetScene() const;

  bool IsActiveItself() const { return active; }
  // True when the object and all its ancestors are active.
  bool IsActive() const { return alive && activeInTree; }
  void SetActive(bool on);
  int Layer() const { return layer; }
  void SetLayer(int layer, bool below = false);

  template <class T>
  T* Add() {
    auto made = std::make_unique<T>();
    T* component = made.get();
    Attach(std::move(made));
    return component;
  }
  // Adds a component by its type's name. Returns null and logs a line if there is no such type.
  Component* Add(std::string_view type);
  const std::vector<std::unique_ptr<Component>>& Components() const { return components; }
  template <class T>
  T* Get() const {
    for (auto& component : components)
      if (T* found = dynamic_cast<T*>(component.get()))
        if (component->IsAlive()) return found;
    return nullptr;
  }
  template <class T>
  T* GetOrAdd() {
    T* found = Get<T>();
    return found ? found : Add<T>();
  }
  template <class T>
  std::vector<T*> GetAll() const {
    std::vector<T*> all;
    for (auto& component : components)
      if (T* found = dynamic_cast<T*>(component.get()))
        if (component->IsAlive()) all.push_back(found);
    return all;
  }
  // Finds a component on this object or below it, in tree order.
  template <class T>
  T* GetBelow(bool hidden = false) const {
    if (!hidden && !IsActive()) return nullptr;
    if (T* found = Get<T>()) return found;
    for (Object* child : children)
      if (T* found = child->GetBelow<T>(hidden)) return found;
    return nullptr;
  }
  template <class T>
  std::vector<T*> GetAllBelow(bool hidden = false) const {
    std::vector<T*> all;
    Visit(
        [&](Object& o) {
          for (T* found : o.GetAll<T>()) all.push_back(found);
        },
        hidden);
    return all;
  }
  template <class T>
  T* GetAbove() const {  // finds a component on this object, or else on the nearest ancestor that has one
    for (const Object* at = this; at; at = at->parent)
      if (T* found = at->Get<T>()) return found;
    return nullptr;
  }
  // Visits the object and everything below it, parents first. `visit` must not change the tree.
  template <class Visitor>
  void Visit(Visitor&& visit, bool hidden = true) const {
    if (!hidden && !IsActive()) return;
    visit(const_cast<Object&>(*this));
    for (Object* child : children) child->Visit(visit, hidden);
  }

  // The object's position, rotation and scale, relative to its parent. The position of a rectangle is that of
  // its pivot, relative to the parent's pivot.
  Vec3 LocalPosition() const;
  // Sets the object's position relative to its parent. The anchored position of a rectangle changes
  // accordingly.
  void SetLocalPosition(Vec3 position);
  Vec3 Position() const;  // the object's position in the world
  void SetPosition(Vec3 position);
  // The angle relative to the parent, in degrees anticlockwise.
  float LocalRotation() const { return rotation; }
  void SetLocalRotation(float degrees);
  float Rotation() const;
  void SetRotation(float degrees);
  Vec3 LocalScale() const { return scale; }
  void SetLocalScale(Vec3 scale);
  void SetLocalScale(float scale) { SetLocalScale({scale, scale, scale}); }
  Vec2 Scale() const;               // the object's scale in the world, including that of its parents
  void SetMirrored(bool mirrored);  // mirrors the object left to right
  bool IsMirrored() const { return mirrored; }
  // The matrix that transforms the object's own coordinates to world coordinates.
  const Matrix& World() const;
  Vec2 ToWorld(Vec2 point) const { return World() * point; }
  Vec2 ToLocal(Vec2 point) const { return World().Inverse() * point; }

  bool HasRect() const { return isRect; }
  void MakeRect() {
    if (!isRect) SetRect({});
  }
  const RectPlace& GetRect() const;
  void SetRect(const RectPlace& place);
  // Changes the anchors but not the anchored position and size, so the rectangle may move on the screen.
  void SetAnchors(Vec2 min, Vec2 max);
  void SetPivot(Vec2 pivot);
  Vec2 AnchoredPosition() const { return GetRect().position; }
  void SetAnchoredPosition(Vec2 position);
  Vec2 Size() const;        // the rectangle's size after layout
  void SetSize(Vec2 size);  // gives the rectangle this size after layout, whatever its anchors are
  void SetWidth(float width) { SetSize({width, Size().y}); }
  void SetHeight(float height) { SetSize({Size().x, height}); }
  // Places the rectangle at a distance from an edge of the parent.
  void SetInset(Edge edge, float inset, float size);
  void Stretch(float margin = 0);  // makes the rectangle fill its parent, except for the margin
  Box LocalBox() const;  // the rectangle in the object's own coordinates, with the pivot at the origin
  // The rectangle's corners in the world, anticlockwise from the lower left.
  std::array<Vec2, 4> WorldCorners() const;
  Box WorldBounds() const;

  void SetArranger(Arranger* arranger);
  void Rearrange();  // requests a new layout; call it after a change that the layout component can't notice
  Repaints<float> groupAlpha = 1;  // the opacity of the object and everything below it; see CanvasGroup

 private:
  friend struct LifeCycle;
  friend class Component;
  void Attach(std::unique_ptr<Component> component);
  Object* MakeChild(std::string_view childName) const;
  void UpdateActive();
  void Invalidate() const;
  void Settle() const;

  std::string name;
  Object* parent = nullptr;
  Scene* scene = nullptr;
  std::vector<Object*> children;
  std::vector<std::unique_ptr<Component>> components;
  bool alive = true, active = true, activeInTree = true;
  int layer = 0;

  bool isRect = false, mirrored = false;
  RectPlace place;
  mutable Vec3 position;
  Vec3 scale{1, 1, 1};
  float rotation = 0;
  Arranger* arranger = nullptr;
  mutable bool settled = false, arranged = true, arranging = false;
  mutable Vec2 size;
  mutable Matrix world;
};

inline bool Component::IsRunning() const { return enabled && object && object->IsActive(); }

}  // namespace sprout
