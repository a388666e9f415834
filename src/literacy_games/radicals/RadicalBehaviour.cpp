/*
 * Builds the screen's two grids and keeps them in step with the course's lists. `Start` begins
 * with the stored lists and opens a tab. Opening a tab starts a coroutine that refreshes its lists
 * through `Provide` and then fills the grid. `ShowRadicals` fills its grid once, while
 * `ShowStrokes` can run again and updates the cells that are there. Static flags and positions
 * carry the state from a lesson back to this screen.
 */
#include "literacy_games/radicals/RadicalBehaviour.h"

#include "engine/scene/Template.h"
#include "literacy_games/radicals/PlayerRadicalBehaviour.h"
#include "navigation/loading/PackageSceneHelper.h"
#include "platform/AppConst.h"
#include "platform/LessonState.h"
#include "progress/characters/ChineseDictionaryService.h"
#include "progress/stats/StatsService.h"
#include "resources/loading/Thumbnail.h"
#include "ui/AudioHelper.h"
#include "ui/GameManager.h"
#include "ui/Say.h"

namespace sprout {
namespace {

constexpr Color ChosenInk{1, 1, 1, 1}, OtherInk{0.23f, 0.23f, 0.35f, 1};

// Downloads a list, such as that of all radicals, if the server has a newer one. Resolves to true if there is
// a list to use, even an old one.
template <class Service>
Awaited<bool> Provide(const char* loadingText = nullptr) {
  Awaited<bool> isThere;
  if (loadingText && !IsCurrent<Service>()) ShowLoading(loadingText);
  Refresh<Service>([=](Result<void> refreshed) {
    // A call without a text leaves the loading message of another call alone, unless its own
    // request fails.
    if (loadingText || !refreshed) HideLoading();
    // A failed refresh still counts as success if rows are stored: offline with 30 old rows gives
    // true, offline with none gives false.
    isThere(refreshed || !Service::getInstance().GetList().empty());
  });
  return isThere;
}

void SayNoList() { GameManager::Instance().ShowNetworkAlert(std::string(AppConst::NoNetworkAlertMsg)); }

}  // namespace

void RadicalBehaviour::LoadImage(const std::string& url, Image* image) {
  ShowThumbnail(url, RadicalService::getInstance().GetThumbFilePath(url), image);
}
void RadicalBehaviour::LoadImage2(const std::string& url, Image* image) {
  ShowThumbnail(url, ExampleService::getInstance().GetThumbFilePath(url), image);
}

void RadicalBehaviour::Start() {
  // Only reads the flag. `ShowRadicals` still needs it to restore the scroll position and clears
  // it then.
  AudioHelper::PlayAudio(audioDub, PlayerRadicalBehaviour::ReturnFromeen ? "ChineseRadical/Side"
                                                                         : "ChineseRadical/WelcomeToStudy");
  ChineseDictionaryService::getInstance().UpdateChineseDatas();
  // Uses the lists of radicals and strokes that are stored on the device. Each tab downloads newer ones when
  // it is opened.
  UseStoredLists();
  FollowDownloads();
  // Clears the flag while reading it, so that the next ordinary visit starts with the radicals
  // again.
  reopens = std::exchange(LevelSceneHelper::ReturnFromStroke, false);
  OnClickBtns(reopens ? Strokes : Radicals);
  StatsService::getInstance().ModuleClick(StatsService::Radical);
}

void RadicalBehaviour::OnClickBack() { PackageSceneHelper::LoadMainScene(); }

void RadicalBehaviour::OnClickBtns(int index) {
  // The index selects from `bjimages` and `tabTexts` below, so other values must not get through.
  if (index != Radicals && index != Strokes) return;
  tab = Tab(index);
  panle->SetPicture(bjimages[tab]);
  for (int i : {Radicals, Strokes}) tabTexts[i]->color = i == tab ? ChosenInk : OtherInk;
  Scrollview1->object->SetActive(tab == Radicals);
  ScrollviewBH->object->SetActive(tab == Strokes);
  if (tab == Strokes) {
    ppmp3 = false;
    AudioHelper::PlayAudio(audioDub, "ChineseRadical/Strokes");
    StartTask(RefreshStrokes());
    return;
  }
  strip->Close();
  // `Open` sets this to false until the strip reports that it has stopped. Setting it here keeps
  // taps working after a change of tab in mid-movement, whether or not that report still comes.
  isWorking = true;
  if (!ppmp3) AudioHelper::PlayAudio(audioDub, "ChineseRadical/Side");
  StartTask(RefreshRadicals());
}

Task RadicalBehaviour::RefreshRadicals() {
  // The second list is requested only when the first is there. Both are needed, because
  // `ShowRadicals` looks up the package of each radical.
  if (!co_await Provide<RadicalService>("正在获取偏旁资源信息") || !co_await Provide<SideResService>())
    co_return SayNoList();
  ShowRadicals();
}

Task RadicalBehaviour::RefreshStrokes() {
  // Starts this download without waiting, so that it runs alongside that of the strokes.
  auto examples = Provide<ExampleService>();
  if (!co_await Provide<StrokesService>()) co_return SayNoList();
  // The result is ignored, since the grid can do without example characters. The wait itself
  // matters: `ShowStrokes` may reopen a stroke at once, which reads this list.
  co_await examples;
  co_await RefreshStrokePackages();
}

Task RadicalBehaviour::RefreshStrokePackages() {
  if (!co_await Provide<ExamplePackageService>()) co_return SayNoList();
  ShowStrokes();
}

CourseCell* RadicalBehaviour::AddCell(const char* path, Object* grid, const std::string& id,
                                      const CourseRow& row) {
  Object* made = Create(path, grid);
  made->SetName("cell" + id);
  // The place in the grid follows from the number of siblings before the cell, so cells must be
  // added in the order of the list.
  made->SetAnchoredPosition(CourseGrid::Center(made->SiblingIndex()));
  auto* cell = made->Get<CourseCell>();
  cell->InitDataWithScore(id, row.name, row.rank, row.image, LoadImage);
  return cell;
}

void RadicalBehaviour::ShowRadicals() {
  Object* grid = Scrollview1->Content();
  // The grid was filled on an earlier opening of the tab, so this just scrolls to where a first
  // visit starts.
  if (grid->ChildCount() > 0) return Scrollview1->SetVertical(1);
  const auto& radicals = RadicalService::getInstance().GetList();
  grid->SetSize({CourseGrid::Width, CourseGrid::Rows(int(radicals.size())) * CourseGrid::RowHeight});
  for (const Sideinfo& row : radicals) {
    CourseCell* cell = AddCell("Prefabs/ChineseRadical/ChineseRadicalItem", grid, row.radical_id, row);
    // Remembers the scroll position outside this object, because the screen is built anew after
    // the lesson.
    cell->actionClick = [this](int, int) { AppConst::Chineseppy = Scrollview1->Position().y; };
    cell->UpdateBtnStatus(SideResService::getInstance().GetResInfo(cell->LevelId).get());
  }
  const bool returns = std::exchange(PlayerRadicalBehaviour::ReturnFromeen, false);
  Scrollview1->SetVertical(returns ? AppConst::Chineseppy : 1);
}

void RadicalBehaviour::ShowStrokes() {
  const auto& strokes = StrokesService::getInstance().GetList();
  // Compares only the counts: 30 cells and 31 rows rebuild the whole grid, while 30 and 30 keep
  // the cells.
  if (strokeCells->ChildCount() != std::ssize(strokes)) {
    // Walks through a copy, because destroying cells changes the list of children.
    for (Object* cell : std::vector(strokeCells->Children())) Destroy(cell);
    const float rows = CourseGrid::Rows(int(strokes.size())) * CourseGrid::RowHeight;
    ScrollviewBH->Content()->SetSize({CourseGrid::Width, rows + CourseGrid::StripRoom});
    for (const Strokesinfo& row : strokes)
      AddCell("Prefabs/ChineseRadical/ChineseRadicalItem1", strokeCells, row.category_id, row)->actionClick =
          [this](int itemId, int rank) { ActionClickItemtype2(itemId, rank); };
  }
  for (RadicalItem* cell : strokeCells->GetAllBelow<RadicalItem>(true)) {
    // Skips strokes whose package is already known. After a rebuild, the entries of destroyed
    // cells read as null, so the new cells pass this check and replace them.
    if (CellOf(cell->LevelId)) continue;
    auto package = ExamplePackageService::getInstance().GetResInfo(cell->LevelId);
    cell->UpdateBtnStatus(package.get());
    if (package) dicExamItem2[cell->LevelId] = cell;
  }
  ScrollviewBH->SetVertical(1);
  // The flag is cleared before the stroke opens, so a later call, such as one from `BindingList`,
  // doesn't open it again.
  if (std::exchange(reopens, false)) ActionClickItemtype2(AppConst::ChineseitemId, AppConst::Chineserank);
}

DESCRIBE(RadicalBehaviour, Field(bjimages), Field(panle), Field(Scrollview1), Field(ScrollviewBH),
         Field(strokeCells), Field(tabTexts), Field(strip), Field(audioDub), Method(TakesTaps),
         Method(OnClickBtns), Method(OnClickBack));

}  // namespace sprout
