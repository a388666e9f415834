/*
 * Shows downloads in tabs and rows and deletes them once the user has confirmed. Each screen
 * supplies its modules; Start makes a tab for each, and ShowTab puts the chosen one into `shown`
 * and reads its rows. Refresh then reads what is downloaded, from which Bind fills the rows.
 * Deleting goes through Ask, takes a cleanup from `shown`, and ends in Run, which reports the
 * result and has the screen refreshed. CacheCleanDialog uses Ask and Run too, but has no tabs or
 * rows.
 */
#include "settings/storage/StorageScreen.h"

#include "engine/core/World.h"
#include "pinyin/ui/GameManagerSpell.h"
#include "resources/lists/CacheTimes.h"
#include "resources/lists/LevelResService.h"
#include "ui/GameManager.h"

namespace sprout {

// ---- The base class of the screens, which asks for confirmation and deletes ----

GlobalUi& StorageDialog::Ui() const { return GameManager::Instance(); }

void StorageDialog::OnBtnClose() {
  if (OnClose) OnClose();
  Destroy(object);
}

// The actions passed in capture a plain `this`, so `confirmed` may run only if the dialog still
// exists when the question is answered.
void StorageDialog::Ask(bool isAll, Action confirmed) {
  Ui().ShowConfirmBox(isAll ? "删除所有关卡资源后，下次打开关卡需要重新下载，确定删除？"
                            : "删除关卡资源后，下次打开关卡需要重新下载，确定删除？",
                      [self = Ref(this), confirmed = std::move(confirmed)] {
                        if (self) confirmed();
                      });
}

void StorageDialog::Run(const Cleanup& cleanup, Action then) {
  Ui().ShowLoading("正在删除...");
  // The callback holds its own reference to the global UI and doesn't use `this`, so it can hide
  // the loading box after the dialog was closed. `then` comes before the check of `ui`, so it runs
  // even without that UI.
  cleanup.Run([ui = Ref(&Ui()), then = std::move(then)](int failures) {
    then();
    if (!ui) return;
    ui->HideLoading();
    ui->ShowMsg(failures == 0 ? "删除成功" : fmt::format("有{}项资源没能删除，请稍后再试", failures));
  });
}

// ---- The list of downloads ----

class StorageRowView : public Component {
 public:
  // A row with a number shows the caption first and the name second: number 101 gives "第一百零一关" in
  // `levelIndex`. Without a number, the name takes the first place and the second stays empty.
  void InitResInfo(const StorageRow& row, bool haveRes, const char* status) {
    levelIndex->text = row.number ? LevelCaption(row.number) : row.name;
    levelName->text = row.number ? row.name : "";
    statusText->text = status;
    delBtn->interactable = haveRes;
    lajitong->SetActive(haveRes);
    xiazaijiantou->SetActive(!haveRes);
  }
  void OnDelBtn() { deletes(); }

