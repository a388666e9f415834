#pragma once
// The results of a training level, in one of two forms, and the records that are kept of them.
#include <cstdint>
#include <string>
#include <vector>

namespace sprout {

// The form for letter cards: plain letters, with ü as v, and the tone apart.
struct TrainingLetter {
  std::string letters;
  int tone = 0, tone_pos = 0;      // the letter that carries it, from 1
  std::string need_change_letter;  // loses its dot under the mark
};

struct TrainingWord {
  std::string word;  // "mi 米"
  int isRight = 0;   // 1 means that the answer was wrong
  int selectIndex = 0, tone = 0, tone_pos = 0;
  std::string answer_letters, need_change_letter;
  std::vector<TrainingLetter> selectLetters;
};

struct TrainingResult {
  int rightCount = 0, errCount = 0;
  std::vector<TrainingWord> details;
};

// The form for texts, which are shown as they are.
struct TrainingWordModel {
  std::string word;  // "mǐ 米"
  int isRight = 0;   // 1 means that the answer was wrong
  int selectIndex = 0;
  std::string answer_letters;  // empty: the first option that occurs in the pinyin
  std::vector<std::string> selectStrs;
};

struct TrainingResultModel {
  int rightCount = 0, errCount = 0;
  std::vector<TrainingWordModel> details;
};

struct TrainingRecordDataItem {
  std::string scene_id, user_id, right_num, wrong_num;
  int64_t create_time = 0;  // by the server's clock
  bool operator==(const TrainingRecordDataItem&) const = default;
};

struct TrainingLocalResult {
  std::vector<TrainingRecordDataItem> localResult;
};

// The server's history of one level, and of all.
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
std::string MarkedPinyin(const TrainingWordModel& word);  // with what was asked for in red
TrainingResult SampleTrainingResult();
std::vector<TrainingRecordDataItem> SampleTrainingRecords(int levelId);  // of the present learner, made now

}  // namespace sprout
