/*
 * Stores preferences in a file, opens it again and checks what comes back, also after damage and
 * during background saves. The preferences are shared by the whole program, so the fixture opens
 * its own file before each test and leaves it afterwards.
 */
#include "engine/files/Preferences.h"

#include "engine/core/Workers.h"
#include "tests/TestFolder.h"

namespace sprout {

struct PreferencesTest : testing::Test {
  TestFolder folder;
  // Must be declared after the folder, since members are initialized in this order.
  std::string file = folder / "data/preferences";
  PreferencesTest() { Preferences::Open(file); }
  ~PreferencesTest() { Preferences::Open(""); }
  void Reopen() { Preferences::Open(file); }
};

TEST_F(PreferencesTest, DistinguishTypesAndMissingValues) {
  Preferences::Set("zero", 0);
  Preferences::Set("whole", 2.0f);
  Preferences::Set("third", 1 / 3.0f);
  Preferences::Set("学", "\"一\"\n");
  Preferences::Set("gone", 1);
  Preferences::Remove("gone");
  // Nothing was saved explicitly, so opening again must also store the pending changes.
  Reopen();
  EXPECT_TRUE(Preferences::Has("zero"));
  // A stored 0 must not be taken for a missing value, which would give 5.
  EXPECT_EQ(Preferences::GetInt("zero", 5), 0);
  EXPECT_FALSE(Preferences::Has("gone"));
  EXPECT_EQ(Preferences::GetInt("gone", 5), 5);
  EXPECT_EQ(Preferences::GetFloat("whole"), 2.0f);
  EXPECT_EQ(Preferences::GetFloat("third"), 1 / 3.0f);
  EXPECT_EQ(Preferences::GetText("学"), "\"一\"\n");
  // This preference is not a number, so the default is returned.
  EXPECT_EQ(Preferences::GetInt("whole", 5), 5);
  EXPECT_EQ(Preferences::GetText("zero", "none"), "none");
  EXPECT_EQ(std::filesystem::status(file).permissions(), std::filesystem::perms(0600));
}

TEST_F(PreferencesTest, DamagedFileFallsBackToTheLastGoodOne) {
  Preferences::Set("stars", 12);
  for (std::string damage : {"", "{\"stars\":", "[]", "{\"stars\":[1]}"}) {
    // Puts a good file back before the next damage, which is empty, cut off, no object or a value
    // of the wrong type.
    Preferences::Save();
    folder.Put("data/preferences", damage);
    Reopen();
    EXPECT_EQ(Preferences::GetInt("stars"), 12) << damage;
    EXPECT_EQ(folder.Get("data/preferences.damaged"), damage);
  }
  Preferences::Save();
  folder.Put("data/preferences", "x");
  folder.Put("data/preferences.last", "y");
  Reopen();
  // With both files damaged, the preferences start empty.
  EXPECT_FALSE(Preferences::Has("stars"));
  EXPECT_EQ(folder.Get("data/preferences.last.damaged"), "y");
}

TEST_F(PreferencesTest, SavingInTheBackgroundNeverOverwritesLaterChanges) {
  for (int i = 0; i < 50; ++i) {
    Preferences::Set("stars", i);
    Preferences::SaveInBackground();
    // Saves directly while background saves may still be running. An older one that finishes late
    // must not replace the newer number.
    if (i % 7 == 0) Preferences::Save();
    RunMainQueue();
  }
  Preferences::Save();
  // Lets late background saves finish first, so that any overwriting would show below.
  FinishWorkers();
  Reopen();
  EXPECT_EQ(Preferences::GetInt("stars"), 49);
}

}  // namespace sprout
