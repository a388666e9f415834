// Draws a film's frames and hands them to ffmpeg. Only the parts that differ from the previous frame are
// drawn again. The film is described as JSON:
//   "drawings"   a list of SVG texts, each around its origin and without the <svg> element
//   "frames"     a text for each frame, such as "0 640 360 1 1 0 1 …". It has seven numbers for each drawing,
//                from back to front: which drawing it is, x, y, two scales, turn and opacity
//   "sounds"     a list of {"file":, "at":, "gain":, "loops":}
#include <fcntl.h>
#include <librsvg/rsvg.h>

#include <filesystem>

#include <nlohmann/json.hpp>

#include "Recipe.h"

namespace sprout::pack {
namespace {
using Json = nlohmann::json;
using Surface = std::shared_ptr<cairo_surface_t>;
using Context = std::unique_ptr<cairo_t, decltype([](cairo_t* held) { cairo_destroy(held); })>;
using Region =
    std::unique_ptr<cairo_region_t, decltype([](cairo_region_t* held) { cairo_region_destroy(held); })>;

constexpr int Width = 1280, Height = 720, Rate = 20;

struct Drawing {
  Surface pixels;
  int left = 0, top = 0, width = 0, height = 0;
};

// An SVG document that shows the part `area` of a drawing.
std::shared_ptr<RsvgHandle> Document(const std::string& body, RsvgRectangle area) {
  std::string svg = fmt::format(R"(<svg xmlns="http://www.w3.org/2000/svg" viewBox="{} {} {} {}">{}</svg>)",
                                area.x, area.y, area.width, area.height, body);
  auto* handle = rsvg_handle_new_from_data(reinterpret_cast<const guint8*>(svg.data()), svg.size(), nullptr);
  if (!handle) throw std::runtime_error("a drawing is not valid SVG: " + body.substr(0, 200));
  return {handle, g_object_unref};
}

// Turns a drawing into pixels. Each translucent shape costs a surface as large as the whole picture, so the
// drawing is first measured at a small size, and then drawn in a picture that just fits.
Drawing Rasterise(const std::string& body) {
  constexpr int Shrink = 10, Margin = 4;
  const RsvgRectangle small{0, 0, 2 * Width / Shrink, 2 * Height / Shrink};
  RsvgRectangle ink{};
  rsvg_handle_get_geometry_for_layer(Document(body, {-Width, -Height, 2 * Width, 2 * Height}).get(), nullptr,
                                     &small, &ink, nullptr, nullptr);
  const int left = int(ink.x * Shrink) - Width - Margin, top = int(ink.y * Shrink) - Height - Margin;
  const int width = int(ink.width * Shrink) + 2 * Margin, height = int(ink.height * Shrink) + 2 * Margin;
  Surface pixels(cairo_image_surface_create(CAIRO_FORMAT_ARGB32, width, height), cairo_surface_destroy);
  Context context(cairo_create(pixels.get()));
  const RsvgRectangle viewport{0, 0, double(width), double(height)};
  rsvg_handle_render_document(
      Document(body, {double(left), double(top), viewport.width, viewport.height}).get(), context.get(),
      &viewport, nullptr);
  return {pixels, left, top, width, height};
}

struct Layer {
  size_t drawing;
  double x, y, scaleX, scaleY, turn, opacity;
  bool operator==(const Layer&) const = default;

  cairo_matrix_t Matrix() const {
    cairo_matrix_t matrix;
    cairo_matrix_init_translate(&matrix, x, y);
    cairo_matrix_rotate(&matrix, turn * M_PI / 180);
    cairo_matrix_scale(&matrix, scaleX, scaleY);
    return matrix;
  }
};

std::vector<Layer> ReadLayers(const std::string& frame) {
  std::vector<Layer> layers;
  char* at = const_cast<char*>(frame.c_str());
  auto next = [&] { return std::strtod(at, &at); };
  for (char* before = nullptr; *at && at != before;) {
    before = at;
    Layer layer{size_t(next()), next(), next(), next(), next(), next(), next()};
    if (layer.scaleX != 0 && layer.scaleY != 0 && layer.opacity > 0) layers.push_back(layer);
  }
  return layers;
}

// The current frame, in the encoder's format: brightness, then two colour planes of half the size.
class Canvas {
 public:
  explicit Canvas(const Json& sources) : sources(sources), drawings(sources.size()) {}

