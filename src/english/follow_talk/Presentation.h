#pragma once
// Presents the sentences of follow-talk: a panel with picture and text slides in, and a mascot reads the
// sentence out.
#include "engine/core/ScenePart.h"
#include "engine/skeleton/Armature.h"
#include "engine/sound/AudioSource.h"
#include "engine/text/Text.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"

namespace sprout::FollowTalk {

// Moves the panel. Positions are in world coordinates.
class PanelManager : public ScenePart<PanelManager> {
 public:
  Vec2 left, right, top, bottom, center;
  float speed = 1;  // the panel's speed, in units per second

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

  Action callback;  // called when the latest move has ended
};

class PageViewManger : public ScenePart<PageViewManger> {
 public:
  Ref<Image> _renderer;
  Task Setup();  // shows the current sentence's picture, or none if it can't be read
};

class ClipManager : public ScenePart<ClipManager> {
 public:
  Ref<AudioSource> player;  // also plays the comments on the child's answers
  Ref<Button> button;       // repeats the sentence when it is tapped
  Ref<Armature> _animation;
  int animation_count = 2;  // the name of the mascot's talking animation
  Ref<Text> context;

  void Begin();  // presents the first sentence
  void Next();
  void InitPlayer(const std::function<void(ClipManager*)>& callback) { callback(this); }
  void Touch();
  Task Say();

 private:
  struct MyAttribute {
    Asset<Clip> clip;
    bool hasAnswered = false;  // the file was read, even if it contains no sound
  };
  Task LoadClip(size_t index, std::string path);
  void Present();  // shows and reads out the current sentence, then activates the microphone
  Task InitClip();

  std::vector<MyAttribute> attribute;  // the sound of each sentence
};

}  // namespace sprout::FollowTalk
