#pragma once
// The pinyin tests as their files describe them, and the test that the child is taking.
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
enum class QuestionWordPositionType { Default, Inside };  // Inside: the card lies on its line from the start

// A part of a question that takes an answer: a blank, a box or a picture.
struct SubQuestionInformation {
  int subQuestionIndex = 0;
  int randomIndex = 0;  // its position on the screen in a Link question
  std::string gradeImagePath, imagePath, audioName;
  int animationIndex = -1;
};

// A card with a word or letters, which the child uses to answer a question.
struct QuestionWordInformation {
  // the sub-question where the card belongs; a card that belongs nowhere is wrong everywhere
  int subQuestionIndex = 0;
  int animationIndex = -1;
  int sortIndex = 0;  // the card's position within its sub-question; among options, 0 marks the right one
  QuestionWordPositionType positionType = QuestionWordPositionType::Default;
  std::string answerString, audioName;
};

struct QuestionInformation {
  static constexpr size_t listCount = 3;  // how many cards a Select question draws
  static constexpr size_t MostClassifyCards = 10;

  int questionIndex = 0;
  QuestionType questionType = QuestionType::Sort;
  int gradeNum = 0;  // the points for each blank, card or line; see ComputeGrade
  std::string audioPath, questionName, questionNamePath;
  std::vector<SubQuestionInformation> subQuestionList;
  std::vector<QuestionWordInformation> questionWordList;

  bool HasKnownType() const {
    return questionType >= QuestionType::Sort && questionType <= QuestionType::DoubleChoice;
  }
  SubQuestionInformation* FindSubQuestion(int subQuestionIndex);
};
// points to one question and keeps its whole test in memory
using SharedQuestion = std::shared_ptr<QuestionInformation>;

struct TestInformation {
  int testIndex = 0;
  std::string testName;
  std::string subQuestionAnimationPath, subQuestionAmratureName, wordAnimationPath, wordAmratureName;
  std::string testAudioPath;
  std::vector<QuestionInformation> questionList;
};

// Reads a test file. Returns an error if the test couldn't be shown or finished.
Result<TestInformation> ParseTest(std::string_view json);

void RefusePaper();  // tells the child that there is no test, then returns to the list

class ReadTestInformation : public Singleton<ReadTestInformation> {
 public:
  static constexpr std::array Index_Question_Count{8, 8, 10, 9, 12, 10, 8, 9, 10, 9, 11, 10, 13, 13, 12};

  // Loads a test; `testIndex` counts from 0. Returns null if its file is missing or damaged. The previous
  // test then stays loaded, and the test's scene must not be opened.
  TestInformation* LoadTestInformation(int testIndex);
  int GetTestChapterQuestionCount() const { return Index_Question_Count[TestIndex]; }
  Asset<Clip> LoadAudio(
      const std::string& audioName) const;  // the sound of a card or sub-question; null if the name is empty

  // Returns the picture of a tone mark, for children who can't read the tone's name. Null if the answer
  // isn't a tone.
  Asset<Picture> LoadToneMark(const std::string& answer) const;

  std::shared_ptr<TestInformation> CurrentTestInformation;
  std::string SubQuestionAnimationPath, SubQuestionArmatureName, WordAnimationPath, WordArmatureName;
  std::string TestAudioPath;
  int TestIndex = 0;
  std::vector<SharedQuestion> RandomQuestionList;  // the questions in the order in which the child sees them
};

// Loads a recording with the pronunciation of the letter o that the parents have chosen. Only recordings
// that differ exist in both versions.
Asset<Clip> LoadPinyinClip(const std::string& path);

}  // namespace sprout
