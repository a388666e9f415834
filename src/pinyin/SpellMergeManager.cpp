/*
 * Prepares the pinyin sub-app, chooses how the learner is logged in, and looks after the coins and
 * the bonus for the first lesson. GenAndroidObject has to run before anything that uses
 * CallBridge, because it finds out whether those calls reach the device at all. Replies from the
 * back end arrive later, when another learner may be logged in, so the profile code compares the
 * user id before it uses them. The bonus is tracked both in the profile and in a preference, which
 * lets a lost update be sent again.
 */
#include "pinyin/SpellMergeManager.h"

#include "accounts/ExpiredLogin.h"
#include "accounts/KnownLogin.h"
#include "accounts/Membership.h"
#include "engine/device/HostDevice.h"
#include "engine/files/Digest.h"
#include "engine/files/Files.h"
#include "lessons/script/AppDomainBll.h"
#include "navigation/loading/PackageSceneHelper.h"
#include "net/ApiClient.h"
#include "net/Assist.h"
#include "pinyin/lessons/LevelManager.h"
#include "pinyin/lessons/LevelResListServiceSpell.h"
#include "pinyin/login/SpellLogin.h"
#include "pinyin/play_time/StudyTimeServiceSpell.h"
#include "pinyin/ui/GameManagerSpell.h"
#include "platform/AndroidHelper.h"
#include "platform/AppConst.h"
#include "platform/Channels.h"
#include "platform/DataConverter.h"
#include "platform/PathHelper.h"
#include "platform/PreferenceKeys.h"
#include "progress/rewards/GoldService.h"
#include "resources/FileUtil.h"

