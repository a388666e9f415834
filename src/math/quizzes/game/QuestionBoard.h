#pragma once
// The panel that shows a question: its text, its pictures in one of several layouts, and the frame around the
// chosen picture. The objects for pictures are called "object_N".
#include "engine/draw/SpriteView.h"
#include "engine/text/Text.h"
#include "engine/ui/Image.h"
#include "math/quizzes/game/QuestionData.h"

namespace sprout::MathTest {

struct TextData {
  std::string tips, label;
};

class TextManager : public Component {
 public:
  Ref<Text> tips, label, question;  // `label` shows the question's number and the number of all questions
  Ref<Object> special;
  // panels for questions with a picture in their text; "特殊2" as text shows the second one
  std::vector<Ref<Object>> specials;

  bool CanShow(const std::string& text) const;
  void InitQuestionData(const std::string& text);
  void UpdateLabel(const std::string& text);
  void InitData(const TextData& data);
  void Dispose();
};

// The content of a special panel, whose question has a picture or a second line.
class SpecialItem : public Component {
 public:
  Ref<Image> iron;
  Ref<Text> question_1, question_2;
  Ref<Object> special_obj;  // the card that contains the texts and the picture
  void UpdateData(std::string t1, std::string t2, Asset<Picture> picture);
};

// Shows a question's pictures. Each layout has its own TextureManager.
class TextureManager : public Component {
 public:
  std::vector<Ref<SpriteView>> sprites;

  void UpdateSprite(std::span<const Asset<Picture>> sprite);
  void Touch(Object* o);
  void MultiTouch(Object* o);
  void ResetStatus();
  // the index of the frame's picture for a QuestionType
  static int FixedType(int value) { return value == UpAndDown ? InRow : value; }
};

class SelectionIron : public Component {
 public:
  std::vector<Asset<Picture>> irons;
  Ref<SpriteView> selection;

  void UpdateIron(int index) { selection->picture = irons.at(index); }
  void UpdatePosition(Object* o) { selection->object->SetPosition(o->Position()); }
  void ResetStaus() { selection->picture = Asset<Picture>(); }
};

class TypeLayoutSelection : public Component {
 public:
  // layouts for two pictures, for three pictures, and for pictures one above the other
  std::vector<Ref<Object>> types;
  // layouts for the question types from InRow on; each is used by one question, in order
  std::vector<Ref<Object>> special_types;
  Ref<Object> current;
  int awake_special_count = 0;

  bool Fits(const QuestionField& question, int specialsTaken) const;
  void SelectionLayout(int count);
  void SelectionOtherLayout() { ShowOnly(Special(awake_special_count++)); }
  void SelectionUpAndDownLayout() { ShowOnly(Ordinary(2)); }
  void SetPosition(Vec3 position) { current->SetPosition(position); }
  void RandomPosition();
  void Dispose() { current->SetActive(false); }
  void DisableButton();
  void EnableButton();

 private:
  Object* Ordinary(size_t index) const { return index < types.size() ? types[index].get() : nullptr; }
  Object* Special(size_t index) const {
    return index < special_types.size() ? special_types[index].get() : nullptr;
  }
  void ShowOnly(Object* layout);
};

// Slides the panel out to the left and in again from the right. `sender1` runs while it is out of sight,
// `sender2` when it is back.
class SliderController : public SceneSingleton<SliderController> {
 public:
  void MoveLeft(Action sender1, Action sender2);
  void SetRight(Action sender1, Action sender2);
  void MoveCenter(Action sender);
  void DisableAllButton();
  void EnableAllButton();
};

}  // namespace sprout::MathTest
