#pragma once
// The panel at the end of every stage: replay or go on; at the end of a course also home and share. Its
// buttons and the countdown are brought by the states of its animator.
#include "engine/core/Event.h"
#include "engine/core/Object.h"
#include "engine/motion/Animator.h"
#include "engine/sound/Clip.h"

namespace sprout {
class Text;
}

namespace sprout::PicbookV2 {

// The countdown to the next stage. An animation writes its first three fields.
class UpdateText : public Component {
 public:
  bool start = false;
  int time = 0;
  bool isNext = false;
  Ref<Text> text;
  Action callback;  // runs once

  void FixedUpdate() override;
};

class CompletePanel : public Component {
 public:
  Ref<Object> panel, blockCanvas, replay, next, gameset_replay, gameset_home, gameset_next, gameset_collect;
  Ref<Animator> animator;
  Ref<UpdateText> updateText;
  std::vector<Asset<Clip>> gameset;
  Action replayCallback, nextCallback, homeCallback, openCollectPage;

  void Init();
  void InitGameset();
  void Close();
  void Halt(bool on);  // its countdown and buttons, while a dialog is above it

  void OnClickNext();
  void OnClickReplay();
  void OnClickHome();
  void OpenCollect();
  void Start() override;

 private:
  std::array<Object*, 6> Buttons() const;
  void Open(const char* buttonsState, std::initializer_list<int> sounds);
  void Answer(Action action);
};

}  // namespace sprout::PicbookV2
