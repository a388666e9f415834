#pragma once
// Begins a tracing scene of the new design: the letter appears, its sound is spoken, and the child is asked
// to write it. The component also holds the scene's voices, and knows which points lie on the letter.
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
  Ref<Object> m_LetterObject;  // shows the letter's picture, which is opaque only where the letter is
  Asset<Template> m_WriteFinishAnimationTemplate;
  Asset<Clip> m_GoodJobClip, m_ScreenWriteClip, m_UrgeOnToneClip, m_WrongToneClip, m_WriteAgainClip;

  // Whether the letter covers the point, or one of the points one world unit above, below, left and right of
  // it.
  bool CheckPlayerTouch(Vec2 worldPosition) const;
  bool PointTouchCheck(Vec2 worldPosition) const;
  // Converts a position in the world to a pixel of the letter's picture. Returns false if the position is
  // outside the picture.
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
