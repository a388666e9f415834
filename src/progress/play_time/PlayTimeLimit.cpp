#include "progress/play_time/PlayTimeLimit.h"

#include "engine/core/Clock.h"
#include "engine/scene/Scenes.h"
#include "platform/ApplicationUtil.h"
#include "platform/DataConverter.h"
#include "ui/GameManager.h"
#include "ui/PlayTime.h"

namespace sprout {
namespace {

constexpr double RestSeconds = 300;

constexpr std::string_view Undisturbed[] = {
    "VideoScene",        "MainNewScene",   "MainNewSceneKDV",     "scene",
    "practisescene",     "writescene",     "LoadingScene",        "LaunchScene",
    "LoginScene",        "LoginScenePad",  "EnglishSettingScene", "KnowSettingScene",
    "MathSettingScene",  "SettingScene",   "SettingScenePad",     "SplashAdScene",
    "EnglishVideoScene", "LevelOverScene", "SingleVideoScene",    "MathVideoScene"};
constexpr std::string_view UndisturbedPinyin[] = {
    "SpellVideoScene", "SpellLoadingScene",     "LaunchScene",   "CupScene",
    "ShareScene",      "SpellSingleVideoScene", "SplashAdScene", "AndroidStartScene",
    "OpenVideoScene",  "MainLoadingScene",      "GiftScene"};
constexpr std::string_view ChineseHomes[] = {"MainScene", "MainScenePad", "MainSceneSpell",
                                             "MainScenePadSpell"};

const PlayTimeProfile Chinese{.app = AppType::Chinese, .undisturbed = Undisturbed, .homes = ChineseHomes};
const PlayTimeProfile English{.app = AppType::English, .undisturbed = Undisturbed, .homes = {}};
const PlayTimeProfile Pinyin{.app = AppType::Spell,
                             .usualLimit = 60,
                             .restScene = "SpellRestScene",
                             .undisturbed = UndisturbedPinyin,
                             .homes = {}};

}  // namespace

PlayTimeLimit::PlayTimeLimit(const PlayTimeProfile& profile)
    : profile(profile),
      needRestTime(Limit()),
      totalPlayTime(Key(UserDefaultKey::TotalPlayTime).Get()),
      lastPlayDay(Key(UserDefaultKey::LastPlayDay).Get()),
      inRest(Key(UserDefaultKey::InRest).Get() == 1) {
  if (!inRest) return;
  beginRestTime = static_cast<double>(
      DataConverter::StringToDateTime(Key(UserDefaultKey::BeginRestTime).Get()).value_or(0));
  catchUpRest = !IsRestOver();
  if (!catchUpRest) SetInRest(0);
}

int PlayTimeLimit::Limit() const { return Key(UserDefaultKey::TimeLimit).Get(profile.usualLimit); }
double PlayTimeLimit::Played() const {
  return totalPlayTime + (beginTime ? std::max(Clock::Unix() - *beginTime, 0.0) : 0.0);
}
void PlayTimeLimit::SetTotal(int seconds) {
  totalPlayTime = seconds;
  Key(UserDefaultKey::TotalPlayTime).Set(seconds);
}
void PlayTimeLimit::SetInRest(int isResting) {
  inRest = isResting == 1;
  Key(UserDefaultKey::InRest).Set(isResting);
}
// A clock that was set back must not make it last for hours.
bool PlayTimeLimit::IsRestOver() const {
  const double rested = Clock::Unix() - beginRestTime;
  return rested > RestSeconds || rested < -1;
}

void PlayTimeLimit::UpdateRestSetting() {
  needRestTime = Limit();
  SetTotal(0);
  if (beginTime) beginTime = Clock::Unix();
}

void PlayTimeLimit::BeginPlay() {
  if (inRest) return;
  if (needRestTime != Limit()) UpdateRestSetting();
  if (totalPlayTime > needRestTime * 60) SetTotal(0);
  beginTime = Clock::Unix();
  if (lastPlayDay == Clock::DayOfYear()) return;
  lastPlayDay = Clock::DayOfYear();
  Key(UserDefaultKey::LastPlayDay).Set(lastPlayDay);
  SetTotal(0);
}

void PlayTimeLimit::PausePlay() {
  if (inRest || !beginTime) return;
  SetTotal(static_cast<int>(Played()));
  beginTime.reset();
}

void PlayTimeLimit::CheckPlayTime() {
  if (LevelSceneHelper::appType != profile.app) return;
  if (needRestTime != Limit()) UpdateRestSetting();
  if (catchUpRest) {
    if (!CheckCanRestScene()) return;
    catchUpRest = false;
    if (IsRestOver()) return SetInRest(0);
    Scenes::Load(profile.restScene);
  } else if (inRest) {
    if (IsRestOver()) ResetPlayTime();
  } else if (needRestTime != 0 && Played() > needRestTime * 60 && CheckCanRestScene()) {
    BeginRest();
  }
}

bool PlayTimeLimit::CheckCanRestScene() const {
  const std::string& scene = Scenes::ActiveName();
  if (LevelSceneHelper::appType != profile.app || scene.starts_with(ApplicationUtil::GetMainSceneName()))
    return false;
  return std::ranges::none_of(profile.undisturbed,
                              [&](std::string_view name) { return scene.starts_with(name); }) &&
         !GameManager::Instance().IsShowTransition;
}

void PlayTimeLimit::BeginRest() {
  SetTotal(0);
  beginTime.reset();
  beginRestTime = Clock::Unix();
  SetInRest(1);
  Key(UserDefaultKey::BeginRestTime).Set(Clock::Text(beginRestTime));
  preSceneName = Scenes::ActiveName();
  GameManager::Instance().HideBtnBackNoStatus();
  BehaviourOf(profile.app).HideForRest();
  Scenes::Load(profile.restScene);
}

void PlayTimeLimit::ResetPlayTime() {
  beginTime = Clock::Unix();
  SetInRest(0);
  SetTotal(0);
  SubAppBehaviour& subApp = BehaviourOf(profile.app);
  const std::string scene = std::exchange(preSceneName, {});
  if (scene.empty() || std::ranges::find(profile.homes, scene) != profile.homes.end()) {
    if (!subApp.OpenHome()) Scenes::Load(ApplicationUtil::GetMainSceneName());
    return;
  }
  Scenes::Load(scene);
  if (GameManager::Instance().GetIsShowStatus()) GameManager::Instance().ShowBtnBack();
  subApp.ShowAfterRest();
}

ChineseStudyTimeService::ChineseStudyTimeService() : PlayTimeLimit(Chinese) {}
EnglishStudyTimeService::EnglishStudyTimeService() : PlayTimeLimit(English) {}
StudyTimeServiceSpell::StudyTimeServiceSpell() : PlayTimeLimit(Pinyin) {}

namespace {
std::string DayKey(std::string_view name, AppType app) { return std::string(name) + LearnerOf(app).id; }
constexpr std::string_view ChineseDay = "UserDefaultKey_CompleteDayAndNum_",
                           EnglishDay = "EN_UserDefaultKey_LastCompleteDay_",
                           PinyinDay = "UserDefaultKey_LastCompleteDay_Spell_";
}  // namespace

bool IsOfDay(const std::string& dayAndNumber, int dayOfYear) {
  const size_t gap = dayAndNumber.find('_');
  const bool hasTwoParts = gap != dayAndNumber.npos && dayAndNumber.find('_', gap + 1) == dayAndNumber.npos;
  return hasTwoParts && DataConverter::ToInt(dayAndNumber.substr(0, gap)) == dayOfYear;
}

int ChineseStudyTimeService::GetDayCompleteNum() const {
  const std::string text = Preferences::GetText(DayKey(ChineseDay, AppType::Chinese));
  return IsOfDay(text, Clock::DayOfYear()) ? DataConverter::ToInt(text.substr(text.find('_') + 1)) : 0;
}
void ChineseStudyTimeService::RestLastCompleteTime() {
  const std::string key = DayKey(ChineseDay, AppType::Chinese), text = Preferences::GetText(key);
  if (!text.empty() && !IsOfDay(text, Clock::DayOfYear())) Preferences::Set(key, std::string());
  // The number that is on show comes with the login, but nobody logs in at midnight.
  const int today = Clock::DayOfYear();
  if (std::exchange(presentDay, today) != today) UserDefaultKey::LearnTodayCount.Set(GetDayCompleteNum());
}
void ChineseStudyTimeService::SetLastCompleteTime() {
  Preferences::Set(DayKey(ChineseDay, AppType::Chinese),
                   fmt::format("{}_{}", Clock::DayOfYear(), GetDayCompleteNum() + 1));
}

bool EnglishStudyTimeService::IsCompleteOnce() const {
  return Preferences::GetInt(DayKey(EnglishDay, AppType::English)) == Clock::DayOfYear();
}
void EnglishStudyTimeService::SetLastCompleteTime() {
  Preferences::Set(DayKey(EnglishDay, AppType::English), Clock::DayOfYear());
}
bool StudyTimeServiceSpell::IsCompleteOnce() const {
  return Preferences::GetInt(DayKey(PinyinDay, AppType::Spell)) == Clock::DayOfYear();
}
void StudyTimeServiceSpell::SetLastCompleteTime() {
  Preferences::Set(DayKey(PinyinDay, AppType::Spell), Clock::DayOfYear());
}

}  // namespace sprout
