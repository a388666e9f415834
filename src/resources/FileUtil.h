#pragma once
// Helpers for local files. All functions may run on workers. Long texts are saved by workers.
#include <functional>
#include <string>
#include <string_view>

#include "engine/core/Result.h"

namespace sprout {

namespace FileUtil {

// Writes a text and a line break. The old file is replaced only if this succeeds; a failure is logged. With
// `isSafe`, a copy is kept as "<path>.temp".
void WriteToFile(std::string_view content, const std::string& savePath, bool isSafe);
std::string LoadFile(const std::string& filePath);  // empty if the file doesn't exist

// Saves a file in the background. `take` runs once a frame at most, on the main thread, and copies the data.
// It returns a function that makes the text, which a worker calls. `failed` runs on the main thread after an
// error.
using TextMaker = std::function<std::string()>;
void SaveSoon(const std::string& path, std::function<TextMaker()> take, std::function<void()> failed = {});
// Runs `then` on the main thread after all saves requested so far are written.
void AfterSaving(std::function<void()> then);
void FinishSaving();  // waits until everything is written; call it before reading or deleting such a file

// Called on the main thread if a file could not be saved because the disk is full.
inline void (*diskIsFull)() = [] {};
// The message for a full disk. CheckDiskFullException returns it, or an empty text for other errors.
inline constexpr std::string_view DiskIsFull = "存储空间不足，请先释放存储空间！";
std::string CheckDiskFullException(const Error& error);
bool IsDiskFull();                        // true if there is not even enough space for a list or the database
bool IsDirectory(std::string_view path);  // true if the path ends like one of a folder

// Unpacks an archive into a folder without deleting other files there. A damaged archive changes nothing.
Result<void> Upzip(const std::string& zipPath, const std::string& extractPath);
Result<void> Upzip(const std::string& zipFile, const std::string& targetDirectory, std::string_view password,
                   bool overWrite);
// These functions create the target folder. If none is given, UnZip2 uses one beside the archive, with the
// same name. SaveZip logs errors.
Result<void> UnpackFiles(const std::string& file, const std::string& dir);
Result<void> UnZip2(const std::string& zipFilePath, const std::string& unZipDir);
bool SaveZip(const std::string& ZipID, const std::string& path);

// The MD5 hash of a file in lower-case hexadecimal; empty if the file can't be read.
std::string GetMD5Hash(const std::string& fileName);
// True if the contents of a package match its name, which is a hash (see QETag). Reads the whole file.
bool CheckZipMd5(const std::string& filePath);
// Like CheckZipMd5, but takes the expected hash from the file name in `named`.
bool HasContentOf(const std::string& filePath, const std::string& named);

}  // namespace FileUtil
namespace FileUtilSpell = FileUtil;

}  // namespace sprout
