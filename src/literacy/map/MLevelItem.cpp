#include "literacy/map/MLevelItem.h"

#include "accounts/centre/CommonMergeManager.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "lessons/LevelSceneHelper.h"
#include "literacy/LiteracyState.h"
#include "literacy/home/MainUi.h"
#include "literacy/map/LevelPackages.h"
#include "navigation/loading/LoadingCtrl.h"
#include "platform/AppConst.h"
#include "platform/ApplicationUtil.h"
#include "platform/DataConverter.h"
#include "platform/PreferenceKeys.h"
#include "progress/characters/ChineseDictionaryService.h"
#include "progress/characters/ChineseSkipService.h"
#include "progress/play_time/PlayTimeLimit.h"
#include "progress/stores/StudyProgressService.h"
#include "resources/lists/AppCrashCache.h"
#include "resources/lists/LevelResService.h"
#include "resources/queues/LevelBGDownload.h"
#include "ui/AudioHelper.h"
#include "ui/Say.h"
#include "ui/animation/Shake.h"

namespace sprout {
namespace {

// The positions of the pictures that show a level on the map, in pixels of the level's template.
constexpr float TestRise = 10, SignRise = 155;
constexpr Vec3 MascotPlace{0.02f, 1.05f, 0};
const Color LockedPlate{0.88f, 0.92f, 0.9f, 1}, LockedCharacter{0, 0, 0, 0.35f};

void Raise(Object* plate, float by) {
  Vec3 place = plate->LocalPosition();
  plate->SetLocalPosition({place.x, place.y + by, place.z});
}

}  // namespace

LevelPlates LevelPlates::Load() {
  auto plate = [](const char* name) {
    return sprout::Load<Picture>(std::string("Sprites/Main1/levelstate/") + name);
  };
  return {.spNormalTop = plate("s_normal_top"),
          .spNormalBottom = plate("s_normal_bottom"),
          .spCurrentBottom = plate("s_current_bottom"),
          .spLightBg = plate("s_light_bg"),
          .spLearnedTop = plate("s_learned_top"),
          .sptNormalTop = plate("st_normal_top"),
          .sptNormalBottom = plate("st_normal_bottom"),
          .sptCurrentBottom = plate("st_current_bottom"),
          .sptLightBg = plate("st_light_bg"),
          .sptLearnedTop = plate("st_learned_top"),
          .spBgBottom = plate("s_learned_bottom"),
          .spSkippedTop = plate("s_learned_top"),
          .spSkippedBottom = plate("skipped_bottom")};
}

void MLevelItem::InitInfo(LevelListInfo info, const LevelPlates& plates) {
  levelInfo = std::move(info);
  bool isTest = levelInfo.LevelType == LevelType::Exam;
  bool isCurrent = StudyLevel == LevelId;

  sLightBg->object->SetActive(isCurrent);
  stateBg->SetPicture(isTest ? plates.sptNormalTop : plates.spNormalTop);
  stateBottomBg->picture = isTest ? plates.sptNormalBottom : plates.spNormalBottom;
  if (isCurrent) {
    if (!isTest) stateBottomBg->picture = plates.spCurrentBottom;
    sLightBg->SetPicture(isTest ? plates.sptLightBg : plates.spLightBg);
    Create("Prefabs/Main1/levelAnimation", stateBottomBg->object);
  }
  if (StudyProgressService::getInstance().CompleteGame(LevelId)) {
    stateBg->SetPicture(isTest ? plates.sptLearnedTop : plates.spLearnedTop);
    stateBottomBg->picture = plates.spBgBottom;
  }

  if (isTest) {
    Raise(stateBg->object, TestRise);
  } else {
    const auto* character = ChineseDictionaryService::getInstance().GetChineseByLevelId(LevelId);
    if (!character) return;
    spTitle->path = "Sprites/ChineseNew/1200/" + character->word;
    spTitle->color = Color{0, 0, 0, 1};
  }
  if (!WordId.empty() && ChineseSkipService::getInstance().Has(DataConverter::ToInt(WordId))) {
    levelSkip->SetActive(true);
    stateBg->SetPicture(plates.spSkippedTop);
    stateBottomBg->picture = plates.spSkippedBottom;
  }
  const LevelAnswer answer = MayOpen(RequestFor(levelInfo, LevelId, StudyLevel));
  if (answer != LevelAnswer::Open && answer != LevelAnswer::Known) ShowLocked();
  textNum->text = std::to_string(SerialNumber + 1);
  textNum->object->Parent()->SetActive(SerialNumber != 0 && (SerialNumber + 1) % 5 == 0);
  textTitle->text = "";
}

void MLevelItem::ShowLocked() {
  levelLock->SetActive(true);
  stateBg->color = LockedPlate;
  spTitle->color = LockedCharacter;
}

void MLevelItem::Awake() { audioDub = AudioHelper::SceneVoice(); }

void MLevelItem::Start() {
  // Hides the mascot until it stands at the child's current level. Only new learners see it at once.
  if (zefObj && zefObj->Parent() == object->Ancestor(2))
    zefObj->SetActive(UserDefaultKey::IsShowGuide.Get() == 0);
  SetZefState();
}

// Scrolls the map to the child's current level, or to the level that was opened last. Places the mascot at
// the current level.
void MLevelItem::SetZefState() {
  int opened = ApplicationUtil::tempLevelId;
  if (opened > 0) {
    if (LevelId == opened) ScrollLocationX();
    if (LevelId == StudyLevel && MapPages::OfLevel(opened) == MapPages::OfLevel(StudyLevel)) SetZefPosition();
    return;
  }
  const int first = MapPages::First(pages), last = std::min(MapPages::Last(pages), LiteracyLevels);
  if (StudyLevel >= first && StudyLevel <= last) {
    if (LevelId != StudyLevel) return;
    SetZefPosition();
    ScrollLocationX();
  } else if (LevelId == (StudyLevel < first ? first : last - 1)) {
    ScrollLocationX();
  }
}

// Places the mascot at this level. The map shows each level as two plates. The mascot stands on the lower one
// and holds up the upper one with the character.
void MLevelItem::SetZefPosition() {
  textTitle->object->SetAnchoredPosition({0, -0.9f});
  textTitle->object->SetSize({120, 256});
  textTitle->anchor = TextAnchor::UpperCenter;
  Raise(stateBg->object, SignRise);
  Raise(sLightBg->object, SignRise);
  if (!zefObj) return;
  zefObj->SetParent(stateBottomBg->object);
  zefObj->SetLocalPosition(MascotPlace);
  zefObj->SetActive(true);
  StartTask(ShowZefobj());
}

// Shows the mascot again a moment later, because the map hides it while scrolling to a level.
Task MLevelItem::ShowZefobj() {
  co_await Seconds{0.02};
  if (zefObj) zefObj->SetActive(true);
}

void MLevelItem::ScrollLocationX() {
  if (auto* view = object->GetAbove<ScrollView>()) view->Center(object);
  if (zefObj) zefObj->SetActive(zefObj->Parent() == stateBottomBg->object);
}

void MLevelItem::ClickItem() {
  UserDefaultKey::IsFirstLoginFly.Set(1);
  ApplicationUtil::mainSceneType = MainSceneType::Map;
  const MainUi* home = FindFirst<MainUi>();
  if (isClicking || (home && home->isLoadLevelAndScene)) return;
  isClicking = true;
  UserDefaultKey::IsShowGuide.Set(1);
  opening = levelInfo;
  BeginLevel();
}

void MLevelItem::ClickItemWord(LevelListInfo info, int levelId) {
  if (std::exchange(isClicking, true)) return;
  opening = std::move(info);
  opening.LevelId = levelId;
  BeginLevel();
}

void MLevelItem::BeginLevel() {
  if (!CheckPermissions(opening.LevelId)) isClicking = false;
  else if (opening.LevelId <= AppConst::InBundleLevel) Open();
  else Prepare();
}

LevelRequest MLevelItem::RequestFor(const LevelListInfo& level, int levelId, int studying) const {
  const std::string& word = level.wordId;
  const bool isFree = UserDefaultKey::FreeModeIndex.Get() == 1;
  return {.level = levelId,
          .isKnown = !word.empty() && ChineseSkipService::getInstance().Has(DataConverter::ToInt(word)),
          .isReleased = level.scene_status != "test",
          .isTest = level.LevelType == LevelType::Exam,
          .isLearned = StudyProgressService::getInstance().CompleteGame(levelId),
          .studying = studying,
          .learnsInOrder = !isFree && UserDefaultKey::LearnInOrder.Get() == 1,
          .limit = isFree ? 0 : UserDefaultKey::LevelLimit.Get(),
          .doneToday = ChineseStudyTimeService::getInstance().GetDayCompleteNum()};
}

bool MLevelItem::CheckPermissions(int levelId) {
  const int studying = StudyProgressService::getInstance().StudyingLevel();
  switch (MayOpen(RequestFor(opening, levelId, studying))) {
    case LevelAnswer::Open:
      return true;
    case LevelAnswer::Known:
      ShowSkipTip();
      break;
    case LevelAnswer::NotReleased:
      ShowMsg("正在开发中，敬请期待！");
      break;
    case LevelAnswer::NotYet:
      ItemClickTips();
      break;
    case LevelAnswer::EnoughForToday:
      ShowMsg("今天的学习任务完成了，明天再继续学习哦");
      AudioHelper::PlayAudio(audioDub, "Level/level_daycomplete");
      break;
  }
  return false;
}

void MLevelItem::ShowSkipTip() {
  Object* top = FindObject("CanvasTop");
  if (!top || top->Child("DialogSkipTip(Clone)")) return;
  Create("Prefabs/ChineseSkip/DialogSkipTip", top);
  AudioHelper::PlayAudio(AudioHelper::SceneVoice(), "Main/has_been_skipped");
}

// Tells the child that the levels must be learned in their order, and that parents can change this in the
// settings.
void MLevelItem::ItemClickTips() {
  AudioHelper::PlayAudio(audioDub, "Level/hint_skip");
  if (std::exchange(ApplicationUtil::isShowSkipTips, 1) == 0) {
    Object* top = FindObject("CanvasTop");
    Create("Prefabs/Main/MainGuideOneBack", top ? top->Parent() : nullptr);
  } else if (Object* settings = FindObject("CanvasPublic/btn_top/img_setting")) {
    if (auto* shake = settings->Get<SettingBtnShake>()) shake->isEnable = true;
  }
}

void MLevelItem::Open() {
  const int levelId = opening.LevelId;
  const LevelListInfo* level = LevelListInfoService::getInstance().GetInfo(levelId);
  if (!level) {
    isClicking = false;
    return ShowMsg("没有找到这一关，请稍后再试");
  }
  AppCrashCache::moudle = AppCrashCache::Moudle::None;
  ApplicationUtil::tempLevelId = LevelSceneHelper::LevelId = levelId;
  if (level->LevelType == LevelType::Exam) LevelSceneHelper::LoadExam();
  else LevelSceneHelper::LoadLevel();
  CommonMergeManager::CenterAppStartChinese();
  isClicking = LoadingCtrl::IsLeaving();  // if the level hasn't opened, lets the child tap again
}

// ---- Downloading the packages of a level ----

void MLevelItem::Prepare() {
  LevelBGDownload::getInstance().StopDownload();
  auto queue = std::make_shared<BatchDownloadQueue>();
  queue->OnUpdateStatus.Add([self = Ref(this)](int, QueueItemType type, BatchItemStatus status) {
    if (self && type == QueueItemType::Download && status == BatchItemStatus::InProgress)
      self->SetDownloading();
  });
  auto showProgress = [self = Ref(this)](std::string, int, std::string, float share, int64_t, int64_t) {
    if (self && self->downloadPanel) self->downloadPanel->SetProgress(share);
  };
  const auto added = AddLevelPackages(*queue, opening, showProgress);
  if (added) return Fetch(this, queue);
  isClicking = false;
  ShowMsg(added.error().message);
}

void MLevelItem::SetDownloading() {
  if (downloadPanel) return downloadPanel->object->SetActive(true);
  Object* panel = Create("Prefabs/Download/CanvasDownload");
  if (!panel) return;
  downloadPanel = panel->GetBelow<DownloadPanel>(true);
  downloadPanel->actionClose = [self = Ref(this)] {
    if (self) self->StopFetching();
  };
}

void MLevelItem::HidePanel() {
  if (downloadPanel) Destroy(downloadPanel->object);
}

int MLevelItem::CountDownloads(int change) { return LevelResService::getInstance().SetDownloadCount(change); }

void MLevelItem::OnDestroy() {
  LeaveFetching();
  HidePanel();
}

DESCRIBE(MLevelItem, Field(textNum), Field(textTitle), Field(spTitle), Field(stateBg), Field(sLightBg),
         Field(stateBottomBg), Field(levelSkip), Field(levelLock), Method(ClickItem));

}  // namespace sprout
