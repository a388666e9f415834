#pragma once
// Reads chosen members of a JSON object into tables by their type; a list of objects is flattened field by
// field. The pixel files of word cards are read with it.
#include <optional>
#include <string>
#include <vector>

#include "engine/core/Result.h"
#include "engine/core/Value.h"

namespace sprout {

namespace JsonDeserializeType {
enum class Type { String, Integer, Float, Bool, List };
}

class JsonDeserialize {
 public:
  using Kind = JsonDeserializeType::Type;
  // `level` names the members, `type` what each of them must be.
  static Result<JsonDeserialize> Read(std::string_view json, const std::vector<std::string>& level,
                                      const std::vector<Kind>& type);

  Result<int> Count(const std::string& mark) const;  // elements of a list whose objects have two fields
  Result<std::string> GetString(const std::string& key) const;
  // The values of one field, through all elements.
  Result<std::vector<std::string>> GetListToString(const std::string& mark) const;
  Result<std::vector<int>> GetListToInt(const std::string& mark) const;
  void Dispose();
  void DebugAll() const;

 private:
  using Table = std::optional<std::vector<Record::Entry>>;  // none once it is released
  bool SelectDictionary(Kind type, const std::string& key, const Value& value);
  void AutoDispose();

  Table Str{std::in_place}, Integer{std::in_place}, Float{std::in_place}, Bool{std::in_place};
  Table list_value{std::in_place};  // by the field's name alone, which therefore repeats
  Table pairs{std::in_place};       // how many fields each list has
};

struct PixelMatrix {
  int x = 0, y = 0;  // from the lower left corner
};

// The pixels of a canvas that count when they are coloured: {"matrix": [{"x": 10, "y": 4}, …]}.
struct PixelDatas {
  std::vector<PixelMatrix> matrix;
  static Result<PixelDatas> Read(std::string_view json);
};

}  // namespace sprout
