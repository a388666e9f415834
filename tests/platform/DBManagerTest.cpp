/*
 * Runs the shared database object against a real file in the test's own folder: tables and rows
 * are written, searched, changed and deleted, and then the file is closed, blocked and damaged.
 * The object is one instance for the whole process, so state would leak from test to test if the
 * fixture did not close it at both ends. The fixture's destructor runs before that of DeviceTest,
 * so the file is closed before its folder goes away.
 */
#include "platform/DBManager.h"

#include "engine/core/Type.h"
#include "tests/platform/TestDevice.h"

namespace sprout {

struct Scroll {
  int id = 0;
  float length = 0;
  std::string title;
};
// The description supplies the table: CreateTable and Insert take the columns from these fields,
// and the table bears the name of the type.
DESCRIBE(Scroll, Field(id), Field(length), Field(title));

struct DBManagerTest : DeviceTest {
  DBManager& database = DBManager::Instance();
  DBManagerTest() {
    database.CloseDB();  // an earlier test may have left its database open
    database.OpenConnect();
  }
  ~DBManagerTest() override { database.CloseDB(); }
  // A failed query gives -1, which sets it apart from an empty table, whose count is 0.
  int Count(const std::string& table) {
    return database.ExectuteCount("SELECT COUNT(*) FROM " + table).ValueOr(-1);
  }
};

TEST_F(DBManagerTest, FindsAndChangesRowsByTheirValues) {
  EXPECT_TRUE(FileExists(folder / "data/ChineseData.db"));
  EXPECT_FALSE(database.isExistTable("words"));
  ASSERT_TRUE(database.CreateTable("words", {"user_id", "level_id", "word"}, {"INT", "TEXT", "TEXT"}));
  EXPECT_TRUE(database.isExistTable("words"));
  // The quote would end an SQL text early, so these rows survive only if values are kept apart
  // from the statement.
  const std::string odd = "it's'); DROP TABLE words; --";
  // The rows get user_id 1, 2, 3 and level_id 1, 0, 1. The number i % 2 goes into a TEXT column
  // and therefore comes back as a text.
  for (int i = 1; i <= 3; ++i)
    EXPECT_TRUE(database.InsertValues("words", {i, i % 2, odd + std::to_string(i)}));

  // Conditions are read as pairs of column and value. The third entry has no partner and does not
  // narrow the search.
  auto found = database.SelectData("words", {"user_id", "level_id"}, {"word", odd + "2", "left over"});
  ASSERT_TRUE(found && found->size() == 1);
  EXPECT_EQ(found->front()["user_id"], Value(2));  // the value has the type of the column
  EXPECT_EQ(found->front()["level_id"], Value("0"));
  // The value 1 matches one row by user_id, but rows 1 and 3 by level_id, hence the counts 1 and
  // 2.
  for (const Value& level : {Value(1), Value("1")})  // finds the row by a number and by a text
    for (const char* column : {"user_id", "level_id"})
      EXPECT_EQ(database.SelectData("words", {"*"}, {column, level})->size(), column[0] == 'u' ? 1u : 2u);

  // The first list holds the new values, the second the condition, both as pairs.
  EXPECT_TRUE(database.UpdataData("words", {"word", "一", "level_id", 9}, {"user_id", 1, "level_id", 1}));
  EXPECT_TRUE(database.DeleteValues("words", {"user_id", 2}));
  // All cells come back as texts in one flat list, row after row: two remaining rows of three
  // columns give six entries.
  EXPECT_EQ(database.GetDataBySqlQuery("words"),
            (std::vector<std::string>{"1", "9", "一", "3", "1", odd + "3"}));
  EXPECT_FALSE(database.SelectData("words", {"*"}, {}));  // a query without a condition is refused
  EXPECT_FALSE(database.ExecuteNonQuery("DELETE FROM nothing"));
  EXPECT_EQ(*database.ExecuteNonQuery("DELETE FROM words WHERE word = ?", {"一"}), 1);
}

TEST_F(DBManagerTest, MakesTablesOfRecordsAndColumns) {
  ASSERT_TRUE(database.CreateTable<Scroll>());
  EXPECT_FALSE(database.CreateTable<Scroll>());
  EXPECT_TRUE(database.Insert(Scroll{7, 1.5f, "学'"}));
  auto rows = database.SelectFullTableData("Scroll");
  ASSERT_TRUE(rows && rows->size() == 1);
  EXPECT_EQ(rows->front(), Record({{"id", 7}, {"length", 1.5}, {"title", "学'"}}));

  EXPECT_TRUE(database.IsExistColumn("Scroll", "leng"));  // a part of the column's name is enough
  EXPECT_FALSE(database.IsExistColumn("Scroll", "width"));
  EXPECT_TRUE(database.AddCloumn("Scroll", "width"));
  EXPECT_TRUE(database.IsExistColumn("Scroll", "width"));
  EXPECT_TRUE(database.DeleteTable("Scroll"));
  EXPECT_FALSE(database.isExistTable("Scroll"));
}

TEST_F(DBManagerTest, OpensAgainWhenItWasClosedOrCouldNotBeOpened) {
  database.CreateTable("words", {"id"}, {"INT"});
  database.InsertValues("words", {1});
  database.CloseDB();
  // Nobody has opened the database since CloseDB, so the query has to do it.
  EXPECT_EQ(Count("words"), 1);

  database.CloseDB();
  const std::string file = folder / "data/ChineseData.db";
  // A folder in the file's place makes opening fail, while the real file keeps its row under
  // another name.
  ASSERT_TRUE(MoveFile(file, file + ".away") && CreateFolder(file));
  EXPECT_EQ(Count("words"), -1);
  ASSERT_TRUE(Delete(file) && MoveFile(file + ".away", file));
  // One failed attempt must not be remembered: the next query tries to open the file again.
  EXPECT_EQ(Count("words"), 1);

  database.CloseDB();
  folder.Put("data/ChineseData.db", "no database, but a text that is long enough to be taken for one");
  EXPECT_TRUE(database.CreateTable("words", {"id"}, {"INT"})) << "a damaged file is begun anew";
}

}  // namespace sprout
