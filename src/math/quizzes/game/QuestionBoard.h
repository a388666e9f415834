#pragma once
// The panel that shows a quiz question: its text, its pictures in one of several layouts, and the frame
// around the chosen picture. The objects that show the pictures are called "object_1", "object_2" and so on.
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
  // `label` shows the question's number and how many questions there are, such as "3/10".
  Ref<Text> tips, label, question;
  Ref<Object> special;
  // Special panels for questions whose text contains a picture. The question text "特殊2" shows the second
  // panel.
  std::vector<Ref<Object>> specials;

  bool CanShow(const std::string& text) const;
  void InitQuestionData(const std::string& text);
  void UpdateLabel(const std::string& text);
  void InitData(const TextData& data);
  void Dispose();
};

// The content of a special panel, for a question with a picture in its text or a second line.
class SpecialItem : public Component {
 public:
  Ref<Image> iron;
  Ref<Text> question_1, question_2;
  Ref<Object> special_obj;  // the card that contains the texts and the picture
  void UpdateData(std::string t1, std::string t2, Asset<Picture> picture);
};

// Shows the pictures of a question. Each layout of pictures has a TextureManager of its own.
class TextureManager : public Component {
 public:
  std::vector<Ref<SpriteView>> sprites;

  void UpdateSprite(std::span<const Asset<Picture>> sprite);
  void Touch(Object* o);
  void MultiTouch(Object* o);
  void ResetStatus();
  // Returns the index of the frame picture for a QuestionType.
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
  // The layouts for questions with two pictures, with three pictures, and with pictures one above the other.
  std::vector<Ref<Object>> types;
  // The layouts for questions whose type is `InRow` or a later one in QuestionType. Each of these questions
  // has a layout of its own, in the order of the questions.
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

// Slides the question panel out to the left, and in again from the right with the next question. `sender1`
// runs while the panel is out of sight, `sender2` when it is back.
class SliderController : public SceneSingleton<SliderController> {
 public:
  void MoveLeft(Action sender1, Action sender2);
  void SetRight(Action sender1, Action sender2);
  void MoveCenter(Action sender);
  void DisableAllButton();
  void EnableAllButton();
};

}  // namespace sprout::MathTest
