#include "books/text/TextBook.h"

#include <fmt/ranges.h>

#include "books/shelf/PicBookState.h"
#include "engine/files/Archive.h"
#include "net/Reply.h"

namespace sprout {
namespace CCHuiben {
namespace {

std::string Part(const std::string& list, int index) {
  size_t from = 0;
  for (; index > 0; --index) {
    from = list.find(',', from) + 1;
    if (from == 0) return {};
  }
  return list.substr(from, list.find(',', from) - from);
}

Vec2 Pair(const std::string& list) {
  return {float(ParseNumber(Part(list, 0))), float(ParseNumber(Part(list, 1)))};
}

template <class T>
std::array<T, 4> Four(const std::string& list) {
  std::array<T, 4> numbers;
  for (int i = 0; i < 4; ++i) numbers[i] = T(ParseNumber(Part(list, i)));
  return numbers;
}

std::string Written(Vec2 pair) { return fmt::format("{},{}", pair.x, pair.y); }

}  // namespace

Vec2 JsonData::GetRectTransformPos() const { return Pair(rect_transform_pos); }
Vec2 JsonData::GetRectTransformSizeDelta() const { return Pair(rect_transform_size); }
int JsonData::GetFontSize() const { return int(std::clamp(ParseNumber(font_size, 55), 1., 500.)); }
float JsonData::GetFadeSpeed() const {
  const auto speed = float(ParseNumber(fade_speed));
  return speed > 0 ? speed : 3.5f;
}

std::array<int, 4> JsonData::GetRect() const { return Four<int>(rect); }
std::array<float, 4> JsonData::DialogRect() const { return Four<float>(dialog_rect); }
Vec2 JsonData::GetWindowScrollPos() const { return Pair(window_scoll_pos); }
Color JsonData::Tmp_Color() const {
  const auto rgb = Four<float>(tmp_color_rgb);
  return {rgb[0] / 255, rgb[1] / 255, rgb[2] / 255, 1};
}

void JsonData::SetRectTransformPos(Vec2 value) { rect_transform_pos = Written(value); }
void JsonData::SetRectTransformSizeDelta(Vec2 value) { rect_transform_size = Written(value); }
void JsonData::SetFadeSpeed(float value) { fade_speed = NumberText(value); }
void JsonData::SetRect(std::array<int, 4> value) { rect = fmt::format("{}", fmt::join(value, ",")); }
void JsonData::DialogRect(std::array<float, 4> value) {
  dialog_rect = fmt::format("{}", fmt::join(value, ","));
}
void JsonData::SetWindowScrollPos(Vec2 value) { window_scoll_pos = Written(value); }
void JsonData::Tmp_Color(Color value) {
  tmp_color_rgb = fmt::format("{:.0f},{:.0f},{:.0f}", value.r * 255, value.g * 255, value.b * 255);
}

Vec2 JsonModel::GetWindowScrollPos() const { return Pair(window_scroll_pos); }
void JsonModel::SetWindowScrollPos(Vec2 value) { window_scroll_pos = Written(value); }

int ServerJsonModel::GetLength() const {
  return datas.empty() || datas[0].png_name.empty() ? 0 : int(std::ranges::count(datas[0].png_name, ',')) + 1;
}
std::string ServerJsonModel::GetPng(int i) const { return datas.empty() ? "" : Part(datas[0].png_name, i); }
std::string ServerJsonModel::GetAduio(int i) const {
  return datas.empty() ? "" : Part(datas[0].audioclip_name, i);
}

Result<TextBook> TextBook::Parse(std::string_view texts, std::string_view setting) {
  Result<JsonModel> model = JsonHelper::getModel<JsonModel>(texts);
  if (!model) return model.error();
  Result<ServerJsonModel> server = JsonHelper::getModel<ServerJsonModel>(setting);
  if (!server) return server.error();
  const int pages = server->GetLength();
  if (pages == 0 || std::ssize(model->datas) < pages - 1)
    return Error{BookIsDamaged, fmt::format("{} texts for {} pages", model->datas.size(), pages)};
  return TextBook{std::move(*model), std::move(*server)};
}

std::string ExtractedFiles::FileOf(const std::string& rootPath, std::string_view entry) {
  return rootPath + "/" + BookPlayAlbum::MD5(entry);
}

Result<void> ExtractedFiles::Extract(const std::string& rootPath) {
  const Result<Archive> archive = Archive::Open(rootPath + "/res0.dat");
  if (!archive) return archive.error();
  for (const char* name : {TextsFile, SettingFile})
    if (!archive->Has(name)) return Error{BookIsDamaged, fmt::format("{} is missing", name)};
  for (const std::string& name : archive->Names()) {
    if (name.empty() || name.ends_with('/')) continue;
    const Result<std::string> bytes = archive->Read(name);
    if (!bytes) return bytes.error();
    if (auto written = WriteFile(tmpFiles.emplace_back(FileOf(rootPath, name)), *bytes); !written)
      return written;
  }
  return {};
}

void ExtractedFiles::DeleteTmpFiles() {
  for (const std::string& file : std::exchange(tmpFiles, {}))
    if (auto gone = Delete(file); !gone) LogWarning("{}", gone.error().detail);
}

}  // namespace CCHuiben

DESCRIBE(CCHuiben::JsonData, Field(text), Field(need_two_spacing), Field(rect), Field(dialog_rect),
         Field(rect_transform_pos), Field(rect_transform_size), Field(window_scoll_pos), Field(font_size),
         Field(belong_page), Field(fade_speed), Field(lock_attribute_toggle), Field(tmp_color_rgb));
DESCRIBE(CCHuiben::JsonModel, Field(datas), Field(window_scroll_pos));
DESCRIBE(CCHuiben::ServerJsonDatasModel, Field(png_name), Field(audioclip_name));
DESCRIBE(CCHuiben::ServerJsonModel, Field(ver), Field(token), Field(datas));

}  // namespace sprout
