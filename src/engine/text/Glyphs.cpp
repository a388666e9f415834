#include "engine/text/Glyphs.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_GLYPH_H
#include FT_STROKER_H

#include "engine/core/Frame.h"
#include "engine/core/Log.h"
#include "engine/files/Files.h"
#include "engine/text/Characters.h"
#include "engine/text/GlyphPages.h"

namespace sprout {
namespace {

// The folder in which the system's font packages install their files.
constexpr const char* SystemFonts = "/usr/share/fonts/truetype/";
constexpr const char* Files[]{"lxgw-wenkai/LXGWWenKai-Regular.ttf", "lxgw-wenkai/LXGWWenKai-Bold.ttf",
                              "andika/Andika-Regular.ttf", "andika/Andika-Bold.ttf"};
constexpr const char* NewerChineseBold = "lxgw-wenkai/LXGWWenKai-Medium.ttf";
constexpr int PageSize = 1024, Gap = 2, UsualPages = 4;

FT_Library Library() {
  static FT_Library library = [] {
    FT_Library made = nullptr;
    if (FT_Init_FreeType(&made)) LogError("FreeType does not start");
    return made;
  }();
  return library;
}

FT_Face Face(Font font) {
  static std::array<std::optional<FT_Face>, 4> faces;
  auto& face = faces[static_cast<int>(font)];
  if (face) return *face;
  face = nullptr;
  const char* file = Files[static_cast<int>(font)];
  std::string path = FindBuiltIn("Fonts/" + Paths::Name(file));
  if (path.empty()) path = SystemFonts + std::string(file);
  // Since version 1.5, the bold style of LXGW WenKai is named "Medium".
  if (font == Font::ChineseBold && !FileExists(path)) path = SystemFonts + std::string(NewerChineseBold);
  if (FT_New_Face(Library(), path.c_str(), 0, &*face)) LogError("The font {} cannot be read", path);
  return *face;
}

bool Knows(Font font, char32_t c) { return Face(font) && FT_Get_Char_Index(Face(font), c); }

// A texture page of the glyph atlas. It is filled in rows of glyphs of about the same height.
struct Page {
  struct Row {
    int y, height, x = Gap;
  };
  std::shared_ptr<Picture> picture = Picture::Blank(PageSize, PageSize);
  std::vector<Row> rows;
  int top = Gap;
  int64_t used = 0;  // the number of the last frame that used the page

