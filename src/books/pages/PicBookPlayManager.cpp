/*
 * Leads the child through the book: narration, page turns, the big egg, the film and the closing
 * panel. `Awake` connects the loader and the egg, and the loader's `title` call starts the
 * reading. From then on `Update` runs the clock for automatic turning and moves a sliding page,
 * while timers react to the end of the narration. `ShowOver` starts the ending, which goes on
 * through `collectOver` to `PlayVideo` and `ShowEndPanel`. Page numbers start at 1 here but at 0
 * in the loader, hence the many `index - 1`.
 */
#include "books/pages/PicBookPlayManager.h"

#include "books/shelf/PicBookState.h"
#include "books/shelf/ReaderParts.h"
#include "resources/kit/CGObject.h"
#include "ui/ByShape.h"
#include "ui/animation/AnimatorLitePlugin.h"

namespace sprout {

static constexpr double MaxDelayTime = 0.6, PauseBeforeTurn = 1.5;
static constexpr float SlideSpeed = 60;  // how fast a page slides in, in world units per second

static void SetX(const SpriteView* page, float x) {
  page->object->SetPosition({x, page->object->Position().y, 0});
}

void PicBookPlayManager::Awake() {
  imgLoad->callback = [this](int pages) {
    count = pages;
    ShowPageLabel();
  };
  imgLoad->title = [this](Asset<Clip>) { BeginReading(); };
  egg->collectOver = [this] { PlayVideo(); };
}

void PicBookPlayManager::Start() {
  // The scene's own icon is the one for "off", so it must be stored before it is replaced.
  temp = autoPageObj->picture.get();
  if (ReaderParts::IsAutoPageOn()) autoPageObj->picture = autoPageImg;
  left->SetEnabled(false);
  FitCamera();
}

// Sets up the camera for the screen's shape. On screens wider than a page, the page's upper part is cut off,
// so that the sentence at the bottom stays visible.
void PicBookPlayManager::FitCamera() {
  const bool isPad = ApplicationUtil::IsDeviceForPad();
  const float aspect = MainCameraAspect();
  camera_pad->SetActive(isPad);
  camera_mobilephone->SetActive(!isPad);
  if (!isPad) animator->object->SetPosition(animator->object->Position() + Vec3{aspect * 0.5f, 0, 0});
  Object* chosen = isPad ? camera_pad : camera_mobilephone;
  auto* camera = chosen->Get<Camera>();
  // On a phone with size 5 and aspect 2, 5 − 7.8 / 2 = 1.1 is cut. The size becomes 3.9 and the
  // centre moves down by 1.1, so the lower edge stays where it was. On narrower screens the cut is
  // 0.
  const float cut = std::max(0.f, camera->size - (isPad ? 9.6f : 7.8f) / aspect);
  camera->size = camera->size - cut;
  for (Object* centred : {chosen, egg->object}) centred->SetPosition(centred->Position() - Vec3{0, cut, 0});
}

void PicBookPlayManager::BeginReading() {
  Narrate();
  clock = 0;
  if (ReaderParts::IsAutoPageOn()) SetAutoPage(true);
  // Set last, since "play" lets the clock run and makes the buttons for the next page and the
  // narration work.
  animator->SetBool("play", true);
}

void PicBookPlayManager::Update() {
  if (animator->GetBool("play")) RunClock();
  // Calls a copy, because `Slide` clears `slideAction` while it is running.
  if (Action step = slideAction) step();
}

// For a narration of 4 seconds, the page's egg flies at 4 if it is still there; without an egg,
// the page turns at 5.5. While automatic turning is off, the clock waits at that limit, so
// switching it on later turns the page in the next frame.
void PicBookPlayManager::RunClock() {
  if (eggMove && clock >= current_time) {
    std::exchange(eggMove, nullptr)([this] { AutoClickRight(); });
    clock = 0;
  } else if (clock < current_time + PauseBeforeTurn) {
    clock += Time::Delta();
  } else if (Action turn = autoAction) {
    turn();
  }
}

void PicBookPlayManager::SetAutoPage(bool isOn) {
  autoPage = isOn;
  autoAction = nullptr;
  if (isOn) SetAuto();
  autoPageObj->picture = isOn ? autoPageImg : temp;
  ReaderParts::StoreAutoPage(isOn);
}

// Plays the narration of the current page. A page without narration is shown for two seconds.
void PicBookPlayManager::Narrate() {
  const Asset<Clip> clip = imgLoad->book->Narration(index - 1);
  player->Stop();
  if (clip) player->Play(clip);
  current_time = clip ? clip->Length() : 2;
  animator->Play("idle");
  // Without this, the timer of the previous narration could end the new one early.
  narrationEnd.Cancel();
  narrationEnd = After(current_time, [this] { PlayAnimation(); }, this);
}

void PicBookPlayManager::PlayAnimation() {
  animator->Play("4");
  OnClickRandom();
  finger.Cancel();
  finger = After(5, [this] { ShowFingerInvoke(); }, this);
}

void PicBookPlayManager::OnClickRandom() {
  // Empties `eggMove` before the call, so the egg can't fly twice. The empty action means that no
  // page turn follows.
  if (eggMove) std::exchange(eggMove, nullptr)({});
}

void PicBookPlayManager::ShowFinger(bool value) {
  huibei_finger->SetActive(value);
  if (value) AnimatorLitePluginUtil::Play(huibei_finger, "idle");
}

void PicBookPlayManager::ShowPageLabel() { pageCount->text = fmt::format("{}/{}", index, count); }

// `way` is 1 for the next page and −1 for the previous one. Callers must check that this page
// exists. From page 3 with `way` 1, the sprites get indexes 2 and 3, `index` becomes 4, and the
// new page starts to the right of the old one.
void PicBookPlayManager::Turn(int way) {
  imgLoad->SetImgPage(index - 1, index - 1 + way);
  index += way;
  left->SetEnabled(index > 1);
  finger.Cancel();
  ShowFinger(false);
  // Must come after `index` has changed, since `Narrate` looks up the clip by it.
  Narrate();
  SetX(imgLoad->movie_1, 0);
  SetX(imgLoad->movie_2, float(way) * imgLoad->second_page_position);
  slideAction = [this, way] { Slide(way); };
  ShowPageLabel();
  if (autoPage) SetAuto();
}

void PicBookPlayManager::Slide(int way) {
  const float width = float(way) * imgLoad->second_page_position;
  // With a width of 15.6 and a frame of 0.02 seconds, the new page moves from 15.6 to 14.4 and the
  // old one to 14.4 − 15.6 = −1.2, so they stay edge to edge.
  const float rest = std::abs(imgLoad->movie_2->object->Position().x) - SlideSpeed * Time::Delta();
  if (rest > 0) {
    SetX(imgLoad->movie_2, float(way) * rest);
    SetX(imgLoad->movie_1, float(way) * rest - width);
    return;
  }
  // The sprites change roles at the end: the first returns to the centre and takes over the new
  // page, and the second waits outside, empty.
  SetX(imgLoad->movie_2, width);
  SetX(imgLoad->movie_1, 0);
  imgLoad->SetImgPage(index - 1);
  slideAction = nullptr;
}

void PicBookPlayManager::OnClickRight() {
  // Even a tap that is refused below restarts the clock and so delays the automatic turn.
  clock = 0;
  if (!animator->GetBool("play")) return;
  if (index == count) return ShowOver();
  if (egg->isPlay) return;
  finger.Cancel();
  if (slideAction || Time::Now() < lockedUntil) return;
  lockedUntil = Time::Now() + MaxDelayTime;
  Turn(1);
}

void PicBookPlayManager::AutoClickRight() {
  clock = 0;
  if (index == count) {
    // Cleared so that `RunClock` doesn't ask for the ending again.
    autoAction = nullptr;
    return ShowOver();
  }
  lockedUntil = 0;
  Turn(1);
}

void PicBookPlayManager::OnClickLeft() {
  clock = 0;
  if (index == 1) return;
  autoAction = nullptr;
  if (!egg->isPlay) Turn(-1);
}

void PicBookPlayManager::OnClickAudio() {
  if (isOver || !animator->GetBool("play")) return;
  Narrate();
  if (autoPage) SetAuto();
}

void PicBookPlayManager::ShowOver() {
  // The flying egg is checked first, so a refused call leaves `isOver` false and the ending can be
  // requested again.
  if (egg->isPlay || std::exchange(isOver, true)) return;
  player->Stop();
  animator->Play("4");
  ShowFinger(false);
  finger.Cancel();
  // Otherwise the mascot's animation and the pointing finger could still start during the big egg.
  narrationEnd.Cancel();
  egg->ShowEndEgg();
  left->object->Get<Button>()->SetInteractable(false);
  right->Get<Button>()->SetInteractable(false);
}

void PicBookPlayManager::PlayVideo() {
  animator->SetBool("play", false);
  animator->Play("idle");
  animator->object->SetActive(false);
  object->Child(0)->SetActive(false);
  if (imgLoad->book->videoBuffer.empty()) return ShowEndPanel();
  const auto write = [book = imgLoad->book, file = imgLoad->video] {
    // The film is played from a file, so its bytes are unpacked first; a file that is already
    // there is used as it is.
    return FileExists(file) ? Result<void>() : WriteFile(file, book->videoBuffer);
  };
  Work(write, [self = Ref(this)](Result<void> written) {
    if (!self) return;
    if (!written) return self->ShowEndPanel();
    self->imgLoad->movie_1->SetEnabled(false);
    self->imgLoad->movie_2->SetEnabled(false);
    self->video->SetActive(true);
    auto* film = self->video->GetBelow<Video>();
    film->told.Set([self](VideoNews news, VideoError) {
      if (self) self->OnVideoEvent(news);
    });
    film->Open(self->imgLoad->video, true);
  });
}

void PicBookPlayManager::OnVideoEvent(VideoNews news) {
  // `PlayVideo` doesn't overwrite an existing file, so an unpacked film that failed would be used
  // again the next time.
  if (news == VideoNews::Error) DeleteVideo();
  if (news == VideoNews::Finished || news == VideoNews::Error) return ShowEndPanel();
  if (news != VideoNews::FirstFrame) return;
  auto* film = video->GetBelow<Video>();
  film->Stop();
  After(1, [film] { film->Play(); }, film);
  const auto clear = [this] {
    AnimatorLitePluginUtil::Play(egg->huiben_panel, "3");
    DeleteVideo();
  };
  After(0.2, clear, this);
}

// Deletes the book's film if it was unpacked from the book's archive. A film that was downloaded as a single
// file is kept.
void PicBookPlayManager::DeleteVideo() {
  if (PageBook::ArchiveIn(imgLoad->path).empty()) return;
  if (auto gone = Delete(imgLoad->video); !gone) LogWarning("{}", gone.error().detail);
}

void PicBookPlayManager::ShowEndPanel() {
  egg->huiben_panel->SetActive(false);
  object->Child("CanvasBack")->SetActive(false);
  ReaderParts::ShowEndPanel(object->Child(1), huiben_watchOver, completed_lesson_mp3);
}

void PicBookPlayManager::OnClickBack(bool value) { ReaderParts::ShowBackPanel(value, standstill); }

// The book stays in the memory cache, so the reloaded scene can open it without reading it again.
// `OnClickConfirm` drops it.
void PicBookPlayManager::OnClickReplay() { CGObject::LoadScene("BookPlayScene"); }

void PicBookPlayManager::OnClickConfirm() {
  ReaderParts::GoToShelf();
  PicBookStaticCache::PicBook_HelloWorld = 1;
  PicBookDataMemoryCache::Disposed();
}

DESCRIBE(PicBookPlayManager, Order(-1), Field(autoPageObj), Field(autoPageImg), Field(pageCount),
         Field(player), Field(animator), Field(camera_pad), Field(camera_mobilephone), Field(imgLoad),
         Field(autoPage), Field(count), Field(index), Field(huibei_finger), Field(egg),
         Field(huiben_watchOver), Field(video), Field(left), Field(right), Field(completed_lesson_mp3),
         Method(OnClickRight), Method(OnClickLeft), Method(OnClickAudio), Method(OnClickAutoPage),
         Method(OnClickBack), Method(OnClickReplay), Method(OnClickConfirm), Method(OnClickRandom),
         Method(ShowFinger), Method(GetCurrentPlayTime));

}  // namespace sprout
