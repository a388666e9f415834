#pragma once
// The character that a lesson is about, with all that its scenes and scripts need to show and say it. Comes
// from the files "lesson.json" and "title.png" in the level's study folder.
#include <string>
#include <vector>

#include "engine/core/Object.h"
#include "engine/draw/Picture.h"

namespace sprout {

struct LessonCharacter {
  int id = 0;  // its number in the course
  std::string character, pinyin;
};

class LessonWord : public Component {
 public:
  int id = 0;
  std::string character, pinyin, word, word_pinyin, meaning;
  std::vector<LessonCharacter> others;  // to be told apart from it; learned before, if there are such
  Asset<Picture> picture;               // of the meaning, else of the character itself
  bool hasPicture = false;

  void Say(int characterId = 0, Action then = {});    // by default the lesson's own
  void SayText(std::string voice, Action then = {});  // a clip below "Audios/"
  // The same for what the child is to do: the toolbar's speaker says it, and repeats it when asked or waited
  // on.
  void Prompt(std::string voice, bool showsCharacter);
  void Sound(std::string effect);  // a clip below "Audios/Effects/"

  void Awake() override;

 private:
  Ref<class AudioSource> voice;
};

}  // namespace sprout
