/*
 * Reads the list "files.txt" from the package of the next scene and loads the skeletons that it
 * names. LevelBehaviour waits for the closing message before it shows the scene.
 */
#include "pinyin/lessons/DragonBonesCacheSpell.h"

#include "engine/core/Bus.h"
#include "engine/files/Files.h"
#include "pinyin/lessons/LevelManager.h"
#include "pinyin/lessons/LevelResListServiceSpell.h"
#include "platform/MsgConst.h"
#include "ui/animation/DragonBonesCache.h"

namespace sprout {

Task DragonBonesCacheSpell::LoadData() {
  const LevelManager& lesson = LevelManager::getInstance();
  const std::string prefix = lesson.LevelName + "_";
  const std::string list = LevelResListServiceSpell::getInstance().GetResourcePath(
      lesson.LevelId, lesson.GetNextSceneType(), "files.txt");
  // A list that can't be read counts as empty, so the loop is skipped and the message still goes
  // out.
  for (const std::string& entry : SkeletonEntries(ReadFile(list).ValueOr(""))) {
    co_await NextFrame{};
    SkeletonStore::Shared().LoadSkeleton(entry, prefix + entry);
  }
  Bus::Send(MsgConstSpell::LoadDragonBonesDataComplete);
}

}  // namespace sprout
