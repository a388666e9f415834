#include "pinyin/map/MainLevelUI.h"

#include "accounts/Membership.h"
#include "engine/core/World.h"
#include "engine/draw/Canvas.h"
#include "engine/scene/Template.h"
#include "pinyin/SpellMergeManager.h"
#include "pinyin/downloads/PinyinBackground.h"
#include "pinyin/guides/GuideUI.h"
#include "pinyin/lessons/LevelSceneUI.h"
#include "pinyin/map/MainAnim.h"
#include "pinyin/progress/ProgressService.h"
#include "pinyin/ui/GameManagerSpell.h"
#include "platform/AndroidHelper.h"
#include "platform/DeepLink.h"
#include "platform/PreferenceKeys.h"
#include "ui/animation/Mascots.h"
#include "video/overlays/GuideVideos.h"

namespace sprout {
namespace {

using ApplicationUtilSpell::GetCategory;
constexpr int Pages = 4;
constexpr float MarkerLiftOnPads = 0.2f;
constexpr Vec2 StarPlaces[Pages] = {{0.15f, 0.36f}, {0.16f, 0.35f}, {0.25f, 0.34f}, {0.42f, 0.30f}};

// Shows the title of a lesson on the map, either lit or dark. The title of lesson 1 has only one picture, so
// it is always lit.
void LightTitle(Object* title, int levelId, bool isLit) {
  if (levelId < 2) return;
  const auto path =
      fmt::format("Sprites/Main/main_level_title/main_level_title_{}_{}", levelId, isLit ? "on" : "off");
  if (auto picture = Load<Picture>(path)) title->Get<Image>()->SetPicture(picture);
}

GuideUI* Guides() {
  Object* home = FindObject("CanvasMain");
  return home ? home->Get<GuideUI>() : nullptr;
}

}  // namespace

void MainLevelUI::Awake() {
  Ref(object->Get<Canvas>())->factor = AndroidHelper::GetLayoutScale();
  SpellMergeManager::getInstance().CheckUserExtraInfo(MembershipPinYin.UserId());
  if (GuideUI::IsFilmDue()) ShowBootstrapVideo();
  else Destroy(CommonStartViedo);
}

void MainLevelUI::ShowBootstrapVideo() {
  StopBgAudio();
  CommonStartViedo->SetActive(true);
  CommonStartViedo->Get<class CommonStartViedo>()->videoCloseAction = [self = Ref(this)] {
    if (!self) return;
    Destroy(self->CommonStartViedo);
    self->PlayBgAudio();
    if (GuideUI* guides = Guides()) guides->ShowGuide();
  };
}

void MainLevelUI::Start() {
  pageView->OnPageChanged = [this](int index) { pageChanged(index); };
  pageView->BindingData();
  for (Object* lock : {categoryLock2.get(), categoryLock3.get(), categoryLock4.get()}) lock->SetActive(false);
  ShowProgress(true);
  PlayBgAudio();
  GameManagerSpell::Provide().GetDownloadLevelBehaviour()->BackgroundDownloadRes(true);
  if (!AndroidHelper::IsSpellApp()) FollowLink();
}

void MainLevelUI::FollowLink() {
  if (DeepLink::Wants("spell_lesson1")) return OnClickLevel(1);
  for (const char* list : {"spell_write", "spell_read", "spell_exam"}) DeepLink::Take(list);
}

void MainLevelUI::refreshUI() {
  ResetLevelTitleUI(studyLevel);
  ShowProgress(false);
}

void MainLevelUI::ShowProgress(bool isFirst) {
  studyLevel = ProgressService::getInstance().StudyingLevel();
  LevelTagsInit();
  CategoryMenuInit(isFirst);
  TellDecorations();
  LevelTitleInit();
}

Object* MainLevelUI::Page(int category) const {
  return std::array{PanelCategory1, PanelCategory2, PanelCategory3, PanelCategory4}[size_t(category - 1)];
}
Object* MainLevelUI::Node(int levelId) const {
  return Page(GetCategory(levelId))->Child(fmt::format("Level{}", levelId));
}

void MainLevelUI::LevelTagsInit() {
  const auto index = size_t(std::max(studyLevel - 1, 0));
  if (index >= arrLevelTags.size()) return;
  if (Object* node = Node(studyLevel)) levelTags->SetParent(node);
  levelTags->SetLocalPosition((arrLevelTags[index] + Vec2{0, isPad ? MarkerLiftOnPads : 0}) * PixelsPerUnit);
}

void MainLevelUI::CategoryMenuInit(bool mInit) {
  const bool isTipShown = mInit && Guides() && Guides()->ShowFreeLessonTip();
  isInit = true;
  const int target = TakeReturnedLesson(isTipShown);
  TurnTo(isTipShown ? 1 : GetCategory(target));
}

// Returns the lesson to which the map should turn: the one that the child has just left, or else the next
// lesson to learn. Also opens the panel of a lesson that was just left.
int MainLevelUI::TakeReturnedLesson(bool isTipShown) {
  using namespace ApplicationUtilSpell;
  const int levelId = std::exchange(quitForLevelId, 0);
  if (std::exchange(quitType, Main) != Main || levelId < 1) return studyLevel;
  if (levelId > ProgressService::LessonCount) return ProgressService::LessonCount;
  if (IsLessonGuideDue() || isTipShown) SpellMergeManager::getInstance().HasGetGoldNumber = false;
  else ShowLevelUI(levelId);
  return levelId;
}

void MainLevelUI::TurnTo(int category) {
  categoryId = category;
  pageView->pageTo(category - 1);
}

void MainLevelUI::pageChanged(int index) {
  categoryId = index + 1;
  TellDecorations();
  if (!std::exchange(isInit, false)) Speak(fmt::format("main_category{}", categoryId));
  PlayBgAudio();
  int category = 0;
  for (Object* mark : {categoryOn1.get(), categoryOn2.get(), categoryOn3.get(), categoryOn4.get()})
    mark->SetActive(++category == categoryId);
  VisibleMapPage.Set(index);
}

void MainLevelUI::TellDecorations() const {
  for (int category = 1; category <= Pages; ++category)
    Page(category)->Get<MainAnim>()->curCategory = categoryId;
}

void MainLevelUI::LevelTitleInit() const {
  for (int id = 1; id <= studyLevel; ++id) {
    Object* title = Node(id)->Child("leveltitle");
    ShowLevelStar(title, id);
    LightTitle(title, id, true);
  }
}

void MainLevelUI::ShowLevelStar(Object* node, int id) const {
  const auto* record = ProgressService::getInstance().GetProgress(id);
  if (!record || record->Star < 1) return;
  Object* stars = Create("Prefabs/Main/stars", node);
  stars->SetLocalPosition(StarPlaces[GetCategory(id) - 1] * PixelsPerUnit);
  for (int star = 3; star > record->Star; --star)
    stars->Child(fmt::format("star{}", star))
        ->Get<Image>()
        ->SetPicture(Load<Picture>("Sprites/Star/mainstar1"));
}

void MainLevelUI::ResetLevelTitleUI(int level) const {
  for (int id = 1; id <= level; ++id) {
    Object* title = Node(id)->Child("leveltitle");
    if (Object* stars = title->Child(0)) Destroy(stars);
    LightTitle(title, id, false);
  }
}

void MainLevelUI::OnClickLevel(int levelId) {
  SpellMergeManager::getInstance().HasGetGoldNumber = false;
  Speak(fmt::format("main_level{}", levelId));
  ShowLevelUI(levelId);
}

void MainLevelUI::ShowLevelUI(int levelId) {
  if (std::exchange(SpellMergeManager::getInstance().HasGetGoldNumber, false)) return;
  LevelSceneUI* panel = LevelSceneUI::Open(FindObject("CanvasPopup"), isPad);
  panel->audioSource = effectPlayer;  // so that the panel doesn't speak while the lesson's name is spoken
  panel->SetBinding(levelId);
}

void MainLevelUI::Speak(const std::string& name) const {
  effectPlayer->Play(Load<Clip>("Audios/main/" + name));
}

void MainLevelUI::PlayBgAudio() {
  const bool playsFilm = CommonStartViedo && CommonStartViedo->IsActive();
  if (AppConstSpell::UserDefault_SettingPlayBgAudio.Get(1) == 0 || playsFilm) return;
  if (categoryId >= 1 && categoryId <= Pages)
    musicPlayer->clip = Load<Clip>(fmt::format("Audios/main/main_category{}_bg", categoryId));
  musicPlayer->Play();
}

void MainLevelUI::StopBgAudio() { musicPlayer->Stop(); }

DESCRIBE(MainLevelUI, Field(categoryLock2), Field(categoryLock3), Field(categoryLock4), Field(PanelCategory1),
         Field(PanelCategory2), Field(PanelCategory3), Field(PanelCategory4), Field(categoryOn1),
         Field(categoryOn2), Field(categoryOn3), Field(categoryOn4), Field(CommonStartViedo),
         Field(musicPlayer), Field(effectPlayer), Field(levelTags), Field(arrLevelTags), Field(pageView),
         Field(isPad), Field(studyLevel), Field(categoryId), Method(PlayBgAudio), Method(StopBgAudio),
         Method(refreshUI), Method(OnClickLevel), Method(ShowLevelUI), Method(onClickCategory1),
         Method(onClickCategory2), Method(onClickCategory3), Method(onClickCategory4));

}  // namespace sprout
