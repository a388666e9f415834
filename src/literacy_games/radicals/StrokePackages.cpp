// Shows the example characters of a stroke. While the stroke's package is downloaded, checked and unpacked,
// taps on other strokes are ignored.
#include "literacy_games/radicals/RadicalBehaviour.h"
#include "platform/AppConst.h"
#include "ui/AudioHelper.h"

namespace sprout {
namespace {

struct StrokeSource : PackageSource {
  ExamplePackageService& List() override { return ExamplePackageService::getInstance(); }
  std::shared_ptr<PackageRecord> RecordOf(int itemId) override { return List().GetResInfo(itemId); }
  MultiDownloader& Transfers() override { return Downloader::getInstance(); }
  bool IsEmpty() override { return List().GetList().empty(); }
  void Refresh(Refreshed then, Refetch when) override {
    sprout::Refresh<ExamplePackageService>(std::move(then), when);
  }
};

PackageSource& Source() {
  static StrokeSource source;
  return source;
}

const PackageKind StrokeKind{
    .packages = Source, .titles = {}, .listTexts = {}, .packageTexts = {"", "未获取到资源信息"}};

std::vector<std::string> getimages(int itemId) {
  for (const Exampleinfo& row : ExampleService::getInstance().GetList() | std::views::reverse)
    if (NumberIn(row.category_id) == itemId) return row.images1;
  return {};
}

int RankOf(int itemId) {
  for (const Strokesinfo& row : StrokesService::getInstance().GetList())
    if (NumberIn(row.category_id) == itemId) return NumberIn(row.rank);
  return 1;
}

}  // namespace

RadicalBehaviour::RadicalBehaviour() : PackageOpener(StrokeKind) { showsLoading = false; }

RadicalItem* RadicalBehaviour::CellOf(int itemId) const {
  auto found = dicExamItem2.find(itemId);
  return found == dicExamItem2.end() ? nullptr : found->second.get();
}

void RadicalBehaviour::ActionClickItemtype2(int itemId, int rank) {
  if (!TakesTaps()) return;
  AppConst::ChineseitemId = itemId;
  AppConst::Chineserank = rank;
  BeginLevel(itemId);
}

void RadicalBehaviour::Open(int itemId) {
  // Opening a package usually leaves the screen, so `isLeaving` was set. The example characters of a stroke
  // appear on the same screen, which must react to taps again.
  isLeaving = false;
  clickList.erase(itemId);
  if (tab != Strokes || !CellOf(itemId)) return;
  isWorking = false;
  // Selects the stroke, as a tap does. The tap may have been on an earlier visit: the child can leave the
  // screen during the download and come back.
  AppConst::ChineseitemId = itemId;
  AppConst::Chineserank = RankOf(itemId);
  StartTask(AudioHelper::PlayDownloadAudio(audioDub, Packages().GetItemPath(itemId) + "strokes.mp3"));
  strip->settingExample(itemId, AppConst::Chineserank, getimages(itemId), [self = Ref(this)] {
    if (self) self->isWorking = true;
  });
}

}  // namespace sprout
