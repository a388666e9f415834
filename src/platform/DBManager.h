#pragma once
// Gives access to the application's SQLite database. The database is opened at the first use and stays open
// until CloseDB is called.
//
//   DBManager& db = DBManager::Instance();
//   db.CreateTable("words", {"id", "word"}, {"INT PRIMARY KEY", "TEXT"});
//   db.InsertValues("words", {7, "日"});
//   for (const Record& row : db.SelectData("words", {"word"}, {"id", 7}).value_or(DBManager::Rows())) …
//
// Values are passed to SQLite as texts, which SQLite converts to the type of the column. Names of tables and
// columns must be constants, never input from users or servers.
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Convert.h"
#include "engine/files/Database.h"

namespace sprout {

class DBManager {
 public:
  using Rows = std::vector<Record>;
  using Values = std::vector<Value>;
  using Names = std::vector<std::string_view>;
  // The rows that a statement has returned. If the statement has failed, the value is empty and an error is
  // logged.
  using Found = std::optional<Rows>;

  static constexpr std::string_view DB_NAME = "ChineseData";
  static DBManager& Instance();

  void OpenConnect();
  void CheckConnect();
  Database* GetConnection();  // returns the open database, for transactions; null if its file can't be opened
  void CloseDB();
  void Init() {}

  Found ExecuteQuery(std::string_view sql, const Values& values = {});
  // Runs an SQL statement and returns the number of changed rows.
  Result<int> ExecuteNonQuery(std::string_view sql, const Values& values = {});
  // Runs an SQL query whose result is a single number.
  Result<int> ExectuteCount(std::string_view sql, const Values& values = {});

  // In the lists `conditions` and `changes`, each column name is followed by its value.
  Found CreateTable(std::string_view table, const Names& columns, const Names& types);
  Found InsertValues(std::string_view table, const Values& values);
  Found UpdataData(std::string_view table, const Values& changes, const Values& conditions);
  Found DeleteValues(std::string_view table, const Values& conditions);
  Found SelectData(std::string_view table, const Names& columns, const Values& conditions);
  Found SelectFullTableData(std::string_view table);
  // Returns all cells of a table in one list, row by row. `fields` is ignored.
  std::vector<std::string> GetDataBySqlQuery(std::string_view table, const Names& fields = {});
  Found DeleteTable(std::string_view table);
  // Adds a column of the SQL type REAL to the table.
  Found AddCloumn(std::string_view table, std::string_view column);
  bool isExistTable(std::string_view table);
  // True if the table has a column whose name contains `column`. The name need not be equal.
  bool IsExistColumn(std::string_view table, std::string_view column);

  // The following functions store objects of the type T. The database table has the name of the type, and one
  // column for each field.
  template <class T>
  Found CreateTable() {
    return CreateTableFor(TypeNameAt(typeid(T)), Conversion<T>::To(T()));
  }
  template <class T>
  Found Insert(const T& record) {
    return InsertRecord(TypeNameAt(typeid(T)), Conversion<T>::To(record));
  }

 private:
  Found CreateTableFor(const std::string& table, const Value& sample);
  Found InsertRecord(const std::string& table, const Value& record);
  std::optional<Database> connection;
};

}  // namespace sprout
