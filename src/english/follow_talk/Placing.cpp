// Two components that adjust the size or position of objects in the speaking exercise.
#include "engine/draw/Camera.h"
#include "engine/draw/Canvas.h"

namespace sprout {
namespace FollowTalk {

// Enlarges its object on old tablets whose screen has 1024 x 768 pixels.
class UIFixed : public Component {
 public:
  static constexpr float _1024X768 = 1.3f;
  void Awake() override {
    if (Ref(Camera::Main())->PixelSize() == Vec2{1024, 768}) object->SetLocalScale(_1024X768);
  }
};

// Keeps an element of the user interface at the position of an object in the scene.
class UIFollowed : public Component {
 public:
  Ref<Object> target, UI;
  // the distance between the element and the scene's object, in world units; it is subtracted from the
  // object's position
  Vec2 offset;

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
