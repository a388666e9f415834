// Defines which downloads the screen for freeing storage lists in each sub-app.
#include "english/books/BookLists.h"
#include "english/home/EnglishLessonItemView.h"
#include "english/songs/SongLists.h"
#include "english/word_cards/PaintLists.h"
#include "english/word_shooting/list/EnglishZazariZuviResService.h"
#include "math/packages/MathLevelListInfoService.h"
#include "math/packages/MathLevelResService.h"
#include "math/packages/MathQueues.h"
#include "math/quizzes/list/MathExamLists.h"
#include "pinyin/downloads/PinyinBackground.h"
#include "pinyin/lessons/LevelListService.h"
#include "pinyin/lessons/LevelResListServiceSpell.h"
#include "pinyin/progress/ProgressService.h"
#include "platform/AppConst.h"
#include "resources/lists/ExamLists.h"
#include "resources/lists/GenericResService.h"
#include "resources/lists/LevelCatalogue.h"
#include "resources/queues/LevelBGDownload.h"
#include "settings/storage/StorageModule.h"

namespace sprout {
namespace {

// The module keeps a reference to the service's list and reads its packages anew on every call of
// its stored function, so rows and deletions follow the current state of the list.
template <class Service>
std::shared_ptr<StorageModule> Module(PackageModule::Profile profile) {
  return std::make_shared<PackageModule>(Service::getInstance(), std::move(profile));
}

template <class Queue>
void Stop() {
  Queue::getInstance().StopDownload();
}

// Service and field are fixed at compile time, which leaves the plain function of an id that
// `Profile::nameOf` takes. An id that the service doesn't know gets an empty name.
template <class Service, auto name>
std::string NameIn(int id) {
  const auto* item = Service::getInstance().GetInfo(id);
  return item ? item->*name : "";
}

// ---- Downloads of the literacy sub-app ----

// The levels of the literacy sub-app. Deleting all of them also deletes the packages that levels share.
class LiteracyLevelModule : public PackageModule {
 public:
  LiteracyLevelModule()
      : PackageModule(
            LevelResService::getInstance(),
            {.title = "关卡", .rows = Levels, .keptLevel = 1, .stopDownloads = Stop<LevelBGDownload>}) {}

  // Both results are dereferenced without a check. That relies on the empty `logName` in both
  // profiles, with which, as `Profile` says, deletion doesn't depend on a loaded list of packages.
  // Setting a `logName` for the levels would make a check necessary here.
  std::optional<Cleanup> DeleteAll() const override {
    Cleanup cleanup = *PackageModule::DeleteAll();
    // The shared packages have no tab or row of their own, so a module with an empty profile is
    // built just for this call.
    cleanup.Add(*PackageModule(GenericResService::getInstance(), {}).DeleteAll());
    return cleanup;
  }

 private:
  // The rows come from the list of levels and not from the packages, so levels that aren't
  // downloaded are listed too. Levels up to `InBundleLevel` get no row.
  static std::vector<StorageRow> Levels() {
    std::vector<StorageRow> rows;
    for (const LevelListInfo& level : LevelListInfoService::getInstance().GetList())
      if (level.LevelId > AppConst::InBundleLevel) rows.push_back({level.LevelId, level.LevelId, level.name});
    return rows;
  }
};

// ---- Downloads of the English sub-app ----

template <class Service, auto name>
std::vector<StorageRow> InListOrder() {
  std::vector<StorageRow> rows;
  // The size is read before the row is added, so the first item gets number 1 and the third gets
  // 3, whatever their ids are.
  for (const auto& item : Service::getInstance().GetList())
    rows.push_back({item.ItemId, int(rows.size()) + 1, item.*name});
  return rows;
}

// The list is read once for each category, which groups the cards in the order of the categories
// given here. The numbers run on across the groups: if category 2 has five cards, the first card
// of category 1 gets number 6. Cards of other categories get no row.
std::vector<StorageRow> WordCards() {
  std::vector<StorageRow> rows;
  for (int category : {2, 1, 3, 4, 6})
    for (const EnglishPaintInfo& card : PaintListService::getInstance().GetList())
      if (card.CategoryId == category) rows.push_back({card.ItemId, int(rows.size()) + 1, card.PaintName});
  return rows;
}

// The title also serves as the name in log messages and as the start of the message about a
// missing folder, such as "绘本馆模块路径不存在". The values are given by position, so they must stay in the
// order of the fields of `Profile`.
PackageModule::Profile EnglishItems(const std::string& title,
                                    std::function<std::vector<StorageRow>()> rows = {}) {
  return {title, title, title + "模块路径不存在", std::move(rows)};
}

// ---- Downloads of the pinyin sub-app ----

// The lessons of the pinyin sub-app. There is a folder for each kind of package, and in it one folder for
// each lesson.
class PinyinLessonModule : public StorageModule {
 public:
  std::string Title() const override { return "关卡"; }
  void StopDownloads() const override { Stop<DownloadLevelServiceSpell>(); }

