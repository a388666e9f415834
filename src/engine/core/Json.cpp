#include "engine/core/Json.h"

#include <charconv>
#include <nlohmann/json.hpp>

namespace sprout {
namespace {
constexpr size_t DeepestNesting = 500;
// The greatest number of values in a JSON text. A value can be a few bytes of text, but takes at least 40
// bytes of memory.
constexpr size_t MostValues = 1 << 21;

// A SAX handler that builds a Value. Elements are collected on one stack until their list or record is
// complete.
class Builder : public nlohmann::json_sax<nlohmann::json> {
 public:
  std::string problem;

  Value TakeResult() { return std::move(waiting.front().value); }
  bool null() override { return Add({}); }
  bool boolean(bool value) override { return Add(value); }
  bool number_integer(int64_t value) override { return Add(value); }
  bool number_unsigned(uint64_t value) override {
    return value <= INT64_MAX ? Add(value) : Add(static_cast<double>(value));
  }
  bool number_float(double value, const std::string&) override { return Add(value); }
  bool string(std::string& value) override { return Add(std::move(value)); }
  bool binary(binary_t&) override { return false; }
  bool key(std::string& given) override {
    name = std::move(given);
    return true;
  }
  bool start_object(size_t) override { return Enter(); }
  bool start_array(size_t) override { return Enter(); }
  bool end_object() override {
    auto first = waiting.begin() + starts.back();
    Leave(Record(std::vector(std::move_iterator(first), std::move_iterator(waiting.end()))));
    return true;
  }
  bool end_array() override {
    Value::List list;
    list.reserve(waiting.size() - starts.back());
    for (size_t i = starts.back(); i < waiting.size(); ++i) list.push_back(std::move(waiting[i].value));
    Leave(std::move(list));
    return true;
  }
  bool parse_error(size_t, const std::string&, const nlohmann::json::exception& error) override {
    problem = error.what();
    problem.erase(0, problem.find("] ") + 2);  // removes the JSON library's error number from the message
    return false;
  }

 private:
  bool Add(Value value) {
    if (++values > MostValues) {
      problem = fmt::format("more than {} values", MostValues);
      return false;
    }
    waiting.emplace_back(std::exchange(name, {}), std::move(value));
    return true;
  }
  bool Enter() {
    if (starts.size() == DeepestNesting) {
      problem = fmt::format("more than {} levels deep", DeepestNesting);
      return false;
    }
    if (!Add({})) return false;
    starts.push_back(waiting.size());
    return true;
  }
  void Leave(Value complete) {
    waiting.resize(starts.back());
    waiting.back().value = std::move(complete);
    starts.pop_back();
  }
  std::vector<Record::Entry> waiting;
  std::vector<size_t> starts;
  std::string name;
  size_t values = 0;
};

class Writer {
 public:
  explicit Writer(bool indented) : indented(indented) {}
  std::string text;

  void Write(const Value& value) {
    if (auto* yes = value.AsBool()) text += *yes ? "true" : "false";
    else if (auto* whole = value.AsInt()) fmt::format_to(std::back_inserter(text), "{}", *whole);
    else if (auto number = value.AsNumber()) WriteNumber(*number);
    else if (auto* words = value.AsText()) WriteText(*words);
    else if (auto* list = value.AsList())
      WriteMembers('[', ']', *list, [&](const Value& item) { Write(item); });
    else if (auto* record = value.AsRecord())
      WriteMembers('{', '}', *record, [&](const Record::Entry& entry) {
        WriteText(entry.name);
        text += indented ? ": " : ":";
        Write(entry.value);
      });
    else text += "null";
  }

 private:
  // Entities, resources and functions can't be written as JSON. Records leave them out. In lists they become
  // null, so that the other elements keep their places.
  static bool IsLeftOut(const Value&) { return false; }
  static bool IsLeftOut(const Record::Entry& entry) { return entry.value.kind() >= Value::Kind::Entity; }

  void WriteMembers(char opening, char closing, const auto& members, auto writeOne) {
    text += opening;
    ++depth;
    bool first = true;
    for (auto& member : members) {
      if (IsLeftOut(member)) continue;
      if (!std::exchange(first, false)) text += ',';
      NewLine();
      writeOne(member);
    }
    --depth;
    if (!first) NewLine();
    text += closing;
  }
  void NewLine() {
    if (indented) text.append(1, '\n').append(2 * depth, ' ');
  }
  void WriteNumber(double number) {
    if (!std::isfinite(number)) {
      text += "null";
      return;
    }
    std::string digits = NumberText(number);
    text += digits;
    if (digits.find_first_of(".e") == std::string::npos)
      text += ".0";  // ".0" makes the parser read the number back as a floating-point number
  }
  void WriteText(const std::string& words) {
    // Other bytes than ASCII could be invalid UTF-8, which the JSON library replaces.
    bool isPlain =
        std::ranges::all_of(words, [](char c) { return c >= ' ' && c <= '~' && c != '"' && c != '\\'; });
    if (isPlain) text.append(1, '"').append(words).append(1, '"');
    else text += nlohmann::json(words).dump(-1, ' ', false, nlohmann::json::error_handler_t::replace);
  }

  bool indented;
  size_t depth = 0;
};

template <class T>
std::string ShortestText(T number) {
  T size = std::abs(number);
  bool isHandy = size == 0 || (size >= T(1e-7) && size < T(1e21));
  char digits[64];
  auto end = isHandy ? std::to_chars(digits, std::end(digits), number, std::chars_format::fixed).ptr
                     : std::to_chars(digits, std::end(digits), number).ptr;
  return {digits, end};
}
}  // namespace

Result<Value> ParseJson(std::string_view text, bool comments) {
  Builder builder;
  if (nlohmann::json::sax_parse(text.begin(), text.end(), &builder, nlohmann::json::input_format_t::json,
                                true, comments))
    return builder.TakeResult();
  return Error{"This text is not readable as JSON.", std::move(builder.problem)};
}

std::string WriteJson(const Value& value, bool indented) {
  Writer writer(indented);
  writer.Write(value);
  return std::move(writer.text);
}

std::string PlainText(const Value& value) {
  if (auto* text = value.AsText()) return *text;
  return value.IsNone() ? std::string() : WriteJson(value);
}

std::string NumberText(double number) { return ShortestText(number); }
std::string NumberText(float number) { return ShortestText(number); }

double ParseNumber(std::string_view text, double otherwise) {
  bool isNegative = text.starts_with('-');
  if (isNegative || text.starts_with('+')) text.remove_prefix(1);
  if (text.empty() || (text[0] != '.' && !std::isdigit(static_cast<unsigned char>(text[0]))))
    return otherwise;
  double number = 0;
  auto [end, error] =
      std::from_chars(text.data(), text.data() + text.size(), number, std::chars_format::fixed);
  if (error != std::errc() || end != text.data() + text.size()) return otherwise;
  return isNegative ? -number : number;
}

}  // namespace sprout
