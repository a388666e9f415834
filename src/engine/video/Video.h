#pragma once
// Shows a video in its rectangle, or around its object's place, and lets it sound. It plays in real time,
// whatever the game's time does, and rests while its object is inactive.
#include <memory>
#include <string>

#include "engine/core/Event.h"
#include "engine/draw/Visual.h"

namespace sprout {

class MediaFile;

// In their usual order. Every seek that starts is finished; the first frame is told once for each file,
// however often it is stopped and played again, and the end once for each pass. A video that breaks
// off plays as far as it can and then tells an error instead of its end.
enum class VideoNews {
  MetaData,
  Ready,
  Started,
  FirstFrame,
  SeekStarted,
  SeekFinished,
  Finished,
  Closing,
  Error,
};
DESCRIBE_ENUM(VideoNews, MetaData, Ready, Started, FirstFrame, SeekStarted, SeekFinished, Finished, Closing,
              Error);
// The file or its stream cannot be had; or what came is cut or no video.
enum class VideoError { None, LoadFailed, DecodeFailed };
DESCRIBE_ENUM(VideoError, None, LoadFailed, DecodeFailed);

// The extent of a video: it is seen as a whole within its rectangle, or fills that or the screen. Where that
// is narrower than the video, the middle is shown; where it is wider, the mirrored edges of the picture go
// on.
enum class VideoExtent { Whole, Rectangle, Screen };
DESCRIBE_ENUM(VideoExtent, Whole, Rectangle, Screen);

class Video : public Visual {
 public:
  std::string path;  // opened by itself at the start, if there is one
  bool autoStart = true;
  bool loop = false;
  Repaints<VideoExtent> fills;
  Repaints<float> rise =
      0;  // of a video that fills: so much stays free below it, but for its lowest row, which goes on
  float volume = 1;  // 0 to 1
  Event<VideoNews, VideoError> told;

  // A file of the built-in or the data folder, by its name there or its full path, or an address on the web.
  // The picture of the video before stays until the first frame of this one.
  void Open(std::string path, bool play);
  void Open(std::string path) { Open(std::move(path), autoStart); }
  void Close();
  void Play();  // at its end from the start again
  void Pause();
  void Stop();  // back at the start; the file stays open
  void Seek(double seconds);
  void SeekToFrame(int frame);

  bool IsOpen() const { return isOpen; }
  bool IsPlaying() const;  // not while it waits for data
  bool IsSeeking() const { return isSeeking; }
  bool IsBuffering() const { return isWanted && !hasFailed && (!hasFrame || starves); }
  bool HasFailed() const { return hasFailed; }  // it stands where it broke off until it is opened anew
  double Position() const { return position; }  // in seconds; at the end exactly the duration
  double Duration() const { return duration; }  // 0 until it is known
  int Frame() const;
  int FrameCount() const;
  const std::shared_ptr<Picture>& Shown() const { return picture; }  // none before the first frame

  void Start() override {
    if (!path.empty() && !isWanted) Open(path);
  }
  void OnEnable() override { Apply(); }
  void OnDisable() override { Apply(); }
  void OnDestroy() override { Close(); }
  void Update() override;
  void Draw(Painter& painter) override;
  Box Bounds() const override;

 private:
  friend struct SteppedVideos;
  void Apply();  // tells the player whether to go on, as soon as there is one
  void Follow();
  void TakeChanges();
  void Step();
  void Tell(VideoNews news) { told.Raise(news, VideoError::None); }
  void Fail(VideoError error);
  void LookAhead();
  bool IsCut() const;
  void Finish();
  void Fill(Painter& painter, Box room) const;
  void TakeFrame();
  void CatchUp();

  std::shared_ptr<MediaFile> media;
  std::shared_ptr<Picture> picture;
  int number = 0;  // of the file, so that nothing late reaches the next one
  double position = 0, duration = 0, frameRate = 0;
  double start = 0;  // a seek that came before the file was open
  double reach = 0;  // how far the file is known to be there
  double drawn = 0;  // on a stepped clock: the position of the picture
  int width = 0, height = 0;
  float heard = 1;  // the volume that the player knows
  bool isWanted = false, plays = false, isOpen = false, isSeeking = false, starves = false;
  bool isAtEnd = false, hasFinished = false, hasStarted = false, isDrawing = false;
  bool hasFrame = false, hasFailed = false, isRead = false;
};

// For tools and tests. Videos are opened and read as ever, but then follow the frames' clock, however fast
// that goes; they are silent, and after the first frame nothing is decoded unless somebody wants to see it.
struct SteppedVideos {
  static inline bool isOn = false;
  static void AwaitOpening();  // between frames, so that opening a file takes no game time
  static void CatchUp();       // the pictures show the present positions
};

bool VideosRun();  // in real time; then a stepped clock may go no faster than the real one

}  // namespace sprout
