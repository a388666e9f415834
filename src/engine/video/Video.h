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
// however often it is stopped and played again, and the end once for each pass.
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

class Video : public Visual {
 public:
  std::string path;  // opened by itself at the start, if there is one
  bool autoStart = true;
  bool loop = false;
  float volume = 1;            // 0 to 1
  Event<VideoNews, int> told;  // with the number of an error, else 0

  // A file of the built-in or the data folder, any other by its full path, or an address on the web.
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
  void Apply();  // tells the player whether to go on, as soon as there is one
  void Finish();
  void TakeFrame();

  std::shared_ptr<MediaFile> media;
  std::shared_ptr<Picture> picture;
  int number = 0;  // of the file, so that nothing late reaches the next one
  double position = 0, duration = 0, frameRate = 0;
  double start = 0;  // a seek that came before the file was open
  int width = 0, height = 0;
  float heard = 1;  // the volume that the player knows
  bool isWanted = false, plays = false, isOpen = false, isSeeking = false, starves = false;
  bool isAtEnd = false, hasFinished = false, hasStarted = false, isDrawing = false;
};

bool VideosRun();  // then a stepped clock may go no faster than the real one

}  // namespace sprout
