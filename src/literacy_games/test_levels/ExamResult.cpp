// The result screen of a literacy test level, with the score and the ten answers. The level counts as
// completed with any score.
#include "accounts/Membership.h"
#include "engine/text/Text.h"
#include "engine/ui/Image.h"
#include "lessons/LevelSceneHelper.h"
#include "lessons/WrongAnswers.h"
#include "platform/ApplicationUtil.h"
#include "progress/characters/ChineseDictionaryService.h"
#include "progress/characters/ChineseSkipService.h"
#include "progress/stores/StudyProgressService.h"
#include "ui/animation/TweenUtil.h"

namespace sprout {

// Fills in the result of a test and animates its badge. `SetResult` marks the ten answers, updates
// the status of the words and passes the number of mistakes to `ShowScore`. The animation runs
// separately: `Start` enlarges the badge, and `TweenOncomplete` shakes it and shrinks it again.
class ExamResult : public Component {
 public:
  void SetResult(WrongAnswers dicWrong, WrongAnswers dicWrongSecond);
  void ClickReplay() { LevelSceneHelper::LoadExam(); }
  void ClickBack() { LevelSceneHelper::ActionBack(); }

  void Start() override {
    TweenUtil::ScaleTo(imgResult->object, object, {1.4f, 1.4f, 1.4f}, 0.3f, 0, "ZoomAdd");
  }
  void TweenOncomplete(std::string tag);

  // A word that isn't in the dictionary gives an empty text and the id 0, which keeps it out of
  // the status update.
  static std::string GetWord(const ChineseDictionaryInfo* info) { return info ? info->word : ""; }
  static int GetWordId(const ChineseDictionaryInfo* info) { return info ? info->wordId : 0; }

 private:
  DESCRIBED;
  static constexpr int Words = 5, Questions = 10, GoodScore = 70;
  void ShowScore(int wrong);

  Ref<Image> imgResult, imgZef, imgPercent;
  Ref<Text> textPercent;
};

void ExamResult::SetResult(WrongAnswers dicWrong, WrongAnswers dicWrongSecond) {
  const int level = LevelSceneHelper::LevelId;
  auto& progress = StudyProgressService::getInstance();
  auto& dictionary = ChineseDictionaryService::getInstance();
  if (!progress.CompleteGame(level)) ApplicationUtil::tempLevelId = 0;

  int wrong = 0;
  ChineseDictionaryService::Rows rows;
  for (int i = 0; i < Questions; ++i) {
    // Both sets count their questions from 1 to 5. For i = 7, this reads question 3 of the second
    // set.
    const bool isWrong = (i < Words ? dicWrong : dicWrongSecond)[i % Words + 1] > 0;
    wrong += isWrong;
    Object* slot = object->FindBelow("examWord" + std::to_string(i + 1));
    // The mistake is already counted here, so a missing slot doesn't change the score.
    if (!slot) continue;
    // The test asks for the words of the five levels before it: level 6 covers levels 1 to 5. Each
    // word comes up twice, at i and at i + 5.
    const auto* word = dictionary.GetChineseByLevelId(level - Words + i % Words);
    slot->Child("Text")->Get<Text>()->text = GetWord(word);
    slot->Child("imgResult")
        ->Get<Image>()
        ->SetPicture(Load<Picture>(isWrong ? "Sprites/Exam/wrong" : "Sprites/Exam/right"));
    const int wordId = GetWordId(word);
    // Words on the skip list keep their status, whatever the answer was.
    if (wordId <= 0 || ChineseSkipService::getInstance().Has(wordId)) continue;
    if (isWrong) rows.push_back({wordId, LearningCharacter, Membership.UserId()});
    else rows.push_back(ChineseDictionaryUserInfo::Mastered(wordId));
  }
  ShowScore(wrong);
  if (!rows.empty()) dictionary.UpdateStatus(rows);
  progress.UpdateProgressForLevel(level, StudyType::Game, 1, 3);
}

void ExamResult::ShowScore(int wrong) {
  // Multiplies before dividing, as integer division would otherwise turn 7 / 10 into 0. Three
  // mistakes give 70, which is just enough for the good pictures.
  const int score = 100 * (Questions - wrong) / Questions;
  imgPercent->SetFill(score / 100.f);
  textPercent->text = fmt::format("{}%", score);
  imgResult->SetPicture(Load<Picture>(score >= GoodScore ? "Sprites/Exam/good" : "Sprites/Exam/bad"));
  imgZef->SetPicture(Load<Picture>(score >= GoodScore ? "Sprites/Exam/zef_good" : "Sprites/Exam/zef_bad"));
}

void ExamResult::TweenOncomplete(std::string tag) {
  // Other animations report here too, such as the shaking started below, and must not start it
  // again.
  if (tag != "ZoomAdd") return;
  TweenUtil::PunchRotation(imgResult->object, object, {1, 1, 30}, 1, 0, "PunchRotation");
  After(0.5, [this] { TweenUtil::ScaleTo(imgResult->object, object, {1, 1, 1}, 0.5f); }, this);
}

DESCRIBE(ExamResult, Field(imgResult), Field(imgZef), Field(imgPercent), Field(textPercent),
         Method(SetResult), Method(ClickReplay), Method(ClickBack), Method(TweenOncomplete));

}  // namespace sprout
