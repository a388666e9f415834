#include "literacy/lesson/LessonWord.h"

#include "engine/core/Json.h"
#include "engine/files/Files.h"
#include "engine/sound/AudioSource.h"
#include "lessons/LevelSceneHelper.h"
#include "lessons/modules/Toolbar.h"
#include "resources/lists/AppCrashCache.h"

namespace sprout {

DESCRIBE(LessonCharacter, Field(id), Field(character), Field(pinyin));
DESCRIBE(LessonWord, Order(-100), Field(id), Field(character), Field(pinyin), Field(word), Field(word_pinyin),
         Field(meaning), Field(others), Field(picture), Field(hasPicture),
         Method(Say, void(), void(int), void(int, Action)),
         Method(SayText, void(std::string), void(std::string, Action)), Method(Prompt), Method(Sound));

void LessonWord::Awake() {
  voice = object->GetOrAdd<AudioSource>();
  // If the scene was opened directly and not from the map, it shows level 1.
  if (LevelSceneHelper::LevelId == 0) LevelSceneHelper::LevelId = 1;
  std::string folder = LevelSceneHelper::GetStudyPath();
  auto text = ReadFile(folder + "lesson.json");
  auto facts = text ? ParseJson(*text) : Result<Value>(text.error());
  if (!facts || !facts->AsRecord()) {
    // Marks the level as damaged, so that it is downloaded again when the child opens it next time.
    AppCrashCache::CheckFile();
    return LogError("{}lesson.json cannot be read", folder);
  }
  for (auto& [name, value] : *facts->AsRecord()) SetField(*this, name, value);
  if (auto bytes = ReadFile(folder + "title.png"))
    if (auto decoded = Picture::Decode(std::move(*bytes), folder + "title.png")) picture = *decoded;
  hasPicture = hasPicture && picture;  // false if the file with the character's picture is damaged
}

void LessonWord::Say(int characterId, Action then) {
  SayText("Exam/1200/" + std::to_string(characterId ? characterId : id), std::move(then));
}

void LessonWord::SayText(std::string clip, Action then) {
  voice->PlayThen(Load<Clip>("Audios/" + clip), then ? std::move(then) : [] {});
}

void LessonWord::Prompt(std::string clip, bool showsCharacter) {
  if (!LevelSceneHelper::toolbarScript) return SayText(std::move(clip));
  // The toolbar's loudspeaker button can display a Chinese character. The number 6 stands for the character
  // of the running level, 5 for that of the level before, and so on.
  constexpr int OwnCharacter = 6;
  LevelSceneHelper::ShowSpeaker(OwnCharacter, showsCharacter);
  LevelSceneHelper::PlaySpeakerClip(voice, Load<Clip>("Audios/" + clip), {});
}

void LessonWord::Sound(std::string effect) { PlayOneShot(Load<Clip>("Audios/Effects/" + effect)); }

}  // namespace sprout
