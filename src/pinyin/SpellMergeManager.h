#pragma once
// Pinyin as the rest of the application sees it: its calls to the device, its login, and how it is entered.
// Also holds what pinyin's screens share, such as a lesson's coins and the learner's profile.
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

  // Prepares pinyin when the application starts, after the parents have accepted the user agreement.
  void SpellGmInit();
  void GenAndroidObject();  // asks whether the device has an interface only for pinyin
  void StartBegin();

  void Init();                          // registers pinyin with the device and creates its folders
  void SpellInit();                     // enters pinyin without a login
  void SetPlaySpell(std::string type);  // "1" when pinyin is entered, "0" when it is left
  std::string PlayType = "0";

  // enters pinyin; the play time starts when that has succeeded
  void LoginSwitch(std::shared_ptr<SubAppEntry> entry);

  void LoginOut();       // logs out of all sub-apps
  void ForgetLearner();  // drops the data of the learner who logs out

  // The learner's profile. Its CountyId is "1" until the bonus for the first lesson has been given.
  void GetUserExtraInfo(int curProgressCount, const std::string& userId);
  void CheckUserExtraInfo(const std::string& userId) { GetUserExtraInfo(progressSize, userId); }
  bool TakeFirstLessonBonus();  // returns true only once for each learner
  void UpdateUserExtraInfo(const UserDetailInfo& userDetailInfo);
  UserExtraInfo mUserExtraInfo;  // has no details, and so no CountyId, until the back end replies

  // The running pinyin lesson.
  void AddSkipVideo(std::string name) { skipVideoList.push_back(std::move(name)); }
  void AddGoldCoin(int num) { CurrGetGoldNum += num; }
  static Task LoadAssembly();    // loads the lesson's script; an event on the bus reports the result
  void StatisticsCourseClick();  // reports a played lesson to the app centre, once a day
  std::vector<std::string> skipVideoList;
  int CurrGetGoldNum = 0;
  enum LearnStatus { NoLessonYet = 0, LessonFinished = 2 };
  LearnStatus mLearnStatus = NoLessonYet;
  bool HasGetGoldNumber = false;  // a cup was just given, so the map doesn't open a lesson by itself

  // Coins are booked in the ledger that all sub-apps share.
  void UpdateGoldNumber(std::string type, int goldNum, int levelId);
  // sends the coins that were not sent yet; fails if there are none
  void SyncCheckGold(GoldCallback callbackGold = {});
  int CetGoldCoin();  // returns the coins of the lesson that has just ended, only once
  int CalculateGoldCoin() { return CetGoldCoin(); }
  void ClearFishTankPrefs();

  void LoadFreeLessonScene();

  // Calls a method of the device's interface for pinyin, or of the device itself if it has no such
  // interface.
  Value Call(std::string_view method, std::span<const Value> arguments = {}) const;
  // Calls a method of the device's interface for pinyin; returns null if there is none.
  Value CallBridge(std::string_view method, std::span<const Value> arguments = {}) const;

  bool IsSpellGmInit = false;

 private:
  void Login(std::shared_ptr<SubAppEntry> entry);
  void UserLogin(const SpellLogin& spellLogin, const std::string& userInfo);

  bool openUse = false;
  int progressSize = 0;  // how many lessons the learner had begun at the login
};

}  // namespace sprout
