#pragma once
// Reflection: describes the fields and methods of a type by name. Scene files, event bindings, tweens,
// results of platform calls, JSON records, database tables and scripts use these descriptions:
//
//   class ConfirmBox : public Component {   // header
//     …
//     DESCRIBED;                            // only needed for private members
//     Ref<Text> message;
//   };
//
//   DESCRIBE(ConfirmBox, Field(message),  // source
//            Method(Show, void(std::string), void(std::string, Action)));
//
// Overloaded methods need a list of their signatures. DESCRIBE also accepts Base(Class), Order(n) for the
// execution order, Field(member, other_name) and Alias(OtherTypeName). Static functions and variables are
// listed as Function(name) and Global(variable). Namespaces are described alike:
//
//   DESCRIBE_NAMESPACE(Paths, Function(Join), Function(Name));
#include <concepts>
#include <string>
#include <string_view>
#include <tuple>
#include <typeindex>
#include <vector>

#include "engine/core/Convert.h"
#include "engine/core/Event.h"
#include "engine/core/Value.h"

namespace sprout {

class Type {
 public:
  struct Field {
    std::string name;
    size_t offset;
    Value (*get)(const void* field);
    bool (*set)(void* field, const Value& value, const Lookup* lookup);
    EventBase* (*event)(void* field);  // returns the field's content if it is an event, or else null
    std::string (*kind)();  // the field's type for error messages, such as "a text" or "a reference to Text"
  };
  struct Method {
    std::string name;
    size_t arguments;
    // Calls the method. Returns false if the arguments don't match its parameters.
    bool (*call)(void* self, std::span<const Value> arguments, Value& answer);
  };
  struct Global {
    std::string name;
    Value (*get)();
    bool (*set)(const Value& value);  // a function that sets the variable; null for constants
  };

  std::string name;
  std::type_index index = typeid(void);
  const Type* base = nullptr;
  int order = 0;
  std::vector<Field> fields;  // the fields in the order of DESCRIBE, without those of the base type
  std::vector<Method> methods;
  std::vector<Method> functions;  // static functions, which need no object
  std::vector<Global> globals;
  Entity* (*create)() = nullptr;
  // Converts a pointer to an entity to a pointer to the described type. Returns null if the entity has
  // another type.
  void* (*self)(Entity*) = nullptr;

  static const Type* Find(std::string_view name);
  static const Type* Of(std::type_index index);
  static const Type* Of(const Entity& entity) { return Of(typeid(entity)); }
  static std::vector<const Type*> All();

  const Field* FindField(std::string_view field) const;  // finds a field of this type or its base types
  bool HasMethod(std::string_view method) const;
  // True if this type or one of its base types has the name or alias.
  bool Is(std::string_view typeName) const;

