#include "engine/video/MediaFile.h"

#include <dlfcn.h>
#include <mpv/client.h>
#include <mpv/render.h>
#include <mpv/stream_cb.h>

#include "engine/core/Clock.h"
#include "engine/core/Json.h"
#include "engine/core/Log.h"
#include "engine/files/Files.h"
#include "engine/sound/Mixer.h"
#include "engine/video/WebStream.h"

namespace sprout {
namespace {

// The functions of the library libmpv that the video player calls.
struct Library {
  bool isThere = false;
#define FUNCTIONS(use)                                                                                  \
  use(create) use(initialize) use(terminate_destroy) use(set_option_string) use(observe_property)       \
      use(command_async) use(set_property_async) use(wait_event) use(render_context_create)             \
          use(render_context_set_update_callback) use(render_context_update) use(render_context_render) \
              use(render_context_free) use(stream_cb_add_ro) use(get_property) use(free_node_contents)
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
    // The properties demux-w and demux-h give the video's size before it is decoded. libmpv knows the exact
    // size only after the first frame was rendered, or after waiting 0.2 s for that.
    {"current-tracks/video/demux-w", MPV_FORMAT_DOUBLE, MediaFile::Change::Width},
    {"current-tracks/video/demux-h", MPV_FORMAT_DOUBLE, MediaFile::Change::Height},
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
    {"load-stats-overlay", "no"},
    {"load-osd-console", "no"},
    {"load-auto-profiles", "no"},
    {"ytdl", "no"},
    // Never opens files that another file refers to, because a downloaded file could be a playlist of private
    // files.
    {"access-references", "no"},
    {"osc", "no"},
    {"sub", "no"},
    {"idle", "yes"},
    {"keep-open", "yes"},  // keeps the last frame at the end, so that the file can be played again
    {"pause", "yes"},
    {"hr-seek", "yes"},
    {"audio-fallback-to-null", "yes"},  // plays silently if there is no sound device
    {"audio-client-name", "sprout"},
    {"autoload-files", "no"},
    {"demuxer", "lavf"},
    {"cache", "yes"},
    {"demuxer-max-bytes", "32MiB"},
    {"demuxer-max-back-bytes", "8MiB"},
    {"vd-lavc-threads", "2"},
};

// The name of a protocol that exists only for libmpv, which reads such addresses through a WebStream.
constexpr const char *StreamProtocol = "sprout", *StreamAddress = "sprout://video";
int OpenStream(void* stream, char*, mpv_stream_cb_info* info) {
  info->cookie = stream;
  info->read_fn = [](void* self, char* to, uint64_t size) {
    return static_cast<WebStream*>(self)->Read({to, size});
  };
  info->seek_fn = [](void* self, int64_t offset) {
    static_cast<WebStream*>(self)->Seek(offset);
    return offset;
  };
  info->size_fn = [](void* self) { return static_cast<WebStream*>(self)->Size(); };
  info->cancel_fn = info->close_fn = [](void* self) { static_cast<WebStream*>(self)->Close(); };
  return 0;
}

}  // namespace

MediaFile::~MediaFile() { Stop(); }

bool MediaFile::Start(const std::string& address, bool hasSound) {
  if (address.starts_with("https://") || address.starts_with("http://"))
    stream = std::make_shared<WebStream>(address);
  else if (!FileExists(address)) return false;
  if (!Mpv().isThere || !(core = Mpv().create())) return false;
  soundDevice = Mixer::Get().openings;
  for (auto [name, value] : Options) Mpv().set_option_string(core, name, value);
  if (!hasSound) Mpv().set_option_string(core, "aid", "no");
  if (Mpv().initialize(core) < 0) return false;
  if (stream) Mpv().stream_cb_add_ro(core, StreamProtocol, stream.get(), OpenStream);
  for (const Watched& watched : Properties)
    Mpv().observe_property(core, &watched - Properties + 1, watched.name, watched.format);
  mpv_render_param wanted[] = {{MPV_RENDER_PARAM_API_TYPE, const_cast<char*>(MPV_RENDER_API_TYPE_SW)}, {}};
  if (Mpv().render_context_create(&renderer, core, wanted) < 0) return false;
  Mpv().render_context_set_update_callback(
      renderer, [](void* self) { static_cast<MediaFile*>(self)->hasFrame = true; }, this);
  Run({"loadfile", stream ? StreamAddress : address.c_str()});
  return true;
}

void MediaFile::Stop() {
  if (stream) stream->Close();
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
  double percent = 100 * std::cbrt(std::clamp(volume, 0.f, 1.f));  // undoes libmpv's cubic volume curve
  Mpv().set_property_async(core, 0, "volume", MPV_FORMAT_DOUBLE, &percent);
}

// libmpv 0.35 waits for each frame's time by the calendar clock. If that clock is set back, the video stands
// still until it has caught up. A seek ends the wait, but not before the frame is due: an earlier one would
// block the player.
void MediaFile::FollowClock() {
  constexpr double FrameIsDue = 0.5;  // seconds after which the awaited frame is certainly due
  const double uptime = Clock::Uptime(), lead = Clock::Unix() - uptime;
  if (std::exchange(clockLead, lead) - lead > 0.1) setBackAt = uptime;
  if (!setBackAt || uptime < *setBackAt + FrameIsDue) return;
  setBackAt.reset();
  Run({"seek", "0", "relative+exact"});
}

// After the sound device was lost, libmpv continues without sound, even when the device is there again.
void MediaFile::FollowSound() {
  const int present = Mixer::Get().openings;
  if (std::exchange(soundDevice, present) != present) Run({"ao-reload"});
}

std::vector<MediaFile::Change> MediaFile::Changes() {
  FollowClock();
  FollowSound();
  std::vector<Change> changes;
  for (;;) {
    const mpv_event& event = *Mpv().wait_event(core, 0);
    if (event.event_id == MPV_EVENT_NONE) return changes;
    if (event.event_id == MPV_EVENT_FILE_LOADED) changes.push_back({Change::Loaded});
    if (event.event_id == MPV_EVENT_PLAYBACK_RESTART) {
      changes.push_back({Change::Settled});
      // The first frame after a start or a seek must be rendered soon: if libmpv has to wait 0.2 s, it drops
      // the frame, and sends no other one while paused.
      mustRender = true;
      hasFrame = true;
    }
    if (event.event_id == MPV_EVENT_END_FILE) {
      auto& end = *static_cast<mpv_event_end_file*>(event.data);
      if (end.reason == MPV_END_FILE_REASON_ERROR) changes.push_back({Change::Failed});
    }
    // A failed seek counts as finished, because the video doesn't wait for it any longer.
    if (event.event_id == MPV_EVENT_COMMAND_REPLY && event.error < 0) changes.push_back({Change::Settled});
    if (event.event_id != MPV_EVENT_PROPERTY_CHANGE || !event.reply_userdata) continue;
    auto& property = *static_cast<mpv_event_property*>(event.data);
    Change::Kind kind = Properties[event.reply_userdata - 1].kind;
    if (property.format == MPV_FORMAT_DOUBLE) changes.push_back({kind, *static_cast<double*>(property.data)});
    if (property.format == MPV_FORMAT_FLAG)
      changes.push_back({kind, double(*static_cast<int*>(property.data))});
  }
}

MediaFile::Progress MediaFile::ReadAhead() {
  Progress progress;
  mpv_node state;
  if (Mpv().get_property(core, "demuxer-cache-state", MPV_FORMAT_NODE, &state) < 0) return progress;
  for (int i = 0; i < state.u.list->num; ++i) {
    const std::string_view name = state.u.list->keys[i];
    if (name == "cache-end") progress.until = state.u.list->values[i].u.double_;
    if (name == "eof") progress.isOver = state.u.list->values[i].u.flag;
  }
  Mpv().free_node_contents(&state);
  return progress;
}

bool MediaFile::HasLostStream() const { return stream && stream->HasFailed(); }

std::vector<Pixel> MediaFile::Render(int width, int height) {
  std::lock_guard guard(lock);
  if (!renderer) return {};
  const bool isNew = Mpv().render_context_update(renderer) & MPV_RENDER_UPDATE_FRAME;
  if (!mustRender.exchange(false) && !isNew) return {};
  // The rows of a frame begin at multiples of so many pixels, because libmpv copies them fastest then.
  constexpr size_t Aligned = 16;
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
