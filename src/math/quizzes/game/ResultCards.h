#pragma once
// The cards that show the child's answers on the result pages. Each kind of question has its own.
#include "engine/draw/SpriteView.h"
#include "engine/text/Text.h"
#include "engine/ui/Image.h"
#include "math/quizzes/game/QuestionData.h"

namespace sprout::MathTest {

class StaticImageList : public SceneSingleton<StaticImageList> {
 public:
  enum Mark { Right, Wrong, Selected };
  std::vector<Asset<Picture>> images;  // the pictures of the marks, by Mark
};

class TitleContentSerialized : public Component {
 public:
  Ref<Text> userName, userScore;
  void UpdateUserName(std::string value) { userName->text = std::move(value); }
  void UpdateUserScore(std::string value) { userScore->text = std::move(value); }
};

// The card of a single-choice question. Positions count from 0, in the following classes, too.
class _3squareContentSerialized : public Component {
 public:
  Ref<Text> number, describe;
  Ref<Image> mark1, mark2, mark3, mark4, icon1, icon2, icon3;
  void UpdateMark(int value, bool right);
  void UpdateIcon(int value);  // shows the pictures of question `value`, if it has exactly three
  void UpdateNumber(std::string value) { number->text = std::move(value); }
  void UpdateDescribe(std::string value) { describe->text = std::move(value); }
};

// Shows the wrong choice on the review page, either as its picture or as a mark, which is a child of `wrong`.
class _2or3setPicture : public Component {
 public:
  Ref<SpriteView> wrong;
  void UpdateSprite(Asset<Picture> sprite) { wrong->picture = std::move(sprite); }
  void UpdateMark(int value);
};

class _multiselectSerialized : public Component {
 public:
  Ref<Image> select1, select2, select3, select4, select5, select6, select7, select8, mark;
  void UpdateSelect(int value, bool right);
  void UpdateMark(bool right);
};

// The card of a question with lines. The object's fourth child has a child for each source, which contains a
// line "line_N" to each target.
class _lineContentSerialized : public Component {
 public:
  Ref<Image> mark1, mark2, mark3, mark4, mark5;
  void UpdateMark(int value, bool right);
  void UpdateLine(int value, int to);
};

class _dragContentSerialized : public Component {
 public:
  // for each slot, the picture of a left piece and that of a right piece
  std::vector<Ref<Image>> item1, item2, item3, item4, item5, item6;
  Ref<Image> mark1, mark2;
  // `value` is the side on which the piece belongs: 1 left, 2 right; `item` is its slot, from 1
  void UpdateItem(int value, int item);
  void UpdateMark(bool right);
};

}  // namespace sprout::MathTest
