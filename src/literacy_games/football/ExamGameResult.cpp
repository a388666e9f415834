// The result screen of the literacy character test. It also updates the learner's progress with the tested
// characters.
#include "accounts/Membership.h"
#include "literacy_games/football/ExamGame.h"
#include "literacy_games/football/ExamScreens.h"
#include "platform/ApplicationUtil.h"
#include "platform/GoldTypes.h"
#include "platform/PreferenceKeys.h"
#include "progress/characters/ChineseDictionaryService.h"
#include "resources/lists/ExamDal.h"
#include "ui/AudioHelper.h"

namespace sprout {

using ExamRules::Words;

// The grade counts wrong answers, not characters: one character missed in both halves counts
// twice. SaveResult runs again at the end of each repeated test.
void ExamGame::ToResult() {
  resultPlane->SetActive(true);
  ShowResultWords();
  AudioHelper::PlayAudio(audio, worngDict.empty() ? "Exam/result_1" : "Exam/result_2");
  ShowGrade(ExamRules::GradeOf(int(worngDict.size()), Questions()));
  SaveResult();
}

void ExamGame::ShowResultWords() {
  plane->SetAnchoredPosition({0, (isOnlyModel ? -0.6f : -0.1f) * PixelsPerUnit});
  // Cells 0 to 4 stand for the first five questions and 5 to 9 for the second five, each in the
  // order of wordDatas. The remainder keeps the index valid for the cells that are hidden in a
  // test of five questions.
  for (int i = 0; i < plane->ChildCount(); ++i) {
    Object* cell = plane->Child(i);
    const ExamRules::Word& word = wordDatas[i % Words];
    cell->SetActive(i < Questions());
    ShowExamWord(cell->Child("word")->Get<Image>(), word.word);
    // Questions are asked in shuffled order, so a miss is matched by character and half, not by
    // position. A miss at question 7 gives (7 - 1) / 5 = 1 and marks the character's cell among 5
    // to 9, not the one among 0 to 4.
    cell->Child("missed")->SetActive(std::ranges::any_of(worngDict, [&](auto& miss) {
      return miss.second == word.wordId && (miss.first - 1) / Words == i / Words;
    }));
  }
}

void ExamGame::ShowGrade(ExamRules::Grade grade) {
  constexpr Color Red{0.94f, 0.33f, 0.27f, 1}, Blue{0.18f, 0.58f, 0.84f, 1};
  person->text = fmt::format("{}%", grade.score);
  person->color = grade.isGood ? Red : Blue;
  personTxt->text =
      fmt::format("超过全国{}{}", grade.beaten, grade.isGood ? "%的小朋友！" : "%的小朋友,要继续加油啊！");
  StartTask(grade.isGood ? playAnimat(jiangbei, "1", "2") : playAnimat(jiangbei, "3", "4"));
  StartTask(grade.isGood ? playZefAnimat("1", "3", "2") : playZefAnimat("4", "6", "5"));
}

void ExamGame::SaveResult() {
  // Writes a status for each tested character, including those answered correctly.
  ChineseDictionaryService::getInstance().UpdateStatus(
      ExamRules::RecordsOf(wordDatas, worngDict, Membership.UserId()));
  UserDefaultKey::LearnExamTemp.Set(0);
  UserDefaultKey::LearnTotalTemp.Set(0);
  if (wasSelected) ExamDal::TellLearned(0);
  ApplicationUtil::SetGoldNumTemp(ApplicationUtil::GoldTypeChineseExam, ApplicationUtil::GoldNum05, 0);
}

// The names are taken by value because the task continues after ShowGrade has returned. Waiting
// for the duration lets the first animation finish before the second replaces it.
Task ExamGame::playAnimat(Ref<Armature> arm, std::string one, std::string two) {
  co_await Seconds{arm->Play(one).duration};
  arm->Play(two, 0);
}

Task ExamGame::playZefAnimat(std::string one, std::string two, std::string three) {
  co_await Seconds{zef2->Play(one).duration};
  co_await Seconds{zef2->Play(two, 5).duration};
  zef2->Play(three, 0);
}

}  // namespace sprout
