#include "PhoneCodes.h"

#include <openssl/rand.h>

#include <ctime>

#include "DailyCount.h"
#include "Limits.h"
#include "Store.h"
#include "engine/core/Json.h"

namespace sprout::server {
namespace {

constexpr int CodeLasts = 600, CodePause = 30;  // seconds
constexpr int CodeTries = 5;

Value Recalled(Call& call, const std::string& key) { return ParseJson(call.store.Recall(key)).ValueOr({}); }

std::string CodeKey(Call& call) { return "code:" + call.Text("mobile"); }

// A device that has logged into this number before has counts of its own, which no stranger can use up.
std::string NumberFor(Call& call) {
  const std::string mobile = call.Text("mobile");
  const int64_t account = call.store.AccountWith("mobile:" + mobile);
  const bool isKnown = account && call.store.KnowsDevice(account, call.device);
  return isKnown ? fmt::format("{} on {}", mobile, call.device) : mobile;
}

}  // namespace

bool IsMobile(std::string_view text) {
  return text.size() == 11 && text[0] == '1' && text.find_first_not_of("0123456789") == text.npos;
}

Answer SendCaptcha(Call& call) {
  const std::string mobile = call.Text("mobile");
  if (!IsMobile(mobile)) return Refuse(422, "手机号码格式错误");
  if (time(nullptr) - IntOf(Recalled(call, CodeKey(call))["at"]) < CodePause)
    return Refuse(429, "发送太频繁，请稍后再试");
  const DailyCount counts[] = {{call, "messages to " + NumberFor(call), MessagesForNumber},
                               {call, "messages for device " + call.device, MessagesForDevice},
                               {call, "messages for address " + call.address, MessagesForAddress}};
  if (!std::ranges::all_of(counts, [](const DailyCount& count) { return count.HasRoom(); }))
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
  const DailyCount guesses{call, "guesses for " + NumberFor(call), GuessesForNumber};
  if (!guesses.HasRoom()) return Refuse(429, "今天输错的次数太多了，请明天再试");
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

void ForgetNumber(Call& call, const std::string& mobile) {
  for (const char* kind : {"code:", "messages to ", "guesses for "}) call.store.ForgetTexts(kind + mobile);
}

}  // namespace sprout::server
