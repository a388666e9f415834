/*
 * Turns the loaded test into one widget per usable question, shuffles the widgets and lets the
 * child page through them. The index `current` says which entry of m_Questions is shown.
 * QuestionState is MovingTest from the start of a turn until MoveQuestion ends, which keeps the
 * buttons of UIManager from starting a second one. SaveAnswer finally gathers the widgets' answers
 * in ReadAnswer.
 */
#include "pinyin/papers/QuestionController.h"

#include "engine/core/Type.h"
#include "pinyin/papers/UIManager.h"
#include "pinyin/papers/widgets/Placing.h"
#include "pinyin/papers/widgets/QuestionWidget.h"
#include "pinyin/ui/GameManagerSpell.h"
#include "platform/AndroidHelper.h"
#include "ui/AudioManager.h"
#include "ui/GlobalUi.h"

namespace sprout {

DESCRIBE(QuestionController, Field(m_UIManager), Field(m_TouchEffect), Field(QuestionState),
         Method(CurrentQuestionIndex), Method(QuestionCount), Method(ShownQuestion));

namespace {

// For each type of question, its template. They are in the order of the enumeration QuestionType.
constexpr std::array Templates{
    "Prefabs/Test/Question/Question_Sort",        "Prefabs/Test/Question/Question_Link",
    "Prefabs/Test/Question/Question_Supplement",  "Prefabs/Test/Question/Question_Classify",
    "Prefabs/Test/Question/Question_Choice",      "Prefabs/Test/Question/Question_Sort",
    "Prefabs/Test/Question/Question_DoubleChoice"};

void LogCount(std::string_view what, size_t count) {
  AndroidDebug::AndroidLog(fmt::format("SyncTrain {}={}", what, count));
}

}  // namespace

void QuestionController::Awake() {
  GameManagerSpell::Provide().ShowBtnBack();
  if (m_TouchEffect) m_TouchEffect->Stop();
}

void QuestionController::LoadQuestionInformation() {
  auto& store = ReadTestInformation::getInstance();
  auto& questions = store.CurrentTestInformation->questionList;
  LogCount("m_Information.questionList", questions.size());
  // Cuts the list in the shared test itself, before the loop below takes pointers into it. If the
  // table says 8 and the file holds 10 questions, the last two are dropped.
  if (const size_t most = store.GetTestChapterQuestionCount(); questions.size() > most) {
    questions.resize(most);
    LogCount("dispatch1 m_Information.questionList", most);
  }
  for (QuestionInformation& question : questions) {
    // An unknown type would index outside Templates.
    if (!question.HasKnownType()) continue;
    auto* widget =
        Create(Templates[static_cast<size_t>(question.questionType)], object)->Get<QuestionWidget>();
    // The pointer leads to this question but shares ownership of the whole test, so the question
    // lives as long as the widget holds it.
    widget->InitQuestionInformation({store.CurrentTestInformation, &question}, 0);
    m_Questions.push_back(widget);
  }
  LogCount("m_Questions.Count", m_Questions.size());
  // ParseTest accepts a test with a single question of known type, and the cut above may have
  // dropped just that one.
  if (m_Questions.empty()) return RefusePaper();

  RandomQuestionList();
  for (auto& widget : m_Questions | std::views::drop(1)) {
    widget->object->SetPosition({SceneWidth, 0});
    widget->object->SetActive(false);
  }
  m_UIManager->ShowPlace();
  // Speaks the first question's title one frame later, because sounds can only be played when all components
  // have started.
  NextFrameDo([this] { PlayTittleAudio(); }, this);
}

void QuestionController::RandomQuestionList() {
  SwapShuffle(m_Questions);
  auto& shown = ReadTestInformation::getInstance().RandomQuestionList;
  shown.clear();
  for (auto& widget : m_Questions) shown.push_back(widget->Information());
  LogCount("RandomQuestionList", shown.size());
}

QuestionInformation QuestionController::ShownQuestion() const {
  return *m_Questions.at(current)->Information();
}

void QuestionController::TurnNextQuestion() {
  // A test with one question also gets here from the "next" arrow, because IsLastQuestion is false
  // for it.
  if (current + 1 < QuestionCount()) Turn(1);
  else m_UIManager->AskToSubmit();
}

void QuestionController::TurnLastQuestion() {
  if (current > 0) Turn(-1);
  else m_UIManager->OpenButtonClick();
}

void QuestionController::Turn(int step) {
  QuestionState = QuestionState::MovingTest;
  // The objects are picked with the old value of `current`. MoveQuestion waits before it does
  // anything else, so its later steps see the new value.
  StartTask(MoveQuestion(m_Questions[current + step]->object, m_Questions[current]->object, step > 0));
  current += step;
}

// Questions before the current one wait on the left, those after it on the right. The leaving
// question goes to the side that keeps this true, so the entering one needs no start position.
Task QuestionController::MoveQuestion(Ref<Object> enterObj, Ref<Object> exitObj, bool isNext) {
  co_await Seconds{0.3};
  if (AudioManager* audio = AudioManager::_instance()) audio->StopAllAudio();
  enterObj->SetActive(true);
  m_UIManager->ShowPlace();
  MoveTo(enterObj, {0, 0}, {.time = 0.3f});
  MoveTo(exitObj, {isNext ? -SceneWidth : SceneWidth, 0}, {.time = 0.3f});
  // The questions fade in and out while they slide, because a wide screen also shows a strip of the
  // neighbouring questions.
  enterObj->groupAlpha = 0;
  FadeTo(enterObj, 1, {.time = 0.15f});
  FadeTo(exitObj, 0, {.time = 0.3f});
  // Longer than the slide and the fade of 0.3 seconds, so that exitObj is hidden only after both
  // are over.
  co_await Seconds{0.5};

  PlayTittleAudio();
  exitObj->SetActive(false);
  if (IsLastQuestion()) m_UIManager->ShowSubmitButton();
  m_UIManager->OpenButtonClick();
}

// Appends without clearing, so a second call for the same test would store each answer twice.
void QuestionController::SaveAnswer() const {
  auto& store = ReadAnswer::getInstance();
  for (auto& widget : m_Questions) {
    std::ranges::copy(widget->m_PlayerAnswer, std::back_inserter(store.PlayerAnswer));
    std::ranges::copy(widget->m_TrueAnswer, std::back_inserter(store.TrueAnswer));
  }
}

void QuestionController::PlayTittleAudio() const {
  AudioManager* audio = AudioManager::_instance();
  if (!audio || m_Questions.empty()) return;
  audio->PlayTittleAudio(LoadPinyinClip(m_Questions[current]->Information()->audioPath));
}

}  // namespace sprout
