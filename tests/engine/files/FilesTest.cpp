/*
 * Changes real files in a test folder and checks what is left after success, failure and refusal.
 * Failed writes must leave the old content, and paths that lead into the built-in folder must be
 * refused however they are spelled or linked. Further tests cover the search for built-in files,
 * the error of a folder lock and the splitting of paths, which needs no files.
 */
#include "engine/files/Files.h"

#include <signal.h>
#include <sys/resource.h>
#include <sys/stat.h>
#include <unistd.h>

#include "engine/files/FolderLock.h"
#include "tests/TestFolder.h"

namespace sprout {
namespace fs = std::filesystem;
using namespace std::string_literals;

// While this object exists, files cannot grow beyond a few bytes, as on a full disk.
class FullDisk {
 public:
  // Lowers the soft limit and keeps the hard one, so the destructor can raise it again without
  // special rights.
  explicit FullDisk(rlim_t bytes) {
    // Without this, a write beyond the limit would end the program with a signal instead of
    // returning an error.
    handler = signal(SIGXFSZ, SIG_IGN);
    getrlimit(RLIMIT_FSIZE, &before);
    rlimit limit{bytes, before.rlim_max};
    setrlimit(RLIMIT_FSIZE, &limit);
  }
  ~FullDisk() {
    // The limit goes back first, while the signal is still ignored.
    setrlimit(RLIMIT_FSIZE, &before);
    signal(SIGXFSZ, handler);
  }

