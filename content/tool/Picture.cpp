// SVG to PNG. The drawing's own width and height, in design pixels, give the size.
#include <librsvg/rsvg.h>
#include <zlib.h>

#include <fstream>

#include "Recipe.h"

namespace sprout::pack {
namespace {

std::string BigEndian(uint32_t number) {
  return {char(number >> 24), char(number >> 16), char(number >> 8), char(number)};
}

// Notes travel inside the picture, right behind its header.
void InsertNote(std::string& png, std::string_view note) {
  constexpr size_t AfterHeader = 33;
  std::string body = "tEXtsprout" + std::string(1, '\0') + std::string(note);
  uint32_t sum = crc32(0, reinterpret_cast<const Bytef*>(body.data()), body.size());
  png.insert(AfterHeader, BigEndian(body.size() - 4) + body + BigEndian(sum));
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
    return Error{"the drawing gives no width and height", file};
  int columns = std::ceil(width * scale), rows = std::ceil(height * scale);
  Held<cairo_surface_t, cairo_surface_destroy> surface(
      cairo_image_surface_create(CAIRO_FORMAT_ARGB32, columns, rows));
  Held<cairo_t, cairo_destroy> context(cairo_create(surface.get()));
  RsvgRectangle area{0, 0, width * scale, height * scale};
  if (!rsvg_handle_render_document(drawing.get(), context.get(), &area, &error)) return failed(error);

  std::string png;
  auto write = [](void* to, const unsigned char* bytes, unsigned length) {
    static_cast<std::string*>(to)->append(reinterpret_cast<const char*>(bytes), length);
    return CAIRO_STATUS_SUCCESS;
  };
  if (auto status = cairo_surface_write_to_png_stream(surface.get(), write, &png))
    return Error{cairo_status_to_string(status), file};
  if (!note.empty()) InsertNote(png, note);
  std::ofstream(file, std::ios::binary) << png;
  return {};
}

}  // namespace sprout::pack
