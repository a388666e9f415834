#include "engine/files/Archive.h"

#include <fcntl.h>
#include <sys/stat.h>
#include <zip.h>

#include <cstring>
#include <filesystem>
#include <mutex>

#include "engine/files/Descriptor.h"
#include "engine/files/Files.h"

namespace sprout {
namespace fs = std::filesystem;
namespace {
constexpr zip_uint64_t MostInPackage = 1 << 30;  // the greatest total size of an archive's unpacked entries
constexpr zip_uint64_t MostInMemory = 256 << 20;
// The greatest size of a text entry; lower than for other entries, because parsing a text takes many times
// its size.
constexpr zip_uint64_t MostInText = 16 << 20;
// The most memory that is reserved for an entry in advance, because an archive can claim any size.
constexpr zip_uint64_t MostReserved = 1 << 24;
constexpr size_t PartSize = 1 << 18;

struct Discard {
  void operator()(zip_t* zip) const { zip_discard(zip); }
};
using Zip = std::unique_ptr<zip_t, Discard>;

Error DamagedArchive(const std::string& path, std::string_view why) {
  return {"数据包已损坏", fmt::format("{}: {}", path, why)};
}
Error DamagedArchive(const std::string& path, zip_error_t* error) {
  if (zip_error_code_zip(error) == ZIP_ER_WRONGPASSWD || zip_error_code_zip(error) == ZIP_ER_NOPASSWD)
    return {"数据包的密码不对", path};
  return DamagedArchive(path, zip_error_strerror(error));
}

// Opens an archive and takes ownership of `source`.
Result<Zip> OpenZip(zip_source_t* source, const std::string& path, std::string_view password) {
  zip_error_t error;
  zip_error_init(&error);
  Zip zip(source ? zip_open_from_source(source, ZIP_RDONLY, &error) : nullptr);
  if (!zip) {
    Error failure = DamagedArchive(path, &error);
    if (source) zip_source_free(source);
    zip_error_fini(&error);
    return failure;
  }
  if (!password.empty()) zip_set_default_password(zip.get(), std::string(password).c_str());
  return zip;
}

zip_uint64_t SizeOf(zip_t* zip, zip_uint64_t place) {
  zip_stat_t about;
  return zip_stat_index(zip, place, 0, &about) ? 0 : about.size;
}

// Reads an entry in pieces. Fails if the entry is longer than the archive says.
Result<void> ReadEntry(zip_t* zip, zip_uint64_t place, const std::string& path,
                       const std::function<Result<void>(std::string_view part)>& take) {
  std::unique_ptr<zip_file_t, decltype(&zip_fclose)> file(zip_fopen_index(zip, place, 0), &zip_fclose);
  if (!file) return DamagedArchive(path, zip_get_error(zip));
  zip_uint64_t declared = SizeOf(zip, place);
  std::string part(std::clamp<zip_uint64_t>(declared, 1, PartSize), '\0');
  zip_uint64_t size = 0;
  while (zip_int64_t count = zip_fread(file.get(), part.data(), part.size())) {
    if (count < 0) return DamagedArchive(path, zip_file_get_error(file.get()));
    size += count;
    if (size > declared) break;
    if (auto taken = take(std::string_view(part).substr(0, count)); !taken) return taken;
  }
  if (size != declared) return DamagedArchive(path, "an entry has another size than it says");
  return {};
}

bool IsLink(zip_t* zip, zip_uint64_t place) {
  zip_uint8_t system = 0;
  zip_uint32_t attributes = 0;
  return zip_file_get_external_attributes(zip, place, 0, &system, &attributes) == 0 &&
         system == ZIP_OPSYS_UNIX && S_ISLNK(attributes >> 16);
}
}  // namespace

// Threads can't share an archive that the zip library has opened, so each reading thread opens its own.
// `idle` keeps those that are free.
struct Archive::Body {
  Body(const std::string& path, std::string_view password)
      : path(path), password(password), file(open(path.c_str(), O_RDONLY | O_CLOEXEC)) {}
  std::string path, password;
  Descriptor file;  // stays open, so that all threads read the same one, even if it is replaced meanwhile
  std::vector<std::string> names;
  std::unordered_map<std::string_view, zip_uint64_t> places;
  std::mutex lock;
  std::vector<Zip> idle;

