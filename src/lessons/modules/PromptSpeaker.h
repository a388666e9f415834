#pragma once
// Loudspeaker buttons that tell the child what to do. The prompt is played when a level script asks for it
// and when the child taps the button. If the child does nothing, it is repeated up to two times. The button
// in the toolbar can also show a character. The other buttons are cards in test levels.
#include "engine/core/Frame.h"
#include "engine/core/Object.h"
#include "engine/core/Task.h"
#include "engine/motion/Animator.h"
#include "engine/sound/AudioSource.h"
#include "engine/ui/Image.h"

namespace sprout {

class PromptSpeaker : public Component {
 public:
  // Plays a prompt from the level's bundle; `path` is the path of the sound in the bundle.
  void PlayAudioPath(AudioSource* source, std::string path, Action end);
  void PlayAudioClip(AudioSource* source, Asset<Clip> clip, Action end);
  void ClickSpeaker();
  void ClickSpell() { ClickSpeaker(); }

  // If true, the prompt isn't repeated, and taps on the button are ignored. PlayAudioPath and PlayAudioClip
  // still play.
  bool isStop = false;
  bool IsPlaying() const { return playingAudio; }

  void Update() override;

 protected:
  DESCRIBED;
  void ShowPrompt();  // lets the prompt be repeated again if the child does nothing
  void PlaySoundAnim();
  void StopSoundAnim();

  // Plays the animation "2" while the prompt is playing, otherwise the animation "1".
  Ref<Animator> animatorSound;
  Ref<AudioSource> audioSource;
  std::string audioPath;
  Asset<Clip> audioClip;
  Action actionPlayEnd;  // runs once, at the end of the prompt that is playing

 private:
  void InvokeMethod1();  // called every second; repeats the prompt if the child has done nothing for a while
  void PlayAudio(AudioSource* source, Asset<Clip> clip, Action callback);
  static Task AudioEffectCallback(float time, Action callback);
  static constexpr int Disarmed = -10000;
  // The seconds since the child last touched the screen or the last prompt ended; negative if no repetition
  // is planned.
  int waitTime = Disarmed;
  int autoPlayTimes = 0;
  bool playingAudio = false;
  float second = 0;
  TaskHandle ending;
};

class ToolBarSpeaker : public PromptSpeaker {
 public:
  // Shows the loudspeaker button. If `showWord` is true, it also shows a Chinese character from one of the
  // last five levels. `wordIndex` selects the level: 1 is the earliest, 5 the latest.
  void ShowSpeaker(int wordIndex, bool showWord);
  void StopSpeaker() { isStop = true; }
  void ResetWord();  // removes the Chinese character from the loudspeaker button

 private:
  DESCRIBED;
  void ShowCard(bool shown);
  Ref<Image> imgWord;
  Ref<Object> wordCard;  // the card on the loudspeaker button that shows the Chinese character
};

class LevelSpell : public PromptSpeaker {
 public:
  void ShowSpell(std::string picName);
  void StopSpell() { isStop = true; }
  void LoadImage(Image* image, std::string imgName);

  // The path of a folder whose subfolder "level_spell" has the pictures for this button. If the path is
  // empty, the folder with the shared files of the running test level is used.
  std::string commonPath;

 private:
  DESCRIBED;
  Ref<Image> imgSpell;
};

// A loudspeaker button that also shows two words. One of them is covered by a question mark until the child
// finds it.
class LevelWord : public PromptSpeaker {
 public:
  // Shows the two words. If `studyIndex` is 2, the second word is covered by the question mark, otherwise the
  // first one.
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

// An animated hand that points at the question mark three times.
class LevelWordTips : public Component {
 public:
  void Update() override;

 private:
  DESCRIBED;
  Ref<Animator> animator;
  float maxLoopCounts = 3;
};

}  // namespace sprout
