#include "engine/draw/PictureFile.h"

#include <png.h>
#include <turbojpeg.h>

namespace sprout {
namespace {

const Error TooLarge{"The picture is too large.", "more pixels than memory for them"};

uint8_t Times(unsigned a, unsigned b) {
  unsigned product = a * b + 128;
  return (product + (product >> 8)) >> 8;
}
uint8_t Undo(unsigned part, unsigned alpha) { return std::min(255u, (part * 255 + alpha / 2) / alpha); }

Error Unreadable(std::string why) { return {"The picture cannot be read.", std::move(why)}; }

int64_t Count(const PixelRows& rows) { return int64_t(rows.width) * rows.height; }

uint32_t NumberAt(std::string_view bytes, size_t at) {
  uint32_t all = 0;
  for (size_t i = at; i < at + 4; ++i) all = all << 8 | static_cast<uint8_t>(bytes[i]);
  return all;
}

// Reads the size from a PNG's first chunk, which always has the same format. Returns an empty size if it is
// not plausible.
PixelRows SizeInPng(std::string_view bytes) {
  constexpr std::string_view Begin("\x89PNG\r\n\x1a\n\0\0\0\rIHDR", 16);
  if (bytes.size() < 24 || !bytes.starts_with(Begin)) return {};
  auto length = [&](size_t at) {
    const uint32_t all = NumberAt(bytes, at);
    return all <= INT32_MAX ? static_cast<int>(all) : 0;
  };
  PixelRows size{length(16), length(20), {}};
  return size.width && size.height ? size : PixelRows();
}

// Removes the text chunks from a PNG, because libpng could unpack them to a thousand times their size.
// Returns an empty text if a chunk claims to be longer than the file, because libpng would allocate that much
// memory.
std::string WithoutTexts(std::string_view bytes) {
  // `Frame` is the number of bytes in a PNG chunk besides its data: the length, the type and the checksum.
  constexpr size_t Signature = 8, Frame = 12;
  std::string kept(bytes.substr(0, Signature));
  for (size_t at = Signature; at + Frame <= bytes.size();) {
    const size_t length = NumberAt(bytes, at);
    if (length > bytes.size() - at - Frame) return "";
    const std::string_view part = bytes.substr(at, length + Frame), kind = part.substr(4, 4);
    if (!kind.ends_with("Xt")) kept += part;
    if (kind == "IEND") break;
    at += part.size();
  }
  return kept;
}

struct PngImage : png_image {
  PngImage() : png_image{} { version = PNG_IMAGE_VERSION; }
  ~PngImage() { png_image_free(this); }
};

Result<PixelRows> ReadPng(std::string_view bytes, int64_t mostPixels) {
  if (PixelRows size = SizeInPng(bytes); Count(size) > mostPixels) return TooLarge;
  const std::string parts = WithoutTexts(bytes);
  if (parts.empty()) return Unreadable("a part is longer than the file");
  PngImage image;
  if (!png_image_begin_read_from_memory(&image, parts.data(), parts.size())) return Unreadable(image.message);
  image.format = PNG_FORMAT_RGBA;
  PixelRows rows{int(image.width), int(image.height), std::vector<Pixel>(size_t(image.width) * image.height)};
  if (!png_image_finish_read(&image, nullptr, rows.pixels.data(), -4 * rows.width, nullptr))
    return Unreadable(image.message);
  for (Pixel& p : rows.pixels)
    if (p.a != 255) p = {Times(p.r, p.a), Times(p.g, p.a), Times(p.b, p.a), p.a};
  return rows;
}

const unsigned char* Bytes(std::string_view text) {
  return reinterpret_cast<const unsigned char*>(text.data());
}

using Jpeg = std::unique_ptr<void, int (*)(void*)>;

Result<PixelRows> SizeInJpeg(const Jpeg& jpeg, std::string_view bytes) {
  PixelRows size;
  int sampling = 0, colours = 0;
  if (tjDecompressHeader3(jpeg.get(), Bytes(bytes), bytes.size(), &size.width, &size.height, &sampling,
                          &colours))
    return Unreadable(tjGetErrorStr2(jpeg.get()));
  if (size.width < 1 || size.height < 1) return Unreadable("it ends before its size");
  return size;
}

Result<PixelRows> ReadJpeg(std::string_view bytes, int64_t mostPixels) {
  const Jpeg jpeg(tjInitDecompress(), tjDestroy);
  auto rows = SizeInJpeg(jpeg, bytes);
  if (!rows) return rows;
  if (Count(*rows) > mostPixels) return TooLarge;
  rows->pixels.resize(Count(*rows));
  // Ignores all but fatal errors, because a truncated or slightly damaged JPEG still gives a picture.
  if (tjDecompress2(jpeg.get(), Bytes(bytes), bytes.size(), &rows->pixels[0].r, rows->width, 0, rows->height,
                    TJPF_RGBA, TJFLAG_BOTTOMUP | TJFLAG_LIMITSCANS) &&
      tjGetErrorCode(jpeg.get()) == TJERR_FATAL)
    return Unreadable(tjGetErrorStr2(jpeg.get()));
  return rows;
}

}  // namespace

Result<PixelRows> ReadPictureFile(std::string_view bytes, int64_t mostPixels) {
  if (bytes.starts_with("\x89PNG")) return ReadPng(bytes, mostPixels);
  if (bytes.starts_with("\xFF\xD8")) return ReadJpeg(bytes, mostPixels);
  return Unreadable("neither PNG nor JPEG");
}

bool LooksLikePicture(std::string_view bytes, int64_t mostPixels) {
  PixelRows size;
  if (bytes.starts_with("\x89PNG"))
    size = WithoutTexts(bytes).find("IEND") == bytes.npos ? size : SizeInPng(bytes);
  else size = SizeInJpeg(Jpeg(tjInitDecompress(), tjDestroy), bytes).ValueOr({});
  return Count(size) > 0 && Count(size) <= mostPixels;
}

PixelRows SizeInFile(std::string_view bytes) {
  PixelRows size = SizeInPng(bytes);
  return Count(size) > MostPixels ? PixelRows() : size;
}

std::string WritePng(const PixelRows& rows) {
  std::vector<Pixel> straight = rows.pixels;
  for (Pixel& p : straight)
    if (p.a && p.a != 255) p = {Undo(p.r, p.a), Undo(p.g, p.a), Undo(p.b, p.a), p.a};
  PngImage image;
  image.width = rows.width;
  image.height = rows.height;
  image.format = PNG_FORMAT_RGBA;
  // Compresses quickly rather than well, because somebody waits for the file.
  image.flags = PNG_IMAGE_FLAG_FAST;
  png_alloc_size_t size = PNG_IMAGE_PNG_SIZE_MAX(image);
  std::string bytes(size, '\0');
  bool written =
      png_image_write_to_memory(&image, bytes.data(), &size, 0, straight.data(), -4 * rows.width, nullptr);
  bytes.resize(written ? size : 0);
  return bytes;
}

std::string WriteJpeg(const PixelRows& rows, int quality) {
  std::vector<Pixel> onWhite = rows.pixels;
  for (Pixel& p : onWhite) {
    uint8_t rest = 255 - p.a;
    p = {uint8_t(p.r + rest), uint8_t(p.g + rest), uint8_t(p.b + rest), 255};
  }
  Jpeg jpeg(tjInitCompress(), tjDestroy);
  unsigned char* made = nullptr;
  unsigned long size = 0;
  std::string bytes;
  if (!tjCompress2(jpeg.get(), &onWhite[0].r, rows.width, 0, rows.height, TJPF_RGBA, &made, &size, TJSAMP_444,
                   quality, TJFLAG_BOTTOMUP))
    bytes.assign(reinterpret_cast<char*>(made), size);
  tjFree(made);
  return bytes;
}

}  // namespace sprout
