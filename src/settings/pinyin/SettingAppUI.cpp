// The panel on the parents' page of the pinyin sub-app that recommends other applications.
#include "engine/ui/PooledList.h"
#include "sharing/family/AppTableViewCell.h"

namespace sprout {

// Requests the applications whenever the panel is enabled and shows them in a pooled list. The
// list asks for its rows through `bind`, which reads appList by row number.
class SettingAppUI : public Component {
 public:
  void Awake() override {
    tableView->bind = [this](Object& item, int row) {
      item.SetName(fmt::format("Cell {}", row));
      auto* cell = item.Get<AppTableViewCell>();
      cell->RowNumber = row;
      cell->AppInfo = appList[row];
      cell->Display();
    };
  }

  void OnEnable() override {
    RecommendAppDal::GetAppList([self = Ref(this)](ApiModelListInfo<RecommendAppInfo> apps) {
      // After a failed request the previous rows stay.
      if (!self || !apps) return;
      // appList must be replaced before SetCount, because the rows are filled from it.
      self->appList = std::move(apps.Data);
      self->tableView->SetCount(int(self->appList.size()));
    });
  }

 private:
  DESCRIBED;
  Ref<PooledList> tableView;
  std::vector<RecommendAppInfo> appList;
};
DESCRIBE(SettingAppUI, Field(tableView));

}  // namespace sprout