namespace sprout {
namespace {

// Stores that the bonus for the first lesson was given on this device, even if the back end doesn't know it
// yet.
std::string BonusKey() { return "UserDefault_FirstLessonBonus_Spell_" + MembershipPinYin.UserId(); }

// Counts the click for the phone number if the learner has one, otherwise for the device as a
// guest. The account is escaped because it becomes part of the URL's query.
void CourseClickRequest(std::function<void(ApiStringValueInfo)> callback) {
  const std::string mobile = MembershipPinYin.Mobile();
  const std::string account = mobile.empty() ? ApplicationUtilSpell::GetDeviceUniqueIdentifier() : mobile;
  CenterkService().CallAPI(
      AppConst::CommonHost + fmt::format("/stats/course-click/add?account={}&account_type={}&from_app=pinyin",
                                         EscapeUrl(account), mobile.empty() ? "guest" : "mobile"),
      Typed(std::move(callback)));
}

}  // namespace

SpellMergeManager& SpellMergeManager::getInstance() {
  // The lambda runs once, at the first call, so the settings are requested at most once here. The
  // object is never deleted.
  static auto* instance = [] {
    if (!AndroidHelper::IsSpellApp()) AssistServiceSpell::GetSetting();
    return new SpellMergeManager;
  }();
  return *instance;
}

void SpellMergeManager::SpellGmInit() {
  GenAndroidObject();
  StartBegin();
  IsSpellGmInit = true;
}

void SpellMergeManager::GenAndroidObject() {
  HostDevice& device = HostDevice::Get();
  // On other platforms the device isn't asked and `openUse` becomes false; CallBridge then returns
  // an empty value without calling anything.
  openUse = device.IsAndroid() && DataConverter::ToBool(device.Call("isOpenUse"));
}

void SpellMergeManager::StartBegin() {
  CallBridge("setCommonPath", std::array{Value(Folders::Data())});
  CallBridge("CopyOpeningVideo");
}

void SpellMergeManager::Init() {
  if (HostDevice::Get().IsAndroid()) {
    AndroidHelper::checkIsPad();
    AndroidHelper::SetChannelInfo();
    // The pinyin app itself keeps its own setting for background downloads; elsewhere the device's
    // value replaces the stored one.
    if (!AndroidHelper::IsSpellApp())
      AppConstSpell::UserDefault_Background_Download.Set(
          DataConverter::ToInt(CallBridge("getBackDownloadValue")));
  }
  PathHelperSpell::InitPath();
}

void SpellMergeManager::SpellInit() {
  UserDefaultKey::NeedShowFreeClass.Set(0);
  Init();
  SetPlaySpell("1");
}

void SpellMergeManager::SetPlaySpell(std::string type) {
  const Channel& channel = PinyinChannel();
  HostDevice::TellAndroid("setPlaySpell", {type, std::to_string(channel.id), channel.tag});
  auto& playTime = StudyTimeServiceSpell::getInstance();
  // Any type other than "1" pauses the play time.
  if (type == "1") playTime.BeginPlay();
  else playTime.PausePlay(false);
  // Moved only now because `type` is still needed above. The next line must read PlayType, since
  // `type` no longer holds the text.
  PlayType = std::move(type);
  StudyTimeServiceSpell::isPlaySpell = PlayType == "1";
}

Value SpellMergeManager::Call(std::string_view method, std::span<const Value> arguments) const {
  return HostDevice::Get().Call(method, arguments);
}
Value SpellMergeManager::CallBridge(std::string_view method, std::span<const Value> arguments) const {
  return openUse ? HostDevice::Get().Call(method, arguments) : Value();
}

void SpellMergeManager::LoginSwitch(std::shared_ptr<SubAppEntry> entry) {
  UserDefaultKey::NeedShowFreeClass.Set(0);
  // Init and Login both use CallBridge, so `openUse` must be known first. The flag isn't set here:
  // without SpellGmInit, this step and StartBegin are repeated at each call.
  if (!IsSpellGmInit) GenAndroidObject();
  Init();
  Login(std::move(entry));
  if (!IsSpellGmInit) StartBegin();
}

// The first login that applies wins: partner, then phone number, then the device's test user, and
// a guest login if there is none. `entry` must not be null.
void SpellMergeManager::Login(std::shared_ptr<SubAppEntry> entry) {
  const SpellLogin login(entry);
  if (HasPartnerLogin()) return login.LoginByPartner();
  if (!entry->mobile.empty()) return login.LoginByPhoneNum(entry->mobile);
  UserLogin(login, DataConverter::ToString(CallBridge("getTestUserInfo")));
}

// Logs in the test user that the device names in `userInfo`, in the form "id$token". If there is none, logs
// in as a guest.
void SpellMergeManager::UserLogin(const SpellLogin& spellLogin, const std::string& userInfo) {
  const size_t mark = userInfo.find('$');
  if (mark == userInfo.npos) return spellLogin.GuestLogin();
  const std::string userId = userInfo.substr(0, mark);
  // The token ends at a second '$' or at the end of the text. In "12$ab$x" the marks are at 2 and
  // 5, so the length is 5 - 2 - 1 = 2 and the token is "ab". For "12$ab" the search gives npos;
  // the length is then huge, and substr cuts it to what is left.
  const std::string token = userInfo.substr(mark + 1, userInfo.find('$', mark + 1) - mark - 1);
  AppConstSpell::UserDefault_UserId.Set(userId);
  AppConstSpell::UserDefault_UserToken.Set(token);
  spellLogin.LoginVerifyToken(userId, token);
}

void SpellMergeManager::LoginOut() {
  // Fetched before the logout, which destroys the user interface, because GoBack is still called
  // on it afterwards.
  GameManagerSpell* ui = GameManagerSpell::Instance();
  ApplicationUtil::LoginOutAll();
  // `ui` was already destroyed by the logout, but the object stays valid until the end of the frame.
  if (ui) ui->GoBack(true);
}

void SpellMergeManager::ForgetLearner() {
  mUserExtraInfo = {};
  skipVideoList.clear();
  progressSize = CurrGetGoldNum = 0;
  HasGetGoldNumber = false;
}

void SpellMergeManager::GetUserExtraInfo(int curProgressCount, const std::string& userId) {
  mUserExtraInfo = {};
  // The number of begun lessons is set now, before the back end replies, because the map of the lessons
  // already needs it.
  progressSize = curProgressCount;
  UserDalSpell().GetUserInfo(userId, [this, curProgressCount, userId](ApiModelInfo<UserDetailInfo> profile) {
    // Drops the reply if another learner has logged in since the request.
    if (userId != MembershipPinYin.UserId()) return;
    mUserExtraInfo = {curProgressCount, profile ? profile.Data : UserDetailInfo()};
    UserDetailInfo& details = mUserExtraInfo.userDetailInfo;
    // "1" together with the stored key means that the bonus was given here but the back end missed
    // it, so "2" is sent again. "0" without begun lessons marks a new learner, who becomes
    // entitled with "1"; with three begun lessons, "0" stays and nothing is sent.
    if (details.CountyId == "1" && Preferences::Has(BonusKey())) details.CountyId = "2";
    else if (details.CountyId == "0" && curProgressCount == 0) details.CountyId = "1";
    else return;
    UpdateUserExtraInfo(details);
  });
}

bool SpellMergeManager::TakeFirstLessonBonus() {
  UserDetailInfo& details = mUserExtraInfo.userDetailInfo;
  if (details.CountyId != "1") return false;
  // Changed in memory at once, so that a second call returns false without waiting for the back
  // end. The preference does the same after a restart.
  details.CountyId = "2";
  Preferences::Set(BonusKey(), 1);
  // The coins are saved before the back end marks the first lesson's bonus as used, so a crash in between
  // costs the child no coins.
  FileUtil::AfterSaving([this, details, userId = MembershipPinYin.UserId()] {
    // `details` is a copy, so later changes to the profile don't affect it. If the learner has
    // changed by now, nothing is sent; the stored key lets GetUserExtraInfo catch up at a later
    // login.
    if (userId == MembershipPinYin.UserId()) UpdateUserExtraInfo(details);
  });
  return true;
}

// Sends only the bonus for the first lesson and not the whole profile, because parents may have changed the
// rest on another device.
void SpellMergeManager::UpdateUserExtraInfo(const UserDetailInfo& userDetailInfo) {
  NetworkServiceSpell().PostAPI(
      AppConstSpell::ApiHost + "v1/user/update-profile?user_id=" + EscapeUrl(userDetailInfo.UserId),
      {{"district_id", userDetailInfo.CountyId}});
}

Task SpellMergeManager::LoadAssembly() {
  // Reads the level at the time of the call, so LevelManager must already hold the lesson to load.
  const int levelId = LevelManager::getInstance().LevelId;
  return AppDomainBll::getInstance().LoadAssembly(
      LevelResListServiceSpell::getInstance().GetLevelDllPath(levelId, LevelResTypeSpell::Game));
}

void SpellMergeManager::StatisticsCourseClick() {
  constexpr int64_t Day = 24 * 60 * 60;
  const std::string key =
      std::string(AppConstSpell::UserDefault_Time_Course_Click.name) + MembershipPinYin.UserId();
  const int64_t now = ApplicationUtil::ServerTime();
  // Compares whole days and not a span of 24 hours: the seconds 172799 and 172800 give days 1 and
  // 2, so the second click is sent although it comes one second later.
  if (DataConverter::ToInt64(Preferences::GetText(key, "")) / Day == now / Day) return;
  CourseClickRequest([key, now](const ApiStringValueInfo& answer) {
    // The time is stored only after the server has confirmed the click, so a failed request is
    // tried again at the next call.
    if (answer && answer.Data == "1") Preferences::Set(key, std::to_string(now));
  });
}

void SpellMergeManager::UpdateGoldNumber(std::string type, int goldNum, int levelId) {
  // An amount of 0 or less isn't recorded, but coins recorded earlier are still sent below.
  if (goldNum > 0) GoldService::getInstance().AddRecord(std::move(type), goldNum, levelId);
  SyncCheckGold();
}

void SpellMergeManager::SyncCheckGold(GoldCallback callbackGold) {
  // A negative balance stands for failure: -1 becomes (false, 0), while a balance of 0 becomes
  // (true, 0).
  auto answer = [callbackGold = std::move(callbackGold)](int balance, const std::string&) {
    if (callbackGold) callbackGold(balance >= 0, std::max(balance, 0));
  };
  GoldService& ledger = GoldService::getInstance();
  // With nothing to send, the callback runs before SyncCheckGold returns, so callers must be ready
  // for that.
  if (ledger.GetList().empty()) answer(-1, {});
  else ledger.UpdateToClound(answer);
}

// The result comes from the preferences, not from CurrGetGoldNum, and must be read before they are
// cleared. With the flag at 1 and 30 coins stored, the first call returns 30 and the next one 0.
int SpellMergeManager::CetGoldCoin() {
  const bool isDue = UserDefaultKeySpell::Has_Complete_Level_Pass.Get() == 1;
  const int gold = isDue ? UserDefaultKeySpell::LevelGold_Gold.Get() : 0;
  CurrGetGoldNum = 0;
  skipVideoList.clear();
  ClearFishTankPrefs();
  return gold;
}

void SpellMergeManager::ClearFishTankPrefs() {
  UserDefaultKeySpell::Has_Complete_Level_Pass.Set(0);
  UserDefaultKeySpell::LevelGold_Gold.Set(0);
}

void SpellMergeManager::LoadFreeLessonScene() { PackageSceneHelper::LoadSceneNew("FreeClassScene"); }

}  // namespace sprout
