/*
 * Describes the fields of the result and record types, and provides helpers that split a word,
 * colour its answer and build sample data.
 */
#include "pinyin/training/TrainingResults.h"

#include "engine/core/Type.h"

namespace sprout {

DESCRIBE(TrainingLetter, Field(letters), Field(tone), Field(tone_pos), Field(need_change_letter));
DESCRIBE(TrainingWord, Field(word), Field(isRight), Field(selectIndex), Field(tone), Field(tone_pos),
         Field(answer_letters), Field(need_change_letter), Field(selectLetters));
DESCRIBE(TrainingResult, Field(rightCount), Field(errCount), Field(details));
DESCRIBE(TrainingWordModel, Field(word), Field(isRight), Field(selectIndex), Field(answer_letters),
         Field(selectStrs));
DESCRIBE(TrainingResultModel, Field(rightCount), Field(errCount), Field(details));
DESCRIBE(TrainingRecordDataItem, Field(scene_id), Field(user_id), Field(right_num), Field(wrong_num),
         Field(create_time));
DESCRIBE(TrainingLocalResult, Field(localResult));
DESCRIBE(TrainingRecordData, Field(scene_id), Field(name), Field(user_id), Field(finish_num), Field(records));
DESCRIBE(TrainRecordModel, Field(err_code), Field(data), Field(err_msg));

// "mi 米" gives "mi" and "米". Without a blank the whole text is the pinyin; the check is needed
// because npos + 1 wraps to 0 and would return the word again.
PinyinAndCharacter SplitWord(const std::string& word) {
  const size_t blank = word.find(' ');
  return {word.substr(0, blank), blank == word.npos ? "" : word.substr(blank + 1)};
}

std::string MarkedPinyin(const TrainingWordModel& word) {
  std::string pinyin = SplitWord(word.word).pinyin, answer = word.answer_letters;
  // The first matching option wins, since `answer` is no longer empty afterwards. For "mǐ 米" with
  // the options "p" and "m", the m turns red.
  for (const std::string& option : word.selectStrs)
    if (answer.empty() && pinyin.find(option) != pinyin.npos) answer = option;
  // Searching for an empty text would succeed at 0 and insert empty colour tags. An answer that
  // doesn't occur leaves the pinyin unmarked.
  const size_t place = answer.empty() ? pinyin.npos : pinyin.find(answer);
  if (place != pinyin.npos) pinyin.replace(place, answer.size(), "<color=#D60501>" + answer + "</color>");
  return pinyin;
}

// Alternates two words, eight times each. rightCount is set on its own, not counted from the
// details.
TrainingResult SampleTrainingResult() {
  const TrainingWord rice{
      "mi 米", 1,   2,   3,
      2,       "m", "i", {{.letters = "m"}, {.letters = "p"}, {.letters = "f"}, {.letters = "b"}}};
  const TrainingWord green{
      "lv 绿", 0, 3, 4, 2, "v", "", {{"v", 1, 1, ""}, {"v", 2, 1, ""}, {"v", 3, 1, ""}, {"v", 4, 1, ""}}};
  TrainingResult sample{.rightCount = 10};
  for (int i = 0; i < 16; ++i) sample.details.push_back(i % 2 ? green : rice);
  return sample;
}

}  // namespace sprout
