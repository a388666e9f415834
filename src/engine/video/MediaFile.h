#pragma once
// A file that libmpv plays. The library is large, so a worker loads it when the first video is opened.
#include <atomic>
#include <functional>
#include <memory>
#include <mutex>
#include <string>
#include <vector>

#include "engine/draw/Texture.h"

struct mpv_handle;
struct mpv_render_context;

namespace sprout {

class WebStream;

class MediaFile {
 public:
  // A change since the last look; main thread.
  struct Change {
    enum Kind { Loaded, Failed, Moved, Length, Rate, Width, Height, Ended, Starves, Settled } kind;
    double value = 0;
  };

  ~MediaFile();
  // Start and Stop take their time, so they belong on workers. Start fails without the library or the file.
  bool Start(const std::string& address, bool hasSound);
  void Stop();
  void SetPaused(bool paused);
  void SetVolume(float volume);
  void Seek(double seconds);
  std::vector<Change> Changes();

  // How far the file has been read, in seconds of the video.
  struct Progress {
    double until = 0;
    bool isOver = false;  // there is no more, be the file whole or not
  };
  Progress ReadAhead();
  bool HasLostStream() const;

  bool HasFrame() { return hasFrame.exchange(false); }
  // On a worker: the newest frame in rows from the bottom, empty when there is none.
  std::vector<Pixel> Render(int width, int height);

 private:
  void Run(std::initializer_list<const char*> command);

  std::shared_ptr<WebStream> stream;  // none for a file of this device
  std::mutex lock;                    // of the renderer
  std::atomic<bool> hasFrame = false;
  std::atomic<bool> mustRender = false;
  mpv_handle* core = nullptr;
  mpv_render_context* renderer = nullptr;
};

}  // namespace sprout
