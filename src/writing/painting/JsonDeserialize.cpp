/*
 * Turns chosen members of a JSON object into flat tables and looks values up by name. Read parses
 * the text and passes each member to SelectDictionary, which checks its type and files it; a
 * single misfit makes the whole reading fail. PixelDatas::Read uses this to gather all x and all y
 * values and joins them again by position.
 */
#include "writing/painting/JsonDeserialize.h"

#include <charconv>

#include "engine/core/Json.h"
#include "engine/core/Log.h"

namespace sprout {
namespace {

Error Unreadable(std::string detail) { return {"无法打开", std::move(detail)}; }

// A released table and an unknown name both give null.
const Value* Find(const std::optional<std::vector<Record::Entry>>& table, const std::string& key) {
  if (!table) return nullptr;
  auto found = std::ranges::find(*table, key, &Record::Entry::name);
  return found == table->end() ? nullptr : &found->value;
}

std::optional<int> WholeNumber(const Value& value) {
  // Refuses integers that don't fit an int instead of cutting them off.
  if (auto* whole = value.AsInt())
    return std::in_range<int>(*whole) ? std::optional(int(*whole)) : std::nullopt;
  std::string text = PlainText(value);
  int number = 0;
  auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
  // The text must be used up to its end: "12" gives 12, while "12px" and "1.5" give nothing.
  return error == std::errc() && end == text.data() + text.size() ? std::optional(number) : std::nullopt;
}

}  // namespace

Result<JsonDeserialize> JsonDeserialize::Read(std::string_view json, const std::vector<std::string>& level,
                                              const std::vector<Kind>& type) {
  auto parsed = ParseJson(json);
  if (!parsed) return parsed.error();
  const Record* data = parsed->AsRecord();
  if (!data) return Unreadable("it is no object");
  if (type.size() < level.size()) return Unreadable("a member has no type");
  JsonDeserialize reader;
  for (size_t i = 0; i < level.size(); ++i) {
    const Value* value = data->Find(level[i]);
    // A name asked for twice is refused, because a lookup by name would return only the first
    // entry.
    if (!value || std::ranges::count(level, level[i]) > 1 ||
        !reader.SelectDictionary(type[i], level[i], *value))
      return Unreadable(fmt::format("\"{}\" is missing, asked for twice or of another type", level[i]));
  }
  reader.AutoDispose();
  return reader;
}

bool JsonDeserialize::SelectDictionary(Kind type, const std::string& key, const Value& value) {
  auto add = [&](Table& table, Value entry, bool fits) {
    if (fits) table->push_back({key, std::move(entry)});
    return fits;
  };
  // Any value passes as text; the other kinds must match.
  if (type == Kind::String) return add(Str, PlainText(value), true);
  if (type == Kind::Integer) return add(Integer, value, value.AsInt());
  if (type == Kind::Float) return add(Float, value.AsNumber().value_or(0), value.IsNumeric());
  if (type == Kind::Bool) return add(Bool, value, value.AsBool());
  if (!value.AsList()) return false;
  // The growth of the table is the list's number of fields: two pixels with x and y add 4, and
  // Count returns 4 / 2 = 2.
  size_t before = list_value->size();
  for (const Value& element : *value.AsList()) {
    // Fields of earlier elements may already be stored here, but Read then drops the whole reader.
    if (!element.AsRecord()) return false;
    list_value->insert(list_value->end(), element.AsRecord()->begin(), element.AsRecord()->end());
  }
  return add(pairs, list_value->size() - before, true);
}

void JsonDeserialize::AutoDispose() {
  for (Table* table : {&Str, &Integer, &Float, &Bool, &list_value, &pairs})
    if (*table && (*table)->empty()) return table->reset();
}

void JsonDeserialize::Dispose() {
  for (Table* table : {&Str, &Integer, &Float, &Bool, &list_value, &pairs}) table->reset();
}

Result<int> JsonDeserialize::Count(const std::string& mark) const {
  if (const Value* fields = Find(pairs, mark)) return int(*fields->AsInt() / 2);
  return Unreadable("there is no list " + mark);
}

Result<std::string> JsonDeserialize::GetString(const std::string& key) const {
  // Str holds only results of PlainText, so the value is a text.
  if (const Value* text = Find(Str, key)) return *text->AsText();
  return Unreadable("there is no text " + key);
}

Result<std::vector<std::string>> JsonDeserialize::GetListToString(const std::string& mark) const {
  if (!list_value) return Unreadable("the lists are released");
  std::vector<std::string> texts;
  // A name that no element has gives an empty list and no error.
  for (auto& [name, value] : *list_value)
    if (name == mark) texts.push_back(PlainText(value));
  return texts;
}

Result<std::vector<int>> JsonDeserialize::GetListToInt(const std::string& mark) const {
  if (!list_value) return Unreadable("the lists are released");
  std::vector<int> numbers;
  for (auto& [name, value] : *list_value) {
    if (name != mark) continue;
    auto number = WholeNumber(value);
    // One bad value fails the call, because skipping it would shift the later numbers against the
    // other coordinate.
    if (!number) return Unreadable(fmt::format("{} is no whole number", PlainText(value)));
    numbers.push_back(*number);
  }
  return numbers;
}

void JsonDeserialize::DebugAll() const {
  const std::pair<const char*, const Table&> tables[]{
      {"String", Str}, {"Integer", Integer}, {"Float", Float}, {"list_value", list_value}};
  for (auto& [title, table] : tables) {
    if (!table) continue;
    LogInfo("----------------------***{}***----------------------", title);
    int number = 0;
    for (auto& [name, value] : *table) {
      // Names repeat in this table, so a running number tells them apart: x.1, y.2, x.3.
      std::string key = &table == &list_value ? fmt::format("{}.{}", name, ++number) : name;
      LogInfo("*+-{}-+*----*+-{}-+*", key, PlainText(value));
    }
  }
}

Result<PixelDatas> PixelDatas::Read(std::string_view json) {
  auto reader = JsonDeserialize::Read(json, {"matrix"}, {JsonDeserializeType::Type::List});
  if (!reader) return reader.error();
  auto xs = reader->GetListToInt("x"), ys = reader->GetListToInt("y");
  if (!xs) return xs.error();
  if (!ys) return ys.error();
  size_t count = *reader->Count("matrix");
  // Two elements with only x make 2 fields and a count of 1, but no y, so they are refused here.
  if (xs->size() < count || ys->size() < count) return Unreadable("a pixel is not made of x and y");
  PixelDatas pixels;
  for (size_t i = 0; i < count; ++i) pixels.matrix.push_back({(*xs)[i], (*ys)[i]});
  return pixels;
}

}  // namespace sprout
