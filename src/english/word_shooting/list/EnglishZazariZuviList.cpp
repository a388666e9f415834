// The map with the levels of the word-shooting game. It scrolls sideways in front of two backgrounds that
// scroll more slowly.
#include "engine/sound/AudioSource.h"
#include "engine/ui/Image.h"
#include "engine/ui/ScrollView.h"
#include "english/word_shooting/list/EnglishZazariZuviController.h"
#include "english/word_shooting/list/EnglishZazariZuviResService.h"
#include "english/word_shooting/list/EnglishZazariZuviSceneHelper.h"
#include "navigation/SubAppEntry.h"
#include "navigation/packages/FirstVisitGuide.h"
#include "progress/stats/StatsService.h"
#include "resources/download/Downloader.h"
#include "ui/Say.h"

namespace sprout {

static constexpr FirstCardGuide FirstLevel{.firstVisitKey = {{"UserDefaultKey_FirstZazariZuvi"}},
                                           .maskTemplate = "Prefabs/ZazariZuvi/GuideMask",
                                           .voice = "Audios/EnglishNaturaTalk/Tip"};

class EnglishZazariZuviList;

// The button of a level on the word-shooting map. Its object is named "Level" plus the level's number.
class EnglishZazariZuviItem : public Component {
 public:
  void ClickItem();
  void UpdateStatus();
  void RequestComplete() const { HideLoading(); }
  void Awake() override;

 private:
  DESCRIBED;
  Ref<Object> textName;
  Ref<Image> imgStatus;
  Asset<Picture> spriteDownload;
  Ref<EnglishZazariZuviList> ListBehaviour;
  int levelId = 0;
};

class EnglishZazariZuviList : public ZazariZuviOpener, public FirstVisitGuide {
 public:
  void EnterLevel(int levelId) override;
  void OnValueChange(Vec2 position);
  void OnClickBack();
  void Start() override;

 private:
  DESCRIBED;
  void RequestResList();
  void RequestComplete();
  void SetScrolling(bool enabled) override;

  Ref<ScrollView> scrollBg1, scrollBg2, scrollLevel;
  Ref<Object> scrollContent;
  Ref<AudioSource> audioPlayer;
};

void EnglishZazariZuviItem::Awake() {
  const std::string& name = object->Name();
  levelId = std::atoi(name.c_str() + std::min(name.size(), std::strlen("Level")));
  ListBehaviour = object->GetAbove<EnglishZazariZuviList>();
}

void EnglishZazariZuviItem::ClickItem() { ListBehaviour->EnterLevel(levelId); }

void EnglishZazariZuviItem::UpdateStatus() {
  const auto package = EnglishZazariZuviResService::getInstance().GetResInfo(levelId);
  const bool isHere = package && package->IsComplete();
  imgStatus->SetPicture(spriteDownload);
  imgStatus->object->SetActive(!isHere);
  textName->SetActive(isHere);
}

void EnglishZazariZuviList::Start() {
  scrollLevel->changed.Add([this](Vec2 position) { OnValueChange(position); });
  const int playedLast = std::exchange(EnglishZazariZuviSceneHelper::LevelId, 0);
  Object* button = scrollContent->Child(fmt::format("Level{}", playedLast));
  if (button) scrollLevel->Center(button);
  // The tutorial is only shown if the child hasn't just played a level.
  BeginVisit(button ? nullptr : &FirstLevel);
  RequestResList();
  EnglishStatsService::getInstance().ModuleClick(StatsModule::Spell);
}

void EnglishZazariZuviList::RequestResList() {
  auto& packages = EnglishZazariZuviResService::getInstance();
  if (packages.IsCurrent()) return RequestComplete();
  ShowLoading("正在获取资源信息");
  packages.Refresh([self = Ref(this)](Result<void>) {
    HideLoading();
    if (self) self->RequestComplete();
  });
}

void EnglishZazariZuviList::RequestComplete() {
  for (auto* item : scrollContent->GetAllBelow<EnglishZazariZuviItem>()) item->UpdateStatus();
  ShowGuide(this, scrollContent->Child("Level1"), audioPlayer);
  // draws the back button in front of the tutorial, which darkens the screen
  if (isFirstVisit) object->Child("btnBack")->SetSiblingIndex(-1);
}

void EnglishZazariZuviList::SetScrolling(bool enabled) {
  for (ScrollView* view : {scrollBg1, scrollBg2, scrollLevel}) view->SetEnabled(enabled);
}

void EnglishZazariZuviList::OnValueChange(Vec2 position) {
  scrollBg1->SetHorizontal(position.x * 0.2f);
  scrollBg2->SetHorizontal(position.x * 0.4f);
}

void EnglishZazariZuviList::EnterLevel(int levelId) {
  if (TakesTap(levelId == 1)) OpenLevel(levelId, false);
}

void EnglishZazariZuviList::OnClickBack() {
  if (std::exchange(isBusy, true)) return;
  EnglishDownloader::getInstance().StopAll();
  EnglishZazariZuviResService::getInstance().SaveConfig();
  OpenHomeOf(AppType::English);
}

DESCRIBE(EnglishZazariZuviItem, Field(textName), Field(imgStatus), Field(spriteDownload), Method(ClickItem),
         Method(RequestComplete));
DESCRIBE(EnglishZazariZuviList, Field(scrollBg1), Field(scrollBg2), Field(scrollLevel), Field(scrollContent),
         Field(audioPlayer), Inherited(canTouch), Method(OnClickBack));

}  // namespace sprout
