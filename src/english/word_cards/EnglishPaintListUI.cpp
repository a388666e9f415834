// The list of English word cards, which are grouped by category.
#include "engine/core/World.h"
#include "engine/scene/Template.h"
#include "engine/ui/ScrollView.h"
#include "english/word_cards/EnglishPaintSceneHelper.h"
#include "english/word_cards/PaintListViews.h"
#include "navigation/SubAppEntry.h"
#include "navigation/packages/FirstVisitGuide.h"
#include "navigation/packages/PackageOpener.h"
#include "progress/stats/StatsService.h"
#include "ui/AudioHelper.h"
#include "ui/Say.h"

namespace sprout {
namespace {

constexpr PreferenceKey<int> CurCategory{{"kUserDefault_CurCategory"}};
constexpr FirstCardGuide FirstCard{.firstVisitKey = {{"UserDefaultKey_FirstPaintListUI"}},
                                   .maskTemplate = "EnglishPrefabs/EnglishPaintList/GuideMask",
                                   .voice = "Audios/English/Paint/Tip"};

constexpr PackageKind WordCards{
    .packages = []() -> PackageSource& { return EnglishPaintResService::getInstance(); },
    .titles = TitlesOf<PaintListService>,
    .listTexts = {"正在获取识字魔卡信息", "获取识字魔卡信息失败"},
    .packageTexts = {"正在获取识字魔卡资源信息", "获取识字魔卡资源信息失败"},
    .mainFile = "resource_android/levelresources",
    .mainFileName = "识字魔卡资源",
    .entering = "进入识字魔卡中...",
};

const std::vector<EngLishPaintCategoryInfo>& Categories() {
  return PaintCategoryService::getInstance().GetList();
}

}  // namespace

class EnglishPaintListUI : public PackageOpener, public FirstVisitGuide {
 public:
  EnglishPaintListUI() : PackageOpener(WordCards) {}
  void OnClickBack();
  void Start() override;

 private:
  DESCRIBED;
  void RequestCategory();
  void BindCategory();
  void RequestPaintList() { RequestList(); }
  void BindingList() override;
  void ActionClickMenu(int selectId);
  void ActionClickItem(int itemId, int itemIndex);
  void Open(int itemId) override;
  PackageCard* CardOf(int itemId) override {
    return dicPaintItem.contains(itemId) ? dicPaintItem[itemId].get() : nullptr;
  }
  ScrollView& Scrolling() const { return *scrollContent->Ancestor(2)->Get<ScrollView>(); }
  void SetScrolling(bool enabled) override { Scrolling().SetEnabled(enabled); }

  Ref<Object> scrollContent, scrollMenuContent;
  Ref<AudioSource> audioPlayer;
  std::vector<Ref<EnglishPaintListMenu>> menuList;
  // The list entry of each word card, by the card's number; the first entry if the list contains a card
  // twice.
  std::map<int, Ref<EnglishPaintListItem>> dicPaintItem;
  int selectCategoryId = 0;
};

void EnglishPaintListUI::Start() {
  selectCategoryId = CurCategory.Get();
  FollowDownloads();
  BeginVisit(&FirstCard);
  if (!isFirstVisit) AudioHelper::PlayAudio(audioPlayer, "English/Paint/In");
  RequestCategory();
  EnglishStatsService::getInstance().ModuleClick(StatsModule::WordCard);
}

void EnglishPaintListUI::RequestCategory() {
  if (IsCurrent<PaintCategoryService>()) return BindCategory();
  ShowLoading("正在获取识字魔卡分类信息");
  Refresh<PaintCategoryService>([self = Ref(this)](Result<void> refreshed) {
    HideLoading();
    if (!self) return;
    if (!refreshed && Categories().empty()) ShowMsg("获取识字魔卡分类信息失败");
    else self->BindCategory();
  });
}

void EnglishPaintListUI::BindCategory() {
  constexpr float Width = 184, Height = 117, Top = 10, Step = 137;
  if (Categories().empty()) return;
  if (selectCategoryId == 0) CurCategory.Set(selectCategoryId = Categories().front().ItemId);
  scrollMenuContent->SetSize({Width, Top + Step * float(Categories().size())});
  for (const EngLishPaintCategoryInfo& category : Categories()) {
    Object* made = Create("EnglishPrefabs/EnglishPaintList/EnglishPaintListMenu", scrollMenuContent);
    made->SetName(fmt::format("MenuItem{}", menuList.size()));
    made->SetInset(Edge::Left, 0, Width);
    made->SetInset(Edge::Top, Top + Step * float(menuList.size()), Height);
    auto& menu = menuList.emplace_back(made->Get<EnglishPaintListMenu>());
    menu->InitUI(category, selectCategoryId);
    menu->actionClick = [this](int id) { ActionClickMenu(id); };
  }
  RequestPaintList();
  RequestResList();
}

void EnglishPaintListUI::BindingList() {
  constexpr Vec2 Card{212, 265}, Step{228, 285};
  constexpr int Columns = 3;
  for (Object* card : std::vector(scrollContent->Children())) Destroy(card);
  dicPaintItem.clear();
  int index = 0;
  for (const EnglishPaintInfo& paint : PaintListService::getInstance().GetList()) {
    if (paint.CategoryId != selectCategoryId) continue;
    Object* made = Create("EnglishPrefabs/EnglishPaintList/EnglishPaintListItem", scrollContent);
    made->SetName(fmt::format("Item{}", index));
    made->SetInset(Edge::Left, 16 + Step.x * float(index % Columns), Card.x);
    made->SetInset(Edge::Top, Step.y * float(index / Columns), Card.y);
    auto* card = made->Get<EnglishPaintListItem>();
    card->InitUI(paint, index);
    card->actionClick = [this, index](int itemId) { ActionClickItem(itemId, index); };
    card->UpdateBtnStatus(RecordOf(paint.ItemId).get());
    dicPaintItem.emplace(paint.ItemId, card);
    ++index;
  }
  scrollContent->SetSize({700, Step.y * float((index + Columns - 1) / Columns)});
  Scrolling().SetVertical(1);
  if (index > 0) ShowGuide(this, scrollContent->Child("Item0"), audioPlayer);
}

void EnglishPaintListUI::ActionClickMenu(int selectId) {
  audioPlayer->Stop();
  CurCategory.Set(selectCategoryId = selectId);
  for (auto& menu : menuList) menu->Select(selectId);
  BindingList();
}

void EnglishPaintListUI::ActionClickItem(int itemId, int itemIndex) {
  if (TakesTap(itemIndex == 0)) BeginLevel(itemId);
}

void EnglishPaintListUI::Open(int itemId) {
  EnglishPaintSceneHelper::LevelId = itemId;
  EnglishPaintSceneHelper::LoadScene("scene_1", true);
  EnglishStatsService::getInstance().ModuleClick(StatsModule::WordCard, itemId);
}

void EnglishPaintListUI::OnClickBack() {
  if (std::exchange(isLeaving, true)) return;
  Transfers().StopAll();
  Packages().SaveConfig();
  OpenHomeOf(AppType::English);
}

DESCRIBE(EnglishPaintListUI, Field(scrollContent), Field(scrollMenuContent), Field(audioPlayer),
         Inherited(canTouch), Method(OnClickBack));

}  // namespace sprout
