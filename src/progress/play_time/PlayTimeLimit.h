#pragma once
// Limits how long a child may play in each sub-app before a break of five minutes, after which it returns to
// the interrupted scene. Parents choose the limit. A break goes on even if the application is closed and
// opened again.
#include <optional>
#include <string>

#include "engine/core/Bus.h"
#include "platform/Singleton.h"
#include "platform/SubApp.h"
#include "progress/play_time/DayMarks.h"
#include "ui/PlayTime.h"

namespace sprout {

// The beginnings of the names of all scenes that a break never interrupts. The pinyin sub-app has a list of
// its own.
extern const std::span<const std::string_view> UndisturbedScenes;

struct PlayTimeProfile {
  AppType app;
  // What stands before and after the name in a preference key, such as "UserDefaultKey_" in
  // "UserDefaultKey_InRest".
  std::string_view keyPrefix, keySuffix;
  std::string_view limitChanged;  // name of the event that is sent when parents change the limit
  // The limit in minutes as long as parents haven't chosen one; 0 means that there is none.
  int usualLimit = 0;
  // Whether the play time starts again at 0 if it is already above the limit when the child begins to play.
  bool forgivesExcess = false;
  std::string_view restScene = "RestScene";
  std::span<const std::string_view> undisturbed = UndisturbedScenes;
  // Names of the home screens' scenes. If a break has interrupted one of them, `openHomeAfterRest` opens the
  // home screen again.
  std::span<const std::string_view> homes;
};

// Opens the home screen of the sub-app in use. src/navigation sets it in its Install().
inline void (*openHomeAfterRest)(AppType app) = nullptr;

// Sets the limit for the play time to 30 minutes, unless parents have already chosen one.
void SetFirstTimeLimit(AppType app);

// Counts the play time of one sub-app and starts and ends the breaks. `PlayTimeProfile` says how the sub-apps
// differ.
class PlayTimeLimit : public PlayTime {
 public:
  explicit PlayTimeLimit(const PlayTimeProfile& profile);

  void BeginPlay() override;
  void PausePlay() override;
  // Called once a second. Starts a break when it is due, ends it after five minutes, and opens the break's
  // scene again if it is missing.
  void CheckPlayTime() override;
  virtual bool CheckCanRestScene() const;
  // Ends the break, also before its time if parents wish so, and returns to the scene that was interrupted.
  void ResetPlayTime() override;
  void SetInRest(int isResting);
  virtual void UpdateRestSetting();  // called when parents have changed the limit
  void OnDestroy() { limitChanges.Cancel(); }

 protected:
  virtual bool IsCounting() const { return true; }  // if false, no break begins
  virtual bool IsHere() const;                      // whether the child is playing in this sub-app
  virtual void HideControls();
  // Returns to the interrupted scene after a break. `scene` is empty if the application was restarted during
  // the break.
  virtual void ReturnTo(const std::string& scene);

  std::string Key(std::string_view name) const;
  double Played() const;
  void SetTotal(int seconds);
  // Whether a break may interrupt the current scene. It may not if that is a loading scene, a page for
  // parents or one of `undisturbed`.
  bool MayInterruptScene() const;

  const PlayTimeProfile& profile;
  int totalPlayTime = 0;  // seconds that the child has played until `beginTime`
  // When the child began to play, in game time, because pauses don't count. Empty while the child doesn't
  // play.
  std::optional<double> beginTime;
  bool inRest = false;
  std::string preSceneName;  // name of the scene that the break has interrupted
  DayMarks days;

 private:
  int Limit() const;
  bool IsRestOver() const;
  bool IsRestShown() const;
  void BeginRest();

  int needRestTime = 0;  // minutes that the child may play before a break
  int lastPlayDay = 0;
  double beginRestTime = 0;  // when the break began, in seconds since 1970
  Subscription limitChanges;
};

// A play time limit that also remembers whether the learner has completed one or two new levels today,
// because parents can limit their number.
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

// The play time limit of the literacy sub-app. It also counts how many levels the child has completed today.
class ChineseStudyTimeService : public PlayTimeLimit, public Singleton<ChineseStudyTimeService> {
 public:
  ChineseStudyTimeService();
  void SetLastCompleteTime();
  void ForgetDay() override;
  int GetDayCompleteNum() const;
  // Sets the number of completed levels to 0 if a new day has begun, and corrects the number of characters
  // learned today.
  void RestLastCompleteTime();

 private:
  int presentDay = DayMarks::Today();
};
// Whether a stored text belongs to the given day of the year. For example, "45_3" means that three levels
// were completed on the 45th day.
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
