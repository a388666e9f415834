/*
 * Runs the question stage as a chain of animations and tasks. Init plays the transition, whose
 * listeners call RequestQuestion and later ShowQuestion. OnClick checks an answer; a right one
 * leads through SetRightImg and Praise to NextSubject, which shows the next question or, after the
 * last, posts the stage and opens the panel. `m_subject_id` is the position of the current
 * question, and `m_canClick` tells whether answers are accepted. Downloads run on the separate
 * component `downloads`, so that Silence, which stops this component's own tasks at each accepted
 * answer, doesn't stop them.
 */
#include "knowledge/stages/QuestionPerformance.h"

#include "knowledge/api/RequestBase.h"
#include "platform/ApplicationUtil.h"
#include "resources/kit/CGObject.h"
#include "ui/Say.h"

namespace sprout {
namespace PicbookV2 {

// The sounds in the list `other_audio`, by their positions.
enum Effect { Cheer, Right, Wrong, BarLeaves, Hint, TryAgain, FirstPraise, OtherPraise };

void QuestionPerformance::PlayEffect(int index) const { PlayOneShot(other_audio.at(index)); }

void QuestionPerformance::Init() {
  transition->object->SetActive(true);
  host->ShowLoadingBG(true);
  OfferOnPanel([this] { Replay(); }, [this] { ToNext(); });
  Reset();
  host->SetLevel(Kind());
  host->PlayTitle(Kind());
  transition->AddListener("idle", true, [this] { RequestQuestion(); });
  transition->AddListener("2", true, [this] {
    questionBG->SetActive(true);
    serialUI->object->SetActive(true);
    StartTask(ShowQuestion(true));
  });
  learning_fireworks->AddListener("idle", true, [this] { Praise(); });
  learning_avatar->AddListener("3", true, [this] {
    learning_avatar_canvas->SetActive(false);
    StartTask(NextSubject());
  });
  transition->Play("idle");
  if (!ApplicationUtil::IsDeviceForPad()) return;
  serialUI->match = 0.45f;
  questionBar->object->SetLocalScale(0.8f);
}

// Replay uses this too, so it must undo what a finished round leaves behind: the disabled buttons
// and the changed pictures in `serialObj`. It keeps `model`, so that a replay needn't request the
// questions again. `defaultImg` needs at least as many entries as `serialObj`.
void QuestionPerformance::Reset() {
  m_canClick = isAsked = false;
  m_currentRight = m_subject_id = 0;
  for (int selection : {0, 1}) Answer(selection)->Get<Button>()->SetEnabled(true);
  for (size_t i = 0; i < serialObj.size(); ++i) serialObj[i]->SetPicture(defaultImg.at(i));
}

void QuestionPerformance::RequestQuestion() {
  const std::string path = RequestBase::question_uri + std::to_string(host->SelectedItem().item_id);
  downloads->StartTask(RequestBase::RequestOnConfirm(path, [this](const std::string& reply, bool wasRetried) {
    model = {QuestionModel::Read(reply), {}, {}, {}, {}};
    // Without questions the stage stays at the transition, because "2" isn't played.
    if (model.data.empty()) return ShowMsg(NothingUploaded);
    // Shows one entry per question, so three questions show the positions 0 to 2.
    for (size_t i = 0; i < serialObj.size(); ++i) serialObj[i]->object->SetActive(i < model.data.size());
    model.ConvertSprite(downloads, [this, wasRetried] {
      CGObject::StartTask(this, [this] { transition->Play("2"); }, wasRetried ? 0 : 1);
    });
  }));
}

Task QuestionPerformance::ShowQuestion(bool opensEarly) {
  // The steps below read the pictures and sounds of this question, so they wait until the model
  // reports it as settled.
  if (!model.IsSettled(m_subject_id)) co_await Until{[this] { return model.IsSettled(m_subject_id); }};
  questionBar->object->SetActive(true);
  SetText(model.data[m_subject_id].question);
  SetImg(m_subject_id);
  questionBar->Play("QuestionBar_appear");
  co_await Seconds{questionBar->Length() + 0.4};
  isAsked = true;
  const double length = Speak();
  co_await Seconds{0.2};
  // If the sentence lasts 3 seconds, answers are accepted 0.2 seconds after it starts, but in a
  // replay only after 3.2 seconds.
  if (opensEarly) m_canClick = true;
  co_await Seconds{length};
  m_canClick = true;
  audio_icon->Play("idle");
  co_await PlayShakeAnimation();
}

double QuestionPerformance::Speak() {
  const Asset<Clip> sentence = model.subject_audios.At(m_subject_id + 1);
  audio_icon->Play("2");
  CGObject::PlaySingleAudio("audio_subject", sentence);
  return LengthOf(sentence.get());
}

void QuestionPerformance::SetImg(int id) {
  for (int selection : {0, 1}) {
    // Each question has two pictures, numbered from 1 across all questions: question 0 has 1 and
    // 2, question 2 has 5 and 6.
    const Asset<Picture> picture = model.sprites.At(2 * id + 1 + selection);
    Answer(selection)->Get<Image>()->SetPicture(picture ? picture : missingImg);
    if (!picture) ShowNetworkAlert(ContentMissing);
  }
  // Keeps the index on one of the two answers, so 5 becomes 1. Otherwise no tap could be right,
  // and the stage couldn't go on.
  m_currentRight = std::clamp(model.data[id].correct_index, 0, 1);
}

// Animates and speaks the two answers, one after the other.
Task QuestionPerformance::PlayShakeAnimation() {
  auto* border = Answer(0)->Parent()->Get<Animator>();
  const Asset<Clip> first = model.subject_selection_audios.At(2 * m_subject_id + 1);
  const Asset<Clip> second = model.subject_selection_audios.At(2 * m_subject_id + 2);
  border->Play("QuestionBar_border_shake");
  CGObject::PlaySingleAudio("audio_subject_1", first);
  // If the first sound is missing, the length of `null_audio` sets the pause before the second
  // answer.
  co_await Seconds{LengthOf(first ? first.get() : null_audio.get())};
  border->Play("QuestionBar_border_shake_2");
  CGObject::PlaySingleAudio("audio_subject_2", second);
  // If the second answer lasts 2 seconds, the hint comes 5 seconds after it starts. A touch
  // cancels it in Update, and it isn't planned again until ShowQuestion next gets this far.
  hint = CGObject::StartTask(this, [this] { PlayHint(); }, LengthOf(second.get()) + 3);
}

void QuestionPerformance::PlayHint() { CGObject::PlaySingleAudio("temp_audio", other_audio.at(Hint)); }

void QuestionPerformance::Update() {
  if (Pointer::IsDown()) hint.Stop();
}

void QuestionPerformance::PlayAudioAnimation() {
  // The icon is in state "2" while the sentence is spoken, so a tap then can't start it a second
  // time.
  if (!isAsked || audio_icon->CurrentState() == "2") return;
  CGObject::StartTask(this, [this] { audio_icon->Play("idle"); }, Speak() + 0.2);
  CGObject::StartTask(this, [this] { m_canClick = true; }, 0.2);
}

void QuestionPerformance::Silence() {
  StopTasks();
  for (const char* sound : {"audio_subject", "audio_subject_1", "audio_subject_2", "temp_audio"})
    CGObject::DestroyImmediate(sound);
}

void QuestionPerformance::OnClick(int selection) {
  if (!m_canClick) return;
  // Silence stops ShowQuestion, which would otherwise reset the icon after the sentence, so it is
  // reset here.
  audio_icon->Play("idle");
  Silence();
  if (selection == m_currentRight) {
    SetRightImg(selection);
    return PlayEffect(Right);
  }
  // `m_canClick` stays true after a wrong answer, so that the child can try again at once.
  PlayEffect(Wrong);
  // stops the previous sound, so that several don't play at once if the child taps quickly
  CGObject::PlaySingleAudio("temp_audio", other_audio.at(TryAgain));
  Answer(selection)->Get<Animator>()->Play("QuestionBar_border_wrong");
}

void QuestionPerformance::SetRightImg(int v) {
  // Ignores further taps until the next question, so that a second one can't start the fireworks
  // and the steps after them again.
  m_canClick = isAsked = false;
  if (m_subject_id < std::ssize(serialObj)) serialObj[m_subject_id]->SetPicture(serialImg.at(m_subject_id));
  if (Asset<Picture> right = model.answers_sprites.At(m_subject_id + 1))
    Answer(v)->Get<Image>()->SetPicture(right);
  learning_fireworks->object->SetPosition(Answer(v)->Position());
  learning_fireworks->object->SetActive(true);
  learning_fireworks->Play("idle");
}

void QuestionPerformance::Praise() {
  PlayEffect(Cheer);
  learning_avatar_canvas->SetActive(true);
  learning_avatar->object->SetActive(true);
  learning_avatar->Play("idle");
  PlayEffect(m_subject_id == 0 || m_subject_id == 2 ? FirstPraise : OtherPraise);
}

Task QuestionPerformance::NextSubject() {
  co_await Seconds{0.5};
  if (m_subject_id + 1 < std::ssize(model.data)) {
    co_await Seconds{0.3};
    questionBar->Play("QuestionBar_disappear");
    PlayEffect(BarLeaves);
    co_await Seconds{0.7};
    ++m_subject_id;
    co_return co_await ShowQuestion(true);
  }
  host->ShowLoadingBG(false);
  for (int selection : {0, 1}) Answer(selection)->Get<Button>()->SetEnabled(false);
  host->Post(Kind());
  co_await Seconds{1};
  completePanel->Init();
}

void QuestionPerformance::Replay() {
  Reset();
  StartTask(ShowQuestion(false));
}

void QuestionPerformance::Close() {
  host->ShowLoadingBG(false);
  for (Object* part : {transition->object, questionBG.get(), serialUI->object, questionBar->object,
                       learning_avatar_canvas.get(), learning_avatar->object, learning_fireworks->object})
    part->SetActive(false);
  Answer(0)->Parent()->Get<Animator>()->Play("idle");
  // The tasks of both components must stop before `model` is emptied, because ShowQuestion reads
  // it at `m_subject_id` and would reach past its end.
  Silence();
  downloads->StopTasks();
  model = {};
}

}  // namespace PicbookV2

using PicbookV2::QuestionPerformance;
DESCRIBE(QuestionPerformance, Field(transition), Field(audio_icon), Field(learning_fireworks),
         Field(learning_avatar), Field(questionBG), Field(learning_avatar_canvas), Field(serialUI),
         Field(serialObj), Field(defaultImg), Field(serialImg), Field(missingImg), Field(questionBar),
         Field(questionText), Field(other_audio), Field(null_audio), Field(downloads), Field(m_subject_id),
         Field(m_currentRight), Field(m_canClick), Method(OnClick), Method(PlayAudioAnimation),
         Method(SetText));

}  // namespace sprout
