#pragma once
// The entries of the pinyin dictionary, in groups and lines.
#include <string>
#include <vector>

namespace sprout {

enum class WordType { YunMu, ShengMu, ZhengTiRenDu };  // finals, initials, whole-read syllables

struct WordInformation {
  int index = 0;             // the entry's number, which is unique in the whole dictionary
  bool writeEnable = false;  // the child traces the entry; otherwise it is only shown large
  std::string word, remarks;
};

struct LineListInformation {
  int lineIndex = 0;
  std::vector<WordInformation> lineData;
};

struct TypeListInformation {
  WordType type = WordType::YunMu;
  std::vector<LineListInformation> wordData;
};

struct WordDictionaryDataSpell {
  std::vector<TypeListInformation> data;
};

}  // namespace sprout
