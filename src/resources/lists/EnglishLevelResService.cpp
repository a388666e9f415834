#include "resources/lists/EnglishLevelResService.h"

#include "engine/device/HostDevice.h"
#include "platform/AppConst.h"
#include "platform/ApplicationUtil.h"
#include "resources/lists/SingleResService.h"

namespace sprout {

DESCRIBE(EnglishLevelResInfo, Base(EnglishResInfo), Field(ResType));
DESCRIBE(EnglishModuleResInfo, Base(EnglishResInfo));

using namespace JsonDataConverter;

namespace {

struct Module {
  std::string_view word;  // the server's
  EnglishLevelResType type;
  const char *folder, *name;
};
constexpr Module Modules[] = {
    {"game", EnglishLevelResType::Game, "Game/", "练习资源"},
    {"video", EnglishLevelResType::Video, "Video/", "教学资源"},
    {"card", EnglishLevelResType::Card, "Card/", "卡片资源"},
    {"read_game", EnglishLevelResType::Read, "Read/", "跟读资源"},
};

}  // namespace

void EnglishLevelResInfo::JsonMap(const Value& data) {
  EnglishResInfo::JsonMap(data);
  ResId = GetString(data, "res_id");
  LevelId = GetInt(data, "scene_id");
  for (const Module& module : Modules)
    if (GetString(data, "type") == module.word) ResType = module.type;
}

std::string EnglishLevelResInfo::GetItemName() const {
  for (const Module& module : Modules)
    if (ResType == module.type) return module.name;
  return "练习资源";
}

void EnglishModuleResInfo::JsonMap(const Value& data) {
  EnglishResInfo::JsonMap(data);
  LevelId = GetInt(data, "item_id");
}

EnglishLevelResService::EnglishLevelResService() : ResService(EnglishAppConst::LevelModuleName) {}

void EnglishLevelResService::UpdateList(const std::vector<EnglishLevelResInfo>& apiLevelList) {
  LogInfo("---------------------------------");
  ResService::UpdateList(apiLevelList, [](auto& local, const auto& server) {
    local.ResType = server.ResType;
    local.LocalVersion = "0";
    local.DownloadStatus = DownloadStatus::WaitDownload;
  });
}

std::shared_ptr<EnglishLevelResInfo> EnglishLevelResService::GetResInfo(int levelId,
                                                                        EnglishLevelResType resType) {
  for (auto& record : OfLevel(levelId))
    if (auto level = std::static_pointer_cast<EnglishLevelResInfo>(record); level->ResType == resType)
      return level;
  return nullptr;
}

void EnglishLevelResService::RequestResList() {
  Request(HostDevice::Get().IsAndroid() && ApplicationUtil::GetUmConfigTagStr() == "Kestrom");
}
void EnglishLevelResService::Request(bool always) {
  RequestList<EnglishLevelResInfo>(EnglishCacheTimeService::getInstance(), &EnglishCacheTimeInfo::ResTime,
                                   always || GetList().empty(), EnglishLevelDal::GetResList,
                                   [this](auto& list) { UpdateList(list); });
}

std::string EnglishLevelResService::GetItemPath(int itemId) const {
  return fmt::format("{}Item{}/", GetModulePath(), itemId);
}
std::string EnglishLevelResService::GetPath(int levelId, EnglishLevelResType resType) const {
  for (const Module& module : Modules)
    if (resType == module.type) return GetItemPath(levelId) + module.folder;
  return GetItemPath(levelId);
}

void EnglishLevelDal::GetResList(ListCallback<EnglishLevelResInfo> callback) {
  FetchList(EnglishNetworkService(), EnglishAppConst::ApiHost + "v1/res/package", std::move(callback));
}

}  // namespace sprout
