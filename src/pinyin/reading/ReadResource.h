#pragma once
// The lists, pictures and stored results of reading aloud.
#include <string>
#include <vector>

namespace sprout {

struct Read_Character_Detail {
  std::string contents;  // "zh"; ü is written v
  std::string audios;
};

struct Read_Character_Mode {
  std::string chapterName, audioPath;
  std::vector<Read_Character_Detail> detailList;
};

namespace ReadResource {

std::string ConfigPath(int readIndex, int levelId);
std::string ImageCommonPath(bool isPad);
std::string getImage(std::string_view name);  // that of a for what is no unit
std::string AudioPath(const Read_Character_Mode& list, const Read_Character_Detail& card);

// Both belong to the device, not to a learner or a list.
std::string MarkKey(const std::string& contents);
std::string RecordingPath(const std::string& contents);

}  // namespace ReadResource

}  // namespace sprout
