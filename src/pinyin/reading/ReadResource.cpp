/*
 * Builds the resource paths, the preference key and the file path that Read_Main uses for a card
 * list and its cards. The functions keep no state; saved marks and recordings are found again
 * because the same letters give the same key and path.
 */
#include "pinyin/reading/ReadResource.h"

#include "engine/core/Type.h"
#include "engine/files/Files.h"
#include "platform/PreferenceKeys.h"

namespace sprout {

DESCRIBE(Read_Character_Detail, Field(contents), Field(audios));
DESCRIBE(Read_Character_Mode, Field(chapterName), Field(audioPath), Field(detailList));

namespace ReadResource {

constexpr std::string_view _config_name = "read_chapter_";

// A `levelId` of 1 or more takes precedence: (3, 0) gives config/ReadConfig/read_chapter_3, but
// (3, 12) gives config/ReadConfig/read_chapter_level_12.
std::string ConfigPath(int readIndex, int levelId) {
  const std::string list = levelId < 1 ? std::to_string(readIndex) : fmt::format("level_{}", levelId);
  return fmt::format("config/ReadConfig/{}{}", _config_name, list);
}

std::string ImageCommonPath(bool isPad) { return isPad ? "Sprites/Read/Pad/" : "Sprites/Read/"; }

std::string getImage(std::string_view name) {
  static constexpr std::string_view Longer[] = {
      "zh", "ch", "sh", "zi",  "ci",  "si",  "zhi", "chi",  "shi", "ri",  "yi",  "yu", "wu",
      "ye", "ai", "ei", "ui",  "ao",  "ou",  "ie",  "iu",   "ve",  "er",  "yue", "an", "en",
      "in", "un", "vn", "ang", "eng", "ing", "ong", "yuan", "yin", "yun", "ying"};
  // The size is tested first, so an empty name doesn't reach name[0]. "ang" is in the table and
  // gives read_ang; "A" matches nothing and gives read_a.
  const bool isLetter = name.size() == 1 && name[0] >= 'a' && name[0] <= 'z';
  return fmt::format("read_{}", isLetter || std::ranges::count(Longer, name) ? name : "a");
}

// Returns the path of a card's sound. If the parents have chosen so, the letter o is spoken as "wo"; this
// doesn't apply to ou and ong.
std::string AudioPath(const Read_Character_Mode& list, const Read_Character_Detail& card) {
  const std::string path = list.audioPath + card.audios;
  const bool asWo = AppConstSpell::UserDefault_SettingOSpeakMode.Get() == 1 && path.ends_with("read_o");
  return asWo ? "Audios/common/letter/wo" : path;
}

// Depends on the letters alone, so a card marked in one list is also marked in another list that
// contains it.
std::string MarkKey(const std::string& contents) { return "Read_Result" + contents; }

std::string RecordingPath(const std::string& contents) {
  return Folders::Data() + "/PinYin/ReadRecord/" + contents + ".wav";
}

}  // namespace ReadResource

}  // namespace sprout