  // Functions with which the macro DESCRIBE registers types, fields and methods.
  template <class Self, class T>
  void AddField(const char* name, T Self::* member);
  template <class Call, class Self, class... Signatures>
  void AddMethods(const char* name);
  template <class Call, class... Signatures>
  void AddFunctions(const char* name);
  template <class Place>
  void AddGlobal(const char* name);
  static Type& Register(const char* name, std::type_index index);
  // The description of Component, which is the base of all components that name no other base.
  static const Type* OfAllComponents();
  static void AddAlias(const char* name, const Type& type);
};

// Functions that get, set and list the fields and methods of an entity by name, including those of its base
// types.
bool SetField(Entity& entity, std::string_view field, const Value& value, const Lookup* lookup = nullptr);
Value GetField(Entity& entity, std::string_view field);
EventBase* FindEvent(Entity& entity, std::string_view field);
// Calls the first overload that accepts the arguments. The result is empty if no method matches. Exceptions
// are passed on.
std::optional<Value> CallMethod(Entity& entity, std::string_view method, std::span<const Value> arguments);
inline std::optional<Value> CallMethod(Entity& entity, std::string_view method,
                                       std::initializer_list<Value> arguments = {}) {
  return CallMethod(entity, method, std::span(arguments.begin(), arguments.size()));
}

// Calls a static function of a type, or a function of a namespace, by its name.
std::optional<Value> CallFunction(const Type& type, std::string_view name, std::span<const Value> arguments);

// Converts C++ records to `Value`s and back, by the fields that DESCRIBE lists. Unknown members are ignored,
// and missing ones keep their defaults.
Value RecordToValue(const Type& type, const void* record);
bool RecordFromValue(const Type& type, const Value& value, void* record, const Lookup* lookup);

template <class T>
struct Description;

// Everything below implements the macro DESCRIBE.

// True for Object and Component, which scene files can't create by name.
template <class T>
constexpr bool IsBasic = std::same_as<T, Object> || std::same_as<T, Component>;

template <class T>
bool AddType(const char* name) {
  Type& type = Type::Register(name, typeid(T));
  if constexpr (std::derived_from<T, Entity>) {
    type.self = [](Entity* entity) -> void* { return dynamic_cast<T*>(entity); };
    if constexpr (std::default_initializable<T> && !std::is_abstract_v<T> && !IsBasic<T>)
      type.create = []() -> Entity* { return new T; };
  }
  if constexpr (std::derived_from<T, Component> && !IsBasic<T>) type.base = Type::OfAllComponents();
  Description<T>::Fill(type);
  return true;
}

template <class Self, class T>
void Type::AddField(const char* name, T Self::* member) {
  Field field{name,    reinterpret_cast<size_t>(&(reinterpret_cast<Self*>(4096)->*member)) - 4096,
              nullptr, nullptr,
              nullptr, nullptr};
  if constexpr (std::derived_from<T, EventBase>) {
    field.event = [](void* field) -> EventBase* { return static_cast<T*>(field); };
    field.kind = []() -> std::string { return "an event"; };
    field.get = [](const void*) { return Value(); };
    field.set = [](void* field, const Value& value, const Lookup*) {
      if (!value.AsFunction()) return false;
      static_cast<T*>(field)->Clear();
      static_cast<T*>(field)->Bind(
          [call = *value.AsFunction()](std::span<const Value> arguments) { call(arguments); });
      return true;
    };
  } else {
    field.get = [](const void* field) { return Conversion<T>::To(*static_cast<const T*>(field)); };
    field.set = [](void* field, const Value& value, const Lookup* lookup) {
      return Conversion<T>::From(value, *static_cast<T*>(field), lookup);
    };
    field.kind = [] { return Conversion<T>::Name(); };
  }
  fields.push_back(std::move(field));
}

template <class T>
struct MethodType;
template <class C, class R, class... A>
struct MethodType<R (C::*)(A...)> {
  using type = R(A...);
};
template <class C, class R, class... A>
struct MethodType<R (C::*)(A...) const> {
  using type = R(A...);
};
template <class R, class... A>
struct MethodType<R (*)(A...)> {
  using type = R(A...);
};

// A tuple that compiles several times faster than std::tuple.
template <size_t I, class T>
struct Argument {
  T value = T();
};
template <class... Each>
struct ArgumentList : Each... {};
template <size_t I, class T>
T& ArgumentAt(Argument<I, T>& argument) {
  return argument.value;
}

template <class Call, class Self, class Signature>
struct Caller;
template <class Call, class Self, class R, class... A>
struct Caller<Call, Self, R(A...)> {
  static constexpr size_t Count = sizeof...(A);
  static bool Run(void* self, std::span<const Value> arguments, Value& answer) {
    return With(*static_cast<Self*>(self), arguments.data(), answer, std::index_sequence_for<A...>());
  }
  template <size_t... I>
  static bool With(Self& target, [[maybe_unused]] const Value* arguments, Value& answer,
                   std::index_sequence<I...>) {
    [[maybe_unused]] ArgumentList<Argument<I, std::decay_t<A>>...> all{};
    if (!(Conversion<std::decay_t<A>>::From(arguments[I], ArgumentAt<I>(all), nullptr) && ...)) return false;
    if constexpr (std::is_void_v<R>) Call()(target, static_cast<A>(ArgumentAt<I>(all))...);
    else answer = Conversion<std::decay_t<R>>::To(Call()(target, static_cast<A>(ArgumentAt<I>(all))...));
    return true;
  }
};

template <class Call, class Self, class... Signatures>
void Type::AddMethods(const char* name) {
  (methods.push_back({name, Caller<Call, Self, Signatures>::Count, &Caller<Call, Self, Signatures>::Run}),
   ...);
}

struct Nothing {};
template <class Call, class... Signatures>
void Type::AddFunctions(const char* name) {
  (functions.push_back(
       {name, Caller<Call, Nothing, Signatures>::Count, &Caller<Call, Nothing, Signatures>::Run}),
   ...);
}
template <class Place>
void Type::AddGlobal(const char* name) {
  using T = std::remove_reference_t<decltype(Place()())>;
  Global global{name, [] { return Conversion<std::remove_const_t<T>>::To(Place()()); }, nullptr};
  if constexpr (!std::is_const_v<T>)
    global.set = [](const Value& value) { return Conversion<T>::From(value, Place()(), nullptr); };
  globals.push_back(std::move(global));
}

}  // namespace sprout