  Result<Zip> Take() {
    {
      std::lock_guard guard(lock);
      if (!idle.empty()) {
        Zip zip = std::move(idle.back());
        idle.pop_back();
        return zip;
      }
    }
    const std::string opened = fmt::format("/proc/self/fd/{}", file.get());
    return OpenZip(zip_source_file_create(opened.c_str(), 0, 0, nullptr), path, password);
  }
  void GiveBack(Zip zip) {
    std::lock_guard guard(lock);
    idle.push_back(std::move(zip));
  }
  Result<void> ReadNames() {
    auto zip = Take();
    if (!zip) return zip.error();
    zip_int64_t count = zip_get_num_entries(zip->get(), 0);
    for (zip_int64_t place = 0; place < count; ++place) {
      const char* name = zip_get_name(zip->get(), place, 0);
      if (!name) return DamagedArchive(path, zip_get_error(zip->get()));
      names.emplace_back(name);
    }
    for (zip_int64_t place = 0; place < count; ++place) places.try_emplace(names[place], place);
    GiveBack(std::move(*zip));
    return {};
  }
};

Result<Archive> Archive::Open(const std::string& path, std::string_view password) {
  Archive archive;
  archive.body = std::make_shared<Body>(path, password);
  if (!archive.body->file) return Error{"数据包打不开", fmt::format("{}: {}", path, std::strerror(errno))};
  if (auto read = archive.body->ReadNames(); !read) return read.error();
  return archive;
}

const std::vector<std::string>& Archive::Names() const { return body->names; }
bool Archive::Has(std::string_view name) const { return body->places.contains(name); }

Result<std::string> Archive::Read(std::string_view name) const {
  std::string path = fmt::format("{}/{}", body->path, name);
  auto place = body->places.find(name);
  if (place == body->places.end()) return Error{"数据包不完整", path + " is missing"};
  auto zip = body->Take();
  if (!zip) return zip.error();
  const zip_uint64_t most = name.ends_with(".json") ? MostInText : MostInMemory;
  std::string bytes;
  bytes.reserve(std::min(SizeOf(zip->get(), place->second), MostReserved));
  auto read = ReadEntry(zip->get(), place->second, path, [&](std::string_view part) -> Result<void> {
    if (bytes.size() + part.size() > most) return DamagedArchive(path, "an entry is too large");
    bytes += part;
    return {};
  });
  body->GiveBack(std::move(*zip));
  if (!read) return read.error();
  return bytes;
}

namespace {
// Checks the names and sizes of all entries before anything is written, and returns the total size.
Result<uint64_t> CheckEntries(zip_t* zip, const std::string& archive) {
  uint64_t total = 0;
  for (zip_int64_t place = 0; place < zip_get_num_entries(zip, 0); ++place) {
    const char* name = zip_get_name(zip, place, 0);
    if (!name) return DamagedArchive(archive, zip_get_error(zip));
    bool isFolderItself = std::string_view(name) == "./";
    if ((!Paths::StaysInside(name) && !isFolderItself) || IsLink(zip, place))
      return Error{"数据包不安全", fmt::format("{}: the entry {} leaves its folder", archive, name)};
    uint64_t size = SizeOf(zip, place);
    if (size > MostInPackage - total) return DamagedArchive(archive, "it is too large");
    total += size;
  }
  return total;
}

Result<void> UnpackInto(const std::string& folder, zip_t* zip, const std::string& archive, uint64_t total,
                        const std::function<void(float)>& progress) {
  uint64_t done = 0;
  float told = 0;
  for (zip_int64_t place = 0; place < zip_get_num_entries(zip, 0); ++place) {
    std::string name = zip_get_name(zip, place, 0), path = Paths::Join(folder, name);
    std::error_code error;
    fs::create_directories(fs::path(path).parent_path(), error);
    if (error) return CannotWrite(path, error.value());
    if (name.ends_with('/')) continue;
    Descriptor file(open(path.c_str(), O_WRONLY | O_CREAT | O_EXCL | O_CLOEXEC, 0666));
    if (!file) return CannotWrite(path);
    auto read = ReadEntry(zip, place, archive + "/" + name, [&](std::string_view part) -> Result<void> {
      if (!WriteAll(file.get(), part)) return CannotWrite(path);
      done += part.size();
      float share = static_cast<float>(done) / static_cast<float>(total);
      if (progress && share >= told + 0.01f) progress(told = share);
      return {};
    });
    if (!read) return read;
    if (!file.Close()) return CannotWrite(path);
  }
  // Waits until all unpacked files are on the disk, before their folder is used.
  Descriptor disk(open(folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC));
  if (!disk || syncfs(disk.get())) return CannotWrite(folder);
  if (progress && told < 1) progress(1);
  return {};
}
}  // namespace

Result<void> Unpack(const std::string& archive, const std::string& target, std::string_view password,
                    const std::function<void(float)>& progress) {
  std::string folder = target.substr(0, target.find_last_not_of('/') + 1);
  std::string unfinished =
      Paths::Join(Paths::Folder(folder), std::string(UnfinishedMark) + Paths::Name(folder));
  // The lock prevents two threads from unpacking to the same folder at once.
  static std::array<std::mutex, 16> locks;
  std::lock_guard guard(locks[std::hash<std::string>()(folder) % locks.size()]);

  auto zip = OpenZip(zip_source_file_create(archive.c_str(), 0, 0, nullptr), archive, password);
  if (!zip) return zip.error();
  auto total = CheckEntries(zip->get(), archive);
  if (!total) return total.error();
  if (auto room = CheckRoom(folder, *total); !room) return room;
  if (auto gone = Delete(unfinished); !gone) return gone;  // deletes what an interrupted unpacking has left
  auto done = CreateFolder(unfinished);
  if (done) done = UnpackInto(unfinished, zip->get(), archive, *total, progress);
  if (done) done = ReplaceFolder(unfinished, folder);
  if (!done && FolderExists(unfinished)) (void)Delete(unfinished);
  return done;
}

}  // namespace sprout
