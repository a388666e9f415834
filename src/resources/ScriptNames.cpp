// What level scripts reach of files and downloads. They belong to a lesson, so they may touch lessons' files
// alone: those below a folder "Item…" of a module.
#include "engine/draw/Picture.h"
#include "engine/files/Files.h"
#include "engine/sound/Clip.h"
#include "platform/PathHelper.h"
#include "resources/FileUtil.h"
#include "resources/download/DownlaodFile.h"
#include "resources/loading/BundleRegistry.h"

namespace sprout {
namespace {

void Check(const std::string& path, bool writes) {
  const std::string data = Folders::Data() + "/";
  if (!writes && Folders::IsBuiltIn(path)) return;
  const std::string below = path.starts_with(data) ? path.substr(data.size()) : "";
  if (!Paths::StaysInside(below) || below.find("/Item") == below.npos)
    throw std::invalid_argument(path + " does not belong to a lesson");
}

}  // namespace

DESCRIBE_NAMESPACE(PathHelper, Global(ConfigDirectory), Function(InitPath), Function(GetConfigPath),
                   Function(GetSaveDirectory), Function(AddFileProtocol, std::string(std::string)));

namespace ScriptFiles {
using FileUtil::IsDirectory;
static void WriteToFile(std::string content, std::string path, bool isSafe) {
  Check(path, true);
  FileUtil::WriteToFile(content, path, isSafe);
}
static std::string LoadFile(std::string path) { return Check(path, false), FileUtil::LoadFile(path); }
static std::string GetMD5Hash(std::string path) { return Check(path, false), FileUtil::GetMD5Hash(path); }
static bool CheckZipMd5(std::string path) { return Check(path, false), FileUtil::CheckZipMd5(path); }
static void Upzip(std::string zip, std::string folder) {
  Check(zip, false);
  Check(folder, true);
  if (auto done = FileUtil::Upzip(zip, folder); !done) throw std::runtime_error(done.error().message);
}
}  // namespace ScriptFiles
DESCRIBE_NAMESPACE(ScriptFiles, Alias(FileUtil), Function(WriteToFile), Function(LoadFile),
                   Function(GetMD5Hash), Function(CheckZipMd5), Function(Upzip),
                   Function(IsDirectory, bool(std::string)));

namespace ScriptDownloads {
// None while the address is being fetched already.
static DownloadHandler* StartDownload(std::string url, std::string path) {
  Check(path, true);
  auto started = DownlaodFile::_Instance().StartDownload(std::move(url), std::move(path));
  if (!started) throw std::runtime_error(started.error().message);
  return *started;
}
static void StopDownload(std::string url) { DownlaodFile::_Instance().StopDownload(url); }
}  // namespace ScriptDownloads
DESCRIBE_NAMESPACE(ScriptDownloads, Alias(DownlaodFile), Function(StartDownload), Function(StopDownload));

// Of any kind: a picture, sound, template or text of the lesson's bundle.
namespace ScriptResources {
static Value Load(std::string path) {
  auto bundle = AssetBundleManager::getInstance().assetBundle();
  if (!bundle) return {};
  for (const ResourceKind* kind : {&KindOf<Picture>(), &KindOf<Clip>(), &KindOf<TextFile>()})
    if (auto found = bundle->Load(*kind, path)) return found;
  return {};
}
}  // namespace ScriptResources
DESCRIBE_NAMESPACE(ScriptResources, Alias(ResourcesUtil), Function(Load));

}  // namespace sprout
