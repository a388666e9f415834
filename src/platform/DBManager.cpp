/*
 * Runs SQL on one shared connection, which is opened on demand and again after CloseDB. The
 * functions for tables and rows only build a statement with placeholders and pass it to
 * ExecuteQuery, which turns the values into texts, logs a failure and returns an empty result.
 * ExecuteNonQuery and ExectuteCount go to the database directly and hand the error to their caller
 * instead. Placeholders are matched by position, so values must be collected in the order in which
 * the statement mentions them.
 */
#include "platform/DBManager.h"

#include "engine/core/Log.h"
#include "platform/DataConverter.h"
#include "platform/PathHelper.h"

namespace sprout {
namespace {

using Values = DBManager::Values;

Values AsTexts(const Values& values) {
  Values texts;
  // None stays none, so that a missing value isn't stored as a text.
  for (const Value& value : values)
    texts.push_back(value.IsNone() ? Value() : Value(DataConverter::ToString(value)));
  return texts;
}

// Builds a part of an SQL statement, such as "a = ?, b = ?". `pairs` contains each column name followed by
// its value. The values are appended to `bound`. If the last name has no value, it is ignored.
std::string Pairs(const Values& pairs, std::string_view separator, Values& bound) {
  std::string text;
  for (size_t i = 0; i + 1 < pairs.size(); i += 2) {
    // SQL allows placeholders for values but not for column names, so the name becomes part of the
    // statement. The separator is left out only before the first pair, where i is 0.
    text += fmt::format("{}{} = ?", i ? separator : "", DataConverter::ToString(pairs[i]));
    bound.push_back(pairs[i + 1]);
  }
  return text;
}

// SQLite derives a column's behaviour from these words: "Int" prefers integers, "FLOAT"
// floating-point numbers and "Text" keeps texts. "Bool" is no word that it knows, which gives a
// numeric column.
std::string_view CS2DB(Value::Kind kind) {
  switch (kind) {
    case Value::Kind::Int:
      return "Int";
    case Value::Kind::Number:
      return "FLOAT";
    case Value::Kind::Bool:
      return "Bool";
    default:
      return "Text";
  }
}

}  // namespace

// The instance is never deleted, so it can still be used while other static objects are destroyed.
// A reference is returned even if the database can't be opened; the statements then fail one by
// one.
DBManager& DBManager::Instance() {
  static auto& instance = *new DBManager;
  instance.CheckConnect();
  return instance;
}

// Opens the database. All sub-apps share one database file, which is in the folder of the literacy sub-app.
void DBManager::OpenConnect() {
  auto opened =
      Database::OpenOrRenew(fmt::format("{}{}.db", PathHelper::GetSaveDirectory(AppType::Chinese), DB_NAME));
  // The connection stays empty here, so the next access tries to open the file again.
  if (!opened) return LogError("{}", opened.error().detail);
  connection = std::move(*opened);
  // SQLite doesn't wait until changes are on the disk. A power failure could lose the last changes, but it
  // can't damage the file.
  if (auto set = connection->Run("PRAGMA synchronous = NORMAL"); !set) LogError("{}", set.error().detail);
}
void DBManager::CheckConnect() {
  if (!connection) OpenConnect();
}
Database* DBManager::GetConnection() {
  CheckConnect();
  return connection ? &*connection : nullptr;
}
// Pointers that GetConnection returned earlier are invalid after this.
void DBManager::CloseDB() { connection.reset(); }

// A query that matches nothing returns an empty list of rows, whereas a failure returns no list.
// Callers must check for the latter before they use the rows.
DBManager::Found DBManager::ExecuteQuery(std::string_view sql, const Values& values) {
  Database* database = GetConnection();
  if (!database) return {};
  auto rows = database->Query(sql, AsTexts(values));
  if (rows) return std::move(*rows);
  LogError("{}", rows.error().detail);
  return {};
}

Result<int> DBManager::ExecuteNonQuery(std::string_view sql, const Values& values) {
  Database* database = GetConnection();
  if (!database) return Error{"The data could not be read or saved.", "the database is not open"};
  auto count = database->Run(sql, AsTexts(values));
  if (count) LogInfo("count={}", *count);
  return count;
}

Result<int> DBManager::ExectuteCount(std::string_view sql, const Values& values) {
  Database* database = GetConnection();
  if (!database) return Error{"The data could not be read or saved.", "the database is not open"};
  auto rows = database->Query(sql, AsTexts(values));
  if (!rows) return rows.error();
  // Takes the first cell of the first row, and 0 if the query returned no row.
  return rows->empty() || rows->front().empty() ? 0 : DataConverter::ToInt(rows->front().begin()->value);
}

// Columns and types are paired by position, and surplus entries of the longer list are ignored. A
// table that already exists is left as it is, even if its columns differ.
DBManager::Found DBManager::CreateTable(std::string_view table, const Names& columns, const Names& types) {
  std::string list;
  for (size_t i = 0; i < std::min(columns.size(), types.size()); ++i)
    list += fmt::format("{}{} {}", i ? ", " : "", columns[i], types[i]);
  return ExecuteQuery(fmt::format("CREATE TABLE IF NOT EXISTS {} ({})", table, list));
}

// The kinds of the sample's values decide the column types. Unlike CreateTable, this fails if the
// table already exists.
DBManager::Found DBManager::CreateTableFor(const std::string& table, const Value& sample) {
  std::string list;
  if (const Record* fields = sample.AsRecord())
    for (auto& [name, value] : *fields)
      list += fmt::format("{}{} {}", list.empty() ? "" : ", ", name, CS2DB(value.kind()));
  return ExecuteQuery(fmt::format("CREATE TABLE {} ({})", table, list));
}

// The statement names no columns, so there must be one value for each column, in the table's
// order. Three values give "?, ?, ?".
DBManager::Found DBManager::InsertValues(std::string_view table, const Values& values) {
  std::string places;
  for (size_t i = 0; i < values.size(); ++i) places += i ? ", ?" : "?";
  return ExecuteQuery(fmt::format("INSERT INTO {} VALUES ({})", table, places), values);
}

// The field names are dropped and the values are matched by position. This works because
// CreateTableFor takes the columns from the same conversion of T; if the fields of T change, an
// existing table no longer fits.
DBManager::Found DBManager::InsertRecord(const std::string& table, const Value& record) {
  Values values;
  if (const Record* fields = record.AsRecord())
    for (auto& [name, value] : *fields) values.push_back(value);
  return InsertValues(table, values);
}

DBManager::Found DBManager::UpdataData(std::string_view table, const Values& changes,
                                       const Values& conditions) {
  Values bound;
  // The changes must come before the conditions, as in the statement. For the changes {"word",
  // "日"} and the condition {"id", 7}, it ends in "SET word = ? WHERE id = ?" and `bound` holds
  // "日", then 7.
  const std::string set = Pairs(changes, ", ", bound), where = Pairs(conditions, " AND ", bound);
  return ExecuteQuery(fmt::format("UPDATE {} SET {} WHERE {}", table, set, where), bound);
}

// WHERE is always written, so at least one complete pair of name and value is required. Several
// conditions must hold together.
DBManager::Found DBManager::DeleteValues(std::string_view table, const Values& conditions) {
  Values bound;
  const std::string where = Pairs(conditions, " AND ", bound);
  return ExecuteQuery(fmt::format("DELETE FROM {} WHERE {}", table, where), bound);
}

// The column names are inserted as they are, separated by commas. As in DeleteValues, at least one
// condition is required.
DBManager::Found DBManager::SelectData(std::string_view table, const Names& columns,
                                       const Values& conditions) {
  Values bound;
  const std::string where = Pairs(conditions, " AND ", bound);
  return ExecuteQuery(fmt::format("SELECT {} FROM {} WHERE {}", fmt::join(columns, ", "), table, where),
                      bound);
}

DBManager::Found DBManager::SelectFullTableData(std::string_view table) {
  return ExecuteQuery(fmt::format("SELECT * FROM {}", table));
}

std::vector<std::string> DBManager::GetDataBySqlQuery(std::string_view table, const Names&) {
  std::vector<std::string> cells;
  // After a failed query, the loop runs over an empty list, so the result is empty as well.
  for (const Record& row : SelectFullTableData(table).value_or(Rows()))
    for (auto& [name, value] : row) cells.push_back(DataConverter::ToString(value));
  return cells;
}

// Dropping a table that doesn't exist is an error, which is logged.
DBManager::Found DBManager::DeleteTable(std::string_view table) {
  return ExecuteQuery(fmt::format("DROP TABLE {}", table));
}

// Existing rows get NULL in the new column. Adding a column that already exists fails.
DBManager::Found DBManager::AddCloumn(std::string_view table, std::string_view column) {
  return ExecuteQuery(fmt::format("ALTER TABLE {} ADD COLUMN {} float", table, column));
}

bool DBManager::isExistTable(std::string_view table) {
  // SQLite lists its tables in sqlite_master. The name is compared as a value there, so it must be
  // spelled as it was when the table was created.
  auto found = SelectData("sqlite_master", {"name"}, {"type", "table", "name", table});
  return found && !found->empty();
}

bool DBManager::IsExistColumn(std::string_view table, std::string_view column) {
  auto found = SelectData("sqlite_master", {"sql"}, {"type", "table", "tbl_name", table});
  // The column "sql" holds the CREATE TABLE statement, which SQLite updates when a column is
  // added. Columns from AddCloumn are therefore found, too. The search distinguishes upper and
  // lower case.
  return found && !found->empty() &&
         DataConverter::ToString(found->back()["sql"]).find(column) != std::string::npos;
}

}  // namespace sprout
