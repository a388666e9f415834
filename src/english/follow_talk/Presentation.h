#pragma once
// How follow-talk shows a sentence: its panel slides in with picture and text, and the mascot says it.
#include "engine/core/ScenePart.h"
#include "engine/skeleton/Armature.h"
#include "engine/sound/AudioSource.h"
#include "engine/text/Text.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"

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
  void Move(Vec2 to, Action arrived);
  void CallBack();

  Action callback;  // of the latest move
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

  void Begin();  // with the first sentence
  void Next();
  void InitPlayer(const std::function<void(ClipManager*)>& callback) { callback(this); }
  void Touch();
  Task Say();

 private:
  struct MyAttribute {
    Asset<Clip> clip;
    bool hasAnswered = false;  // its file, even if it holds no clip
  };
  Task LoadClip(size_t index, std::string path);
  void Present();  // the present sentence comes and is said; then the microphone listens
  Task InitClip();

  std::vector<MyAttribute> attribute;  // by sentence
};

}  // namespace sprout::FollowTalk
