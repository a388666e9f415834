#include "engine/app/App.h"

#include <malloc.h>
#include <sys/stat.h>
#include <time.h>

#include <thread>

#include "engine/app/FrameRate.h"
#include "engine/core/Clock.h"
#include "engine/core/Frame.h"
#include "engine/core/Json.h"
#include "engine/core/Log.h"
#include "engine/core/Workers.h"
#include "engine/core/World.h"
#include "engine/device/SimulatedDevice.h"
#include "engine/draw/Drawing.h"
#include "engine/draw/Presenting.h"
#include "engine/draw/Window.h"
#include "engine/files/Files.h"
#include "engine/files/FolderLock.h"
#include "engine/files/Preferences.h"
#include "engine/files/Saving.h"
#include "engine/scene/Scenes.h"
#include "engine/sound/Microphone.h"
#include "engine/sound/Mixer.h"
#include "engine/ui/Pointer.h"
#include "engine/video/Video.h"
#include "engine/web/Web.h"

namespace sprout::App {
namespace {

bool quitting = false;
FolderLock dataLock;  // locks the data folder, so that no second running instance uses it

// The processor time that all threads of the program have used, in seconds.
double ProcessorSeconds() { return double(std::clock()) / CLOCKS_PER_SEC; }

Result<double> ReadDate(const std::string& text) {
  std::tm parts{};
  parts.tm_isdst = -1;
  const char* end = strptime(text.c_str(), text.size() > 10 ? "%Y-%m-%d %H:%M" : "%Y-%m-%d", &parts);
  if (!end || *end) return Error{"", "a date is written 2026-05-01 or \"2026-05-01 08:30\""};
  if (text.size() <= 10) parts.tm_hour = 9;
  return static_cast<double>(mktime(&parts));
}

}  // namespace

Result<AppSettings> ReadArguments(int count, char** arguments) {
  AppSettings settings;
  for (int i = 1; i < count; ++i) {
    std::string name = arguments[i];
    if (i + 1 == count) return Error{"", name + " is unknown or lacks its value; --help lists the options"};
    std::string value = arguments[++i];
    if (name == "--data") settings.data = value;
    else if (name == "--host") settings.host = value;
    else if (name == "--server") settings.server = value;
    else if (name == "--scene") settings.scene = value;
    else if (name == "--date") settings.date = value;
    else if (name == "--seed") settings.seed = static_cast<uint64_t>(ParseNumber(value));
    else if (name == "--size" && sscanf(value.c_str(), "%dx%d", &settings.width, &settings.height) == 2)
      continue;
    else return Error{"", name + " " + value + " is not understood; --help lists the options"};
  }
  return settings;
}

Result<void> Start(const AppSettings& settings, StartHooks hooks) {
  // Limits the memory allocator to two arenas, because each worker thread's arena keeps freed memory: some
  // 100 MB after a few scenes.
  mallopt(M_ARENA_MAX, 2);
  // Makes the allocator return the memory of freed pictures to the system.
  mallopt(M_MMAP_THRESHOLD, 128 << 10);
  std::string data = settings.data.empty() ? Folders::Data() : settings.data;
  if (auto made = CreateFolder(data); !made) return made;
  // Only the owner may read the data folder, because it holds the child's voice and progress.
  if (chmod(data.c_str(), 0700)) LogWarning("others may read {}", data);
  dataLock.reset();  // releases the data folder's lock, in case the engine was started before in this program
  auto locked = LockFolder(data);
  if (!locked) return locked.error();
  dataLock = *locked;
  Folders::Set(Folders::BuiltIn(), data);
  Saving::Resume();
  Saving::RemoveUnfinished();
  Preferences::Open(Paths::Join(data, "preferences"));
  if (settings.seed) Chance::Seed(*settings.seed);
  if (!settings.date.empty()) {
    auto date = ReadDate(settings.date);
    if (!date) return date.error();
    Clock::Set(*date);
  }
  auto device = std::make_unique<SimulatedDevice>();
  if (!settings.host.empty())
    if (auto read = device->Load(settings.host); !read) return read;
  HostDevice::Set(std::move(device));
  if (hooks.beforeWindow) hooks.beforeWindow();
  // A worker thread reads the first scene while the window opens. If the application can't start, the scene
  // is never shown.
  SceneLoad first;
  if (!settings.scene.empty()) first = Scenes::Load(settings.scene, {.hold = true});
  if (auto opened = OpenWindow(settings); !opened) return opened;
  if (hooks.beforeFirstFrame)
    if (auto ready = hooks.beforeFirstFrame(); !ready) return ready;
  first.Release();
  return {};
}

Result<void> OpenWindow(const AppSettings& settings) {
  return Window::Open(
      {.title = "sprout", .width = settings.width, .height = settings.height, .visible = settings.visible});
}

void StepFrame() {
  SteppedVideos::AwaitOpening();
  auto begin = std::chrono::steady_clock::now();
  RunFrame(Step);
  if (RunningJobs() || RunningRequests() || VideosRun())
    std::this_thread::sleep_until(begin + std::chrono::duration<double>(Step));
}
void Quit() { quitting = true; }
bool IsQuitting() { return quitting || WantsToQuit(); }

void Run() {
  using Seconds = std::chrono::duration<double>;
  auto last = std::chrono::steady_clock::now();
  const auto passed = [&] { return Seconds(std::chrono::steady_clock::now() - last).count(); };
  bool silent = true;
  FrameRate frameRate;
  double spent = ProcessorSeconds();
  while (!IsQuitting()) {
    // Waits before each frame, because some displays don't limit the frame rate.
    std::this_thread::sleep_for(Seconds(FrameRate::Quickest - passed()));
    const double rest = frameRate.Interval(Window::SecondsWithoutInput(), VideosRun()) - passed();
    if (rest > 0) Window::WaitForInput(rest);
    auto now = std::chrono::steady_clock::now();
    uint64_t before = ScreenVersion();
    RunFrame(Seconds(now - last).count());
    const double spentBefore = std::exchange(spent, ProcessorSeconds());
    frameRate.Count(ScreenVersion() != before, spent - spentBefore);
    // The sound device is opened after the first frame, because opening it earlier would delay the first
    // picture.
    if (silent && LastDrawing().shown) {
      silent = false;
      Mixer::Get().OpenDevice();
    }
    last = now;
  }
}

void Stop() {
  TellQuit();
  Preferences::Save();
  World::Clear();
  Microphone::End();
  FinishRequests();
  FinishWorkers();
  Preferences::Save();
  Mixer::Get().CloseDevice();
  Window::Close();
}

}  // namespace sprout::App
