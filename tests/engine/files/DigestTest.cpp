/*
 * Compares digests, text encodings and encryption with known results, then feeds the decoders
 * broken input. Encoders are checked against fixed text as well as by decoding again, because a
 * matching pair of mistakes would survive a round trip. Refused input gives an empty result,
 * except for URLs, where invalid escapes are kept as they are.
 */
#include "engine/files/Digest.h"

#include <gtest/gtest.h>

namespace sprout {

TEST(Digest, MatchesPublishedTestValues) {
  EXPECT_EQ(Md5("abc"), "900150983cd24fb0d6963f7d28e17f72");
  EXPECT_EQ(Sha1("abc"), "a9993e364706816aba3e25717850c26c9cd0d89d");
  EXPECT_EQ(Sha256("abc"), "ba7816bf8f01cfea414140de5dae2223b00361a396177a9cb410ff61f20015ad");
  EXPECT_EQ(Hex(HmacSha1("Jefe", "what do ya want for nothing?")),
            "effcdf6ae5eb2fa2d27416d5f184df9c259a7c79");
}

TEST(Base64, DecodesWhatItEncodesAndRefusesInvalidText) {
  for (auto& [plain, text] :
       std::vector<std::pair<std::string, std::string>>{{"", ""},
                                                        {"f", "Zg=="},
                                                        {"fo", "Zm8="},
                                                        {"foo", "Zm9v"},
                                                        {std::string("\0\xff\x10", 3), "AP8Q"}}) {
    EXPECT_EQ(EncodeBase64(plain), text);
    EXPECT_EQ(*DecodeBase64(text), plain);
  }
  // Line breaks are skipped, also between groups and at the end.
  EXPECT_EQ(*DecodeBase64("Zm9v\r\nZg==\n"), "foof");
  // These lack padding, continue after it, have too much of it or use a character of the URL
  // alphabet.
  for (std::string text : {"Zg", "Zg=", "Zg=A", "Z", "Zm9v====", "Zm_v"})
    EXPECT_FALSE(DecodeBase64(text)) << text;
}

TEST(Url, EscapesSpecialCharacters) {
  EXPECT_EQ(EscapeUrl("a b&c=学+~"), "a%20b%26c%3D%E5%AD%A6%2B~");
  EXPECT_EQ(UnescapeUrl("a%20b%26c%3D%E5%AD%a6%2B~"), "a b&c=学+~");
  // A plus sign does not become a space, and incomplete escapes stay unchanged.
  EXPECT_EQ(UnescapeUrl("100%+%4%zz"), "100%+%4%zz");
}

TEST(Aes, MatchesPublishedTestValuesAndRefusesWrongKeys) {
  std::string key = "\x2b\x7e\x15\x16\x28\xae\xd2\xa6\xab\xf7\x15\x88\x09\xcf\x4f\x3c";
  std::string block = "\x6b\xc1\xbe\xe2\x2e\x40\x9f\x96\xe9\x3d\x7e\x11\x73\x93\x17\x2a";
  // The length is given because the first byte is zero, which would otherwise end the text.
  std::string iv("\0\1\2\3\4\5\6\7\10\11\12\13\14\15\16\17", 16);
  EXPECT_EQ(Hex(*EncryptAes(block, key, iv)).substr(0, 32), "7649abac8119b246cee98e9b12e9197d");
  EXPECT_EQ(Hex(*EncryptAes(block, key, "", CipherMode::Ecb)).substr(0, 32),
            "3ad77bb40d7a3660a89ecaf32466ef97");
  std::string cipher = *EncryptAes("一二三", key, iv);
  EXPECT_EQ(*DecryptAes(cipher, key, iv), "一二三");
  // The shortened text is no longer a multiple of the 16-byte block.
  EXPECT_FALSE(DecryptAes(cipher.substr(1), key, iv));
  EXPECT_FALSE(DecryptAes(cipher, "short", iv));
  EXPECT_FALSE(DecryptAes(cipher, key, "short"));
}

}  // namespace sprout
