#pragma once
// Speakers that say what a child is to do: when asked, when tapped, and twice more by themselves while the
// child waits. The speaker of the toolbar also shows a character; the others are cards of test levels.
#include "engine/core/Frame.h"
#include "engine/core/Object.h"
#include "engine/core/Task.h"
#include "engine/motion/Animator.h"
#include "engine/sound/AudioSource.h"
#include "engine/ui/Image.h"

namespace sprout {

class PromptSpeaker : public Component {
 public:
  void PlayAudioPath(AudioSource* source, std::string path, Action end);  // in the level's bundle
  void PlayAudioClip(AudioSource* source, Asset<Clip> clip, Action end);
  void ClickSpeaker();
  void ClickSpell() { ClickSpeaker(); }

  // Neither repeats by itself nor reacts to taps; what it is told to play still sounds.
  bool isStop = false;
  bool IsPlaying() const { return playingAudio; }

  void Update() override;

 protected:
  DESCRIBED;
  void ShowPrompt();  // repeats it again from now on
  void PlaySoundAnim();
  void StopSoundAnim();

  Ref<Animator> animatorSound;  // "2" while it speaks, "1" otherwise
  Ref<AudioSource> audioSource;
  std::string audioPath;
  Asset<Clip> audioClip;
  Action actionPlayEnd;  // once

 private:
  void InvokeMethod1();  // once a second
  void PlayAudio(AudioSource* source, Asset<Clip> clip, Action callback);
  static Task AudioEffectCallback(float time, Action callback);
  static constexpr int Disarmed = -10000;
  int waitTime = Disarmed;  // seconds since the last touch or sound
  int autoPlayTimes = 0;
  bool playingAudio = false;
  float second = 0;
  TaskHandle ending;
};

class ToolBarSpeaker : public PromptSpeaker {
 public:
  // The character of the level that many before the running one's last.
  void ShowSpeaker(int wordIndex, bool showWord);
  void StopSpeaker() { isStop = true; }
  void ResetWord();  // blank, as at first

 private:
  DESCRIBED;
  void ShowCard(bool shown);
  Ref<Image> imgWord;
  Ref<Object> wordCard;  // behind it
};

class LevelSpell : public PromptSpeaker {
 public:
  void ShowSpell(std::string picName);
  void StopSpell() { isStop = true; }
  void LoadImage(Image* image, std::string imgName);

  std::string
      commonPath;  // the folder that holds "level_spell/"; that of the running test level unless given

 private:
  DESCRIBED;
  Ref<Image> imgSpell;
};

// Two words, one of which is hidden by a question mark until the child finds it.
class LevelWord : public PromptSpeaker {
 public:
  void ShowWord(std::string firstPic, std::string secondPic, int studyIndex);  // 2 asks for the second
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

// Points at the question mark, three times.
class LevelWordTips : public Component {
 public:
  void Update() override;

 private:
  DESCRIBED;
  Ref<Animator> animator;
  float maxLoopCounts = 3;
};

}  // namespace sprout