  // Bind sets this for the row that the view is showing.
  Action deletes;
  Ref<Text> levelIndex, levelName, statusText;
  Ref<Button> delBtn;
  // The picture of a waste bin is shown if the row's packages are downloaded, that of a download arrow if
  // they aren't.
  Ref<Object> lajitong, xiazaijiantou;
};

// The modules must be there before the tabs are made, and `bind` must be set before ShowTab gives
// the list its count. There must be at least one module, or ShowTab(0) throws.
void StorageScreen::Start() {
  modules = Modules();
  list->bind = [this](Object& item, int index) { Bind(item, index); };
  AddTabs();
  ShowTab(0);
}

// The template must contain at least one tab to copy. With one tab in it and six modules, five
// copies are made.
void StorageScreen::AddTabs() {
  while (tabs->ChildCount() < std::ssize(modules)) Clone(tabs->Child(0), tabs);
  for (int i = 0; i < std::ssize(modules); ++i) {
    Object* tab = tabs->Child(i);
    tab->SetName(fmt::format("tab{}", i + 1));
    for (Text* caption : tab->GetAllBelow<Text>(true)) caption->text = modules[i]->Title();
    tab->Get<Button>()->click.Add([this, i] { ShowTab(i); });
  }
}

void StorageScreen::ShowTab(int index) {
  // `at` throws for an index without a module, before anything on the screen has changed.
  shown = modules.at(index);
  for (Object* tab : tabs->Children()) tab->Child("mark")->SetActive(tab->SiblingIndex() == index);
  // The rows are read only when a tab is shown. After a deletion, Refresh keeps them, so a deleted
  // item stays in the list and is marked as not downloaded.
  rows = shown->Rows();
  Refresh();
  list->View()->SetVertical(1);
}

void StorageScreen::Refresh() {
  const std::vector<int> ids = shown->Downloaded();
  // The set drops repeated ids. It is replaced before the list gets its count, because Bind looks
  // up each row in it.
  downloaded = {ids.begin(), ids.end()};
  list->SetCount(int(rows.size()));

  // The fish tank has no rows, so it is recognized by its type. Otherwise it would be treated as
  // an empty tab, with the hint shown and the button for deleting hidden.
  const bool isFishTank = dynamic_cast<FishTankModule*>(shown.get());
  fishTank->SetActive(isFishTank);
  tipsText->SetActive(rows.empty() && !isFishTank);
  btnClearAll->object->SetActive(!rows.empty() || isFishTank);
  btnClearAll->interactable = !isFishTank || !downloaded.empty();
  // Counts rows and not ids, since something downloaded may have no row. With rows 2, 3 and 4 and
  // downloads 1 and 3, the summary is "已下载 1 / 3".
  const auto count = std::ranges::count_if(rows, [this](auto& row) { return downloaded.contains(row.id); });
  if (isFishTank) summary->text = downloaded.empty() ? "未下载" : "已下载";
  else summary->text = rows.empty() ? "" : fmt::format("已下载 {} / {}", count, rows.size());
}

void StorageScreen::Bind(Object& item, int index) {
  const StorageRow& row = rows[index];
  item.SetName(fmt::format("row{}", row.id));
  auto* view = item.Get<StorageRowView>();
  const bool haveRes = downloaded.contains(row.id);
  view->InitResInfo(row, haveRes, StatusText(haveRes));
  // The id is copied, because `row` refers into `rows`, which is replaced when another tab is
  // shown.
  view->deletes = [this, id = row.id] { OnDelBtn(id); };
}

void StorageScreen::OnDelBtn(int id) {
  Ask(false, [this, id] { DelLevel(id); });
}

// If the module returns nothing, its downloads aren't stopped and nothing is deleted.
void StorageScreen::OnClearAllCache() {
  Ask(true, [this] {
    if (const auto cleanup = shown->DeleteAll()) DelRes(*cleanup);
  });
}

// Downloads are stopped first, so that they don't write into folders that are being deleted. This
// stops those of the whole module, even if only one row is deleted.
void StorageScreen::DelRes(const Cleanup& cleanup) {
  shown->StopDownloads();
  Run(cleanup, [self = Ref(this)] {
    if (self) self->Refresh();
  });
}

// ---- The screens for freeing storage in each sub-app ----

class EnglishUICacheManager : public StorageScreen {
  StorageModules Modules() const override { return StorageProfiles::English(); }
};

class MathUICacheManager : public StorageScreen {
  StorageModules Modules() const override { return StorageProfiles::Math(); }
};

class UICacheManager : public StorageScreen {
  void OnEnable() override { CacheTimeService::getInstance().RequestCacheTime(); }
  StorageModules Modules() const override { return StorageProfiles::Literacy(); }
  const char* StatusText(bool haveRes) const override {
    return haveRes ? "<color=#FFFFFF>删除</color>" : "<color=#C68D56>未下载</color>";
  }
};

class CacheUI : public StorageScreen {
  // Ask and Run get their boxes from here, so the pinyin screen uses its own sub-app's UI.
  GlobalUi& Ui() const override { return GameManagerSpell::Provide(); }
  StorageModules Modules() const override { return StorageProfiles::Pinyin(); }
};

class FullDiskScreen : public StorageScreen {
  StorageModules Modules() const override { return StorageProfiles::Everything(); }
};

// The dialog for freeing storage in the literacy sub-app. It has too many levels to list them, so one button
// deletes all levels and the fish tank.
class CacheCleanDialog : public StorageDialog {
 public:
  void OnEnable() override { CacheTimeService::getInstance().RequestCacheTime(); }
  void OnClearAllCache() {
    // Both cleanups are merged into one run, so there is one loading box and one result.
    // ReRequestResInfo is static and therefore can still run after the dialog was closed.
    Ask(true, [this] {
      Cleanup cleanup = OnDeleteAllAnimView();
      cleanup.Add(OnDeleteAllFishView());
      Run(cleanup, ReRequestResInfo);
    });
  }

 private:
  static Cleanup OnDeleteAllAnimView() {
    const auto levels = StorageProfiles::Literacy().front();
    levels->StopDownloads();
    return *levels->DeleteAll();
  }
  static Cleanup OnDeleteAllFishView() { return FishTankModule().DeleteAll().value_or(Cleanup()); }

  static void ReRequestResInfo() { Refresh<LevelResService>({}, Refetch::Always); }
};

DESCRIBE(StorageDialog, Field(OnClose), Method(OnBtnClose));
DESCRIBE(StorageRowView, Alias(UICacheItem), Alias(CacheItemMath), Alias(CacheItem), Alias(MathUICacheItem),
         Alias(MathCacheItem), Alias(EnglishUICacheItem), Alias(EnglishUICacheItemcard),
         Alias(EnglishUICacheItempaint), Alias(EnglishUICacheItemsong), Alias(EnglishUICacheItemread),
         Field(levelIndex), Field(levelName), Field(statusText), Field(delBtn), Field(lajitong),
         Field(xiazaijiantou), Method(OnDelBtn));
DESCRIBE(StorageScreen, Base(StorageDialog), Field(tabs), Field(tipsText), Field(fishTank), Field(list),
         Field(btnClearAll), Field(summary), Method(ShowTab), Method(OnClearAllCache));
DESCRIBE(EnglishUICacheManager, Base(StorageScreen));
DESCRIBE(MathUICacheManager, Base(StorageScreen));
DESCRIBE(UICacheManager, Base(StorageScreen));
DESCRIBE(CacheUI, Base(StorageScreen));
DESCRIBE(FullDiskScreen, Base(StorageScreen));
DESCRIBE(CacheCleanDialog, Base(StorageDialog), Method(OnClearAllCache));

}  // namespace sprout
