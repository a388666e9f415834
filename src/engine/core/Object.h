#pragma once
// A scene is a tree of named objects that carry components. An object has a place, either free (position,
// turn, scale) or as a rectangle that its parent lays out. All places are right the moment they are read.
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

// An event in a scene file: when it is raised, the method is called with the one constant argument, if any.
struct Binding {
  std::string event;  // "click"
  Ref<Object> target;
  std::string component;  // empty: the first component that has the method
  std::string method;
  std::vector<Value> argument;  // none or one
};

// The behaviour of an object. Callbacks in their order: Awake once, as soon as the whole tree around it
// stands and the object is active; OnEnable at every activation; Start before the next phase of the frame, so
// that whoever created it can set fields in between.
class Component : public Entity {
 public:
  Object* object = nullptr;  // the object it is on; set before Awake, never changed

  virtual void Awake() {}
  virtual void OnEnable() {}
  virtual void Start() {}
  virtual void FixedUpdate() {}
  virtual void Update() {}
  virtual void LateUpdate() {}
  virtual void OnDisable() {}
  virtual void OnDestroy() {}
  virtual void OnPause(bool paused) { (void)paused; }  // on a desktop, losing focus sends it first
  virtual void OnFocus(bool focused) { (void)focused; }
  virtual void OnQuit() {}
  // Called when somebody looks below the object for a child that does not exist: a component can make it
  // then.
  virtual Object* MakeChild(std::string_view /*name*/) { return nullptr; }
  // For components with more methods than their description has, such as scripts: called by name.
  virtual std::optional<Value> CallOther(std::string_view /*method*/, std::span<const Value> /*arguments*/) {
    return std::nullopt;
  }

  bool IsEnabled() const { return enabled; }
  void SetEnabled(bool on);
  bool IsRunning() const;  // enabled on an active object

  // Connects an event of this component for good; copies of the object keep the connection.
  bool Bind(Binding binding);
  const std::vector<Binding>& Bindings() const { return bindings; }

  TaskHandle StartTask(Task task);
  void StopTasks();

 private:
  friend class Object;
  friend struct Living;
  bool enabled = true, awake = false, started = false, running = false;
  int order = 0;
  std::vector<std::weak_ptr<Runner>> tasks;
  std::vector<Binding> bindings;
};

// How a rectangle lies in its parent's: its corners are the anchors (0 to 1) plus position and size, as usual
// in such engines. In design pixels of its canvas.
struct RectPlace {
  Vec2 anchorMin{0.5f, 0.5f}, anchorMax{0.5f, 0.5f};
  Vec2 pivot{0.5f, 0.5f};
  Vec2 position;  // of the pivot, from the anchors' point that corresponds to it
  Vec2 size;      // added to the distance between the anchors
  bool operator==(const RectPlace&) const = default;
};
enum class Edge { Left, Right, Top, Bottom };

// Arranges an object's children, or its own size; called only when something has changed, before a place
// below it is read. A component that is one arranges the object it is on.
class Arranger {
 public:
  virtual ~Arranger() = default;
  virtual void Arrange() = 0;
};

class Object final : public Entity {
 public:
  explicit Object(std::string name = "Object", Object* parent = nullptr);  // use Create
  ~Object() override;
  static Object* Create(std::string name, Object* parent = nullptr);

  // Names and tree. The order of siblings is their drawing order.
  const std::string& Name() const { return name; }
  void SetName(std::string newName);
  std::string Path() const;  // "Canvas/Panel/title", for messages
  std::string tag;
  Object* Parent() const { return parent; }
  Object* Ancestor(int levels) const;  // 1 is the parent
  void SetParent(Object* newParent, bool keepPlace = false);
  const std::vector<Object*>& Children() const { return children; }
  int ChildCount() const { return static_cast<int>(children.size()); }
  Object* Child(int index) const;                       // none when there is no such child
  Object* Child(std::string_view path) const;           // by name or "a/b", hidden ones too
  Object* FindBelow(std::string_view childName) const;  // depth first, hidden ones too
  int SiblingIndex() const;
  void SetSiblingIndex(int index);  // −1 puts it last
  Scene* GetScene() const;

  bool IsActiveItself() const { return active; }
  bool IsActive() const { return alive && activeInTree; }  // with all its ancestors
  void SetActive(bool on);
  int Layer() const { return layer; }
  void SetLayer(int layer, bool below = false);

  // Components
  template <class T>
  T* Add() {
    auto made = std::make_unique<T>();
    T* component = made.get();
    Attach(std::move(made));
    return component;
  }
  Component* Add(std::string_view type);  // none, and a line in the log, when there is no such type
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
  // On the object or below it, in tree order.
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
  T* GetAbove() const {  // on the object or its nearest ancestor
    for (const Object* at = this; at; at = at->parent)
      if (T* found = at->Get<T>()) return found;
    return nullptr;
  }
  // The object and all below it, parents first. `visit` must not change the tree.
  template <class Visitor>
  void Visit(Visitor&& visit, bool hidden = true) const {
    if (!hidden && !IsActive()) return;
    visit(const_cast<Object&>(*this));
    for (Object* child : children) child->Visit(visit, hidden);
  }

  // Free placing. For a rectangle the local position is where its pivot lies from the parent's pivot.
  Vec3 LocalPosition() const;
  void SetLocalPosition(Vec3 position);  // of a rectangle, too: its anchored position follows
  Vec3 Position() const;                 // in the world
  void SetPosition(Vec3 position);
  float LocalRotation() const { return rotation; }  // degrees, anticlockwise
  void SetLocalRotation(float degrees);
  float Rotation() const;
  void SetRotation(float degrees);
  Vec3 LocalScale() const { return scale; }
  void SetLocalScale(Vec3 scale);
  void SetLocalScale(float scale) { SetLocalScale({scale, scale, scale}); }
  Vec2 Scale() const;               // lengths of the world matrix's axes
  void SetMirrored(bool mirrored);  // turned by half around its upright axis
  bool IsMirrored() const { return mirrored; }
  const Matrix& World() const;  // from own coordinates to the world
  Vec2 ToWorld(Vec2 point) const { return World() * point; }
  Vec2 ToLocal(Vec2 point) const { return World().Inverse() * point; }

  // Rectangles
  bool HasRect() const { return isRect; }
  void MakeRect() {
    if (!isRect) SetRect({});
  }
  const RectPlace& GetRect() const;
  void SetRect(const RectPlace& place);
  void SetAnchors(Vec2 min, Vec2 max);  // position and size stay as they are written
  void SetPivot(Vec2 pivot);
  Vec2 AnchoredPosition() const { return GetRect().position; }
  void SetAnchoredPosition(Vec2 position);
  Vec2 Size() const;        // as it is laid out
  void SetSize(Vec2 size);  // as it will be laid out, whatever the anchors
  void SetWidth(float width) { SetSize({width, Size().y}); }
  void SetHeight(float height) { SetSize({Size().x, height}); }
  void SetInset(Edge edge, float inset, float size);  // from an edge of the parent
  void Stretch(float margin = 0);                     // over the whole parent
  Box LocalBox() const;                               // around the pivot
  std::array<Vec2, 4> WorldCorners() const;           // anticlockwise from the lower left
  Box WorldBounds() const;

  void SetArranger(Arranger* arranger);
  void Rearrange();                // something that its arranger looks at has changed
  Repaints<float> groupAlpha = 1;  // of everything below; see CanvasGroup

 private:
  friend struct Living;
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
