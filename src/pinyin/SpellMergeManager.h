#pragma once
// Connects the pinyin sub-app with the rest of the application: its calls to the device, its login, and how
// it is opened. Also holds data that its screens share, such as a lesson's coins and the learner's profile.
#include <functional>
#include <memory>
#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "accounts/AccountRecords.h"
#include "engine/core/Event.h"
#include "engine/core/Task.h"
#include "engine/core/Value.h"

namespace sprout {

class SpellLogin;
class SubAppEntry;

class SpellMergeManager {
 public:
  using GoldCallback = std::function<void(bool isOk, int balance)>;

  static SpellMergeManager& getInstance();

  // Prepares the pinyin sub-app when the application starts, after the parents have accepted the user
  // agreement.
  void SpellGmInit();
  // Asks whether the device has a programming interface of its own for the pinyin sub-app.
  void GenAndroidObject();
  void StartBegin();

  // Prepares the pinyin sub-app: exchanges settings with the device, such as the shape of the screen, and
  // creates the sub-app's folders.
  void Init();
  void SpellInit();  // opens the pinyin sub-app without a login
  // `type` is "1" when the child enters the pinyin sub-app, and "0" when it leaves.
  void SetPlaySpell(std::string type);
  std::string PlayType = "0";

  // logs in to the pinyin sub-app and opens it; the play time starts when the login has succeeded
  void LoginSwitch(std::shared_ptr<SubAppEntry> entry);

  void LoginOut();       // logs the learner out of all sub-apps
  void ForgetLearner();  // deletes the data in memory about the learner who logs out

  // Fetches the learner's profile. Its field CountyId is used as a flag: "1" means that the learner hasn't
  // received the bonus for the first lesson yet.
  void GetUserExtraInfo(int curProgressCount, const std::string& userId);
  void CheckUserExtraInfo(const std::string& userId) { GetUserExtraInfo(progressSize, userId); }
  // Returns true if the learner gets the first lesson's bonus now; this happens only once.
  bool TakeFirstLessonBonus();
  void UpdateUserExtraInfo(const UserDetailInfo& userDetailInfo);
  // The learner's profile from the back end; empty until the back end has replied.
  UserExtraInfo mUserExtraInfo;

  // The members below describe the running pinyin lesson.
  void AddSkipVideo(std::string name) { skipVideoList.push_back(std::move(name)); }
  void AddGoldCoin(int num) { CurrGetGoldNum += num; }
  // Loads the lesson's script. A message on the message bus then tells whether this has succeeded.
  static Task LoadAssembly();
  // Tells the server once a day, for statistics, that a pinyin lesson was played.
  void StatisticsCourseClick();
  std::vector<std::string> skipVideoList;
  int CurrGetGoldNum = 0;
  enum LearnStatus { NoLessonYet = 0, LessonFinished = 2 };
  LearnStatus mLearnStatus = NoLessonYet;
  // True after the child has earned a trophy. The map of the lessons then doesn't open the panel of the last
  // lesson by itself.
  bool HasGetGoldNumber = false;

  // Coins are booked in the account of coins that all sub-apps share.
  void UpdateGoldNumber(std::string type, int goldNum, int levelId);
  // sends the coins that the back end doesn't know yet; fails if there are none
  void SyncCheckGold(GoldCallback callbackGold = {});
  int CetGoldCoin();  // returns the coins earned in the lesson that has just ended, and sets them to 0
  int CalculateGoldCoin() { return CetGoldCoin(); }
  void ClearFishTankPrefs();

  void LoadFreeLessonScene();

  // Calls a function of the device's programming interface for the pinyin sub-app. If there is no such
  // interface, calls the device's general function with this name.
  Value Call(std::string_view method, std::span<const Value> arguments = {}) const;
  // Calls a function of the device's programming interface for the pinyin sub-app; returns null if there is
  // no such interface.
  Value CallBridge(std::string_view method, std::span<const Value> arguments = {}) const;

  bool IsSpellGmInit = false;

 private:
  void Login(std::shared_ptr<SubAppEntry> entry);
  void UserLogin(const SpellLogin& spellLogin, const std::string& userInfo);

  bool openUse = false;
  int progressSize = 0;  // how many lessons the learner had begun when logging in
};

}  // namespace sprout
