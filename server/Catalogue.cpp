#include "Catalogue.h"

#include <sys/stat.h>

#include "DailyCount.h"
#include "Limits.h"
#include "Store.h"
#include "engine/core/Json.h"
#include "engine/core/Log.h"
#include "engine/files/Digest.h"
#include "engine/files/Files.h"
#include "resources/QETag.h"

namespace sprout::server {
namespace {

// Returns a text that changes whenever the file is changed; empty if the file doesn't exist.
std::string StampOf(const std::string& path) {
  struct stat info;
  if (stat(path.c_str(), &info)) return "";
  return fmt::format("{}.{}.{}", info.st_size, info.st_mtim.tv_sec, info.st_mtim.tv_nsec);
}

Value ReadJson(const std::string& path) {
  auto text = ReadFile(path);
  if (!text) return {};
  auto value = ParseJson(*text, true);
  if (!value) LogError("catalogue {}: {}", path, value.error().detail);
  return std::move(value).ValueOr({});
}

constexpr std::string_view Uploads = "uploads";

}  // namespace

Catalogue::Catalogue(std::string contentFolder, const std::string& dataFolder, std::string port, Store& store)
    : contentFolder(std::move(contentFolder)),
      ownFolder(Paths::Join(dataFolder, "content")),
      uploadFolder(Paths::Join(dataFolder, "uploads")),
      port(std::move(port)),
      store(store) {}

std::string Catalogue::Find(std::string_view path) const {
  const std::string own = Paths::Join(ownFolder, path);
  return FileExists(own) ? own : Paths::Join(contentFolder, path);
}

// Returns whether the files that the list names are unchanged. Some lists name thousands of files, which
// takes some milliseconds. So after each look there is a pause, which is longer for longer lists.
bool Catalogue::HasSameFiles(Loaded& list) const {
  constexpr std::chrono::microseconds PauseForEach{100};
  const auto now = std::chrono::steady_clock::now();
  if (now < list.looked + list.files.size() * PauseForEach) return true;
  list.looked = now;
  return std::ranges::all_of(list.files,
                             [&](auto& file) { return StampOf(Find(file.first)) == file.second; });
}

const Catalogue::Loaded& Catalogue::Load(BackEnd backEnd, std::string_view path) {
  path.remove_prefix(std::string_view("v1/").size());
  const std::string file = Find(fmt::format("{}/{}.json", FolderOf(backEnd), path));
  const std::string stamp = StampOf(file);
  Loaded& loaded = lists[file];
  if (loaded.text && loaded.stamp == stamp && HasSameFiles(loaded)) return loaded;
  Value rows = stamp.empty() ? Value() : ReadJson(file);
  if (!rows.AsList()) rows = Value::List();
  Stamps files;
  Publish(rows, files);
  const std::string text = WriteJson(rows);
  const bool hasAddresses = text.find("\"~/") != text.npos;
  loaded = {stamp, std::make_shared<const std::string>(text), Md5(hasAddresses ? text + port : text),
            std::move(files)};
  return loaded;
}

// Replaces the names of files in a list by their addresses on the server. In rows about download packages, it
// also adds the file's size.
void Catalogue::Publish(Value& value, Stamps& files) {
  if (Value::List* list = value.AsList()) {
    for (Value& element : *list) Publish(element, files);
  } else if (Record* row = value.AsRecord()) {
    const std::string* file = value["file"].AsText();
    if (file && file->starts_with("~/"))
      (*row)["size_byte"] = std::max<int64_t>(FileSize(Find(file->substr(2))), 0);
    for (auto& [name, element] : *row) Publish(element, files);
  } else if (const std::string* text = value.AsText(); text && text->starts_with("~/")) {
    value = Serve(text->substr(2), files);
  }
}

std::string Catalogue::Serve(const std::string& path, Stamps& files) {
  // The address of a web page contains its name and not a hash, because the pages contain links to each
  // other.
  if (path.starts_with("h5/")) return "~/" + path;
  const std::string file = Find(path);
  const std::string stamp = files[path] = StampOf(file);
  if (stamp.empty() || !Paths::StaysInside(path)) {
    LogOnce(LogKind::Warning, "the catalogue names a file that does not exist: " + path);
    return "";
  }
  const std::string known = store.Recall("hash of " + path);
  std::string name = known.substr(0, known.find(' '));
  if (!known.ends_with(" " + stamp)) {
    const std::string hash = QETag::CalcHash(file);
    if (hash.empty()) return "";
    name = hash + Paths::Ending(path);
    store.Remember("hash of " + path, name + " " + stamp);
  }
  // This is stored each time, because the name may belong to another file, which had the same contents and
  // was changed since.
  store.Remember("file " + name, path);
  paths[name] = path;
  return "~/files/" + name;
}

std::shared_ptr<const std::string> Catalogue::List(BackEnd backEnd, std::string_view path) {
  return Load(backEnd, path).text;
}

Value::List Catalogue::Rows(BackEnd backEnd, std::string_view path) {
  return *ParseJson(*List(backEnd, path))->AsList();
}

int64_t Catalogue::ChangeTime(BackEnd backEnd, std::string_view path) {
  return store.ChangeTime(fmt::format("{}/{}", FolderOf(backEnd), path), Load(backEnd, path).digest);
}

Record Catalogue::Settings(BackEnd backEnd) {
  Record all;
  for (const std::string& folder : {contentFolder, ownFolder}) {
    Value settings = ReadJson(fmt::format("{}/{}/settings.json", folder, FolderOf(backEnd)));
    Stamps files;  // not needed, because the settings are read each time
    Publish(settings, files);
    if (!settings.AsRecord()) continue;
    for (auto& [name, value] : *settings.AsRecord()) all[name] = value;
  }
  return all;
}

bool Catalogue::HasRoomFor(int64_t size) {
  if (!uploaded) {
    uploaded = 0;
    for (const std::string& file : ListFolder(uploadFolder))
      *uploaded += FileSize(Paths::Join(uploadFolder, file));
  }
  return *uploaded + size <= UploadsOfAll &&
         CheckRoom(uploadFolder, static_cast<uint64_t>(size + DiskReserve));
}

Result<std::string> Catalogue::Keep(Call& call, int64_t account, const Upload& file) {
  static constexpr std::string_view Harmless[] = {".png", ".jpg", ".jpeg", ".wav", ".mp3", ".zip"};
  const std::string ending = Paths::Ending(file.name);
  const std::string served = file.hash + (std::ranges::count(Harmless, ending) ? ending : ""),
                    path = Paths::Join(uploadFolder, served);
  if (!store.Has(account, Uploads, served)) {
    const int64_t size = std::max(std::ssize(file.bytes), SmallestUpload);
    int64_t own = size;
    for (const Store::Row& row : store.Rows(account, Uploads)) own += IntOf(*row.value.Find("size"));
    const DailyCount today{call, "uploads from " + call.address, UploadsForAddress};
    if (own > UploadsOfAccount || !today.HasRoom(size) || !HasRoomFor(size))
      return Error{"上传的文件太多了", "no more room for uploads"};
    today.Add(size);
    *uploaded += size;
    store.Save(account, Uploads, served, Fields({{"size", size}}));
  }
  if (!FileExists(path))
    if (auto written = WriteFile(path, file.bytes); !written) return written.error();
  return "~/files/" + served;
}

void Catalogue::DropUploads(int64_t account) {
  if (uploaded)
    for (const Store::Row& row : store.Rows(account, Uploads)) *uploaded -= IntOf(*row.value.Find("size"));
  for (const std::string& name : store.OwnKeys(account, Uploads))
    if (auto removed = Delete(Paths::Join(uploadFolder, name)); !removed)
      LogError("{}", removed.error().detail);
}

std::string Catalogue::PathOf(std::string_view servedName) {
  const auto known = paths.find(servedName);
  const std::string path =
      known != paths.end() ? known->second : store.Recall(fmt::format("file {}", servedName));
  if (!path.empty()) return Find(path);
  return Paths::StaysInside(servedName) ? Paths::Join(uploadFolder, servedName) : "";
}

Answer GetList(Call& call) { return {.text = call.catalogue.List(call.backEnd, call.endpoint.path)}; }

Answer GetListPart(Call& call) {
  const std::string_view field = call.endpoint.argument;
  if (!call.Has(field)) return GetList(call);
  Value::List rows;
  for (const Value& row : call.catalogue.Rows(call.backEnd, call.endpoint.path))
    if (row[field] == Value(call.Int(field)) || row[field] == Value(call.Text(field))) rows.push_back(row);
  return {.data = std::move(rows)};
}

Answer SearchList(Call& call) {
  Value::List rows = call.catalogue.Rows(call.backEnd, call.endpoint.path);
  std::erase_if(rows, [&, keyword = call.Text("keyword")](const Value& row) {
    return PlainText(row[call.endpoint.argument]).find(keyword) == std::string::npos;
  });
  return {.data = std::move(rows)};
}

Answer GetChangeTimes(Call& call) {
  Record times;
  for (const Endpoint& endpoint : Endpoints())
    if (!endpoint.changeKey.empty() && endpoint.IsAt(call.backEnd))
      times[endpoint.changeKey] = call.catalogue.ChangeTime(call.backEnd, endpoint.path);
  return {.data = std::move(times)};
}

}  // namespace sprout::server
