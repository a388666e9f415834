#pragma once
// The data of the literacy course's characters, and a child's progress with each of them.
#include <cstdint>
#include <string>
#include <vector>

namespace sprout {

enum CharacterStatus { NewCharacter, LearningCharacter, MasteredCharacter };

struct ChineseDictionaryInfo {
  int wordId = 0;
  std::string word;
  int levelId = 0;  // number of the literacy level that teaches the character
  int status = 0;
  std::string x, y;
  int train = 0;  // the learner's result in the training game for characters; it isn't stored
};

// A learner's progress with one character. `lesson`, `write`, `practise` and `recognize` are 1 once the
// learner has completed that part of the level.
struct ChineseDictionaryUserInfo {
  int wordId = 0;
  int status = 0;
  int userId = 0;
  int lesson = 0, write = 0, practise = 0, recognize = 0;
  // The result in the training game for characters; sent by the server, but not stored on the device.
  int train = 0;
  // When the status has changed on the server, and when the character was last practised or tested on any
  // device. The device doesn't store these times.
  int64_t time = 0, played = 0;

  // Returns a record that says that the learner who is logged in has fully mastered the character.
  static ChineseDictionaryUserInfo Mastered(int wordId);
};

// A character and the learner's progress with it, for screens that show both.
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
