#include "pinyin/lessons/LevelListService.h"

#include "engine/files/Files.h"
#include "platform/ApplicationUtil.h"
#include "platform/BuildSettings.h"
#include "platform/PathHelper.h"
#include "resources/FileUtil.h"

namespace sprout {
namespace {

LevelInfoPinYin FirstLesson() {
  const std::string folder =
      ApplicationUtil::SetDomainApi(Setting{"addresses.pinyinContent"}.Text()) + "/scene/";
  return {.LevelId = 1,
          .LevelName = "拯救公主",
          .PreviewImage1 = folder + "Fkf2roCpIkwzCm_2jNnuuIgX4Msi.png",
          .PreviewTitle1 = "奥尔特国",
          .PreviewImage2 = folder + "FroeW5S1P9FO7d-UBWFQsoe916yq.png",
          .PreviewTitle2 = "寻找城堡",
          .PreviewImage3 = folder + "Fp3OPXJONY4GkWCPJR635V79AXKA.png",
          .PreviewTitle3 = "魔法房门",
          .PinyinImage = folder + "FuihtczgUgmOvH0_vM2NT5E31lwp.png"};
}

}  // namespace

LevelListService::LevelListService() : configPath(PathHelperSpell::GetConfigPath() + "LevelList.txt") {}

const std::vector<LevelInfoPinYin>& LevelListService::GetList() {
  if (!list.empty() || !FileExists(configPath)) return list;
  // The file has the names of the fields, not those of the server's rows.
  const auto text = ParseJson(FileUtilSpell::LoadFile(configPath));
  std::vector<LevelInfoPinYin> read;
  if (text && Conversion<decltype(read)>::From(*text, read, &LooseKinds())) list = std::move(read);
  return list;
}

void LevelListService::SetList(std::vector<LevelInfoPinYin> next) {
  list = std::move(next);
  SaveConfig();
}

void LevelListService::SaveConfig() const {
  if (!list.empty()) FileUtilSpell::WriteToFile(JsonHelper::toJson(list), configPath, true);
}

std::optional<LevelInfoPinYin> LevelListService::GetInfo(int levelId) {
  for (const LevelInfoPinYin& lesson : GetList())
    if (lesson.LevelId == levelId) return lesson;
  return levelId == 1 ? std::optional(FirstLesson()) : std::nullopt;
}

}  // namespace sprout
