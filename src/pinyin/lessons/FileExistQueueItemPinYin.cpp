/*
 * Decides whether a package can be opened, by looking for its files on the disk, and ends the step
 * with either Complete() or Refuse().
 */
#include "pinyin/lessons/FileExistQueueItemPinYin.h"

#include "engine/files/Files.h"
#include "pinyin/lessons/LevelResListServiceSpell.h"

namespace sprout {

void FileExistQueueItemPinYin::Begin() {
  using enum LevelResTypeSpell;
  auto& packages = LevelResListServiceSpell::getInstance();
  const int levelId = resInfo->LevelId;
  const LevelResTypeSpell type = static_cast<const LocalLevelResInfo&>(*resInfo).ResType;
  // Built-in lessons pass without a check, but training levels are always checked.
  if (type != Train && packages.IsBuiltIn(levelId)) return Complete();
  if (!FileExists(packages.GetResourcePath(levelId, type, fileName)))
    return Refuse("检测关卡资源数据包失败，点击后重新下载");
  // Only games and training have a script.
  if ((type == Game || type == Train) && !FileExists(packages.GetLevelDllPath(levelId, type)))
    return Refuse("检测关卡资源数据包Dll文件失败，点击后重新下载");
  Complete();
}

void FileExistQueueItemPinYin::Refuse(std::string message) {
  // Keeps this step alive until the end of the method, as Fail() may lead to its release.
  auto self = Keep(this);
  LevelResListServiceSpell::getInstance().Forget(resInfo);
  Fail(std::move(message));
}

}  // namespace sprout
