#pragma once
// Opens a new-version scene: the letter comes in and is said, then the child is asked to write it. It also
// holds the scene's words and knows where the letter is.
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
  Ref<Object> m_LetterObject;  // the letter's picture, opaque inside
  Asset<Template> m_WriteFinishAnimationTemplate;
  Asset<Clip> m_GoodJobClip, m_ScreenWriteClip, m_UrgeOnToneClip, m_WrongToneClip, m_WriteAgainClip;

  // On the letter, or one unit above, below or beside a point of it.
  bool CheckPlayerTouch(Vec2 worldPosition) const;
  bool PointTouchCheck(Vec2 worldPosition) const;
  bool TransPoint(Vec2 worldPosition, Area& pixelPosition) const;  // false outside the picture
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
