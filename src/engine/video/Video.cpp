#include "engine/video/Video.h"

#include <thread>

#include "engine/core/Frame.h"
#include "engine/core/Type.h"
#include "engine/core/Workers.h"
#include "engine/files/Files.h"
#include "engine/files/ScriptReach.h"
#include "engine/video/MediaFile.h"
#include "engine/web/Web.h"

namespace sprout {
namespace {

// The greatest size of a video's frames. Larger ones are scaled down, because they cost much time and hardly
// look better.
constexpr float MostWidth = 1280, MostHeight = 720;
constexpr std::array Endings{".mp4", ".m4v", ".webm", ".mkv", ".mov"};
constexpr float MirroredEdge = 0.11f;  // the share of the video's width that is mirrored beside it
constexpr float MostCut = 0.14f;       // the greatest share of the video's height that is cut off at the top
// The last frame may come so many seconds before the end that the file states.
constexpr double MostMissing = 1;
int64_t lastFrame = -10;  // the number of the last frame of the application in which a video played

std::string Locate(const std::string& path) {
  if (path.starts_with("file://")) return path.substr(path.find('/') + 2);
  if (path.starts_with('/') || path.starts_with("https://") || path.starts_with("http://")) return path;
  std::string builtIn = FindBuiltIn(path, Endings);
  return builtIn.empty() ? Paths::Join(Folders::Data(), path) : builtIn;
}

void Leave(std::shared_ptr<MediaFile> media) {
  if (media) RunOnWorker([media] { media->Stop(); });
}

// Processes the results of workers and requests between two frames until `done` returns true. Returns false
// after a time limit.
bool Await(const std::function<bool()>& done) {
  const auto end = std::chrono::steady_clock::now() + std::chrono::seconds(30);
  while (!done()) {
    if (std::chrono::steady_clock::now() >= end) return false;
    std::this_thread::sleep_for(std::chrono::milliseconds(1));
    RunMainQueue();
  }
  return true;
}
std::vector<Ref<Video>> opening;  // the videos that are being opened; used only with SteppedVideos

}  // namespace

// Waits until videos are open, but not while web requests are running, because a test server may answer
// slowly on purpose.
void SteppedVideos::AwaitOpening() {
  const bool isDone = Await([] {
    std::erase_if(opening, [](const Ref<Video>& video) {
      return !video || !video->IsRunning() || !video->isWanted || video->hasFailed ||
             (video->hasFrame && video->isRead);
    });
    if (opening.empty() || RunningRequests() > 0) return true;
    for (const Ref<Video>& video : std::vector(opening))
      if (video) video->Follow();
    return false;
  });
  if (isDone) return;
  // Stops waiting for the videos that don't open, because each further frame would wait as long again.
  for (const Ref<Video>& video : std::exchange(opening, {}))
    if (video)
      LogWarning("a video is stuck: open {}, first frame {}, read to its end {}", video->isOpen,
                 video->hasFrame, video->isRead);
}

void SteppedVideos::CatchUp() {
  const std::vector<Video*> all = FindAll<Video>();
  for (const Ref<Video>& video : std::vector<Ref<Video>>(all.begin(), all.end()))
    if (video) video->CatchUp();
}

void Video::CatchUp() {
  const double wanted = std::min(position, loadedUntil);
  if (!hasFrame || drawn == wanted) return;
  media->HasFrame();
  media->Seek(drawn = wanted);
  bool isSettled = false;
  Await([&, self = Ref(this), opened = number] {
    if (!self || number != opened) return true;
    for (const MediaFile::Change& change : media->Changes())
      isSettled |= change.kind == MediaFile::Change::Settled;
    TakeFrame();
    return isSettled && !isDrawing;
  });
}

bool VideosRun() { return Time::Frame() <= lastFrame + 1; }

void Video::Open(std::string path, bool play) {
  CheckScriptReads(Locate(path));
  auto before = picture;
  Close();
  picture = std::move(before);
  if (SteppedVideos::isOn) opening.emplace_back(this);
  plays = play;
  isWanted = true;
  Work(
      [address = Locate(path), hasSound = !SteppedVideos::isOn] {
        auto made = std::make_shared<MediaFile>();
        return MayShowMedia(address) && made->Start(address, hasSound) ? made : nullptr;
      },
      [self = Ref(this), opened = number](std::shared_ptr<MediaFile> made) {
        if (!self || self->number != opened) return Leave(std::move(made));
        self->media = std::move(made);
        if (!self->media) return self->Fail(VideoError::LoadFailed);
        self->playerVolume = 1;
        self->Apply();
      });
}

void Video::Close() {
  ++number;
  bool wasOpen = isOpen;
  Leave(std::exchange(media, nullptr));
  picture = nullptr;
  position = duration = frameRate = start = loadedUntil = drawn = 0;
  width = height = 0;
  isWanted = plays = isOpen = isSeeking = starves = isAtEnd = hasFinished = hasStarted = isDrawing = false;
  hasFrame = hasFailed = isRead = false;
  ScreenChanged();
  if (wasOpen) Tell(VideoNews::Closing);
}

void Video::Apply() {
  if (media) media->SetPaused(!Goes() || !IsRunning() || hasFailed || SteppedVideos::isOn);
}

void Video::Play() {
  if (hasFinished) Seek(0);
  plays = true;
  Apply();
}
void Video::Pause() {
  plays = false;
  Apply();
}
void Video::Stop() {
  Pause();
  Seek(0);
}

void Video::Seek(double seconds) {
  // The position is infinite or NaN if it was computed from a duration that is still unknown.
  if (!std::isfinite(seconds)) return;
  start = std::max(seconds, 0.);
  if (!isOpen || hasFailed) return;
  position = duration > 0 ? std::min(start, duration) : start;
  isAtEnd = hasFinished = false;
  if (!SteppedVideos::isOn) media->Seek(position);
  if (!std::exchange(isSeeking, true)) Tell(VideoNews::SeekStarted);
}
void Video::SeekToFrame(int frame) {
  if (frameRate > 0) Seek((frame + 0.5) / frameRate);
}

bool Video::IsPlaying() const {
  return Goes() && isOpen && !starves && !hasFinished && !hasFailed && IsRunning();
}
int Video::Frame() const { return std::min(static_cast<int>(position * frameRate), FrameCount()); }
int Video::FrameCount() const { return static_cast<int>(std::lround(duration * frameRate)); }

void Video::Update() {
  if (const bool goes = Goes(); std::exchange(went, goes) != goes) Apply();
  if (SteppedVideos::isOn && hasFrame && !hasFailed) Step();
  Follow();
}

// Handles changes of the player's state. A listener may close the video or open another file, which changes
// `number`.
void Video::Follow() {
  if (!media || hasFailed) return;
  if (playerVolume != volume) media->SetVolume(playerVolume = volume);
  const int opened = number;
  TakeChanges();
  if (number != opened || hasFailed) return;
  if (SteppedVideos::isOn && isOpen && !isRead) LookAhead();
  if (!SteppedVideos::isOn && Goes() && !hasFinished) lastFrame = Time::Frame();
  if (IsPlaying() && !std::exchange(hasStarted, true)) Tell(VideoNews::Started);
  if (number == opened && !(SteppedVideos::isOn && hasFrame)) TakeFrame();
  if (number == opened && Goes() && isAtEnd && !hasFinished && !isSeeking) Finish();
}

void Video::TakeChanges() {
  using Change = MediaFile::Change;
  const int opened = number;
  for (auto [kind, value] : media->Changes()) {
    if (kind == Change::Length) duration = value;
    if (kind == Change::Rate) frameRate = value;
    if (kind == Change::Width) width = static_cast<int>(value);
    if (kind == Change::Height) height = static_cast<int>(value);
    if (kind == Change::Failed) return Fail(VideoError::DecodeFailed);
    if (kind == Change::Loaded) {
      isOpen = true;
      Tell(VideoNews::MetaData);
      if (number == opened) Tell(VideoNews::Ready);
      if (number == opened && start > 0) Seek(start);
    }
    if (number != opened) return;
    if (kind == Change::Ended && value != 0 && width == 0) return Fail(VideoError::DecodeFailed);
    if (SteppedVideos::isOn) continue;
    if (kind == Change::Moved && !isSeeking && !hasFinished) position = value;
    if (kind == Change::Starves) starves = value != 0;
    if (kind == Change::Ended) isAtEnd = value != 0;
    if ((kind == Change::Settled || isAtEnd) && std::exchange(isSeeking, false))
      Tell(VideoNews::SeekFinished);
    if (number != opened) return;
  }
}

// For tools that set the time of each frame: advances the video by that time, but not beyond the part that is
// loaded.
void Video::Step() {
  if (std::exchange(isSeeking, false)) return Tell(VideoNews::SeekFinished);
  if (!Goes() || hasFinished) return;
  const double limit = isRead && !IsCut() ? duration : loadedUntil;
  position = std::max(position, std::min(position + Time::RealDelta(), limit));
  isAtEnd = position >= limit && isRead;
  starves = position >= limit && !isRead;
}

void Video::LookAhead() {
  const MediaFile::Progress progress = media->ReadAhead();
  loadedUntil = std::max(loadedUntil, progress.until);
  isRead = progress.isOver;
}

bool Video::IsCut() const { return media->HasLostStream() || loadedUntil < duration - MostMissing; }

void Video::Fail(VideoError error) {
  if (media && media->HasLostStream()) error = VideoError::LoadFailed;
  const int opened = number;
  hasFailed = true;
  if (!hasFrame) picture = nullptr;
  ScreenChanged();
  Apply();
  LogWarning("a video {} at {:.1f} s",
             error == VideoError::LoadFailed ? "cannot be loaded" : "cannot be decoded", position);
  if (std::exchange(isSeeking, false)) Tell(VideoNews::SeekFinished);
  if (number == opened) told.Raise(VideoNews::Error, error);
}

void Video::Finish() {
  if (!SteppedVideos::isOn) LookAhead();
  if (IsCut()) {
    position = std::min(position, loadedUntil);
    return Fail(VideoError::DecodeFailed);
  }
  position = duration;
  if (loop) {
    isAtEnd = false;
    if (SteppedVideos::isOn) position = 0;
    else media->Seek(0);
    Apply();  // starts the player again, because it pauses by itself at the end
  } else {
    hasFinished = true;
  }
  Tell(VideoNews::Finished);
}

// Lets a worker turn the newest frame into a picture; only one at a time.
void Video::TakeFrame() {
  if (isDrawing || width <= 0 || height <= 0 || !media->HasFrame()) return;
  isDrawing = true;
  float scale = std::min({MostWidth / width, MostHeight / height, 1.f});
  int w = std::max<int>(width * scale, 1), h = std::max<int>(height * scale, 1);
  Work([media = media, w, h] { return media->Render(w, h); },
       [self = Ref(this), opened = number, w, h](std::vector<Pixel> rows) {
         if (!self || self->number != opened) return;
         self->isDrawing = false;
         if (rows.empty()) return;
         bool isFirst = !std::exchange(self->hasFrame, true);
         if (isFirst || self->picture->width() != w || self->picture->height() != h)
           self->picture = Picture::FromPixels(w, h, std::move(rows));
         else self->picture->Write({0, 0, w, h}, rows);
         ScreenChanged();
         if (isFirst) self->Tell(VideoNews::FirstFrame);
       });
}

Box Video::Bounds() const {
  if (object->HasRect()) return object->LocalBox();
  Vec2 size = Vec2{float(width), float(height)} / PixelsPerUnit;
  return {-size.x / 2, -size.y / 2, size.x, size.y};
}

void Video::Fill(Painter& painter, Box room) const {
  const float free = room.height - rise, height = std::min(room.height, free / (1 - MostCut));
  if (free <= 0) return;
  const float width = height * picture->width() / picture->height(), seen = free / height;
  // `beside` is the width of the space on each side of the video; it is negative if the video's sides are cut
  // off.
  const float left = room.Center().x - width / 2, beside = left - room.x;
  auto paint = [&](float x, float length, float first, float share) {
    painter.Image(*picture, {x, room.y + rise, length, free}, Box{first, 0, share, seen});
    if (rise > 0) painter.Image(*picture, {x, room.y, length, rise}, Box{first, 0, share, 0});
  };
  if (beside <= 0) return paint(room.x, room.width, -beside / width, room.width / width);
  paint(left, width, 0, 1);
  // Fills the space beside the video with the mirrored edge of its picture, if necessary several times. Only
  // the edge is used, so that nothing from the middle is seen twice.
  bool isMirrored = true;
  for (float done = 0; done < beside; isMirrored = !isMirrored) {
    const float length = std::min(beside - done, MirroredEdge * width), share = length / width;
    const float from = isMirrored ? share : MirroredEdge - share, sign = isMirrored ? -1 : 1;
    done += length;
    paint(left - done, length, from, sign * share);
    paint(left + width + done - length, length, isMirrored ? 1 : 1 - MirroredEdge, sign * share);
  }
}

void Video::Draw(Painter& painter) {
  if (!picture) return;
  Box box = Bounds();
  if (fills != VideoExtent::Whole) return Fill(painter, fills == VideoExtent::Screen ? painter.View() : box);
  float scale = std::min(box.width / picture->width(), box.height / picture->height());
  Vec2 size = picture->size() * scale, corner = box.Center() - size / 2;
  painter.Image(*picture, {corner.x, corner.y, size.x, size.y});
}

DESCRIBE(Video, Base(Visual), Field(path), Field(autoStart), Field(loop), Field(fills), Field(rise),
         Field(volume), Field(told), Method(Open, void(std::string), void(std::string, bool)), Method(Close),
         Method(Play), Method(Pause), Method(Stop), Method(Seek), Method(SeekToFrame), Method(IsPlaying),
         Method(IsSeeking), Method(IsBuffering), Method(Position), Method(Duration), Method(Frame),
         Method(FrameCount));

}  // namespace sprout
