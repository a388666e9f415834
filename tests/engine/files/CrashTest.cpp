// Saved files survive when the program is killed at any moment.
#include <fcntl.h>
#include <signal.h>
#include <sys/mman.h>
#include <sys/wait.h>
#include <unistd.h>

#include <thread>

#include "engine/files/Database.h"
#include "engine/files/Preferences.h"
#include "engine/files/Saving.h"
#include "tests/TestFolder.h"

namespace sprout {
namespace {

constexpr const char* Place = "SPROUT_CRASH_FOLDER";

// The last number that the writing program has saved to all its files. It is in shared memory, so the test
// can read it after killing that program.
struct Saved {
  // The value outlives the writer because the mapping is shared and backed by a file. A second
  // object for the same folder therefore continues with the number stored before.
  explicit Saved(const std::string& folder) {
    const int file = open((folder + "/saved").c_str(), O_RDWR | O_CREAT, 0600);
    // A new file is empty, and touching a mapping beyond its end would kill the program. Growing
    // it fills it with zeros, so counting starts from 0, while a file of this size keeps its
    // number.
    EXPECT_EQ(ftruncate(file, sizeof(int)), 0);
    number = static_cast<std::atomic<int>*>(
        mmap(nullptr, sizeof(int), PROT_READ | PROT_WRITE, MAP_SHARED, file, 0));
    // The mapping stays valid after the file is closed.
    close(file);
  }
  ~Saved() { munmap(number, sizeof(int)); }
  std::atomic<int>* number;
};

}  // namespace

// Writes files until it is killed. The test `LosesNoSavedFile` runs it as a separate program.
TEST(Crash, DISABLED_Writer) {
  const char* folder = getenv(Place);
  ASSERT_TRUE(folder);
  Saved saved(folder);
  Folders::Set(Folders::BuiltIn(), folder);
  Preferences::Open(std::string(folder) + "/preferences");
  Database database = *Database::Open(std::string(folder) + "/stars.db");
  ASSERT_TRUE(database.Run("CREATE TABLE IF NOT EXISTS stars (number)"));
  // Continues after the last round's number. A kill between saving and storing the number makes
  // this repeat a value, which the table accepts because its column is not unique.
  for (int i = *saved.number + 1;; ++i) {
    Preferences::Set("one", i);
    Preferences::Set("other", i);
    Saving::Soon(std::string(folder) + "/lesson",
                 [i] { return Saving::Content{[i] { return std::to_string(i); }, [](const Error&) {}}; });
    Preferences::Save();
    ASSERT_TRUE(database.Together([&]() -> Result<void> {
      // The pair adds up to zero, so half a transaction would show as a sum other than 0.
      for (int number : {i, -i})
        if (auto added = database.Run("INSERT INTO stars VALUES (?)", std::array{Value(number)}); !added)
          return added.error();
      return {};
    }));
    *saved.number = i;
  }
}

TEST(Crash, LosesNoSavedFile) {
  TestFolder folder;
  setenv(Place, (folder / "data").c_str(), 1);
  Saved saved(folder / "data");
  for (int round = 0; round < 8; ++round) {
    const int before = *saved.number;
    const pid_t writer = fork();
    if (writer == 0) {
      const int silence = open("/dev/null", O_WRONLY);
      dup2(silence, 1);
      // Runs this same test program again. It inherits the folder from the environment, and the
      // second flag is needed because the writer is disabled by its name.
      execl("/proc/self/exe", "tests", "--gtest_filter=Crash.DISABLED_Writer",
            "--gtest_also_run_disabled_tests", nullptr);
      // Reached only if the program could not be started. It leaves the child at once, without
      // running the exit handlers copied from the test.
      _exit(1);
    }
    for (int wait = 0; *saved.number < before + 3 && wait < 10000; ++wait)
      std::this_thread::sleep_for(std::chrono::milliseconds(1));
    // Moves the kill to another point of the writing loop in every round, from 0 to 9597
    // microseconds after the third save was seen.
    std::this_thread::sleep_for(std::chrono::microseconds(1371 * round));
    kill(writer, SIGKILL);
    waitpid(writer, nullptr, 0);
    const int number = *saved.number;
    ASSERT_GE(number, before + 3);

    // Completes an interrupted save first, since the lesson and the preferences are compared below
    // as one change.
    Saving::Resume();
    Preferences::Open(folder / "data/preferences");
    EXPECT_EQ(folder.Get("data/lesson"), std::to_string(Preferences::GetInt("one")));
    // The files may be ahead of the shared number: if the kill comes after 6 was saved but before
    // it was stored, the number still reads 5.
    EXPECT_GE(Preferences::GetInt("one"), number);
    EXPECT_EQ(Preferences::GetInt("one"), Preferences::GetInt("other"));
    Preferences::Open("");
    auto database = Database::Open(folder / "data/stars.db");
    ASSERT_TRUE(database);
    EXPECT_EQ((*database->Query("PRAGMA integrity_check"))[0].begin()->value, Value("ok"));
    const Record sums = (*database->Query("SELECT SUM(number) AS sum, MAX(number) AS most FROM stars"))[0];
    EXPECT_EQ(*sums.Find("sum"), Value(0));
    EXPECT_GE(*sums.Find("most")->AsInt(), number);
  }
}

}  // namespace sprout
