/*
 * Checks and formats short texts, empties folders, and passes store and browser requests to the
 * Android device. The functions keep no changing state of their own; they read preferences and the
 * reported channel anew at each call. The description at the end makes some of them callable from
 * level scripts.
 */
#include "platform/ScreenHelpers.h"

#include <regex>

#include "engine/device/HostDevice.h"
#include "engine/files/Files.h"
#include "engine/text/Characters.h"
#include "platform/ApplicationUtil.h"
#include "platform/PathHelper.h"
#include "platform/PreferenceKeys.h"

namespace sprout::ApplicationUtil {
namespace {

// The index is the number itself, so entry 21 is "二十一", and the 31 entries cover 0 to 30.
constexpr std::array<std::string_view, 31> arrChineseNum{
    "零",     "一",     "二",     "三",     "四",     "五",     "六",     "七",     "八",   "九",   "十",
    "十一",   "十二",   "十三",   "十四",   "十五",   "十六",   "十七",   "十八",   "十九", "二十", "二十一",
    "二十二", "二十三", "二十四", "二十五", "二十六", "二十七", "二十八", "二十九", "三十"};

// Input methods also type these.
bool IsDigit(char32_t c) {
  // Each value is the zero of one script; its other nine digits follow directly, so '７' is U'０' +
  // 7.
  for (char32_t zero : {U'0', U'０', U'\x0660', U'\x06F0', U'\x0966'})
    if (c >= zero && c < zero + 10) return true;
  return false;
}

// The partner's own copies of the agreement pages.
constexpr std::pair<std::string_view, std::string_view> PartnerPages[] = {
    {"zhengce", "/h5/shizi/zhengce.htm"},
    {"zhiyin", "/h5/shizi/zhiyin.htm"},
    {"xieyi", "/h5/shizi/xieyi.htm"},
    {"disan", "/h5/disan.htm"}};

}  // namespace

bool IsValidPhoneNumber(std::string_view phoneNumber) {
  // regex_match must cover the whole text, so a space or country code makes the number invalid.
  static const std::regex form(R"(1\d{10})");
  return std::regex_match(phoneNumber.begin(), phoneNumber.end(), form);
}

bool IsValidCodeNumber(std::string_view input) {
  std::u32string characters = ToCharacters(input);
  // Counts characters, not bytes, because a full-width digit takes three bytes in UTF-8.
  return characters.size() == 4 && std::ranges::all_of(characters, IsDigit);
}

std::string ReturnPhoneNO(std::string_view phoneNo) {
  static const std::regex parts(R"((\d{3})(\d{4})(\d{4}))");
  // "13812345678" becomes "138****5678"; a text without eleven digits in a row comes back
  // unchanged.
  return std::regex_replace(std::string(phoneNo), parts, "$1****$3");
}

std::string GetChineseNum(int num) {
  return num >= 0 && num < std::ssize(arrChineseNum) ? std::string(arrChineseNum[num]) : "";
}

bool DeleteAllFile(const std::string& DeletePath) {
  // Creating the folder first lets a missing one count as success. The loop stops at the first
  // failure, and what was deleted before stays deleted.
  if (!CreateFolder(DeletePath)) return false;
  for (const std::string& name : ListFolder(DeletePath))
    if (!Delete(Paths::Join(DeletePath, name))) return false;
  return true;
}

std::string AddFileProtocol(std::string_view path) { return PathHelper::AddFileProtocol(path); }
std::string SetTextColor(std::string_view color, std::string_view text) {
  return fmt::format("<color=#{}>{}</color>", color, text);
}

void GoAppStore(const std::string& packageName, const std::string& url) {
  if (!HostDevice::Get().IsAndroid()) return;
  Value arguments[] = {packageName, url, UserDefaultKey::MiDeeplink.Get()};
  HostDevice::Get().Call("GoToScore", arguments);
}

bool JumpBrowser(const std::string& url, bool) {
  if (!HostDevice::Get().IsAndroid() || ReportedChannel() != "Kestrom") return false;
  Value address = url;
  for (auto& [word, page] : PartnerPages)
    if (url.find(word) != url.npos) {
      // The first word found in the address decides, and the whole address is replaced, including
      // its parameters. Without a match, `url` is opened as it is.
      address = fmt::format("https://www.{}{}", UserDefaultKey::DoMainApi.Get(), page);
      break;
    }
  HostDevice::Get().Call("JumpBrowser", std::span(&address, 1));
  return true;
}

bool IsActivityEnable() { return UserDefaultKey::enableActivityEntry.Get() == 1; }
// Any value but 1 means music, so it also plays while nothing is stored and the key reads as 0.
bool EnablePlayBgAudio() { return UserDefaultKey::BgAudioIndex.Get() != 1; }

}  // namespace sprout::ApplicationUtil

namespace sprout {

// What level scripts may ask.
DESCRIBE_NAMESPACE(ApplicationUtil, Function(IsDeviceForPad), Function(IsIpad), Function(GetScaleFactor),
                   Function(SetGoldNumTemp), Function(GetChineseNum), Function(GetCategory),
                   Function(SetTextColor), Function(EnablePlayBgAudio));

}  // namespace sprout
