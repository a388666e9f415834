#pragma once
// Helpers for local files. Any thread may call these functions. Long texts are written by workers, so that
// the game isn't interrupted.
#include <functional>
#include <string>
#include <string_view>

#include "engine/core/Result.h"

namespace sprout {

namespace FileUtil {

// Writes a text and a line break to a file. If writing fails, the old file is kept and an error is logged.
// With `isSafe`, a copy is stored as "<path>.temp", too.
void WriteToFile(std::string_view content, const std::string& savePath, bool isSafe);
// Returns the contents of a file; empty if the file doesn't exist.
std::string LoadFile(const std::string& filePath);

// Saves a file in the background. `take` runs on the main thread and copies the data that is to be saved. It
// returns a function that turns this copy into text; a worker calls it. If saving fails, `failed` runs on the
// main thread; without it, the file is saved again as soon as there is room.
using TextMaker = std::function<std::string()>;
void SaveSoon(const std::string& path, std::function<TextMaker()> take, std::function<void()> failed = {});
// Runs `then` on the main thread as soon as all files given to SaveSoon so far are written.
void AfterSaving(std::function<void()> then);
// Waits until all files given to SaveSoon are written; call it before one of these files is read.
void FinishSaving();

// Called on the main thread when a file could not be saved because the disk is full.
inline void (*diskIsFull)() = [] {};
// The message for the user when the disk is full. CheckDiskFullException returns this message for such an
// error, and an empty text for any other error.
inline constexpr std::string_view DiskIsFull = "存储空间不足，请先释放存储空间！";
std::string CheckDiskFullException(const Error& error);
// True if so little disk space is left that even small files, such as the list of levels, can't be saved.
bool IsDiskFull();
bool IsDirectory(std::string_view path);  // true if the path ends like that of a folder

// Unpacks an archive into a folder. Other files in the folder are kept. If the archive is damaged, nothing is
// changed.
Result<void> Upzip(const std::string& zipPath, const std::string& extractPath);
Result<void> Upzip(const std::string& zipFile, const std::string& targetDirectory, std::string_view password,
                   bool overWrite);
// Unpack an archive and create the target folder if it is missing. If `unZipDir` is empty, UnZip2 creates a
// folder with the archive's name beside the archive. SaveZip logs errors and doesn't return them.
Result<void> UnpackFiles(const std::string& file, const std::string& dir);
Result<void> UnZip2(const std::string& zipFilePath, const std::string& unZipDir);
bool SaveZip(const std::string& ZipID, const std::string& path);

// Returns the MD5 hash of a file in lower-case hexadecimal digits. If the file can't be read, the result is
// empty.
std::string GetMD5Hash(const std::string& fileName);
// Checks a downloaded package. Its file name is a hash of its contents (see QETag), so a wrong hash means
// that the file is damaged. The whole file is read.
bool CheckZipMd5(const std::string& filePath);
// Checks a file like CheckZipMd5, but the expected hash is the file name in the path `named`.
bool HasContentOf(const std::string& filePath, const std::string& named);

}  // namespace FileUtil
namespace FileUtilSpell = FileUtil;

}  // namespace sprout
