/*
 * Registers one description per C++ type and uses it to read, write and call members by name.
 * Lookups on an entity start at its own type and follow the base pointers upward, so a derived
 * member hides a base member of the same name. The function pointers stored with each field or
 * method then convert between raw memory and Value.
 */
#include "engine/core/Type.h"

#include "engine/core/Object.h"

namespace sprout {
namespace {
// byIndex owns the descriptions, and unique_ptr keeps their addresses stable while the map grows,
// which the pointers in byName rely on.
struct Types {
  std::unordered_map<std::type_index, std::unique_ptr<Type>> byIndex;
  std::map<std::string, const Type*, std::less<>> byName;
};
Types& types() {
  // Created on first use, because static initializers of different source files run in no fixed
  // order. It is never deleted, so static destructors can still use it.
  static Types& all = *new Types;
  return all;
}

// Registers the name of a type. If two types have the same name, the program ends at once: this runs before
// main, when exceptions can't be caught and the log isn't open yet.
void AddName(const char* name, const Type& type) {
  const Type* known = types().byName.try_emplace(name, &type).first->second;
  if (known == &type) return;
  std::fprintf(stderr, "two types are named %s: %s and %s\n", name, known->index.name(), type.index.name());
  std::abort();
}
}  // namespace

// SPROUT_Base also calls this for a base class, possibly before that class runs its own DESCRIBE.
// The first call creates the entry, and later calls get the same object to fill.
Type& Type::Register(const char* name, std::type_index index) {
  auto& type = types().byIndex[index];
  if (!type) {
    type = std::make_unique<Type>();
    type->name = name;
    type->index = index;
    AddName(name, *type);
  }
  return *type;
}
void Type::AddAlias(const char* name, const Type& type) { AddName(name, type); }

const Type* Type::Find(std::string_view name) {
  auto found = types().byName.find(name);
  return found == types().byName.end() ? nullptr : found->second;
}
const Type* Type::Of(std::type_index index) {
  auto found = types().byIndex.find(index);
  return found == types().byIndex.end() ? nullptr : found->second.get();
}
std::vector<const Type*> Type::All() {
  std::vector<const Type*> all;
  // Aliases are in byName too. Accepting just the entry under the type's own name lists each type
  // once, sorted by name.
  for (auto& [name, type] : types().byName)
    if (type->name == name) all.push_back(type);
  return all;
}

const Type::Field* Type::FindField(std::string_view field) const {
  for (const Type* type = this; type; type = type->base)
    for (auto& known : type->fields)
      if (known.name == field) return &known;
  return nullptr;
}
bool Type::HasMethod(std::string_view method) const {
  for (const Type* type = this; type; type = type->base)
    for (auto& known : type->methods)
      if (known.name == method) return true;
  return false;
}

bool Type::Is(std::string_view typeName) const {
  // Comparing descriptions instead of names makes aliases work. An unknown name gives null, which
  // no type in the loop equals.
  const Type* wanted = Find(typeName);
  for (const Type* type = this; type; type = type->base)
    if (type == wanted) return true;
  return false;
}

// Finds a field of an entity and the field's address. Its offset counts from the beginning of the type that
// declares it.
static std::pair<const Type::Field*, char*> Locate(Entity& entity, std::string_view name) {
  // An entity whose exact type isn't registered yields nothing here, even if its base types are
  // registered.
  for (const Type* type = Type::Of(entity); type; type = type->base)
    for (auto& field : type->fields)
      if (field.name == name) return {&field, static_cast<char*>(type->self(&entity)) + field.offset};
  return {};
}

bool SetField(Entity& entity, std::string_view name, const Value& value, const Lookup* lookup) {
  auto [field, place] = Locate(entity, name);
  if (!field || !field->set(place, value, lookup)) return false;
  entity.FieldsChanged();
  return true;
}
Value GetField(Entity& entity, std::string_view name) {
  auto [field, place] = Locate(entity, name);
  return field ? field->get(place) : Value();
}
EventBase* FindEvent(Entity& entity, std::string_view name) {
  auto [field, place] = Locate(entity, name);
  return field && field->event ? field->event(place) : nullptr;
}

std::optional<Value> CallMethod(Entity& entity, std::string_view name, std::span<const Value> arguments) {
  for (const Type* type = Type::Of(entity); type; type = type->base)
    for (auto& method : type->methods) {
      Value answer;
      // The count must be compared first, because the call reads the arguments without a bounds
      // check. If a conversion fails, the call returns false before the method runs, so the next
      // overload can be tried.
      if (method.name == name && method.arguments == arguments.size() &&
          method.call(type->self(&entity), arguments, answer))
        return answer;
    }
  auto* component = dynamic_cast<Component*>(&entity);
  return component ? component->CallOther(name, arguments) : std::nullopt;
}

std::optional<Value> CallFunction(const Type& type, std::string_view name, std::span<const Value> arguments) {
  Nothing nothing;
  for (auto& function : type.functions) {
    Value answer;
    if (function.name == name && function.arguments == arguments.size() &&
        function.call(&nothing, arguments, answer))
      return answer;
  }
  return std::nullopt;
}

Value RecordToValue(const Type& type, const void* record) {
  std::vector<Record::Entry> entries;
  auto add = [&](auto& self, const Type& part) -> void {  // lists the fields of the base type first
    if (part.base) self(self, *part.base);
    for (auto& field : part.fields)
      if (field.get)
        entries.push_back({field.name, field.get(static_cast<const char*>(record) + field.offset)});
  };
  add(add, type);
  // The constructor merges equal names: a field that hides one of the base type takes the base
  // field's place but keeps its own value.
  return Record(std::move(entries));
}
// Returns false only if the value is no record. Members that are unknown or don't fit don't stop
// the loop, and they are reported only if there is a lookup.
bool RecordFromValue(const Type& type, const Value& value, void* record, const Lookup* lookup) {
  if (!value.AsRecord()) return false;
  for (auto& [name, item] : *value.AsRecord()) {
    const Type::Field* field = type.FindField(name);
    bool fits = field && field->set(static_cast<char*>(record) + field->offset, item, lookup);
    if (!lookup) continue;
    if (!field) lookup->Report(fmt::format("{} has no member \"{}\"", type.name, name));
    else if (!fits) lookup->Report(fmt::format("{} of {} must be {}", name, type.name, field->kind()));
  }
  return true;
}

}  // namespace sprout
