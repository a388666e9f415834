#pragma once
// The Chinese character that a lesson teaches. Also has everything that the lesson's scenes and scripts show
// and say about it. The data come from the files "lesson.json" and "title.png" in the level's folder.
#include <string>
#include <vector>

#include "engine/core/Object.h"
#include "engine/draw/Picture.h"

namespace sprout {

struct LessonCharacter {
  int id = 0;  // the character's number in the course
  std::string character, pinyin;
};

class LessonWord : public Component {
 public:
  int id = 0;
  std::string character, pinyin, word, word_pinyin, meaning;
  // other characters that the lesson shows for comparison; if possible, the child has learned them before
  std::vector<LessonCharacter> others;
  // A picture of the character's meaning; if there is none, a picture of the character itself.
  Asset<Picture> picture;
  bool hasPicture = false;

  // speaks the character with this number; 0 stands for the character that the lesson teaches
  void Say(int characterId = 0, Action then = {});
  void SayText(std::string voice, Action then = {});  // plays a voice from the folder "Audios/"
  // Tells the child by voice what to do. The loudspeaker button on the toolbar repeats this when the child
  // taps it or hesitates too long.
  void Prompt(std::string voice, bool showsCharacter);
  void Sound(std::string effect);  // plays a sound effect from the folder "Audios/Effects/"

  void Awake() override;

 private:
  Ref<class AudioSource> voice;
};

}  // namespace sprout
