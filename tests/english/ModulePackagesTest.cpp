/*
 * Checks how a list of song packages is filled from rows of JSON and what is left of it once it
 * was saved and built again. The second test uses two lists in turn, so what it expects must
 * travel through SaveConfig and the next UpdateList.
 */
#include "english/packages/ModulePackages.h"

#include "tests/platform/TestDevice.h"

namespace sprout {
namespace {

class ModulePackagesTest : public DeviceTest {
 protected:
  static ModulePackages Songs() { return {"Song", {&EnglishCacheTimeInfo::SongResTime, nullptr}}; }
  static EnglishModuleResInfo Row(int id) {
    EnglishModuleResInfo row;
    row.JsonMap(*ParseJson(fmt::format(R"({{"item_id":{},"ver":"1.0","file":"https://a/{}.zip"}})", id, id)));
    return row;
  }
};

TEST_F(ModulePackagesTest, RefusesARowWithoutAnId) {
  ModulePackages songs = Songs();
  songs.UpdateList({Row(0), Row(2)});
  EXPECT_FALSE(songs.GetResInfo(0));
  EXPECT_TRUE(songs.GetResInfo(2));
}

TEST_F(ModulePackagesTest, KeepsDownloadedPackagesButNotRunningDownloads) {
  {
    // The inner block ends the first list before the second one exists, so no state can be shared
    // in memory through this object.
    ModulePackages songs = Songs();
    songs.UpdateList({Row(1), Row(2)});
    songs.GetResInfo(1)->DownloadStatus = DownloadStatus::Downloading;
    songs.GetResInfo(2)->DownloadStatus = DownloadStatus::DownloadComplete;
    // The row offers "ver" 1.0, so the stored version matches when IsComplete is asked later.
    songs.GetResInfo(2)->LocalVersion = "1.0";
    songs.SaveConfig();
  }
  ModulePackages songs = Songs();
  songs.UpdateList({Row(1), Row(2)});
  EXPECT_EQ(songs.GetResInfo(1)->DownloadStatus, DownloadStatus::WaitDownload);
  EXPECT_TRUE(songs.GetResInfo(2)->IsComplete());
}

}  // namespace
}  // namespace sprout
