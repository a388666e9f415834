#pragma once
// Records of the literacy course's characters and of a child's progress with them.
#include <string>
#include <vector>

namespace sprout {

enum CharacterStatus { NewCharacter, LearningCharacter, MasteredCharacter };

struct ChineseDictionaryInfo {
  int wordId = 0;
  std::string word;
  int levelId = 0;  // the level that teaches the character
  int status = 0;
  std::string x, y;
  int train = 0;  // the result in the word training; never stored
};

// A learner's progress with one character. `lesson`, `write`, `practise` and `recognize` are 1 once that
// module was completed.
struct ChineseDictionaryUserInfo {
  int wordId = 0;
  int status = 0;
  int userId = 0;
  int lesson = 0, write = 0, practise = 0, recognize = 0;
  int train = 0;  // sent by the server, not stored on the device

  // Progress with all modules completed, for the learner who is logged in.
  static ChineseDictionaryUserInfo Mastered(int wordId);
};

// A character together with the learner's progress, as screens show it.
struct ChineseDictionaryData {
  int wordId = 0;
  std::string word;
  int levelId = 0;
  int status = 0;
  int lesson = 0, write = 0, practise = 0, recognize = 0;
  float x = 0, y = 0;
  int train = 0;

  std::string getChineseIcon(bool isMaster) const;
  std::string getFirstSkipIcon(const std::vector<std::string>& skip) const;
};

}  // namespace sprout
