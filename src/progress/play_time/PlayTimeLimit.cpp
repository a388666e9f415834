#include "progress/play_time/PlayTimeLimit.h"

#include "accounts/SubAppProfile.h"
#include "engine/core/Clock.h"
#include "engine/core/Frame.h"
#include "engine/scene/Scenes.h"
#include "platform/ApplicationUtil.h"
#include "platform/DataConverter.h"
#include "platform/MsgConst.h"
#include "platform/PreferenceKeys.h"
#include "ui/GameManager.h"
#include "ui/PlayTime.h"
#include "ui/SceneParts.h"

namespace sprout {
namespace {

constexpr double RestSeconds = 300;

constexpr std::string_view Undisturbed[] = {
    "VideoScene", "MainNewScene", "MainNewSceneKDV", "scene", "practisescene", "writescene", "LoadingScene",
    "LaunchScene", "LoginScene", "LoginScenePad", "EnglishSettingScene", "KnowSettingScene",
    "MathSettingScene", "SettingScene", "SettingScenePad", "SplashAdScene", "EnglishVideoScene",
    "LevelOverScene", "SingleVideoScene", "MathVideoScene",
    // A break must not interrupt EnglishLevelOverScene: on the return, the scene would award its coins again.
    "EnglishLevelOverScene"};
constexpr std::string_view ChineseHomes[] = {"MainScene", "MainScenePad", "MainSceneSpell",
                                             "MainScenePadSpell"};

}  // namespace

constinit const std::span<const std::string_view> UndisturbedScenes = Undisturbed;

namespace {

// Closes all message boxes, including those that the sub-app shows in its own design.
void CloseBoxes(AppType app) {
  GameManager::Instance().CloseBoxes();
  if (GlobalUi* own = BehaviourOf(app).OwnUi()) own->CloseBoxes();
}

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
                           .homes = std::span(&SubApps::Math.homeScene, 1)};
const PlayTimeProfile Knowledge{
    .app = AppType::Knowledge, .keyPrefix = "Know_", .limitChanged = MsgConst::KnowLearningTimeChanged};

}  // namespace

void SetFirstTimeLimit(AppType app) {
  const auto limit = SubApps::Of(app).Key(UserDefaultKey::TimeLimit);
  if (limit.Get(-1) != -1) return;
  limit.Set(30);
  Bus::Send(ProfileOf(app).options.timeChanged);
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
  if (IsRestOver()) SetInRest(0);
}

std::string PlayTimeLimit::Key(std::string_view name) const {
  return fmt::format("{}UserDefaultKey_{}{}", profile.keyPrefix, name, profile.keySuffix);
}
int PlayTimeLimit::Limit() const {
  return SubApps::Of(profile.app).Key(UserDefaultKey::TimeLimit).Get(profile.usualLimit);
}
double PlayTimeLimit::Played() const { return totalPlayTime + (beginTime ? Time::Now() - *beginTime : 0.0); }
void PlayTimeLimit::SetTotal(int seconds) {
  totalPlayTime = seconds;
  Preferences::Set(Key("TotalPlayTime"), seconds);
}
void PlayTimeLimit::SetInRest(int isResting) {
  inRest = isResting == 1;
  Preferences::Set(Key("InRest"), isResting);
}
// Whether the break has lasted long enough. It also ends if the device's clock was set back, since it could
// otherwise last for hours.
bool PlayTimeLimit::IsRestOver() const {
  const double rested = Clock::Unix() - beginRestTime;
  return rested > RestSeconds || rested < -1;
}

void PlayTimeLimit::UpdateRestSetting() {
  needRestTime = Limit();
  totalPlayTime = 0;
}

void PlayTimeLimit::BeginPlay() {
  needRestTime = Limit();  // reads the limit again, because it may have changed without an event
  if (inRest) return;
  if (profile.forgivesExcess && totalPlayTime > needRestTime * 60) SetTotal(0);
  beginTime = Time::Now();
  if (lastPlayDay == DayMarks::Today() && days.IsOfToday(Key("LastPlayDay"))) return;
  lastPlayDay = DayMarks::Today();
  days.Set(Key("LastPlayDay"), lastPlayDay);
  SetTotal(0);
}

// Stops counting and adds the time since BeginPlay to the play time. A second call adds nothing.
void PlayTimeLimit::PausePlay() {
  if (inRest) return;
  SetTotal(static_cast<int>(Played()));
  beginTime.reset();
}

