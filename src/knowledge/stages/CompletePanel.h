#pragma once
// The panel at the end of each stage of a knowledge course. The child can repeat the stage or go on. At the
// end of the course it can also go home or share the course. The panel's animations make the buttons appear
// and start the countdown to the next stage.
#include "engine/core/Event.h"
#include "engine/core/Object.h"
#include "engine/motion/Animator.h"
#include "engine/sound/Clip.h"

namespace sprout {
class Text;
}

namespace sprout::PicbookV2 {

// The countdown to the next stage. An animation of the panel sets `start`, `time` and `isNext`.
class UpdateText : public Component {
 public:
  bool start = false;
  int time = 0;
  bool isNext = false;
  Ref<Text> text;
  Action callback;  // called once, when the countdown has ended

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
  // If `on` is true, stops the countdown and the buttons while a dialog covers the panel; otherwise
  // continues.
  void Halt(bool on);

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
