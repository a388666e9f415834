/*
 * Queues changes to several files and checks that they reach the disk together, survive a full
 * disk and are completed after an interruption. Each queued change supplies a function for its
 * text and one for errors, and the preferences join the same save. The folder helper shows a
 * missing file as "(none)", which the expected texts rely on.
 */
#include "engine/files/Saving.h"

#include "engine/files/Preferences.h"
#include "engine/files/SimulatedFullDisk.h"
#include "tests/TestFolder.h"
#include "tests/Waiting.h"

namespace sprout {
namespace {

struct SavingTest : testing::Test {
  SavingTest() { Preferences::Open(folder / "data/preferences"); }
  ~SavingTest() override { Preferences::Open(""); }
  // A failed save fails the test, so this suits only tests with room on the disk.
  void Save(const std::string& name, std::function<std::string()> text) {
    Saving::Soon(folder / name,
                 [text] { return Saving::Content{text, [](const Error&) { ADD_FAILURE(); }}; });
  }
  TestFolder folder;
};

TEST_F(SavingTest, SavesChangesTogether) {
  std::string seen;
  Preferences::Set("coins", 20);
  Save("data/a lesson", [] { return "done"; });
  Save("data/z lesson", [&] {
    // Runs while the contents are being made. Both other files must still be missing, since no
    // file may be put in place before all texts are ready.
    seen = folder.Get("data/preferences") + folder.Get("data/a lesson");
    return "done";
  });
  Saving::Finish(folder / "data/another file");
  EXPECT_EQ(folder.Get("data/a lesson"), "(none)") << "reading another file must not split the change";
  bool isSaved = false;
  Saving::After([&] { isSaved = true; });
  ASSERT_TRUE(Await([&] { return isSaved; }));
  EXPECT_EQ(seen, "(none)(none)");
  EXPECT_EQ(folder.Get("data/preferences") + folder.Get("data/a lesson"), R"({"coins":20}done)");
}

TEST_F(SavingTest, SavesAgainWhenTheDiskHasRoom) {
  int failures = 0;
  simulatesFullDisk = true;
  Preferences::Set("coins", 20);
  Saving::Soon(folder / "data/list",
               [] { return Saving::Content{[] { return "old"; }, [](const Error&) {}}; });
  Saving::Finish();
  // Removing the file also drops its waiting save, which would otherwise create it once there is
  // room.
  EXPECT_TRUE(Saving::Remove(folder / "data/list"));
  for (const char* text : {"a coin", "two coins"}) {
    Saving::Soon(folder / "data/ledger", [&, text] {
      return Saving::Content{[text] { return text; }, [&](const Error&) { ++failures; }};
    });
    Saving::Finish();
  }
  EXPECT_EQ(folder.Get("data/ledger"), "(none)");
  // Reading gives the newest waiting text although the file does not exist yet.
  EXPECT_EQ(Saving::Read(folder / "data/ledger").ValueOr("(none)"), "two coins");
  simulatesFullDisk = false;
  const auto saved = [&] { return folder.Get("data/preferences") + folder.Get("data/ledger"); };
  // No new save is requested here, so the waiting one must be tried again as time passes.
  EXPECT_TRUE(PassUntil([&] { return saved() == R"({"coins":20}two coins)"; })) << saved();
  // One failure for each of the two texts. Later attempts are not reported again.
  EXPECT_EQ(failures, 2);
  EXPECT_EQ(folder.Get("data/list"), "(none)") << "it was deleted";
}

TEST_F(SavingTest, CompletesAnInterruptedSaveAndRemovesLeftovers) {
  // Lists the files of an interrupted save. The first is already in place, the second still waits
  // under its temporary name, and the third leads outside the folder and must be ignored.
  folder.Put("data/saving", "Config/moved\nConfig/waiting\n../outside\n");
  folder.Put("data/Config/moved", "new");
  folder.Put("data/Config/waiting", "old");
  folder.Put("data/Config/.new-next-waiting", "new");
  folder.Put("data/Config/unlisted", "old");
  folder.Put(".new-next-outside", "new");
  const char* leftovers[] = {"data/Config/.new-next-unlisted", "data/Levels/.new-123-4", "data/.new-Item7/a"};
  for (const char* name : leftovers) folder.Put(name, "half");
  std::this_thread::sleep_for(40ms);  // makes these files older than the start of this run

  Saving::Resume();
  Saving::RemoveUnfinished();
  // Appears while old leftovers may still be being removed in the background, and must survive
  // because it is newer.
  folder.Put("data/.new-5-6", "of this run");
  ASSERT_TRUE(Await([] { return !RunningJobs(); }));
  EXPECT_EQ(folder.Get("data/Config/moved") + folder.Get("data/Config/waiting"), "newnew");
  EXPECT_EQ(folder.Get("data/Config/unlisted") + folder.Get("outside"), "old(none)");
  for (const char* name : leftovers) EXPECT_EQ(folder.Get(name), "(none)") << name;
  EXPECT_EQ(folder.Get("data/.new-5-6"), "of this run");
}

}  // namespace
}  // namespace sprout
