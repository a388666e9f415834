#include "engine/video/Video.h"

#include "engine/core/Frame.h"
#include "engine/core/Type.h"
#include "engine/core/Workers.h"
#include "engine/files/Files.h"
#include "engine/files/ScriptReach.h"
#include "engine/video/MediaFile.h"

namespace sprout {
namespace {

constexpr float MostWidth = 1280, MostHeight = 720;  // larger frames cost more than they show
constexpr std::array Endings{".mp4", ".m4v", ".webm", ".mkv", ".mov"};
int64_t lastFrame = -10;  // in which a video played

std::string Locate(const std::string& path) {
  if (path.starts_with('/') || path.find("://") != path.npos) return path;
  std::string builtIn = FindBuiltIn(path, Endings);
  return builtIn.empty() ? Paths::Join(Folders::Data(), path) : builtIn;
}

void Leave(std::shared_ptr<MediaFile> media) {
  if (media) RunOnWorker([media] { media->Stop(); });
}

}  // namespace

bool VideosRun() { return Time::Frame() <= lastFrame + 1; }

void Video::Open(std::string path, bool play) {
  CheckScriptReads(Locate(path));
  Close();
  plays = play;
  isWanted = true;
  Work(
      [address = Locate(path)] {
        auto made = std::make_shared<MediaFile>();
        return made->Start(address) ? made : nullptr;
      },
      [self = Ref(this), opened = number](std::shared_ptr<MediaFile> made) {
        if (!self || self->number != opened) return Leave(std::move(made));
        self->media = std::move(made);
        if (!self->media) return self->told.Raise(VideoNews::Error, -1);
        self->heard = 1;
        self->Apply();
      });
}

void Video::Close() {
  ++number;
  bool wasOpen = isOpen;
  Leave(std::exchange(media, nullptr));
  picture = nullptr;
  position = duration = frameRate = start = 0;
  width = height = 0;
  isWanted = plays = isOpen = isSeeking = starves = isAtEnd = hasFinished = hasStarted = isDrawing = false;
  ScreenChanged();
  if (wasOpen) told.Raise(VideoNews::Closing, 0);
}

void Video::Apply() {
  if (media) media->SetPaused(!plays || !IsRunning());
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
  if (!std::isfinite(seconds)) return;  // a share of a length that is not known yet
  start = std::max(seconds, 0.);
  if (!isOpen) return;
  position = duration > 0 ? std::min(start, duration) : start;
  isAtEnd = hasFinished = false;
  media->Seek(position);
  if (!std::exchange(isSeeking, true)) told.Raise(VideoNews::SeekStarted, 0);
}
void Video::SeekToFrame(int frame) {
  if (frameRate > 0) Seek((frame + 0.5) / frameRate);
}

bool Video::IsPlaying() const { return plays && isOpen && !starves && !hasFinished && IsRunning(); }
int Video::Frame() const { return std::min(static_cast<int>(position * frameRate), FrameCount()); }
int Video::FrameCount() const { return static_cast<int>(std::lround(duration * frameRate)); }

void Video::Update() {
  if (!media) return;
  using Change = MediaFile::Change;
  if (heard != volume) media->SetVolume(heard = volume);
  int opened = number;
  for (auto [kind, value] : media->Changes()) {
    if (kind == Change::Moved && !isSeeking && !hasFinished) position = value;
    if (kind == Change::Length) duration = value;
    if (kind == Change::Rate) frameRate = value;
    if (kind == Change::Width) width = static_cast<int>(value);
    if (kind == Change::Height) height = static_cast<int>(value);
    if (kind == Change::Starves) starves = value != 0;
    if (kind == Change::Ended) isAtEnd = value != 0;
    if (kind == Change::Failed) told.Raise(VideoNews::Error, static_cast<int>(value));
    if (kind == Change::Loaded) {
      isOpen = true;
      told.Raise(VideoNews::MetaData, 0);
      if (number == opened) told.Raise(VideoNews::Ready, 0);
      if (number == opened && start > 0) Seek(start);
    }
    if ((kind == Change::Settled || isAtEnd) && std::exchange(isSeeking, false))
      told.Raise(VideoNews::SeekFinished, 0);
    if (number != opened) return;  // a listener has closed it or opened another one
  }
  if (plays && !hasFinished) lastFrame = Time::Frame();
  if (IsPlaying() && !std::exchange(hasStarted, true)) told.Raise(VideoNews::Started, 0);
  if (number == opened) TakeFrame();
  if (number == opened && plays && isAtEnd && !hasFinished && !isSeeking) Finish();
}

void Video::Finish() {
  position = duration;
  if (loop) {
    isAtEnd = false;
    media->Seek(0);
    Apply();  // at the end the player pauses by itself
  } else {
    hasFinished = true;
  }
  told.Raise(VideoNews::Finished, 0);
}

// A worker turns the newest frame into a picture; there is never more than one on its way.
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
         bool isFirst = !self->picture;
         if (isFirst || self->picture->width() != w || self->picture->height() != h)
           self->picture = Picture::FromPixels(w, h, std::move(rows));
         else self->picture->Write({0, 0, w, h}, rows);
         ScreenChanged();
         if (isFirst) self->told.Raise(VideoNews::FirstFrame, 0);
       });
}

Box Video::Bounds() const {
  if (object->HasRect()) return object->LocalBox();
  Vec2 size = Vec2{float(width), float(height)} / PixelsPerUnit;
  return {-size.x / 2, -size.y / 2, size.x, size.y};
}

void Video::Draw(Painter& painter) {
  if (!picture) return;
  Box box = Bounds();
  float scale = std::min(box.width / picture->width(), box.height / picture->height());
  Vec2 size = picture->size() * scale, corner = box.Center() - size / 2;
  painter.Image(*picture, {corner.x, corner.y, size.x, size.y});
}

DESCRIBE(Video, Base(Visual), Field(path), Field(autoStart), Field(loop), Field(volume), Field(told),
         Method(Open, void(std::string), void(std::string, bool)), Method(Close), Method(Play), Method(Pause),
         Method(Stop), Method(Seek), Method(SeekToFrame), Method(IsPlaying), Method(IsSeeking),
         Method(Position), Method(Duration), Method(Frame), Method(FrameCount));

}  // namespace sprout
