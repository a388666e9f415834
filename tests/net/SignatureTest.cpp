#include "net/Signature.h"

#include <gtest/gtest.h>

namespace sprout {

TEST(Signature, SortsAndEscapesTheParametersOfAQuery) {
  struct Case {
    std::string_view query, plain, escaped;
  };
  for (auto& [query, plain, escaped] : std::vector<Case>{
           {"b=2&a=x y&c=", "a=x y&b=2", "a=x+y&b=2"},
           {"p=%2F&q=a=b&&r==1", "p=%2F&r=1", "p=%252F&r=1"},
           {"n=\xE4\xBD\xA0~*()&M=/:", "M=/:&n=\xE4\xBD\xA0~*()", "M=%2f%3a&n=%e4%bd%a0~*()"},
           {"", "", ""},
       }) {
    EXPECT_EQ(getOrderString(query, false), plain);
    EXPECT_EQ(getOrderString(query, true), escaped);
  }
}

// The expected digests come from another program. The text that each covers is in the comment behind it.
TEST(Signature, CoversTheQueryAndTheSalt) {
  const std::string salt = "Ab-cdefghijklmnopqrstuvwxyz01234";
  EXPECT_EQ(SignatureOf("https://a.test/v1?b=2&a=X y&c=", salt),
            "E2E685BAF92F4FCF15EEAA3C89CAFFC1");  // digest of a=x+y&b=2
  for (const char* url : {"https://a.test/v1", "https://a.test/v1?", "https://a.test/v1?a=1?b=2"})
    EXPECT_EQ(SignatureOf(url, salt), "7A303966B6AB10973584BA677798F8CC") << url;  // digest of the salt alone
}

TEST(Signature, OfThePinyinBackEndCoversChannelAndTimeAndIsCaseSensitive) {
  const std::string salt = "Ab-cdefghijklmnopqrstuvwxyz01234";
  const std::string url =
      "https://a.test/v1/service/timestamp?abc=1&channel_id=3&platform=android&device=1.0&framework_ver=1.0";
  // This digest covers abc=1&channel_id=3&device=1.0&framework_ver=1.0&platform=android&ts=1700000000
  EXPECT_EQ(PinyinSignatureOf(url, 3, 1700000000, salt), "D923F8C947673714D363A71D8E4DFA4D");
  EXPECT_EQ(PinyinSignatureOf("https://a.test/v1?x=A b", 3, 5, salt),
            "C202E7F4D06690FEE2CC7190559E59E7");  // digest of channel_id=3&ts=5&x=A b
  EXPECT_EQ(PinyinSignatureOf("https://a.test/app-startup-for-kestrom?x=A b", 3, 5, salt),
            "EF39FB82B942FC02341D1AE3A11F662C");  // digest of the same text with x=A+b
  EXPECT_EQ(PinyinSignatureOf("https://a.test/v1?a=1?b=2", 3, 5, salt),
            "477C9B824E47FE4CA65959060844B94C");  // digest of channel_id=3&ts=5
}

}  // namespace sprout
