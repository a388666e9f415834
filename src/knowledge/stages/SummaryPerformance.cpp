/*
 * Runs the summary as a chain of animation listeners and timed tasks. Init starts the opening
 * animation, which leads to RequestSummary; once the first pictures are there, Intro speaks the
 * introduction and CallRocket begins the first round. In each round RocketArrives shows the
 * rocket, PlayEntry speaks the sentence and then allows a tap, and Launch sends the rocket off and
 * calls the next one or ends the stage. m_current_index selects the rocket, the picture and the
 * sentence together, so it may change only between rounds.
 */
#include "knowledge/stages/SummaryPerformance.h"

#include "knowledge/api/RequestBase.h"
#include "platform/ApplicationUtil.h"
#include "resources/kit/CGObject.h"
#include "ui/Say.h"

namespace sprout {
namespace PicbookV2 {

// The sounds in the list `other`, by their positions.
enum Sound { Arrival, Ignition, LiftOff, Narration };

void SummaryPerformance::Init() {
  transition->object->SetActive(true);
  host->ShowLoadingBG(true);
  OfferOnPanel([this] { Replay(); }, [this] { ToNext(); });
  host->SetLevel(Kind());
  host->PlayTitle(Kind());
  Reset();
  // Drops the sound of an earlier course item. Replay doesn't do this, so the sound is heard again
  // there.
  question_audio = {};
  transition->AddListener("idle", true, [this] { RequestSummary(); });
  transition->AddListener("2", true, [this] { StartTask(Intro()); });
  summary_pool->AddListener("idle", true, [this] { RocketArrives(); });
  summary_pool->AddListener("2", true, [this] {
    PlayOneShot(other.at(Arrival));
    summary_pool->Play("3");
  });
  summary_pool->AddListener("4", true, [this] { PlayEntry(); });
  // Comes after the listeners, because this animation is what sets off RequestSummary.
  transition->Play("idle");
  if (ApplicationUtil::IsDeviceForPad()) FitNarrowScreen();
}

void SummaryPerformance::Reset() {
  m_canTouch = false;
  m_current_index = 0;
  summary_launch_button->object->Get<Button>()->SetEnabled(true);
  for (Animator* rocket : summary_rocket) rocket->object->SetActive(false);
}

// The scales are absolute values, so a second Init doesn't shrink the parts further.
void SummaryPerformance::FitNarrowScreen() {
  summary_pool->object->SetLocalScale(0.6f);
  summary_launch_button->object->SetLocalScale(0.5f);
  summary_launch_button->object->SetPosition({2.5f, -3.68f, 0});
  for (int layer : {0, 1}) summaryBG->Child(layer)->SetLocalScale({0.8f, 1, 1});
  for (Animator* rocket : summary_rocket) rocket->object->SetLocalScale(0.8f);
}

void SummaryPerformance::RequestSummary() {
  const std::string path = RequestBase::summary_uri + std::to_string(host->SelectedItem().item_id);
  StartTask(RequestBase::RequestOnConfirm(path, [this](const std::string& reply, bool wasRetried) {
    model = {SummaryModel::Read(reply), {}, {}};
    if (model.data.empty()) return ShowMsg(NothingUploaded);
    // Each fact uses the rocket with the same index, so extra facts would reach past the end of
    // summary_rocket.
    if (model.data.size() > summary_rocket.size()) model.data.resize(summary_rocket.size());
    // If the request needed no retry, the animation waits one more second; after a retry it starts
    // at once.
    model.ConvertSprite(this, [this, wasRetried] {
      CGObject::StartTask(this, [this] { transition->Play("2"); }, wasRetried ? 0 : 1);
    });
    // Nothing waits for this sound. If it hasn't arrived when Intro gets to it, Intro leaves it
    // out.
    StartTask(FetchMedia<Clip>(host->SelectedItem().question_mp3, {StageMediaTimeout},
                               [this](Asset<Clip> clip) { question_audio = std::move(clip); }));
  }));
}

Task SummaryPerformance::Intro() {
  summaryBG->SetActive(true);
  summary_launch_button->object->SetActive(true);
  summary_launch_button->Play("idle");
  summary_pool->object->SetActive(true);
  CGObject::PlaySingleAudio("audio_title", other.at(Narration));
  co_await Seconds{LengthOf(other.at(Narration).get())};
  if (question_audio) {
    CGObject::PlaySingleAudio("audio_question", question_audio);
    co_await Seconds{question_audio->Length()};
  }
  co_await CallRocket();
}

Task SummaryPerformance::CallRocket() {
  // Only the first two pictures are sure to have been handled by now. Failed downloads count as
  // settled too, so they don't hold up the rocket.
  if (!model.IsSettled(m_current_index)) co_await Until{[this] { return model.IsSettled(m_current_index); }};
  summary_pool->Play("idle");
}

void SummaryPerformance::RocketArrives() {
  PlayOneShot(other.at(Arrival));
  Animator& rocket = *summary_rocket[m_current_index];
  rocket.object->SetActive(true);
  Figure().Play("idle");
  Figure().SetAnimationSortingOrder(6);
  Figure().Motion()->Slot("hz")->Replace(model.sprites.At(m_current_index + 1));
  rocket.Play("rocket_appear");
  // The figure is looked up now and not when the delay ends, so the call stays with this rocket.
  CGObject::StartTask(this, [figure = &Figure()] { figure->Play("5"); }, rocket.Length());
}

// Taps are allowed only after the length of the sentence, so the child hears it to the end before
// launching.
void SummaryPerformance::PlayEntry() {
  const Asset<Clip> sentence = model.clips.At(m_current_index + 1);
  PlayOneShot(sentence);
  CGObject::StartTask(
      this,
      [this] {
        m_canTouch = true;
        summary_launch_button->Play("3");
      },
      LengthOf(sentence.get()));
}

// Launch clears m_canTouch at once, so a second tap can't launch the same rocket twice. The index
// check covers the time after the last rocket, when Figure() would have no rocket to find.
void SummaryPerformance::OnClick() {
  if (m_canTouch && m_current_index < serialNum()) StartTask(Launch());
}

Task SummaryPerformance::Launch() {
  Animator& rocket = *summary_rocket[m_current_index];
  m_canTouch = false;
  summary_launch_button->Play("2");
  Figure().Play("7");
  co_await Seconds{0.2};
  Figure().Play("2");
  PlayOneShot(other.at(Ignition));
  co_await Seconds{0.5};
  rocket.Play("rocket_launch");
  PlayOneShot(other.at(LiftOff));
  co_await Seconds{rocket.Length() + 0.4};
  // The name contains the number of facts and the place of this one: the first of three gives
  // "rocket_3-1_position". The rocket stays visible there until Reset.
  rocket.Play(fmt::format("rocket_{}-{}_position", serialNum(), m_current_index + 1));
  Figure().Play("4");
  // From here on, Figure() means the next rocket, so everything for the launched one has to come
  // before.
  if (++m_current_index < serialNum()) {
    co_await Seconds{summary_rocket[m_current_index]->LengthOf("rocket_appear") + 0.4};
    co_return co_await CallRocket();
  }
  co_await Seconds{1.2};
  host->ShowLoadingBG(false);
  summary_launch_button->object->Get<Button>()->SetEnabled(false);
  host->Post(Kind());
  co_await Seconds{1};
  completePanel->InitGameset();
}

// Keeps the model, so nothing is downloaded again.
void SummaryPerformance::Replay() {
  Reset();
  StartTask(Intro());
}

void SummaryPerformance::Close() {
  host->ShowLoadingBG(false);
  for (Object* part :
       {transition->object, summaryBG.get(), summary_launch_button->object, summary_pool->object})
    part->SetActive(false);
  for (const char* sound : {"audio_title", "audio_question", "audio_subject_1", "audio_subject_2"})
    CGObject::DestroyImmediate(sound);
  while (Object* sound = FindObject("One shot audio")) Destroy(sound);
  Reset();
  model = {};
  // Ends waits such as the one in CallRocket, which would otherwise go on with the emptied model.
  StopTasks();
}

}  // namespace PicbookV2

using PicbookV2::SummaryPerformance;
DESCRIBE(SummaryPerformance, Field(transition), Field(summary_launch_button), Field(summary_pool),
         Field(summaryBG), Field(summary_rocket), Field(other), Field(m_current_index), Field(m_canTouch),
         Method(OnClick));

}  // namespace sprout
