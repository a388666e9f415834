#pragma once
// The parts of a test question that take answers. Most of them show a picture, their child object "BG".
// When it is tapped, it moves and says its word.
#include "pinyin/papers/widgets/Word.h"

namespace sprout {

class SubQuestion : public Component {
 public:
  virtual void InitSubQuestionInformation(const SubQuestionInformation& subInfo);
  int SubQuestionIndex() const { return m_SubQuestionInformation.subQuestionIndex; }
  bool IsPicture(const Object* hit) const;
  void OnAnimationClick();
  void PlaySubAudio() const;

 protected:
  DESCRIBED;
  void Play(int offset, int times = -1);  // plays the animation that is `offset` places after the idle one

  SubQuestionInformation m_SubQuestionInformation;
  Ref<SpriteView> m_BG;  // null if the sub-question has no picture of its own

 private:
  void LoadAnimation();
  void SubAnimationEvent(const std::string& completed);

  Ref<Armature> m_Animation;
  Asset<Clip> m_SubAudioClip;
  bool m_isAnimationing = false;
};

// A sub-question with a blank, its child object "Line". Cards are placed on it at the height of
// "LineLocation".
class SubQuestionWithLine : public SubQuestion {
 public:
  Box LineBounds() const;
  Vec2 LocationPoint() const { return object->Child("LineLocation")->Position(); }
};

// A blank that takes only one of its own options.
class SubQuestion_Choice : public SubQuestionWithLine {
 public:
  void OpenLayout(bool isOnly);
  void SetWord(Word_Choice* word);  // puts the card onto the blank; the card that was there moves back
  void RemoveWord(const Word_Choice* word);
  Word_Choice* UsingWord() const { return m_UsingWord; }

 private:
  Ref<Word_Choice> m_UsingWord;
};
class SubQuestion_DoubleChoice : public SubQuestion_Choice {};

// A line that takes any number of cards, ordered from left to right.
class SubQuestion_Supplement : public SubQuestionWithLine {
 public:
  void OpenLayout(int subLength);  // places the line and its preset cards; `subLength` is the number of lines
  void AddWord(Word* word);

  std::vector<Ref<Word>> WordList;
};

// A box into which the child sorts cards.
class SubQuestion_Classify : public SubQuestion {
 public:
  void InitSubQuestionInformation(const SubQuestionInformation& subInfo) override;
  void Light(bool on);
  void RestSubQuestion() { Light(false); }
  Box Bounds() const;
  Vec2 GetOrderPoint() const;  // a random position for a card, away from the other cards in the box

  std::vector<Ref<Word>> m_SettedWordList;

 private:
  DESCRIBED;
  void LoadImage();

  Ref<SpriteView> m_BGSprite, m_WordClassSprite;
  Vec2 room;  // the area around the box's position where the centres of cards may lie
};

class SubQuestion_Link : public SubQuestion {
 public:
  void OnTouchBegan();
  void OnTouchEnded();
};

}  // namespace sprout
