#pragma once
// The pinyin test papers as their files describe them, and the one that is being taken.
#include <array>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Resource.h"
#include "engine/core/Result.h"
#include "platform/Singleton.h"

namespace sprout {

class Clip;
class Picture;

enum class QuestionType { Sort, Link, Supplement, Classify, Choice, Select, DoubleChoice };
enum class QuestionWordPositionType { Default, Inside };  // Inside: on its line from the start

// A place that takes an answer: a blank, a box, a picture.
struct SubQuestionInformation {
  int subQuestionIndex = 0;
  int randomIndex = 0;  // where a Link question has shown it
  std::string gradeImagePath, imagePath, audioName;
  int animationIndex = -1;
};

// A card.
struct QuestionWordInformation {
  int subQuestionIndex = 0;  // of its right place; a card without one is a distractor
  int animationIndex = -1;
  int sortIndex = 0;  // its order in that place; of options, the right one has 0
  QuestionWordPositionType positionType = QuestionWordPositionType::Default;
  std::string answerString, audioName;
};

struct QuestionInformation {
  static constexpr size_t listCount = 3;  // cards that a Select question draws
  static constexpr size_t MostClassifyCards = 10;

  int questionIndex = 0;
  QuestionType questionType = QuestionType::Sort;
  int gradeNum = 0;  // for each unit that its type counts; see ComputeGrade
  std::string audioPath, questionName, questionNamePath;
  std::vector<SubQuestionInformation> subQuestionList;
  std::vector<QuestionWordInformation> questionWordList;

  bool HasKnownType() const {
    return questionType >= QuestionType::Sort && questionType <= QuestionType::DoubleChoice;
  }
  SubQuestionInformation* FindSubQuestion(int subQuestionIndex);
};
using SharedQuestion = std::shared_ptr<QuestionInformation>;  // keeps its whole paper

struct TestInformation {
  int testIndex = 0;
  std::string testName;
  std::string subQuestionAnimationPath, subQuestionAmratureName, wordAnimationPath, wordAmratureName;
  std::string testAudioPath;
  std::vector<QuestionInformation> questionList;
};

// Refuses a paper that could not be shown or finished.
Result<TestInformation> ParseTest(std::string_view json);

void RefusePaper();  // there is none to show: a message, then back to the list

class ReadTestInformation : public Singleton<ReadTestInformation> {
 public:
  static constexpr std::array Index_Question_Count{8, 8, 10, 9, 12, 10, 8, 9, 10, 9, 11, 10, 13, 13, 12};

  // Counted from 0. None when its file is missing or damaged; then the former test stays the current one, and
  // the paper must not be opened.
  TestInformation* LoadTestInformation(int testIndex);
  int GetTestChapterQuestionCount() const { return Index_Question_Count[TestIndex]; }
  Asset<Clip> LoadAudio(
      const std::string& audioName) const;  // of a card or sub-question; none without a name

  // For children who cannot read its name. None for answers that are no tones.
  Asset<Picture> LoadToneMark(const std::string& answer) const;

  std::shared_ptr<TestInformation> CurrentTestInformation;
  std::string SubQuestionAnimationPath, SubQuestionArmatureName, WordAnimationPath, WordArmatureName;
  std::string TestAudioPath;
  int TestIndex = 0;
  std::vector<SharedQuestion> RandomQuestionList;  // in the order in which the paper shows them
};

// A recording in the reading of the letter o that the parents have chosen. Most sound the same in both
// readings, and exist only once.
Asset<Clip> LoadPinyinClip(const std::string& path);

}  // namespace sprout
