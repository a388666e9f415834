#pragma once
// The base class of everything that weak handles can refer to: objects, components and services. A handle
// becomes empty as soon as its target is destroyed, although the memory stays valid until the frame ends.
#include <cstdint>
#include <stdexcept>
#include <type_traits>
#include <utility>

namespace sprout {

class Entity {
 public:
  struct Life {
    uint32_t slot = 0, generation = 0;
    bool Lasts() const;
    bool operator==(const Life&) const = default;
  };

  Entity();
  virtual ~Entity();
  Entity(const Entity&) = delete;
  Entity& operator=(const Entity&) = delete;
  Life life() const { return place; }
  bool IsAlive() const { return place.Lasts(); }
  // Called after a field of the entity was set by its name, for example by a script.
  virtual void FieldsChanged() {}

 protected:
  friend struct LifeCycle;
  void EndLife();  // makes every handle to this entity empty

 private:
  Life place;
};

struct EmptyReference : std::logic_error {
  EmptyReference() : std::logic_error("used a reference whose target does not exist") {}
};

// A weak handle, cheap to copy. Using an empty one throws an exception, which ends only the running callback.
template <class T>
class Ref {
 public:
  Ref() = default;
  Ref(std::nullptr_t) {}
  Ref(T* target) : target(target) {
    if (target) life = target->life();
  }
  template <class U>
    requires std::is_convertible_v<U*, T*>
  Ref(const Ref<U>& other) : Ref(other.get()) {}

  T* get() const { return target && life.Lasts() ? target : nullptr; }
  operator T*() const { return get(); }
  bool operator==(const Ref& other) const { return get() == other.get(); }
  bool operator==(std::nullptr_t) const { return !get(); }
  T* operator->() const { return &**this; }
  T& operator*() const {
    if (T* found = get()) return *found;
    throw EmptyReference();
  }

 private:
  T* target = nullptr;
  Entity::Life life;
};

// A field that is used like a plain variable, but calls its owner's FieldsChanged whenever it gets a new
// value.
template <class T>
class Observed {
 public:
  explicit Observed(Entity* owner, T value = {}) : owner(owner), value(std::move(value)) {}
  Observed(const Observed&) = delete;
  Observed& operator=(const Observed& other) { return *this = other.value; }
  Observed& operator=(T next) {
    if (value == next) return *this;
    value = std::move(next);
    owner->FieldsChanged();
    return *this;
  }
  operator const T&() const { return value; }
  const T& get() const { return value; }
  const T* operator->() const { return &value; }
  friend bool operator==(const Observed& a, const T& b)
    requires std::is_class_v<T>  // only for classes, because plain numbers are compared by the built-in ==
  {
    return a.value == b;
  }

 private:
  Entity* owner;
  T value;
};

}  // namespace sprout
