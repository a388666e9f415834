#include "Accounts.h"

#include <ctime>

#include "Catalogue.h"
#include "Limits.h"
#include "PhoneCodes.h"
#include "Progress.h"
#include "RateLimit.h"
#include "Store.h"
#include "engine/core/Json.h"
#include "engine/draw/PictureFile.h"
#include "engine/files/Files.h"

namespace sprout::server {
namespace {

constexpr std::string_view Profile = "profile";
constexpr int64_t ClocksDiffer = 2;    // the seconds by which a client's clock may be slow
constexpr size_t LongestField = 1024;  // the greatest length of a profile field, in bytes
constexpr std::string_view Providers[] = {"qq",     "wechat",  "huawei",    "oppo",
                                          "xiaomi", "kestrom", "corbalent", "fenwistor"};

constexpr const char* LoginHasEnded =
    "这台设备上的登录已失效：账号已注销，换到了别的设备上，或者换了服务器。请用短信验证码重新登录，"
    "手机号要是在这个服务器上用过的。";

constexpr std::string_view BuiltInPortraits[] = {"0", "1", "2", "3", "4", "5", "6", "7", "8", "9", "10"};

// All fields of a learner's profile with their initial values, in the order in which the server sends them.
const Record& EmptyProfile() {
  static const Record empty = *ParseJson(R"({"nickname":"","avatar":"1","avatar_type":"system","new_avatar":0,
      "gender":0,"age":0,"birthday":"","credit":0,"first_login":0,"en_nickname":"","nickname_audio":"",
      "real_verify":0,"login_medal":0,"word_progress":0,"word_progress_temp":0,"post_name":"","post_mobile":"",
      "post_address":"","hobby":"","province_id":"","province":"","city_id":"","city":"","district_id":"0",
      "district":"","nursery_name":"","parent_mobile":"","parent_address":"","reset_count":3})")
                                   ->AsRecord();
  return empty;
}

constexpr std::string_view Editable[] = {
    "nickname",    "avatar",    "new_avatar",  "avatar_type",  "gender",        "age",
    "birthday",    "post_name", "post_mobile", "post_address", "en_nickname",   "hobby",
    "province_id", "city_id",   "district_id", "nursery_name", "parent_mobile", "parent_address"};

// These fields of a learner's profile are the same in all sub-apps, except that the English sub-app has a
// nickname of its own. Earlier versions of the server stored them for each sub-app. Such old values are used
// until parents change them.
constexpr std::string_view PerBackEnd[] = {"nickname", "avatar", "avatar_type"};

std::string OwnField(std::string_view folder, std::string_view name) {
  return fmt::format("{} at {}", name, folder);
}

// Returns the form in which a profile picture is stored: the number of a built-in picture, or the path of a
// small file on this server. `address` is what the client has sent. Addresses of other servers give an empty
// text, because the devices of other children load the profile picture, too.
std::string PortraitAt(Call& call, const std::string& address) {
  constexpr std::string_view Files = "/files/";
  if (std::ranges::count(BuiltInPortraits, address)) return address;
  const size_t at = address.find(Files);
  if (at == address.npos) return "";
  const int64_t size = FileSize(call.catalogue.PathOf(address.substr(at + Files.size())));
  return size < 0 || size > LargestPortrait ? "" : "~" + address.substr(at);
}

// The profile pictures that learners can choose in all sub-apps. Clients name some of them by number: two in
// the literacy sub-app, ten in the pinyin sub-app, one in the others. Profile pictures without a number are
// stored by their URL.
Value::List OfferedPortraits(Call& call) { return call.catalogue.Rows(Literacy, "v1/user/avatar-list"); }

std::string ForAll(Call& call, const std::string& portrait) {
  if (portrait.starts_with("~")) return portrait;
  const size_t number = call.Int("new_avatar") == 1 ? 2 : atoi(portrait.c_str());
  const Value::List offered = OfferedPortraits(call);
  return number < 2 || number > offered.size() ? portrait : PlainText(offered[number - 1]["image"]);
}

// Replaces the URL of a profile picture by its number, as the pinyin sub-app expects it.
void NumberPortrait(Call& call, Record& profile) {
  const Value::List offered = OfferedPortraits(call);
  const auto found =
      std::ranges::find(offered, profile["avatar"], [](const Value& row) { return row["image"]; });
  if (found == offered.end()) return;
  profile["avatar"] = std::to_string(found - offered.begin() + 1);
  profile["avatar_type"] = "system";
}

// Returns the account that guest logins on the device open in place of the guest's; 0 if there is none. It
// belongs to somebody who has logged in through a partner, without a phone number. Clients log in as guests
// at each start and for each other sub-app, and must find this account until the log-out.
int64_t PartnerInPlaceOfGuest(Call& call) {
  const int64_t account = call.store.AccountWith("partner:" + call.device);
  return call.store.KnowsDevice(account, call.device) ? account : 0;
}

// Returns the account that a guest login opens on the device; 0 if there is none or it has a phone number.
int64_t GuestWithoutNumber(Call& call) {
  for (const int64_t account : {PartnerInPlaceOfGuest(call), call.store.AccountWith("device:" + call.device)})
    if (account && call.store.MobileOf(account).empty()) return account;
  return 0;
}

// Returns the account that a guest login opens on the device; 0 if another account has logged in there since.
// When somebody logs in with a new phone number or through a partner for the first time, this account is
// used, so that the child's progress is kept. An earlier guest's progress may be another child's.
int64_t LatestGuest(Call& call) {
  const int64_t guest = GuestWithoutNumber(call);
  return guest == call.store.AccountWith("latest:" + call.device) ? guest : 0;
}

// Creates an account. Returns 0 if too many accounts were created from the caller's network address.
int64_t NewAccount(Call& call) {
  const RateLimit limit{call, "accounts from " + call.address, AccountsAtOnce, SecondsForAccount};
  if (!limit.HasRoom()) return 0;
  limit.Add();
  return call.store.NewAccount();
}
const Answer TooManyAccounts = Refuse(429, "新建的账号太多了，请稍后再试");

int64_t DevicesAllowed(Call& call, int64_t account) {
  if (call.store.MobileOf(account).empty()) return DevicesOfGuest;
  const Record settings = call.catalogue.Settings(call.backEnd);
  const Value* allowed = settings.Find("devices_allowed");
  return allowed ? IntOf(*allowed) : DevicesOfAccount;
}

// Returns true if the account is already in use on as many other devices as allowed.
bool HasTooManyDevices(Call& call, int64_t account) {
  return call.store.OtherDevices(account, call.device, time(nullptr) - DeviceInUseSeconds) >=
         DevicesAllowed(call, account);
}

// Makes room for a login on one more device: if the account is in use on too many, the device that hasn't
// used it for longest is logged out. Only logins with a code from a text message do this.
void MakePlace(Call& call, int64_t account) {
  if (DevicesAllowed(call, account) < 1) return;
  while (HasTooManyDevices(call, account))
    call.store.EndOldestLogin(account, call.device, time(nullptr) - DeviceInUseSeconds);
}

Answer LoggedIn(Call& call, int64_t account, bool isNew = false) {
  const std::string mobile = call.store.MobileOf(account);
  // If the login is refused, the device gets an invalid token. So it doesn't count as a device that uses the
  // account.
  const bool isRefused = HasTooManyDevices(call, account);
  Record data;
  data["user_id"] = UserId(call.backEnd, account);
  data["user_token"] = isRefused ? Store::NewToken() : call.store.TokenFor(account, call.device);
  data["guest"] = mobile.empty() ? 1 : 0;
  data["mobile"] = mobile;
  for (const auto& [name, value] : ProfileOf(call, account)) data[name] = value;
  data["too_many_device"] = isRefused ? 1 : 0;
  data["new_user"] = isNew ? 1 : 0;
  data["need_real_verify"] = 0;
  // Clients can't decrypt the reply to a login with a real name, so it isn't encrypted.
  return {.data = std::move(data), .plain = call.Has("id_card")};
}

// Checks the number of an identity card: 17 digits, and a check digit that is calculated from them.
bool IsIdentityNumber(std::string_view text) {
  if (text.size() != 18 || !std::all_of(text.begin(), text.end() - 1, isdigit)) return false;
  int sum = 0;
  for (int i = 0, weight; i < 17; ++i) {
    weight = 1;
    for (int k = 0; k < 17 - i; ++k) weight = weight * 2 % 11;
    sum += (text[i] - '0') * weight;
  }
  return toupper(text[17]) == "10X98765432"[sum % 11];
}

const Answer WrongName = Refuse(422, "姓名与身份证号码不一致");

// Refuses a login if its identity card number is invalid, or if the number is missing although the sub-app
// requires it.
std::optional<Answer> HoldBack(Call& call, int64_t account) {
  if (call.Has("id_card")) {
    if (call.Has("name") && IsIdentityNumber(call.Text("id_card"))) return {};
    return WrongName;
  }
  const bool asks = call.rules.askIdentity || IntOf(call.catalogue.Settings(call.backEnd)["ask_identity"]);
  if (!asks || !call.Has("real_verify_ver")) return {};
  if (account && ProfileOf(call, account)["real_verify"] == Value(1)) return {};
  return Answer{.data = Fields({{"real_verify", 0}, {"need_real_verify", 1}}), .plain = true};
}

// Returns the identity that an account has at a login provider, such as a social network. Empty if the
// provider is unknown or if the request has no identifier.
std::string ProviderIdentity(Call& call) {
  std::string type = call.Has("sns_type") ? call.Text("sns_type") : call.Text("type");
  // the pinyin sub-app's name for the login provider "corbalent"
  if (type == "kdv") type = "corbalent";
  if (!std::ranges::count(Providers, type)) return "";
  for (const char* field : {"openid", "unionid", "uid"})
    if (call.Has(field)) return fmt::format("provider:{}:{}", type, call.Text(field));
  return "";
}

Answer LoginAs(Call& call, const std::string& identity) {
  if (identity.empty() || identity.size() > LongestIdentity || call.device.empty())
    return Refuse(403, "登录凭证无效");
  int64_t account = call.store.AccountWith(identity);
  const bool isNew = !account;
  if (!account) {
    const int64_t latest = LatestGuest(call);
    account = latest && !call.store.HasProvider(latest) ? latest : NewAccount(call);
    if (!account) return TooManyAccounts;
  }
  call.store.Identify(account, identity);
  // From now on, guest logins on the device open this account: until the log-out if the device already has a
  // guest, otherwise for good.
  if (call.store.MobileOf(account).empty() && !HasTooManyDevices(call, account))
    call.store.Identify(account, (GuestWithoutNumber(call) ? "partner:" : "device:") + call.device);
  return LoggedIn(call, account, isNew);
}

}  // namespace