  std::optional<Area> Place(int width, int height) {
    for (Row& row : rows)
      if (height <= row.height && height * 5 >= row.height * 4 && row.x + width + Gap <= PageSize)
        return Area{std::exchange(row.x, row.x + width + Gap), row.y, width, height};
    if (top + height + Gap > PageSize || width + 2 * Gap > PageSize) return {};
    rows.push_back({top, height, 2 * Gap + width});
    top += height + Gap;
    return Area{Gap, rows.back().y, width, height};
  }
};

struct Kept {
  Glyph glyph;
  Page* page = nullptr;
};
std::unordered_map<uint64_t, Kept> glyphs;
std::vector<std::unique_ptr<Page>> pages;

Page& EmptyPage() {
  if (pages.size() >= UsualPages) {
    auto oldest =
        std::min_element(pages.begin(), pages.end(), [](auto& a, auto& b) { return a->used < b->used; });
    if ((*oldest)->used < Time::Frame()) {
      std::erase_if(glyphs, [&](auto& entry) { return entry.second.page == oldest->get(); });
      pages.erase(oldest);
    }
  }
  pages.push_back(std::make_unique<Page>());
  return *pages.back();
}

// Draws a glyph as an 8-bit bitmap, whose rows count from the top.
FT_BitmapGlyph Render(Font font, char32_t c, float pixels, int shift, float outline) {
  FT_Face face = Face(font);
  if (!face) return nullptr;
  FT_Set_Char_Size(face, 0, std::lround(pixels * 64), 72, 72);
  FT_Glyph shape = nullptr;
  if (FT_Load_Char(face, c, FT_LOAD_NO_HINTING | FT_LOAD_NO_BITMAP) || FT_Get_Glyph(face->glyph, &shape))
    return nullptr;
  if (outline > 0) {
    FT_Stroker stroker = nullptr;
    FT_Stroker_New(Library(), &stroker);
    FT_Stroker_Set(stroker, std::lround(outline * 64), FT_STROKER_LINECAP_ROUND, FT_STROKER_LINEJOIN_ROUND,
                   0);
    FT_Glyph_StrokeBorder(&shape, stroker, false, true);
    FT_Stroker_Done(stroker);
  }
  FT_Vector start{shift * 16, 0};
  if (FT_Glyph_To_Bitmap(&shape, FT_RENDER_MODE_NORMAL, &start, true)) {
    FT_Done_Glyph(shape);
    return nullptr;
  }
  return reinterpret_cast<FT_BitmapGlyph>(shape);
}

Kept Make(Font font, char32_t c, float pixels, int shift, float outline) {
  Kept made;
  FT_BitmapGlyph drawn = Render(font, c, pixels, shift, outline);
  if (!drawn) return made;
  const FT_Bitmap& bitmap = drawn->bitmap;
  int width = bitmap.width, height = bitmap.rows;
  if (width > 0 && height > 0 && std::max(width, height) + 2 * Gap <= PageSize) {
    std::optional<Area> area;
    for (auto& page : pages)
      if ((area = page->Place(width, height))) {
        made.page = page.get();
        break;
      }
    if (!area) {
      made.page = &EmptyPage();
      area = made.page->Place(width, height);
    }
    static std::vector<Pixel> pixelRows;
    pixelRows.resize(size_t(width) * height);
    for (int y = 0; y < height; ++y)
      for (int x = 0; x < width; ++x) {
        uint8_t alpha = bitmap.buffer[(height - 1 - y) * bitmap.pitch + x];
        pixelRows[size_t(y) * width + x] = {alpha, alpha, alpha, alpha};
      }
    made.page->picture->Write(*area, pixelRows);
    made.glyph = {made.page->picture.get(),
                  {float(drawn->left), float(drawn->top - height), float(width), float(height)},
                  {float(area->x) / PageSize, float(area->y) / PageSize, float(width) / PageSize,
                   float(height) / PageSize}};
  }
  FT_Done_Glyph(reinterpret_cast<FT_Glyph>(drawn));
  return made;
}

}  // namespace

Font Glyphs::FontFor(char32_t c, bool bold, bool amongChinese) {
  // True for dashes, quotation marks and dots, which both the Chinese font and the font for letters contain.
  bool either = c == U'·' || (c >= 0x2010 && c <= 0x2027);
  bool chinese = IsFullWidth(c) || (either && amongChinese);
  if (c > 0x7E && !Knows(chinese ? Font::Chinese : Font::Letters, c)) chinese = !chinese;
  return chinese ? (bold ? Font::ChineseBold : Font::Chinese) : (bold ? Font::LettersBold : Font::Letters);
}

bool Glyphs::HasShape(char32_t c) {
  return c > U' ' && c != 0xA0 && c != 0x3000 && (Knows(Font::Letters, c) || Knows(Font::Chinese, c));
}

float Glyphs::Advance(Font font, char32_t c) {
  static std::array<std::unordered_map<char32_t, float>, 4> known;
  auto [found, isNew] = known[static_cast<int>(font)].try_emplace(c, 0.f);
  if (!isNew) return found->second;
  FT_Face face = Face(font);
  if (face && Knows(font, c) && !FT_Load_Char(face, c, FT_LOAD_NO_SCALE))
    found->second = float(face->glyph->metrics.horiAdvance) / face->units_per_EM;
  return found->second;
}

const Glyph& Glyphs::Get(Font font, char32_t c, float pixels, int shift, float outline) {
  uint64_t size = std::clamp<int64_t>(std::llround(pixels * 4), 4, 2000);
  uint64_t rim = std::clamp<int64_t>(std::llround(outline * 4), 0, 255);
  uint64_t key = c | uint64_t(font) << 21 | uint64_t(shift & 3) << 23 | size << 25 | rim << 36;
  auto found = glyphs.find(key);
  if (found == glyphs.end()) {
    Kept made = Knows(font, c) ? Make(font, c, size / 4.f, shift & 3, rim / 4.f) : Kept();
    found = glyphs.emplace(key, made).first;
  }
  if (found->second.page) found->second.page->used = Time::Frame();
  return found->second.glyph;
}

void Glyphs::Clear() {
  glyphs.clear();
  pages.clear();
}

}  // namespace sprout
