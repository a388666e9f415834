#pragma once
// The entries of the pinyin dictionary, in groups and lines.
#include <string>
#include <vector>

namespace sprout {

// The kinds of entries: finals such as "ang", initials such as "zh", and syllables that are learned as a
// whole, such as "zhi".
enum class WordType { YunMu, ShengMu, ZhengTiRenDu };

struct WordInformation {
  int index = 0;             // the entry's number, unique in the whole dictionary
  bool writeEnable = false;  // true: the child can trace the entry; false: the entry is only shown large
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
