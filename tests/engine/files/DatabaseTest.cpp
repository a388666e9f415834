/*
 * Runs SQL through the database wrapper on files in a test folder and checks values, errors,
 * transactions and recovery. The fixture creates a table whose names are unique, which the
 * transaction tests use to provoke a failure. Its helper joins the stored names in order of
 * insertion, so one short text shows which rows survived.
 */
#include "engine/files/Database.h"

#include "tests/TestFolder.h"

namespace sprout {
using namespace std::string_literals;

struct DatabaseTest : testing::Test {
  TestFolder folder;
  // The stars column has no declared type, so SQLite keeps the kind of each value and does not
  // convert it.
  Database Fresh(const std::string& name = "data/deep/a.db") {
    auto database = Database::Open(folder / name);
    EXPECT_TRUE(database && database->Run("CREATE TABLE words (name TEXT PRIMARY KEY, stars)"));
    return *database;
  }
  static std::string Names(Database database) {
    std::string names;
    for (auto& row : *database.Query("SELECT name FROM words ORDER BY rowid"))
      names += *row.Find("name")->AsText();
    return names;
  }
};

TEST_F(DatabaseTest, StoresValuesOfEveryType) {
  Database database = Fresh();
  // Holds a quote, a command, a zero byte and a character outside ASCII. The suffix keeps what
  // follows the zero byte, where a plain literal would end.
  std::string odd = "'); DROP TABLE words; --\0 学"s;
  std::vector<Value> stars{nullptr, 7, 2.0, "text"};
  for (size_t i = 0; i < stars.size(); ++i)
    EXPECT_EQ(*database.Run("INSERT INTO words VALUES (?, ?)",
                            std::vector<Value>{odd + std::to_string(i), stars[i]}),
              1);
  auto rows = database.Query("SELECT stars, name FROM words ORDER BY name;");
  ASSERT_EQ(rows->size(), 4u);
  for (size_t i = 0; i < stars.size(); ++i) {
    EXPECT_EQ((*rows)[i].begin()->value, stars[i]);
    EXPECT_EQ((*rows)[i].begin()->value.kind(), stars[i].kind());
    EXPECT_EQ(*(*rows)[i].Find("name"), Value(odd + std::to_string(i)));
  }
  // Removes 7, 2.0 and the text, because SQLite sorts text above all numbers. Comparing null gives
  // null, so that row stays.
  EXPECT_EQ(*database.Run("DELETE FROM words WHERE stars > 1"), 3);
}

TEST_F(DatabaseTest, ReportsErrors) {
  Database database = Fresh();
  EXPECT_FALSE(database.Query("SELECT * FROM none"));
  // A second statement makes the whole query fail. The table must still exist when its names are
  // read below.
  EXPECT_FALSE(database.Query("SELECT 1; DROP TABLE words"));
  EXPECT_FALSE(database.Query(""));
  EXPECT_FALSE(database.Query("SELECT ?"));
  EXPECT_FALSE(database.Query("SELECT ?", std::vector<Value>{Value::List{}}));
  EXPECT_EQ(Names(database), "");
  folder.Put("data/text", "this is no database at all, but a text that is long enough to be taken for one");
  EXPECT_FALSE(Database::Open(folder / "data/text"));
}

TEST_F(DatabaseTest, TransactionsAreCompletedOrUndone) {
  Database database = Fresh();
  auto add = [&](std::string name) -> Result<void> {
    auto added = database.Run("INSERT INTO words (name) VALUES (?)", std::vector<Value>{name});
    return added ? Result<void>() : added.error();
  };
  // The inner transaction adds "b" and then fails on "a", which undoes "b" alone. The outer one
  // goes on to add "c", leaving "ac".
  EXPECT_TRUE(database.Together([&] {
    EXPECT_TRUE(add("a"));
    EXPECT_FALSE(
        // This transaction fails, because "a" already exists.
        database.Together([&] { return add("b") ? add("a") : Result<void>(); }));
    return add("c");
  }));
  EXPECT_EQ(Names(database), "ac");
  // An exception undoes "d" and still reaches the caller. The file is opened anew afterwards, so
  // the check sees what was really stored.
  EXPECT_THROW((void)database.Together([&]() -> Result<void> {
    EXPECT_TRUE(add("d"));
    throw std::runtime_error("");
  }),
               std::runtime_error);
  EXPECT_EQ(Names(*Database::Open(folder / "data/deep/a.db")), "ac");
}

TEST_F(DatabaseTest, DamagedDatabasesAreRenamedAndReplaced) {
  ASSERT_TRUE(Fresh("data/a.db").Run("INSERT INTO words (name) VALUES ('kept')"));
  EXPECT_EQ(Names(*Database::OpenOrRenew(folder / "data/a.db")), "kept");
  const std::string whole = folder.Get("data/a.db");
  // Half a file keeps its valid beginning, so looking at the first bytes would not reveal the
  // damage. The third case also fills the rest with other bytes.
  const std::string half = whole.substr(0, whole.size() / 2);
  for (const std::string& damaged : {std::string("damaged"), half, half + std::string(half.size(), 'x')}) {
    folder.Put("data/a.db", damaged);
    auto database = Database::OpenOrRenew(folder / "data/a.db");
    ASSERT_TRUE(database);
    // This would fail if the replacement still had the old table, so it proves that the new
    // database is empty.
    EXPECT_TRUE(database->Run("CREATE TABLE words (name)"));
    EXPECT_TRUE(folder.Get("data/a.db.damaged") == damaged);
  }
}

TEST_F(DatabaseTest, BuiltInDatabasesAreReadOnly) {
  {
    Fresh("data/a.db");
  }
  std::filesystem::copy(folder / "data/a.db", folder / "builtin/a b.db");
  auto database = Database::Open(folder / "builtin/a b.db");
  ASSERT_TRUE(database);
  EXPECT_EQ(Names(*database), "");
  EXPECT_FALSE(database->Run("INSERT INTO words (name) VALUES ('x')"));
  EXPECT_FALSE(Database::Open(folder / "builtin/none.db"));
  // Neither reading nor the failed opening may leave another file in the built-in folder.
  EXPECT_EQ(ListFolder(folder / "builtin"), std::vector<std::string>{"a b.db"});
}

}  // namespace sprout
