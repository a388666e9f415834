#pragma once
// A file that libmpv plays. The library is large, so a worker loads it when the first video is opened.
#include <atomic>
#include <functional>
#include <memory>
#include <mutex>
#include <optional>
#include <string>
#include <vector>

#include "engine/draw/Texture.h"

struct mpv_handle;
struct mpv_render_context;

namespace sprout {

class WebStream;

class MediaFile {
 public:
  // A change of the video player's state.
  struct Change {
    enum Kind { Loaded, Failed, Moved, Length, Rate, Width, Height, Ended, Starves, Settled } kind;
    double value = 0;
  };

  ~MediaFile();
  // Starts the player with a file. Start and Stop can take a while, so they are called on workers. Start
  // fails if libmpv or the file is missing.
  bool Start(const std::string& address, bool hasSound);
  void Stop();
  void SetPaused(bool paused);
  void SetVolume(float volume);
  void Seek(double seconds);
  std::vector<Change> Changes();

  // How much of the file has been read, in seconds of the video.
  struct Progress {
    double until = 0;
    bool isOver = false;  // true if no more data will come, even if the file is incomplete
  };
  Progress ReadAhead();
  bool HasLostStream() const;

  bool HasFrame() { return hasFrame.exchange(false); }
  // Renders the newest frame and returns its pixels, row by row from the bottom; empty if there is none. Call
  // it on a worker.
  std::vector<Pixel> Render(int width, int height);

 private:
  void Run(std::initializer_list<const char*> command);
  void FollowClock();
  void FollowSound();

  std::shared_ptr<WebStream> stream;  // the stream of a URL; null for local files
  std::mutex lock;                    // a mutex that protects libmpv's renderer
  std::atomic<bool> hasFrame = false;
  std::atomic<bool> mustRender = false;
  mpv_handle* core = nullptr;
  mpv_render_context* renderer = nullptr;
  double clockLead = 0;             // the calendar clock's lead over the program's uptime, in seconds
  std::optional<double> setBackAt;  // the uptime at which the calendar clock was set back
  int soundDevice = 0;              // the value of Mixer::openings when libmpv opened the sound device
};

}  // namespace sprout
