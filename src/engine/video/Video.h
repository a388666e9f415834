#pragma once
// Plays a video in its object's rectangle, or around the object's position. It plays in real time, whatever
// the speed of the game, and pauses while its object is inactive.
#include <memory>
#include <string>

#include "engine/core/Event.h"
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

// How a video is scaled: Whole shows all of it within the rectangle; the others fill the rectangle or the
// screen. If that is narrower than the video, the sides are cut off; if it is wider, the picture is continued
// by its mirror image.
enum class VideoExtent { Whole, Rectangle, Screen };
DESCRIBE_ENUM(VideoExtent, Whole, Rectangle, Screen);

class Video : public Visual {
 public:
  std::string path;  // opened automatically at the start
  bool autoStart = true;
  bool loop = false;
  Repaints<VideoExtent> fills;
  // For a video that fills: the height of the strip below it, into which its lowest row of pixels is
  // stretched.
  Repaints<float> rise = 0;
  float volume = 1;  // from 0 to 1
  Event<VideoNews, VideoError> told;

  // Opens a built-in file, a file of the data folder (by relative or full path) or a web address. The last
  // picture of the former video stays until this one's first frame.
  void Open(std::string path, bool play);
  void Open(std::string path) { Open(std::move(path), autoStart); }
  void Close();
  void Play();  // at the end, it starts again
  void Pause();
  void Stop();  // returns to the start; the file stays open
  void Seek(double seconds);
  void SeekToFrame(int frame);

  bool IsOpen() const { return isOpen; }
  bool IsPlaying() const;  // false while the video waits for data
  bool IsSeeking() const { return isSeeking; }
  bool IsBuffering() const { return isWanted && !hasFailed && (!hasFrame || starves); }
  // After a failure the video stays where it broke off, until it is opened again.
  bool HasFailed() const { return hasFailed; }
  double Position() const { return position; }  // in seconds; exactly Duration() at the end
  double Duration() const { return duration; }  // 0 until it is known
  int Frame() const;
  int FrameCount() const;
  const std::shared_ptr<Picture>& Shown() const { return picture; }  // null before the first frame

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
  void Apply();  // passes the wanted state to the player once there is one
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
  int number = 0;  // a number for each opened file, by which late results of an earlier one are ignored
  double position = 0, duration = 0, frameRate = 0;
  double start = 0;  // the position of a seek that was asked for before the file was open
  double reach = 0;  // the position up to which the file is known to be available
  double drawn = 0;  // on a stepped clock: the position of the shown picture
  int width = 0, height = 0;
  float heard = 1;  // the volume that was last set in the player
  bool isWanted = false, plays = false, isOpen = false, isSeeking = false, starves = false;
  bool isAtEnd = false, hasFinished = false, hasStarted = false, isDrawing = false;
  bool hasFrame = false, hasFailed = false, isRead = false;
};

// For tools and tests: videos are opened as usual, but follow the frames' clock at any speed. They are
// silent, and after the first frame pictures are decoded only on request.
struct SteppedVideos {
  static inline bool isOn = false;
  static void AwaitOpening();  // waits between frames, so that opening a file takes no game time
  static void CatchUp();       // updates the pictures to the current positions
};

// True while videos play in real time; then a stepped clock must not run faster than the real one.
bool VideosRun();

}  // namespace sprout
