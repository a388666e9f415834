#pragma once
// The places of a question that take answers. Most show a picture, their child "BG", which moves and says its
// word when it is tapped.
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
  void Play(int offset, int times = -1);  // the animation so far behind the idle one

  SubQuestionInformation m_SubQuestionInformation;
  Ref<SpriteView> m_BG;  // none: it has no picture of its own

 private:
  void LoadAnimation();
  void SubAnimationEvent(const std::string& completed);

  Ref<Armature> m_Animation;
  Asset<Clip> m_SubAudioClip;
  bool m_isAnimationing = false;
};

// A sub-question with a blank, its child "Line", on which cards stand at the height of "LineLocation".
class SubQuestionWithLine : public SubQuestion {
 public:
  Box LineBounds() const;
  Vec2 LocationPoint() const { return object->Child("LineLocation")->Position(); }
};

// Takes one of its own options.
class SubQuestion_Choice : public SubQuestionWithLine {
 public:
  void OpenLayout(bool isOnly);
  void SetWord(Word_Choice* word);  // another one goes home
  void RemoveWord(const Word_Choice* word);
  Word_Choice* UsingWord() const { return m_UsingWord; }

 private:
  Ref<Word_Choice> m_UsingWord;
};
class SubQuestion_DoubleChoice : public SubQuestion_Choice {};

// Takes any cards, from left to right.
class SubQuestion_Supplement : public SubQuestionWithLine {
 public:
  void OpenLayout(int subLength);  // of the line and its preset cards, by the number of lines
  void AddWord(Word* word);

  std::vector<Ref<Word>> WordList;
};

// A box.
class SubQuestion_Classify : public SubQuestion {
 public:
  void InitSubQuestionInformation(const SubQuestionInformation& subInfo) override;
  void Light(bool on);
  void RestSubQuestion() { Light(false); }
  Box Bounds() const;
  Vec2 GetOrderPoint() const;  // a random one, away from its cards

  std::vector<Ref<Word>> m_SettedWordList;

 private:
  DESCRIBED;
  void LoadImage();

  Ref<SpriteView> m_BGSprite, m_WordClassSprite;
  Vec2 room;  // around its place, for the middles of cards
};

class SubQuestion_Link : public SubQuestion {
 public:
  void OnTouchBegan();
  void OnTouchEnded();
};

}  // namespace sprout
