/*
 * Leads through a quiz from loading to the final score. Awake reads the question texts and creates
 * the audio players; Start checks the package and either gives up with a message or shows the
 * first question. `step` selects the question for the layout, the text and the pictures, and
 * SetExamData stores each verdict under it. NextStep moves on until the last question, and GameSet
 * turns the stored verdicts into score, progress and gold.
 */
#include "math/quizzes/game/MathGameManager.h"

#include "engine/files/Bundles.h"
#include "math/progress/MathStudyProgressService.h"
#include "math/quizzes/game/AudioList.h"
#include "math/quizzes/game/ButtonIron.h"
#include "math/quizzes/game/QuestionBoard.h"
#include "math/quizzes/game/ResultPages.h"
#include "math/quizzes/list/ExamSceneHelper.h"
#include "net/Reply.h"
#include "platform/ApplicationUtil.h"
#include "platform/GoldTypes.h"
#include "ui/Say.h"
#include "ui/ScreenFitting.h"
#include "ui/buttons/TriggerButton.h"

namespace sprout {
using namespace MathTest;

static Asset<Template> TemplateInBundle(const char* name) {
  return MathGameResources::Load<Template>(fmt::format("MathTest/{}.prefab", name));
}

// Returns null if the package lacks the template.
static Object* CreateFromBundle(const char* name, Object* parent = nullptr) {
  const auto found = TemplateInBundle(name);
  return found ? found->Create(parent, name) : nullptr;
}

// Divides as float, because an integer division would give 0 as soon as one answer is wrong. Three
// questions with one wrong give 66. `questions` must not be 0; FindFault rejects a quiz without
// questions before it starts.
int MathTest::ScoreOf(int questions, int wrong) {
  return int(float(questions - wrong) / float(questions) * 100);
}

void MathGameManager::Awake() {
  SceneSingleton::Awake();
  const std::string path = fmt::format("Json/{}/question", id);
  LogInfo("{}", path);
  // If the file is missing or unreadable, questionData stays empty. Start then finds too few texts
  // and refuses the quiz.
  if (auto file = MathGameResources::Load<TextFile>(path + ".json"))
    if (auto read = JsonHelper::getModel<QuestionData>(file->text)) questionData = *read;
  player1 = Object::Create("player1")->Add<AudioSource>();
  player2 = Object::Create("player2")->Add<AudioSource>();
  if (!Camera::Main()) return;
  ScreenFixedUtil::Fixed(Ref(FindFirst<ButtonIron>())->object);
  ScreenFixedUtil::Fixed(Ref(FindFirst<TextManager>())->label->object->Ancestor(2));
}

void MathGameManager::Start() {
  if (const std::string fault = FindFault(); !fault.empty()) {
    LogWarning("test {} cannot be played: {}", id, fault);
    SliderController::ProxyFace->object->SetActive(false);
    ExamSceneHelper::DiscardPackage();
    return ShowMsg("同步测试资源不完整，请返回后重新下载", ExamSceneHelper::ActionBack);
  }
  // One entry for each question, since SetExamData writes with at() and doesn't enlarge the list.
  examDatas.assign(max_step(), {});
  InitData(step);
  LoadSpeaker();
}

// The order of the checks matters: the early ones make sure that the indices used in the loop
// exist. Only questions from `step` on are checked for pictures, layout and text panel, as earlier
// ones aren't shown.
std::string MathGameManager::FindFault() const {
  if (step < 0 || step >= max_step()) return "there is no first question";
  if (std::ssize(questionData.questions) < max_step()) return "too few question texts";
  if (!TemplateInBundle("audio_object")) return "there is no speaker";
  int specialsTaken = 0;
  for (int i = step; i < max_step(); ++i) {
    const QuestionField& question = StaticConfig::ProxyFace->getQuestion(i);
    // Must come before Fits and the type check below, which both read the first picture.
    if (question.sprites.empty() ||
        !std::ranges::all_of(question.sprites, [](auto& s) { return !!s.sprite; }))
      return fmt::format("question {} lacks a picture", i + 1);
    if (!Ref(FindFirst<TypeLayoutSelection>())->Fits(question, specialsTaken))
      return fmt::format("question {} does not fit its layout", i + 1);
    if (!Ref(FindFirst<TextManager>())->CanShow(questionData.questions[i].text))
      return fmt::format("question {} lacks its text panel", i + 1);
    // Questions with a type from InRow on get their layout through SelectionOtherLayout in
    // InitData. This count tells Fits how many of them came before.
    if (question.getSprite(0).type >= InRow) ++specialsTaken;
  }
  return {};
}

void MathGameManager::LoadSpeaker() {
  // Can't be null here, because FindFault has already looked for this template.
  Object* speaker = CreateFromBundle("audio_object");
  AudioList::ProxyFace->audio = speaker;
  ScreenFixedUtil::Fixed(speaker);
  const auto read = [figure = Ref(speaker->Child(0))] { AudioList::ProxyFace->Touch(figure); };
  // Runs once without a tap; later taps on the figure run the same function. AudioList must know
  // the speaker by now.
  read();
  TriggerButton(speaker->Child(0), TriggerButtonComponent::_Collider).AddClickListener(read);
}

// The type of the first picture decides the layout of the whole question. The layout is chosen
// before the pictures are handed out, because each layout has its own TextureManager.
void MathGameManager::InitData(int _step) {
  const StaticConfig& config = *StaticConfig::ProxyFace;
  const int type = config.getQuestion(_step).getSprite(0).type;
  const Ref layouts = FindFirst<TypeLayoutSelection>();
  if (type < InRow) {
    layouts->SelectionLayout(config.getCount(_step));
    layouts->SetPosition(
        {SliderController::ProxyFace->object->Position().x, type == BelowPicture ? -0.6f : -0.4f});
  } else {
    layouts->SelectionOtherLayout();
  }
  // MultiSelect judges by this list, so pictures chosen in an earlier question must not remain in
  // it.
  if (type == MultiChoice) temp_multiObject.clear();
  if (type == UpAndDown) layouts->SelectionUpAndDownLayout();
  const Ref texts = FindFirst<TextManager>();
  texts->InitQuestionData(questionData.questions.at(_step).text);
  texts->UpdateLabel(std::to_string(_step + 1));
  UpdataTexture(_step);
}

void MathGameManager::UpdataTexture(int index) {
  std::vector<Asset<Picture>> pictures;
  for (const SpriteField& entry : StaticConfig::ProxyFace->getSprite(index)) pictures.push_back(entry.sprite);
  Ref(FindFirst<TextureManager>())->UpdateSprite(pictures);
}

void MathGameManager::NextStep() {
  if (IsLastStep()) return;
  ++step;
  temp_object = nullptr;
  // The resets come before InitData, while the layout of the previous question is still the
  // current one.
  Ref(FindFirst<TextureManager>())->ResetStatus();
  Ref(FindFirst<SelectionIron>())->ResetStaus();
  InitData(step);
}

void MathGameManager::SetExamData(bool value) {
  LogInfo("该题:{}", value ? "True" : "False");
  // A later answer to the same question replaces the earlier one.
  examDatas.at(step) = {value, true};
}

void MathGameManager::Play(AudioSource& player, Asset<Clip> clip, Action playOver) {
  // Without a clip, `playOver` isn't called either, so nothing essential may depend on it alone.
  if (!clip) return;
  player.Play(clip);
  if (playOver) After(clip->Length(), std::move(playOver), this);
}

void MathGameManager::GameSet() {
  // A second call must do nothing; it would add the wrong questions to wrongStep again and book
  // the result twice.
  if (std::exchange(isOver, true)) return;
  Ref(FindFirst<ButtonIron>())->HideButton(true);
  AudioList::ProxyFace->DisposeAudioAnimation();
  for (int i = 0; i < max_step(); ++i) {
    // Must be complete before WrongCount is used below. If the second and fourth of five answers
    // are wrong, wrongStep is {1, 3} and the score is 60.
    if (!examDatas[i].value) wrongStep.push_back(i);
    LogInfo("第{}题：{}", i + 1, examDatas[i].value ? "True" : "False");
  }
  LogInfo("错题都保存在数组里，有{}个错题", WrongCount());
  const int score = ScoreOf(max_step(), WrongCount());
  OverPageManager::ProxyFace->HideWrongButton(WrongCount() != 0);
  OverPageManager::ProxyFace->UpdateScore(score);
  Feedback::ProxyFace->SetTitle(WrongCount());

  using namespace ApplicationUtil;
  MathStudyProgressService::getInstance().UpdateProgressForLevel(ExamSceneHelper::LevelId, StudyType::Exam,
                                                                 score, 0);
  SetGoldNumTemp(GoldTypeMathKnowExam, WrongCount() == 0 ? GoldNum20 : GoldNum05, ExamSceneHelper::LevelId);
}

void MathGameManager::LoadTestMode() {
  CreateFromBundle("test_mode_selection", FindObject("static_object/Canvas"));
}

void MathGameManager::InitBack() {
  Object* back = CreateFromBundle("back");
  // The back button is optional, unlike the speaker, which FindFault demands.
  if (!back) return;
  TriggerButton(back, TriggerButtonComponent::_Collider).AddStaticClickListener([this] { OnClick(); });
  ScreenFixedUtil::Fixed(back);
  back->SetParent(FindObject("static_object"), true);
}

void TestMode::Choose(int index) {
  LogInfo("{}", index);
  // Start has already switched the repeating on, so it stays on until a button other than index 0
  // is chosen.
  MathGameManager::ProxyFace->test_mode = index == 0;
}

DESCRIBE(MathGameManager, Field(id), Field(step), Field(test_mode), Field(isOver), Method(max_step),
         Method(Question), Method(WrongCount), Method(LoadTestMode), Method(InitBack));
DESCRIBE(TestMode, Method(Choose));

}  // namespace sprout
