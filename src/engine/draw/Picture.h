#pragma once
// Pictures: rectangles of a texture, each with a pivot. Pixels are premultiplied, and rows count from the
// bottom. A picture from a file is moved to the graphics card at its first use and read back if somebody
// needs its pixels.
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
  uint8_t r = 0, g = 0, b = 0, a = 0;  // colours are premultiplied by alpha
  bool operator==(const Pixel&) const = default;
  static Pixel From(Color color);
  Color ToColor() const;  // converts back to a colour that is not premultiplied by alpha
};

// A rectangle in whole pixels; x and y are its lower left corner.
struct Area {
  int x = 0, y = 0, width = 0, height = 0;
  bool operator==(const Area&) const = default;
  bool IsEmpty() const { return width <= 0 || height <= 0; }
  Area Within(Area o) const;
  Area Including(Area o) const;  // the smallest area that contains both areas; empty ones are ignored
};

// The borders of a nine-slice picture, which keep their size when the picture is stretched.
struct Rim {
  float left = 0, bottom = 0, right = 0, top = 0;
  bool operator==(const Rim&) const = default;
};

class Picture final : public Resource {
 public:
  static constexpr std::array<const char*, 3> Endings{".png", ".jpg", ".jpeg"};

  // Decodes a PNG or JPEG file, on any thread.
  static Result<std::shared_ptr<Picture>> Decode(std::string bytes, const std::string& path = {});
  // Reads only the picture's size at once and lets a worker decode the pixels; until then the picture is not
  // drawn. So no frame has to wait for a picture to load.
  static Result<std::shared_ptr<Picture>> DecodeLater(std::string bytes, const std::string& path);
  // A transparent render target that exists only on the graphics card.
  static std::shared_ptr<Picture> ToPaintOn(int width, int height);
  static std::shared_ptr<Picture> Blank(int width, int height, Color color = {0, 0, 0, 0});
  // Makes a picture from pixels. If there are too few, the rest is transparent; if there are too many, the
  // rest is ignored.
  static std::shared_ptr<Picture> FromPixels(int width, int height, std::vector<Pixel> pixels);
  static Picture& White();  // a small white picture for solid shapes

  Picture(std::shared_ptr<Texture> texture, Area area);

  int width() const { return area.width; }
  int height() const { return area.height; }
  Vec2 size() const { return {float(area.width), float(area.height)}; }

  // The point of the picture that is placed at the object's position; (0.5, 0.5) is the centre.
  Vec2 pivot{0.5f, 0.5f};
  Rim rim;  // the widths of the nine-slice borders in pixels
  // The number of the picture's pixels for each design pixel. It is above 1 for pictures that are also shown
  // enlarged.
  float density = 1;
  Vec2 designSize() const { return size() / density; }

  // A picture that shows a part of this one and shares its pixels.
  std::shared_ptr<Picture> Part(Area part, Vec2 pivot = {0.5f, 0.5f}) const;
  const Area& region() const { return area; }  // the rectangle that the picture takes up in its texture
  const std::shared_ptr<Texture>& texture() const { return pixels; }

  Pixel At(int x, int y) const;  // the pixel at a position; transparent outside of the picture
  std::vector<Pixel> Read() const { return Read({0, 0, width(), height()}); }
  // Returns pixels row by row from the bottom. Positions outside of the picture are transparent.
  std::vector<Pixel> Read(Area part) const;
  // Replaces pixels. Only the changed rectangle is uploaded, when the picture is drawn next.
  void Write(Area part, std::span<const Pixel> rows);
  void Fill(Area part, Color color);

  // A resized copy, smooth even when it is much smaller.
  std::shared_ptr<Picture> Scaled(int width, int height) const;
  std::string EncodePng() const;
  // Encodes the picture as a JPEG file. Transparent parts become white, because JPEG has no transparency.
  std::string EncodeJpeg(int quality = 90) const;
  // Encodes pixels that were read from a picture before. Any thread may call these functions, unlike the
  // picture's own ones.
  static std::string EncodePng(int width, int height, std::span<const Pixel> pixels);
  static std::string EncodeJpeg(int width, int height, std::span<const Pixel> pixels, int quality = 90);

 private:
  std::shared_ptr<Texture> pixels;
  Area area;
};

}  // namespace sprout
