#pragma once
// Parents choose how long a child may play before it has to rest for five minutes. Each sub-app counts
// for itself; a rest goes on when the application was left meanwhile, and leads back to the scene that it
// interrupted. It closes what stands open, but waits for parents (ForParents). A day is the server's, which
// all devices of a family share.
#include <optional>
#include <string>

#include "engine/core/Bus.h"
#include "platform/Singleton.h"
#include "platform/SubApp.h"
#include "progress/play_time/DayMarks.h"
#include "ui/PlayTime.h"

namespace sprout {

// Beginnings of the names of scenes that no rest interrupts, in all sub-apps but pinyin.
extern const std::span<const std::string_view> UndisturbedScenes;

struct PlayTimeProfile {
  AppType app;
  std::string_view keyPrefix, keySuffix;  // around "UserDefaultKey_InRest" and the like
  std::string_view limitChanged;          // the event that the parents' page sends
  int usualLimit = 0;                     // minutes, until the parents choose; 0 is without limit
  bool forgivesExcess = false;            // a total above the limit is dropped when the count begins
  std::string_view restScene = "RestScene";
  std::span<const std::string_view> undisturbed = UndisturbedScenes;
  std::span<const std::string_view> homes;  // scenes to which a rest leads back by `OpenHome`
};

// Where the parents have chosen no limit yet, the child may play for 30 minutes.
void SetFirstTimeLimit(AppType app);

// A sub-app's service is this class with a profile.
class PlayTimeLimit : public PlayTime {
 public:
  explicit PlayTimeLimit(const PlayTimeProfile& profile);

  void BeginPlay() override;
  void PausePlay() override;
  void CheckPlayTime() override;  // once a second: begins or ends a rest, and shows it again if it is gone
  virtual bool CheckCanRestScene() const;
  void ResetPlayTime() override;  // ends the rest, also when parents do so early; leads back from its scene
  void SetInRest(int isResting);
  virtual void UpdateRestSetting();  // after the parents have changed the limit
  void OnDestroy() { limitChanges.Cancel(); }

 protected:
  virtual bool IsCounting() const { return true; }  // a rest may begin
  virtual bool IsHere() const;                      // the child is in this sub-app
  virtual void HideControls();
  virtual void ReturnTo(const std::string& scene);  // empty when the rest began before a restart

  std::string Key(std::string_view name) const;
  double Played() const;
  void SetTotal(int seconds);
  bool MayDisturb() const;  // neither this scene, nor one on its way, nor parents

  const PlayTimeProfile& profile;
  int totalPlayTime = 0;            // seconds, without the interval that runs
  std::optional<double> beginTime;  // of that interval, by Time::RealNow: the clock may be set meanwhile
  bool inRest = false;
  std::string preSceneName;  // what the rest has interrupted
  DayMarks days;

 private:
  int Limit() const;
  bool IsRestOver() const;
  bool IsRestShown() const;
  void BeginRest();

  int needRestTime = 0;  // the limit in minutes
  int lastPlayDay = 0;
  double beginRestTime = 0;  // seconds since 1970
  Subscription limitChanges;
};

// Also marks the day on which the learner has completed a first and a second level.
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

// How many levels were done today.
class ChineseStudyTimeService : public PlayTimeLimit, public Singleton<ChineseStudyTimeService> {
 public:
  ChineseStudyTimeService();
  void SetLastCompleteTime();
  void ForgetDay() override;
  int GetDayCompleteNum() const;
  void RestLastCompleteTime();  // drops the number of another day

 private:
  int presentDay = DayMarks::Today();
};
// "45_3": on the 45th day of the year three levels were done. On another day it counts as nothing.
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
