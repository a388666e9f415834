// Makes functions for files and downloads available to level scripts.
#include "engine/draw/Picture.h"
#include "engine/files/Files.h"
#include "engine/files/ScriptReach.h"
#include "engine/sound/Clip.h"
#include "platform/PathHelper.h"
#include "resources/FileUtil.h"
#include "resources/download/DownlaodFile.h"
#include "resources/loading/BundleRegistry.h"

namespace sprout {

// Functions with two signatures can be called with or without a sub-app.
DESCRIBE_NAMESPACE(PathHelper, Global(ConfigDirectory), Function(InitPath),
                   Function(GetConfigPath, std::string(), std::string(AppType)),
                   Function(GetSaveDirectory, std::string(), std::string(AppType)),
                   Function(AddFileProtocol, std::string(std::string)));

namespace ScriptFiles {
using FileUtil::IsDirectory;
static void WriteToFile(std::string content, std::string path, bool isSafe) {
  // The check comes before the file is touched, and it gets the size of the text as well. Its
  // result isn't used, so it can prevent the write only by throwing an exception. The other
  // functions here follow the same order.
  CheckScriptWrites(path, content.size());
  FileUtil::WriteToFile(content, path, isSafe);
}
static std::string LoadFile(std::string path) {
  CheckScriptReads(path);
  return FileUtil::LoadFile(path);
}
static std::string GetMD5Hash(std::string path) {
  CheckScriptReads(path);
  return FileUtil::GetMD5Hash(path);
}
static bool CheckZipMd5(std::string path) {
  CheckScriptReads(path);
  return FileUtil::CheckZipMd5(path);
}
// For scripts, CheckDiskFullException takes an error's text, because scripts only receive the text of an
// exception.
static std::string CheckDiskFullException(std::string error) {
  // The text is passed as the error's message, because that is the part which FileUtil searches;
  // the detail stays empty.
  return FileUtil::CheckDiskFullException({std::move(error), {}});
}
static void Upzip(std::string zip, std::string folder) {
  CheckScriptReads(zip);
  CheckScriptWrites(folder);
  // Scripts get a failure as an exception with the message alone, so the error's detail doesn't
  // reach them.
  if (auto done = FileUtil::Upzip(zip, folder); !done) throw std::runtime_error(done.error().message);
}
}  // namespace ScriptFiles
// The functions of ScriptFiles are registered here, not those of FileUtil, so that calls from
// scripts pass the checks above. IsDirectory is taken over directly, as it only looks at the text
// of the path.
DESCRIBE_NAMESPACE(ScriptFiles, Alias(FileUtil), Function(WriteToFile), Function(LoadFile),
                   Function(GetMD5Hash), Function(CheckZipMd5), Function(Upzip),
                   Function(CheckDiskFullException), Function(IsDirectory, bool(std::string)));

struct ScriptDownloads : Entity {
  static ScriptDownloads& _Instance() {
    // The object is created at the first call and never deleted, so it stays valid while the
    // application shuts down.
    static auto& one = *new ScriptDownloads;
    return one;
  }
  // Starts a download for a level script. If this URL is already being downloaded, the result is null.
  static DownloadHandler* StartDownload(std::string url, std::string path, bool checkSpeed = true) {
    CheckScriptReads(url);
    CheckScriptWrites(path);
    // `url` and `path` are moved from here, so the code below reads both from the handler.
    auto started = DownlaodFile::_Instance().StartDownload(std::move(url), std::move(path), checkSpeed);
    if (!started) throw std::runtime_error(started.error().message);
    // The handler is null if this URL is already being downloaded. No second callback is
    // registered then, and the script gets null.
    if (DownloadHandler* handler = *started)
      handler->RegisteProgressBack([handler](std::string, int, float) {
        // Room is checked again at each progress report, since the disk can fill up during a
        // download. Only this one download is stopped.
        if (!HasPackageRoom(handler->savePath)) StopDownload(handler->url);
      });
    return *started;
  }
  static void StopDownload(std::string url) { DownlaodFile::_Instance().StopDownload(url); }
  static void StopDownload() { DownlaodFile::_Instance().StopDownload(); }
};
// Both signatures are written once and used for the function and for the method, so the two can't
// differ. The shorter one leaves `checkSpeed` at true.
#define DOWNLOADS(Kind)                                           \
  Kind(StartDownload, DownloadHandler*(std::string, std::string), \
       DownloadHandler*(std::string, std::string, bool))
DESCRIBE(ScriptDownloads, Alias(DownlaodFile), Function(_Instance), DOWNLOADS(Function), DOWNLOADS(Method),
         Function(StopDownload, void(), void(std::string)), Method(StopDownload, void(), void(std::string)));

// Loads a resource from the running lesson's bundle: a picture, a sound, a template or a text.
namespace ScriptResources {
// The kinds are tried in the order picture, sound, text, and the first match is returned. If a
// picture and a sound had the same path, the script would get the picture. Without a running
// bundle or a match, the value is empty.
static Value Load(std::string path) {
  auto bundle = AssetBundleManager::getInstance().assetBundle();
  if (!bundle) return {};
  for (const ResourceKind* kind : {&KindOf<Picture>(), &KindOf<Clip>(), &KindOf<TextFile>()})
    if (auto found = bundle->Load(*kind, path)) return found;
  return {};
}
}  // namespace ScriptResources
// Scripts may use the name ResourcesUtil for this namespace, too.
DESCRIBE_NAMESPACE(ScriptResources, Alias(ResourcesUtil), Function(Load));

}  // namespace sprout
