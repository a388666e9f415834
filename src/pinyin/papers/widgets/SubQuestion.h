#pragma once
// The parts of a test question to which the child gives answers, such as blanks and boxes. Most of them show
// a picture, the child object "BG". When the picture is tapped, it moves and its word is spoken.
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
  // The animations are numbered. Plays the one whose number is `offset` higher than that of the idle
  // animation.
  void Play(int offset, int times = -1);

  SubQuestionInformation m_SubQuestionInformation;
  Ref<SpriteView> m_BG;  // the picture of this part of the question; null if it has none

 private:
  void LoadAnimation();
  void SubAnimationEvent(const std::string& completed);

  Ref<Armature> m_Animation;
  Asset<Clip> m_SubAudioClip;
  bool m_isAnimationing = false;
};

// A part of a question with a blank, the child object "Line". Cards are placed on the blank at the height of
// the child object "LineLocation".
class SubQuestionWithLine : public SubQuestion {
 public:
  Box LineBounds() const;
  Vec2 LocationPoint() const { return object->Child("LineLocation")->Position(); }
};

// A blank that takes one card from its own row of cards.
class SubQuestion_Choice : public SubQuestionWithLine {
 public:
  void OpenLayout(bool isOnly);
  // Puts the card onto the blank; a card that already lies there moves back to its row.
  void SetWord(Word_Choice* word);
  void RemoveWord(const Word_Choice* word);
  Word_Choice* UsingWord() const { return m_UsingWord; }

 private:
  Ref<Word_Choice> m_UsingWord;
};
class SubQuestion_DoubleChoice : public SubQuestion_Choice {};

// A line on which the child can put any number of cards, side by side.
class SubQuestion_Supplement : public SubQuestionWithLine {
 public:
  // Sets up the line with the cards that lie on it from the start; `subLength` is the number of lines in the
  // question.
  void OpenLayout(int subLength);
  void AddWord(Word* word);

  std::vector<Ref<Word>> WordList;
};

// A box into which the child puts cards that belong together.
class SubQuestion_Classify : public SubQuestion {
 public:
  void InitSubQuestionInformation(const SubQuestionInformation& subInfo) override;
  void Light(bool on);
  void RestSubQuestion() { Light(false); }
  Box Bounds() const;
  Vec2 GetOrderPoint() const;  // returns a random position in the box that is far from the other cards

  std::vector<Ref<Word>> m_SettedWordList;

 private:
  DESCRIBED;
  void LoadImage();

  Ref<SpriteView> m_BGSprite, m_WordClassSprite;
  Vec2 room;  // the size of the area, around the middle of the box, where the centres of cards may lie
};

class SubQuestion_Link : public SubQuestion {
 public:
  void OnTouchBegan();
  void OnTouchEnded();
};

}  // namespace sprout
