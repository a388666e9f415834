/*
 * Picks a `Conversion` by C++ type at compile time: `To` makes a `Value`, `From` fills a variable
 * and returns false when the value doesn't fit, and `Name` words the expected input. Types without
 * a specialisation go through the run-time description that `TypeAt` finds. Wrappers and
 * containers call the `Conversion` of their element type, so nested types work by recursion. The
 * `lookup`, which may be null, is handed along to adapt simple values and to resolve references.
 */
#pragma once
// Converts C++ values to `Value`s and back. Conversions are strict, so that overloads can be told apart: a
// text never becomes a number. The one exception: an integer is accepted where a floating-point number is
// expected.
#include <concepts>
#include <functional>
#include <limits>
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "engine/core/Geometry.h"
#include "engine/core/Resource.h"
#include "engine/core/ScreenVersion.h"
#include "engine/core/Value.h"

namespace sprout {

class Component;
class Object;
class Type;
class EventBase;

// Finds the objects that a scene file refers to, and receives error messages during conversions.
class Lookup {
 public:
  virtual ~Lookup() = default;
  virtual Object* FindObject(std::string_view path) const = 0;
  virtual void Report(std::string problem) const = 0;
  // May replace a value before its conversion, for example when a server sends a number as text.
  virtual std::optional<Value> Adapt(const Value&, Value::Kind) const { return {}; }
};

// The names of an enumeration's values, listed beside its declaration: DESCRIBE_ENUM(Axis, Horizontal,
// Vertical);
template <class T>
struct EnumNames {
  // Stays false for an enumeration without a list; its conversion then compiles without `All` and
  // works with integers alone.
  static constexpr bool Known = false;
};
template <class T>
struct EnumName {  // a small replacement for std::pair, which is slow to compile
  const char* name;
  T value;
};

// Finds the object, component or service that a value refers to, by a handle or by a path in a scene file.
Entity* FindEntity(const Value& value, const Lookup* lookup);
// Returns the object's first component for which `fits` returns true.
Entity* FindOnObject(Entity* object, bool (*fits)(Entity*));
// Finds the resource that a value refers to, by a handle or by a path.
std::shared_ptr<Resource> FindResource(const Value& value, const ResourceKind&);
const Type* TypeAt(std::type_index index);
std::string TypeNameAt(std::type_index index);
Value RecordToValue(const Type& type, const void* record);
bool RecordFromValue(const Type& type, const Value& value, void* record, const Lookup* lookup);

// Converts records whose fields are listed with DESCRIBE. All types without a conversion of their own use
// this one.
template <class T>
struct Conversion {
  static Value To(const T& v) {
    const Type* type = TypeAt(typeid(T));
    return type ? RecordToValue(*type, &v) : Value();
  }
  static bool From(const Value& value, T& to, const Lookup* lookup) {
    // The description is found at run time by `typeid`; without one the conversion fails and `to`
    // isn't touched.
    const Type* type = TypeAt(typeid(T));
    return type && RecordFromValue(*type, value, &to, lookup);
  }
  static std::string Name() { return "a record " + TypeNameAt(typeid(T)); }
};

template <>
struct Conversion<Value> {
  static Value To(const Value& v) { return v; }
  static bool From(const Value& value, Value& to, const Lookup*) {
    to = value;
    return true;
  }
  static std::string Name() { return "anything"; }
};

template <>
struct Conversion<Record> {
  static Value To(const Record& v) { return v; }
  static bool From(const Value& value, Record& to, const Lookup*) {
    if (!value.AsRecord()) return false;
    to = *value.AsRecord();
    return true;
  }
  static std::string Name() { return "a record"; }
};

template <>
struct Conversion<bool> {
  static Value To(bool v) { return v; }
  static bool From(const Value& value, bool& to, const Lookup* lookup) {
    // The adapted value is converted with a null lookup, so it is adapted only once and the call
    // can't recurse without end.
    if (auto adapted = lookup ? lookup->Adapt(value, Value::Kind::Bool) : std::nullopt)
      return From(*adapted, to, nullptr);
    // Tests whether the value holds a bool at all, not whether it is true.
    if (!value.AsBool()) return false;
    to = *value.AsBool();
    return true;
  }
  static std::string Name() { return "yes or no"; }
};

template <class T>
  requires(std::integral<T> && !std::same_as<T, bool>)
struct Conversion<T> {
  static Value To(T v) { return v; }
  static bool From(const Value& value, T& to, const Lookup* lookup) {
    if (auto adapted = lookup ? lookup->Adapt(value, Value::Kind::Int) : std::nullopt)
      return From(*adapted, to, nullptr);
    auto number = value.AsNumber();
    // Refuses fractions and numbers outside the range of `T`. For `uint8_t`, 3.0 gives 3 and 255
    // passes, while 3.5, 256 and -1 fail. NaN fails too, because it never equals its own floor.
    if (!number || *number != std::floor(*number) || *number < double(std::numeric_limits<T>::lowest()) ||
        *number > double(std::numeric_limits<T>::max()))
      return false;
    // Reads the integer directly if there is one, because a double can't hold every integer above
    // 2^53: 9007199254740993 would become 9007199254740992.
    to = value.AsInt() ? static_cast<T>(*value.AsInt()) : static_cast<T>(*number);
    return true;
  }
  static std::string Name() { return "a whole number"; }
};

template <std::floating_point T>
struct Conversion<T> {
  static Value To(T v) { return v; }
  static bool From(const Value& value, T& to, const Lookup* lookup) {
    if (auto adapted = lookup ? lookup->Adapt(value, Value::Kind::Number) : std::nullopt)
      return From(*adapted, to, nullptr);
    auto number = value.AsNumber();
    if (!number) return false;
    to = static_cast<T>(*number);
    return true;
  }
  static std::string Name() { return "a number"; }
};

template <>
struct Conversion<std::string> {
  static Value To(const std::string& v) { return v; }
  static bool From(const Value& value, std::string& to, const Lookup* lookup) {
    if (auto adapted = lookup ? lookup->Adapt(value, Value::Kind::Text) : std::nullopt)
      return From(*adapted, to, nullptr);
    if (!value.AsText()) return false;
    to = *value.AsText();
    return true;
  }
  static std::string Name() { return "a text"; }
};

// Converts a text to a string_view, which is valid only as long as the `Value`. So use it only for arguments
// and constants.
template <>
struct Conversion<std::string_view> {
  static Value To(std::string_view v) { return v; }
  // `Adapt` isn't asked here: its result would be destroyed on return, and the view would point
  // into freed memory.
  static bool From(const Value& value, std::string_view& to, const Lookup*) {
    if (!value.AsText()) return false;
    to = *value.AsText();
    return true;
  }
  static std::string Name() { return "a text"; }
};

template <class T>
  requires std::is_enum_v<T>
struct Conversion<T> {
  // If two names share a value, the one listed first is written.
  static Value To(T v) {
    if constexpr (EnumNames<T>::Known)
      for (auto& [name, known] : EnumNames<T>::All)
        if (known == v) return name;
    // Reached when the enumeration has no list or the value isn't in it; `From` reads this integer
    // back.
    return static_cast<int64_t>(v);
  }
  // Tries the listed names first, with exact case, then an integer. A text that matches no name
  // fails.
  static bool From(const Value& value, T& to, const Lookup*) {
    if constexpr (EnumNames<T>::Known)
      if (auto* text = value.AsText())
        for (auto& [name, known] : EnumNames<T>::All)
          if (*text == name) {
            to = known;
            return true;
          }
    if (!value.AsInt()) return false;
    to = static_cast<T>(*value.AsInt());
    return true;
  }
  // For the `Axis` in the example above, this gives "one of Horizontal Vertical".
  static std::string Name() {
    std::string names = "one of";
    if constexpr (EnumNames<T>::Known)
      for (auto& [name, known] : EnumNames<T>::All) names += std::string(" ") + name;
    return names;
  }
};

// Reads an array of numbers such as [x, y]. A single number fills all elements.
bool ReadNumbers(const Value& value, std::span<float> to);
template <>
struct Conversion<Vec2> {
  static Value To(Vec2 v) { return Value::List{v.x, v.y}; }
  static bool From(const Value& value, Vec2& to, const Lookup*) {
    // Views `x` and `y` as an array, so the two floats must stay adjacent and in this order.
    return ReadNumbers(value, std::span(&to.x, 2));
  }
  static std::string Name() { return "[x, y]"; }
};
template <>
struct Conversion<Vec3> {
  static Value To(Vec3 v) { return Value::List{v.x, v.y, v.z}; }
  static bool From(const Value& value, Vec3& to, const Lookup*) {
    // Two numbers leave `z` as it was: [1, 2] turns (5, 6, 7) into (1, 2, 7). A single number
    // takes the call below and sets all three.
    if (value.AsList() && value.AsList()->size() == 2) return ReadNumbers(value, std::span(&to.x, 2));
    return ReadNumbers(value, std::span(&to.x, 3));
  }
  static std::string Name() { return "[x, y] or [x, y, z]"; }
};
template <>
struct Conversion<Box> {
  static Value To(const Box& v) { return Value::List{v.x, v.y, v.width, v.height}; }
  static bool From(const Value& value, Box& to, const Lookup*) {
    // Fills all four fields through one span, so their order in `Box` has to match the order in
    // the list.
    return ReadNumbers(value, std::span(&to.x, 4));
  }
  static std::string Name() { return "[left, bottom, width, height]"; }
};
// Parses "#RGB", "#RRGGBB", "#RRGGBBAA" or a common colour name.
std::optional<Color> ParseColor(std::string_view text);
std::string ColorText(Color color);
template <>
struct Conversion<Color> {
  static Value To(Color v) { return ColorText(v); }
  static bool From(const Value& value, Color& to, const Lookup*) {
    if (!value.AsText()) return ReadNumbers(value, std::span(&to.r, 4));
    auto color = ParseColor(*value.AsText());
    if (!color) return false;
    to = *color;
    return true;
  }
  static std::string Name() { return "a colour like \"#FF7F6B\""; }
};

template <class T, void (*Changed)()>
struct Conversion<Repaints<T, Changed>> {
  static Value To(const Repaints<T, Changed>& v) { return Conversion<T>::To(v); }
  static bool From(const Value& value, Repaints<T, Changed>& to, const Lookup* lookup) {
    // Works on a copy, so a failed conversion leaves the field alone and a successful one assigns
    // it once, through the wrapper's own operator.
    T next = to;
    if (!Conversion<T>::From(value, next, lookup)) return false;
    to = std::move(next);
    return true;
  }
  static std::string Name() { return Conversion<T>::Name(); }
};

template <class T>
struct Conversion<Observed<T>> {
  static Value To(const Observed<T>& v) { return Conversion<T>::To(v); }
  static bool From(const Value& value, Observed<T>& to, const Lookup* lookup) {
    // Starts from the current value, since a conversion may set only a part of it, as [1, 2] does
    // for a `Vec3`.
    T next = to;
    if (!Conversion<T>::From(value, next, lookup)) return false;
    // This assignment calls the owner's `FieldsChanged`, but only if the new value differs from
    // the old one.
    to = std::move(next);
    return true;
  }
  static std::string Name() { return Conversion<T>::Name(); }
};

// Converts an object that a function returns by reference. Functions that return a service do so.
template <class T>
  requires std::derived_from<T, Entity>
struct Conversion<T> {
  // There is no `From`, because an entity can't be copied into a variable. The cast drops const,
  // because the entity is passed on as a plain `Entity*`.
  static Value To(const T& v) { return static_cast<Entity*>(const_cast<T*>(&v)); }
};

// Converts references to objects and components. In files they are paths ("Panel/title") relative to the
// object that holds the field.
template <class T>
  requires std::derived_from<T, Entity>
struct Conversion<T*> {
  static Value To(T* v) { return static_cast<Entity*>(v); }
  static bool From(const Value& value, T*& to, const Lookup* lookup) {
    // Clears `to` first, so a failure leaves null and not the old target.
    to = nullptr;
    // No value, or an entity value that holds nothing, means a null reference and counts as
    // success.
    if (value.IsNone() || (value.kind() == Value::Kind::Entity && !value.AsEntity())) return true;
    Entity* found = FindEntity(value, lookup);
    // Takes the entity itself if it has the type `T`, otherwise the object's first component that
    // has it. So a path that names only the object "Panel" can fill a field for one of its
    // components.
    if (!(to = dynamic_cast<T*>(found)))
      to = dynamic_cast<T*>(FindOnObject(found, [](Entity* e) { return dynamic_cast<T*>(e) != nullptr; }));
    return to != nullptr;
  }
  static std::string Name() { return "a reference to " + TypeNameAt(typeid(T)); }
};
template <class T>
struct Conversion<Ref<T>> {
  static Value To(const Ref<T>& v) { return static_cast<Entity*>(v.get()); }
  static bool From(const Value& value, Ref<T>& to, const Lookup* lookup) {
    // Goes through a plain pointer, so on failure only that pointer is cleared and `to` keeps its
    // old target.
    T* found = nullptr;
    if (!Conversion<T*>::From(value, found, lookup)) return false;
    to = found;
    return true;
  }
  static std::string Name() { return Conversion<T*>::Name(); }
};

template <class T>
struct Conversion<Asset<T>> {
  static Value To(const Asset<T>& v) { return std::shared_ptr<Resource>(v.shared()); }
  static bool From(const Value& value, Asset<T>& to, const Lookup*) {
    if (value.IsNone()) {
      to = nullptr;
      return true;
    }
    // The cast gives null both when nothing was found and when the resource has another type;
    // either way `to` keeps its asset.
    auto found = std::dynamic_pointer_cast<T>(FindResource(value, KindOf<T>()));
    if (!found) return false;
    to = found;
    return true;
  }
  static std::string Name() { return "the path of a file of the kind " + std::string(T::Endings[0]); }
};

template <class T>
struct Conversion<std::vector<T>> {
  static Value To(const std::vector<T>& v) {
    Value::List list;
    for (const auto& item : v) list.push_back(Conversion<T>::To(item));
    return list;
  }
  static bool From(const Value& value, std::vector<T>& to, const Lookup* lookup) {
    if (value.AsRecord() && value.AsRecord()->empty()) {
      to.clear();  // an empty table from a script counts as an empty list, because Lua has no separate lists
      return true;
    }
    if (!value.AsList()) return false;
    // Collects the items aside, so `to` keeps its old list if one of them fails: for a vector of
    // int, [1, "a"] changes nothing.
    std::vector<T> items(value.AsList()->size());
    for (size_t i = 0; i < items.size(); ++i) {
      // A separate variable is needed for `std::vector<bool>`, whose elements can't be bound to a
      // `bool&`.
      T item{};
      if (!Conversion<T>::From((*value.AsList())[i], item, lookup)) return false;
      items[i] = std::move(item);
    }
    to = std::move(items);
    return true;
  }
  static std::string Name() { return "a list, each " + Conversion<T>::Name(); }
};

template <class T>
struct Conversion<std::map<std::string, T>> {
  static Value To(const std::map<std::string, T>& v) {
    Record record;
    for (auto& [name, item] : v) record[name] = Conversion<T>::To(item);
    return record;
  }
  static bool From(const Value& value, std::map<std::string, T>& to, const Lookup* lookup) {
    if (!value.AsRecord()) return false;
    // Replaces the map as a whole: entries that the record lacks disappear, and one failing item
    // leaves the old map as it was.
    std::map<std::string, T> items;
    for (auto& [name, item] : *value.AsRecord())
      if (!Conversion<T>::From(item, items[name], lookup)) return false;
    to = std::move(items);
    return true;
  }
  static std::string Name() { return "a record, each " + Conversion<T>::Name(); }
};

template <class T>
struct Conversion<std::optional<T>> {
  static Value To(const std::optional<T>& v) { return v ? Conversion<T>::To(*v) : Value(); }
  static bool From(const Value& value, std::optional<T>& to, const Lookup* lookup) {
    if (value.IsNone()) {
      to.reset();
      return true;
    }
    // `emplace` starts from a fresh `T`, so nothing of an earlier value remains in parts that the
    // conversion doesn't set.
    return Conversion<T>::From(value, to.emplace(), lookup);
  }
  static std::string Name() { return Conversion<T>::Name(); }
};

template <class R, class... A>
struct Conversion<std::function<R(A...)>> {
  using Function = std::function<R(A...)>;
  static Value To(const Function& v) {
    // An empty function becomes an empty `Value`, because calling it would throw.
    if (!v) return {};
    return Value::Function([v](std::span<const Value> arguments) -> Value {
      // Uses decayed types, because a parameter such as `const std::string&` needs a variable to
      // refer to during the call.
      std::tuple<std::decay_t<A>...> converted;
      // With too few arguments the function isn't called and the answer is an empty `Value`; extra
      // arguments are ignored.
      if (arguments.size() < sizeof...(A)) return {};
      auto read = [&]<size_t... I>(std::index_sequence<I...>) {
        // Converts the arguments in order and stops at the first that fails; the function isn't
        // called then. With the null lookup, no argument is adapted.
        return (Conversion<std::decay_t<A>>::From(arguments[I], std::get<I>(converted), nullptr) && ...);
      };
      if (!read(std::index_sequence_for<A...>())) return {};
      if constexpr (std::is_void_v<R>) {
        std::apply(v, converted);
        return Value();
      } else return Conversion<std::decay_t<R>>::To(std::apply(v, converted));
    });
  }
  static bool From(const Value& value, Function& to, const Lookup*) {
    if (value.IsNone()) {
      to = nullptr;
      return true;
    }
    if (!value.AsFunction()) return false;
    to = [call = *value.AsFunction()](A... a) -> R {
      std::vector<Value> arguments{Conversion<std::decay_t<A>>::To(a)...};
      Value answer = call(arguments);
      if constexpr (!std::is_void_v<R>) {
        std::decay_t<R> result{};
        // If the answer doesn't convert, `result` keeps its initial value: a function that returns
        // bool gives false when the answer is a text.
        Conversion<std::decay_t<R>>::From(answer, result, nullptr);
        return result;
      }
    };
    return true;
  }
  static std::string Name() { return "a function"; }
};

}  // namespace sprout

// Makes one entry of `All`, for example {"Horizontal", Self::Horizontal}. The alias `Self` stands
// for the enumeration, because the macro receives only the name.
#define SPROUT_ENUM_ITEM(name) {#name, Self::name},
// Specialises `EnumNames`, so it belongs in the namespace `sprout`, before the first conversion of
// the enumeration. The caller writes the final semicolon.
#define DESCRIBE_ENUM(Enum, ...)                                                          \
  template <>                                                                             \
  struct EnumNames<Enum> {                                                                \
    using Self = Enum;                                                                    \
    static constexpr bool Known = true;                                                   \
    static constexpr EnumName<Enum> All[] = {SPROUT_EACH(SPROUT_ENUM_ITEM, __VA_ARGS__)}; \
  }
