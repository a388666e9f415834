// The graded pinyin test, with the child's name, the used time and the score at the top.
#include "accounts/Membership.h"
#include "engine/core/Type.h"
#include "engine/ui/Slider.h"
#include "pinyin/papers/grading/GradeController.h"
#include "pinyin/papers/grading/GradeQuestion.h"
#include "pinyin/progress/ProgressService.h"
#include "platform/AndroidHelper.h"

namespace sprout {

// The scrolling list of the graded questions, with a slider beside it.
class GradeTest : public Component {
 public:
  // Grades the questions and hands each verdict to `screen`, so it has to run before the score or
  // the list of mistakes is read.
  void LoadQuestionInformation(GradeController& screen) const;
  void InitScrollBar();
  void OnSliderValueChange(float value) { m_ScrollBar->SetVertical(value); }
  void OnScrollBarValueChange(float value) { m_Slider->SetSilently(value); }
  void Start() override { InitScrollBar(); }

  Ref<Object> m_AddOrderObject;
  Ref<Slider> m_Slider;
  Ref<ScrollView> m_ScrollBar;
};

// Needs a GradeController on an object above it, and reaches it once in Start. The used time and
// the score come from ReadAnswer, the name of the test from ReadTestInformation.
class ExaminationController : public Component {
 public:
  void Start() override;

  Ref<GradeTest> m_GradeTest;
  Ref<Armature> panda;

 private:
  void InitInformation(GradeController& screen);
  // `path` is looked up from this object, and must lead to a child with a Text, because the result
  // is used at once.
  void Write(std::string_view path, std::string text) {
    object->Child(path)->Get<Text>()->text = std::move(text);
  }
};

DESCRIBE(GradeTest, Field(m_AddOrderObject), Field(m_Slider), Field(m_ScrollBar));
DESCRIBE(ExaminationController, Field(m_GradeTest), Field(panda));

void GradeTest::InitScrollBar() {
  m_Slider->changed.Add([this](float value) { OnSliderValueChange(value); });
  // The scroll view reports a two-dimensional position. Only its vertical part matters to the
  // slider.
  m_ScrollBar->changed.Add([this](Vec2 position) { OnScrollBarValueChange(position.y); });
}

void GradeTest::LoadQuestionInformation(GradeController& screen) const {
  const auto& store = ReadTestInformation::getInstance();
  AndroidDebug::AndroidLog(
      fmt::format("SyncTrain GradeTest questionInformations={}", store.RandomQuestionList.size()));
  const int most = store.GetTestChapterQuestionCount();
  if (std::ssize(store.RandomQuestionList) > most)
    AndroidDebug::AndroidLog(fmt::format("SyncTrain dispatch2 GradeTest questionInformations={}", most));
  // InitAboutGrade adds each question's points to this total, so it must start from zero.
  // Otherwise the points of an earlier grading would be counted again.
  ReadAnswer::getInstance().PlayerGrade = 0;
  int place = 0;
  // Questions beyond the chapter's count are neither shown nor graded: with 12 in the list and a
  // count of 10, the last two are left out. `place` starts at 0, and the title shows it plus one.
  for (auto& question : store.RandomQuestionList | std::views::take(most))
    screen.Report(question,
                  GradeQuestion::Create(question, place++, false, m_AddOrderObject)->InitAboutGrade());
}

// An empty list ends here, before a score or any progress is written. Otherwise the questions must
// be loaded first, because InitInformation reads the total that the loading adds up.
void ExaminationController::Start() {
  if (ReadTestInformation::getInstance().RandomQuestionList.empty()) return RefusePaper();
  GradeController& screen = *object->GetAbove<GradeController>();
  m_GradeTest->LoadQuestionInformation(screen);
  InitInformation(screen);
}

void ExaminationController::InitInformation(GradeController& screen) {
  const auto& test = ReadTestInformation::getInstance();
  const int score = ReadAnswer::getInstance().PlayerGrade;
  Write("Info/tex-testName", test.CurrentTestInformation->testName);
  Write("Info/img-info/tex-time", ReadAnswer::getInstance().GetUsedTime());
  Write("Info/img-info/tex-grade", std::to_string(score));
  // A child without a nickname is shown with a general form of address instead of an empty label.
  const std::string name = MembershipPinYin.NickName();
  Write("Info/img-info/tex-playerName", name.empty() ? "小朋友" : name);
  // The toggle for the review appears only below 100 points: a score of 99 shows it, a score of
  // 100 leaves it hidden.
  if (score < 100) screen.OfferMistakes();
  // The progress is stored under an index one higher than TestIndex, so the test with index 0 is
  // recorded as 1.
  ProgressService::getInstance().UpdateProgressForIndex(test.TestIndex + 1, LevelResTypeSpell::Exam,
                                                        static_cast<float>(score));

  panda->Play(score < 100 ? "wave" : "happy");
  PlaySound(score < 100 ? "Audios/Test/mistakes" : "Audios/Test/full_marks");
}

}  // namespace sprout
