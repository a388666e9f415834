#pragma once
// Pictures: a rectangle of a texture with its pivot. Pixels are premultiplied and their rows count from the
// bottom, like everything else; a picture from a file gives its memory to the graphics card on first use and
// reads it back when somebody asks for pixels.
#include <array>
#include <cstdint>
#include <memory>
#include <span>
#include <string>
#include <vector>

#include "engine/core/Geometry.h"
#include "engine/core/Resource.h"

namespace sprout {

class Texture;

struct Pixel {
  uint8_t r = 0, g = 0, b = 0, a = 0;  // colours already multiplied by a
  bool operator==(const Pixel&) const = default;
  static Pixel From(Color color);
  Color ToColor() const;  // not premultiplied
};

// Whole pixels; x and y are the lower left corner.
struct Area {
  int x = 0, y = 0, width = 0, height = 0;
  bool operator==(const Area&) const = default;
  bool IsEmpty() const { return width <= 0 || height <= 0; }
  Area Within(Area o) const;
  Area Including(Area o) const;  // an empty one adds nothing
};

// Widths of the rim that keeps its size when a picture is stretched.
struct Rim {
  float left = 0, bottom = 0, right = 0, top = 0;
  bool operator==(const Rim&) const = default;
};

class Picture final : public Resource {
 public:
  static constexpr std::array<const char*, 3> Endings{".png", ".jpg", ".jpeg"};

  // From a PNG or JPEG file's bytes; any thread may do this.
  static Result<std::shared_ptr<Picture>> Decode(std::string bytes, const std::string& path = {});
  // Knows its size at once and gets its pixels from a worker; until then it is not drawn. Load does this, so
  // that no frame waits for a picture.
  static Result<std::shared_ptr<Picture>> DecodeLater(std::string bytes, const std::string& path);
  static std::shared_ptr<Picture> ToPaintOn(int width,
                                            int height);  // transparent, on the graphics card alone
  static std::shared_ptr<Picture> Blank(int width, int height, Color color = {0, 0, 0, 0});
  // Missing pixels are transparent, surplus ones are left out.
  static std::shared_ptr<Picture> FromPixels(int width, int height, std::vector<Pixel> pixels);
  static Picture& White();  // a small white one, for solid shapes

  Picture(std::shared_ptr<Texture> texture, Area area);

  int width() const { return area.width; }
  int height() const { return area.height; }
  Vec2 size() const { return {float(area.width), float(area.height)}; }

  Vec2 pivot{0.5f, 0.5f};  // the point that lies on its object's place, in parts of the size
  Rim rim;                 // in pixels
  float density = 1;       // pixels for each design pixel, above 1 when it is also shown larger
  Vec2 designSize() const { return size() / density; }

  // A picture on the same texture; its pixels are shared.
  std::shared_ptr<Picture> Part(Area part, Vec2 pivot = {0.5f, 0.5f}) const;
  const Area& region() const { return area; }  // inside the texture
  const std::shared_ptr<Texture>& texture() const { return pixels; }

  Pixel At(int x, int y) const;  // transparent outside
  std::vector<Pixel> Read() const { return Read({0, 0, width(), height()}); }
  std::vector<Pixel> Read(Area part) const;  // row by row from the bottom; outside is transparent
  // Only the touched rectangle is uploaded, at the next drawing.
  void Write(Area part, std::span<const Pixel> rows);
  void Fill(Area part, Color color);

  std::shared_ptr<Picture> Scaled(int width, int height) const;  // smooth, also when much smaller
  std::string EncodePng() const;
  std::string EncodeJpeg(int quality = 90) const;  // on white
  // The same for pixels that were read before, on any thread.
  static std::string EncodePng(int width, int height, std::span<const Pixel> pixels);
  static std::string EncodeJpeg(int width, int height, std::span<const Pixel> pixels, int quality = 90);

 private:
  std::shared_ptr<Texture> pixels;
  Area area;
};

}  // namespace sprout
