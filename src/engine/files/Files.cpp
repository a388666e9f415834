/*
 * Reads, writes, moves, deletes and looks up files while keeping the built-in folder unchanged.
 * Functions that change the disk first turn their path into a Place, test it against the built-in
 * folder by inode, and then act on its resolved form. Whole files are written through Replace.
 * Errors are built from errno, so they must be created before cleanup calls overwrite it. The
 * folder paths and the index of built-in files are shared state in roots().
 */
#include "engine/files/Files.h"

#include <dirent.h>
#include <fcntl.h>
#include <pwd.h>
#include <sys/stat.h>
#include <unistd.h>

#include <atomic>
#include <cstring>
#include <filesystem>
#include <mutex>

#include "engine/core/Log.h"
#include "engine/core/Words.h"
#include "engine/files/Descriptor.h"
#include "engine/files/NameIndex.h"
#include "engine/files/ReadWatch.h"
#include "engine/files/ScriptReach.h"
#include "engine/files/SimulatedFullDisk.h"

namespace sprout {
namespace fs = std::filesystem;
namespace {

struct Roots {
  std::string builtIn, data;
  std::mutex lock;
  std::optional<NameIndex> index;  // the index of all built-in files, made at its first use
};
// The object is never destroyed, so code that runs while the program exits can still use it.
Roots& roots() {
  static Roots& one = *[] {
    auto* made = new Roots;
    std::error_code error;
    // Two steps up from the program: /opt/app/bin/game gives /opt/app, and so /opt/app/assets.
    made->builtIn = fs::read_symlink("/proc/self/exe", error).parent_path().parent_path() / "assets";
    const char* shared = std::getenv("XDG_DATA_HOME");
    const char* home = std::getenv("HOME");
    if (!home || !*home) home = getpwuid(getuid())->pw_dir;
    made->data = (shared && *shared ? fs::path(shared) : fs::path(home) / ".local/share") / "sprout";
    return made;
  }();
  return one;
}

// The default argument is evaluated at each call, so it takes the errno that the caller has at
// that moment.
Error Failure(std::string message, const std::string& path, int code = errno) {
  return {std::move(message), fmt::format("{}: {}", path, std::strerror(code))};
}
const char* const CannotRead = "文件无法读取";
const char* const CannotDelete = "文件无法删除";

// True if the path is inside the folder. Folders are compared by their inode, because the same folder can
// have several paths.
bool IsBelow(fs::path path, const struct stat& folder) {
  // Starts with the path itself, so the folder counts as inside itself. Parts that don't exist are
  // passed over: a file still to be created is recognized by its first existing parent.
  for (struct stat found;; path = path.parent_path()) {
    bool exists = stat(path.c_str(), &found) == 0;
    if (exists && found.st_dev == folder.st_dev && found.st_ino == folder.st_ino) return true;
    if (!path.has_relative_path()) return false;
  }
}

// Only the existing front part can be resolved; the rest is appended. If resolving fails, for
// example in a loop of links, the path stays as it was.
fs::path Resolved(const fs::path& path) {
  std::error_code error;
  fs::path real = fs::weakly_canonical(path, error);
  return error ? path : real;
}

// A path in two forms: as given, and with its symbolic links resolved, except for one at the very end.
struct Place {
  fs::path spelled, real;
  explicit Place(const std::string& path) {
    std::error_code error;
    fs::path full = fs::absolute(path, error);
    while (!full.has_filename() && full.has_relative_path()) full = full.parent_path();
    // A final ".." has to be resolved with the rest: after a link, it means the parent of the
    // link's target, not the folder that contains the link.
    bool endsWithDots = full.filename() == "." || full.filename() == "..";
    real = endsWithDots ? Resolved(full) : Resolved(full.parent_path()) / full.filename();
    // This form drops "x/.." as text, without looking at the disk. If x is a link, it names
    // another place than `real`, so the checks test both.
    spelled = full.lexically_normal();
  }
  // The third test follows a link at the very end, which catches a link elsewhere that points to a
  // file in the built-in folder. If the built-in folder doesn't exist, nothing counts as built-in.
  bool IsBuiltIn() const {
    struct stat folder;
    return stat(Folders::BuiltIn().c_str(), &folder) == 0 &&
           (IsBelow(spelled, folder) || IsBelow(real, folder) || IsBelow(Resolved(real), folder));
  }
  // True if the path may be deleted. The built-in folder, its contents and the folders around it are
  // protected; a link to it is not.
  bool MayGo() const {
    struct stat folder, itself;
    if (stat(Folders::BuiltIn().c_str(), &folder)) return true;
    // Tests the parents, not the path itself, because stat would follow a link to the built-in
    // folder and take it for the folder.
    if (IsBelow(spelled.parent_path(), folder) || IsBelow(real.parent_path(), folder)) return false;
    // Walks up from the built-in folder and looks for the path on the way. With /opt/app/assets,
    // this protects /opt/app and /opt as well. lstat gives a link its own inode, so a link doesn't
    // match.
    return lstat(real.c_str(), &itself) || !IsBelow(Resolved(Folders::BuiltIn()), itself);
  }
};

Error Refusal(const std::string& path) { return {"应用自带的文件不能修改", path}; }

bool CreateParents(const fs::path& path) {
  std::error_code error;
  fs::create_directories(path.parent_path(), error);
  // The filesystem library reports through its error code, so the code is copied to errno, where
  // the callers' other failures are found, too.
  errno = error.value();
  return !error;
}

// The name is in the target's folder, so that the later rename stays on one file system. The
// process ID and the atomic counter keep programs and threads from choosing the same name.
std::string UnfinishedName(const fs::path& target) {
  static std::atomic<int> last = 0;
  return target.parent_path() / fmt::format("{}{}-{}", UnfinishedMark, getpid(), ++last);
}

// Writes a temporary file, which replaces the target only after everything has reached the disk.
Result<void> Replace(const std::string& path, mode_t mode, const std::function<bool(int file)>& write) {
  if (path.empty()) return CannotWrite(path, ENOENT);
  Place place(path);
  if (place.IsBuiltIn()) return Refusal(path);
  if (!CreateParents(place.real)) return CannotWrite(path);
  std::string unfinished = UnfinishedName(place.real);
  // O_EXCL makes sure that the file is new, so the mode, less the umask, applies to it from the
  // start.
  Descriptor file(open(unfinished.c_str(), O_WRONLY | O_CREAT | O_EXCL | O_CLOEXEC, mode));
  if (!file) return CannotWrite(path);
  // The order matters: if the rename came before the sync, a crash could leave the target with
  // incomplete content. Closing is checked because some file systems report write errors only
  // then.
  if (write(file.get()) && fdatasync(file.get()) == 0 && file.Close() &&
      rename(unfinished.c_str(), place.real.c_str()) == 0)
    return {};
  // Must come before unlink, which may change errno.
  Error error = CannotWrite(path);
  unlink(unfinished.c_str());
  return error;
}

NameIndex IndexOf(const std::string& folder) {
  NameIndex index;
  std::error_code error;
  auto options =
      fs::directory_options::follow_directory_symlink | fs::directory_options::skip_permission_denied;
  // Cuts off the folder and one slash, so "/opt/app/assets/img/a.png" is added as "img/a.png". The
  // folder must therefore not end with a slash. An error ends the walk, but the files found so far
  // stay in the index.
  for (fs::recursive_directory_iterator entry(folder, options, error), end; !error && entry != end;
       entry.increment(error))
    if (!entry->is_directory(error)) index.Add(entry->path().string().substr(folder.size() + 1));
  if (error) LogWarning("the built-in folder {} is not readable: {}", folder, error.message());
  return index;
}
}  // namespace

bool WriteAll(int file, std::string_view bytes) {
  if (simulatesFullDisk) {
    errno = ENOSPC;
    return false;
  }
  while (!bytes.empty()) {
    // A write may take only some of the bytes: if it takes 6 of 10, the next round writes the
    // other 4. After an interruption, the same bytes are tried again.
    ssize_t count = write(file, bytes.data(), bytes.size());
    if (count < 0 && errno != EINTR) return false;
    if (count > 0) bytes.remove_prefix(count);
  }
  return true;
}
Error CannotWrite(const std::string& path, int code) {
  // A used-up quota counts as a full disk, too.
  bool isFull = code == ENOSPC || code == EDQUOT;
  return Failure(isFull ? "There is no space left on this device." : "文件无法保存", path, code);
}

const std::string& Folders::BuiltIn() { return roots().builtIn; }
const std::string& Folders::Data() { return roots().data; }
void Folders::Set(std::string builtIn, std::string data) {
  // The lock guards the index, but BuiltIn and Data return references without taking it. So no
  // other thread may use the folders during this call.
  std::lock_guard guard(roots().lock);
  // Makes the path absolute and turns "assets/" into a path without the final slash, which IndexOf
  // and FindBuiltIn rely on.
  roots().builtIn = Place(builtIn).spelled;
  roots().data = Place(data).spelled;
  // The index lists the previous folder's files; FindBuiltIn makes a new one when it needs it.
  roots().index.reset();
}
bool Folders::IsBuiltIn(std::string_view path) {
  return !path.empty() && Place(std::string(path)).IsBuiltIn();
}

Result<std::string> ReadFile(const std::string& path) {
  Descriptor file(open(path.c_str(), O_RDONLY | O_CLOEXEC));
  struct stat about;
  if (!file || fstat(file.get(), &about)) return Failure(CannotRead, path);
  if (watchReading) watchReading(path);
  // Reserves one byte more than the file's size, to notice if the file has grown.
  std::string bytes(about.st_size + 1, '\0');
  // For a file of 100 bytes, the buffer has 101: one read fills 100, and the next returns 0 and
  // ends the loop. Without the spare byte, the full buffer would have to grow just to find the
  // end.
  size_t size = 0;
  while (true) {
    // Makes room for more bytes, because the file has grown in the meantime.
    if (size == bytes.size()) bytes.resize(2 * size);
    // A folder can be opened, but reading it fails here, so it ends as an error.
    ssize_t count = read(file.get(), bytes.data() + size, bytes.size() - size);
    if (count < 0 && errno == EINTR) continue;
    if (count < 0) return Failure(CannotRead, path);
    if (count == 0) break;
    size += count;
  }
  bytes.resize(size);
  return bytes;
}

Result<void> WriteFile(const std::string& path, std::string_view bytes, bool ownerOnly) {
  // The file is created anew each time, so the permissions of the one it replaces are not kept.
  return Replace(path, ownerOnly ? 0600 : 0666, [&](int file) { return WriteAll(file, bytes); });
}

Result<void> AppendFile(const std::string& path, std::string_view bytes) {
  if (path.empty()) return CannotWrite(path, ENOENT);
  Place place(path);
  if (place.IsBuiltIn()) return Refusal(path);
  if (!CreateParents(place.real)) return CannotWrite(path);
  // Unlike Replace, this writes into the existing file, and through a link at the end of the path.
  // O_APPEND puts each write at the file's current end.
  Descriptor file(open(place.real.c_str(), O_WRONLY | O_CREAT | O_APPEND | O_CLOEXEC, 0666));
  struct stat before;
  if (!file || fstat(file.get(), &before)) return CannotWrite(path);
  if (WriteAll(file.get(), bytes)) return {};
  Error error = CannotWrite(path);
  // Cuts the file back to its earlier size, so that a failed call leaves no partial text behind.
  if (ftruncate(file.get(), before.st_size)) error.detail += ", and half of it remains";
  return error;
}

Result<void> CopyFile(const std::string& from, const std::string& to) {
  Descriptor source(open(from.c_str(), O_RDONLY | O_CLOEXEC));
  struct stat about;
  if (!source || fstat(source.get(), &about)) return Failure(CannotRead, from);
  // Passes on the source's permissions, so a program stays executable. A read-only source works as
  // well, because the mode doesn't restrict the descriptor that creates the file.
  return Replace(to, about.st_mode & 0777, [&](int file) {
    std::string part(1 << 18, '\0');
    while (true) {
      ssize_t count = read(source.get(), part.data(), part.size());
      if (count == 0) return true;
      if (count < 0 && errno == EINTR) continue;
      // Returning false makes Replace delete the unfinished copy and report the errno that was set
      // here.
      if (count < 0 || !WriteAll(file, std::string_view(part).substr(0, count))) return false;
    }
  });
}

Result<void> MoveFile(const std::string& from, const std::string& to) {
  if (from.empty() || to.empty()) return CannotWrite(to, ENOENT);
  Place source(from), target(to);
  // Moving removes the source from its place, so it must pass the same test as for deleting.
  if (!source.MayGo()) return Refusal(from);
  if (target.IsBuiltIn()) return Refusal(to);
  if (!CreateParents(target.real)) return CannotWrite(to);
  if (rename(source.real.c_str(), target.real.c_str()) == 0) return {};
  if (errno != EXDEV) return CannotWrite(to);
  // A folder can't be renamed to another disk, so it is copied there first.
  std::string copy = UnfinishedName(target.real);
  std::error_code error;
  // The copy gets an unfinished name first, so an interrupted copy never appears under the
  // target's name. Links are copied as links.
  fs::copy(source.real, copy, fs::copy_options::recursive | fs::copy_options::copy_symlinks, error);
  if (!error) fs::rename(copy, target.real, error);
  // The source is deleted only once the copy is in place. If that fails, both exist and the caller
  // gets the error.
  if (!error) return Delete(from);
  std::error_code ignored;
  fs::remove_all(copy, ignored);
  return CannotWrite(to, error.value());
}

Result<void> ReplaceFolder(const std::string& from, const std::string& to) {
  if (from.empty() || to.empty()) return CannotWrite(to, ENOENT);
  Place source(from), target(to);
  if (!source.MayGo()) return Refusal(from);
  // The old target is deleted in the end, so it may neither be in the built-in folder nor contain
  // it.
  if (target.IsBuiltIn() || !target.MayGo()) return Refusal(to);
  if (!FolderExists(to)) return MoveFile(from, to);
  // After the exchange, the source's path holds the old content, which is why `from` is deleted.
  if (renameat2(AT_FDCWD, source.real.c_str(), AT_FDCWD, target.real.c_str(), RENAME_EXCHANGE) == 0)
    return Delete(from);
  // Some file systems can't exchange two folders in one step, so they are renamed one after the other.
  std::string old = UnfinishedName(target.real);
  if (rename(target.real.c_str(), old.c_str())) return CannotWrite(to);
  if (rename(source.real.c_str(), target.real.c_str()) == 0) return Delete(old);
  // Keeps the reason of the failure before the rename back can change errno.
  Error error = CannotWrite(to);
  if (rename(old.c_str(), target.real.c_str())) error.detail += ", and its old content is now " + old;
  return error;
}

Result<void> Delete(const std::string& path) {
  if (path.empty()) return Failure(CannotDelete, path, ENOENT);
  Place place(path);
  if (!place.MayGo()) return Refusal(path);
  std::error_code error;
  // A path that doesn't exist counts as deleted, without an error. A link at the end is removed
  // itself, and its target stays.
  fs::remove_all(place.real, error);
  if (error) return Failure(CannotDelete, path, error.value());
  return {};
}

Result<void> CreateFolder(const std::string& path) {
  if (path.empty()) return CannotWrite(path, ENOENT);
  Place place(path);
  if (place.IsBuiltIn()) return Refusal(path);
  std::error_code error;
  fs::create_directories(place.real, error);
  if (error) return CannotWrite(path, error.value());
  return {};
}

bool FileExists(const std::string& path) {
  struct stat found;
  // stat follows links, so a link to a missing file counts as missing.
  return stat(path.c_str(), &found) == 0 && !S_ISDIR(found.st_mode);
}
bool FolderExists(const std::string& path) {
  struct stat found;
  return stat(path.c_str(), &found) == 0 && S_ISDIR(found.st_mode);
}
int64_t FileSize(const std::string& path) {
  struct stat found;
  // An empty file gives 0 and a folder -1, so callers must test for >= 0.
  return stat(path.c_str(), &found) == 0 && !S_ISDIR(found.st_mode) ? found.st_size : -1;
}

int64_t FreeSpace(const std::string& path) {
  if (simulatesFullDisk) return 0;
  std::error_code error;
  // Free space can be asked only for an existing path, so this climbs to the nearest existing
  // parent.
  fs::path place = Place(path).real;
  while (!fs::exists(place, error) && place.has_relative_path()) place = place.parent_path();
  fs::space_info space = fs::space(place, error);
  return error ? -1 : static_cast<int64_t>(space.available);
}

Result<void> CheckRoom(const std::string& path, uint64_t size) {
  const int64_t space = FreeSpace(path);
  // An unknown size of -1 doesn't count as full, and it must be excluded before the cast, which
  // would make it a huge number.
  const bool isFull = (space >= 0 && size > static_cast<uint64_t>(space)) ||
                      (ScriptReach::IsActive() && !HasPackageRoom(path, size));
  if (isFull) return CannotWrite(path, ENOSPC);
  return {};
}

std::vector<std::string> ListFolder(const std::string& path) {
  std::vector<std::string> names;
  // A folder that can't be opened gives an empty list.
  std::unique_ptr<DIR, int (*)(DIR*)> folder(opendir(path.c_str()), closedir);
  while (dirent* entry = folder ? readdir(folder.get()) : nullptr) {
    std::string_view name = entry->d_name;
    if (name != "." && name != ".." && !name.starts_with(UnfinishedMark)) names.emplace_back(name);
  }
  std::ranges::sort(names);
  return names;
}

std::string FindBuiltIn(std::string_view path, std::span<const char* const> endings) {
  Roots& all = roots();
  // Held while the index is made, so that other threads wait for it instead of making their own.
  std::lock_guard guard(all.lock);
  if (!all.index) {
    // Tries the exact path first, because creating the index of all files would delay the first scene.
    std::string exact = all.builtIn + '/' + std::string(path);
    if (endings.empty() && FileSize(exact) >= 0) return exact;
    all.index = IndexOf(all.builtIn);
  }
  // The index returns the name as it is on the disk, so "IMG/A.png" can find "img/a.png".
  std::string found = all.index->Find(path, endings);
  return found.empty() ? found : all.builtIn + '/' + found;
}

std::string Paths::Join(std::string_view folder, std::string_view name) {
  if (folder.empty()) return std::string(name);
  return fmt::format("{}{}{}", folder, folder.ends_with('/') ? "" : "/", name);
}
std::string Paths::Folder(std::string_view path) {
  size_t slash = path.rfind('/');
  if (slash == std::string_view::npos) return {};
  // Keeps the slash of the root: "/a" gives "/", while "x/y" gives "x".
  return std::string(path.substr(0, std::max<size_t>(slash, 1)));
}
// Without a slash, npos + 1 wraps around to 0, which keeps the whole path.
std::string Paths::Name(std::string_view path) { return std::string(path.substr(path.rfind('/') + 1)); }
std::string Paths::Stem(std::string_view path) {
  std::string name = Name(path);
  return name.substr(0, name.size() - Ending(path).size());
}
std::string Paths::Ending(std::string_view path) {
  std::string name = Name(path);
  size_t dot = name.rfind('.');
  // A dot at the start is no extension: ".profile" has none, while "a.tar.GZ" has ".gz".
  return dot == std::string::npos || dot == 0 ? std::string() : LowerCase(name.substr(dot));
}
bool Paths::StaysInside(std::string_view relative) {
  // A zero byte would end the path early in the system's C functions.
  if (relative.starts_with('/') || relative.find('\0') != std::string_view::npos) return false;
  // Backslashes count as separators, too, because some archives use them.
  bool namesSomething = false;
  for (size_t start = 0; start <= relative.size();) {
    size_t end = std::min(relative.find_first_of("/\\", start), relative.size());
    std::string_view part = relative.substr(start, end - start);
    start = end + 1;
    // Refuses every "..", even in "a/../b", which would stay inside.
    if (part == "..") return false;
    namesSomething |= !part.empty() && part != ".";
  }
  // False for "", "." and "./", which name only the folder itself.
  return namesSomething;
}

}  // namespace sprout
