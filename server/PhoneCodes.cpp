#include "PhoneCodes.h"

#include <openssl/rand.h>

#include <ctime>

#include "Store.h"
#include "engine/core/Json.h"

namespace sprout::server {
namespace {

constexpr int CodeLasts = 600, CodePause = 30;  // seconds
constexpr int CodeTries = 5;
// In one day. A caller can name any device, so its network address counts too.
constexpr int GuessesForNumber = 10, MessagesForNumber = 10, MessagesForDevice = 20, MessagesForAddress = 50;

Value Recalled(Call& call, const std::string& key) { return ParseJson(call.store.Recall(key)).ValueOr({}); }

// How often something has happened today.
struct DailyCount {
  Call& call;
  std::string key;
  int most;

  static int64_t Today() { return time(nullptr) / 86400; }
  int64_t Count() const {
    const Value kept = Recalled(call, key);
    return IntOf(kept["day"]) == Today() ? IntOf(kept["count"]) : 0;
  }
  bool IsUsedUp() const { return Count() >= most; }
  void Add() const {
    call.store.Remember(key, WriteJson(Fields({{"day", Today()}, {"count", Count() + 1}})));
  }
};

std::string CodeKey(Call& call) { return "code:" + call.Text("mobile"); }

}  // namespace

bool IsMobile(std::string_view text) {
  return text.size() == 11 && text[0] == '1' && text.find_first_not_of("0123456789") == text.npos;
}

Answer SendCaptcha(Call& call) {
  const std::string mobile = call.Text("mobile");
  if (!IsMobile(mobile)) return Refuse(422, "手机号码格式错误");
  if (time(nullptr) - IntOf(Recalled(call, CodeKey(call))["at"]) < CodePause)
    return Refuse(429, "发送太频繁，请稍后再试");
  const DailyCount counts[] = {{call, "messages to " + mobile, MessagesForNumber},
                               {call, "messages for device " + call.device, MessagesForDevice},
                               {call, "messages for address " + call.address, MessagesForAddress}};
  if (std::ranges::any_of(counts, &DailyCount::IsUsedUp))
    return Refuse(429, "今天发送的次数太多了，请明天再试");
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
  const DailyCount guesses{call, "guesses for " + call.Text("mobile"), GuessesForNumber};
  if (guesses.IsUsedUp()) return Refuse(429, "今天输错的次数太多了，请明天再试");
  Value sent = Recalled(call, CodeKey(call));
  const int64_t tries = IntOf(sent["tries"]);
  if (tries >= CodeTries || time(nullptr) - IntOf(sent["at"]) > CodeLasts) return Refuse(422, "验证码错误");
  if (sent["code"] == Value(call.Text("captcha"))) return {};
  (*sent.AsRecord())["tries"] = tries + 1;
  call.store.Remember(CodeKey(call), WriteJson(sent));
  guesses.Add();
  return Refuse(422, "验证码错误");
}

void ForgetCode(Call& call) { call.store.Remember(CodeKey(call), ""); }

}  // namespace sprout::server
