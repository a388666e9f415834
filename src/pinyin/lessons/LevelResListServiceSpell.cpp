#include "pinyin/lessons/LevelResListServiceSpell.h"

#include "engine/files/Files.h"
#include "pinyin/lessons/LevelManager.h"
#include "platform/AppConst.h"
#include "platform/DataConverter.h"
#include "platform/PathHelper.h"
#include "resources/FileUtil.h"

namespace sprout {
namespace {

using Service = LevelResListServiceSpell;

std::string LessonFolder(int levelId, LevelResTypeSpell resType) {
  return fmt::format("{}/Level{}/", Service::GetLevelResDirectory(resType), levelId);
}

}  // namespace

std::string Service::SceneFile(int levelId, std::string_view sceneName) {
  return fmt::format("{}{}", sceneName, levelId == 1 ? "" : SceneEnding);
}

Service::LevelResListServiceSpell()
    : shipsLevel1(AppConstSpell::Is_LoadRes_Local_Level1),
      configPath(PathHelperSpell::GetConfigPath() + "LevelResList.txt") {
  InitResPath();
}
Service::~LevelResListServiceSpell() { FileUtil::FinishSaving(); }

void Service::InitResPath() const {
  for (Type type : {Type::Game, Type::Exam, Type::Read, Type::Spell, Type::Video, Type::Write, Type::Train})
    if (auto made = CreateFolder(GetLevelResPath(type)); !made) LogWarning("{}", made.error().detail);
}

const PinyinPackageList& Service::GetList() {
  if (!list.empty() || !FileExists(configPath)) return list;
  const auto text = ParseJson(FileUtilSpell::LoadFile(configPath));
  std::vector<LocalLevelResInfo> read;
  if (!text || !Conversion<decltype(read)>::From(*text, read, &LooseKinds())) return list;
  for (auto& record : read) list.push_back(std::make_shared<LocalLevelResInfo>(std::move(record)));
  exists = true;
  return list;
}

std::shared_ptr<LocalLevelResInfo> Service::NewRecord(const LevelResInfoSpell& row) const {
  auto record = std::make_shared<LocalLevelResInfo>();
  record->ResId = row.ResId;
  record->Version = row.Version;
  record->LevelId = row.LevelId;
  record->ResType = row.ResType;
  record->LevelFile = row.LevelFile;
  record->LocalVersion = "0";
  if (!IsBuiltIn(row.LevelId) || row.ResType == Type::Train) return record;
  record->LocalVersion = fmt::format("{}", GetLevelBundleResVersion(row.ResType));
  record->IsUnZiped = true;
  record->DownloadStatus = record->CompleteStatus();
  return record;
}

void Service::UpdateList(const std::vector<LevelResInfoSpell>& apiList) {
  const bool wasEmpty = GetList().empty();
  for (const LevelResInfoSpell& row : apiList) {
    exists = true;
    auto known = std::ranges::find(list, row.ResId, [](auto& record) { return record->ResId; });
    if (wasEmpty || known == list.end()) {
      list.push_back(NewRecord(row));
      continue;
    }
    (*known)->LevelFile = row.LevelFile;
    (*known)->Version = row.Version;
  }
  SaveConfig();
}

void Service::SaveConfig() const {
  if (!exists) return;
  FileUtil::SaveSoon(configPath, [this] {
    std::vector<LocalLevelResInfo> copy;
    for (auto& record : list) copy.push_back(*record);
    return [copy = std::move(copy)] { return JsonHelper::toJson(copy); };
  });
}

std::shared_ptr<LocalLevelResInfo> Service::GetResInfo(int levelId, Type resType) {
  for (auto& record : GetList())
    if (record->LevelId == levelId && record->ResType == resType) return record;
  if (!IsBuiltIn(levelId) || resType == Type::Train) return nullptr;
  auto record = NewRecord({.ResId = "0", .Version = "1.0", .LevelId = 1, .ResType = resType});
  record->LocalVersion = record->Version;
  return record;
}

float Service::GetLevelBundleResVersion(Type resType) {
  if (resType == Type::Write) return AppConstSpell::BundleRes_Level1_Write_Version_Android;
  if (resType == Type::Video) return AppConstSpell::BundleRes_Level1_Video_Version_Android;
  return AppConstSpell::BundleRes_Level1_Version_Android;
}

std::string Service::GetLevelResDirectory(Type resType) {
  using namespace AppConstSpell;
  static constexpr std::string_view Names[] = {LevelGameDirectory, LevelSpellDirectory, LevelWriteDirectory,
                                               LevelReadDirectory, LevelVideoDirectory, LevelExamDirectory,
                                               LevelTrainDirectory};
  const auto index = static_cast<size_t>(resType);
  return std::string(index < std::size(Names) ? Names[index] : "");
}

std::string Service::GetLevelResPath(Type resType) {
  return PathHelperSpell::GetSaveDirectory() + GetLevelResDirectory(resType) + "/";
}

std::string Service::Locate(int levelId, Type resType, const std::string& relative) {
  const std::string saved = PathHelperSpell::GetSaveDirectory() + relative;
  if (!IsBuiltIn(levelId) || resType == Type::Train) return saved;
  const float version = DataConverter::ToFloat(GetResInfo(levelId, resType)->LocalVersion, 0);
  const bool isThere = relative.ends_with('/') ? FolderExists(saved) : FileExists(saved);
  return isThere && version > GetLevelBundleResVersion(resType)
             ? saved
             : Folders::BuiltIn() + "/PinYin/res/" + relative;
}

std::string Service::GetResourcePath(int levelId, Type resType, std::string_view fileName) {
  return Locate(levelId, resType,
                fmt::format("{}resource_android/{}", LessonFolder(levelId, resType), fileName));
}
std::string Service::GetLevelResourcePath(int levelId, std::string_view fileName) {
  return GetResourcePath(levelId, Type::Game, fileName);
}
std::string Service::GetResourceDir(int levelId, Type resType) {
  return GetResourcePath(levelId, resType, "");
}

std::string Service::GetVideoPath(int levelId, std::string_view videoName) {
  return Locate(levelId, Type::Video, LessonFolder(levelId, Type::Video).append(videoName));
}

std::string Service::GetLevelDllPath(int levelId, Type resType) {
  const std::string relative =
      LessonFolder(levelId, resType == Type::Train ? Type::Train : Type::Game) + "dll/ZefProject.dll";
  return resType == Type::Game ? Locate(levelId, resType, relative)
                               : PathHelperSpell::GetSaveDirectory() + relative;
}

bool Service::CheckVideoInBundle(int levelId, std::string_view videoName) {
  return IsBuiltIn(levelId) && GetVideoPath(levelId, videoName).starts_with(Folders::BuiltIn() + "/");
}

bool Service::NoCheckFileExist() const { return IsBuiltIn(LevelManager::getInstance().LevelId); }

}  // namespace sprout