void PlayTimeLimit::CheckPlayTime() {
  if (inRest && IsRestOver()) {
    if (IsHere()) ResetPlayTime();
    return;
  }
  const bool isDue = needRestTime != 0 && Played() > needRestTime * 60 && IsCounting();
  // If no break is due, nothing happens. During a break, its scene may be missing, because the application
  // was restarted or another scene was just being loaded; it is then opened again.
  if (inRest ? IsRestShown() : !isDue) return;
  if (!CheckCanRestScene()) return;
  CloseBoxes(profile.app);
  // Closing a download's message box can take the child back to another sub-app. The break then doesn't
  // begin.
  if (!IsHere()) return;
  if (!inRest) BeginRest();
  HideControls();
  Scenes::Load(profile.restScene);
}

bool PlayTimeLimit::IsHere() const {
  return LevelSceneHelper::appType == profile.app &&
         !Scenes::ActiveName().starts_with(ApplicationUtil::GetMainSceneName());
}
bool PlayTimeLimit::IsRestShown() const { return Scenes::ActiveName() == profile.restScene; }
bool PlayTimeLimit::MayInterruptScene() const {
  const auto isShown = [](std::string_view name) { return Scenes::ActiveName().starts_with(name); };
  return std::ranges::none_of(profile.undisturbed, isShown) && !Scenes::IsBusy() && !FindFirst<ForParents>();
}
bool PlayTimeLimit::CheckCanRestScene() const {
  return IsHere() && MayInterruptScene() && !GameManager::Instance().IsShowTransition;
}

void PlayTimeLimit::BeginRest() {
  SetTotal(0);
  beginTime.reset();
  beginRestTime = Clock::Unix();
  SetInRest(1);
  Preferences::Set(Key("BeginRestTime"), Clock::Text(beginRestTime));
  preSceneName = Scenes::ActiveName();
}

void PlayTimeLimit::HideControls() {
  GameManager::Instance().HideBtnBackNoStatus();
  BehaviourOf(profile.app).HideForRest();
}

void PlayTimeLimit::ResetPlayTime() {
  beginTime = Time::Now();
  SetInRest(0);
  SetTotal(0);
  std::string interrupted = std::exchange(preSceneName, {});
  // If a lesson was closing when the break began, its scenes are gone by now.
  if (!Scenes::Exists(interrupted)) interrupted.clear();
  if (IsRestShown()) ReturnTo(interrupted);
}

void PlayTimeLimit::ReturnTo(const std::string& scene) {
  if (scene.empty() || std::ranges::find(profile.homes, scene) != profile.homes.end())
    return openHomeAfterRest(profile.app);
  Scenes::Load(scene);
  if (GameManager::Instance().GetIsShowStatus()) GameManager::Instance().ShowBtnBack();
  BehaviourOf(profile.app).ShowAfterRest();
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
  const bool isOfToday = IsOfDay(text, DayMarks::Today()) && days.IsOfToday(DayKey());
  return isOfToday ? DataConverter::ToInt(text.substr(text.find('_') + 1)) : 0;
}
void ChineseStudyTimeService::RestLastCompleteTime() {
  const int learned = GetDayCompleteNum(), today = DayMarks::Today();
  if (learned == 0) ForgetDay();
  // At each login, the server tells how many characters the child has learned today. This number is too high
  // if the application keeps running past midnight, and too low if the child has missed one of the characters
  // in a test.
  const bool isNewDay = std::exchange(presentDay, today) != today;
  if (isNewDay || learned > UserDefaultKey::LearnTodayCount.Get())
    UserDefaultKey::LearnTodayCount.Set(learned);
}
void ChineseStudyTimeService::SetLastCompleteTime() {
  days.Set(DayKey(), fmt::format("{}_{}", DayMarks::Today(), GetDayCompleteNum() + 1));
}
void ChineseStudyTimeService::ForgetDay() { Preferences::Set(DayKey(), std::string()); }

std::string DayMarkingPlayTime::MarkKey(std::string_view which) const {
  return fmt::format("{}_{}{}", Key("LastCompleteDay"), which, LearnerOf(profile.app).id);
}
bool DayMarkingPlayTime::IsMarked(std::string_view which) const {
  const std::string mark = MarkKey(which);
  return Preferences::GetInt(mark) == DayMarks::Today() && days.IsOfToday(mark);
}
void DayMarkingPlayTime::SetLastCompleteTime() {
  days.Set(MarkKey(IsCompleteOnce() ? "Two_" : ""), DayMarks::Today());
}
void DayMarkingPlayTime::ForgetDay() {
  for (std::string_view which : {"", "Two_"}) Preferences::Remove(MarkKey(which));
}

}  // namespace sprout
