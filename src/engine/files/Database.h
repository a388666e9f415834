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
  // Opens a database whose contents can be restored from elsewhere: a damaged file is renamed to
  // "<path>.damaged" and replaced by an empty database.
  static Result<Database> OpenOrRenew(const std::string& path);
  // Runs a query. Each row is a record with the columns in order.
  Result<std::vector<Record>> Query(std::string_view sql, std::span<const Value> values = {});
  // Runs a statement and returns the number of changed rows.
  Result<int> Run(std::string_view sql, std::span<const Value> values = {});
  // Runs several steps as one transaction: if one of them fails, all changes are undone.
  Result<void> Together(const std::function<Result<void>()>& steps);

 private:
  struct Body;
  std::shared_ptr<Body> body;
};

}  // namespace sprout
