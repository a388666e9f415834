#pragma once
// Gives access to the application's database. It is opened at the first use and stays open until CloseDB.
//
//   DBManager& db = DBManager::Instance();
//   db.CreateTable("words", {"id", "word"}, {"INT PRIMARY KEY", "TEXT"});
//   db.InsertValues("words", {7, "日"});
//   for (const Record& row : db.SelectData("words", {"word"}, {"id", 7}).value_or(DBManager::Rows())) …
//
// Values are always bound as texts, and SQLite converts them to the column's type. Names of tables and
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
  // The rows that a statement returns; empty if it failed, which is logged.
  using Found = std::optional<Rows>;

  static constexpr std::string_view DB_NAME = "ChineseData";
  static DBManager& Instance();

  void OpenConnect();
  void CheckConnect();
  Database* GetConnection();  // the open database, for transactions; null if the file can't be opened
  void CloseDB();
  void Init() {}

  Found ExecuteQuery(std::string_view sql, const Values& values = {});
  // Runs a statement and returns the number of changed rows.
  Result<int> ExecuteNonQuery(std::string_view sql, const Values& values = {});
  // Runs a query whose result is a single number.
  Result<int> ExectuteCount(std::string_view sql, const Values& values = {});

  // In `conditions` and `changes`, each column name is followed by its value.
  Found CreateTable(std::string_view table, const Names& columns, const Names& types);
  Found InsertValues(std::string_view table, const Values& values);
  Found UpdataData(std::string_view table, const Values& changes, const Values& conditions);
  Found DeleteValues(std::string_view table, const Values& conditions);
  Found SelectData(std::string_view table, const Names& columns, const Values& conditions);
  Found SelectFullTableData(std::string_view table);
  // Returns all cells of the result in one list, row by row.
  std::vector<std::string> GetDataBySqlQuery(std::string_view table, const Names& fields = {});
  Found DeleteTable(std::string_view table);
  Found AddCloumn(std::string_view table, std::string_view column);  // adds a column of the SQL type REAL
  bool isExistTable(std::string_view table);
  // True if the table has the column, but also if the name is only a part of a column's name.
  bool IsExistColumn(std::string_view table, std::string_view column);

  // These functions work with a table for records of type T. The table has the name of the type, and a column
  // for each field.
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
