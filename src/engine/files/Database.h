#pragma once
// An SQLite file. Values are always bound, never part of the statement's text.
#include <functional>
#include <memory>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Result.h"
#include "engine/core/Value.h"

namespace sprout {

class Database {
 public:
  static Result<Database> Open(const std::string& path);
  // For data that can be had again: a damaged file is kept as "<path>.damaged", and an empty one takes its
  // place.
  static Result<Database> OpenOrRenew(const std::string& path);
  // Rows are records in the order of their columns.
  Result<std::vector<Record>> Query(std::string_view sql, std::span<const Value> values = {});
  Result<int> Run(std::string_view sql, std::span<const Value> values = {});  // number of rows changed
  Result<void> Together(const std::function<Result<void>()>& steps);          // all or nothing

 private:
  struct Body;
  std::shared_ptr<Body> body;
};

}  // namespace sprout
