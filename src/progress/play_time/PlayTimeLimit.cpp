#include "progress/play_time/PlayTimeLimit.h"

#include "engine/core/Clock.h"
#include "engine/scene/Scenes.h"
#include "platform/ApplicationUtil.h"
#include "platform/DataConverter.h"
#include "platform/MsgConst.h"
#include "platform/PreferenceKeys.h"
#include "ui/GameManager.h"
#include "ui/PlayTime.h"

namespace sprout {
namespace {

constexpr double RestSeconds = 300;

constexpr std::string_view Undisturbed[] = {
    "VideoScene",           "MainNewScene",   "MainNewSceneKDV",     "scene",
    "practisescene",        "writescene",     "LoadingScene",        "LaunchScene",
    "LoginScene",           "LoginScenePad",  "EnglishSettingScene", "KnowSettingScene",
    "MathSettingScene",     "SettingScene",   "SettingScenePad",     "SplashAdScene",
    "EnglishVideoScene",    "LevelOverScene", "SingleVideoScene",    "MathVideoScene",
    "EnglishLevelOverScene"};  // shown anew, it would pay its coins again
constexpr std::string_view ChineseHomes[] = {"MainScene", "MainScenePad", "MainSceneSpell",
                                             "MainScenePadSpell"};
constexpr std::string_view MathHomes[] = {"MathMainScene"};

}  // namespace

constinit const std::span<const std::string_view> UndisturbedScenes = Undisturbed;

namespace {

const PlayTimeProfile Chinese{.app = AppType::Chinese,
                              .limitChanged = MsgConst::LearningTimeChanged,
                              .forgivesExcess = true,
                              .homes = ChineseHomes};
const PlayTimeProfile English{
    .app = AppType::English, .keyPrefix = "EN_", .limitChanged = MsgConst::EnglishLearningTimeChanged};
const PlayTimeProfile Math{.app = AppType::Math,
                           .keyPrefix = "Math_",
                           .limitChanged = MsgConst::MathLearningTimeChanged,
                           .forgivesExcess = true,
                           .homes = MathHomes};
const PlayTimeProfile Knowledge{
    .app = AppType::Knowledge, .keyPrefix = "Know_", .limitChanged = MsgConst::KnowLearningTimeChanged};

}  // namespace

void SetFirstTimeLimit(AppType app) {
  const auto limit = SubApps::Of(app).Key(UserDefaultKey::TimeLimit);
  if (limit.Get(-1) != -1) return;
  limit.Set(30);
  for (const PlayTimeProfile* profile : {&Chinese, &English, &Math, &Knowledge})
    if (profile->app == app) Bus::Send(profile->limitChanged);
}

PlayTimeLimit::PlayTimeLimit(const PlayTimeProfile& profile)
    : profile(profile),
      totalPlayTime(Preferences::GetInt(Key("TotalPlayTime"))),
      inRest(Preferences::GetInt(Key("InRest")) == 1),
      needRestTime(Limit()),
      lastPlayDay(Preferences::GetInt(Key("LastPlayDay"))),
      limitChanges(Bus::Listen(profile.limitChanged, [this] { UpdateRestSetting(); }).Lasting()) {
  if (!inRest) return;
  const auto stored = DataConverter::StringToDateTime(Preferences::GetText(Key("BeginRestTime")));
  beginRestTime = static_cast<double>(stored.value_or(0));
  catchUpRest = !IsRestOver();
  if (!catchUpRest) SetInRest(0);
}

std::string PlayTimeLimit::Key(std::string_view name) const {
  return fmt::format("{}UserDefaultKey_{}{}", profile.keyPrefix, name, profile.keySuffix);
}
int PlayTimeLimit::Limit() const {
  return SubApps::Of(profile.app).Key(UserDefaultKey::TimeLimit).Get(profile.usualLimit);
}
double PlayTimeLimit::Played() const {
  return totalPlayTime + (beginTime ? std::max(Clock::Unix() - *beginTime, 0.0) : 0.0);
}
void PlayTimeLimit::SetTotal(int seconds) {
  totalPlayTime = seconds;
  Preferences::Set(Key("TotalPlayTime"), seconds);
}
void PlayTimeLimit::SetInRest(int isResting) {
  inRest = isResting == 1;
  Preferences::Set(Key("InRest"), isResting);
}
// A clock that was set back must not make it last for hours.
bool PlayTimeLimit::IsRestOver() const {
  const double rested = Clock::Unix() - beginRestTime;
  return rested > RestSeconds || rested < -1;
}

void PlayTimeLimit::UpdateRestSetting() {
  needRestTime = Limit();
  totalPlayTime = 0;
}

void PlayTimeLimit::BeginPlay() {
  needRestTime = Limit();  // the first entry into a sub-app sets it without a word
  if (inRest) return;
  if (profile.forgivesExcess && totalPlayTime > needRestTime * 60) SetTotal(0);
  beginTime = Clock::Unix();
  if (lastPlayDay == Clock::DayOfYear()) return;
  lastPlayDay = Clock::DayOfYear();
  Preferences::Set(Key("LastPlayDay"), lastPlayDay);
  SetTotal(0);
}

// The interval ends here, so that a second pause does not count it again.
void PlayTimeLimit::PausePlay() {
  if (inRest) return;
  SetTotal(static_cast<int>(Played()));
  beginTime.reset();
}

void PlayTimeLimit::CheckPlayTime() {
  if (!inRest) {
    const bool isDue = needRestTime != 0 && Played() > needRestTime * 60;
    if (isDue && IsCounting() && CheckCanRestScene()) BeginRest();
  } else if (catchUpRest) {
    if (!CheckCanRestScene()) return;
    catchUpRest = false;
    ShowRestoredRest();
  } else if (IsRestOver()) {
    if (IsHere()) ResetPlayTime();
  }
}

bool PlayTimeLimit::IsHere() const {
  return LevelSceneHelper::appType == profile.app &&
         !Scenes::ActiveName().starts_with(ApplicationUtil::GetMainSceneName());
}
bool PlayTimeLimit::IsInQuietScene() const {
  return std::ranges::any_of(profile.undisturbed,
                             [](std::string_view name) { return Scenes::ActiveName().starts_with(name); });
}
bool PlayTimeLimit::CheckCanRestScene() const {
  return IsHere() && !IsInQuietScene() && !GameManager::Instance().IsShowTransition;
}

void PlayTimeLimit::ShowRestoredRest() { Scenes::Load(profile.restScene); }

void PlayTimeLimit::BeginRest() {
  SetTotal(0);
  beginTime.reset();
  beginRestTime = Clock::Unix();
  SetInRest(1);
  Preferences::Set(Key("BeginRestTime"), Clock::Text(beginRestTime));
  preSceneName = Scenes::ActiveName();
  HideControls();
  Scenes::Load(profile.restScene);
}

void PlayTimeLimit::HideControls() {
  GameManager::Instance().HideBtnBackNoStatus();
  BehaviourOf(profile.app).HideForRest();
}

void PlayTimeLimit::EndRest() {
  beginTime = Clock::Unix();
  catchUpRest = false;
  SetInRest(0);
  SetTotal(0);
}

void PlayTimeLimit::ResetPlayTime() {
  EndRest();
  ReturnTo(std::exchange(preSceneName, {}));
}

void PlayTimeLimit::ReturnTo(const std::string& scene) {
  SubAppBehaviour& subApp = BehaviourOf(profile.app);
  if (scene.empty() || std::ranges::find(profile.homes, scene) != profile.homes.end()) {
    if (!subApp.OpenHome()) Scenes::Load(ApplicationUtil::GetMainSceneName());
    return;
  }
  Scenes::Load(scene);
  if (GameManager::Instance().GetIsShowStatus()) GameManager::Instance().ShowBtnBack();
  subApp.ShowAfterRest();
}

ChineseStudyTimeService::ChineseStudyTimeService() : PlayTimeLimit(Chinese) {}
EnglishStudyTimeService::EnglishStudyTimeService() : DayMarkingPlayTime(English) {}
MathStudyTimeService::MathStudyTimeService() : DayMarkingPlayTime(Math) {}
KnowStudyTimeService::KnowStudyTimeService() : DayMarkingPlayTime(Knowledge) {}

static std::string DayKey() { return "UserDefaultKey_CompleteDayAndNum_" + LearnerOf(AppType::Chinese).id; }

bool IsOfDay(const std::string& dayAndNumber, int dayOfYear) {
  const size_t gap = dayAndNumber.find('_');
  const bool hasTwoParts = gap != dayAndNumber.npos && dayAndNumber.find('_', gap + 1) == dayAndNumber.npos;
  return hasTwoParts && DataConverter::ToInt(dayAndNumber.substr(0, gap)) == dayOfYear;
}

int ChineseStudyTimeService::GetDayCompleteNum() const {
  const std::string text = Preferences::GetText(DayKey());
  return IsOfDay(text, Clock::DayOfYear()) ? DataConverter::ToInt(text.substr(text.find('_') + 1)) : 0;
}
void ChineseStudyTimeService::RestLastCompleteTime() {
  const std::string key = DayKey(), text = Preferences::GetText(key);
  if (!text.empty() && !IsOfDay(text, Clock::DayOfYear())) Preferences::Set(key, std::string());
  // The number that is on show comes with the login, but nobody logs in at midnight.
  const int today = Clock::DayOfYear();
  if (std::exchange(presentDay, today) != today) UserDefaultKey::LearnTodayCount.Set(GetDayCompleteNum());
}
void ChineseStudyTimeService::SetLastCompleteTime() {
  Preferences::Set(DayKey(), fmt::format("{}_{}", Clock::DayOfYear(), GetDayCompleteNum() + 1));
}

std::string DayMarkingPlayTime::MarkKey(std::string_view which) const {
  return fmt::format("{}_{}{}", Key("LastCompleteDay"), which, LearnerOf(profile.app).id);
}
bool DayMarkingPlayTime::IsCompleteOnce() const {
  return Preferences::GetInt(MarkKey("")) == Clock::DayOfYear();
}
bool DayMarkingPlayTime::IsCompleteTwo() const {
  return Preferences::GetInt(MarkKey("Two_")) == Clock::DayOfYear();
}
void DayMarkingPlayTime::SetLastCompleteTime() {
  Preferences::Set(MarkKey(IsCompleteOnce() ? "Two_" : ""), Clock::DayOfYear());
}

}  // namespace sprout
