#pragma once
// Calls methods and accesses fields of objects by name, for classes that are listed with DESCRIBE. Throws an
// exception for unknown names, missing objects and values of the wrong type.
#include "engine/core/World.h"
#include "platform/Delays.h"
#include "platform/Singleton.h"

namespace sprout {

template <class T>
class TValues;

class DelegateExtension : public Singleton<DelegateExtension> {
 public:
  using Arguments = std::span<const Value>;
  DelegateExtension() { DestroyDelegate::CreateDelegate(DestoryInstance); }
  static DelegateExtension& Instance() { return getInstance(); }
  static DelegateExtension& reference() { return getInstance(); }

  void InvokePrivateMethod(Entity& sender, const std::string& methodName, Arguments param = {});
  // Calls a method of the scene's first component of the class `className`. Each call searches for the
  // component again.
  void InvokePrivateMethod(const std::string& className, const std::string& methodName, Arguments param = {});
  template <class T>
  void InvokePrivateMethod(const std::string& methodName, Arguments param = {}) {
    const auto first = [] { return Ref<Entity>(FindFirst<T>()); };
    Invoke(TextOf(*first()), first, methodName, param);
  }

  template <class T>
  T GetValue(Entity& sender, const std::string& fieldName) {
    T result{};
    const Value value = Accessors(sender, fieldName).get();
    if (!value.IsNone() && !Conversion<T>::From(value, result, nullptr))
      throw std::invalid_argument(fieldName + " is not " + Conversion<T>::Name());
    return result;
  }
  template <class T>
  void GetValue(Entity& sender, const std::string& fieldName, T& result) {
    result = GetValue<T>(sender, fieldName);
  }
  template <class T>
  void SetValue(Entity& sender, const std::string& fieldName, const T& param) {
    Accessors(sender, fieldName).set(Conversion<T>::To(param));
  }
  // Reads or writes a field, for example: field_value<int>(game)["step"] = 2;
  template <class T = Value>
  TValues<T>& field_value(Entity& sender) {
    TValues<T>::value().SetSender(sender);
    return TValues<T>::value();
  }

 private:
  struct ParamArgs {
    std::function<Value()> get;
    std::function<void(const Value&)> set;
  };
  static std::string TextOf(Entity& entity);
  void Invoke(const std::string& targetText, std::function<Ref<Entity>()> target,
              const std::string& methodName, Arguments param);
  const ParamArgs& Accessors(Entity& sender, const std::string& fieldName);

  std::map<std::string, std::function<void(Arguments)>> methodTree;
  std::map<std::string, ParamArgs> valueTree;
};

// Gives access to an object's fields by name; see DelegateExtension::field_value.
template <class T>
class TValues : public Singleton<TValues<T>> {
 public:
  struct Member {
    Entity& sender;
    std::string name;
    operator T() const { return DelegateExtension::Instance().GetValue<T>(sender, name); }
    void operator=(const T& to) const { DelegateExtension::Instance().SetValue<T>(sender, name, to); }
  };
  TValues() { DestroyDelegate::CreateDelegate(TValues::DestoryInstance); }
  static TValues& value() { return TValues::getInstance(); }
  Member operator[](std::string name) const { return {*_sender, std::move(name)}; }

 private:
  friend class DelegateExtension;
  void SetSender(Entity& sender) { _sender = &sender; }
  Ref<Entity> _sender;
};

}  // namespace sprout
