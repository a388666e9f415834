#pragma once
// The cards that show what a child has answered, one kind for each kind of question.
#include "engine/draw/SpriteView.h"
#include "engine/text/Text.h"
#include "engine/ui/Image.h"
#include "math/tests/game/QuestionData.h"

namespace sprout::MathTest {

class StaticImageList : public SceneSingleton<StaticImageList> {
 public:
  enum Mark { Right, Wrong, Selected };
  std::vector<Asset<Picture>> images;  // by Mark
};

class TitleContentSerialized : public Component {
 public:
  Ref<Text> userName, userScore;
  void UpdateUserName(std::string value) { userName->text = std::move(value); }
  void UpdateUserScore(std::string value) { userScore->text = std::move(value); }
};

// A single choice. Positions count from 0, here and below.
class _3squareContentSerialized : public Component {
 public:
  Ref<Text> number, describe;
  Ref<Image> mark1, mark2, mark3, mark4, icon1, icon2, icon3;
  void UpdateMark(int value, bool right);
  void UpdateIcon(int value);  // shows the pictures of that question, if it has three
  void UpdateNumber(std::string value) { number->text = std::move(value); }
  void UpdateDescribe(std::string value) { describe->text = std::move(value); }
};

// The wrong choice on the review page: as its picture, or as a mark among the children of `wrong`.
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

// Child 3 of the object has one child for each source, with a line "line_N" to each target.
class _lineContentSerialized : public Component {
 public:
  Ref<Image> mark1, mark2, mark3, mark4, mark5;
  void UpdateMark(int value, bool right);
  void UpdateLine(int value, int to);
};

class _dragContentSerialized : public Component {
 public:
  std::vector<Ref<Image>> item1, item2, item3, item4, item5, item6;  // a left piece and a right one
  Ref<Image> mark1, mark2;
  void UpdateItem(int value, int item);  // the side to which the piece belongs, and its slot; both from 1
  void UpdateMark(bool right);
};

}  // namespace sprout::MathTest
