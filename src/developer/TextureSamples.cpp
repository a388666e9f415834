// Packs and scales pictures, pastes one into a figure, and shows a right and a wrong sprite button; scene
// "TextureScene".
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
  Ref<Object> right, wrong;  // the right one pastes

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
