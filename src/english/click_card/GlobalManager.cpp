/*
 * Loads the card data of one lesson, plays the sounds of its cards and opens the reading scene at
 * the end. GlobalManager::Awake picks the lesson and fills entry, from which ClipManager::Start
 * then loads the clips, so entry has to be filled first. Clips and cards share one index.
 */
#include "english/click_card/GlobalManager.h"

#include "english/lessons/EnglishLessons.h"
#include "resources/lists/EnglishLevelResService.h"

namespace sprout {
namespace ClickCard {

void GlobalManager::Awake() {
  ScenePart::Awake();
  // With LevelId 0, the id already in the field stays, which is 1 by default.
  if (LevelSceneHelper::LevelId != 0) id = LevelSceneHelper::LevelId;
  const std::string file = EnglishLevelResService::getInstance().GetCardFilePath(id, "DBConfig.json");
  entry = EntryOf<Config::Root>(FileExists(file) ? FileUtil::LoadFile(file) : BuiltInText(path), id);
}

std::vector<std::string> GlobalManager::GetAudioClip() const {
  std::vector<std::string> names;
  for (const Config::InfoChild& card : entry.level_info) names.push_back(card.clip);
  return names;
}

void GlobalManager::GameSetToScene() {
  // The flag is set and tested in one step, so a skip after the last card can't load the scene
  // twice.
  if (std::exchange(isOver, true)) return;
  LogInfo("game set");
  HasSeenCourse.Set(1);
  LevelSceneHelper::LoadReadScene();
}

void ClipManager::Start() {
  const GlobalManager& course = *GlobalManager::_instance;
  for (const std::string& name : course.GetAudioClip())
    clips.push_back(Load<Clip>(fmt::format("{}{}/{}", GlobalManager::wav_path, course.id, name)));
}

Task ClipManager::PlayAudio(int id) {
  PlayEffectAudio();
  co_await Seconds{LengthOf(effect_audio)};
  // at throws for an id without a clip, so the unchecked access below is in range.
  player->Play(clips.at(id));
  co_await Seconds{LengthOf(clips[id])};
}

}  // namespace ClickCard

DESCRIBE(ClickCard::Config::InfoChild, Field(clip));
DESCRIBE(ClickCard::Config::InfoBase, Field(id), Field(armature_name), Field(armature_path),
         Field(texture_path), Field(level_info));
DESCRIBE(ClickCard::Config::Root, Field(scene_info));
DESCRIBE(ClickCard::Config::MyAttribute, Field(id), Field(armature_name), Field(armature_path),
         Field(texture_path), Field(infos));
DESCRIBE(ClickCard::Config::ConfigBuilder, Field(attributes), Field(previewText), Method(CreateJson));
DESCRIBE(ClickCard::GlobalManager, Order(-10), Field(id), Field(path), Field(step), Method(GetArmatureData));
DESCRIBE(ClickCard::ClipManager, Field(player), Field(effect_audio));

}  // namespace sprout