  const std::vector<uint8_t>& Show(std::vector<Layer> layers) {
    Region changed(cairo_region_create());
    for (auto [these, others] : {std::pair{&layers, &shown}, {&shown, &layers}})
      for (const Layer& layer : *these)
        if (std::ranges::find(*others, layer) == others->end()) {
          cairo_rectangle_int_t bounds = Bounds(layer);
          cairo_region_union_rectangle(changed.get(), &bounds);
        }
    shown = std::move(layers);
    std::vector<cairo_rectangle_int_t> areas(cairo_region_num_rectangles(changed.get()));
    for (size_t i = 0; i < areas.size(); i++) cairo_region_get_rectangle(changed.get(), int(i), &areas[i]);
    if (!areas.empty()) Paint(areas);
    for (auto& area : areas) Convert(area);
    return planes;
  }
  // Frees the memory of a drawing that no later frame shows. Only its size is kept, because the next frame
  // still replaces the area that it has covered.
  void Drop(size_t drawing) { drawings[drawing].pixels.reset(); }

 private:
  const Drawing& DrawingOf(const Layer& layer) {
    Drawing& drawing = drawings.at(layer.drawing);
    if (!drawing.width) drawing = Rasterise(sources[layer.drawing]);
    return drawing;
  }

  // The pixels that a drawing covers. They begin and end on even pixels, since each square of four shares its
  // colour.
  cairo_rectangle_int_t Bounds(const Layer& layer) {
    const Drawing& drawing = DrawingOf(layer);
    const cairo_matrix_t matrix = layer.Matrix();
    int left = Width, top = Height, right = 0, bottom = 0;
    for (int corner = 0; corner < 4; corner++) {
      double x = drawing.left + corner % 2 * drawing.width, y = drawing.top + corner / 2 * drawing.height;
      cairo_matrix_transform_point(&matrix, &x, &y);
      left = std::clamp(int(x) - 1, 0, left) & ~1;
      top = std::clamp(int(y) - 1, 0, top) & ~1;
      right = std::clamp(int(x) + 3, right, Width) & ~1;
      bottom = std::clamp(int(y) + 3, bottom, Height) & ~1;
    }
    return {left, top, std::max(0, right - left), std::max(0, bottom - top)};
  }

  void Paint(const std::vector<cairo_rectangle_int_t>& areas) {
    Context held(cairo_create(surface.get()));
    cairo_t* context = held.get();
    for (auto& area : areas) cairo_rectangle(context, area.x, area.y, area.width, area.height);
    cairo_clip(context);
    for (const Layer& layer : shown) {
      const Drawing& drawing = DrawingOf(layer);
      const cairo_matrix_t matrix = layer.Matrix();
      cairo_set_matrix(context, &matrix);
      cairo_set_source_surface(context, drawing.pixels.get(), drawing.left, drawing.top);
      cairo_pattern_set_filter(cairo_get_source(context), CAIRO_FILTER_BILINEAR);
      cairo_paint_with_alpha(context, layer.opacity);
    }
    cairo_surface_flush(surface.get());
  }

  // Converts colours by BT.709 with limited range.
  void Convert(const cairo_rectangle_int_t& area) {
    auto* pixels = reinterpret_cast<const uint32_t*>(cairo_image_surface_get_data(surface.get()));
    uint8_t *luma = planes.data(), *blue = luma + Width * Height, *red = blue + Width * Height / 4;
    for (int y = area.y; y < area.y + area.height; y += 2)
      for (int x = area.x; x < area.x + area.width; x += 2) {
        int r = 0, g = 0, b = 0;
        auto add = [&](int place) {
          const int r1 = pixels[place] >> 16 & 255, g1 = pixels[place] >> 8 & 255, b1 = pixels[place] & 255;
          luma[place] = uint8_t(16 + ((47 * r1 + 157 * g1 + 16 * b1 + 128) >> 8));
          r += r1;
          g += g1;
          b += b1;
        };
        add(y * Width + x);
        add(y * Width + x + 1);
        add((y + 1) * Width + x);
        add((y + 1) * Width + x + 1);
        blue[y / 2 * (Width / 2) + x / 2] = uint8_t(128 + ((-26 * r - 86 * g + 112 * b + 512) >> 10));
        red[y / 2 * (Width / 2) + x / 2] = uint8_t(128 + ((112 * r - 102 * g - 10 * b + 512) >> 10));
      }
  }

