#pragma once
// Work with local files. All of it may run on workers; long texts are saved by them.
#include <functional>
#include <string>
#include <string_view>

#include "engine/core/Result.h"

namespace sprout {

namespace FileUtil {

// The text and a line break, in the place of the old file or not at all. A safe one is also left beside it,
// as "<path>.temp". A failure is logged.
void WriteToFile(std::string_view content, const std::string& savePath, bool isSafe);
std::string LoadFile(const std::string& filePath);  // empty when there is none

// Writes such a file soon. However often it is asked for in a frame, `take` runs once, on the main thread:
// it copies what the text is made from, and a worker calls its answer and writes. `failed` runs on the main
// thread when it could not be written.
using TextMaker = std::function<std::string()>;
void SaveSoon(const std::string& path, std::function<TextMaker()> take, std::function<void()> failed = {});
// Runs on the main thread when all that was asked for until now has been written.
void AfterSaving(std::function<void()> then);
void FinishSaving();  // returns when nothing of it is left; for whoever is going to read or delete the file

// Called on the main thread when one of these files could not be written since the disk is full.
inline void (*diskIsFull)() = [] {};
// The message for a full disk; empty for every other failure.
inline constexpr std::string_view DiskIsFull = "存储空间不足，请先释放存储空间！";
std::string CheckDiskFullException(const Error& error);
bool IsDiskFull();                        // there is hardly room for a list, or for the files of a database
bool IsDirectory(std::string_view path);  // by its last character

// Unpacks into a folder and leaves other files there as they are. Nothing changes when the package is
// damaged.
Result<void> Upzip(const std::string& zipPath, const std::string& extractPath);
Result<void> Upzip(const std::string& zipFile, const std::string& targetDirectory, std::string_view password,
                   bool overWrite);
// All three create the target folder. Without one, UnZip2 takes the archive's name beside it; SaveZip logs
// its failure.
Result<void> UnpackFiles(const std::string& file, const std::string& dir);
Result<void> UnZip2(const std::string& zipFilePath, const std::string& unZipDir);
bool SaveZip(const std::string& ZipID, const std::string& path);

std::string GetMD5Hash(const std::string& fileName);  // lower-case hexadecimal, empty when it cannot be read
// Whether a package is what its name says: see QETag. Reads all of it.
bool CheckZipMd5(const std::string& filePath);
bool HasContentOf(const std::string& filePath, const std::string& named);  // by the other path's name

}  // namespace FileUtil
namespace FileUtilSpell = FileUtil;

}  // namespace sprout