Record ProfileOf(Call& call, int64_t account) {
  Record profile = EmptyProfile();
  const Record stored = call.store.Find(account, Profile, 0);
  for (const auto& [name, value] : stored)
    if (profile.Find(name)) profile[name] = value;
  for (std::string_view name : PerBackEnd)
    if (const Value* own = stored.Find(OwnField(FolderOf(call.backEnd), name))) profile[name] = *own;
  if (PortraitAt(call, PlainText(*profile.Find("avatar"))).empty())
    for (const char* name : {"avatar", "avatar_type"}) profile[name] = *EmptyProfile().Find(name);
  if (call.backEnd == Pinyin) NumberPortrait(call, profile);
  // The learner gets a medal for coming back on another day.
  profile["login_medal"] = IsToday(call.store.Created(account)) ? 0 : 1;
  return profile;
}

void ChangeProfile(Call& call, int64_t account, const Record& changes) {
  Record profile = call.store.Find(account, Profile, 0);
  const std::string englishName = OwnField(FolderOf(English), "nickname");
  for (const auto& [name, value] : changes) {
    if (call.backEnd == English && name == "nickname") {
      profile[englishName] = value;
      continue;
    }
    profile[name] = value;
    for (const BackEndPlace& place : BackEndPlaces())
      if (const std::string own = OwnField(place.folder, name); own != englishName) profile.Remove(own);
  }
  call.store.Save(account, Profile, 0, profile);
}