 private:
  rlimit before;
  sighandler_t handler;
};

TEST(Files, KeepTheOldContentWhenWritingFails) {
  TestFolder folder;
  ASSERT_TRUE(WriteFile(folder / "data/new/a", "old"));
  {
    FullDisk disk(10);
    EXPECT_FALSE(WriteFile(folder / "data/new/a", "more than ten bytes"));
    // The file holds 3 of the 10 bytes allowed, so part of the new text would fit. The check for
    // "old" below shows that no such part remains.
    EXPECT_FALSE(AppendFile(folder / "data/new/a", "more than ten bytes"));
    // The path runs through a file as if it were a folder, so it cannot be created.
    EXPECT_FALSE(WriteFile(folder / "data/new/a/below a file", ""));
  }
  EXPECT_EQ(folder.Get("data/new/a"), "old");
  EXPECT_TRUE(AppendFile(folder / "data/new/a", "er"));
  EXPECT_EQ(folder.Get("data/new/a"), "older");
  EXPECT_EQ(std::distance(fs::directory_iterator(folder / "data/new"), {}),
            1);  // no incomplete file is left
  EXPECT_TRUE(WriteFile(folder / "data/secret", "x", true));
  EXPECT_EQ(fs::status(folder / "data/secret").permissions(), fs::perms::owner_read | fs::perms::owner_write);
  EXPECT_FALSE(ReadFile(folder / "data"));
  EXPECT_FALSE(ReadFile(folder / "data/none"));
}

TEST(Files, BuiltInFolderRefusesEveryChange) {
  TestFolder folder;
  folder.Put("builtin/ui/a", "a");
  folder.Put("source/b", "b");
  folder.Put("data/mine", "mine");
  fs::create_directory_symlink(folder / "builtin", folder / "data/link");
  fs::create_directory_symlink(folder / "builtin/ui", folder / "data/deep");
  fs::create_symlink(folder / "builtin/ui/a", folder / "data/file");
  // What is reached through the built-in folder counts as built in, even when a link there points
  // outside.
  fs::create_directory_symlink(folder / "source", folder / "builtin/linked");
  // Links must be followed before ".." is applied: "data/deep/../ui/a" looks like "data/ui/a", but
  // "deep" points to "builtin/ui", so it really means "builtin/ui/a". One path also passes through
  // a folder that does not exist.
  for (std::string path :
       {"builtin/ui/a", "data/../builtin/ui/a", "data/none/../../builtin/ui/a", "data/link/ui/a",
        "data/deep/../ui/a", "./builtin//ui/./a", "data/link/linked/b", "builtin/linked/b"}) {
    EXPECT_TRUE(Folders::IsBuiltIn(folder / path)) << path;
    EXPECT_FALSE(WriteFile(folder / path, "x")) << path;
    EXPECT_FALSE(AppendFile(folder / path, "x")) << path;
    EXPECT_FALSE(CopyFile(folder / "data/mine", folder / path)) << path;
    EXPECT_FALSE(MoveFile(folder / "data/mine", folder / path)) << path;
    EXPECT_FALSE(MoveFile(folder / path, folder / "data/taken")) << path;
    EXPECT_FALSE(Delete(folder / path)) << path;
    EXPECT_FALSE(CreateFolder(folder / path + "/x")) << path;
  }
  // Appending would follow this link and change the built-in file itself.
  EXPECT_FALSE(AppendFile(folder / "data/file", "x"));
  // Some of these name the built-in folder and "data/.." names its parent. Deleting either would
  // remove the built-in files.
  for (std::string path : {"builtin", "builtin/", "data/..", "data/deep/..", "builtin/ui/.."})
    EXPECT_FALSE(Delete(folder / path)) << path;
  EXPECT_FALSE(Delete(""));
  EXPECT_FALSE(ReplaceFolder(folder / "source", folder / "builtin"));
  EXPECT_EQ(folder.Get("builtin/ui/a"), "a");
  EXPECT_EQ(folder.Get("source/b"), "b");
  EXPECT_EQ(folder.Get("data/mine"), "mine");

  EXPECT_TRUE(Delete(folder / "data/link"));  // deletes the link, but not the folder to which it points
  // The folder still contains two links into the built-in folder, and deleting must not follow
  // them.
  EXPECT_TRUE(Delete(folder / "data"));
  EXPECT_EQ(folder.Get("builtin/ui/a"), "a");
  // A common beginning is not enough, because "builtin2" is a different folder.
  EXPECT_FALSE(Folders::IsBuiltIn(folder / "builtin2/a"));
}

TEST(Files, MoveCopyAndReplace) {
  TestFolder folder;
  folder.Put("data/a/1", "one");
  folder.Put("data/b/2", "two");
  EXPECT_TRUE(CopyFile(folder / "data/a/1", folder / "data/c/1"));
  EXPECT_TRUE(MoveFile(folder / "data/c/1", folder / "data/b/3"));
  EXPECT_EQ(ListFolder(folder / "data/b"), (std::vector<std::string>{"2", "3"}));
  // The old file "1" disappears with the replaced folder, and the source folder is gone
  // afterwards, as the last listing shows.
  EXPECT_TRUE(ReplaceFolder(folder / "data/b", folder / "data/a"));
  EXPECT_EQ(ListFolder(folder / "data/a"), (std::vector<std::string>{"2", "3"}));
  // A missing source must be noticed before the target is touched.
  EXPECT_FALSE(ReplaceFolder(folder / "data/none", folder / "data/a"));
  // This text began in "a/1", was copied to "c/1", moved to "b/3" and came back with the whole
  // folder.
  EXPECT_EQ(folder.Get("data/a/3"), "one");
  EXPECT_EQ(ListFolder(folder / "data"), (std::vector<std::string>{"a", "c"}));
}

TEST(Files, BuiltInFilesAreFoundWithoutRegardToCaseAndEnding) {
  TestFolder folder;
  folder.Put("builtin/UI/Star.png", "");
  folder.Put("builtin/UI/star.json", "");
  folder.Put("builtin/Level.1", "");
  static constexpr std::array Endings{".jpg", ".png"};
  // An ending from the list may stand for another one, so "star.jpg" finds the ".png" file.
  // ".json" is not in the list, and ".2" is part of the name, so "level.2" must not find
  // "Level.1". Paths that leave the folder find nothing.
  for (auto& [path, name] : std::vector<std::pair<std::string, std::string>>{{"ui/star", "UI/Star.png"},
                                                                             {"Ui/STAR.PNG", "UI/Star.png"},
                                                                             {"ui/star.jpg", "UI/Star.png"},
                                                                             {"ui/star.json", ""},
                                                                             {"level.2", ""},
                                                                             {"../builtin/ui/star", ""}})
    EXPECT_EQ(FindBuiltIn(path, Endings), name.empty() ? "" : folder / "builtin/" + name) << path;
  // Without a list of endings, the ending must match and only case is ignored.
  EXPECT_EQ(FindBuiltIn("ui/star.json"), folder / "builtin/UI/star.json");
  EXPECT_EQ(FindBuiltIn("level.1"), folder / "builtin/Level.1");
}

TEST(FolderLock, NamesAFileThatBelongsToAnotherUser) {
  TestFolder folder;
  folder.Put("data/preferences", "x");
  EXPECT_TRUE(LockFolder(folder / "data"));
  // The other user may pass through the outer folder and write to the inner one, so the file is
  // the only obstacle. Mode 0 shuts out its owner too, which makes the test work for ordinary
  // users. Each call returns 0 on success, hence the sum.
  ASSERT_EQ(chmod((folder / "").c_str(), 0755) + chmod((folder / "data").c_str(), 0777) +
                chmod((folder / "data/preferences").c_str(), 0),
            0);
  // The administrator may read all files, so the test continues as another user.
  constexpr uid_t Nobody = 65534;
  const bool isAdministrator = geteuid() == 0;
  // Changes the effective user alone, which allows the switch back to 0.
  if (isAdministrator) ASSERT_EQ(seteuid(Nobody), 0);
  const auto locked = LockFolder(folder / "data");
  // Comes before the checks, because a failed one would leave the test while still running as the
  // other user.
  if (isAdministrator) ASSERT_EQ(seteuid(0), 0);
  ASSERT_FALSE(locked);
  EXPECT_NE(locked.error().message.find(folder / "data/preferences"), std::string::npos);
}

TEST(Paths, SplitIntoFolderNameAndEnding) {
  EXPECT_EQ(Paths::Join("a/", "b"), "a/b");
  EXPECT_EQ(Paths::Join("", "b"), "b");
  EXPECT_EQ(Paths::Folder("a/b/c.png"), "a/b");
  EXPECT_EQ(Paths::Folder("/c"), "/");
  EXPECT_EQ(Paths::Name("a/b.c/d"), "d");
  EXPECT_EQ(Paths::Ending("a/b.c/d"), "");
  EXPECT_EQ(Paths::Ending("a/b.tar.GZ"), ".gz");
  EXPECT_EQ(Paths::Stem("a/b.tar.GZ"), "b.tar");
  for (std::string path : {"a", "a/b", "./a", "..a"}) EXPECT_TRUE(Paths::StaysInside(path)) << path;
  // Any ".." part is refused, even in "a/../b", which would end inside. Backslashes count as
  // separators, and the suffix keeps the zero byte in the last text.
  for (std::string path : std::vector<std::string>{"", ".", "/a", "..", "a/../..", "a/..", "../a", "..\\a",
                                                   "a/../../a", "a/../b", "a\\b\\c/../../x", "a\0b"s})
    EXPECT_FALSE(Paths::StaysInside(path)) << path;
}

}  // namespace sprout
