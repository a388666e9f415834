#pragma once
// How follow-talk shows a sentence: its panel slides in with picture and text, and the mascot says it.
#include "engine/skeleton/Armature.h"
#include "engine/sound/AudioSource.h"
#include "engine/text/Text.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "english/lessons/LevelConfig.h"

namespace sprout::FollowTalk {

// Moves the panel; places are in the world.
class PanelManager : public ScenePart<PanelManager> {
 public:
  Vec2 left, right, top, bottom, center;
  float speed = 1;  // units a second

  void SetLeft() { Place(left); }
  void SetRight() { Place(right); }
  void SetTop() { Place(top); }
  void SetBottom() { Place(bottom); }
  void MoveLeft(Action callback) { Move(left, std::move(callback)); }
  void MoveRight(Action callback) { Move(right, std::move(callback)); }
  void MoveTop(Action callback) { Move(top, std::move(callback)); }
  void MoveBottom(Action callback) { Move(bottom, std::move(callback)); }
  void MoveCenter(Action callback) { Move(center, std::move(callback)); }

 private:
  void Place(Vec2 at) { object->SetPosition({at.x, at.y, 0}); }
  void Move(Vec2 to, Action callback);
};

class PageViewManger : public ScenePart<PageViewManger> {
 public:
  Ref<Image> _renderer;
  Task Setup();  // the picture of the present sentence; none when it cannot be read
};

class ClipManager : public ScenePart<ClipManager> {
 public:
  Ref<AudioSource> player;  // also of the answers to the child
  Ref<Button> button;       // says the sentence again
  Ref<Armature> _animation;
  int animation_count = 2;  // the name of its talking
  Ref<Text> context;

  void LoadClips();
  void Present();  // the present sentence comes and is said; then the microphone listens
  void Touch();
  Task Say();

 private:
  Task LoadClip(size_t index);
  Task InitClip();

  std::vector<std::optional<Asset<Clip>>> attribute;  // by sentence, once its file has answered
};

// A marker for each sentence: done, current or to come.
class ToolBarProcessManager : public ScenePart<ToolBarProcessManager> {
 public:
  std::vector<Ref<Object>> obj;  // each with the children "done" and "current"
  void Show(int sentences);      // no bar for fewer than three, or more than it has room for
  void Next();

 private:
  void ShowCurrent();
  size_t current_item_id = 0;
};

}  // namespace sprout::FollowTalk
