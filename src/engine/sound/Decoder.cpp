/*
 * Gives three sound libraries one interface that yields interleaved float samples from a file in
 * memory. `Open` picks the decoder by the first bytes, and a constructor that fails leaves `rate`
 * at 0, which `Open` turns into null. MP3 and Opus are decoded piece by piece while they are read,
 * but a WAV file is converted as a whole when it is opened. Each decoder has its own read
 * position, so several can share the same bytes.
 */
#include "engine/sound/Decoder.h"

#include <SDL.h>
#include <mpg123.h>
#include <opusfile.h>

#include <cstring>

#include "engine/core/Common.h"

namespace sprout {
namespace {
using File = std::shared_ptr<const std::string>;

// Lets mpg123 read from memory as from a file. `at` never passes the end of the bytes, so the
// subtraction in `Read` can't wrap around.
struct Reader {
  File file;
  size_t at = 0;

  size_t Read(void* to, size_t size) {
    size = std::min(size, file->size() - at);
    std::memcpy(to, file->data() + at, size);
    at += size;
    return size;
  }
  int64_t Seek(int64_t offset, int from) {
    const int64_t start = from == SEEK_SET ? 0 : from == SEEK_CUR ? int64_t(at) : int64_t(file->size());
    // The end itself is a valid position. A refused jump leaves the position as it was.
    if (start + offset < 0 || start + offset > int64_t(file->size())) return -1;
    at = size_t(start + offset);
    return int64_t(at);
  }
};

class Mp3 final : public Decoder {
 public:
  explicit Mp3(File file) : reader{std::move(file)} {
    // The library is set up once for the process, by whichever thread gets here first; the others
    // wait for it.
    static const int ready = mpg123_init();
    handle = ready == MPG123_OK ? mpg123_new(nullptr, nullptr) : nullptr;
    if (!handle) return;
    mpg123_param(handle, MPG123_ADD_FLAGS, MPG123_QUIET | MPG123_FORCE_FLOAT, 0);
    mpg123_replace_reader_handle(
        handle,
        [](void* reader, void* to, size_t size) {
          return ssize_t(static_cast<Reader*>(reader)->Read(to, size));
        },
        [](void* reader, off_t offset, int from) {
          return off_t(static_cast<Reader*>(reader)->Seek(offset, from));
        },
        nullptr);
    long hertz = 0;
    int encoding = 0;
    // The handle keeps the address of `reader`, so this object must stay where it is in memory.
    if (mpg123_open_handle(handle, &reader) == MPG123_OK &&
        mpg123_getformat(handle, &hertz, &channels, &encoding) == MPG123_OK)
      rate = int(hertz);
  }
  ~Mp3() override { mpg123_delete(handle); }

  int64_t CountFrames() override {
    // Reads the whole file to count the frames, because their number isn't always stated.
    mpg123_scan(handle);
    return mpg123_length(handle);
  }
  size_t Read(std::span<float> to) override {
    size_t bytes = 0;
    // The library may report a new format without delivering samples. That isn't the end of the
    // file, so reading goes on.
    int result = MPG123_NEW_FORMAT;
    while (result == MPG123_NEW_FORMAT && bytes == 0)
      result = mpg123_read(handle, to.data(), to.size_bytes(), &bytes);
    return bytes / sizeof(float);
  }
  void Seek(int64_t frame) override { mpg123_seek(handle, frame, SEEK_SET); }

 private:
  Reader reader;
  mpg123_handle* handle = nullptr;
};

class Opus final : public Decoder {
 public:
  explicit Opus(const File& file)
      : file(file),
        opus(op_open_memory(reinterpret_cast<const unsigned char*>(file->data()), file->size(), nullptr)) {
    if (!opus) return;
    rate = 48000;  // Opus files are always decoded at 48 kHz
    channels = 2;  // always decodes to stereo, because the number of channels may change within an Opus file
  }

  int64_t CountFrames() override { return op_pcm_total(opus.get(), -1); }
  size_t Read(std::span<float> to) override {
    // A hole is a gap in the data, after which decoding can continue; other errors count as the
    // end. The library takes the buffer's size in samples but returns frames: 960 frames are 1920
    // samples.
    int frames = OP_HOLE;
    while (frames == OP_HOLE) frames = op_read_float_stereo(opus.get(), to.data(), int(to.size()));
    return frames > 0 ? size_t(frames * channels) : 0;
  }
  void Seek(int64_t frame) override { op_pcm_seek(opus.get(), frame); }

 private:
  // The library reads these bytes without copying them. They are declared before `opus` and so are
  // released after it.
  File file;
  std::unique_ptr<OggOpusFile, decltype([](OggOpusFile* held) { op_free(held); })> opus;
};

class Wav final : public Decoder {
 public:
  explicit Wav(const File& file) {
    SDL_AudioSpec form{};
    Uint8* bytes = nullptr;
    Uint32 size = 0;
    if (!SDL_LoadWAV_RW(SDL_RWFromConstMem(file->data(), int(file->size())), 1, &form, &bytes, &size)) return;
    SDL_AudioCVT change{};
    if (SDL_BuildAudioCVT(&change, form.format, form.channels, form.freq, AUDIO_F32SYS, form.channels,
                          form.freq) >= 0) {
      // The conversion works in place, so the buffer must have room for its largest stage: 1000
      // bytes of 16-bit samples grow to 2000 bytes of floats. The extra element makes up for the
      // rounding down.
      samples.resize(size_t(size) * size_t(change.len_mult) / sizeof(float) + 1);
      std::memcpy(samples.data(), bytes, size);
      change.buf = reinterpret_cast<Uint8*>(samples.data());
      // `len_cvt` is set by hand for samples that are floats already, because then no conversion
      // sets it.
      change.len = change.len_cvt = int(size);
      if (change.needed) SDL_ConvertAudio(&change);
      samples.resize(size_t(change.len_cvt) / sizeof(float));
      rate = form.freq;
      channels = form.channels;
    }
    SDL_FreeWAV(bytes);
  }

  int64_t CountFrames() override { return int64_t(samples.size()) / channels; }
  size_t Read(std::span<float> to) override {
    const size_t count = std::min(to.size(), samples.size() - at);
    std::copy_n(samples.begin() + long(at), count, to.begin());
    at += count;
    return count;
  }
  void Seek(int64_t frame) override { at = std::min(size_t(frame * channels), samples.size()); }

 private:
  std::vector<float> samples;
  size_t at = 0;
};
}  // namespace

std::unique_ptr<Decoder> Decoder::Open(std::shared_ptr<const std::string> file) {
  std::unique_ptr<Decoder> decoder;
  // MP3 comes last because it has no simple mark at its start; any unknown contents end up there
  // and fail for want of a format.
  if (op_test(nullptr, reinterpret_cast<const unsigned char*>(file->data()), file->size()) == 0)
    decoder = std::make_unique<Opus>(file);
  else if (file->starts_with("RIFF")) decoder = std::make_unique<Wav>(file);
  else decoder = std::make_unique<Mp3>(std::move(file));
  if (decoder->rate <= 0 || decoder->channels <= 0) return nullptr;
  return decoder;
}

}  // namespace sprout
