#pragma once
// Simulates the phone's own video player, which pinyin uses. It covers the scene, is destroyed with it, and
// sends its messages to the object "HevcVideo". Every film ends with exactly one of the messages
// FinishPlayCallback, SkinCallback and ClickBackCallback, at least one frame after Play.
#include "video/panel/VideoPanel.h"

namespace sprout {

class DevicePlayer : public Component {
 public:
  static DevicePlayer& Get();  // created on first use in a scene

  // Only a lesson's film has a progress bar and awards coins.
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
  void Confirm(std::string question, Action action);
  void End(const char* message, const char* report = nullptr);
  bool IsInLesson() const { return kind == Kind::Lesson || kind == Kind::Story; }

  Ref<VideoPanel> panel;
  Ref<Object> btnBack, btnSkip, chapters, progressBar;
  Kind kind = Kind::Single;
  std::string path;
  bool isRunning = false, isNextReady = false;
};

}  // namespace sprout
