#pragma once
// Opens a new-version scene: the letter appears and is spoken, then the child is asked to write it. The
// component also holds the scene's voices and knows where the letter is.
#include "engine/draw/SpriteView.h"
#include "engine/scene/Template.h"
#include "engine/skeleton/Armature.h"
#include "engine/sound/Clip.h"

namespace sprout {

class GameController;

class WriteControlBehaviour : public Component {
 public:
  Ref<Armature> letterArmature;
  Ref<GameController> gameController;
  Ref<Object> m_LetterObject;  // shows the letter's picture, which is opaque inside the letter
  Asset<Template> m_WriteFinishAnimationTemplate;
  Asset<Clip> m_GoodJobClip, m_ScreenWriteClip, m_UrgeOnToneClip, m_WrongToneClip, m_WriteAgainClip;

  // Whether the point lies on the letter, or one unit above, below, left or right of it.
  bool CheckPlayerTouch(Vec2 worldPosition) const;
  bool PointTouchCheck(Vec2 worldPosition) const;
  // converts a world position to a pixel of the picture; false if it lies outside
  bool TransPoint(Vec2 worldPosition, Area& pixelPosition) const;
  void Start() override;

 private:
  void begin();
  void InitTexture2D();
  void animationLetterEventHandler(const std::string& animation);
  Task Introduce();

  Ref<SpriteView> letterSpriteRenderer;
  Asset<Picture> LetterTexture2D;
};

}  // namespace sprout
