/*
 * Finds described methods and fields by name and stores a function for each, so that the search is
 * done once for each key. A key is text made of the target and the member's name. Invoke gathers
 * all methods of that name at the first call and picks the fitting one at every call, while
 * Accessors builds a pair of functions to read and write a field.
 */
#include "math/quizzes/game/DelegateExtension.h"

namespace sprout {

static std::string KeyOf(const std::string& target, const std::string& member) {
  return " ~" + target + "__private__" + member;
}

std::string DelegateExtension::TextOf(Entity& entity) {
  const Type* type = Type::Of(entity);
  // Classes without a description fall back to the compiler's name for them.
  const std::string name = type ? type->name : typeid(entity).name();
  auto* component = dynamic_cast<Component*>(&entity);
  // A ButtonIron on an object named "ok" gives "ok (ButtonIron)".
  return component ? fmt::format("{} ({})", component->object->Name(), name) : name;
}

void DelegateExtension::InvokePrivateMethod(Entity& sender, const std::string& methodName, Arguments param) {
  Invoke(TextOf(sender), [target = Ref<Entity>(&sender)] { return target; }, methodName, param);
}

void DelegateExtension::InvokePrivateMethod(const std::string& className, const std::string& methodName,
                                            Arguments param) {
  // Runs again at each call, so the stored function finds the present component even after an
  // earlier one is gone.
  const auto first = [className]() -> Ref<Entity> {
    for (Component* component : AllComponents())
      if (const Type* type = Type::Of(*component); type && type->Is(className)) return component;
    return nullptr;
  };
  Invoke(className, first, methodName, param);
}

void DelegateExtension::Invoke(const std::string& targetText, std::function<Ref<Entity>()> target,
                               const std::string& methodName, Arguments param) {
  const std::string key = KeyOf(targetText, methodName);
  if (!methodTree.contains(key)) {
    LogInfo("add:{}", key);
    std::vector<std::pair<const Type*, const Type::Method*>> overloads;
    // Goes from the object's own class up to its bases, so a derived class's method is tried
    // before a base's method of the same name.
    for (const Type* type = Type::Of(*target()); type; type = type->base)
      for (const Type::Method& method : type->methods)
        if (method.name == methodName) overloads.emplace_back(type, &method);
    methodTree[key] = [=](Arguments arguments) {
      Entity& self = *target();
      Value answer;
      for (auto [type, method] : overloads)
        if (method->arguments == arguments.size() && method->call(type->self(&self), arguments, answer))
          return;
      throw std::invalid_argument("there is no method for " + key);
    };
  }
  // Calls a copy of the stored function, since the call can end the scene, which clears the table of
  // functions.
  const auto call = methodTree[key];
  call(param);
}

const DelegateExtension::ParamArgs& DelegateExtension::Accessors(Entity& sender,
                                                                 const std::string& fieldName) {
  const std::string key = KeyOf(TextOf(sender), fieldName);
  // The returned reference stays valid while other fields are added, because std::map doesn't move
  // its entries.
  if (valueTree.contains(key)) return valueTree[key];
  LogInfo("add:{}", key);
  const Type* type = Type::Of(sender);
  // An unknown field isn't reported here but when it is read or written, and the failing accessors
  // are stored as well.
  const bool isKnown = type && type->FindField(fieldName);
  const Ref<Entity> target(&sender);
  const auto get = [=] {
    if (!isKnown) throw std::invalid_argument("there is no field for " + key);
    return GetField(*target, fieldName);
  };
  const auto set = [=](const Value& value) {
    if (!SetField(*target, fieldName, value)) throw std::invalid_argument("cannot write " + key);
  };
  return valueTree[key] = {get, set};
}

}  // namespace sprout
