#include "Accounts.h"

#include <openssl/rand.h>

#include <ctime>

#include "Catalogue.h"
#include "Progress.h"
#include "Store.h"
#include "engine/core/Json.h"

namespace sprout::server {
namespace {

constexpr std::string_view Profile = "profile";
constexpr int DevicesAllowed = 5;
constexpr int CodeLasts = 600, CodePause = 30, CodeTries = 5;  // seconds, seconds, attempts

// Every field of a profile with its first value, in the order in which replies carry them.
const Record& EmptyProfile() {
  static const Record empty = *ParseJson(R"({"nickname":"","avatar":"1","avatar_type":"system","new_avatar":0,
      "gender":0,"age":0,"birthday":"","credit":0,"first_login":0,"en_nickname":"","nickname_audio":"",
      "real_verify":0,"login_medal":0,"word_progress":0,"word_progress_temp":0,"post_name":"","post_mobile":"",
      "post_address":"","hobby":"","province_id":"","province":"","city_id":"","city":"","district_id":"",
      "district":"","nursery_name":"","parent_mobile":"","parent_address":"","reset_count":3})")
                                   ->AsRecord();
  return empty;
}

constexpr std::string_view Editable[] = {
    "nickname",    "avatar",    "new_avatar",  "avatar_type",  "gender",        "age",
    "birthday",    "post_name", "post_mobile", "post_address", "en_nickname",   "hobby",
    "province_id", "city_id",   "district_id", "nursery_name", "parent_mobile", "parent_address"};

int64_t NewGuest(Call& call) {
  const int64_t account = call.store.NewAccount();
  call.store.Identify(account, "device:" + call.device);
  return account;
}

// The device's own account as long as no phone number belongs to it: a child who began as a guest keeps its
// progress when the parents log in with a new number.
int64_t GuestWithoutNumber(Call& call) {
  const int64_t account = call.store.AccountWith("device:" + call.device);
  return account && call.store.MobileOf(account).empty() ? account : 0;
}

Answer LoggedIn(Call& call, int64_t account, bool isNew = false) {
  Record data;
  data["user_id"] = UserId(call.backEnd, account);
  data["user_token"] = call.store.TokenFor(account, call.device);
  const std::string mobile = call.store.MobileOf(account);
  data["guest"] = mobile.empty() ? 1 : 0;
  data["mobile"] = mobile;
  for (const auto& [name, value] : ProfileOf(call, account)) data[name] = value;
  data["too_many_device"] = !mobile.empty() && call.store.Devices(account) > DevicesAllowed ? 1 : 0;
  data["new_user"] = isNew ? 1 : 0;
  data["need_real_verify"] = 0;
  // Whoever sends a real name reads the reply as it comes.
  return {.data = std::move(data), .plain = call.Has("id_card")};
}

bool IsMobile(std::string_view text) {
  return text.size() == 11 && text[0] == '1' && std::all_of(text.begin(), text.end(), isdigit);
}

// 17 digits and the check digit that follows from them.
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

std::string CodeKey(const std::string& mobile) { return "code:" + mobile; }

bool CodeIsRight(Call& call) {
  const std::string key = CodeKey(call.Text("mobile"));
  auto sent = ParseJson(call.store.Recall(key));
  if (!sent || !sent->AsRecord()) return false;
  Record record = *sent->AsRecord();
  const int64_t tries = *record["tries"].AsInt();
  if (tries >= CodeTries || time(nullptr) - *record["at"].AsInt() > CodeLasts) return false;
  if (*record["code"].AsText() == call.Text("captcha")) return true;
  record["tries"] = tries + 1;
  call.store.Remember(key, WriteJson(record));
  return false;
}

// Who somebody is for a provider; a partner tablet without such a mark is its own.
std::string ProviderIdentity(Call& call) {
  const std::string type = call.Has("sns_type") ? call.Text("sns_type") : call.Text("type");
  for (const char* field : {"openid", "unionid", "uid"})
    if (call.Has(field)) return type + ":" + call.Text(field);
  return type + ":device:" + call.device;
}

bool IsPicture(std::string_view bytes) {
  return bytes.starts_with("\x89PNG") || bytes.starts_with("\xFF\xD8\xFF");
}

void ForgetCode(Call& call) { call.store.Remember(CodeKey(call.Text("mobile")), ""); }

}  // namespace

Record ProfileOf(Call& call, int64_t account) {
  Record profile = EmptyProfile();
  for (const auto& [name, value] : call.store.Find(account, Profile, 0)) profile[name] = value;
  return profile;
}

void ChangeProfile(Call& call, int64_t account, const Record& changes) {
  Record profile = call.store.Find(account, Profile, 0);
  for (const auto& [name, value] : changes) profile[name] = value;
  call.store.Save(account, Profile, 0, profile);
}

Answer LoginAsGuest(Call& call) {
  if (call.device.empty()) return Refuse(400, "缺少设备编号");
  const int64_t known = call.store.AccountWith("device:" + call.device);
  return LoggedIn(call, known ? known : NewGuest(call), !known);
}

