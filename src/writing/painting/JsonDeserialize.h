#pragma once
// Reads chosen members of a JSON object into tables, one for each type. Lists of objects are split up into
// their fields. It is used for the files that list which pixels of a picture the child has to colour.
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
  // Reads the members whose names are in `level`; `type` has the expected type of each.
  static Result<JsonDeserialize> Read(std::string_view json, const std::vector<std::string>& level,
                                      const std::vector<Kind>& type);

  // The number of elements in a list of pixels. Each element must have exactly two fields, x and y.
  Result<int> Count(const std::string& mark) const;
  Result<std::string> GetString(const std::string& key) const;
  // Return the values of the field `mark` in all elements of the lists, as texts or as integers.
  Result<std::vector<std::string>> GetListToString(const std::string& mark) const;
  Result<std::vector<int>> GetListToInt(const std::string& mark) const;
  void Dispose();
  void DebugAll() const;

 private:
  // A table of names and values; empty once its memory was released.
  using Table = std::optional<std::vector<Record::Entry>>;
  bool SelectDictionary(Kind type, const std::string& key, const Value& value);
  void AutoDispose();

  Table Str{std::in_place}, Integer{std::in_place}, Float{std::in_place}, Bool{std::in_place};
  // The fields of all elements in all lists; the same name occurs once for each element.
  Table list_value{std::in_place};
  Table pairs{std::in_place};  // the total number of fields in each list
};

struct PixelMatrix {
  int x = 0, y = 0;  // position of a pixel, counted from the lower left corner of the canvas
};

// The pixels of a canvas that the child has to colour: {"matrix": [{"x": 10, "y": 4}, …]}.
struct PixelDatas {
  std::vector<PixelMatrix> matrix;
  static Result<PixelDatas> Read(std::string_view json);
};

}  // namespace sprout
