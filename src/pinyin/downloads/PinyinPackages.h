#pragma once
// The kinds of packages that pinyin lessons have, and the record of each package on this device.
#include <string>

#include "platform/AppConst.h"
#include "resources/lists/LevelPackageList.h"

namespace sprout {

enum class LevelResTypeSpell { None = -1, Game, Spell, Write, Read, Video, Exam, Train };

inline constexpr LevelModuleRow<LevelResTypeSpell> PinyinModules[] = {
    {AppConstSpell::GameResType, LevelResTypeSpell::Game, AppConstSpell::LevelGameDirectory.data(),
     "故事场景资源"},
    {AppConstSpell::SpellResType, LevelResTypeSpell::Spell, AppConstSpell::LevelSpellDirectory.data(),
     "拼一拼场景资源"},
    {AppConstSpell::WirteResType, LevelResTypeSpell::Write, AppConstSpell::LevelWriteDirectory.data(),
     "写一写场景资源"},
    {AppConstSpell::ReadResType, LevelResTypeSpell::Read, AppConstSpell::LevelReadDirectory.data(),
     "读一读场景资源"},
    {AppConstSpell::VideoResType, LevelResTypeSpell::Video, AppConstSpell::LevelVideoDirectory.data(),
     "动画资源"},
    {AppConstSpell::ExamResType, LevelResTypeSpell::Exam, AppConstSpell::LevelExamDirectory.data(),
     "同步测试场景资源"},
    {"train", LevelResTypeSpell::Train, AppConstSpell::LevelTrainDirectory.data(), "拼音训练资源"},
};

namespace ResourcesHelper {
// Returns the name of a kind of package, such as the games or the films, as the user sees it.
std::string GetResName(LevelResTypeSpell resType);
}  // namespace ResourcesHelper

// The pinyin sub-app's lists of packages store the state 2 for a complete package. The lists of the other
// sub-apps store 3.
inline constexpr DownloadStatus PinyinDownloadComplete = DownloadStatus::WaitVerify;

struct LocalLevelResInfo : LevelPackageRecord<PackageRecord, PinyinModules> {
  std::string LevelIdentify() const { return "Level" + std::to_string(LevelId); }
  sprout::DownloadStatus CompleteStatus() const override { return PinyinDownloadComplete; }
};
using LevelResInfoSpell = LocalLevelResInfo;  // the entry for a package in the server's list

}  // namespace sprout
