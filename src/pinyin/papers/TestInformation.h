#pragma once
// The pinyin tests as they are described in files, and the test that the child is taking now.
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
// Where a card lies when the question opens. Default: among the cards from which the child chooses. Inside:
// already in the answer, where it can't be moved.
enum class QuestionWordPositionType { Default, Inside };

// A part of a question that takes an answer: a blank, a box or a picture.
struct SubQuestionInformation {
  int subQuestionIndex = 0;
  int randomIndex = 0;  // in a Link question, the place of the picture in the row on the screen
  std::string gradeImagePath, imagePath, audioName;
  int animationIndex = -1;
};

// A card with a word or letters, which the child uses to answer a question.
struct QuestionWordInformation {
  // the part of the question to which the card belongs; a card that belongs to no part is always a wrong
  // answer
  int subQuestionIndex = 0;
  int animationIndex = -1;
  int sortIndex = 0;  // the card's place in the right order; if the cards are options, 0 marks the right one
  QuestionWordPositionType positionType = QuestionWordPositionType::Default;
  std::string answerString, audioName;
};

struct QuestionInformation {
  static constexpr size_t listCount = 3;  // how many cards the child gets in a Select question
  static constexpr size_t MostClassifyCards = 10;

  int questionIndex = 0;
  QuestionType questionType = QuestionType::Sort;
  int gradeNum = 0;  // the points for each right blank, card or line; see ComputeGrade
  std::string audioPath, questionName, questionNamePath;
  std::vector<SubQuestionInformation> subQuestionList;
  std::vector<QuestionWordInformation> questionWordList;

  bool HasKnownType() const {
    return questionType >= QuestionType::Sort && questionType <= QuestionType::DoubleChoice;
  }
  SubQuestionInformation* FindSubQuestion(int subQuestionIndex);
};
// A pointer to one question, which also keeps the whole test in memory.
using SharedQuestion = std::shared_ptr<QuestionInformation>;

struct TestInformation {
  int testIndex = 0;
  std::string testName;
  std::string subQuestionAnimationPath, subQuestionAmratureName, wordAnimationPath, wordAmratureName;
  std::string testAudioPath;
  std::vector<QuestionInformation> questionList;
};

// Reads a test file. Returns an error if the child couldn't see or finish the test.
Result<TestInformation> ParseTest(std::string_view json);

void RefusePaper();  // tells the child that the test doesn't exist, then returns to the list of tests

class ReadTestInformation : public Singleton<ReadTestInformation> {
 public:
  static constexpr std::array Index_Question_Count{8, 8, 10, 9, 12, 10, 8, 9, 10, 9, 11, 10, 13, 13, 12};

  // Loads a test; `testIndex` counts from 0. If the test's file is missing or damaged, returns null and keeps
  // the previous test loaded. The caller must then not open the test's scene.
  TestInformation* LoadTestInformation(int testIndex);
  int GetTestChapterQuestionCount() const { return Index_Question_Count[TestIndex]; }
  // Returns the sound of a card or picture; null if the name is empty.
  Asset<Clip> LoadAudio(const std::string& audioName) const;

  // Returns the picture of a tone mark. It is shown in place of the tone's name, which the child may not be
  // able to read. Null if the answer isn't a tone.
  Asset<Picture> LoadToneMark(const std::string& answer) const;

  std::shared_ptr<TestInformation> CurrentTestInformation;
  std::string SubQuestionAnimationPath, SubQuestionArmatureName, WordAnimationPath, WordArmatureName;
  std::string TestAudioPath;
  int TestIndex = 0;
  std::vector<SharedQuestion> RandomQuestionList;  // the questions in the order in which the child sees them
};

// Loads a recording. If it contains the letter o, there can be two recordings with different pronunciations;
// the parents have chosen one of them.
Asset<Clip> LoadPinyinClip(const std::string& path);

}  // namespace sprout
