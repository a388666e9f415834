#pragma once
// The results of a level of the syllable training, and the records of them that are stored and sent. Results
// exist in two formats.
#include <cstdint>
#include <string>
#include <vector>

namespace sprout {

// A possible answer in training levels with letter cards. The letters have no tone marks and write ü as v;
// the tone is stored separately.
struct TrainingLetter {
  std::string letters;
  int tone = 0, tone_pos = 0;  // `tone_pos` is the position, from 1, of the letter that bears the tone mark
  // The letter that loses its dot, because the tone mark takes the dot's place.
  std::string need_change_letter;
};

struct TrainingWord {
  std::string word;  // the word's pinyin and character, such as "mi 米"
  int isRight = 0;   // despite its name, 1 means that the answer was wrong
  int selectIndex = 0, tone = 0, tone_pos = 0;
  std::string answer_letters, need_change_letter;
  std::vector<TrainingLetter> selectLetters;
};

struct TrainingResult {
  int rightCount = 0, errCount = 0;
  std::vector<TrainingWord> details;
};

// A word and its possible answers in training levels with texts. The texts are shown unchanged.
struct TrainingWordModel {
  std::string word;  // the word's pinyin and character, such as "mǐ 米"
  int isRight = 0;   // despite its name, 1 means that the answer was wrong
  int selectIndex = 0;
  // The right answer; if empty, it is the first option that occurs in the word's pinyin.
  std::string answer_letters;
  std::vector<std::string> selectStrs;
};

struct TrainingResultModel {
  int rightCount = 0, errCount = 0;
  std::vector<TrainingWordModel> details;
};

struct TrainingRecordDataItem {
  std::string scene_id, user_id, right_num, wrong_num;
  int64_t create_time = 0;  // when the training ended, by the server's clock
  bool operator==(const TrainingRecordDataItem&) const = default;
};

struct TrainingLocalResult {
  std::vector<TrainingRecordDataItem> localResult;
};

// The history of one training level, as the server has stored it.
struct TrainingRecordData {
  std::string scene_id, name, user_id;
  int finish_num = 0;
  std::vector<TrainingRecordDataItem> records;
};

struct TrainRecordModel {
  int err_code = -1;
  std::vector<TrainingRecordData> data;
  std::string err_msg;
};

struct PinyinAndCharacter {
  std::string pinyin, character;
};
PinyinAndCharacter SplitWord(const std::string& word);
// returns the word's pinyin with the part that the child was asked for in red
std::string MarkedPinyin(const TrainingWordModel& word);
TrainingResult SampleTrainingResult();

}  // namespace sprout
