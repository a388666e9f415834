/*
 * Reads a test from its JSON file, checks it and makes it the current one. LoadTestInformation
 * calls ReadTest, which checks the index and the file and passes the text to ParseTest. Only a
 * test that passes these checks replaces CurrentTestInformation, TestIndex and the paths.
 * LoadAudio later puts the stored audio path before the names of sounds.
 */
#include "pinyin/papers/TestInformation.h"

#include "engine/core/Type.h"
#include "engine/files/Bundles.h"
#include "engine/sound/Clip.h"
#include "net/Reply.h"
#include "pinyin/papers/Answer.h"
#include "pinyin/ui/GameManagerSpell.h"
#include "platform/AndroidHelper.h"
#include "platform/PreferenceKeys.h"

namespace sprout {

DESCRIBE(SubQuestionInformation, Field(subQuestionIndex), Field(randomIndex), Field(gradeImagePath),
         Field(imagePath), Field(audioName), Field(animationIndex));
DESCRIBE(QuestionWordInformation, Field(subQuestionIndex), Field(animationIndex), Field(sortIndex),
         Field(positionType), Field(answerString), Field(audioName));
DESCRIBE(QuestionInformation, Field(questionIndex), Field(questionType), Field(gradeNum), Field(audioPath),
         Field(questionName), Field(questionNamePath), Field(subQuestionList), Field(questionWordList));
DESCRIBE(TestInformation, Field(testIndex), Field(testName), Field(subQuestionAnimationPath),
         Field(subQuestionAmratureName), Field(wordAnimationPath), Field(wordAmratureName),
         Field(testAudioPath), Field(questionList));

namespace {

// Sort and Select need only cards, Select at least three; the other known types need a card and a
// sub-question. So a Classify question with 11 cards is refused, and so is a Link question without
// sub-questions.
bool CanBeShown(const QuestionInformation& question) {
  const size_t cards = question.questionWordList.size();
  // A question of unknown type is no error here, because the test skips it.
  if (!question.HasKnownType()) return true;
  if (question.questionType == QuestionType::Sort) return cards > 0;
  if (question.questionType == QuestionType::Select) return cards >= QuestionInformation::listCount;
  if (question.questionType == QuestionType::Classify && cards > QuestionInformation::MostClassifyCards)
    return false;
  return cards > 0 && !question.subQuestionList.empty();
}

Result<TestInformation> ReadTest(int testIndex) {
  // The table has 15 entries, so 0 to 14 pass. GetTestChapterQuestionCount later uses the accepted
  // index without a check of its own.
  if (testIndex < 0 || testIndex >= std::ssize(ReadTestInformation::Index_Question_Count))
    return Error{"There is no such test.", {}};
  auto file = TryLoad<TextFile>(fmt::format("config/Test/TestConfiguration{}", testIndex));
  if (!file || file->text.empty()) return Error{"Its file is missing or empty.", {}};
  return ParseTest(file->text);
}

}  // namespace

// Returns the first match or null. The pointer is valid only until subQuestionList changes.
SubQuestionInformation* QuestionInformation::FindSubQuestion(int subQuestionIndex) {
  auto found =
      std::ranges::find(subQuestionList, subQuestionIndex, &SubQuestionInformation::subQuestionIndex);
  return found == subQuestionList.end() ? nullptr : &*found;
}

Result<TestInformation> ParseTest(std::string_view json) {
  auto test = JsonHelper::getModel<TestInformation>(json);
  if (!test) return test;
  if (std::ranges::none_of(test->questionList, &QuestionInformation::HasKnownType))
    return Error{"It has no questions.", {}};
  std::set<int> indexes;
  // Indexes must be unique, because ReadAnswer::GetAnswer looks answers up by them: 1, 2, 2 is
  // refused at the second 2. Questions of unknown type count here too.
  for (const QuestionInformation& question : test->questionList)
    if (!CanBeShown(question) || !indexes.insert(question.questionIndex).second)
      return Error{fmt::format("Question {} cannot be shown.", question.questionIndex), {}};
  return test;
}

// The scene changes only in the callback, so this function returns while the test's scene is still
// open, and callers must not go on with the test.
void RefusePaper() {
  GameManagerSpell::Provide().ShowMsg("未获取到试卷信息", [] {
    GameManagerSpell::Provide().HideBtnBack();
    AndroidHelper::LoadScene("ExamListScene");
  });
}

TestInformation* ReadTestInformation::LoadTestInformation(int testIndex) {
  // The question order and the answers are cleared even if loading then fails and the previous
  // test stays current.
  RandomQuestionList.clear();
  ReadAnswer::getInstance().ResetAttribute();
  auto test = ReadTest(testIndex);
  if (!test) {
    LogWarning("Test {}: {}", testIndex, test.error().message);
    AndroidDebug::AndroidLog(
        fmt::format("SyncTrain testIndex={}dispatch preTestIndex={}", testIndex, TestIndex));
    return nullptr;
  }
  LogInfo("Load TestInformation File Success");
  TestIndex = testIndex;
  const size_t count = test->questionList.size();
  AndroidDebug::AndroidLog(fmt::format("SyncTrain testIndex={}, TextAsset Length={}", testIndex, count));

  SubQuestionAnimationPath = test->subQuestionAnimationPath;
  SubQuestionArmatureName = test->subQuestionAmratureName;
  WordAnimationPath = test->wordAnimationPath;
  WordArmatureName = test->wordAmratureName;
  TestAudioPath = test->testAudioPath;
  // Replaces the pointer, not the object behind it: questions of the previous test that are still
  // held through a SharedQuestion stay valid.
  CurrentTestInformation = std::make_shared<TestInformation>(std::move(*test));
  AndroidDebug::AndroidLog(fmt::format("SyncTrain questionList Length={}", count));
  return CurrentTestInformation.get();
}

Asset<Clip> ReadTestInformation::LoadAudio(const std::string& audioName) const {
  return audioName.empty() ? nullptr : LoadPinyinClip(TestAudioPath + audioName);
}

Asset<Picture> ReadTestInformation::LoadToneMark(const std::string& answer) const {
  return answer.empty() ? nullptr : TryLoad<Picture>("Sprites/Test/Tones/" + answer);
}

// Tries the recording with the chosen suffix first and falls back to the plain one if there is
// none. With an empty suffix the first attempt is skipped, since it would load the plain path
// anyway.
Asset<Clip> LoadPinyinClip(const std::string& path) {
  const std::string suffix = AppConstSpell::UserDefault_Subfix_Wo.Get();
  Asset<Clip> special = suffix.empty() ? nullptr : TryLoad<Clip>(path + suffix);
  return special ? special : Load<Clip>(path);
}

}  // namespace sprout
