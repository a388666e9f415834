#pragma once
// A list that comes from a server, for example of levels, categories or songs. A copy is stored in a file, by
// default in the configuration folder of the sub-app.
//
//   class SongListService : public ListService<SongInfo>, public Singleton<SongListService> {
//    public:
//     SongListService() : ListService(AppType::English, AppConst::SongModuleName) {}
//   };
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Workers.h"
#include "engine/files/Files.h"
#include "engine/files/Saving.h"
#include "net/Reply.h"
#include "platform/PathHelper.h"
#include "platform/Singleton.h"
#include "resources/FileUtil.h"
#include "resources/lists/ResInfo.h"

namespace sprout {

template <class Record>
class ListService {
 public:
  ListService(AppType app, std::string_view configName, std::string path = {})
      : app(app), ConfigName(configName), configPath(std::move(path)) {}
  virtual ~ListService() { FileUtil::FinishSaving(); }
  ListService(const ListService&) = delete;
  ListService& operator=(const ListService&) = delete;

  const AppType app;
  const std::string ConfigName;

  const std::string& GetConfigPath() const {
    if (configPath.empty()) configPath = PathHelper::GetConfigPath(app) + ConfigName + "List.txt";
    return configPath;
  }
  // Returns the list. At the first use, it is read from its file. If there is no file, the list is empty.
  const std::vector<Record>& GetList() {
    if (!list.empty() || FileSize(GetConfigPath()) <= 0) return list;
    Saving::Finish(GetConfigPath());
    Take(Read(GetConfigPath()));
    return list;
  }
  // Reads the list from its file on a worker, so that it is ready when it is needed.
  void LoadAhead() {
    if (!list.empty() || FileSize(GetConfigPath()) <= 0) return;
    Work([path = GetConfigPath()] { return Read(path); },
         [this, life = std::weak_ptr(life)](Result<std::vector<Record>> read) {
           if (!life.expired() && list.empty()) Take(std::move(read));
         });
  }
  void SetList(std::vector<Record> next) {
    list = std::move(next);
    exists = true;
    SaveConfig();
  }
  // Replaces the list by the one from the server. Refresh calls it.
  void UpdateList(std::vector<Record> server) { SetList(std::move(server)); }
  // Returns the first entry with this level or item number, or null. The pointer is valid until the list
  // changes.
  const Record* GetInfo(int itemId) {
    for (const Record& record : GetList())
      if (IdOf(record) == itemId) return &record;
    return nullptr;
  }
  void SaveConfig() const {
    if (!exists) return;
    FileUtil::SaveSoon(GetConfigPath(),
                       [this] { return [copy = list] { return JsonHelper::toJson(copy); }; });
  }
  void DeleteConfig() {
    if (auto gone = Saving::Remove(GetConfigPath()); !gone) LogError("{}", gone.error().detail);
  }

 private:
  static int IdOf(const Record& record) {
    if constexpr (std::derived_from<Record, ListItemInfo>) return record.LevelId;
    else return record.ItemId;
  }
  static Result<std::vector<Record>> Read(const std::string& path) {
    return JsonHelper::getListForJson<Record>(FileUtil::LoadFile(path));
  }
  void Take(Result<std::vector<Record>> read) {
    if (!read) return;
    list = std::move(*read);
    exists = true;
  }

  const std::shared_ptr<int> life = std::make_shared<int>();
  std::vector<Record> list;
  bool exists = false;
  // The path of the list's file; set at the first use, because the folder isn't known earlier.
  mutable std::string configPath;
};
template <class Record>
using EnglishListService = ListService<Record>;

}  // namespace sprout
