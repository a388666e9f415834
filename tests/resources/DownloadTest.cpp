/*
 * Runs the package download and unpacking code against a local web server that can refuse, cut
 * off, delay or falsify its replies. The fixture packs two real zip files and names them by their
 * hash, so a wrong byte shows up as a mismatch between name and content. Tests then take one of
 * three ways in: Fetch starts a single download, Queue and Run take a package record through
 * download, unpacking and a file check, and some tests drive the list and background classes
 * directly. Server settings are shared with the server's thread, and a test that holds the gate
 * keeps replies back. The services are singletons, so what a test leaves in them has to be
 * destroyed before the next one.
 */
#include <fcntl.h>
#include <sys/stat.h>

#include "engine/core/Bus.h"
#include "engine/files/Archive.h"
#include "platform/MsgConst.h"
#include "resources/FileUtil.h"
#include "resources/QETag.h"
#include "resources/download/DownlaodFile.h"
#include "resources/download/Downloader.h"
#include "resources/lists/EnglishLevelResService.h"
#include "resources/lists/LevelCatalogue.h"
#include "resources/lists/SingleResService.h"
#include "resources/queues/LevelBGDownload.h"
#include "resources/queues/Unpacking.h"
#include "tests/net/ApiTest.h"

namespace sprout {
namespace {

// A server for packages that misbehaves in ways that the test chooses.
class DownloadTest : public DeviceTest {
 protected:
  // The unsigned factor matters: 299999 * 7919 is 2375692081, which is more than a signed 32-bit
  // int can hold.
  DownloadTest() {
    for (int i = 0; i < 300000; ++i) content += static_cast<char>(i * 7919u >> 5);
    folder.Put("package/scene", content);
    EXPECT_TRUE(Pack(folder / "package", folder / "new.zip"));
    bytes = folder.Get("new.zip");
    // Taken from the finished zip file, because the integrity check compares the content with this
    // name. A test that wants different bytes to pass the check must therefore also build a new
    // name.
    name = QETag::CalcHash(folder / "new.zip") + ".zip";
    // One more file in the same folder gives the second package other bytes and so another hash.
    folder.Put("package/more", "more");
    EXPECT_TRUE(Pack(folder / "package", folder / "other.zip"));
    otherBytes = folder.Get("other.zip");
    other = QETag::CalcHash(folder / "other.zip") + ".zip";
    server.Get("/.*", [this](const httplib::Request& request, httplib::Response& response) {
      // Counted before the gate, so a request that is still being held back is already included.
      ++requests;
      std::lock_guard wait(gate);
      range = request.get_header_value("Range");
      // Sends the whole file, like a server that does not support ranges.
      if (status != 206) const_cast<httplib::Request&>(request).ranges.clear();
      // Only error codes are copied into the reply. For 200 and 206 the library picks the code
      // itself, depending on whether the ranges were left in the request.
      if (status >= 400) {
        response.status = status;
        return response.set_content("<html>sorry</html>", "text/html");
      }
      // Any address that does not end with the second package's name gets the first package, even
      // made-up ones such as /0 or /newest.zip.
      std::string sent = request.path.ends_with(other) ? otherBytes : bytes;
      if (request.path.starts_with("/wrong/")) sent = std::string(5000, 'x');
      if (!isCut) return response.set_content(sent, "application/zip");
      // Announces the full size, sends the first half and then returns false, which ends the
      // connection early. The bytes are captured by value because the provider runs after this
      // handler has returned.
      response.set_content_provider(sent.size(), "application/zip",
                                    [sent](size_t, size_t, httplib::DataSink& sink) {
                                      sink.write(sent.data(), sent.size() / 2);
                                      return false;
                                    });
    });
    server.Start();
    url = server / name;
    path = folder / "data/x/" + name;
  }
  // Downloads are stopped first, while the server and the strings of the fixture still exist;
  // members are destroyed only after this body.
  ~DownloadTest() override {
    DownlaodFile::_Instance().StopDownload();
    SingleResService::DestoryInstance();
    LevelResService::DestoryInstance();
  }

  // Returns "complete", the error message, or "not started" if the start failed or gave no
  // download. A download that reports another path than the requested one returns that path, so
  // that the comparison in the test shows it.
  std::string Fetch() {
    std::string end;
    auto started = DownlaodFile::_Instance().StartDownload(url, path);
    if (!started || !*started) return "not started";
    (*started)->RegisteErrorBack([&](std::string, int, std::string message) { end = message; });
    (*started)->RegisteCompleteBack(
        [&](std::string, int, std::string at) { end = at == path ? "complete" : at; });
    EXPECT_TRUE(Await([&] { return !end.empty(); }));
    return end;
  }

