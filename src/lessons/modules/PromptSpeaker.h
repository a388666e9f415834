#pragma once
// Speakers that tell the child what to do. They speak when a script asks for it, when they are tapped, and up
// to twice more while the child does nothing. The speaker in the toolbar can also show a character; the
// others are cards in test levels.
#include "engine/core/Frame.h"
#include "engine/core/Object.h"
#include "engine/core/Task.h"
#include "engine/motion/Animator.h"
#include "engine/sound/AudioSource.h"
#include "engine/ui/Image.h"

namespace sprout {

class PromptSpeaker : public Component {
 public:
  void PlayAudioPath(AudioSource* source, std::string path, Action end);  // `path` is in the level's bundle
  void PlayAudioClip(AudioSource* source, Asset<Clip> clip, Action end);
  void ClickSpeaker();
  void ClickSpell() { ClickSpeaker(); }

  // Turns off repetition and taps. The PlayAudio functions still work.
  bool isStop = false;
  bool IsPlaying() const { return playingAudio; }

  void Update() override;

 protected:
  DESCRIBED;
  void ShowPrompt();  // allows the prompt to be repeated again
  void PlaySoundAnim();
  void StopSoundAnim();

  Ref<Animator> animatorSound;  // plays the animation "2" while the speaker speaks, otherwise "1"
  Ref<AudioSource> audioSource;
  std::string audioPath;
  Asset<Clip> audioClip;
  Action actionPlayEnd;  // runs after the current prompt only

 private:
  void InvokeMethod1();  // runs every second
  void PlayAudio(AudioSource* source, Asset<Clip> clip, Action callback);
  static Task AudioEffectCallback(float time, Action callback);
  static constexpr int Disarmed = -10000;
  int waitTime = Disarmed;  // seconds since the last touch or prompt
  int autoPlayTimes = 0;
  bool playingAudio = false;
  float second = 0;
  TaskHandle ending;
};

class ToolBarSpeaker : public PromptSpeaker {
 public:
  // With `showWord`, shows the character of one of the last five levels; `wordIndex` 1 is the earliest of
  // them.
  void ShowSpeaker(int wordIndex, bool showWord);
  void StopSpeaker() { isStop = true; }
  void ResetWord();  // clears the character

 private:
  DESCRIBED;
  void ShowCard(bool shown);
  Ref<Image> imgWord;
  Ref<Object> wordCard;  // the card behind the character
};

class LevelSpell : public PromptSpeaker {
 public:
  void ShowSpell(std::string picName);
  void StopSpell() { isStop = true; }
  void LoadImage(Image* image, std::string imgName);

  std::string
      // the folder that contains "level_spell/"; empty: the shared folder of the running test level
      commonPath;

 private:
  DESCRIBED;
  Ref<Image> imgSpell;
};

// A speaker that shows two words, one of them covered by a question mark until the child finds it.
class LevelWord : public PromptSpeaker {
 public:
  // `studyIndex` 2 covers the second word, any other value the first
  void ShowWord(std::string firstPic, std::string secondPic, int studyIndex);
  void AnswerRight();
  void StopWord() { isStop = true; }
  void LoadImage(Image* image, std::string imgName);

 private:
  DESCRIBED;
  void ShowHint();
  Ref<Object> firstWord, secondWord, firstQuestion, secondQuestion;
  Ref<Image> imgFirstWord, imgSecondWord;
  Ref<Object> tips;
  int studyIndex = 0;
};

// A hand that points at the question mark three times.
class LevelWordTips : public Component {
 public:
  void Update() override;

 private:
  DESCRIBED;
  Ref<Animator> animator;
  float maxLoopCounts = 3;
};

}  // namespace sprout
