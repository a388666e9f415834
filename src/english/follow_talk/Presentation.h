#pragma once
// Presents the sentences of the speaking exercise. A panel with a picture and the text slides in, and a
// mascot reads the sentence out.
#include "engine/core/ScenePart.h"
#include "engine/skeleton/Armature.h"
#include "engine/sound/AudioSource.h"
#include "engine/text/Text.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"

namespace sprout::FollowTalk {

// Moves the panel with the sentence. Positions are in world coordinates.
class PanelManager : public ScenePart<PanelManager> {
 public:
  Vec2 left, right, top, bottom, center;
  float speed = 1;  // the speed of the panel with the sentence, in world units per second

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

  Action callback;  // called when the panel with the sentence has arrived
};

class PageViewManger : public ScenePart<PageViewManger> {
 public:
  Ref<Image> _renderer;
  Task Setup();  // shows the picture of the current sentence; if it can't be read, shows none
};

class ClipManager : public ScenePart<ClipManager> {
 public:
  Ref<AudioSource> player;  // plays the sentences, and also the comments on the child's answers
  Ref<Button> button;       // the button that repeats the sentence
  Ref<Armature> _animation;
  // The animation in which the mascot talks; the names of its animations are numbers.
  int animation_count = 2;
  Ref<Text> context;

  void Begin();  // presents the first sentence of the lesson
  void Next();
  void InitPlayer(const std::function<void(ClipManager*)>& callback) { callback(this); }
  void Touch();
  Task Say();

 private:
  struct MyAttribute {
    Asset<Clip> clip;
    bool hasAnswered = false;  // true when the sound file was read, even if it was damaged
  };
  Task LoadClip(size_t index, std::string path);
  void Present();  // shows the current sentence, reads it out, and then lets the child record
  Task InitClip();

  std::vector<MyAttribute> attribute;  // the sounds of the lesson's sentences
};

}  // namespace sprout::FollowTalk
