// The scene "TextureScene". It packs and scales pictures, replaces a picture in a skeleton animation, and
// has two sprite buttons, one for a right and one for a wrong answer.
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
  Ref<Object> right, wrong;  // the button for the right answer replaces the picture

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
