/*
 * Leads the child through the book page by page: the text is played, the microphone records, the
 * take is trimmed and written on a worker, and then it is played back. AutoFollowUp starts this
 * chain for a page, and Org_beekerBtnClick joins it at the recording step. Four flags, combined in
 * IsBusy, keep the steps from overlapping, and `isautoFollowUp` tells whether a page may start by
 * itself. Whether a page is done is read from its file, not from a variable, so the state survives
 * a restart. When every page has a take, ShowWork hands over to the ShareCtl panel.
 */
#include "english/books/FollowUpMain.h"

#include "books/BookContent.h"
#include "books/BookNavigation.h"
#include "engine/core/Bus.h"
#include "engine/core/Workers.h"
#include "engine/core/World.h"
#include "engine/device/HostDevice.h"
#include "english/books/ShareCtl.h"
#include "english/progress/EnglishStudyProgressService.h"
#include "resources/loading/BundleRegistry.h"
#include "speech/EncodeWave.h"
#include "speech/RecordMic.h"
#include "ui/AudioHelper.h"

namespace sprout {

// Only the answer `true` counts as permission; with any other value no recording starts.
static bool MayRecord() { return HostDevice::Get().Call("IsAudioPermissions") == Value(true); }

// Both parameters are taken by value, because the coroutine still needs them after its caller has
// moved on. Reading and decoding run on a worker, and a failure of either arrives here as a null
// clip, which is not played.
Task PlayRecording(Ref<AudioSource> player, std::string file) {
  Awaited<std::shared_ptr<Clip>> read;
  Work([file] { return Clip::Decode(ReadFile(file).ValueOr(""), file).ValueOr(nullptr); }, read);
  const std::shared_ptr<Clip> clip = co_await read;
  if (clip) player->Play(clip);
  co_await Seconds{LengthOf(clip.get())};
}

void FollowUpMain::Awake() { MayRecord(); }  // asks for the permission to use the microphone

void FollowUpMain::Start() {
  // Files() builds its paths from `level`, so this must come before DetermineRecord and the check
  // for finished takes.
  level = BookSceneHelper.LevelId;
  loading->object->SetActive(false);
  DetermineRecord();
  totalPage = BookContent::ShowStrip("recordContent", Viewport);
  if (totalPage == 0) return BookSceneHelper.LeaveDamaged();
  Bus::Send("pageViewStartInit", 0);
  for (int page = 0; page < totalPage; ++page)
    _audioStrList.push_back(BookContent::Path(fmt::format("Audios/{}.mp3", page)));
  // If all pages are already recorded, the child only has to decide whether to save them. This happens if the
  // application crashed, or the break after the allowed play time began, before the child had decided.
  if (Files().HasAllTakes(totalPage)) ShowWork(false);
  else StartTask(Greet());
}

// Once `recroding` is false, SaveRecording takes care of stopping the microphone, so it is stopped
// here only during a running recording.
void FollowUpMain::OnDestroy() {
  if (recroding) RecordMic::StopRecord();
}

Task FollowUpMain::Greet() {
  AudioHelper::PlayAudio(yinpinPlayer, "EnglishBook/6");
  co_await Seconds{LengthOf(yinpinPlayer->clip.get())};
  co_await AutoFollowUp(1.5);
}

// Plays the page's text and then starts to record the child. If the recording of the previous page is still
// running, waits for its end.
Task FollowUpMain::AutoFollowUp(double time) {
  // The page is remembered before the wait. If the child turns the page meanwhile, the comparison
  // fails and this task ends without playing the text of the wrong page.
  const int page = currentIndex;
  co_await Seconds{time};
  const auto isWanted = [this, page] { return page == currentIndex && isautoFollowUp; };
  while (isWanted() && IsBusy()) co_await NextFrame{};
  // A page that already has a take is neither read out nor recorded again.
  if (isWanted() && !FileExists(Files().Take(page))) co_await AutoplayerAudio();
}

Task FollowUpMain::AutoplayerAudio() {
  playoriginaling = true;
  const auto game_audio = ResourcesUtil::Load<Clip>(_audioStrList[currentIndex]);
  yinpinPlayer->Play(game_audio);
  co_await Seconds{LengthOf(game_audio.get()) + 0.5};
  // `playoriginaling` must be false before the next call, which would otherwise return at once and
  // never start the recording.
  playoriginaling = isautoFollowUp = false;
  Org_beekerBtnClick();
}

// ---- Recording a page of the book ----

void FollowUpMain::Org_beekerBtnClick() {
  // `recroding` is left out of this test, because a tap during a recording has to reach the branch
  // that stops it. That branch ignores taps in the first second.
  if (playrecroding || playoriginaling || allrecroding) return;
  if (!recroding) {
    if (MayRecord()) StartRecroding();
  } else if (recordTime > 1) {
    yinpinPlayer->Stop();
    EndRecording();
  }
}

void FollowUpMain::StartRecroding() {
  isautoFollowUp = false;
  recroding = true;
  recordedPage = currentIndex;
  recordTime = 0;
  loading->SetFill(0);
  loading->object->SetActive(true);
  org_beeker->Play("2");
  _RecordAudio = RecordMic::StartRecord(recordTotalTime);
}

void FollowUpMain::Update() {
  if (!recroding) return;
  // The limit is tested before the time is added, so the recording ends one frame after reaching
  // it. With 5 seconds, a step from 4.99 to 5.01 fills the ring, and the next Update calls
  // EndRecording. At 2.5 seconds the fill is 0.5.
  if (recordTime >= recordTotalTime) return EndRecording();
  recordTime += Time::Delta();
  loading->SetFill(recordTime / recordTotalTime);
}

void FollowUpMain::EndRecording() {
  recroding = false;
  loading->object->SetActive(false);
  org_beeker->Play("4");
  StartTask(SaveRecording(recordedPage));
}

// `page` is the page on which the recording began, so the file is right even if `currentIndex` has
// changed since. The clip is moved into the worker, which leaves `_RecordAudio` empty for the next
// recording. If there is no clip, trimming leaves nothing or writing fails, the playback is
// skipped and this task shows no page buttons.
Task FollowUpMain::SaveRecording(int page) {
  allrecroding = true;
  RecordMic::StopRecord();
  Awaited<bool> written;
  Work(
      [heard = std::move(_RecordAudio), file = Files().Take(page)] {
        const auto take = heard ? EncodeWave::TrimSilence(heard.get(), 0) : nullptr;
        if (!take) return false;
        const auto done = EncodeWave::convert(take.get(), file);
        if (!done) LogWarning("{}", done.error().detail);
        return bool(done);
      },
      written);
  const bool isSaved = co_await written;
  if (isSaved) {
    co_await Seconds{1};
    StartTask(PlayerRecord(page));
  }
  allrecroding = false;
}

// ---- Playing the child's recordings ----

Task FollowUpMain::PlayTake(int page) {
  // Set here for both kinds of playback, but cleared by the callers, which still have an animation
  // to finish.
  playrecroding = true;
  co_await PlayRecording(yinpinPlayer, Files().Take(page));
}

Task FollowUpMain::PlayerRecord(int page) {
  org_beeker->Play("3");
  co_await PlayTake(page);
  co_await Seconds{0.5};
  org_beeker->Play("1");
  DetermineRecord();
  playrecroding = false;
  JudgeIfWorkComplete();
}

void FollowUpMain::PlayRecordBtnClick() {
  buttonPlayback.Stop();
  buttonPlayback = StartTask(PlayerbtnRecord());
}

Task FollowUpMain::PlayerbtnRecord() {
  playRecord->Play("1", 0);
  co_await PlayTake(currentIndex);
  playRecord->Play("2");
  playrecroding = false;
  DetermineRecord();
}

// ---- Turning the book's pages ----

void FollowUpMain::AgainRecordBtnClick() {
  if (IsBusy()) return;
  ShowPageButtons(false);
  isautoFollowUp = true;
  // The old file has to go first, because AutoFollowUp skips a page that has a take.
  if (auto gone = Delete(Files().Take(currentIndex)); !gone) LogWarning("{}", gone.error().detail);
  StartTask(AutoFollowUp(0.01));
}

void FollowUpMain::FinishBtnClick() {
  // On the last page nothing happens: with 8 pages, index 7 gives 8 >= 8.
  if (currentIndex + 1 >= totalPage) return;
  ++currentIndex;
  Bus::Send("wordCurrentPageChange", currentIndex);
  BeginPage();
}

void FollowUpMain::BeginPage() {
  isautoFollowUp = true;
  StartTask(AutoFollowUp(1.5));
  DetermineRecord();
}

void FollowUpMain::ShowPageButtons(bool on) {
  for (Object* button : {againRecord, finish, playRecordObj}) button->SetActive(on);
}

bool FollowUpMain::DetermineRecord() {
  const bool exists = FileExists(Files().Take(currentIndex));
  ShowPageButtons(exists);
  return exists;
}

void FollowUpMain::JudgeIfWorkComplete() {
  if (Files().HasAllTakes(totalPage)) ShowWork(true);
}

// Saves the recorded book and shows the panel to share it. If the child has recorded this book before, the
// panel first asks whether to replace the earlier recording.
void FollowUpMain::ShowWork(bool isNew) {
  currentIndex = 0;
  isautoFollowUp = false;
  Bus::Send("wordCurrentPageChange", 0);
  if (sCtl) Destroy(sCtl->object);
  sCtl = ShareCtl::Open(object, ihctl, totalPage);
  sCtl->fmCtl = this;
  // This is read before anything is saved, since it decides whether saving may happen without a
  // question. With an earlier work the takes stay untouched until the child agrees in the panel.
  // Without one they are saved at once and dropped only if that succeeded, so a failed save can be
  // repeated.
  const bool hasEarlierWork = Files().HasAllSaved(totalPage);
  if (hasEarlierWork) Files().MarkFinished();
  const bool isSaved = !hasEarlierWork && sCtl->SaveTakes();
  if (isSaved) Files().DropTakes();
  sCtl->ShowState(isSaved);
  // A book that was only found complete at the start, and is not saved now, doesn't reach
  // RewardBook.
  if ((isNew || isSaved) && RewardBook(AddGoldType::BookFollowRead))
    EnglishStudyProgressService::getInstance().UpdateProgressForLevel(level, EnglishStudyType::Book, 1);
}

DESCRIBE(FollowUpMain, Field(org_beeker), Field(playRecord), Field(loading), Field(againRecord),
         Field(finish), Field(playRecordObj), Field(Viewport), Field(yinpinPlayer), Field(ihctl),
         Field(currentIndex), Field(recroding), Method(IsBusy), Method(Org_beekerBtnClick),
         Method(AgainRecordBtnClick), Method(FinishBtnClick), Method(PlayRecordBtnClick));

}  // namespace sprout
