#pragma once
// Reads chosen members of a JSON object into tables by type. Lists of objects are flattened, field by field.
// Used for the pixel files of word cards.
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
  // `level` lists the names of the members, `type` the expected type of each.
  static Result<JsonDeserialize> Read(std::string_view json, const std::vector<std::string>& level,
                                      const std::vector<Kind>& type);

  // number of elements in a list whose objects have two fields
  Result<int> Count(const std::string& mark) const;
  Result<std::string> GetString(const std::string& key) const;
  // The values of one field in all elements of the lists.
  Result<std::vector<std::string>> GetListToString(const std::string& mark) const;
  Result<std::vector<int>> GetListToInt(const std::string& mark) const;
  void Dispose();
  void DebugAll() const;

 private:
  using Table = std::optional<std::vector<Record::Entry>>;  // empty once the table was released
  bool SelectDictionary(Kind type, const std::string& key, const Value& value);
  void AutoDispose();

  Table Str{std::in_place}, Integer{std::in_place}, Float{std::in_place}, Bool{std::in_place};
  Table list_value{std::in_place};  // all values of the lists, each under its field's name; names repeat
  Table pairs{std::in_place};       // number of fields in each list
};

struct PixelMatrix {
  int x = 0, y = 0;  // in pixels from the lower left corner
};

// The pixels of a canvas that count towards completion: {"matrix": [{"x": 10, "y": 4}, …]}.
struct PixelDatas {
  std::vector<PixelMatrix> matrix;
  static Result<PixelDatas> Read(std::string_view json);
};

}  // namespace sprout