Answer LoginAsGuest(Call& call) {
  if (call.device.empty()) return Refuse(400, "缺少设备编号");
  // A guest who is still logged in keeps the account, even if parents have bound a phone number to it
  // meanwhile.
  const int64_t own = call.Has("token") ? call.store.AccountWithToken(call.Text("token")) : call.account;
  const int64_t partner = PartnerInPlaceOfGuest(call);
  const bool isLoggedIn = own && own == (partner ? partner : call.store.AccountWith("device:" + call.device));
  const int64_t known = isLoggedIn ? own : GuestWithoutNumber(call);
  // Of all guests, only those of the pinyin sub-app can be asked for an identity card number.
  if (auto held = HoldBack(call, known)) return *held;
  const int64_t account = known ? known : NewAccount(call);
  if (!account) return TooManyAccounts;
  if (!known) call.store.Identify(account, "device:" + call.device);
  if (call.Has("id_card")) ChangeProfile(call, account, Fields({{"real_verify", 1}}));
  return LoggedIn(call, account, !known);
}

Answer LoginByMobile(Call& call) {
  const std::string mobile = call.Text("mobile");
  if (!IsMobile(mobile)) return Refuse(422, "手机号码格式错误");
  if (Answer checked = CheckCode(call); checked.code) return checked;
  int64_t account = call.store.AccountWith("mobile:" + mobile);
  // The client asks the parents before another account replaces the guest. Until they agree, the code from
  // the text message stays valid, and no other device is logged out to make room for this one.
  if (call.Has("keeps_guest") && account && account != call.account)
    return {.data = Fields({{"leaves_guest", 1}})};
  if (auto held = HoldBack(call, account)) return *held;
  const bool isNew = !account;
  if (!account) account = LatestGuest(call);
  if (!account) account = call.store.NewAccount();
  call.store.Identify(account, "mobile:" + mobile);
  if (const std::string identity = ProviderIdentity(call); !identity.empty())
    call.store.Identify(account, identity);
  if (call.Has("id_card")) ChangeProfile(call, account, Fields({{"real_verify", 1}}));
  ForgetCode(call);
  MakePlace(call, account);
  return LoggedIn(call, account, isNew);
}

