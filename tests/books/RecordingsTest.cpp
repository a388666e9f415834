/*
 * Checks that new recordings of a book replace the saved ones completely or not at all. Takes lie
 * in BookRecordTemp3, pass through BookRecordNext3 and end in BookRecord3. Two smaller groups of
 * checks cover folder copies and the watermark on a shared picture.
 */
#include <sys/resource.h>

#include <csignal>

#include "books/read_along/Recordings.h"
#include "engine/files/Preferences.h"
#include "sharing/Watermark.h"
#include "tests/platform/TestDevice.h"

namespace sprout {
namespace {

struct BookRecordings : DeviceTest {
  // Starts with a complete old recording and only the first of two new takes, so the first attempt
  // to save must fail.
  BookRecordings() {
    for (const char* page : {"p0.wav", "p1.wav"}) folder.Put(std::string("data/BookRecord3/") + page, "old");
    folder.Put("data/BookRecordTemp3/p0.wav", "new");
  }
  std::string Work() { return folder.Get("data/BookRecord3/p0.wav") + folder.Get("data/BookRecord3/p1.wav"); }
  const Recordings book{3};
};

TEST_F(BookRecordings, ReplaceARecordedBookOnlyCompletely) {
  EXPECT_FALSE(book.SaveTakes(2));
  EXPECT_EQ(Work(), "oldold");

  folder.Put("data/BookRecordTemp3/p1.wav", "new");
  // A leftover page from an interrupted save must not slip into the new recording, which has only
  // pages 0 and 1.
  folder.Put("data/BookRecordNext3/p2.wav", "left by a kill");
  EXPECT_TRUE(book.SaveTakes(2));
  EXPECT_EQ(Work(), "newnew");
  EXPECT_TRUE(book.IsFinished() && !FileExists(book.Saved(2)));

  book.DeleteWork();
  EXPECT_FALSE(book.IsFinished() || FileExists(book.Saved(0)));
}

TEST_F(BookRecordings, ASavedBookIsListedAtOnce) {
  Preferences::Open(folder / "preferences");
  folder.Put("data/BookRecordTemp3/p1.wav", "new");
  EXPECT_TRUE(book.SaveTakes(2));
  // Reads the file while the preferences are still open, so the entry must have been written by
  // SaveTakes itself.
  EXPECT_NE(folder.Get("preferences").find("finishWord3"), std::string::npos);
  Preferences::Open("");
}

TEST_F(BookRecordings, AFullDiskDeletesNeitherOldNorNewRecordings) {
  folder.Put("data/BookRecordTemp3/p1.wav", std::string(100'000, 'x'));
  rlimit before;
  getrlimit(RLIMIT_FSIZE, &before);
  const rlimit small{50'000, before.rlim_max};
  // Without this, the signal for exceeding the file size limit would end the process. Ignored, it
  // turns into a failed write.
  std::signal(SIGXFSZ, SIG_IGN);
  setrlimit(RLIMIT_FSIZE, &small);
  const bool isSaved = bool(book.SaveTakes(2));
  // The limit holds for the whole process, so it is lifted before the checks can write any output.
  setrlimit(RLIMIT_FSIZE, &before);
  EXPECT_FALSE(isSaved);
  EXPECT_EQ(Work(), "oldold");
  EXPECT_TRUE(book.HasAllTakes(2));
  EXPECT_FALSE(FolderExists(folder / "data/BookRecordNext3"));
}

TEST_F(BookRecordings, AFolderIsNotCopiedIntoItself) {
  folder.Put("data/a/deep/file", "x");
  // The target differs only in case, and some file systems treat both names as one folder. The
  // next target merely starts with the same letters and is allowed.
  EXPECT_FALSE(CopyDirectory(folder / "data/a", folder / "data/A/deep/"));
  EXPECT_TRUE(CopyDirectory(folder / "data/a", folder / "data/ab"));
  EXPECT_EQ(folder.Get("data/ab/deep/file"), "x");
}

TEST(Watermark, CoversOnlyItsCorner) {
  const Pixel red{255, 0, 0, 255}, white{255, 255, 255, 255};
  const auto poster = Picture::Blank(10, 8, {1, 1, 1, 1});
  TextureOverlay(*poster, *Picture::FromPixels(2, 1, {red, {}}), WaterMarkConrner::uperRight, {1, 2});
  // The 2 by 1 mark keeps 1 pixel to the right and 2 above: x = 10 - 2 - 1 = 7 and y = 8 - 1 - 2 =
  // 5, counted from the bottom. Its second pixel is transparent and leaves the poster white.
  EXPECT_EQ(poster->At(7, 5), red);
  EXPECT_EQ(poster->At(8, 5), white);
}

}  // namespace
}  // namespace sprout
