#pragma once
// An SQLite database. Values are always bound as parameters, never written into the statement.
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
  // For data that can be restored from elsewhere: a damaged file is renamed to "<path>.damaged", and an empty
  // database replaces it.
  static Result<Database> OpenOrRenew(const std::string& path);
  // Runs a query. Each row is a record with the columns in order.
  Result<std::vector<Record>> Query(std::string_view sql, std::span<const Value> values = {});
  // Returns the number of changed rows.
  Result<int> Run(std::string_view sql, std::span<const Value> values = {});
  // A transaction: if one step fails, all are undone.
  Result<void> Together(const std::function<Result<void>()>& steps);

 private:
  struct Body;
  std::shared_ptr<Body> body;
};

}  // namespace sprout
