#pragma once
// Parents choose how long a child may play before it has to rest for five minutes. Each application counts
// for itself; a rest goes on when the program was left meanwhile, and leads back to the scene that it
// interrupted.
#include <optional>
#include <string>

#include "engine/core/Clock.h"
#include "platform/Singleton.h"
#include "platform/SubApp.h"
#include "ui/PlayTime.h"

namespace sprout {

struct PlayTimeProfile {
  AppType app;
  int usualLimit = 0;  // minutes, until the parents choose; 0 is without limit
  std::string_view restScene = "RestScene";
  std::span<const std::string_view> undisturbed;  // beginnings of the names of scenes that no rest interrupts
  std::span<const std::string_view> homes;        // the same of scenes to which a rest leads by `OpenHome`
};

class PlayTimeLimit : public PlayTime {
 public:
  explicit PlayTimeLimit(const PlayTimeProfile& profile);

  void BeginPlay() override;
  void PausePlay() override;
  void CheckPlayTime() override;  // once a second: begins or ends a rest
  bool CheckCanRestScene() const;
  void ResetPlayTime() override;  // ends the rest, also when parents do so early
  void SetInRest(int isResting);
  void UpdateRestSetting();  // after the parents have changed it; the time counts anew

 protected:
  const PlayTimeProfile& profile;

 private:
  template <class T>
  PreferenceKey<T> Key(PreferenceKey<T> chinese) const {
    return SubApps::Of(profile.app).Key(chinese);
  }
  int Limit() const;  // minutes
  double Played() const;
  void SetTotal(int seconds);
  bool IsRestOver() const;
  void BeginRest();

  int needRestTime = 0;             // the limit by which was counted so far
  int totalPlayTime = 0;            // seconds, without the interval that runs
  std::optional<double> beginTime;  // of that interval; like all times here, seconds since 1970
  int lastPlayDay = 0;
  bool inRest = false, catchUpRest = false;  // the second: the rest of the last time still has to be shown
  double beginRestTime = 0;
  std::string preSceneName;  // what the rest has interrupted
};

// How many levels were done today.
class ChineseStudyTimeService : public PlayTimeLimit, public Singleton<ChineseStudyTimeService> {
 public:
  ChineseStudyTimeService();
  void SetLastCompleteTime();
  int GetDayCompleteNum() const;
  void RestLastCompleteTime();  // drops the number of another day

 private:
  int presentDay = Clock::DayOfYear();
};
// "45_3": on the 45th day of the year three levels were done. On another day it counts as nothing.
bool IsOfDay(const std::string& dayAndNumber, int dayOfYear);

// English and pinyin only ask whether there was one.
class EnglishStudyTimeService : public PlayTimeLimit, public Singleton<EnglishStudyTimeService> {
 public:
  EnglishStudyTimeService();
  void SetLastCompleteTime();
  bool IsCompleteOnce() const;
};
class StudyTimeServiceSpell : public PlayTimeLimit, public Singleton<StudyTimeServiceSpell> {
 public:
  StudyTimeServiceSpell();
  void SetLastCompleteTime();
  bool IsCompleteOnce() const;
};

}  // namespace sprout
