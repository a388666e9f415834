#pragma once
// The one way into the application's database. It is opened at the first use and stays open until CloseDB.
//
//   DBManager& db = DBManager::Instance();
//   db.CreateTable("words", {"id", "word"}, {"INT PRIMARY KEY", "TEXT"});
//   db.InsertValues("words", {7, "日"});
//   for (const Record& row : db.SelectData("words", {"word"}, {"id", 7}).value_or(DBManager::Rows())) …
//
// Values are always bound, as texts: the type of a column says what becomes of them there. Names of tables
// and columns are constants of the caller, never something that was typed or sent.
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
  using Found = std::optional<Rows>;  // none, and a line in the log, when the statement failed

  static constexpr std::string_view DB_NAME = "ChineseData";
  static DBManager& Instance();

  void OpenConnect();
  void CheckConnect();
  Database* GetConnection();  // for steps that belong together; none when the file cannot be opened
  void CloseDB();
  void Init() {}

  Found ExecuteQuery(std::string_view sql, const Values& values = {});
  Result<int> ExecuteNonQuery(std::string_view sql, const Values& values = {});  // number of rows changed
  Result<int> ExectuteCount(std::string_view sql, const Values& values = {});    // the first number found

  // Conditions and changes are a column, its value, the next column, its value, and so on.
  Found CreateTable(std::string_view table, const Names& columns, const Names& types);  // unless it exists
  Found InsertValues(std::string_view table, const Values& values);
  Found UpdataData(std::string_view table, const Values& changes, const Values& conditions);
  Found DeleteValues(std::string_view table, const Values& conditions);
  Found SelectData(std::string_view table, const Names& columns, const Values& conditions);
  Found SelectFullTableData(std::string_view table);
  std::vector<std::string> GetDataBySqlQuery(std::string_view table,
                                             const Names& fields = {});  // cell by cell
  Found DeleteTable(std::string_view table);
  Found AddCloumn(std::string_view table, std::string_view column);  // of fractions
  bool isExistTable(std::string_view table);
  bool IsExistColumn(std::string_view table, std::string_view column);  // also as a part of a longer name

  // A table of described records, named like their type.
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
