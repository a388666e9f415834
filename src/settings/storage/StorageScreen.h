#pragma once
// The screen on which parents free storage. It has a tab for each module of a sub-app, a row for each level,
// and a button that deletes a whole module. See "Prefabs/Storage/Screen".
#include <set>

#include "engine/ui/PooledList.h"
#include "settings/storage/StorageModule.h"

namespace sprout {

class Button;
class GlobalUi;
class Text;

// The base of all storage screens: asks for confirmation and deletes.
class StorageDialog : public Component {
 public:
  Action OnClose;
  void OnBtnClose();

 protected:
  DESCRIBED;
  virtual GlobalUi& Ui() const;
  void Ask(bool isAll, Action confirmed);
  // Deletes while a loading box is shown, then reports the result. `then` runs even if the screen was closed
  // meanwhile.
  void Run(const Cleanup& cleanup, Action then);
};

class StorageScreen : public StorageDialog {
 public:
  void ShowTab(int index);
  void OnClearAllCache();
  void Start() override;

 protected:
  DESCRIBED;
  virtual StorageModules Modules() const = 0;
  virtual const char* StatusText(bool haveRes) const { return haveRes ? "删除" : "未下载"; }

 private:
  void AddTabs();
  void Refresh();
  void Bind(Object& item, int index);
  void OnDelBtn(int id);
  void DelLevel(int id) { DelRes(shown->DeleteRow(id)); }
  void DelRes(const Cleanup& cleanup);

  Ref<Object> tabs, tipsText, fishTank;  // the first child of `tabs` is copied for each tab
  Ref<PooledList> list;
  Ref<Button> btnClearAll;
  Ref<Text> summary;
  StorageModules modules;
  std::shared_ptr<StorageModule> shown;
  std::vector<StorageRow> rows;
  std::set<int> downloaded;
};

}  // namespace sprout
