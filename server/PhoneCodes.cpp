#include "PhoneCodes.h"

#include <openssl/rand.h>

#include <ctime>

#include "DailyCount.h"
#include "Limits.h"
#include "RateLimit.h"
#include "Store.h"
#include "engine/core/Json.h"

namespace sprout::server {
namespace {

// A code can be used for `CodeLasts` seconds. The next text message can be sent after `CodePause` seconds.
constexpr int CodeLasts = 600, CodePause = 30;
constexpr int CodeTries = 5;

Value RecallJson(Call& call, const std::string& key) { return ParseJson(call.store.Recall(key)).ValueOr({}); }

// Returns the seconds since a time; the greatest number if there is no time. The result is positive even if
// the clock was set back meanwhile.
int64_t SecondsSince(const Value& time) {
  return time.AsInt() ? std::abs(::time(nullptr) - *time.AsInt()) : INT64_MAX;
}

std::string CodeKey(Call& call) { return "code:" + call.Text("mobile"); }

bool IsDeviceOfNumber(Call& call) {
  const int64_t account = call.store.AccountWith("mobile:" + call.Text("mobile"));
  return account && call.store.KnowsDevice(account, call.device);
}

// Returns the daily counters that apply to a request about a phone number. Each device that has used the
// number before has a counter of its own, so that strangers can't lock a family out.
std::vector<DailyCount> CountsForNumber(Call& call, std::string_view what, int64_t most) {
  const std::string key = fmt::format("{} {}", what, call.Text("mobile"));
  if (IsDeviceOfNumber(call)) return {{call, fmt::format("{} on {}", key, call.device), most}};
  return {{call, key, 2 * most}, {call, fmt::format("{} from {}", key, call.address), most}};
}

bool HaveRoom(const std::vector<DailyCount>& counts) {
  return std::ranges::all_of(counts, [](const DailyCount& count) { return count.HasRoom(); });
}

}  // namespace

bool IsMobile(std::string_view text) {
  return text.size() == 11 && text[0] == '1' && text.find_first_not_of("0123456789") == text.npos;
}

Answer SendCaptcha(Call& call) {
  const std::string mobile = call.Text("mobile");
  if (!IsMobile(mobile)) return Refuse(422, "手机号码格式错误");
  if (SecondsSince(RecallJson(call, CodeKey(call))["at"]) < CodePause)
    return Refuse(429, "发送太频繁，请稍后再试");
  std::vector<DailyCount> counts = CountsForNumber(call, "messages to", MessagesForNumber);
  counts.push_back({call, "messages for device " + call.device, MessagesForDevice});
  if (!HaveRoom(counts)) return Refuse(429, "今天发送的次数太多了，请明天再试");
  const RateLimit ofAddress{call, "messages for address " + call.address, MessagesAtOnce, SecondsForMessage};
  if (!IsDeviceOfNumber(call)) {
    if (!ofAddress.HasRoom()) return Refuse(429, "发送太频繁，请稍后再试");
    ofAddress.Add();
  }
  for (const DailyCount& count : counts) count.Add();
  unsigned number;
  RAND_bytes(reinterpret_cast<unsigned char*>(&number), sizeof number);
  const std::string code = fmt::format("{:04}", number % 10000);
  call.store.Remember(CodeKey(call),
                      WriteJson(Fields({{"code", code}, {"at", time(nullptr)}, {"tries", 0}})));
  call.rules.message(mobile, "验证码：" + code);
  return {.data = true};
}

Answer CheckCode(Call& call) {
  const std::vector<DailyCount> guesses = CountsForNumber(call, "guesses for", GuessesForNumber);
  if (!HaveRoom(guesses)) return Refuse(429, "今天输错的次数太多了，请明天再试");
  const RateLimit ofAddress{call, "wrong codes from " + call.address, WrongCodesAtOnce, SecondsForWrongCode};
  const bool isKnown = IsDeviceOfNumber(call);
  if (!isKnown && !ofAddress.HasRoom()) return Refuse(429, "输错的次数太多了，请过一分钟再试");
  Value sent = RecallJson(call, CodeKey(call));
  const int64_t tries = IntOf(sent["tries"]);
  const Answer isOver = Refuse(422, "验证码已失效，请重新获取");
  if (tries >= CodeTries || SecondsSince(sent["at"]) > CodeLasts) return isOver;
  if (sent["code"] == Value(call.Text("captcha"))) return {};
  (*sent.AsRecord())["tries"] = tries + 1;
  call.store.Remember(CodeKey(call), WriteJson(sent));
  for (const DailyCount& count : guesses) count.Add();
  if (!isKnown) ofAddress.Add();
  return tries + 1 < CodeTries ? Refuse(422, "验证码错误") : isOver;
}

void ForgetCode(Call& call) { call.store.ForgetText(CodeKey(call)); }

void ForgetMessages(Call& call, int64_t account) {
  for (const std::string& device : call.store.DevicesOf(account))
    call.store.ForgetText("messages for device " + device);
  const std::string mobile = call.store.MobileOf(account);
  if (mobile.empty()) return;
  for (const char* kind : {"code:", "messages to ", "guesses for "}) call.store.ForgetTexts(kind + mobile);
}

}  // namespace sprout::server