  // Lessons are counted from 1 up to and including `LessonCount`. A lesson without an entry in the
  // list still gets a row, with its number and an empty name.
  std::vector<StorageRow> Rows() const override {
    std::vector<StorageRow> rows;
    for (int id = 1; id <= ProgressService::LessonCount; ++id) {
      const auto lesson = LevelListService::getInstance().GetInfo(id);
      if (!List().IsBuiltIn(id)) rows.push_back({id, id, lesson ? lesson->LevelName : ""});
    }
    return rows;
  }

  // An id is returned once for each package, so a lesson with a game and a video on the device
  // appears twice. Callers must not take the size as the number of lessons; StorageScreen puts the
  // ids into a set.
  std::vector<int> Downloaded() const override {
    std::vector<int> ids;
    for (const auto& package : List().GetList())
      if (IsOfRow(*package)) ids.push_back(package->LevelId);
    return ids;
  }

  // For each of the lesson's packages on the device, the compressed file, its ".temp" file and the
  // unpacked folder are deleted, and the package's record is reset. Packages of the kind `Train`
  // are left alone, because `IsOfRow` rejects them.
  Cleanup DeleteRow(int id) const override {
    Cleanup cleanup{{}, {Resetting()}};
    for (const auto& package : List().GetList()) {
      if (package->LevelId != id || !IsOfRow(*package)) continue;
      const std::string file = DownloadLevelServiceSpell::GetFilePath(*package);
      const std::string which = fmt::format("，resId={} ", package->ResId);
      cleanup.targets.push_back({file, "", "删除资源压缩文件出现异常" + which});
      cleanup.targets.push_back({file + ".temp", "", "删除资源临时文件出现异常" + which});
      cleanup.targets.push_back({FolderOf(*package), "", "删除资源文件夹失败" + which});
      cleanup.lists[0].reset.push_back(package);
    }
    return cleanup;
  }

  // Deletes the whole folder of each kind, including `Train`, which DeleteRow leaves alone. It
  // doesn't need to look at single files, so the loop over the packages only collects the records
  // to reset.
  std::optional<Cleanup> DeleteAll() const override {
    Cleanup cleanup{{}, {Resetting()}};
    for (Kind kind : {Kind::Game, Kind::Video, Kind::Write, Kind::Train})
      cleanup.targets.push_back(Cleanup::Module(List().GetLevelResPath(kind), ""));
    for (const auto& package : List().GetList()) {
      // A record is kept only if all three conditions hold. A built-in lesson's package with
      // another local version is reset, and so is its `Train` package.
      const bool isBuiltIn = List().IsBuiltIn(package->LevelId) && package->LocalVersion == "1.1" &&
                             package->ResType != Kind::Train;
      if (!isBuiltIn) cleanup.lists[0].reset.push_back(package);
    }
    return cleanup;
  }