  // Registers item 9 with the current url and returns the service's own record. A test that wants
  // another address must change url before it calls this.
  std::shared_ptr<ModuleResInfo> Package() {
    ModuleResInfo info;
    info.JsonMap(Record({{"item_id", 9}, {"ver", "1.0"}, {"file", url}}));
    auto& packages = SingleResService::getInstance();
    packages.UpdateList({info});
    auto record = packages.GetResInfo(9);
    record->SavePath = packages.GetDownloadSavePath(url);
    return record;
  }
  // The prefix keeps the result from being empty even if the queue quits without a message.
  // Waiting for the jobs as well means that no worker is still changing files when the test looks
  // at the disk.
  std::string Run(std::shared_ptr<StepQueue> queue) {
    std::string end;
    queue->OnQueueComplete.Add([&] { end = "complete"; });
    queue->OnQueueQuit.Add([&](std::string message) { end = "quit: " + message; });
    queue->Start();
    EXPECT_TRUE(Await([&] { return !end.empty() && RunningJobs() == 0; }));
    return end;
  }
  // Builds the usual three steps: download, unpack, and check that "scene" exists. The last text
  // names the missing thing in the message, as AMissingFileMakesThePackageDownloadAgain expects.
  std::shared_ptr<BatchDownloadQueue> Queue(std::shared_ptr<PackageRecord> record) {
    auto& packages = SingleResService::getInstance();
    auto queue = std::make_shared<BatchDownloadQueue>();
    queue->AddItem(std::make_shared<BatchDownloadItem>(record, false));
    // The zip path is worked out from LevelFile now, so LevelFile must have its final value before
    // the queue is built, and SavePath must agree with it.
    queue->AddItem(std::make_shared<BatchUnZipItem>(
        record, false, packages.GetDownloadSavePath(record->LevelFile), packages.GetItemPath(9)));
    queue->AddItem(
        std::make_shared<BatchFileExistItem>(record, false, packages.GetItemPath(9) + "scene", "关卡资源"));
    return queue;
  }

