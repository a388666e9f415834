#include "engine/files/Archive.h"

#include <sys/stat.h>
#include <zip.h>

#include <thread>

#include "tests/TestFolder.h"

namespace sprout {

// Makes a zip archive with any names, as an attacker could.
static void MakeArchive(const std::string& path, const std::vector<std::string>& names,
                        bool lastIsLink = false) {
  zip_t* zip = zip_open(path.c_str(), ZIP_CREATE | ZIP_TRUNCATE, nullptr);
  zip_int64_t place = 0;
  for (auto& name : names) place = zip_file_add(zip, name.c_str(), zip_source_buffer(zip, "/etc", 4, 0), 0);
  if (lastIsLink) zip_file_set_external_attributes(zip, place, 0, ZIP_OPSYS_UNIX, (S_IFLNK | 0777u) << 16);
  ASSERT_EQ(zip_close(zip), 0);
}

TEST(Archive, UnpacksAFolderAndReplacesTheOldOne) {
  TestFolder folder;
  std::string large(3'000'000, 'x');
  folder.Put("data/in/深/b.txt", "two");
  folder.Put("data/in/a.png", "");
  folder.Put("data/in/large", large);
  folder.Put("data/out/old", "old");
  for (std::string password : {"", "secret"}) {
    ASSERT_TRUE(Pack(folder / "data/in", folder / "data/a.zip", password));
    std::vector<float> shares;
    ASSERT_TRUE(
        Unpack(folder / "data/a.zip", folder / "data/out/", password, [&](float s) { shares.push_back(s); }));
    EXPECT_EQ(ListFolder(folder / "data/out"), (std::vector<std::string>{"a.png", "large", "深"}));
    EXPECT_EQ(folder.Get("data/out/深/b.txt"), "two");
    EXPECT_EQ(folder.Get("data/out/large"), large);
    EXPECT_TRUE(std::ranges::is_sorted(shares));
    EXPECT_EQ(shares.back(), 1);
  }
  for (std::string password : {"", "wrong"}) {
    EXPECT_FALSE(Unpack(folder / "data/a.zip", folder / "data/out", password));
    EXPECT_FALSE(Archive::Open(folder / "data/a.zip", password)->Read("large"));
  }
  ASSERT_TRUE(Pack(folder / "data/in", folder / "data/b.zip"));
  EXPECT_FALSE(Unpack(folder / "data/b.zip", folder / "builtin/new"));
}

TEST(Archive, MaliciousAndDamagedArchivesChangeNothing) {
  TestFolder folder;
  folder.Put("data/out/old", "old");
  std::string archive = folder / "data/a.zip";
  for (auto& names : std::vector<std::vector<std::string>>{{"good", "../evil"},
                                                           {"good", "/tmp/evil"},
                                                           {"good", "a/../../evil"},
                                                           {"good", "a\\b\\c\\d/../../../evil"},
                                                           {"good", "good/below a file"}}) {
    MakeArchive(archive, names);
    EXPECT_FALSE(Unpack(archive, folder / "data/out")) << names[1];
  }
  MakeArchive(archive, {"link"}, true);
  EXPECT_FALSE(Unpack(archive, folder / "data/out"));
  EXPECT_FALSE(Unpack(folder / "data/none.zip", folder / "data/out"));

  MakeArchive(archive, {"a", "b/c"});
  std::string whole = folder.Get("data/a.zip");
  for (size_t size = 0; size < whole.size(); size += 7) {
    folder.Put("data/a.zip", whole.substr(0, size));
    EXPECT_FALSE(Unpack(archive, folder / "data/out")) << size;
    EXPECT_FALSE(Archive::Open(archive)) << size;
  }
  std::string greedy = whole;
  greedy[greedy.find("PK\1\2") + 27] = 0x41;  // the archive claims that its entry is larger than a gigabyte
  folder.Put("data/a.zip", greedy);
  EXPECT_NE(Unpack(archive, folder / "data/out").error().detail.find("too large"), std::string::npos);
  std::string changed = whole;
  changed[changed.find("/etc")] = 'x';
  folder.Put("data/a.zip", changed);
  EXPECT_FALSE(Archive::Open(archive)->Read("a"));

  EXPECT_EQ(folder.Get("data/out/old"), "old");
  // No incomplete files are left.
  EXPECT_EQ(std::distance(std::filesystem::directory_iterator(folder / "data"), {}), 2);
}

TEST(Archive, RefusesTextsThatAreTooLarge) {
  TestFolder folder;
  const std::string large((16 << 20) + 1, ' ');
  for (const char* name : {"a.json", "a.mp4"}) folder.Put(fmt::format("data/in/{}", name), large);
  ASSERT_TRUE(Pack(folder / "data/in", folder / "data/a.zip"));
  auto archive = Archive::Open(folder / "data/a.zip");
  ASSERT_TRUE(archive);
  EXPECT_FALSE(archive->Read("a.json"));
  EXPECT_TRUE(archive->Read("a.mp4"));
}

TEST(Archive, SeveralThreadsCanReadItWhileItsFileIsReplaced) {
  TestFolder folder;
  for (int i = 0; i < 50; ++i) folder.Put(fmt::format("data/in/{}", i), std::string(1000 * i, 'a' + i % 26));
  ASSERT_TRUE(Pack(folder / "data/in", folder / "data/a.zip"));
  auto archive = Archive::Open(folder / "data/a.zip");
  ASSERT_TRUE(archive);
  ASSERT_TRUE(WriteFile(folder / "data/a.zip", "something else"));
  std::vector<std::thread> threads;
  std::atomic<int> right = 0;
  for (int t = 0; t < 4; ++t)
    threads.emplace_back([&] {
      for (int i = 0; i < 50; ++i)
        right += archive->Read(std::to_string(i)).ValueOr("") == std::string(1000 * i, 'a' + i % 26);
    });
  for (auto& thread : threads) thread.join();
  EXPECT_EQ(right, 200);
  EXPECT_FALSE(archive->Read("50"));
}

}  // namespace sprout