  const Json& sources;
  std::vector<Drawing> drawings;
  std::vector<Layer> shown;
  Surface surface{cairo_image_surface_create(CAIRO_FORMAT_RGB24, Width, Height), cairo_surface_destroy};
  std::vector<uint8_t> planes = std::vector<uint8_t>(Width * Height * 3 / 2);
};

// A sound that loops plays until the film's end, and fades out during its last second.
Result<void> WriteSoundTrack(const Json& sounds, size_t frames, const std::string& folder,
                             const std::string& file) {
  std::vector<float> track(frames * SoundRate / Rate);
  for (const Json& sound : sounds) {
    auto samples = ReadSound(folder + "/" + sound.at("file").get<std::string>());
    if (!samples) return samples.error();
    const bool loops = sound.value("loops", false) && !samples->empty();
    const float gain = sound.value("gain", 1.f);
    const size_t start = size_t(sound.value("at", 0.) * SoundRate);
    const size_t end = loops ? track.size() : std::min(track.size(), start + samples->size());
    for (size_t i = start; i < end; i++) {
      const float fade = loops ? std::min(1.f, float(end - i) / SoundRate) : 1;
      track[i] += (*samples)[(i - start) % samples->size()] * gain * fade;
    }
  }
  for (float& sample : track) sample = std::clamp(sample, -1.f, 1.f);
  return Save(file, {reinterpret_cast<char*>(track.data()), track.size() * sizeof(float)});
}

Result<void> Encode(const Json& film, const std::string& soundTrack, const std::string& file) {
  const std::string command = fmt::format(
      "ffmpeg -v error -y -f rawvideo -pix_fmt yuv420p -s {}x{} -r {} -i - -f f32le -ar {} -ac 1 -i {} "
      "-c:v libx264 -threads 1 -preset veryfast -tune animation -crf 28 -g {} -bf 0 "
      "-x264-params aq-mode=0:weightp=0:scenecut=0:rc-lookahead=10 "
      "-colorspace bt709 -color_primaries bt709 -color_trc bt709 "
      "-c:a aac -aac_coder fast -b:a 48k -movflags +faststart {}",
      Width, Height, Rate, SoundRate, Quoted(soundTrack), 2 * Rate, Quoted(file));
  std::unique_ptr<FILE, int (*)(FILE*)> encoder(popen(command.c_str(), "we"), pclose);
  if (!encoder) return Error{"cannot start ffmpeg", file};
  // A larger pipe means fewer switches between this program and ffmpeg.
  fcntl(fileno(encoder.get()), F_SETPIPE_SZ, 1 << 20);
  Canvas canvas(film.at("drawings"));
  std::vector<std::vector<Layer>> frames;
  // For each drawing, the last frame that shows it.
  std::vector<size_t> lastFrames(film.at("drawings").size());
  for (const Json& frame : film.at("frames")) {
    for (const Layer& layer : frames.emplace_back(ReadLayers(frame)))
      lastFrames.at(layer.drawing) = frames.size() - 1;
  }
  for (size_t i = 0; i < frames.size(); i++) {
    const auto& planes = canvas.Show(frames[i]);
    if (std::fwrite(planes.data(), planes.size(), 1, encoder.get()) != 1)
      return Error{"ffmpeg has stopped", file};
    for (const Layer& layer : frames[i])
      if (lastFrames[layer.drawing] == i) canvas.Drop(layer.drawing);
  }
  if (pclose(encoder.release()) != 0) return Error{"ffmpeg has failed", file};
  return {};
}

}  // namespace

Result<void> WriteFilm(std::string_view script, const std::string& folder, const std::string& file) {
  const std::string soundTrack = file + ".sound";
  Result<void> result;
  try {
    const Json film = Json::parse(script);
    result = WriteSoundTrack(film.at("sounds"), film.at("frames").size(), folder, soundTrack);
    if (result) result = Encode(film, soundTrack, file);
  } catch (const std::exception& problem) {
    result = Error{problem.what(), file};
  }
  std::error_code error;
  std::filesystem::remove(soundTrack, error);
  return result;
}

}  // namespace sprout::pack