  std::string content, bytes, name, otherBytes, other, url, path, range;
  // Atomic because the test changes or reads these while the server's thread uses them.
  std::atomic<int> status = 206, requests = 0;
  std::atomic<bool> isCut = false;
  std::mutex gate;
  // Declared last and therefore destroyed first, while the mutex and strings that its handler uses
  // are still there.
  HttpServer server;
};

TEST_F(DownloadTest, ContinuesAnInterruptedDownload) {
  folder.Put("data/x/" + name + ".temp", bytes.substr(0, 3000));
  EXPECT_EQ(Fetch(), "complete");
  // The 3000 bytes on the disk are numbers 0 to 2999, so the request starts at 3000 and leaves the
  // end open.
  EXPECT_EQ(range, "bytes=3000-");
  EXPECT_TRUE(FileUtil::CheckZipMd5(path));
  EXPECT_FALSE(FileExists(path + ".temp"));
}

// Each case starts with some bytes in the temporary file. In the first two the requested range
// begins at or beyond the end of the real file, so the server has nothing to add. In the third the
// whole file comes back, and appending it would make the result 100 bytes too long. In the fourth
// the 100 bytes must survive and the error page must not be added to them.
TEST_F(DownloadTest, HandlesUnexpectedReplies) {
  struct Case {
    const char* what;
    int status;
    std::string before;  // the part of the file that is already on the disk
    const char* end;
  };
  for (auto& [what, status, before, end] :
       std::vector<Case>{{"all came before the end", 206, bytes, "complete"},
                         {"the rest of another file", 206, std::string(bytes.size() + 5, 'x'), "complete"},
                         {"a server without ranges", 200, bytes.substr(0, 100), "complete"},
                         {"an error page", 404, bytes.substr(0, 100), "网络异常，请重试!"}}) {
    // The loop's own status hides the member, hence this->.
    this->status = status;
    (void)Delete(path);
    folder.Put("data/x/" + name + ".temp", before);
    EXPECT_EQ(Fetch(), end) << what;
    if (status < 400) EXPECT_EQ(ReadFile(path).ValueOr({}), bytes) << what;
    else EXPECT_EQ(FileSize(path + ".temp"), int64_t(before.size())) << what;
  }
}

TEST_F(DownloadTest, KeepsTheDownloadedPartWhenTheConnectionIsLost) {
  isCut = true;
  EXPECT_EQ(Fetch(), "网络异常，请重试!");
  // The size is read only when no job is running, since a late write would change both it and the
  // range expected below.
  EXPECT_TRUE(Await([] { return RunningJobs() == 0; }));
  const int64_t here = FileSize(path + ".temp");
  EXPECT_GT(here, 0);
  isCut = false;
  EXPECT_EQ(Fetch(), "complete");
  EXPECT_EQ(range, fmt::format("bytes={}-", here));
  EXPECT_EQ(ReadFile(path).ValueOr({}), bytes);
}

// The gate keeps the first download open without an answer. Replacing the package then must leave
// its temporary file alone; after the stop, the next replacement removes it, although by then the
// list already names a different package.
TEST_F(DownloadTest, TheUnfinishedDownloadOfAReplacedPackageIsDeletedUnlessItStillRuns) {
  const std::string temporary = Package()->SavePath + ".temp";
  const auto replace = [](const std::string& file) {
    ModuleResInfo info;
    info.JsonMap(Record({{"item_id", 9}, {"ver", "1.0"}, {"file", file}}));
    SingleResService::getInstance().UpdateList({info});
    FinishWorkers();
  };
  // Must be locked before the download starts, or it could finish before the package is replaced.
  std::unique_lock wait(gate);
  ASSERT_TRUE(DownlaodFile::_Instance().StartDownload(url, Package()->SavePath));
  replace(server / other);
  EXPECT_TRUE(FileExists(temporary));
  DownlaodFile::_Instance().StopDownload();
  replace(server / "newest.zip");
  EXPECT_FALSE(FileExists(temporary));
}

// Fetch returns "not started" if the address is still taken, so this also checks that a stop frees
// it immediately. The ten rounds vary the moment at which the stop hits the transfer.
TEST_F(DownloadTest, ContinuesAtOnceAfterItWasStopped) {
  for (int i = 0; i < 10; ++i) {
    auto started = DownlaodFile::_Instance().StartDownload(url, path);
    ASSERT_TRUE(started && *started);
    // A fast transfer may be over before any progress is seen, so a finished file counts too.
    EXPECT_TRUE(Await([&] { return (*started)->DownedLength() > 0 || FileExists(path); }));
    DownlaodFile::_Instance().StopDownload(url);
    EXPECT_EQ(Fetch(), "complete");
    EXPECT_EQ(ReadFile(path).ValueOr({}), bytes);
    ASSERT_TRUE(Delete(path));
  }
}

TEST_F(DownloadTest, ASlowDiskSlowsTheDownloadButNoFrame) {
  // 24 MiB is far more than a pipe and the download's own buffer should take up, so an unread pipe
  // has to bring the transfer to a halt.
  bytes.resize(24 << 20, 'x');
  ASSERT_TRUE(CreateFolder(folder / "data/x"));
  const std::string disk = path + ".temp";
  // A pipe in place of the disk: it accepts bytes only as fast as the test reads them.
  ASSERT_EQ(mkfifo(disk.c_str(), 0600), 0);
  // Opened for reading and writing so that the call does not wait for a writer, and so that reads
  // never meet an end of file when the downloader closes its side.
  const int reader = open(disk.c_str(), O_RDWR);
  bool isDone = false;
  auto started = DownlaodFile::_Instance().StartDownload(url, path);
  ASSERT_TRUE(started && *started);
  (*started)->RegisteCompleteBack([&](std::string, int, std::string) { isDone = true; });
  auto came = [&] { return (*started)->DownedLength(); };
  // The shift binds tighter than the comparison, so this is 4 MiB. Going beyond it shows that
  // bytes are received without waiting for the disk, as nobody is reading the pipe yet.
  EXPECT_TRUE(Await([&] { return came() > 4 << 20; }));
  // Here the wait is meant to fail: within 500 ms the count must not exceed 12 MiB, so the data
  // waiting for the disk stays bounded.
  EXPECT_FALSE(Await([&] { return came() > 12 << 20; }, 500ms));

  // Drains the pipe on its own thread while the main thread keeps waiting for completion. It ends
  // after exactly as many bytes as the server sends.
  std::thread read([&] {
    std::string part(1 << 20, 0);
    for (ssize_t left = ssize_t(bytes.size()); left > 0;) left -= ::read(reader, part.data(), part.size());
  });
  EXPECT_TRUE(Await([&] { return isDone; }));
  read.join();
  close(reader);
}

// Every write to /dev/full fails with "no space left on device", which stands in for a full disk
// without filling one.
TEST_F(DownloadTest, AFullDiskIsReported) {
  ASSERT_TRUE(CreateFolder(folder / "data/x"));
  std::filesystem::create_symlink("/dev/full", path + ".temp");
  EXPECT_EQ(Fetch(), "存储空间不足，请先释放存储空间！");
}

TEST_F(DownloadTest, AStalledDownloadIsReportedOnce) {
  int told = 0;
  auto listener = Bus::Listen("Main_ReloadDownload", [&](std::string module, int item) {
    EXPECT_EQ(module + std::to_string(item), "Levels7");
    ++told;
  });
  std::unique_lock hold(gate);  // the server does not answer until this lock is released
  auto started = DownlaodFile::_Instance().StartDownload(url, path);
  ASSERT_TRUE(started && *started);
  (*started)->ModuleName = "Levels";
  (*started)->ItemId = 7;
  // A gap of 2.9 is still too short for a report. The three longer frames that follow bring the
  // silence to 12.2 in all and must still give a single one.
  RunFrame(2.9);
  EXPECT_EQ(told, 0);
  for (int i = 0; i < 3; ++i) RunFrame(3.1);
  EXPECT_EQ(told, 1);
  DownlaodFile::_Instance().StopDownload();
}

// There are three outcomes: the first start gives a download, the same address again succeeds with
// a null pointer, and another address with the same path is an error. Callers must test both the
// result and the pointer, as Fetch does.
TEST_F(DownloadTest, AnAddressIsDownloadedOnlyOnceAtATime) {
  auto first = DownlaodFile::_Instance().StartDownload(url, path);
  ASSERT_TRUE(first && *first);
  auto second = DownlaodFile::_Instance().StartDownload(url, path);
  ASSERT_TRUE(second);
  EXPECT_EQ(*second, nullptr);
  EXPECT_FALSE(DownlaodFile::_Instance().StartDownload(url + "?2", path)) << "both would write the same file";
  DownlaodFile::_Instance().StopDownload(url);
  EXPECT_EQ(Fetch(), "complete");
}

TEST_F(DownloadTest, APackageIsDownloadedAndUnpacked) {
  auto record = Package();
  auto queue = Queue(record);
  std::string stages;
  queue->LevelId = 9;
  queue->OnUpdateStatus.Add([&](int level, QueueItemType type, BatchItemStatus status) {
    EXPECT_EQ(level, 9);
    // Writes the step's type as a number and its status as a letter: status 0 is B, 1 is P and 2
    // is C. "0P" is therefore step type 0 with status 1. The file check reports only C and then B,
    // in that order.
    stages += fmt::format("{}{} ", int(type), "BPC"[int(status)]);
  });
  EXPECT_EQ(Run(queue), "complete");
  EXPECT_EQ(stages, "0P 0B 0C 1P 1B 1C 3C 3B ");
  EXPECT_TRUE(record->IsUnZiped && record->IsComplete() && record->LocalVersion == "1.0");
  EXPECT_EQ(ReadFile(SingleResService::getInstance().GetItemPath(9) + "scene").ValueOr({}), content);
  EXPECT_FALSE(FileExists(record->SavePath));

  // The same record is run through a new queue; being complete and unpacked, it must not cause
  // another request.
  requests = 0;
  EXPECT_EQ(Run(Queue(record)), "complete");
  EXPECT_EQ(requests, 0);
}

// The address has the right file name but leads to 5000 wrong bytes, so the hash check fails. Both
// the zip file and the temporary one must go, or the next attempt would build on the bad bytes.
TEST_F(DownloadTest, ADamagedPackageCanBeDownloadedAgain) {
  url = server / ("wrong/" + name);
  auto record = Package();
  EXPECT_EQ(Run(Queue(record)), "quit: 文件完整性校验失败，资源_9");
  EXPECT_FALSE(FileExists(record->SavePath) || FileExists(record->SavePath + ".temp"));
  record->LevelFile = server / name;
  EXPECT_EQ(Run(Queue(record)), "complete");
}

// The name is the hash of these very bytes, so the integrity check passes and only the unpacking
// fails. The request count rises with each run, which shows that the bad zip file is not used
// again.
TEST_F(DownloadTest, APackageThatCannotBeUnpackedIsDownloadedAgain) {
  bytes = "no package";
  folder.Put("odd.zip", bytes);
  url = server / (QETag::CalcHash(folder / "odd.zip") + ".zip");
  auto record = Package();
  for (int times = 1; times <= 2; ++times) {
    EXPECT_EQ(Run(Queue(record)), "quit: 关卡数据包解压失败，点击重新下载,错误信息:数据包已损坏");
    EXPECT_FALSE(FileExists(record->SavePath) || record->IsComplete());
    EXPECT_EQ(requests, times);
  }
}

// The first request continues after the 1000 foreign bytes and the result fails the hash check.
// The second one fetches the file from the start, and the queue completes without telling the
// user.
TEST_F(DownloadTest, APartOfAnotherFileIsReplacedWithoutAMessage) {
  auto record = Package();
  ASSERT_TRUE(WriteFile(record->SavePath + ".temp", std::string(1000, 'x')));
  EXPECT_EQ(Run(Queue(record)), "complete");
  EXPECT_EQ(requests, 2);
}

// Goes through one unpacking step in four situations: a damaged update, a good update, two queues
// unpacking the same package, and a missing zip file.
TEST_F(DownloadTest, AnUpdateReplacesTheFolderOnlyWhenItIsComplete) {
  auto record = Package();
  const std::string item = SingleResService::getInstance().GetItemPath(9), old = item + "old";
  ASSERT_TRUE(WriteFile(old, "old"));
  // An update of a package that is already unpacked: the old files are playable, so a damaged zip
  // file must end in "complete" and not in a message.
  record->UpdateLevel = record->IsUnZiped = true;
  record->DownloadStatus = DownloadStatus::DownloadComplete;
  ASSERT_TRUE(WriteFile(record->SavePath, "damaged"));
  auto unzip = [&] {
    auto queue = std::make_shared<LevelQueue>();
    queue->AddItem(std::make_shared<BatchUnZipItem>(record, false, record->SavePath, item));
    return Run(queue);
  };
  EXPECT_EQ(unzip(), "complete");
  EXPECT_TRUE(FileExists(old));
  ASSERT_TRUE(WriteFile(record->SavePath, bytes));
  EXPECT_EQ(unzip(), "complete");
  EXPECT_FALSE(FileExists(old));
  EXPECT_TRUE(FileExists(item + "scene") && !record->UpdateLevel);

  // With the mark removed, the first queue begins to unpack and the second one meets it at work.
  // The second must also complete, although the zip file may be gone by its turn.
  record->IsUnZiped = false;
  ASSERT_TRUE(WriteFile(record->SavePath, bytes));
  auto background = std::make_shared<LevelQueue>();
  background->AddItem(std::make_shared<BatchUnZipItem>(record, false, record->SavePath, item));
  background->Start();
  EXPECT_EQ(unzip(), "complete") << "it was just being unpacked";

  // The zip file was used up above, so there is nothing to unpack. The record must go back to
  // WaitDownload, otherwise a retry would skip the download and fail in the same way.
  record->IsUnZiped = false;
  EXPECT_EQ(unzip(), "quit: 未找到关卡数据包，点击后重新下载");
  EXPECT_EQ(record->DownloadStatus, DownloadStatus::WaitDownload);
}

TEST_F(DownloadTest, TheOldVersionIsPlayedWhenItsFolderCannotBeReplaced) {
  auto record = Package();
  // The name of the package's folder is so long that the temporary folder, whose name is even longer, cannot
  // be created.
  const std::string item = folder / ("data/" + std::string(254, 'x')) + "/";
  // A name of 254 characters still fits the usual limit of 255 bytes for one name; adding two or
  // more does not.
  ASSERT_TRUE(CreateFolder(item) && WriteFile(item + "old", "old") && WriteFile(record->SavePath, bytes));
  record->UpdateLevel = record->IsUnZiped = true;
  record->DownloadStatus = DownloadStatus::DownloadComplete;
  auto queue = std::make_shared<LevelQueue>();
  auto step = std::make_shared<BatchUnZipItem>(record, false, record->SavePath, item);
  bool mayDelete = false;
  // Registers from inside the running step, so the callback has to wait for the unpacking to end.
  // It must be called after a failure too.
  step->OnInProgress.Add([&] { RunOnMain([&] { AfterUnpacking([&] { mayDelete = true; }); }); });
  queue->AddItem(step);
  EXPECT_EQ(Run(queue), "complete");
  EXPECT_TRUE(mayDelete) << "parents who free storage meanwhile would wait for ever";
  EXPECT_TRUE(FileExists(item + "old"));
  EXPECT_TRUE(record->UpdateLevel && record->IsComplete() && FileExists(record->SavePath)) << "for next time";
}

// Five kinds of trouble hit an update in turn. Each time the queue must complete with the old
// scene untouched and the update still pending, and afterwards a good download must still replace
// it.
TEST_F(DownloadTest, AFailedUpdateLeavesTheOldVersionPlayable) {
  auto record = Package();
  const std::string scene = SingleResService::getInstance().GetItemPath(9) + "scene";
  record->UpdateLevel = true;
  const std::string good = bytes;
  for (const char* trouble : {"no network", "refused", "cut off", "damaged", "no package"}) {
    // A string_view makes the comparisons below compare text and not pointers.
    const std::string_view kind = trouble;
    ASSERT_TRUE(WriteFile(scene, "old"));
    device->network = kind == "no network" ? Reachability::None
                      : kind == "refused"  ? Reachability::Mobile
                                           : Reachability::Wifi;
    // The value 1 goes with a refusal on a mobile network, as NothingIsDownloadedWithoutANetwork
    // shows. On Wifi it has no effect, so it can stay set for the other kinds.
    Preferences::Set("kUserDefault_Allow4GDownload", 1);
    isCut = kind == "cut off";
    if (kind == "damaged") bytes = std::string(5000, 'x');
    // These bytes match their name, so the failure comes from the unpacking and not from the hash
    // check. Address and save path have to change together.
    if (kind == "no package") {
      folder.Put("odd.zip", bytes = "no package");
      record->LevelFile = server / (QETag::CalcHash(folder / "odd.zip") + ".zip");
      record->SavePath = SingleResService::getInstance().GetDownloadSavePath(record->LevelFile);
    }
    EXPECT_EQ(Run(Queue(record)), "complete") << trouble;
    EXPECT_EQ(ReadFile(scene).ValueOr({}), "old") << trouble;
    EXPECT_TRUE(record->UpdateLevel && !record->IsComplete()) << trouble;
  }
  bytes = good;
  record->LevelFile = url;
  record->SavePath = SingleResService::getInstance().GetDownloadSavePath(url);
  EXPECT_EQ(Run(Queue(record)), "complete");
  EXPECT_EQ(ReadFile(scene).ValueOr({}), content);
  EXPECT_FALSE(record->UpdateLevel);
}

// The application could be killed at any moment, so the zip file must be kept until the saved list says that
// it was unpacked.
TEST_F(DownloadTest, TheZipFileIsKeptUntilTheListIsSaved) {
  auto& packages = SingleResService::getInstance();
  auto record = Package();
  ASSERT_TRUE(WriteFile(record->SavePath, bytes));
  auto queue = std::make_shared<BatchDownloadQueue>();
  auto step = std::make_shared<BatchUnZipItem>(record, false, record->SavePath, packages.GetItemPath(9));
  step->ActionSaveConfig = [&] { packages.SaveConfig(); };
  queue->AddItem(step);
  queue->Start();
  const std::string list = packages.GetConfigPath() + packages.GetConfigName();
  EXPECT_TRUE(Await([&] {
    // The zip file is looked at before the list. The other way round, the list could be read just
    // before it is saved and the zip file checked just after it is deleted, and a correct run
    // would fail.
    const bool isHere = FileExists(record->SavePath);
    EXPECT_TRUE(isHere || FileUtil::LoadFile(list).find("\"IsUnZiped\":true") != std::string::npos);
    return !isHere || HasFailure();
  }));
}

// Both records have the same address and save path but unpack into different folders. One request
// must serve both downloads, and the zip file must outlast the first unpacking and be deleted
// after the second.
TEST_F(DownloadTest, LevelsShareEqualPackages) {
  auto& packages = SingleResService::getInstance();
  auto first = Package(), second = std::make_shared<ModuleResInfo>(*first);
  second->LevelId = 10;
  auto queue = std::make_shared<BatchDownloadQueue>();
  for (auto& record : {first, second}) queue->AddItem(std::make_shared<BatchDownloadItem>(record, false));
  for (auto& record : {first, second})
    queue->AddItem(std::make_shared<BatchUnZipItem>(record, false, record->SavePath,
                                                    packages.GetItemPath(record->LevelId)));
  EXPECT_EQ(Run(queue), "complete");
  EXPECT_EQ(requests, 1);
  EXPECT_TRUE(FileExists(packages.GetItemPath(9) + "scene") &&
              FileExists(packages.GetItemPath(10) + "scene"));
  EXPECT_FALSE(FileExists(first->SavePath));
}

// A child leaves a screen during a download, comes back and taps again.
TEST_F(DownloadTest, ASecondTapWaitsForTheRunningDownload) {
  for (const std::string_view stopped : {"none", "first", "second"}) {
    SCOPED_TRACE(stopped);
    auto record = Package();
    record->Forget();
    (void)Delete(record->SavePath);
    std::set<std::string_view> ends;
    std::map<std::string_view, std::shared_ptr<StepQueue>> queues;
    std::unique_lock hold(gate);
    for (const std::string_view name : {"first", "second"}) {
      auto queue = queues[name] = Queue(record);
      // The name is captured by value because the loop variable ends with each turn, whereas the
      // callback runs later.
      queue->OnQueueComplete.Add([&ends, name] { ends.insert(name); });
      queue->Start();
    }
    RunFrame(0.6);
    EXPECT_TRUE(ends.empty());
    if (stopped != "none") queues[stopped]->Stop();
    hold.unlock();
    EXPECT_TRUE(Await([&] {
      // Moves the game's time on with every check, so that a queue that waits for another's
      // download gets to look again.
      RunFrame(0.6);
      return ends.size() == (stopped == "none" ? 2 : 1);
    }));
    EXPECT_FALSE(ends.contains(stopped));
  }
}

// The record claims to be complete, so the first two steps have nothing to do and the file check
// finds the gap. Both marks must be reset, or every later run would end here again.
TEST_F(DownloadTest, AMissingFileMakesThePackageDownloadAgain) {
  auto record = Package();
  record->DownloadStatus = DownloadStatus::DownloadComplete;
  record->IsUnZiped = true;
  EXPECT_EQ(Run(Queue(record)), "quit: 未找到关卡资源");
  EXPECT_TRUE(!record->IsUnZiped && record->DownloadStatus == DownloadStatus::WaitDownload);
}

TEST_F(DownloadTest, AStoppedQueueStaysStopped) {
  auto record = Package();
  auto queue = Queue(record);
  int stops = 0, quits = 0, ends = 0;
  queue->OnQueueStop.Add([&](int, std::string) { ++stops; });
  queue->OnQueueQuit.Add([&](int, std::string) { ++quits; });
  queue->OnQueueComplete.Add([&](int) { ++ends; });
  queue->Start();
  queue->Stop();
  // Gives requests and jobs that are still running time to finish, as a late result could wrongly
  // complete the queue.
  Await([] { return RunningRequests() == 0 && RunningJobs() == 0; });
  // Puts three counters into one number: 100 means one stop, no quit and no completion.
  EXPECT_EQ(stops * 100 + quits * 10 + ends, 100);
  EXPECT_FALSE(record->IsComplete());
}

TEST_F(DownloadTest, StalledDownloadsAreRetriedAndThenGiveUp) {
  auto record = Package();
  auto queue = std::make_shared<LevelQueue>();
  queue->AddItem(std::make_shared<EnglishDownloadQueueItem>(record, false));
  std::string end;
  queue->OnQueueQuit.Add([&](std::string message) { end = message; });
  queue->Start();
  // Meant for a different module, so this queue must ignore it even though the item number fits.
  // The three messages below carry its own module name and use up its patience.
  Bus::Send("Main_ReloadDownload", std::string("Levels"), 9);
  EXPECT_EQ(end, "");
  for (int i = 0; i < 3; ++i) Bus::Send("Main_ReloadDownload", record->ModuleName, 9);
  EXPECT_EQ(end, "网络不好，请联系家长。");
}

TEST_F(DownloadTest, StopsWhenThePanelIsClosed) {
  auto record = Package();
  auto queue = std::make_shared<LevelQueue>();
  queue->AddItem(std::make_shared<EnglishDownloadQueueItem>(record, false));
  std::vector<std::string> ends;
  queue->OnQueueQuit.Add([&](std::string message) { ends.push_back(message); });
  queue->OnQueueComplete.Add([&] { ends.push_back("complete"); });
  queue->Start();
  // The second message finds the queue already ended and must not add another entry to the list.
  for (int i = 0; i < 2; ++i) Bus::Send(MsgConst::StopLevelQueue);
  Await([] { return RunningRequests() == 0 && RunningJobs() == 0; });
  EXPECT_EQ(ends, std::vector<std::string>{""});
  EXPECT_FALSE(record->IsComplete());
}

TEST_F(DownloadTest, NothingIsDownloadedWithoutANetwork) {
  auto record = Package();
  device->network = Reachability::None;
  EXPECT_EQ(Run(Queue(record)), "quit: 网络不好，请联系家长。");
  EXPECT_EQ(requests, 0);
  device->network = Reachability::Mobile;
  Preferences::Set("kUserDefault_Allow4GDownload", 1);
  EXPECT_EQ(Run(Queue(record)), "quit: 当前设置为4G网络环境下，不允许下载！");
}

// Each of three levels has two packages. The "learn" one ends in the first zip file's name and the
// "know" one in the second's, and the server chooses its bytes by that ending.
TEST_F(DownloadTest, TheNextLevelIsDownloadedInTheBackground) {
  auto& levels = LevelResService::getInstance();
  std::vector<LevelListInfo> map(3);
  std::vector<LevelResInfo> packages;
  for (int i = 0; i < 3; ++i) {
    map[i].LevelId = 5 + i;
    for (const char* type : {"learn", "know"}) {
      const std::string id = fmt::format("{}{}", type, i);
      packages.emplace_back().JsonMap(
          Record({{"scene_id", 5 + i},
                  {"res_id", id},
                  {"type", type},
                  {"ver", "1.0"},
                  {"file", server / (id + "/" + (type[0] == 'l' ? name : other))}}));
    }
  }
  LevelListInfoService::getInstance().SetList(map);
  levels.UpdateList(packages);

  auto& background = LevelBGDownload::getInstance();
  for (int level : {5, 6, 7, 6, 99}) background.AddItem(level);
  EXPECT_EQ(background.Waiting(), 2u) << "5 is built in, 6 came twice, 99 does not exist";
  EXPECT_TRUE(Await([&] { return !background.IsDownloading && RunningJobs() == 0; }));
  for (int level : {6, 7}) {
    EXPECT_TRUE(levels.GetResInfo(level, LevelResType::Study)->IsUnZiped) << level;
    EXPECT_TRUE(FileExists(levels.GetRecognizePath(level) + "scene")) << level;
  }
  background.AddItem(6);
  EXPECT_EQ(background.Waiting(), 0u);

  // One package that needs downloading again is enough for the level to be accepted once more.
  levels.GetResInfo(7, LevelResType::Study)->DownloadStatus = DownloadStatus::WaitDownload;
  background.AddItem(7);
  EXPECT_EQ(background.Waiting(), 1u);
  background.StopDownload();
  Await([] { return RunningRequests() == 0 && RunningJobs() == 0; });
  EXPECT_TRUE(background.Waiting() == 0 && !background.IsDownloading);
  LevelListInfoService::DestoryInstance();
}

TEST_F(DownloadTest, AnEnglishUpdateIsUnpackedInTheBackground) {
  auto& levels = EnglishLevelResService::getInstance();
  EnglishLevelResInfo info;
  info.LevelId = 3;
  info.LevelFile = url;
  levels.UpdateList({info});
  auto record = levels.GetResInfo(3, EnglishLevelResType::Game);
  ASSERT_TRUE(record);
  // Already unpacked but with an update pending, so the level must still be taken up by the
  // background queue.
  record->IsUnZiped = record->UpdateLevel = true;
  auto& background = EnglishLevelBGDownload::getInstance();
  background.AddItem(3);
  EXPECT_TRUE(Await([&] { return !background.IsDownloading && RunningJobs() == 0; }));
  EXPECT_TRUE(FileExists(levels.GetGamePath(3) + "scene"));
  EnglishLevelResService::DestoryInstance();
}

// A plain file lies where the folder should be, so the target cannot be opened. The second start
// must find nothing left to try, which keeps the number of failures at 1.
TEST_F(DownloadTest, AFileThatCannotBeOpenedIsReportedToItsListScreen) {
  folder.Put("data/blocked", "no folder");
  auto item = std::make_shared<ResInfo>();
  item->LevelFile = url;
  item->SavePath = folder / "data/blocked/a.zip";
  auto& downloader = Downloader::getInstance();
  int failures = 0;
  downloader.ErrorCallback = [&](std::string, int, std::string message) { failures += !message.empty(); };
  downloader.Add(item);
  downloader.StartDownload();
  downloader.StartDownload();
  EXPECT_EQ(failures, 1) << "and it has left the list";
  Downloader::DestoryInstance();
}

TEST_F(DownloadTest, RunsFiveDownloadsAtATime) {
  auto& downloader = Downloader::getInstance();
  std::vector<std::shared_ptr<PackageRecord>> items;
  int ended = 0, most = 0;
  auto running = [&] {
    return std::ranges::count(items, DownloadStatus::Downloading,
                              [](auto& item) { return item->DownloadStatus; });
  };
  downloader.CompleteCallback = [&](std::string, int) { ++ended; };
  downloader.ErrorCallback = [&](std::string, int, std::string message) { ADD_FAILURE() << message; };
  for (int i = 0; i < 7; ++i) {
    auto item = std::make_shared<ResInfo>();
    item->LevelId = i;
    // The server answers these short addresses with the first package. Each item has its own
    // address and path, because two downloads may not share either.
    item->LevelFile = server / std::to_string(i);
    item->SavePath = folder / ("data/many/" + std::to_string(i));
    items.push_back(item);
    downloader.Add(item);
  }
  downloader.StartDownload();
  EXPECT_EQ(running(), 5);
  EXPECT_TRUE(Await([&] {
    // Sampled at every check, so a sixth download running alongside the others would be noticed
    // while the waiting two move up.
    most = std::max<int>(most, running());
    return ended == 7;
  }));
  EXPECT_EQ(most, 5);
  EXPECT_EQ(items[6]->DownloadStatus, DownloadStatus::WaitVerify);
  Downloader::DestoryInstance();
}

// A folder that has files of the level's earlier version.
TEST(FileUtil, UnpacksIntoAnExistingFolder) {
  TestFolder folder;
  folder.Put("new/a", "file");
  folder.Put("new/b/c", "folder");
  ASSERT_TRUE(Pack(folder / "new", folder / "new.zip"));
  folder.Put("old/a/x", "folder");
  folder.Put("old/b", "file");
  folder.Put("old/kept", "kept");
  // In the old folder "a" is a folder and "b" a file, and in the zip file it is the other way
  // round. Unpacking must replace both and leave "kept", which the zip file does not contain.
  auto unpacked = FileUtil::Upzip(folder / "new.zip", folder / "old");
  ASSERT_TRUE(unpacked) << unpacked.error().detail;
  EXPECT_EQ(folder.Get("old/a") + folder.Get("old/b/c") + folder.Get("old/kept"), "filefolderkept");
}

// The limit is 4 MiB: exactly that size still gets the first prefix, one byte more gets the
// second. In Base64 the top six bits give the first letter: 0x16 gives 5, which is F, and 0x96
// gives 37, which is l.
TEST(FileUtil, RecognisesTheTypeOfAFile) {
  TestFolder folder;
  folder.Put("one", std::string(4 << 20, 'a'));
  folder.Put("more", std::string((4 << 20) + 1, 'a'));
  EXPECT_EQ(QETag::CalcHash(folder / "one").front(), 'F') << "0x16 begins it";
  EXPECT_EQ(QETag::CalcHash(folder / "more").front(), 'l') << "0x96 begins it";
  EXPECT_FALSE(FileUtil::CheckZipMd5(folder / "none.zip"));
  EXPECT_EQ(FileUtil::CheckDiskFullException({"disk full", ""}), "");
}

}  // namespace
}  // namespace sprout
