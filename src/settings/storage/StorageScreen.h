#pragma once
// The screen on which parents delete downloads to free storage. It has a tab for each kind of content, a row
// for each level or other item, and a button that deletes everything on the tab. Its template is
// "Prefabs/Storage/Screen".
#include <set>

#include "engine/ui/PooledList.h"
#include "settings/storage/StorageModule.h"

namespace sprout {

class Button;
class GlobalUi;
class Text;

// The base of all screens on which parents delete downloads. It asks for confirmation, deletes, and reports
// the result.
class StorageDialog : public Component {
 public:
  Action OnClose;
  void OnBtnClose();

 protected:
  DESCRIBED;
  virtual GlobalUi& Ui() const;
  void Ask(bool isAll, Action confirmed);
  // Deletes downloads while a loading box is shown, and then reports the result. `then` runs even if the
  // screen was closed by then.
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

  Ref<Object> tabs, tipsText, fishTank;  // `tabs` holds the tabs; its first child is copied for each of them
  Ref<PooledList> list;
  Ref<Button> btnClearAll;
  Ref<Text> summary;
  StorageModules modules;
  std::shared_ptr<StorageModule> shown;
  std::vector<StorageRow> rows;
  std::set<int> downloaded;
};

}  // namespace sprout
