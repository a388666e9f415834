/*
 * Fetches HTML pages, lays them out through litehtml and draws them as a visual, following the
 * links that are tapped. A page travels from Fetch to ShowHtml, which trims the text so that
 * layout stays affordable, and on to LayOut, which has Document parse and render it. Document is
 * the library's view of the engine: it measures text, requests pictures and style sheets, and
 * paints. The text in `html` is kept because an arriving resource or a new width makes LayOut
 * parse it again. The counter `loading` ties replies to the page they were requested for, so a
 * late reply cannot change a newer page.
 */
#include "engine/ui/WebPage.h"

#include <litehtml/litehtml.h>
#include <litehtml/url.h>

#include "engine/core/Type.h"
#include "engine/core/Words.h"
#include "engine/files/ScriptReach.h"
#include "engine/text/Characters.h"
#include "engine/text/TextLayout.h"
#include "engine/ui/ScrollView.h"
#include "engine/web/Web.h"

namespace sprout {
namespace {

// The default style sheet of web pages.
constexpr const char* UsualStyle = R"css(
html, body, div, p, h1, h2, h3, h4, h5, h6, ul, ol, dl, dt, dd, blockquote, pre, hr, center, form, address,
article, section, header, footer, nav, main, figure, figcaption { display: block; }
head, style, script, title, meta, link, template { display: none; }
li { display: list-item; } table { display: table; border-spacing: 2px; }
tr { display: table-row; } td, th { display: table-cell; padding: 8px; vertical-align: inherit; }
thead { display: table-header-group; } tbody { display: table-row-group; vertical-align: middle; }
tfoot { display: table-footer-group; } caption { display: table-caption; text-align: center; }
img, button, br { display: inline-block; }
body { margin: 24px 32px; color: #3b3a5a; font-size: 24px; line-height: 1.6; }
h1, h2, h3, h4, h5, h6, b, strong, th { font-weight: bold; }
h1 { font-size: 1.5em; margin: .7em 0; } h2 { font-size: 1.25em; margin: .8em 0; } h3 { font-size: 1.1em; margin: 1em 0; }
p, ul, ol, dl, blockquote, pre { margin: .7em 0; } ul, ol { padding-left: 1.6em; } blockquote { margin-left: 1.6em; }
ul { list-style-type: disc; } ol { list-style-type: decimal; } pre { white-space: pre; }
a { color: #1e94bf; text-decoration: underline; } center, th { text-align: center; } small { font-size: .8em; }
hr { border-top: 2px solid #dcd3c4; margin: 1em 0; } u, ins { text-decoration: underline; } s, del { text-decoration: line-through; }
)css";

// The font that create_font hands to the library as an integer handle. It is allocated there and
// lives until delete_font.
struct PageFont {
  float size;
  bool bold, underlined, struck;
};

// Maps the bytes 0 to 255 to the range 0 to 1, so 51 becomes 0.2.
Color ColorOf(litehtml::web_color c) {
  return {c.red / 255.f, c.green / 255.f, c.blue / 255.f, c.alpha / 255.f};
}

bool IsWeb(std::string_view address) {
  return address.starts_with("http://") || address.starts_with("https://");
}

// Resolves a link to an address. Pages from the web must not open local files. Local pages may open only
// those that MayShowPage allows.
std::string Resolve(const std::string& base, const std::string& reference) {
  // Without a base, as for HTML shown without an address, the reference is taken as it stands.
  std::string whole =
      base.empty() ? reference : litehtml::resolve(litehtml::url(base), litehtml::url(reference)).string();
  // The empty result means "do not open": Want then requests nothing, and Follow reports the link
  // through `message` instead.
  return IsWeb(whole) || (!IsWeb(base) && whole.starts_with("file://") && MayShowPage(whole)) ? whole : "";
}

// Replaces deeply nested tables by plain blocks, because the HTML library takes three times as long to lay
// out each further level.
void FlattenTables(std::string& html) {
  // The seventh nested table raises depth to 7 and becomes a div. Its end tag is compared before
  // depth is lowered, still sees 7 and is replaced as well; the next end tag sees 6 and stays.
  constexpr int Deepest = 6;
  // The replacements are padded with spaces to the same length as these names. This keeps
  // positions in `lower` valid for `html`, which is changed while `lower` is searched.
  constexpr std::string_view Begin = "<table", End = "</table";
  std::string lower = LowerCase(html);
  int depth = 0;
  for (size_t at = lower.find('<'); at != lower.npos; at = lower.find('<', at + 1)) {
    std::string_view rest = std::string_view(lower).substr(at);
    if (rest.starts_with(Begin) && ++depth > Deepest) html.replace(at, Begin.size(), "<div  ");
    if (rest.starts_with(End) && depth-- > Deepest) html.replace(at, End.size(), "</div  ");
    // An end tag without a beginning would make depth negative, and later tables could then nest
    // deeper than allowed.
    depth = std::max(depth, 0);
  }
}

// Cuts a page after a number of elements, because layout time grows faster than their number.
void CutAfterMostTags(std::string& html) {
  constexpr int MostTags = 6000;
  int tags = 0;
  // Counts every "<", so end tags and comments count too. The text is cut right before the 6001st
  // one, which leaves no half tag at the end.
  html.erase(std::ranges::find_if(html, [&](char c) { return c == '<' && ++tags > MostTags; }), html.end());
}

// Cuts off a style sheet that would take too long to parse. The HTML library's time grows with the square of
// a selector's length and with the depth of nested brackets.
std::string Affordable(std::string_view css) {
  constexpr int64_t MostCopied = 10'000'000;
  // `part` is the length of the current piece since the last brace, semicolon or comma, and
  // `copied` estimates the work. One unbroken piece of n characters adds 1 + 2 + ... + n, so
  // outside brackets the limit is passed at about 4472 characters.
  int64_t copied = 0, depth = 0, part = 0;
  char quote = 0;
  for (size_t at = 0; at < css.size(); ++at) {
    const char c = css[at];
    // Jumps over a comment, so that its text costs nothing and its quotes and brackets are not
    // counted. If the comment is not closed, the jump goes to the end of the text.
    if (css.substr(at).starts_with("/*")) at = std::min(css.find("*/", at), css.size());
    // A quote ends at the same sign that began it; the other sign inside it changes nothing.
    if (c == '"' || c == '\'') quote = quote == c ? 0 : quote ? quote : c;
    ++part;
    depth += c == '(' || c == '{';
    if (!quote && (c == ')' || c == '}')) depth = std::max<int64_t>(depth - 1, 0);
    if (!quote && std::string_view("{};,").find(c) != std::string_view::npos) part = 0;
    copied += depth + part;
    if (copied > MostCopied) return std::string(css.substr(0, at));
  }
  return std::string(css);
}

// Applies Affordable to the style elements inside the page; separate style sheets go through it in
// import_css. Tags are found in a lower-case copy, and the positions are used in the original, so
// both must have the same length.
void CutStyles(std::string& html) {
  const std::string lower = LowerCase(html);
  std::string cut;
  size_t done = 0;
  for (size_t begin; (begin = lower.find("<style", done)) != lower.npos;) {
    // A style element that is not closed reaches to the end of the page.
    const size_t end = std::min(lower.find("</style", begin), lower.size());
    // Copies the text before the element unchanged, then the affordable part of the element. The
    // end tag is copied with the next stretch, so it survives even when the styles before it are
    // cut.
    cut.append(html, done, begin - done)
        .append(Affordable(std::string_view(html).substr(begin, end - begin)));
    done = end;
  }
  html = cut.append(html, done);
}

// True for punctuation that must not begin a line.
bool ClosesWord(char32_t c) {
  return std::u32string_view(U"，。、；：？！）》」』】”’…—·").find(c) != std::u32string_view::npos;
}

}  // namespace

// Measures and draws for the HTML library. Lengths are in design pixels, and y counts from the top of the
// page.
struct WebPage::Document final : litehtml::document_container {
  explicit Document(WebPage& page) : page(page) {}

  void Read(const std::string& html) {
    // All pages share one context with the default style sheet, which is parsed at the first use
    // and kept until the program ends.
    static litehtml::context* context = [] {
      auto* made = new litehtml::context;
      made->load_master_stylesheet(UsualStyle);
      return made;
    }();
    // Set anew before parsing, because a base element read in the previous pass may have changed
    // it through set_base_url.
    base = page.url;
    tree = litehtml::document::createFromUTF8(html.c_str(), this, context);
  }

  // Loads a style sheet or picture in the background. When it has arrived, the page is parsed and laid out
  // again. While style sheets are missing, the page is hidden.
  template <class Kept, class Take>
  void Want(std::map<std::string, Kept>& kept, const std::string& address, Take take) {
    // The entry is made before the reply arrives, so parsing the page again does not request the
    // address again, even after a failure. Until then the entry holds an empty style sheet or a
    // null picture.
    if (address.empty() || !kept.try_emplace(address).second) return;
    constexpr bool IsStyle = std::is_same_v<Kept, std::string>;
    missing += IsStyle;
    Send({.url = address, .timeout = 20},
         [self = Ref(&page), number = page.loading, address, take](WebReply reply) {
           // By the time of the reply the page object may be gone, or may have moved on to another
           // page, whose number differs.
           if (!self || self->loading != number || !self->document) return;
           if (reply.Good()) take(*self->document, std::move(reply.body));
           // Counts down after a failed reply too, otherwise one unreachable style sheet would
           // hide the page for good. It precedes LayOut, where parsing the new sheet may ask for
           // further sheets and raise the number again.
           self->document->missing -= IsStyle;
           self->LayOut();
         });
  }

  // Functions with which the HTML library measures and draws texts.
  litehtml::uint_ptr create_font(const char*, int size, int weight, litehtml::font_style, unsigned decoration,
                                 litehtml::font_metrics* metrics) override {
    metrics->ascent = std::lround(size * Glyphs::Ascent);
    metrics->descent = std::lround(size * Glyphs::Descent);
    metrics->height = metrics->ascent + metrics->descent;
    metrics->x_height = size / 2;
    // Spaces need drawing just when the text is decorated, so that an underline runs on between
    // words.
    metrics->draw_spaces = decoration != litehtml::font_decoration_none;
    return reinterpret_cast<litehtml::uint_ptr>(
        new PageFont{float(size), weight >= 600, (decoration & litehtml::font_decoration_underline) != 0,
                     (decoration & litehtml::font_decoration_linethrough) != 0});
  }
  void delete_font(litehtml::uint_ptr font) override { delete reinterpret_cast<PageFont*>(font); }
  // The result is the shared `layout`, which the next call overwrites, so use it up before
  // measuring again.
  const TextLayout& Measure(const char* text, const PageFont& font) {
    layout.Read(text, {.size = font.size, .bold = font.bold, .tags = false});
    return layout;
  }
  int text_width(const char* text, litehtml::uint_ptr font) override {
    // Sums the advances as fractions and rounds once. Rounding each character would let the error
    // grow with the length of the text.
    float width = 0;
    for (auto& c : Measure(text, *reinterpret_cast<PageFont*>(font)).characters) width += c.advance;
    return static_cast<int>(std::lround(width));
  }
  void draw_text(litehtml::uint_ptr, const char* text, litehtml::uint_ptr handle, litehtml::web_color color,
                 const litehtml::position& pos) override {
    const PageFont& font = *reinterpret_cast<PageFont*>(handle);
    const Matrix screen = painter->Camera() * painter->matrix;
    // The determinant is the factor by which areas grow. If both axes are doubled it is 4, and the
    // scale is 2.
    const float scale = std::sqrt(std::abs(screen.Determinant()));
    // The text starts on its baseline, which lies one ascent below the top of the line. The
    // rounding matches the ascent reported in create_font.
    Vec2 at = Point(pos.x, pos.y + std::lround(font.size * Glyphs::Ascent));
    Vec2 start = at;
    for (auto& c : Measure(text, font).characters) {
      Vec2 pixel = screen * at;
      // Moves the glyph to a whole screen pixel, while `at` itself stays unrounded. At scale 1,
      // advances of 10.4 put characters at 0, 10.4, 20.8 and 31.2, drawn at 0, 10, 21 and 31, so
      // the errors do not add up.
      Vec2 snapped = screen.Inverse() * Vec2{std::round(pixel.x), std::round(pixel.y)};
      // The glyph is requested in its size on the screen, which is why its place is divided by
      // `scale` below.
      const Glyph& glyph = Glyphs::Get(c.font, c.code, c.size * scale);
      if (glyph.page)
        painter->Image(*glyph.page,
                       {snapped.x + glyph.place.x / scale, snapped.y + glyph.place.y / scale,
                        glyph.place.width / scale, glyph.place.height / scale},
                       glyph.part, ColorOf(color));
      at.x += c.advance;
    }
    // Needs the end position that the loop has reached, so it must come after it. Heights are
    // parts of the font size above the baseline; a negative one lies below it. At size 24 the line
    // is 1.5 thick.
    auto line = [&](float height) {
      painter->Rectangle(
          {start.x, start.y + font.size * height, at.x - start.x, std::max(font.size / 16, 1.f)},
          ColorOf(color));
    };
    if (font.underlined) line(-0.14f);
    if (font.struck) line(0.3f);
  }
  // Splits text into the pieces between which the library may break a line. Latin words stay
  // whole, while full-width characters may be parted from their neighbours. Closing punctuation
  // stays with the character before it and an opening bracket with the one after it: "（你好。" gives
  // "（你" and "好。".
  void split_text(const char* text, const std::function<void(const char*)>& word,
                  const std::function<void(const char*)>& space) override {
    std::u32string all = ToCharacters(text), present;
    auto finish = [&] {
      if (!present.empty()) word(FromCharacters(std::exchange(present, {})).c_str());
    };
    for (size_t i = 0; i < all.size(); ++i) {
      char32_t c = all[i];
      if (c == U' ' || c == U'\t' || c == U'\n' || c == U'\r' || c == U'\f') {
        finish();
        // Line breaks are passed on as such, because preformatted text needs them. Other white
        // space becomes a plain space.
        space(c == U'\n' ? "\n" : " ");
        continue;
      }
      bool squares = IsFullWidth(c) || (!present.empty() && IsFullWidth(present.back()));
      // The exception for an opening bracket holds while it is the sole character collected so
      // far.
      if (squares && !ClosesWord(c) &&
          !(present.size() == 1 &&
            std::u32string_view(U"（《「『【“‘").find(present[0]) != std::u32string_view::npos))
        finish();
      present += c;
    }
    finish();
  }
  // Integer arithmetic drops fractions: 12 points give 16 pixels, 10 points give 13.
  int pt_to_px(int points) const override { return points * 4 / 3; }
  int get_default_font_size() const override { return 24; }
  const char* get_default_font_name() const override { return "LXGW WenKai"; }
  void transform_text(std::string& text, litehtml::text_transform change) override {
    // Changes ASCII letters alone. The bytes of longer UTF-8 characters lie outside these ranges
    // and stay intact.
    if (change == litehtml::text_transform_uppercase)
      for (char& c : text) c = c >= 'a' && c <= 'z' ? c - 32 : c;
    if (change == litehtml::text_transform_lowercase)
      for (char& c : text) c = c >= 'A' && c <= 'Z' ? c + 32 : c;
  }

  // Functions with which the HTML library draws shapes and pictures.
  Vec2 Point(float x, float y) const {
    Box box = page.object->LocalBox();
    return {box.x + x, box.Top() - y};
  }
  // A Box starts at its lower edge, so the corner is taken from the bottom of the library's
  // rectangle.
  Box Place(const litehtml::position& pos) const {
    Vec2 corner = Point(pos.x, pos.y + pos.height);
    return {corner.x, corner.y, float(pos.width), float(pos.height)};
  }
  void draw_list_marker(litehtml::uint_ptr hdc, const litehtml::list_marker& marker) override {
    // Relies on the order of the library's enumeration: decimal and the types after it are all
    // drawn as digits with a dot, and those before it as a dot shape.
    if (marker.marker_type >= litehtml::list_style_type_decimal) {
      std::string number = std::to_string(marker.index) + ".";
      litehtml::position pos = marker.pos;
      // Aligns the numbers on the right, 6 before the marker's right edge. For a marker at 40 with
      // width 10 and a number 20 wide, x becomes 24 and the number ends at 44.
      pos.x -= text_width(number.c_str(), marker.font) + 6 - pos.width;
      return draw_text(hdc, number.c_str(), marker.font, marker.color, pos);
    }
    if (marker.marker_type == litehtml::list_style_type_none) return;
    painter->Ellipse(Place(marker.pos), ColorOf(marker.color));
  }
  void load_image(const char* source, const char* from, bool) override {
    // Find must resolve addresses by the same rule, because the result is the key in `pictures`.
    std::string address = Resolve(from && *from ? from : base, source);
    Want(pictures, address, [address](Document& document, std::string bytes) {
      if (auto picture = Picture::Decode(std::move(bytes), address)) document.pictures[address] = *picture;
    });
  }
  const Picture* Find(const std::string& source, const char* from) const {
    auto found = pictures.find(Resolve(from && *from ? from : base, source));
    return found == pictures.end() ? nullptr : found->second.get();
  }
  // A picture that has not arrived has size 0. Want lays the page out again when it comes, and the
  // text then makes room for it.
  void get_image_size(const char* source, const char* from, litehtml::size& size) override {
    const Picture* picture = Find(source, from);
    size.width = picture ? picture->width() : 0;
    size.height = picture ? picture->height() : 0;
  }
  void draw_background(litehtml::uint_ptr, const litehtml::background_paint& back) override {
    // The root's colour fills the whole visual, which can be higher than the content because
    // LayOut stretches it to the parent's height.
    if (back.color.alpha)
      painter->Rectangle(back.is_root ? page.object->LocalBox() : Place(back.clip_box), ColorOf(back.color),
                         back.border_radius.top_left_x);
    if (const Picture* picture = back.image.empty() ? nullptr : Find(back.image, back.baseurl.c_str()))
      painter->Image(
          *picture, Place({back.position_x, back.position_y, back.image_size.width, back.image_size.height}));
  }
  void draw_borders(litehtml::uint_ptr, const litehtml::borders& borders, const litehtml::position& pos,
                    bool) override {
    auto side = [&](const litehtml::border& border, litehtml::position place) {
      // Styles after hidden in the enumeration are all drawn as solid bars.
      if (border.width > 0 && border.style > litehtml::border_style_hidden)
        painter->Rectangle(Place(place), ColorOf(border.color));
    };
    side(borders.top, {pos.x, pos.y, pos.width, borders.top.width});
    side(borders.bottom, {pos.x, pos.bottom() - borders.bottom.width, pos.width, borders.bottom.width});
    side(borders.left, {pos.x, pos.y, borders.left.width, pos.height});
    side(borders.right, {pos.right() - borders.right.width, pos.y, borders.right.width, pos.height});
  }
  // Every clip pushed here stays on the painter until the matching del_clip.
  void set_clip(const litehtml::position& pos, const litehtml::border_radiuses&, bool, bool) override {
    painter->PushClip(Place(pos));
  }
  void del_clip() override { painter->PopClip(); }

  // Functions with which the HTML library reports the page's title, links and style sheets, and asks for the
  // screen's properties.
  void set_caption(const char* caption) override { page.title = caption; }
  void set_base_url(const char* address) override { base = Resolve(page.url, address); }
  void link(const std::shared_ptr<litehtml::document>&, const litehtml::element::ptr&) override {}
  // Just remembers the link. OnPointerClick follows it after the library has returned, since
  // following it may replace the document that is still at work here.
  void on_anchor_click(const char* address, const litehtml::element::ptr&) override { tapped = address; }
  void set_cursor(const char*) override {}
  void import_css(std::string& text, const std::string& address, std::string& from) override {
    // `from` arrives as the address of the importing sheet, or empty for the page itself. It
    // leaves as the address of this sheet, against which the library resolves the sheet's own
    // references.
    from = Resolve(from.empty() ? base : from, address);
    // Must come before the lookup below: styles[from] creates a missing entry, and Want would then
    // take the sheet as already requested.
    Want(styles, from,
         [from](Document& document, std::string css) { document.styles[from] = Affordable(css); });
    text = styles[from];
  }
  void get_client_rect(litehtml::position& client) const override {
    // The height is the fixed design height, as the visual's own height is a result of the layout.
    client = {0, 0, static_cast<int>(page.object->Size().x), static_cast<int>(DesignHeight)};
  }
  std::shared_ptr<litehtml::element> create_element(const char*, const litehtml::string_map&,
                                                    const std::shared_ptr<litehtml::document>&) override {
    // Null makes the library create its own element for the tag.
    return nullptr;
  }
  void get_media_features(litehtml::media_features& media) const override {
    litehtml::position client;
    get_client_rect(client);
    media.type = litehtml::media_type_screen;
    media.width = media.device_width = client.width;
    media.height = media.device_height = client.height;
    media.color = 8;
    media.resolution = 96;
  }
  void get_language(std::string& language, std::string& culture) const override {
    language = "zh";
    culture = "CN";
  }

  WebPage& page;
  // Set by Draw before the library draws; the drawing functions depend on it, the measuring ones
  // do not.
  Painter* painter = nullptr;
  litehtml::document::ptr tree;
  std::string base, tapped;
  std::map<std::string, std::string> styles;
  std::map<std::string, std::shared_ptr<Picture>> pictures;
  TextLayout layout;
  int missing = 0;  // the number of style sheets that are still loading
};

// Defined here and not in the header, because destroying the unique_ptr needs the complete type
// Document.
WebPage::WebPage() = default;
WebPage::~WebPage() = default;

// Starts a new history, unlike Follow and GoBack, which call Fetch directly to keep it.
void WebPage::Load(std::string address) {
  CheckScriptReads(address);
  visited.clear();
  Fetch(std::move(address));
}

void WebPage::Fetch(std::string address) {
  int number = ++loading;
  // Keeps the requested address even if the request below is sent with an empty one.
  url = address;
  // If the page may not be shown, requests an empty address instead. This request fails as if the server had
  // not answered.
  if (!IsWeb(address) && !MayShowPage(address)) address.clear();
  Send({.url = std::move(address), .timeout = 20}, [self = Ref(this), number](WebReply reply) {
    if (!self || self->loading != number) return;
    // An error page with a body is shown like any other page. Without a body the present page
    // stays, and `finished` is raised either way.
    if (!reply.body.empty()) self->ShowHtml(std::move(reply.body), self->url);
    self->finished.Raise(reply.error.empty() ? reply.status : 0);
  });
}

void WebPage::ShowHtml(std::string text, std::string address) {
  CheckScriptReads(address);
  // Makes a pending Fetch and the resource replies of the previous page outdated. It must come
  // before the layout, because Want records this number for its own requests.
  ++loading;
  html = std::move(text);
  // The cut by number comes first, so that the next two steps work on the shortened text.
  CutAfterMostTags(html);
  FlattenTables(html);
  CutStyles(html);
  url = std::move(address);
  // Cleared before the layout, because parsing sets the new title through set_caption.
  title.clear();
  // A new Document also drops the pictures, style sheets and count of missing sheets of the
  // previous page.
  document = std::make_unique<Document>(*this);
  LayOut();
  if (auto* view = object->GetAbove<ScrollView>()) view->SetVertical(1);
}

// Parses the page from its text each time, so that style sheets and pictures that have arrived
// since take effect.
void WebPage::LayOut() {
  if (!document) return;
  // Remembered for Update, which compares it with the visual's width. Changing the height below
  // therefore does not start another layout.
  width = object->Size().x;
  document->Read(html);
  if (!document->tree) return;
  document->tree->render(static_cast<int>(width));
  // A short page is stretched to its parent: content 300 high in a parent of 900 gets a height of
  // 900.
  object->SetHeight(
      std::max<float>(document->tree->height(), object->Parent() ? object->Parent()->Size().y : 0));
  ScreenChanged();
}

void WebPage::Update() {
  if (document && object->Size().x != width) LayOut();
}

void WebPage::Draw(Painter& painter) {
  if (!document || !document->tree || document->missing) return;
  Box box = object->LocalBox(), seen = painter.View();
  // The visible part in page coordinates, rounded outwards. The extra 1 makes up for rounding the
  // corner down: from 10.9 with width 100.2 the view ends at 111.1, but 10 + 101 reaches just 111.
  litehtml::position clip(std::floor(seen.x - box.x), std::floor(box.Top() - seen.Top()),
                          std::ceil(seen.width) + 1, std::ceil(seen.height) + 1);
  document->painter = &painter;
  document->tree->draw(0, 0, 0, &clip);
}

void WebPage::OnPointerClick(const PointerEvent& event) {
  if (!document || !document->tree) return;
  Box box = object->LocalBox();
  Vec2 point = event.On(*object);
  // The inverse of Document::Point, from the visual's coordinates to those of the page.
  int x = point.x - box.x, y = box.Top() - point.y;
  litehtml::position::vector changed;
  // The library reports a click on a link when the button is released over the element where it
  // was pressed, and it learns that element from the mouse position. A tap therefore has to play
  // all three events in this order.
  document->tree->on_mouse_over(x, y, x, y, changed);
  document->tree->on_lbutton_down(x, y, x, y, changed);
  document->tree->on_lbutton_up(x, y, x, y, changed);
  // Takes the link out of the document, so that the next tap beside any link does not follow it
  // again.
  if (std::string link = std::exchange(document->tapped, {}); !link.empty()) Follow(link);
}

void WebPage::Follow(const std::string& link) {
  std::string address = Resolve(url, link);
  // Passes on the link as written in the page, because there is no resolved address to report.
  if (address.empty()) return message.Raise(link);
  if (link.starts_with("#")) return;
  // Must precede Fetch, which overwrites `url` with the new address.
  visited.push_back(url);
  Fetch(address);
}

bool WebPage::GoBack() {
  if (visited.empty()) return false;
  std::string address = visited.back();
  visited.pop_back();
  // Load would clear the remaining history. The page being left is not recorded, so there is no
  // way forward again.
  Fetch(address);
  return true;
}

DESCRIBE(WebPage, Base(Visual), Field(finished), Field(message), Method(Load),
         Method(ShowHtml, void(std::string), void(std::string, std::string)), Method(GoBack), Method(Title));

}  // namespace sprout