#define SPROUT_JOIN2(a, b) a##b
#define SPROUT_JOIN(a, b) SPROUT_JOIN2(a, b)
#define SPROUT_AGAIN ()
#define SPROUT_EXPAND(...) SPROUT_EXPAND3(SPROUT_EXPAND3(SPROUT_EXPAND3(SPROUT_EXPAND3(__VA_ARGS__))))
#define SPROUT_EXPAND3(...) SPROUT_EXPAND2(SPROUT_EXPAND2(SPROUT_EXPAND2(SPROUT_EXPAND2(__VA_ARGS__))))
#define SPROUT_EXPAND2(...) SPROUT_EXPAND1(SPROUT_EXPAND1(SPROUT_EXPAND1(SPROUT_EXPAND1(__VA_ARGS__))))
#define SPROUT_EXPAND1(...) __VA_ARGS__
#define SPROUT_EACH(macro, ...) __VA_OPT__(SPROUT_EXPAND(SPROUT_EACH_STEP(macro, __VA_ARGS__)))
#define SPROUT_EACH_STEP(macro, first, ...) \
  macro(first) __VA_OPT__(SPROUT_EACH_AGAIN SPROUT_AGAIN(macro, __VA_ARGS__))
#define SPROUT_EACH_AGAIN() SPROUT_EACH_STEP

#define SPROUT_ITEM(item) SPROUT_##item
#define SPROUT_Field(member, ...) \
  type.AddField<Self>(SPROUT_FIELD_NAME(member __VA_OPT__(, ) __VA_ARGS__), &Self::member);
#define SPROUT_FIELD_NAME(member, ...) SPROUT_FIELD_NAME2(__VA_ARGS__ __VA_OPT__(, ) member, )
#define SPROUT_FIELD_NAME2(first, ...) #first
#define SPROUT_Method(method, ...)                              \
  {                                                             \
    auto call = [](Self& self, auto&&... a) -> decltype(auto) { \
      return self.method(std::forward<decltype(a)>(a)...);      \
    };                                                          \
    SPROUT_METHOD_TYPES(method, __VA_ARGS__)                    \
  }
#define SPROUT_METHOD_TYPES(method, ...)                                                        \
  type.AddMethods<decltype(call), Self __VA_OPT__(, ) __VA_ARGS__ SPROUT_UNLESS(__VA_OPT__(1))( \
                                      , MethodType<decltype(&Self::method)>::type)>(#method);
#define SPROUT_UNLESS(any) SPROUT_UNLESS2(any)
#define SPROUT_UNLESS2(any) SPROUT_UNLESS_##any
#define SPROUT_UNLESS_(...) __VA_ARGS__
#define SPROUT_UNLESS_1(...)
#define SPROUT_Function(function, ...)                                                        \
  {                                                                                           \
    auto call = [](::sprout::Nothing&, auto&&... a) -> decltype(auto) {                       \
      return Self::function(std::forward<decltype(a)>(a)...);                                 \
    };                                                                                        \
    type.AddFunctions<decltype(call) __VA_OPT__(, ) __VA_ARGS__ SPROUT_UNLESS(__VA_OPT__(1))( \
        , MethodType<decltype(&Self::function)>::type)>(#function);                           \
  }
#define SPROUT_Global(variable)                            \
  {                                                        \
    auto place = []() -> auto& { return Self::variable; }; \
    type.AddGlobal<decltype(place)>(#variable);            \
  }
#define SPROUT_Base(Class) type.base = &::sprout::Type::Register(#Class, typeid(Class));
#define SPROUT_Order(number) type.order = number;
#define SPROUT_Alias(Name) ::sprout::Type::AddAlias(#Name, type);

#define DESCRIBED  \
  template <class> \
  friend struct ::sprout::Description
#define DESCRIBE(Class, ...)                                                                          \
  template <>                                                                                         \
  struct Description<Class> {                                                                         \
    using Self = Class;                                                                               \
    static void Fill([[maybe_unused]] ::sprout::Type& type) { SPROUT_EACH(SPROUT_ITEM, __VA_ARGS__) } \
  };                                                                                                  \
  [[maybe_unused]] static const bool SPROUT_JOIN(described, __COUNTER__) = AddType<Class>(#Class)
#define DESCRIBE_NAMESPACE(Name, ...)                         \
  struct Name##Names {};                                      \
  template <>                                                 \
  struct Description<Name##Names> {                           \
    static void Fill([[maybe_unused]] ::sprout::Type& type) { \
      namespace Self = Name;                                  \
      SPROUT_EACH(SPROUT_ITEM, __VA_ARGS__)                   \
    }                                                         \
  };                                                          \
  [[maybe_unused]] static const bool SPROUT_JOIN(described, __COUNTER__) = AddType<Name##Names>(#Name)
