/*
 * Implements the variant Value and its ordered Record. Records search their entries one by one and
 * keep names unique, both when built from a list and when extended by operator[]. Reading a Value
 * as the wrong kind gives null or an empty value instead of an exception.
 */
#include "engine/core/Value.h"

#include "engine/core/Resource.h"

#include <charconv>

namespace sprout {

// These are defined here because the header completes Entry only after Value, which itself
// contains a Record.
Record::Record() = default;
Record::Record(const Record&) = default;
Record::Record(Record&&) noexcept = default;
Record& Record::operator=(const Record&) = default;
Record& Record::operator=(Record&&) noexcept = default;
Record::~Record() = default;
// A repeated name keeps its first place but gets the last value: a=1, b=2, a=3 becomes a=3, b=2.
Record::Record(std::vector<Entry> given) : entries(std::move(given)) {
  // Small records get no index of their names, because comparing all names is quicker.
  constexpr size_t Few = 16;
  std::unordered_map<std::string_view, size_t> places;
  auto firstOf = [&](size_t i) {
    // The keys are views of the entries' names, so no name may move while this map is in use. The
    // loop below moves only values.
    if (entries.size() > Few) return places.try_emplace(entries[i].name, i).first->second;
    size_t first = 0;
    while (entries[first].name != entries[i].name) ++first;
    return first;
  };
  // Indices are added in ascending order, which the binary search needs.
  std::vector<size_t> replaced;
  for (size_t i = 0; i < entries.size(); ++i) {
    size_t first = firstOf(i);
    if (first == i) continue;
    entries[first].value = std::move(entries[i].value);
    replaced.push_back(i);
  }
  if (replaced.empty()) return;
  std::erase_if(entries,
                [&, i = size_t(0)](auto&) mutable { return std::ranges::binary_search(replaced, i++); });
}

const Value* Record::Find(std::string_view name) const {
  for (auto& entry : entries)
    if (entry.name == name) return &entry.value;
  return nullptr;
}
Value* Record::Find(std::string_view name) { return const_cast<Value*>(std::as_const(*this).Find(name)); }
Value& Record::operator[](std::string_view name) {
  if (Value* found = Find(name)) return *found;
  // Adding an entry can move the others, so references and pointers to values obtained earlier may
  // become invalid.
  return entries.emplace_back(std::string(name), Value()).value;
}
bool Record::Remove(std::string_view name) {
  return std::erase_if(entries, [&](auto& entry) { return entry.name == name; }) > 0;
}
bool Record::operator==(const Record& other) const { return entries == other.entries; }

// Writes the float with the fewest digits that identify it and reads them as a double: 0.3f gives
// "0.3" and then 0.3, while plain widening gives about 0.3000000119. If the result doesn't narrow
// to the same float, the plainly widened number is used.
static double Shortest(float number) {
  if (number == std::trunc(number) || !std::isfinite(number)) return number;
  char digits[32];
  double shortest = number;
  auto end = std::to_chars(digits, std::end(digits), number).ptr;
  std::from_chars(digits, end, shortest);
  return static_cast<float>(shortest) == number ? shortest : number;
}
Value::Value(float v) : held(Shortest(v)) {}

std::optional<double> Value::AsNumber() const {
  if (auto* whole = AsInt()) return static_cast<double>(*whole);
  if (auto* number = std::get_if<double>(&held)) return *number;
  return std::nullopt;
}
Entity* Value::AsEntity() const {
  auto* entity = std::get_if<Ref<Entity>>(&held);
  return entity ? entity->get() : nullptr;
}
std::shared_ptr<Resource> Value::AsResource() const {
  auto* resource = std::get_if<std::shared_ptr<Resource>>(&held);
  return resource ? *resource : nullptr;
}
const Value::Function* Value::AsFunction() const {
  auto* function = std::get_if<std::shared_ptr<Function>>(&held);
  return function ? function->get() : nullptr;
}

// Shared result for failed lookups. Since it is a Value too, chains such as value["a"]["b"] work
// even if "a" is missing.
static const Value none;
const Value& Value::operator[](std::string_view name) const {
  const Record* record = AsRecord();
  const Value* found = record ? record->Find(name) : nullptr;
  return found ? *found : none;
}
const Value& Value::operator[](size_t index) const {
  const List* list = AsList();
  return list && index < list->size() ? (*list)[index] : none;
}
// An integer equals a floating-point number of the same value, so 2 equals 2.0, also inside lists
// and records. Resources and functions are equal only if they share the same object.
bool Value::operator==(const Value& other) const {
  if (kind() != other.kind()) return IsNumeric() && other.IsNumeric() && AsNumber() == other.AsNumber();
  if (kind() == Kind::Entity) return AsEntity() == other.AsEntity();
  return held == other.held;
}

std::string_view NameOf(Value::Kind kind) {
  // The order must match Kind, which in turn must match the alternatives of the variant, because
  // kind() casts its index.
  static constexpr std::string_view Names[] = {"nothing",    "a yes or no", "a whole number", "a number",
                                               "a text",     "a list",      "a record",       "an object",
                                               "a resource", "a function"};
  return Names[static_cast<int>(kind)];
}

}  // namespace sprout
