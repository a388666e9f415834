#include "engine/core/Convert.h"

#include "engine/core/Object.h"
#include "engine/core/Type.h"

namespace sprout {

Entity* FindEntity(const Value& value, const Lookup* lookup) {
  if (value.AsText()) return lookup ? lookup->FindObject(*value.AsText()) : nullptr;
  return value.AsEntity();
}
Entity* FindOnObject(Entity* entity, bool (*fits)(Entity*)) {
  auto* object = dynamic_cast<Object*>(entity);
  if (auto* component = dynamic_cast<Component*>(entity))
    return fits(component->object) ? component->object : nullptr;
  if (!object) return nullptr;
  for (auto& component : object->Components())
    if (fits(component.get())) return component.get();
  return nullptr;
}
std::shared_ptr<Resource> FindResource(const Value& value, const ResourceKind& kind) {
  return value.AsText() ? LoadResource(kind, *value.AsText()) : value.AsResource();
}

const Type* TypeAt(std::type_index index) { return Type::Of(index); }
std::string TypeNameAt(std::type_index index) {
  if (index == typeid(Object)) return "an object";
  const Type* type = Type::Of(index);
  return type ? type->name : index.name();
}

bool ReadNumbers(const Value& value, std::span<float> to) {
  if (auto number = value.AsNumber()) {
    std::fill(to.begin(), to.end(), static_cast<float>(*number));
    return true;
  }
  const Value::List* list = value.AsList();
  if (!list || list->size() != to.size()) return false;
  for (size_t i = 0; i < to.size(); ++i) {
    auto number = (*list)[i].AsNumber();
    if (!number) return false;
    to[i] = static_cast<float>(*number);
  }
  return true;
}

std::optional<Color> ParseColor(std::string_view text) {
  static const std::map<std::string_view, std::string_view> Names{
      {"white", "#FFFFFF"},  {"black", "#000000"},  {"red", "#FF0000"},    {"green", "#008000"},
      {"blue", "#0000FF"},   {"yellow", "#FFFF00"}, {"orange", "#FFA500"}, {"grey", "#808080"},
      {"gray", "#808080"},   {"purple", "#800080"}, {"brown", "#A52A2A"},  {"cyan", "#00FFFF"},
      {"clear", "#00000000"}};
  if (auto name = Names.find(text); name != Names.end()) text = name->second;
  if (text.empty() || text[0] != '#') return std::nullopt;
  text.remove_prefix(1);
  size_t digits = text.size() <= 4 ? 1 : 2, parts = text.size() / digits;
  if (parts < 3 || parts > 4 || text.size() % digits) return std::nullopt;
  float value[4] = {1, 1, 1, 1};
  for (size_t i = 0; i < parts; ++i) {
    int part = 0;
    for (char c : text.substr(i * digits, digits)) {
      int digit = c >= '0' && c <= '9'                 ? c - '0'
                  : (c | 32) >= 'a' && (c | 32) <= 'f' ? (c | 32) - 'a' + 10
                                                       : -1;
      if (digit < 0) return std::nullopt;
      part = part * 16 + digit;
    }
    value[i] = digits == 1 ? part / 15.f : part / 255.f;
  }
  return Color{value[0], value[1], value[2], value[3]};
}
std::string ColorText(Color color) {
  auto part = [](float v) { return static_cast<int>(std::lround(std::clamp(v, 0.f, 1.f) * 255)); };
  return fmt::format("#{:02X}{:02X}{:02X}{:02X}", part(color.r), part(color.g), part(color.b), part(color.a));
}

}  // namespace sprout
