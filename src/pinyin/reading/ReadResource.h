#pragma once
// The card lists, pictures and saved results of the activity "reading aloud".
#include <string>
#include <vector>

namespace sprout {

struct Read_Character_Detail {
  std::string contents;  // the letters on the card, such as "zh"; ü is written as v
  std::string audios;
};

struct Read_Character_Mode {
  std::string chapterName, audioPath;
  std::vector<Read_Character_Detail> detailList;
};

namespace ReadResource {

std::string ConfigPath(int readIndex, int levelId);
std::string ImageCommonPath(bool isPad);
// Returns the picture for a card's letters; for unknown letters the one of "a".
std::string getImage(std::string_view name);
std::string AudioPath(const Read_Character_Mode& list, const Read_Character_Detail& card);

// The child's marks and recordings are stored once for each card on the device, not for each learner.
std::string MarkKey(const std::string& contents);
std::string RecordingPath(const std::string& contents);

}  // namespace ReadResource

}  // namespace sprout
