#pragma once
// The file formats of Chinese picture books whose text is stored separately from the pictures. Such a book's
// archive has a picture and a narration for each page, starting with the cover, and two JSON files in which
// all values are strings.
#include <array>
#include <string>
#include <vector>

#include "engine/core/Geometry.h"
#include "engine/core/Result.h"

namespace sprout::CCHuiben {

inline constexpr const char *TextsFile = "subText.json", *SettingFile = "server_setting.json";

// The text of a page and how it is shown. The cover has no text.
struct JsonData {
  std::string text;
  std::string need_two_spacing = "0";
  std::string rect_transform_pos = "0,0", rect_transform_size = "1100,200";
  std::string font_size = "55";
  std::string belong_page = "1";
  std::string fade_speed = "3.5";  // how many characters of the text appear per second
  // Fields that only the editor for these books uses.
  std::string rect = "0,0,220,210", dialog_rect = "0,0,220,50", window_scoll_pos = "0,0";
  std::string lock_attribute_toggle = "0", tmp_color_rgb = "255,102,0";

  bool NeedTwoSpacing() const { return need_two_spacing != "0"; }
  Vec2 GetRectTransformPos() const;
  Vec2 GetRectTransformSizeDelta() const;
  int GetFontSize() const;
  // Returns how many characters appear per second; always more than 0.
  float GetFadeSpeed() const;
  // Returns x, y, width and height of a rectangle.
  std::array<int, 4> GetRect() const;
  std::array<float, 4> DialogRect() const;
  Vec2 GetWindowScrollPos() const;
  bool GetLockAttribute() const { return lock_attribute_toggle != "0"; }
  Color Tmp_Color() const;

  void NeedTwoSpacing(bool value) { need_two_spacing = value ? "1" : "0"; }
  void SetRectTransformPos(Vec2 value);
  void SetRectTransformSizeDelta(Vec2 value);
  void FontSize(int value) { font_size = std::to_string(value); }
  void SetFadeSpeed(float value);
  void SetRect(std::array<int, 4> value);
  void DialogRect(std::array<float, 4> value);
  void SetWindowScrollPos(Vec2 value);
  void SetLockAttribute(bool value) { lock_attribute_toggle = value ? "1" : "0"; }
  void Tmp_Color(Color value);
};

struct JsonModel {
  std::vector<JsonData> datas;
  std::string window_scroll_pos = "0,0";
  std::string GetPageCount() const { return datas.empty() ? "1" : datas.back().belong_page; }
  Vec2 GetWindowScrollPos() const;
  void SetWindowScrollPos(Vec2 value);
};

struct ServerJsonDatasModel {
  // Names of the pages' picture files and narrations, without file extensions and separated by commas.
  std::string png_name, audioclip_name;
};

struct ServerJsonModel {
  float ver = 0;
  std::string token;
  std::vector<ServerJsonDatasModel> datas;  // only the first entry is used; it has the files of all pages

  // Returns the number of pages, including the cover.
  int GetLength() const;
  // These functions return the names of a page's picture and of its narration; empty for an invalid index.
  std::string GetPng(int i) const;
  std::string GetAduio(int i) const;
};

struct TextBook {
  JsonModel model;
  ServerJsonModel server;
  // Reads the two JSON files of a book. Returns an error if the book has no pages or too few texts.
  static Result<TextBook> Parse(std::string_view texts, std::string_view setting);
};

// Unpacks a book's archive, "res0.dat", into the folder that contains it. The destructor deletes the unpacked
// files. Each one is named by the MD5 digest of its original name.
class ExtractedFiles {
 public:
  ExtractedFiles() = default;
  ExtractedFiles(const ExtractedFiles&) = delete;
  ~ExtractedFiles() { DeleteTmpFiles(); }
  void DeleteTmpFiles();
  // Unpacks the archive in the folder `rootPath`. This is slow, so call it on a worker thread.
  Result<void> Extract(const std::string& rootPath);
  static std::string FileOf(const std::string& rootPath, std::string_view entry);

 private:
  std::vector<std::string> tmpFiles;
};

}  // namespace sprout::CCHuiben