// Logs in with a phone number but without a code from a text message. This works only on devices on which the
// account was used before.
Answer LoginByOtherApp(Call& call) {
  if (call.Has("token") && !call.Has("mobile")) return VerifyToken(call);
  const int64_t account = call.store.AccountWith("mobile:" + call.Text("mobile"));
  if (call.device.empty() || !call.store.KnowsDevice(account, call.device)) return Refuse(403, LoginHasEnded);
  return LoggedIn(call, account);
}

Answer LoginByProvider(Call& call) { return LoginAs(call, ProviderIdentity(call)); }

Answer LoginByCarrier(Call& call) {
  if (!call.Has("token")) return LoginAs(call, "");
  const std::string identity = "provider:carrier:" + call.Text("token");
  if (auto held = HoldBack(call, call.store.AccountWith(identity))) return *held;
  Answer login = LoginAs(call, identity);
  if (login.code || !call.Has("id_card")) return login;
  const int64_t account = call.store.AccountWith(identity);
  ChangeProfile(call, account, Fields({{"real_verify", 1}}));
  return LoggedIn(call, account, login.data["new_user"] == Value(1));
}

Answer LoginByApple(Call& call) {
  const bool isComplete = call.Has("user_token") && call.Has("token");
  return LoginAs(call, isComplete ? "provider:apple:" + call.Text("user_token") : "");
}

Answer VerifyToken(Call& call) {
  const int64_t account = call.store.AccountWithToken(call.Text("token"));
  if (!account || account != AccountOf(call.backEnd, call.Int("user_id"))) return Refuse(401, LoginHasEnded);
  return LoggedIn(call, account);
}

// Ends only the login that the request names. A device that logs in again keeps its token, so a log-out that
// arrives late must not end a login that is newer than the request.
Answer LogOut(Call& call) {
  if (!call.Has("user_id") || !call.Has("token")) return Refuse(422, "参数错误");
  const std::string token = call.Text("token");
  if (call.store.AccountWithToken(token) == AccountOf(call.backEnd, call.Int("user_id")))
    call.store.EndLogin(token, call.sentAt + ClocksDiffer);
  return {.data = "success"};
}

