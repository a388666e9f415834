/*
 * Checks how server replies are unpacked and how texts are encrypted on the device. An encrypted
 * reply is decrypted and then judged by the time inside it, a stale one gives nothing, and a reply
 * in another form comes back unchanged.
 */
#include "platform/Encryption.h"

#include "engine/core/Clock.h"
#include "platform/PreferenceKeys.h"
#include "tests/platform/TestDevice.h"

namespace sprout {

using EncryptionTest = DeviceTest;

TEST_F(EncryptionTest, DecryptsRepliesOfTheLastDayByTheServersClock) {
  const int64_t now = 1'700'000'000;
  Clock::Set(now + 3600);
  UserDefaultKey::TimeSpan.Set(3600);  // the device's clock is an hour fast
  // The stored difference of 3600 cancels the fast clock, so ages count from `now`. Exactly one
  // day, 86400 seconds, is still accepted; one second more is refused, in the future as well as in
  // the past.
  for (auto [age, fresh] :
       std::vector<std::pair<int64_t, bool>>{{0, true}, {86400, true}, {86401, false}, {-86401, false}}) {
    std::string inner = fmt::format(R"({{"err_code":0,"data":{{"response_time":{}}}}})", now - age);
    std::string reply = fmt::format(R"({{"err_code":0,"data":"{}"}})", ApplicationUtil::AESEncrypt(inner));
    EXPECT_EQ(ApplicationUtil::AESCallBackJson(reply), fresh ? std::optional(inner) : std::nullopt) << age;
  }
  Clock::Reset();
}

TEST_F(EncryptionTest, LeavesOtherRepliesUnchanged) {
  for (std::string reply : {R"({"err_code":401,"data":"x"})", "no JSON", R"({"err_code":0,"data":"success"})",
                            R"({"err_code":0,"data":{"a":1}})", R"({"data":""})"})
    EXPECT_EQ(ApplicationUtil::AESCallBackJson(reply), reply);
}

TEST_F(EncryptionTest, EncryptsTextsOfTheDevice) {
  for (std::string text : {"", "进度 1", "0123456789abcdef"})
    EXPECT_EQ(*DataUtil::AesDecrypt(DataUtil::AesEncrypt(text)), text);
  // Even an empty text is padded to one block of 16 bytes, which takes 24 characters in Base64.
  EXPECT_EQ(DataUtil::AesEncrypt("").size(), 24u);
  EXPECT_FALSE(DataUtil::AesDecrypt("not encrypted"));
}

}  // namespace sprout
