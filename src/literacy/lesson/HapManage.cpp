/*
 * Holds the current level's number and its words. Awake makes the newest instance the only one,
 * and Read_Config fills ReadList when it is called.
 */
#include "literacy/lesson/HapManage.h"

#include "engine/core/Words.h"
#include "engine/core/World.h"
#include "engine/files/Bundles.h"
#include "net/Reply.h"
#include "platform/LessonState.h"
#include "resources/loading/BundleRegistry.h"

namespace sprout {

// The content of a level's config.txt, with all words in one string, separated by commas.
struct ConfigInfo {
  std::string words;
};
DESCRIBE(ConfigInfo, Field(words));

void HapManage::Awake() {
  if (_instance) Destroy(_instance->object);
  _instance = this;
  // Removes the other components and the child objects of this object. They come from the level's package and
  // aren't needed.
  std::vector<Entity*> others(object->Children().begin(), object->Children().end());
  for (const auto& component : object->Components())
    if (component.get() != this) others.push_back(component.get());
  // Destroyed only after collecting, because destroying could change the lists during the loop.
  for (Entity* other : others) Destroy(other);
  World::Keep(object);
  Scene_num = 1;
  Level_index = LevelSceneHelper::LevelId;
}

void HapManage::Read_Config() {
  Level_index = LevelSceneHelper::LevelId;
  // Emptied first, so that a failed read doesn't leave the words of an earlier level.
  ReadList.clear();
  const std::string path = fmt::format("Config/{}/config.txt", Level_index);
  const auto file = ResourcesUtil::Load<TextFile>(path);
  const auto config = JsonHelper::getModel<ConfigInfo>(file ? file->text : "");
  if (!config) return LogWarning("{} cannot be read", path);
  for (std::string_view word : Split(config->words, ',')) ReadList.emplace_back(word);
}

DESCRIBE(HapManage, Field(Scene_num), Field(Level_index), Field(ReadList), Method(Instance),
         Method(Read_Config));

}  // namespace sprout
