#pragma once
// The variant type for values that scene files, event bindings, scripts, JSON texts and method calls
// exchange.
#include <cstdint>
#include <functional>
#include <memory>
#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <utility>
#include <variant>
#include <vector>

#include "engine/core/Entity.h"

namespace sprout {

class Resource;
class Value;

// An ordered list of named values. A later entry of the same name replaces the earlier one.
class Record {
 public:
  Record();
  Record(const Record&);
  Record(Record&&) noexcept;
  Record& operator=(const Record&);
  Record& operator=(Record&&) noexcept;
  ~Record();
  struct Entry;  // a pair of name and value
  // Creates a record from many entries at once. If several have the same name, the last one wins.
  explicit Record(std::vector<Entry> entries);
  const Value* Find(std::string_view name) const;
  Value* Find(std::string_view name);
  // Returns the value of this name; adds an empty one if the record doesn't have it.
  Value& operator[](std::string_view name);
  bool Remove(std::string_view name);
  const Entry* begin() const;
  const Entry* end() const;
  Entry* begin();
  Entry* end();
  size_t size() const;
  bool empty() const { return !size(); }
  bool operator==(const Record&) const;

 private:
  std::vector<Entry> entries;
};

class Value {
 public:
  using List = std::vector<Value>;
  using Function = std::function<Value(std::span<const Value>)>;
  enum class Kind { None, Bool, Int, Number, Text, List, Record, Entity, Resource, Function };

  Value() = default;
  Value(std::nullptr_t) {}
  Value(bool v) : held(v) {}
  template <class T>
    requires(std::is_integral_v<T> && !std::is_same_v<T, bool>)
  Value(T v) : held(static_cast<int64_t>(v)) {}
  Value(double v) : held(v) {}
  Value(float v);  // keeps the float's shortest decimal: 0.1f becomes 0.1, not 0.10000000149011612
  Value(std::string v) : held(std::move(v)) {}
  Value(std::string_view v) : held(std::string(v)) {}
  Value(const char* v) : held(std::string(v)) {}
  Value(List v) : held(std::move(v)) {}
  Value(Record v) : held(std::move(v)) {}
  Value(Entity* v) : held(Ref<Entity>(v)) {}
  Value(Ref<Entity> v) : held(v) {}
  Value(std::shared_ptr<Resource> v) : held(std::move(v)) {}
  Value(Function v) : held(std::make_shared<Function>(std::move(v))) {}

  Kind kind() const { return static_cast<Kind>(held.index()); }
  bool IsNone() const { return kind() == Kind::None; }
  bool IsNumeric() const { return kind() == Kind::Int || kind() == Kind::Number; }

  // Functions that return the value's content as a certain type, or null if it has another type.
  const bool* AsBool() const { return std::get_if<bool>(&held); }
  const int64_t* AsInt() const { return std::get_if<int64_t>(&held); }
  // The value as a floating-point number, also if it holds an integer.
  std::optional<double> AsNumber() const;
  const std::string* AsText() const { return std::get_if<std::string>(&held); }
  const List* AsList() const { return std::get_if<List>(&held); }
  List* AsList() { return std::get_if<List>(&held); }
  const Record* AsRecord() const { return std::get_if<Record>(&held); }
  Record* AsRecord() { return std::get_if<Record>(&held); }
  Entity* AsEntity() const;
  std::shared_ptr<Resource> AsResource() const;
  const Function* AsFunction() const;

  // The record's value of this name. It is empty if there is none, or if this value is no record.
  const Value& operator[](std::string_view name) const;
  const Value& operator[](size_t index) const;
  bool operator==(const Value&) const;

 private:
  std::variant<std::monostate, bool, int64_t, double, std::string, List, Record, Ref<Entity>,
               std::shared_ptr<Resource>, std::shared_ptr<Function>>
      held;
};

struct Record::Entry {
  std::string name;
  Value value;
  bool operator==(const Entry&) const = default;
};
inline const Record::Entry* Record::begin() const { return entries.data(); }
inline const Record::Entry* Record::end() const { return entries.data() + entries.size(); }
inline Record::Entry* Record::begin() { return entries.data(); }
inline Record::Entry* Record::end() { return entries.data() + entries.size(); }
inline size_t Record::size() const { return entries.size(); }

std::string_view NameOf(Value::Kind kind);

}  // namespace sprout
