#pragma once
// The cards of a test question. The question decides where a card goes. The card itself only moves, plays its
// sound, and fits its size to its text.
#include "engine/core/Geometry.h"
#include "engine/core/Object.h"
#include "pinyin/papers/Answer.h"

namespace sprout {

class Armature;
class Text;

class Word : public Component {
 public:
  void InitInformation(const QuestionWordInformation& word);
  virtual void OnTouchBegan();
  virtual void OnTouchEnded();

  // Sets the card's scale, and makes its present position the place to which it returns.
  void Rest(float scale);
  void MoveBack();
  // moves the card smoothly to `orderPoint`, which is in the coordinates of the card's parent
  void MoveWord(Vec2 orderPoint, Action arrived = {});
  Vec2 Size() const { return size * object->LocalScale().x; }
  Box Bounds() const;
  float TextSize() const;
  void SetTextSize(float points);

  QuestionWordInformation info;

 protected:
  DESCRIBED;
  virtual void CameHome() {}
  virtual bool HasArmature() const { return info.animationIndex != -1; }
  virtual bool IdlesAfterRelease() const { return true; }
  Ref<Object> face;  // the card's picture, which the skeleton animation moves
  Ref<SpriteView> m_BGSpriteRenderer;

 private:
  void FitText();
  void LoadAnimation();
  void Raise(int orders);

  Ref<Text> label;
  Vec2 size{1, 1};  // the card's smallest size; a longer text makes it wider
  float margin = 0, widest = 10;

  Ref<Armature> m_Animation;
  Asset<Clip> m_AudioClip;
  Vec2 m_StartPoint;
  float m_DefaultScale = 1;
};

// A card in a question of type Choice, DoubleChoice or Supplement.
class Word_Choice : public Word {
 public:
  bool isPreSetWord() const { return info.positionType == QuestionWordPositionType::Inside; }
};

class Word_Classify : public Word {
  bool HasArmature() const override { return true; }
};

class Word_Link : public Word {
 public:
  void OnTouchBegan() override;
  void OnTouchEnded() override;

 private:
  bool IdlesAfterRelease() const override { return false; }
};

// A card in Sort and Select questions. It is tilted while it lies in its row, and upright on the grid.
class Word_Sort : public Word {
 public:
  void OnTouchBegan() override;
  void Tilt();
  sprout::PointLayer m_PointLayer = PointLayer::None;

 private:
  void CameHome() override { Tilt(); }
  bool IdlesAfterRelease() const override { return false; }
};

}  // namespace sprout
