/*
 * ResetAttribute empties both answer lists and starts the clock, from which GetUsedTime later
 * measures the time that it stores and returns as Chinese text.
 */
#include "pinyin/papers/Answer.h"

#include "engine/core/Frame.h"
#include "engine/core/Log.h"

namespace sprout {

void Answer::Show() const {
  LogInfo("----------------开始----------------");
  LogInfo("QuestionIndex = {}", QuestionIndex);
  LogInfo("SmallIndex = {}", SubQuestionIndex);
  LogInfo("QuestionType = {}", static_cast<int>(QuestionType));
  LogInfo("SortIndex = {}", SortIndex);
  LogInfo("AnswerString = {}", AnswerString);
  LogInfo("PointLayer = {}", static_cast<int>(PointLayer));
  LogInfo("----------------结束----------------");
}

// Rounds up, to whole seconds below an hour and to whole minutes from there on: 59.2 gives 1分, and
// 3601 gives 61 minutes, thus 1小时1分. A smaller unit that is zero is left out.
std::string UsedTimeText(double seconds) {
  const int whole = static_cast<int>(std::ceil(seconds));
  if (whole < 60) return fmt::format("{}秒", whole);
  if (whole < 3600)
    return whole % 60 ? fmt::format("{}分{}秒", whole / 60, whole % 60) : fmt::format("{}分", whole / 60);
  const int minutes = (whole + 59) / 60;
  return minutes % 60 ? fmt::format("{}小时{}分", minutes / 60, minutes % 60)
                      : fmt::format("{}小时", minutes / 60);
}

void ReadAnswer::ResetAttribute() {
  TrueAnswer.clear();
  PlayerAnswer.clear();
  StartTime = Time::Now();
  PlayerGrade = 0;
  UsedTime = "0";
}

// Returns the first match or null. The pointer leads into the list itself, so it is valid only
// until that list grows or is cleared.
Answer* ReadAnswer::GetAnswer(bool isPlayerAnswer, int questionIndex, int smallIndex) {
  for (Answer& answer : isPlayerAnswer ? PlayerAnswer : TrueAnswer)
    if (answer.QuestionIndex == questionIndex && answer.SubQuestionIndex == smallIndex) return &answer;
  return nullptr;
}

std::string ReadAnswer::GetUsedTime() { return UsedTime = UsedTimeText(Time::Now() - StartTime); }

}  // namespace sprout
