#include "engine/draw/Picture.h"

#include <cstring>

#include "engine/core/ScreenVersion.h"
#include "engine/core/Workers.h"
#include "engine/draw/PictureFile.h"
#include "engine/draw/Texture.h"

namespace sprout {
namespace {

uint8_t Times(unsigned a, unsigned b) {
  unsigned product = a * b + 128;
  return (product + (product >> 8)) >> 8;
}
uint8_t Byte(float part) { return uint8_t(std::clamp(part, 0.f, 1.f) * 255 + 0.5f); }
std::string LastPart(const std::string& path) {
  size_t slash = path.find_last_of("/\\");
  std::string last = slash == path.npos ? path : path.substr(slash + 1);
  return last.substr(0, last.find_last_of('.'));
}

// Reads the text that follows the header in the application's own PNG files, for example "slice=46,45,46,54
// scale=2". `slice`: the widths of the nine-slice borders (left, top, right, bottom) in design pixels.
// `scale`: the number of the picture's pixels for each design pixel.
void ReadNote(std::string_view png, Picture& picture) {
  constexpr size_t AfterHeader = 33;
  constexpr std::string_view Mark("tEXtsprout\0", 11);
  if (png.size() < AfterHeader + 4 || png.substr(AfterHeader + 4, Mark.size()) != Mark) return;
  size_t length = 0;
  for (int i = 0; i < 4; ++i) length = length << 8 | static_cast<uint8_t>(png[AfterHeader + i]);
  std::string note(png.substr(AfterHeader + 4 + Mark.size(), length - (Mark.size() - 4)));
  if (size_t at = note.find("scale="); at != note.npos)
    picture.density = std::max(std::strtof(&note[at + 6], nullptr), 0.01f);
  float left = 0, top = 0, right = 0, bottom = 0;
  size_t at = note.find("slice=");
  if (at == note.npos || std::sscanf(&note[at], "slice=%f,%f,%f,%f", &left, &top, &right, &bottom) != 4)
    return;
  float k = picture.density;
  picture.rim = {left * k, bottom * k, right * k, top * k};
}

// Weights for scaling a row of pixels: how much each source pixel contributes to a new pixel.
struct Mix {
  int first;
  std::vector<float> weights;
};
std::vector<Mix> Mixes(int from, int to) {
  std::vector<Mix> mixes;
  float ratio = float(from) / to, reach = std::max(ratio, 1.f);
  for (int i = 0; i < to; ++i) {
    float center = (i + 0.5f) * ratio - 0.5f, sum = 0;
    Mix mix{std::max(int(std::ceil(center - reach)), 0), {}};
    for (int k = mix.first; k < from && k <= center + reach; ++k) {
      mix.weights.push_back(std::max(1 - std::abs(k - center) / reach, 0.f));
      sum += mix.weights.back();
    }
    for (float& weight : mix.weights) weight /= sum;
    mixes.push_back(std::move(mix));
  }
  return mixes;
}

}  // namespace

Pixel Pixel::From(Color c) {
  uint8_t a = Byte(c.a);
  return {Times(Byte(c.r), a), Times(Byte(c.g), a), Times(Byte(c.b), a), a};
}

Color Pixel::ToColor() const {
  if (!a) return {0, 0, 0, 0};
  return {float(r) / a, float(g) / a, float(b) / a, a / 255.f};
}

Area Area::Within(Area o) const {
  int left = std::max(x, o.x), bottom = std::max(y, o.y);
  return {left, bottom, std::max(std::min(x + width, o.x + o.width) - left, 0),
          std::max(std::min(y + height, o.y + o.height) - bottom, 0)};
}

Area Area::Including(Area o) const {
  if (IsEmpty()) return o;
  if (o.IsEmpty()) return *this;
  int left = std::min(x, o.x), bottom = std::min(y, o.y);
  return {left, bottom, std::max(x + width, o.x + o.width) - left,
          std::max(y + height, o.y + o.height) - bottom};
}

Picture::Picture(std::shared_ptr<Texture> texture, Area area) : pixels(std::move(texture)), area(area) {}

Result<std::shared_ptr<Picture>> Picture::Decode(std::string bytes, const std::string& path) {
  auto decoded = ReadPictureFile(bytes);
  if (!decoded) return Error{decoded.error().message, path + ": " + decoded.error().detail};
  auto picture = FromPixels(decoded->width, decoded->height, std::move(decoded->pixels));
  picture->name = LastPart(path);
  ReadNote(bytes, *picture);
  return picture;
}

Result<std::shared_ptr<Picture>> Picture::DecodeLater(std::string bytes, const std::string& path) {
  auto [width, height, none] = SizeInFile(bytes);
  if (IsWorker() || !width) return Decode(std::move(bytes), path);
  auto held = std::make_shared<const std::string>(std::move(bytes));
  auto late = std::make_shared<LatePixels>([held, path] {
    auto decoded = ReadPictureFile(*held);
    if (!decoded) LogOnce(LogKind::Warning, path + " is not usable: " + decoded.error().detail);
    return decoded ? std::move(decoded->pixels) : std::vector<Pixel>();
  });
  RunOnWorker(
      [unless = std::weak_ptr(late)] {
        if (auto wanted = unless.lock()) wanted->Make();
      },
      ScreenChanged);
  auto picture =
      std::make_shared<Picture>(std::make_shared<Texture>(width, height, late), Area{0, 0, width, height});
  picture->name = LastPart(path);
  ReadNote(*held, *picture);
  return picture;
}

std::shared_ptr<Picture> Picture::Blank(int width, int height, Color color) {
  size_t count = size_t(std::max(width, 1)) * std::max(height, 1);
  return FromPixels(width, height, std::vector<Pixel>(count, Pixel::From(color)));
}

static std::shared_ptr<Picture> WholeOf(std::shared_ptr<Texture> texture) {
  const Area all{0, 0, texture->width, texture->height};
  return std::make_shared<Picture>(std::move(texture), all);
}

std::shared_ptr<Picture> Picture::FromPixels(int width, int height, std::vector<Pixel> pixels) {
  return WholeOf(std::make_shared<Texture>(width, height, std::move(pixels)));
}

std::shared_ptr<Picture> Picture::ToPaintOn(int width, int height) {
  return WholeOf(std::make_shared<Texture>(width, height));
}

Picture& Picture::White() {
  // The white picture is never destroyed, because static objects use it until the program ends.
  static Picture& white = *new Picture(*Blank(4, 4, {}));
  return white;
}

std::shared_ptr<Picture> Picture::Part(Area part, Vec2 pivot) const {
  part = Area{part.x + area.x, part.y + area.y, part.width, part.height}.Within(area);
  auto made = std::make_shared<Picture>(pixels, part);
  made->pivot = pivot;
  made->density = density;
  made->name = name;
  return made;
}

Pixel Picture::At(int x, int y) const {
  if (x < 0 || y < 0 || x >= area.width || y >= area.height) return {};
  return pixels->Memory()[size_t(area.y + y) * pixels->width + area.x + x];
}

std::vector<Pixel> Picture::Read(Area part) const {
  std::vector<Pixel> rows(size_t(std::max(part.width, 0)) * std::max(part.height, 0));
  Area inside = part.Within({0, 0, area.width, area.height});
  if (inside.IsEmpty()) return rows;
  const Pixel* memory = pixels->Memory();
  for (int y = 0; y < inside.height; ++y)
    std::copy_n(memory + size_t(area.y + inside.y + y) * pixels->width + area.x + inside.x, inside.width,
                &rows[size_t(inside.y - part.y + y) * part.width + inside.x - part.x]);
  return rows;
}

void Picture::Write(Area part, std::span<const Pixel> rows) {
  Area inside = part.Within({0, 0, area.width, area.height});
  if (inside.IsEmpty() || rows.size() < size_t(part.width) * part.height) return;
  Pixel* memory = pixels->Memory();
  for (int y = 0; y < inside.height; ++y)
    std::copy_n(&rows[size_t(inside.y - part.y + y) * part.width + inside.x - part.x], inside.width,
                memory + size_t(area.y + inside.y + y) * pixels->width + area.x + inside.x);
  pixels->Touch({area.x + inside.x, area.y + inside.y, inside.width, inside.height});
  ScreenChanged();
}

void Picture::Fill(Area part, Color color) {
  part = part.Within({0, 0, area.width, area.height});
  Write(part, std::vector<Pixel>(size_t(part.width) * part.height, Pixel::From(color)));
}

std::shared_ptr<Picture> Picture::Scaled(int toWidth, int toHeight) const {
  toWidth = std::max(toWidth, 1);
  toHeight = std::max(toHeight, 1);
  std::vector<Pixel> from = Read();
  // The picture after the first step of scaling, which changes only its width.
  std::vector<std::array<float, 4>> half(size_t(toWidth) * area.height);
  auto mixes = Mixes(area.width, toWidth);
  for (int y = 0; y < area.height; ++y)
    for (int x = 0; x < toWidth; ++x) {
      const Pixel* p = &from[size_t(y) * area.width + mixes[x].first];
      auto& sum = half[size_t(y) * toWidth + x];
      for (float weight : mixes[x].weights) {
        sum[0] += p->r * weight;
        sum[1] += p->g * weight;
        sum[2] += p->b * weight;
        sum[3] += p++->a * weight;
      }
    }
  std::vector<Pixel> to(size_t(toWidth) * toHeight);
  mixes = Mixes(area.height, toHeight);
  for (int y = 0; y < toHeight; ++y)
    for (int x = 0; x < toWidth; ++x) {
      std::array<float, 4> sum{0.5f, 0.5f, 0.5f, 0.5f};
      for (size_t k = 0; k < mixes[y].weights.size(); ++k)
        for (int part = 0; part < 4; ++part)
          sum[part] += half[(mixes[y].first + k) * toWidth + x][part] * mixes[y].weights[k];
      to[size_t(y) * toWidth + x] = {uint8_t(sum[0]), uint8_t(sum[1]), uint8_t(sum[2]), uint8_t(sum[3])};
    }
  auto made = FromPixels(toWidth, toHeight, std::move(to));
  made->name = name;
  made->pivot = pivot;
  made->density = density;
  return made;
}

std::string Picture::EncodePng() const { return EncodePng(width(), height(), Read()); }
std::string Picture::EncodeJpeg(int quality) const { return EncodeJpeg(width(), height(), Read(), quality); }

std::string Picture::EncodePng(int width, int height, std::span<const Pixel> pixels) {
  if (width <= 0 || height <= 0 || pixels.size() < size_t(width) * height) return {};
  return WritePng({width, height, {pixels.begin(), pixels.end()}});
}

std::string Picture::EncodeJpeg(int width, int height, std::span<const Pixel> pixels, int quality) {
  if (width <= 0 || height <= 0 || pixels.size() < size_t(width) * height) return {};
  return WriteJpeg({width, height, {pixels.begin(), pixels.end()}}, quality);
}

}  // namespace sprout
