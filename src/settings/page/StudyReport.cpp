// The study report of the literacy sub-app, the scene "ProgressScene". It shows how many characters the child
// knows, in total and on each page of the map.
#include "accounts/Membership.h"
#include "engine/scene/Template.h"
#include "engine/text/Text.h"
#include "engine/ui/Layouts.h"
#include "engine/ui/Progress.h"
#include "literacy/map/LevelRules.h"
#include "navigation/loading/PackageSceneHelper.h"
#include "progress/stores/StudyProgressService.h"

namespace sprout {

class StudyReport : public Component {
 public:
  void Start() override;
  void OnBackBtn() { PackageSceneHelper::LoadSettingScene(); }

 private:
  DESCRIBED;
  static void Show(Ref<Object> row, int known, int all);
  Ref<Text> babyNameLeft;
  Ref<Object> total, pages;  // the first child of `pages` is copied to make a row for each page of the map
};

void StudyReport::Start() {
  std::vector<int> levels = StudyProgressService::getInstance().StudyingLevelList();
  std::erase_if(levels, IsTestLevel);
  std::array<int, MapPages::Count> known{};
  for (int level : levels) ++known[MapPages::OfLevel(level)];

  if (const std::string name = Membership.Nickname(); !name.empty()) babyNameLeft->text = name;
  Show(total, int(levels.size()), MapPages::Count * MapPages::Shown);
  while (pages->ChildCount() < MapPages::Count) Clone(pages->Child(0), pages);
  auto* grid = pages->Get<Grid>();  // the columns of this grid share the width of the screen
  const float gaps = (grid->columns - 1) * grid->spacing->x;
  grid->cell = Vec2{(pages->Size().x - gaps) / grid->columns, grid->cell->y};
  for (int page = 0; page < MapPages::Count; ++page) {
    Object* row = pages->Child(page);
    row->SetName(fmt::format("page{}", page + 1));
    row->Child("title")->Get<Text>()->text =
        fmt::format("{}-{} 字", page * MapPages::Shown + 1, (page + 1) * MapPages::Shown);
    Show(row, known[page], MapPages::Shown);
  }
}

void StudyReport::Show(Ref<Object> row, int known, int all) {
  row->Child("known")->Get<Text>()->text = fmt::format("{} / {}", known, all);
  row->Child("bar")->Get<ProgressBar>()->Set(float(known) / float(all));
}

DESCRIBE(StudyReport, Field(babyNameLeft), Field(total), Field(pages), Method(OnBackBtn));

}  // namespace sprout
