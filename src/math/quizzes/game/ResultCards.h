#pragma once
// The cards that show the child's answers on a quiz's result page and review page. There is a class for each
// kind of question.
#include "engine/draw/SpriteView.h"
#include "engine/text/Text.h"
#include "engine/ui/Image.h"
#include "math/quizzes/game/QuestionData.h"

namespace sprout::MathTest {

class StaticImageList : public SceneSingleton<StaticImageList> {
 public:
  enum Mark { Right, Wrong, Selected };
  // The pictures for the values of `Mark`, in the same order.
  std::vector<Asset<Picture>> images;
};

class TitleContentSerialized : public Component {
 public:
  Ref<Text> userName, userScore;
  void UpdateUserName(std::string value) { userName->text = std::move(value); }
  void UpdateUserScore(std::string value) { userScore->text = std::move(value); }
};

// The result card of a single-choice question. Positions of pictures count from 0, also in the classes below.
class _3squareContentSerialized : public Component {
 public:
  Ref<Text> number, describe;
  Ref<Image> mark1, mark2, mark3, mark4, icon1, icon2, icon3;
  void UpdateMark(int value, bool right);
  // Shows the pictures of question number `value`. The card has places for exactly three pictures; if the
  // question has more or fewer, nothing changes.
  void UpdateIcon(int value);
  void UpdateNumber(std::string value) { number->text = std::move(value); }
  void UpdateDescribe(std::string value) { describe->text = std::move(value); }
};

// Shows on the review page which wrong picture the child has chosen: either the picture itself, or a mark at
// its position. The marks are children of `wrong`.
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

// The result card of a question in which the child connects pictures on the left with pictures on the right.
// Below the fourth child of the card's object, there is an object for each picture on the left. Its children
// "line_1", "line_2" and so on are the lines to the pictures on the right.
class _lineContentSerialized : public Component {
 public:
  Ref<Image> mark1, mark2, mark3, mark4, mark5;
  void UpdateMark(int value, bool right);
  void UpdateLine(int value, int to);
};

class _dragContentSerialized : public Component {
 public:
  // The result card of a question in which the child sorts pictures into a left and a right area with three
  // places each. For each place there is a list with two pictures: the first is shown if the child has put a
  // picture there that belongs on the left, the second if it belongs on the right.
  std::vector<Ref<Image>> item1, item2, item3, item4, item5, item6;
  Ref<Image> mark1, mark2;
  // Shows which picture the child has put at place number `item`, from 1. `value` says where this picture
  // belongs: 1 left, 2 right.
  void UpdateItem(int value, int item);
  void UpdateMark(bool right);
};

}  // namespace sprout::MathTest
