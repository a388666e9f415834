/*
 * Looks up a lesson by its number in the stored list and falls back to fixed data for lesson 1.
 */
#include "pinyin/lessons/LevelListService.h"

#include "platform/ApplicationUtil.h"
#include "platform/BuildSettings.h"

namespace sprout {
namespace {

LevelInfoPinYin FirstLesson() {
  // Computed on each call, so the addresses follow the current setting.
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

std::optional<LevelInfoPinYin> LevelListService::GetInfo(int levelId) {
  for (const LevelInfoPinYin& lesson : GetList())
    if (lesson.LevelId == levelId) return lesson;
  // Reached only if the list has no such lesson, so a stored lesson 1 takes precedence over the
  // fixed one.
  return levelId == 1 ? std::optional(FirstLesson()) : std::nullopt;
}

}  // namespace sprout
