#pragma once
// A character of the literacy course, and how far a child has come with it.
#include <string>
#include <vector>

namespace sprout {

enum CharacterStatus { NewCharacter, LearningCharacter, MasteredCharacter };

struct ChineseDictionaryInfo {
  int wordId = 0;
  std::string word;
  int levelId = 0;  // the level that teaches it
  int status = 0;
  std::string x, y;
  int train = 0;  // set by the word training, never stored
};

// The flags are 1 once the module of that name was completed.
struct ChineseDictionaryUserInfo {
  int wordId = 0;
  int status = 0;
  int userId = 0;
  int lesson = 0, write = 0, practise = 0, recognize = 0;
  int train = 0;  // from the server, never stored

  static ChineseDictionaryUserInfo Mastered(int wordId);  // by the present learner, with all modules
};

// Both together, as screens show them.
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