Answer BindMobile(Call& call) {
  if (Answer checked = CheckCode(call); checked.code) return checked;
  // The back end of the app centre, the screen on which the child chooses a sub-app, has no logins of its
  // own. Its requests identify only the device.
  const int64_t account = call.backEnd == Centre ? GuestWithoutNumber(call) : call.account;
  if (!account) return Refuse(401, "登录已失效");
  const std::string identity = "mobile:" + call.Text("mobile");
  const int64_t owner = call.store.AccountWith(identity);
  if (owner && owner != account) return Refuse(409, "该手机号已绑定其他账号", 540);
  call.store.DropNumber(account);
  call.store.Identify(account, identity);
  ForgetCode(call);
  if (call.backEnd != Pinyin) return {.data = true};
  return {.data =
              Fields({{"user", LoggedIn(call, account).data}, {"progress", ProgressRows(call, account)}})};
}

Answer VerifyRealName(Call& call) {
  if (!call.Has("name") || !IsIdentityNumber(call.Text("id_card"))) return WrongName;
  ChangeProfile(call, call.account, Fields({{"real_verify", 1}}));
  return {.data = Fields({{"real_verify", 1}, {"need_real_verify", 0}})};
}

Answer GetProfile(Call& call) { return LoggedIn(call, call.account); }

Answer UpdateProfile(Call& call) {
  for (std::string_view name : Editable)
    if (call.Text(name).size() > LongestField) return Refuse(422, "内容太长");
  Record changes;
  for (std::string_view name : Editable)
    if (call.values.contains(name))
      changes[name] = EmptyProfile().Find(name)->AsInt() ? Value(call.Int(name)) : Value(call.Text(name));
  // Ignores an empty nickname, because clients always send this field.
  if (!call.Has("nickname")) changes.Remove("nickname");
  // Clients send the whole profile. Only fields whose value differs from the one that this sub-app shows are
  // changed.
  const Record shown = ProfileOf(call, call.account);
  const auto isShown = [&](const char* name, const Value& sent) { return sent == *shown.Find(name); };
  if (isShown("nickname", call.Text("nickname"))) changes.Remove("nickname");
  const std::string portrait = PortraitAt(call, call.Text("avatar"));
  const bool isSame = isShown("avatar", portrait) &&
                      (!call.Has("new_avatar") || isShown("new_avatar", call.Int("new_avatar")));
  for (const char* name : {"avatar", "avatar_type"}) changes.Remove(name);
  if (!portrait.empty() && !isSame) {
    const std::string chosen = ForAll(call, portrait);
    changes["avatar"] = chosen;
    changes["avatar_type"] = chosen.starts_with("~") ? "1" : "system";
    if (!call.Has("new_avatar")) changes["new_avatar"] = 0;
  }
  ChangeProfile(call, call.account, changes);
  return LoggedIn(call, call.account);
}

Answer UpdateAvatar(Call& call) {
  if (call.files.empty() || std::ssize(call.files[0].bytes) > LargestPortrait ||
      !LooksLikePicture(call.files[0].bytes, MostInAvatar))
    return Refuse(422, "请选择图片文件");
  auto address = call.catalogue.Keep(call, call.account, call.files[0]);
  if (!address) return Refuse(500, address.error().message);
  ChangeProfile(call, call.account, Fields({{"avatar", *address}, {"avatar_type", "1"}}));
  return {.data = *address};
}

Answer CloseAccount(Call& call) {
  // The request must name the account that is to be closed.
  if (!call.Has("user_id")) return Refuse(422, "参数错误");
  ForgetMessages(call, call.account);
  call.catalogue.DropUploads(call.account);
  call.store.Close(call.account);
  return {.data = "success"};
}

Answer GetWordProgress(Call& call) { return {.data = ProfileOf(call, call.account)}; }

Answer SaveWordProgress(Call& call) {
  ChangeProfile(call, call.account,
                Fields({{"word_progress", call.Int("word_progress")},
                        {"word_progress_temp", call.Int("word_progress_temp")}}));
  return {.data = "success"};
}

}  // namespace sprout::server