 private:
  using Kind = LevelResTypeSpell;
  static LevelResListServiceSpell& List() { return LevelResListServiceSpell::getInstance(); }
  // This decides both what counts as downloaded and what DeleteRow deletes, so the two agree. A
  // lesson that has only a `Train` package on the device is shown as not downloaded.
  static bool IsOfRow(const LocalLevelResInfo& package) {
    const Kind kind = package.ResType;
    return package.IsOnDevice() && (kind == Kind::Game || kind == Kind::Video || kind == Kind::Write);
  }
  // The parameter has the base type because the function is passed on in `Cleanup::Records`. The
  // cast holds as long as only packages from `List()` are added to `reset`.
  static std::string FolderOf(const PackageRecord& record) {
    const auto& package = static_cast<const LocalLevelResInfo&>(record);
    return List().GetLevelResPath(package.ResType) + package.LevelIdentify() + "/";
  }
  // The list of records starts empty; DeleteRow and DeleteAll fill it through `lists[0]`.
  static Cleanup::Records Resetting() {
    return {{}, FolderOf, [] { List().SaveConfig(); }};
  }
};

// ---- Downloads of all sub-apps on one screen ----

// All downloads of one sub-app, with a row for each kind of content. The fish tank is left out, because
// deleting it would also delete the child's fish.
class SubAppModule : public StorageModule {
 public:
  // The fish tank is removed before any row is made, because the ids of the rows are positions in
  // `modules`.
  SubAppModule(std::string title, StorageModules all) : title(std::move(title)), modules(std::move(all)) {
    std::erase_if(modules, [](auto& module) { return dynamic_cast<FishTankModule*>(module.get()); });
  }
  std::string Title() const override { return title; }
  std::vector<StorageRow> Rows() const override {
    std::vector<StorageRow> rows;
    // The size before adding is the module's index, so the ids start at 0. The number stays 0, so
    // the row shows only the title.
    for (const auto& module : modules) rows.push_back({.id = int(rows.size()), .name = module->Title()});
    return rows;
  }
  std::vector<int> Downloaded() const override {
    std::vector<int> ids;
    for (int id = 0; id < std::ssize(modules); ++id)
      if (!modules[id]->Downloaded().empty()) ids.push_back(id);
    return ids;
  }
  void StopDownloads() const override {
    for (const auto& module : modules) module->StopDownloads();
  }
  // The id is used as an index without a check, so it must come from Rows or Downloaded. A module
  // that can't tell what to delete contributes an empty cleanup.
  Cleanup DeleteRow(int id) const override { return modules[id]->DeleteAll().value_or(Cleanup()); }
  // Modules without downloads are skipped, and the cleanups of the others are merged into one.
  std::optional<Cleanup> DeleteAll() const override {
    Cleanup cleanup;
    for (int id : Downloaded()) cleanup.Add(DeleteRow(id));
    return cleanup;
  }

 private:
  std::string title;
  StorageModules modules;
};

}  // namespace

// The levels must stay first, because CacheCleanDialog takes the front module as the levels and
// dereferences the result of its DeleteAll.
StorageModules StorageProfiles::Literacy() {
  return {std::make_shared<LiteracyLevelModule>(),
          Module<ExamResService>({.title = "测试", .nameOf = NameIn<ExamListService, &ExamListInfo::Name>}),
          std::make_shared<FishTankModule>()};
}

StorageModules StorageProfiles::Pinyin() { return {std::make_shared<PinyinLessonModule>()}; }

StorageModules StorageProfiles::English() {
  return {Module<EnglishLevelResService>({.title = "关卡",
                                          .nameOf = EnglishLessonItemView::Title,
                                          .stopDownloads = Stop<EnglishLevelBGDownload>}),
          Module<EnglishPaintResService>(EnglishItems("英语魔卡", WordCards)),
          Module<EnglishBookResService>(
              EnglishItems("绘本馆", InListOrder<EnglishBookListService, &EnglishBookInfo::BookName>)),
          Module<SongResService>(EnglishItems("英语儿歌", InListOrder<SongListService, &SongInfo::SongName>)),
          Module<EnglishZazariZuviResService>({.title = "自然拼读",
                                               .logName = "自然拼读",
                                               .folderMissing = "自然拼读模块路径不存在",
                                               .nameOf = EnglishLessonItemView::Letter}),
          std::make_shared<FishTankModule>()};
}

StorageModules StorageProfiles::Math() {
  return {Module<MathLevelResService>({.title = "关卡",
                                       .nameOf = NameIn<MathLevelListInfoService, &MathLevelListInfo::name>,
                                       .stopDownloads = Stop<MathLevelBGDownload>}),
          Module<ExamListResService>({.title = "能力测评",
                                      .logName = "能力测评",
                                      .nameOf = NameIn<MathExamListService, &MathExamListInfo::Name>}),
          std::make_shared<FishTankModule>()};
}

// Each sub-app's modules become the rows of one tab here, instead of being tabs themselves.
StorageModules StorageProfiles::Everything() {
  return {std::make_shared<SubAppModule>("识字", Literacy()),
          std::make_shared<SubAppModule>("拼音", Pinyin()), std::make_shared<SubAppModule>("英语", English()),
          std::make_shared<SubAppModule>("数学", Math())};
}

}  // namespace sprout
