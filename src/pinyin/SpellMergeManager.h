#pragma once
// The pinyin application as the rest of the suite sees it: its bridge to the device, its part of a login, and
// the door into it. It also holds what pinyin's screens share: the coins of a lesson and the learner's
// profile.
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

  // At the start of the suite, once the agreement was accepted.
  void SpellGmInit();
  void GenAndroidObject();  // asks whether the device serves pinyin by a bridge of its own
  void StartBegin();

  void Init();                          // tells the device and the folders about pinyin
  void SpellInit();                     // enters pinyin without a login
  void SetPlaySpell(std::string type);  // "1" when pinyin is entered, "0" when it is left
  std::string PlayType = "0";

  void LoginSwitch(std::shared_ptr<SubAppEntry> entry);  // enters pinyin; the play clock starts on success

  void LoginOut();       // of all sub-apps
  void ForgetLearner();  // what is kept here of the one who leaves

  // The profile. Its CountyId is "1" while the bonus for the first lesson is due.
  void GetUserExtraInfo(int curProgressCount, const std::string& userId);
  void CheckUserExtraInfo(const std::string& userId) { GetUserExtraInfo(progressSize, userId); }
  bool TakeFirstLessonBonus();  // true once for each learner
  void UpdateUserExtraInfo(const UserDetailInfo& userDetailInfo);
  UserExtraInfo mUserExtraInfo;  // without details, and so without a CountyId, until they have come

  // The running lesson.
  void AddSkipVideo(std::string name) { skipVideoList.push_back(std::move(name)); }
  void AddGoldCoin(int num) { CurrGetGoldNum += num; }
  static Task LoadAssembly();    // its script; the bus tells how that has ended
  void StatisticsCourseClick();  // tells the app centre of one lesson a day
  std::vector<std::string> skipVideoList;
  int CurrGetGoldNum = 0;
  enum LearnStatus { NoLessonYet = 0, LessonFinished = 2 };
  LearnStatus mLearnStatus = NoLessonYet;
  bool HasGetGoldNumber = false;  // a cup was just given, so the map opens no lesson by itself

  // Coins go through the ledger that all sub-apps share.
  void UpdateGoldNumber(std::string type, int goldNum, int levelId);
  void SyncCheckGold(GoldCallback callbackGold = {});  // sends what waits; not ok when nothing does
  int CetGoldCoin();                                   // of the lesson that was just finished; only once
  int CalculateGoldCoin() { return CetGoldCoin(); }
  void ClearFishTankPrefs();

  void LoadFreeLessonScene();

  // Calls a method of the bridge, or of the device when it has none.
  Value Call(std::string_view method, std::span<const Value> arguments = {}) const;
  // The answer of the bridge alone; none without one.
  Value CallBridge(std::string_view method, std::span<const Value> arguments = {}) const;

  bool IsSpellGmInit = false;

 private:
  void Login(std::shared_ptr<SubAppEntry> entry);
  void UserLogin(const SpellLogin& spellLogin, const std::string& userInfo);

  bool openUse = false;
  int progressSize = 0;  // lessons that the learner had begun at the login
};

}  // namespace sprout