Answer LoginByMobile(Call& call) {
  const std::string mobile = call.Text("mobile");
  if (!IsMobile(mobile)) return Refuse(422, "手机号码格式错误");
  if (!CodeIsRight(call)) return Refuse(422, "验证码错误");
  int64_t account = call.store.AccountWith("mobile:" + mobile);
  const bool verified = account && ProfileOf(call, account)["real_verify"] == Value(1);
  if (call.Has("id_card")) {
    if (!call.Has("name") || !IsIdentityNumber(call.Text("id_card"))) return WrongName;
  } else if (call.rules.askIdentity && call.Has("real_verify_ver") && !verified) {
    return {.data = Fields({{"real_verify", 0}, {"need_real_verify", 1}}), .plain = true};
  }
  const bool isNew = !account;
  if (!account) account = GuestWithoutNumber(call);
  if (!account) account = call.store.NewAccount();
  call.store.Identify(account, "mobile:" + mobile);
  if (call.Has("sns_type")) call.store.Identify(account, ProviderIdentity(call));
  if (call.Has("id_card")) ChangeProfile(call, account, Fields({{"real_verify", 1}}));
  ForgetCode(call);
  return LoggedIn(call, account, isNew);
}

// A number without a code opens only an account that this device has proved to know.
Answer LoginByOtherApp(Call& call) {
  if (call.Has("token") && !call.Has("mobile")) return VerifyToken(call);
  const int64_t account = call.store.AccountWith("mobile:" + call.Text("mobile"));
  if (!account) return LoginAsGuest(call);
  if (!call.store.KnowsDevice(account, call.device)) return Refuse(403, "请使用验证码登录");
  return LoggedIn(call, account);
}

Answer LoginByProvider(Call& call) {
  // One field says it all, or the provider's data do.
  const std::string_view field = call.endpoint.about;
  const std::string identity =
      field.empty() ? ProviderIdentity(call) : fmt::format("{}:{}", field, call.Text(field));
  int64_t account = call.store.AccountWith(identity);
  const bool isNew = !account;
  if (!account) account = GuestWithoutNumber(call);
  if (!account) account = call.store.NewAccount();
  call.store.Identify(account, identity);
  return LoggedIn(call, account, isNew);
}

Answer VerifyToken(Call& call) {
  const int64_t account = call.store.AccountWithToken(call.Text("token"));
  if (!account || account != AccountOf(call.backEnd, call.Int("user_id"))) return Refuse(401, "登录已失效");
  return LoggedIn(call, account);
}

Answer SendCaptcha(Call& call) {
  const std::string mobile = call.Text("mobile");
  if (!IsMobile(mobile)) return Refuse(422, "手机号码格式错误");
  auto last = ParseJson(call.store.Recall(CodeKey(mobile)));
  if (last && last->AsRecord() && time(nullptr) - *(*last)["at"].AsInt() < CodePause)
    return Refuse(429, "发送太频繁，请稍后再试");
  unsigned number;
  RAND_bytes(reinterpret_cast<unsigned char*>(&number), sizeof number);
  const std::string code = fmt::format("{:04}", number % 10000);
  call.store.Remember(CodeKey(mobile),
                      WriteJson(Fields({{"code", code}, {"at", time(nullptr)}, {"tries", 0}})));
  call.rules.message(mobile, "验证码：" + code);
  return {.data = true};
}

Answer BindMobile(Call& call) {
  if (!CodeIsRight(call)) return Refuse(422, "验证码错误");
  // The app centre knows the device only.
  const int64_t account =
      call.backEnd == Centre ? call.store.AccountWith("device:" + call.device) : call.account;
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
  Record changes;
  for (std::string_view name : Editable)
    if (call.values.contains(name))
      changes[name] = EmptyProfile().Find(name)->AsInt() ? Value(call.Int(name)) : Value(call.Text(name));
  // The form always begins with an empty nickname; only a given one counts.
  if (!call.Has("nickname")) changes.Remove("nickname");
  if (call.Has("avatar")) changes["avatar"] = Catalogue::Relative(call.Text("avatar"));
  if (changes.Find("avatar_type"))
    changes["avatar_type"] = call.Has("avatar_type") ? call.Text("avatar_type") : "1";
  ChangeProfile(call, call.account, changes);
  return LoggedIn(call, call.account);
}

Answer UpdateAvatar(Call& call) {
  if (call.files.empty() || !IsPicture(call.files[0].bytes)) return Refuse(422, "请选择图片文件");
  auto address = call.catalogue.Keep(call.files[0].name, call.files[0].bytes);
  if (!address) return Refuse(500, address.error().message);
  ChangeProfile(call, call.account, Fields({{"avatar", *address}, {"avatar_type", "1"}}));
  return {.data = *address};
}

Answer GetWordProgress(Call& call) { return {.data = ProfileOf(call, call.account)}; }

Answer SaveWordProgress(Call& call) {
  ChangeProfile(call, call.account,
                Fields({{"word_progress", call.Int("word_progress")},
                        {"word_progress_temp", call.Int("word_progress_temp")}}));
  return {.data = "success"};
}

}  // namespace sprout::server
