#pragma once
// Simulates the phone's video player for the pinyin sub-app. Its messages go to the object "HevcVideo"; each
// film ends with exactly one of the messages FinishPlayCallback, SkinCallback and ClickBackCallback, at least
// one frame after the call of Play.
#include "video/panel/VideoPanel.h"

namespace sprout {

class GameManagerSpell;

class DevicePlayer : public Component {
 public:
  static DevicePlayer& Get();  // returns the scene's video player, which is created at the first call

  // What a film belongs to. Only films of lessons have a progress bar and award coins.
  enum class Kind { Lesson, Story, Single, Opening };
  void Play(Kind kind, std::string address);
  void SetChapters(std::string_view configText);
  void AllowSkip() { isNextReady = true; }

  void ClickSkip();
  void ClickBack();
  void Awake() override;
  void Update() override;

 private:
  DESCRIBED;
  void VideoEvent(VideoNews news);
  // Returns the user interface that asks before a film ends early; null if nothing has to be asked.
  GameManagerSpell* Asker() const;
  void End(const char* message, const char* report = nullptr);
  bool IsInLesson() const { return kind == Kind::Lesson || kind == Kind::Story; }

  Ref<VideoPanel> panel;
  Ref<Object> btnBack, btnSkip, chapters, progressBar;
  Kind kind = Kind::Single;
  std::string path;
  bool isRunning = false, isNextReady = false;
};

}  // namespace sprout
