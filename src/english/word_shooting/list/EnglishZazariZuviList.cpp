// The map of the word-shooting levels, which scrolls sideways over two slower backgrounds.
#include "engine/ui/Image.h"
#include "engine/ui/ScrollView.h"
#include "english/word_shooting/list/EnglishZazariZuviController.h"
#include "english/word_shooting/list/EnglishZazariZuviResService.h"
#include "english/word_shooting/list/EnglishZazariZuviSceneHelper.h"
#include "navigation/loading/PackageSceneHelper.h"
#include "platform/PreferenceKeys.h"
#include "progress/stats/StatsService.h"
#include "resources/download/Downloader.h"
#include "ui/GameManager.h"

namespace sprout {

// A level's button, named "Level" and its number.
class EnglishZazariZuviItem : public Component {
 public:
  void ClickItem();
  void UpdateStatus();
  void Awake() override {
    levelId = std::atoi(object->Name().c_str() + std::min<size_t>(object->Name().size(), 5));
  }

 private:
  DESCRIBED;
  Ref<Object> textName;
  Ref<Image> imgStatus;
  Asset<Picture> spriteDownload;
  int levelId = 0;
};

class EnglishZazariZuviList : public ZazariZuviOpener {
 public:
  void EnterLevel(int levelId) override;
  void OnValueChange(Vec2 position);
  void OnClickBack();
  void Start() override;

 private:
  DESCRIBED;
  void RequestResList();
  void RequestComplete();

  Ref<ScrollView> scrollBg1, scrollBg2, scrollLevel;
  Ref<Object> levels;
  bool canTouch = false;
};

void EnglishZazariZuviItem::ClickItem() { object->GetAbove<EnglishZazariZuviList>()->EnterLevel(levelId); }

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
  if (Object* button = levels->Child(fmt::format("Level{}", playedLast))) scrollLevel->Center(button);
  RequestResList();
  EnglishStatsService::getInstance().ModuleClick(StatsModule::Spell);
}

void EnglishZazariZuviList::RequestResList() {
  auto& packages = EnglishZazariZuviResService::getInstance();
  if (!packages.MustFetch()) return RequestComplete();
  GameManager::Instance().ShowLoading("正在获取资源信息");
  packages.Fetch([self = Ref(this)](bool) {
    GameManager::Instance().HideLoading();
    if (self) self->RequestComplete();
  });
}

void EnglishZazariZuviList::RequestComplete() {
  for (auto* item : levels->GetAllBelow<EnglishZazariZuviItem>()) item->UpdateStatus();
  canTouch = true;
}

void EnglishZazariZuviList::OnValueChange(Vec2 position) {
  scrollBg1->SetHorizontal(position.x * 0.2f);
  scrollBg2->SetHorizontal(position.x * 0.4f);
}

void EnglishZazariZuviList::EnterLevel(int levelId) {
  constexpr PreferenceKey<int> WasVisited{{"UserDefaultKey_FirstZazariZuvi"}};
  if (!canTouch) return;
  WasVisited.Set(1);
  OpenLevel(levelId, false);
}

void EnglishZazariZuviList::OnClickBack() {
  if (std::exchange(isBusy, true)) return;
  EnglishDownloader::getInstance().StopAll();
  EnglishZazariZuviResService::getInstance().SaveConfig();
  PackageSceneHelper::LoadScene("EnglishMainSceneNew", true);
}

DESCRIBE(EnglishZazariZuviItem, Field(textName), Field(imgStatus), Field(spriteDownload), Method(ClickItem));
DESCRIBE(EnglishZazariZuviList, Field(scrollBg1), Field(scrollBg2), Field(scrollLevel), Field(levels),
         Field(canTouch), Method(OnClickBack));

}  // namespace sprout
