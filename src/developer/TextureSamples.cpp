// The scene "TextureScene", in which developers can try functions for pictures. It packs several pictures
// into one, scales pictures, and replaces a picture in a skeleton animation. It also has two buttons made of
// sprites, one for a right and one for a wrong answer.
#include "engine/core/Type.h"
#include "writing/painting/DragonBonesUtil.h"
#include "writing/painting/NSButton.h"
#include "writing/painting/Texture2DDrawUtil.h"

namespace sprout {

class TextureSamples : public Component {
 public:
  std::vector<Asset<Picture>> pictures;
  Ref<SpriteView> packed, scaled;
  Ref<GenerateDragonBones> figure;
  // The button for the right answer also replaces the picture in the skeleton animation.
  Ref<Object> right, wrong;

  void Start() override {
    packed->picture = Texture2DDrawUtil::PackAtlas(pictures, 12, "packed.png");
    scaled->picture = Texture2DDrawUtil::ScaleTexture(*pictures.at(0), 240, 100);
    rightButton.emplace("right", NSButton::Status::True);
    rightButton->LinkToSceneObject(right, NSButton::Collider2DType::circle);
    rightButton->AddClickDownEvent([this] { Paste(); });
    wrongButton.emplace("wrong", NSButton::Status::False);
    wrongButton->LinkToSceneObject(wrong, NSButton::Collider2DType::polygon);
  }

 private:
  void Paste() {
    auto picture = Texture2DDrawUtil::ScaleTexture(*pictures.at(pasted++ % pictures.size()), 312, 312);
    if (!DragonBonesUtil::ReplaceSlot(*figure, *picture, figure->object->Child("hand")))
      LogError("the figure has no hand");
  }

  std::optional<NSButton> rightButton, wrongButton;
  size_t pasted = 0;
};
DESCRIBE(TextureSamples, Field(pictures), Field(packed), Field(scaled), Field(figure), Field(right),
         Field(wrong));

}  // namespace sprout
