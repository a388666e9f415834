// Two helpers with which follow-talk places things.
#include "engine/draw/Camera.h"
#include "engine/draw/Canvas.h"

namespace sprout {
namespace FollowTalk {

// Larger on the small screen of an old pad.
class UIFixed : public Component {
 public:
  static constexpr float _1024X768 = 1.3f;
  void Awake() override {
    if (Ref(Camera::Main())->PixelSize() == Vec2{1024, 768}) object->SetLocalScale(_1024X768);
  }
};

// Keeps an element of a canvas over an object of the world.
class UIFollowed : public Component {
 public:
  Ref<Object> target, UI;
  Vec2 offset;  // units; it is taken off

  void Start() override { Update(); }
  void Update() override {
    Vec2 place = Vec2(target->Position()) - offset;
    if (!Canvas::Of(*UI)->Root()->GetCamera()) place = Ref(Camera::Main())->WorldToScreen(place);
    if (place != Vec2(UI->Position())) UI->SetPosition({place.x, place.y, 0});
  }
};

}  // namespace FollowTalk

DESCRIBE(FollowTalk::UIFixed);
DESCRIBE(FollowTalk::UIFollowed, Field(target), Field(UI), Field(offset));

}  // namespace sprout
