#pragma once
// Plays a video in its object's rectangle, or around the object's position. It plays in real time, whatever
// the speed of the game, and pauses while its object is inactive.
#include <memory>
#include <string>

#include "engine/core/Event.h"
#include "engine/core/Frame.h"
#include "engine/draw/Visual.h"

namespace sprout {

class MediaFile;

// The events of a video, in their usual order. Each SeekStarted is followed by SeekFinished. FirstFrame comes
// once for each file, even if it is played again; Finished comes after each pass. A video that breaks off
// plays as far as it can and then raises Error instead of Finished.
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
// LoadFailed: the file or stream can't be opened. DecodeFailed: it is damaged, incomplete or no video.
enum class VideoError { None, LoadFailed, DecodeFailed };
DESCRIBE_ENUM(VideoError, None, LoadFailed, DecodeFailed);

// How a video is scaled. Whole: all of it is visible within the rectangle. The others fill the rectangle or
// the whole screen: if that area is narrower than the video, the sides are cut off; if it is wider, the
// video's mirror image continues on both sides.
enum class VideoExtent { Whole, Rectangle, Screen };
DESCRIBE_ENUM(VideoExtent, Whole, Rectangle, Screen);

class Video : public Visual {
 public:
  std::string path;  // the file or URL that is opened when the component starts; empty: none
  bool autoStart = true;
  bool loop = false;
  Repaints<VideoExtent> fills;
  // If the video fills an area: the height of a strip at the area's lower edge that the video leaves free.
  // Stretched copies of the video's lowest row of pixels fill the strip.
  Repaints<float> rise = 0;
  float volume = 1;  // the volume, from 0 to 1
  Event<VideoNews, VideoError> told;
  // If true, all videos stand still, whatever `Play` and `Pause` say.
  static inline bool areHeld = false;

  // Opens a built-in file, a file of the data folder (by relative or full path) or a URL. The last picture of
  // the former video stays until this one's first frame.
  void Open(std::string path, bool play);
  void Open(std::string path) { Open(std::move(path), autoStart); }
  void Close();
  void Play();  // starts or continues the video; starts it again if it was at its end
  void Pause();
  void Stop();  // returns to the start of the video; its file stays open
  void Seek(double seconds);
  void SeekToFrame(int frame);

  bool IsOpen() const { return isOpen; }
  bool IsPlaying() const;  // false while the video waits for data
  bool IsSeeking() const { return isSeeking; }
  bool IsBuffering() const { return isWanted && !hasFailed && (!hasFrame || starves); }
  // True if opening or playing has failed. The video then stays at its last position until it is opened
  // again.
  bool HasFailed() const { return hasFailed; }
  double Position() const { return position; }  // the position in seconds; at the end it equals Duration()
  double Duration() const { return duration; }  // the duration in seconds; 0 while it is unknown
  int Frame() const;
  int FrameCount() const;
  // The current picture; null before the first frame.
  const std::shared_ptr<Picture>& Shown() const { return picture; }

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
  bool Goes() const { return plays && !areHeld && !Time::isStopped; }
  void Apply();  // makes libmpv play or pause, if a file is open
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
  int number = 0;  // the serial number of the opened file; results that belong to an earlier file are ignored
  double position = 0, duration = 0, frameRate = 0;
  double start = 0;  // the position at which the video starts, if Seek was called before the file was open
  double loadedUntil = 0;  // the video has been loaded up to this position, in seconds
  double drawn = 0;        // the position of the displayed picture; used only with SteppedVideos
  int width = 0, height = 0;
  float playerVolume = 1;
  bool went = false;  // the value of `Goes()` in the last frame
  bool isWanted = false, plays = false, isOpen = false, isSeeking = false, starves = false;
  bool isAtEnd = false, hasFinished = false, hasStarted = false, isDrawing = false;
  bool hasFrame = false, hasFailed = false, isRead = false;
};

// For tools and tests that set the time of each frame: while `isOn` is true, videos follow this time, at any
// speed. They are silent, and after the first frame pictures are decoded only on request.
struct SteppedVideos {
  static inline bool isOn = false;
  static void AwaitOpening();  // waits until videos are open, so that opening a file takes no game time
  static void CatchUp();       // decodes each video's picture at its current position
};

// True while a video plays in real time. Tools must then not run frames faster than in real time.
bool VideosRun();

}  // namespace sprout
