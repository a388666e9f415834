#pragma once
// Limits how long a child may play before it has to rest for five minutes; the parents choose the limit. Each
// sub-app counts its own time. A rest continues after the application was closed and opened again, and
// afterwards returns to the scene that it interrupted. It closes open dialogs, but waits while pages for
// parents are open (ForParents). A new day begins by the server's clock, so that all devices of a family
// agree.
#include <optional>
#include <string>

#include "engine/core/Bus.h"
#include "platform/Singleton.h"
#include "platform/SubApp.h"
#include "progress/play_time/DayMarks.h"
#include "ui/PlayTime.h"

namespace sprout {

// A rest never interrupts scenes whose names begin with one of these. Pinyin has a list of its own.
extern const std::span<const std::string_view> UndisturbedScenes;

struct PlayTimeProfile {
  AppType app;
  // Texts before and after preference keys like "UserDefaultKey_InRest".
  std::string_view keyPrefix, keySuffix;
  std::string_view limitChanged;  // event sent when the parents change the limit
  int usualLimit = 0;             // the limit in minutes until the parents choose one; 0 means unlimited
  bool forgivesExcess = false;    // counts from 0 if the stored play time is above the limit
  std::string_view restScene = "RestScene";
  std::span<const std::string_view> undisturbed = UndisturbedScenes;
  std::span<const std::string_view> homes;  // after a rest, these scenes are reopened with `OpenHome`
};

// Sets the limit to 30 minutes if the parents have not chosen one yet.
void SetFirstTimeLimit(AppType app);

// Counts the play time of one sub-app; the profile holds what differs between them.
class PlayTimeLimit : public PlayTime {
 public:
  explicit PlayTimeLimit(const PlayTimeProfile& profile);

  void BeginPlay() override;
  void PausePlay() override;
  // Runs once a second: starts or ends a rest, and reopens the rest scene if it is gone.
  void CheckPlayTime() override;
  virtual bool CheckCanRestScene() const;
  // Ends the rest (parents can do so early) and returns to the interrupted scene.
  void ResetPlayTime() override;
  void SetInRest(int isResting);
  virtual void UpdateRestSetting();  // called when the parents have changed the limit
  void OnDestroy() { limitChanges.Cancel(); }

 protected:
  virtual bool IsCounting() const { return true; }  // whether a rest may start now
  virtual bool IsHere() const;                      // whether the child is in this sub-app
  virtual void HideControls();
  // `scene` is empty if the application was restarted during the rest.
  virtual void ReturnTo(const std::string& scene);

  std::string Key(std::string_view name) const;
  double Played() const;
  void SetTotal(int seconds);
  bool MayDisturb() const;  // false while an undisturbed scene, a loading scene or a page for parents is open

  const PlayTimeProfile& profile;
  int totalPlayTime = 0;  // seconds played, without the time since beginTime
  // When counting began, by Time::RealNow, which ignores changes of the device's clock.
  std::optional<double> beginTime;
  bool inRest = false;
  std::string preSceneName;  // the scene that the rest has interrupted
  DayMarks days;

 private:
  int Limit() const;
  bool IsRestOver() const;
  bool IsRestShown() const;
  void BeginRest();

  int needRestTime = 0;  // minutes of play until a rest is due
  int lastPlayDay = 0;
  double beginRestTime = 0;  // start of the rest, in seconds since 1970
  Subscription limitChanges;
};

// Also stores the days on which the learner completed a first and a second level.
class DayMarkingPlayTime : public PlayTimeLimit {
 public:
  using PlayTimeLimit::PlayTimeLimit;
  void SetLastCompleteTime();
  void ForgetDay() override;
  bool IsCompleteOnce() const { return IsMarked(""); }
  bool IsCompleteTwo() const { return IsMarked("Two_"); }

 private:
  std::string MarkKey(std::string_view which) const;
  bool IsMarked(std::string_view which) const;
};

// Literacy's play time, which also counts the levels completed today.
class ChineseStudyTimeService : public PlayTimeLimit, public Singleton<ChineseStudyTimeService> {
 public:
  ChineseStudyTimeService();
  void SetLastCompleteTime();
  void ForgetDay() override;
  int GetDayCompleteNum() const;
  void RestLastCompleteTime();  // resets the number of levels when a new day has begun

 private:
  int presentDay = DayMarks::Today();
};
// Whether a text like "45_3" (three levels completed on the 45th day of the year) belongs to the given day.
bool IsOfDay(const std::string& dayAndNumber, int dayOfYear);

class EnglishStudyTimeService : public DayMarkingPlayTime, public Singleton<EnglishStudyTimeService> {
 public:
  EnglishStudyTimeService();
};

class MathStudyTimeService : public DayMarkingPlayTime, public Singleton<MathStudyTimeService> {
 public:
  MathStudyTimeService();
};

class KnowStudyTimeService : public DayMarkingPlayTime, public Singleton<KnowStudyTimeService> {
 public:
  KnowStudyTimeService();
};

}  // namespace sprout
