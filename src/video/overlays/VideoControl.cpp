// A small video that is part of a screen, as in the template "Prefabs/Video/EmbeddedVideo". It shows its
// first frame, and a tap plays or pauses it. The object's second child shows the video, the third is the play
// button.
#include "engine/core/Type.h"
#include "engine/ui/Button.h"
#include "engine/video/Video.h"

namespace sprout {

class VideoControl : public Component {
 public:
  void Awake() override {
    mediaPlayer = Ref(object->Child(1))->Get<Video>();
    mediaPlayer->autoStart = false;
    button = Ref(object->Child(2))->Get<Button>();
    button->click.Add([video = mediaPlayer] { video->IsPlaying() ? video->Pause() : video->Play(); });
  }
  void Update() override {
    if (Object* sign = button->object->Child(0)) sign->SetActive(!mediaPlayer->IsPlaying());
  }

 private:
  Ref<Video> mediaPlayer;
  Ref<Button> button;
};
DESCRIBE(VideoControl);

}  // namespace sprout
