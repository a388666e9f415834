#include "engine/video/MediaFile.h"

#include <dlfcn.h>
#include <mpv/client.h>
#include <mpv/render.h>

#include "engine/core/Json.h"
#include "engine/core/Log.h"

namespace sprout {
namespace {

// The functions of the library that are used here.
struct Library {
  bool isThere = false;
#define FUNCTIONS(use)                                                                                  \
  use(create) use(initialize) use(terminate_destroy) use(set_option_string) use(observe_property)       \
      use(command_async) use(set_property_async) use(wait_event) use(render_context_create)             \
          use(render_context_set_update_callback) use(render_context_update) use(render_context_render) \
              use(render_context_free)
#define PLACE(name) decltype(&mpv_##name) name = nullptr;
  FUNCTIONS(PLACE)

  Library() {
    void* file = dlopen("libmpv.so.2", RTLD_NOW | RTLD_LOCAL);
    isThere = file != nullptr;
    if (!isThere) LogError("videos cannot be shown: {}", dlerror());
#define FIND(name)                                                    \
  name = reinterpret_cast<decltype(name)>(dlsym(file, "mpv_" #name)); \
  isThere &= name != nullptr;
    FUNCTIONS(FIND)
  }
};
const Library& Mpv() {
  static const Library& library = *new Library;
  return library;
}

struct Watched {
  const char* name;
  mpv_format format;
  MediaFile::Change::Kind kind;
};
constexpr Watched Properties[] = {
    {"time-pos", MPV_FORMAT_DOUBLE, MediaFile::Change::Moved},
    {"duration", MPV_FORMAT_DOUBLE, MediaFile::Change::Length},
    {"container-fps", MPV_FORMAT_DOUBLE, MediaFile::Change::Rate},
    {"dwidth", MPV_FORMAT_DOUBLE, MediaFile::Change::Width},
    {"dheight", MPV_FORMAT_DOUBLE, MediaFile::Change::Height},
    {"eof-reached", MPV_FORMAT_FLAG, MediaFile::Change::Ended},
    {"paused-for-cache", MPV_FORMAT_FLAG, MediaFile::Change::Starves},
};

constexpr std::pair<const char*, const char*> Options[] = {
    {"vo", "libmpv"},
    {"config", "no"},
    {"terminal", "no"},
    {"load-scripts", "no"},
    {"ytdl", "no"},
    {"access-references", "no"},  // a downloaded file may be a playlist that names any other
    {"osc", "no"},
    {"sub", "no"},
    {"idle", "yes"},
    {"keep-open", "yes"},  // the last frame stays, and the file can be played again
    {"pause", "yes"},
    {"hr-seek", "yes"},
    {"audio-fallback-to-null", "yes"},  // without a sound device the clock goes on
    {"audio-client-name", "sprout"},
    {"network-timeout", "20"},
};

}  // namespace

MediaFile::~MediaFile() { Stop(); }

bool MediaFile::Start(const std::string& address) {
  if (!Mpv().isThere || !(core = Mpv().create())) return false;
  for (auto [name, value] : Options) Mpv().set_option_string(core, name, value);
  if (Mpv().initialize(core) < 0) return Stop(), false;
  for (const Watched& watched : Properties)
    Mpv().observe_property(core, &watched - Properties + 1, watched.name, watched.format);
  mpv_render_param wanted[] = {{MPV_RENDER_PARAM_API_TYPE, const_cast<char*>(MPV_RENDER_API_TYPE_SW)}, {}};
  if (Mpv().render_context_create(&renderer, core, wanted) < 0) return Stop(), false;
  Mpv().render_context_set_update_callback(
      renderer, [](void* self) { static_cast<MediaFile*>(self)->hasFrame = true; }, this);
  Run({"loadfile", address.c_str()});
  return true;
}

void MediaFile::Stop() {
  std::lock_guard guard(lock);
  if (renderer) Mpv().render_context_free(std::exchange(renderer, nullptr));
  if (core) Mpv().terminate_destroy(std::exchange(core, nullptr));
}

void MediaFile::Run(std::initializer_list<const char*> command) {
  std::vector<const char*> words(command);
  words.push_back(nullptr);
  Mpv().command_async(core, 0, words.data());
}
void MediaFile::Seek(double seconds) {
  Run({"seek", NumberText(std::max(seconds, 0.)).c_str(), "absolute+exact"});
}
void MediaFile::SetPaused(bool paused) {
  int flag = paused;
  Mpv().set_property_async(core, 0, "pause", MPV_FORMAT_FLAG, &flag);
}
void MediaFile::SetVolume(float volume) {
  double percent = 100 * std::cbrt(std::clamp(volume, 0.f, 1.f));  // the library takes it to the third power
  Mpv().set_property_async(core, 0, "volume", MPV_FORMAT_DOUBLE, &percent);
}

std::vector<MediaFile::Change> MediaFile::Changes() {
  std::vector<Change> changes;
  for (;;) {
    const mpv_event& event = *Mpv().wait_event(core, 0);
    if (event.event_id == MPV_EVENT_NONE) return changes;
    if (event.event_id == MPV_EVENT_FILE_LOADED) changes.push_back({Change::Loaded});
    if (event.event_id == MPV_EVENT_PLAYBACK_RESTART) changes.push_back({Change::Settled});
    if (event.event_id == MPV_EVENT_END_FILE) {
      auto& end = *static_cast<mpv_event_end_file*>(event.data);
      if (end.reason == MPV_END_FILE_REASON_ERROR) changes.push_back({Change::Failed, double(end.error)});
    }
    // A seek that cannot be done is over at once.
    if (event.event_id == MPV_EVENT_COMMAND_REPLY && event.error < 0) changes.push_back({Change::Settled});
    if (event.event_id != MPV_EVENT_PROPERTY_CHANGE || !event.reply_userdata) continue;
    auto& property = *static_cast<mpv_event_property*>(event.data);
    Change::Kind kind = Properties[event.reply_userdata - 1].kind;
    if (property.format == MPV_FORMAT_DOUBLE) changes.push_back({kind, *static_cast<double*>(property.data)});
    if (property.format == MPV_FORMAT_FLAG)
      changes.push_back({kind, double(*static_cast<int*>(property.data))});
  }
}

std::vector<Pixel> MediaFile::Render(int width, int height) {
  std::lock_guard guard(lock);
  if (!renderer || !(Mpv().render_context_update(renderer) & MPV_RENDER_UPDATE_FRAME)) return {};
  constexpr size_t Aligned = 16;  // pixels, so that each row begins where the library copies fastest
  size_t row = (width + Aligned - 1) / Aligned * Aligned, stride = row * sizeof(Pixel);
  std::vector<Pixel> space(row * height + Aligned), pixels(size_t(width) * height);
  void* start = space.data();
  size_t room = space.size() * sizeof(Pixel);
  std::align(Aligned * sizeof(Pixel), row * height * sizeof(Pixel), start, room);
  int size[] = {width, height}, waits = 0;
  mpv_render_param wanted[] = {{MPV_RENDER_PARAM_SW_SIZE, size},
                               {MPV_RENDER_PARAM_SW_FORMAT, const_cast<char*>("rgb0")},
                               {MPV_RENDER_PARAM_SW_STRIDE, &stride},
                               {MPV_RENDER_PARAM_SW_POINTER, start},
                               {MPV_RENDER_PARAM_BLOCK_FOR_TARGET_TIME, &waits},
                               {}};
  if (Mpv().render_context_render(renderer, wanted) < 0) return {};
  for (int y = 0; y < height; ++y) {
    const Pixel* from = static_cast<Pixel*>(start) + row * (height - 1 - y);
    Pixel* to = &pixels[size_t(y) * width];
    for (int x = 0; x < width; ++x) to[x] = {from[x].r, from[x].g, from[x].b, 255};
  }
  return pixels;
}

}  // namespace sprout
