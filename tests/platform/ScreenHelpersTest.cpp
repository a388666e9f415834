/*
 * Checks small helpers behind the screens: typed numbers, Chinese numerals, emptying folders and
 * opening web pages. The text checks need no fixture, while the others use the simulated device
 * and its folder.
 */
#include "platform/ExternalLinks.h"
#include "platform/PathHelper.h"
#include "platform/PhoneNumbers.h"
#include "platform/TextFormats.h"

#include "platform/PreferenceKeys.h"
#include "tests/platform/TestDevice.h"

namespace sprout {

TEST(ScreenHelpers, ValidateTypedTexts) {
  using namespace ApplicationUtil;
  for (auto& [number, valid] :
       {std::pair{"13800000000", true}, {"23800000000", false}, {"1380000000", false}})
    EXPECT_EQ(IsValidPhoneNumber(number), valid) << number;
  // Full-width digits are valid too. Four of them take twelve bytes in UTF-8, so the length has to
  // be counted in characters.
  for (auto& [code, valid] : {std::pair{"0123", true}, {"０１２３", true}, {"01a3", false}, {"01234", false}})
    EXPECT_EQ(IsValidCodeNumber(code), valid) << code;
  EXPECT_EQ(ReturnPhoneNO("13812345678"), "138****5678");
  EXPECT_EQ(ReturnPhoneNO("1381234567"), "1381234567");
  // The numerals end at 30: 31 and -1 add nothing to the joined text. The function of the same
  // name in the other namespace already gives nothing for 21.
  EXPECT_EQ(GetChineseNum(21) + GetChineseNum(30) + GetChineseNum(31) + GetChineseNum(-1), "二十一三十");
  EXPECT_EQ(ApplicationUtilSpell::GetChineseNum(21), "");
}

class ScreenHelpersTest : public DeviceTest {};

TEST_F(ScreenHelpersTest, EmptyFoldersButNotTheBuiltInOne) {
  folder.Put("data/pictures/a/b.png", "b");
  folder.Put("builtin/c.png", "c");
  EXPECT_TRUE(ApplicationUtil::DeleteAllFile(folder / "data/pictures"));
  EXPECT_TRUE(ListFolder(folder / "data/pictures").empty());
  // A folder that does not exist is created, and that counts as success.
  EXPECT_TRUE(ApplicationUtil::DeleteAllFile(folder / "data/new")) << "made";
  EXPECT_FALSE(ApplicationUtil::DeleteAllFile(folder / "builtin"));
  EXPECT_EQ(folder.Get("builtin/c.png"), "c");
}

TEST_F(ScreenHelpersTest, OpenWebPagesOnlyForPartnersThatAllowThem) {
  std::string page = "https://a.test/zhengce.htm?xieyi";
  EXPECT_FALSE(ApplicationUtil::JumpBrowser(page));
  device->answers["GetUmConfigTag"] = "Kestrom";
  UserDefaultKey::DoMainApi.Set("b.test");
  EXPECT_TRUE(ApplicationUtil::JumpBrowser(page));
  // Just the page's file name is kept from the address. The host comes from the stored domain, and
  // the part after the question mark is dropped.
  EXPECT_EQ(*device->calls.back().arguments[0].AsText(), "https://www.b.test/h5/shizi/zhengce.htm");
}

}  // namespace sprout
