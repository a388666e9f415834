// Turns SVG into PNG files. The width and height of the SVG are the picture's size on a screen that is 720
// pixels high; the PNG can have more pixels.
#include <librsvg/rsvg.h>
#include <zlib.h>

#include "Recipe.h"

namespace sprout::pack {
namespace {

std::string BigEndian(uint32_t number) {
  return {char(number >> 24), char(number >> 16), char(number >> 8), char(number)};
}

std::string Chunk(std::string_view kind, const std::string& content) {
  std::string body = std::string(kind) + content;
  return BigEndian(content.size()) + body +
         BigEndian(crc32(0, reinterpret_cast<const Bytef*>(body.data()), body.size()));
}

// Adds facts for the application, such as a nine-slice border, to a PNG file, right behind its header.
void InsertNote(std::string& png, std::string_view note) {
  constexpr size_t AfterHeader = 33;
  png.insert(AfterHeader, Chunk("tEXt", "sprout" + std::string(1, '\0') + std::string(note)));
}

// A PNG with one byte for each pixel, a third of the usual size. It suits pictures of few colours, such as
// all characters and strokes. Returns an empty text for pictures of more than 256 colours.
std::string EncodeIndexed(const uint32_t* pixels, uint32_t columns, uint32_t rows) {
  std::unordered_map<uint32_t, uint8_t> places;
  std::string colours, opacities, lines;
  lines.reserve((columns + 1) * rows);
  uint32_t last = 0;
  uint8_t place = 0;
  for (uint32_t y = 0; y < rows; y++) {
    lines += '\0';
    for (uint32_t x = 0; x < columns; x++) {
      uint32_t pixel = *pixels++;
      if (pixel != last || places.empty()) {
        auto [entry, isNew] = places.emplace(pixel, uint8_t(places.size()));
        if (isNew) {
          if (places.size() > 256) return {};
          uint32_t alpha = pixel >> 24;
          for (int shift : {16, 8, 0})
            colours += alpha ? char(((pixel >> shift & 255) * 255 + alpha / 2) / alpha) : '\0';
          opacities += char(alpha);
        }
        last = pixel;
        place = entry->second;
      }
      lines += char(place);
    }
  }
  uLongf length = compressBound(lines.size());
  std::string packed(length, '\0');
  compress2(reinterpret_cast<Bytef*>(packed.data()), &length, reinterpret_cast<const Bytef*>(lines.data()),
            lines.size(), Z_BEST_COMPRESSION);
  packed.resize(length);
  constexpr char EightBitsIndexed[] = {8, 3, 0, 0, 0};
  return "\x89PNG\r\n\x1a\n" +
         Chunk("IHDR", BigEndian(columns) + BigEndian(rows) + std::string(EightBitsIndexed, 5)) +
         Chunk("PLTE", colours) + Chunk("tRNS", opacities) + Chunk("IDAT", packed) + Chunk("IEND", "");
}

template <class T, void (*Free)(T*)>
using Held = std::unique_ptr<T, decltype([](T* held) { Free(held); })>;

}  // namespace

Result<void> DrawSvg(std::string_view svg, float scale, std::string_view note, const std::string& file) {
  auto failed = [&](GError* error) {
    Error result{error ? error->message : "unknown reason", file};
    if (error) g_error_free(error);
    return result;
  };
  GError* error = nullptr;
  auto free = [](void* held) { g_object_unref(held); };
  std::unique_ptr<RsvgHandle, decltype(free)> drawing(
      rsvg_handle_new_from_data(reinterpret_cast<const guint8*>(svg.data()), svg.size(), &error), free);
  if (!drawing) return failed(error);
  rsvg_handle_set_dpi(drawing.get(), 96);

  double width = 0, height = 0;
  if (!rsvg_handle_get_intrinsic_size_in_pixels(drawing.get(), &width, &height))
    return Error{"the drawing has no width and height", file};
  int columns = std::ceil(width * scale), rows = std::ceil(height * scale);
  Held<cairo_surface_t, cairo_surface_destroy> surface(
      cairo_image_surface_create(CAIRO_FORMAT_ARGB32, columns, rows));
  Held<cairo_t, cairo_destroy> context(cairo_create(surface.get()));
  RsvgRectangle area{0, 0, width * scale, height * scale};
  if (!rsvg_handle_render_document(drawing.get(), context.get(), &area, &error)) return failed(error);

  cairo_surface_flush(surface.get());
  std::string png = EncodeIndexed(
      reinterpret_cast<const uint32_t*>(cairo_image_surface_get_data(surface.get())), columns, rows);
  auto write = [](void* to, const unsigned char* bytes, unsigned length) {
    static_cast<std::string*>(to)->append(reinterpret_cast<const char*>(bytes), length);
    return CAIRO_STATUS_SUCCESS;
  };
  if (png.empty())
    if (auto status = cairo_surface_write_to_png_stream(surface.get(), write, &png))
      return Error{cairo_status_to_string(status), file};
  if (!note.empty()) InsertNote(png, note);
  return Save(file, png);
}

}  // namespace sprout::pack
