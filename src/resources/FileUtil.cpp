/*
 * Reads, writes, unpacks and checks local files on top of the engine's file functions. The
 * unpacking functions all lead to the Upzip with four parameters, which unpacks into a subfolder
 * first if the target already has contents, and then moves the files over. Both ways of saving,
 * WriteToFile and SaveSoon, report errors through TellUnwritten.
 */
#include "resources/FileUtil.h"

#include "engine/core/Workers.h"
#include "engine/files/Archive.h"
#include "engine/files/Digest.h"
#include "engine/files/Files.h"
#include "engine/files/Saving.h"
#include "resources/QETag.h"

namespace sprout::FileUtil {
namespace {

// Saving may fail on a worker, so the handler for a full disk is passed to the main thread.
void TellUnwritten(const Error& error) {
  LogError("WriteToFile Exception ex={}", error.detail);
  if (!CheckDiskFullException(error).empty()) RunOnMain(diskIsFull);
}

// Moves the contents of a folder file by file, so that no file is ever missing or incomplete.
Result<void> MoveInto(const std::string& from, const std::string& to, bool overWrite) {
  for (const std::string& name : ListFolder(from)) {
    const std::string source = Paths::Join(from, name), target = Paths::Join(to, name);
    Result<void> done;
    const bool isFolder = FolderExists(source);
    // A file can't take the place of a folder of the same name, nor a folder that of a file, so
    // the old one is deleted first.
    if (overWrite && (isFolder ? FileExists(target) : FolderExists(target))) done = Delete(target);
    if (!done) return done;
    if (isFolder) done = MoveInto(source, target, overWrite);
    else if (overWrite || !FileExists(target)) done = MoveFile(source, target);
    // The first error ends the move. Files that were moved before it stay in the target.
    if (!done) return done;
  }
  return {};
}

}  // namespace

void WriteToFile(std::string_view content, const std::string& savePath, bool isSafe) {
  const std::string text = std::string(content) + "\n";
  Result<void> written;
  // The copy is written first. If that fails, the file itself isn't touched.
  if (isSafe) written = WriteFile(savePath + ".temp", text);
  if (written) written = WriteFile(savePath, text);
  if (!written) TellUnwritten(written.error());
}

std::string LoadFile(const std::string& filePath) { return ReadFile(filePath).ValueOr({}); }

void SaveSoon(const std::string& path, std::function<TextMaker()> take, std::function<void()> failed) {
  Saving::Soon(path, [path, take = std::move(take), failed = std::move(failed)]() -> Saving::Content {
    const auto tell = [failed](const Error& error) {
      TellUnwritten(error);
      if (failed) RunOnMain(failed);
    };
    // `take` runs right here, while `make` runs only when the text is needed, so later changes to
    // the data don't get into the file. Without `failed`, nobody would learn of an error, so the
    // save is marked for another try.
    return {.text = [make = take()] { return make() + "\n"; },
            .failed = tell,
            .copy = path + ".temp",
            .isRetried = !failed};
  });
}
void AfterSaving(std::function<void()> then) { Saving::After(std::move(then)); }
void FinishSaving() { Saving::Finish(); }

std::string CheckDiskFullException(const Error& error) {
  const bool isFull = error.message.find("Disk full") != std::string::npos ||
                      error.message.find("no space left") != std::string::npos;
  return std::string(isFull ? DiskIsFull : "");
}

bool IsDiskFull() {
  // 256 << 10 is 262,144 bytes, or 256 KiB.
  constexpr uint64_t Needed = 256 << 10;
  return !CheckRoom(Folders::Data(), Needed);
}

bool IsDirectory(std::string_view path) { return path.ends_with('/'); }

Result<void> Upzip(const std::string& zipPath, const std::string& extractPath) {
  // For a path that contains "Write", a missing folder is created. For any other path, the folder
  // must exist already.
  if (extractPath.find("Write") != std::string::npos) return UnpackFiles(zipPath, extractPath);
  return Upzip(zipPath, extractPath, {}, true);
}

Result<void> Upzip(const std::string& zipFile, const std::string& targetDirectory, std::string_view password,
                   bool overWrite) {
  if (!FolderExists(targetDirectory))
    return Error{fmt::format("指定的目录: {} 不存在!", targetDirectory), targetDirectory};
  // In an empty folder there is nothing to keep, so the detour through a second folder isn't
  // needed and `overWrite` has no effect.
  if (ListFolder(targetDirectory).empty()) return Unpack(zipFile, targetDirectory, password);
  const std::string beside = Paths::Join(targetDirectory, ".new-package");
  auto done = Unpack(zipFile, beside, password);
  // This is reached only if the whole archive was unpacked, so a damaged one leaves the existing
  // files alone. If the target has a.png and b.png and the archive has a.png and c.png, b.png
  // stays, c.png is added, and a.png is replaced only with `overWrite`.
  if (done) done = MoveInto(beside, targetDirectory, overWrite);
  (void)Delete(beside);
  return done;
}

Result<void> UnpackFiles(const std::string& file, const std::string& dir) {
  if (file.empty()) return Error{"压缩文件不能为空！", dir};
  if (!FileExists(file)) return Error{"压缩文件不存在！", file};
  if (auto made = CreateFolder(dir); !made) return made;
  // The form with four parameters is needed here: the one with two would call this function again
  // for a path with "Write", without end.
  return Upzip(file, dir, {}, true);
}

Result<void> UnZip2(const std::string& zipFilePath, const std::string& unZipDir) {
  // For "packs/a.zip", the folder is "packs/a".
  const std::string beside = Paths::Join(Paths::Folder(zipFilePath), Paths::Stem(zipFilePath));
  return UnpackFiles(zipFilePath, unZipDir.empty() ? beside : unZipDir);
}

bool SaveZip(const std::string& ZipID, const std::string& path) {
  const Result<void> done = UnpackFiles(ZipID, path);
  if (!done) LogError("{} {}", done.error().message, done.error().detail);
  return bool(done);
}

std::string GetMD5Hash(const std::string& fileName) {
  auto bytes = ReadFile(fileName);
  if (bytes) return Md5(*bytes);
  LogError("GetMD5HashFromFile() fail,error:{}", bytes.error().detail);
  return {};
}

// The file is compared with its own name. The hash is that of QETag, not an MD5 hash.
bool CheckZipMd5(const std::string& filePath) { return HasContentOf(filePath, filePath); }
bool HasContentOf(const std::string& filePath, const std::string& named) {
  const std::string hash = QETag::CalcHash(filePath);
  // An unreadable file has an empty hash, which must not count as equal to an empty name.
  return !hash.empty() && hash == Paths::Stem(named);
}

}  // namespace sprout::FileUtil
