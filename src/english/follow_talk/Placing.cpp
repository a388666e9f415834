// Two components that position objects in follow-talk.
#include "engine/draw/Camera.h"
#include "engine/draw/Canvas.h"

namespace sprout {
namespace FollowTalk {

// Enlarges its object on old pads with 1024 x 768 pixels.
class UIFixed : public Component {
 public:
  static constexpr float _1024X768 = 1.3f;
  void Awake() override {
    if (Ref(Camera::Main())->PixelSize() == Vec2{1024, 768}) object->SetLocalScale(_1024X768);
  }
};

// Keeps a UI element at the position of an object in the scene.
class UIFollowed : public Component {
 public:
  Ref<Object> target, UI;
  Vec2 offset;  // in units; subtracted from the object's position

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
