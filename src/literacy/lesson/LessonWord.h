#pragma once
// The Chinese character that a lesson teaches, with everything that the lesson's scenes and scripts show
// and say about it. It is read from "lesson.json" and "title.png" in the level's study folder.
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
  // other characters for comparison, if possible ones that the child has learned before
  std::vector<LessonCharacter> others;
  Asset<Picture> picture;  // shows the meaning, or the character itself if there is no such picture
  bool hasPicture = false;

  // says a character, or the lesson's own one if `characterId` is 0
  void Say(int characterId = 0, Action then = {});
  void SayText(std::string voice, Action then = {});  // plays a sound in the folder "Audios/"
  // Gives the child a task by voice. The toolbar's speaker repeats it when the child taps it or waits too
  // long.
  void Prompt(std::string voice, bool showsCharacter);
  void Sound(std::string effect);  // plays a sound in the folder "Audios/Effects/"

  void Awake() override;

 private:
  Ref<class AudioSource> voice;
};

}  // namespace sprout
