#pragma once
// The results of a training level, which exist in two formats, and the records that are kept of them.
#include <cstdint>
#include <string>
#include <vector>

namespace sprout {

// The result format for levels with letter cards. Letters are plain, ü is written as v, and the tone is
// separate.
struct TrainingLetter {
  std::string letters;
  int tone = 0, tone_pos = 0;      // `tone_pos` is the position of the letter with the tone mark, from 1
  std::string need_change_letter;  // the letter that loses its dot under the tone mark
};

struct TrainingWord {
  std::string word;  // pinyin and character, such as "mi 米"
  int isRight = 0;   // 1 means that the answer was wrong
  int selectIndex = 0, tone = 0, tone_pos = 0;
  std::string answer_letters, need_change_letter;
  std::vector<TrainingLetter> selectLetters;
};

struct TrainingResult {
  int rightCount = 0, errCount = 0;
  std::vector<TrainingWord> details;
};

// The result format for levels with texts, which are shown unchanged.
struct TrainingWordModel {
  std::string word;  // pinyin and character, such as "mǐ 米"
  int isRight = 0;   // 1 means that the answer was wrong
  int selectIndex = 0;
  std::string answer_letters;  // if empty, the first option that occurs in the word's pinyin is the answer
  std::vector<std::string> selectStrs;
};

struct TrainingResultModel {
  int rightCount = 0, errCount = 0;
  std::vector<TrainingWordModel> details;
};

struct TrainingRecordDataItem {
  std::string scene_id, user_id, right_num, wrong_num;
  int64_t create_time = 0;  // when the training was finished, by the server's clock
  bool operator==(const TrainingRecordDataItem&) const = default;
};

struct TrainingLocalResult {
  std::vector<TrainingRecordDataItem> localResult;
};

// The server's history of one training level, and of all levels.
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
// returns the word's pinyin with the asked part in red
std::string MarkedPinyin(const TrainingWordModel& word);
TrainingResult SampleTrainingResult();
// sample records of the current learner with the current time
std::vector<TrainingRecordDataItem> SampleTrainingRecords(int levelId);

}  // namespace sprout
