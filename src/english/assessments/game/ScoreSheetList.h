#pragma once
// The list on the score sheet of an assessment, and its rows.
#include "engine/text/Text.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "ui/lists/PooledGrid.h"

namespace sprout {

struct SelectionLabelData {
  int number = 0;
  std::string context;
  bool isRight = false;
  int score = 0;
};

// A row of the score sheet, with a number, a text and an icon. The score sheet chooses the icon.
class SelectionLabel : public Component {
 public:
  Ref<Text> number, context;
  Ref<Image> Iron;
  Ref<Button> refresh;
  SelectionLabelData data;

  void InitDataWithRightOrWrong(int rowNumber, const std::string& text, bool isRight,
                                const std::function<void(bool, SelectionLabel&)>& loadImage);
  void InitDataWithScore(int rowNumber, const std::string& text, int score,
                         const std::function<void(int, SelectionLabel&)>& loadImage);
  void InitStaticData(int rowNumber, const std::string& text);
};

class AssessmentUIVertical : public UIVertical {
 public:
  // Fills the list. When the child taps a row, `callback_method` receives the row's index in the whole list.
  // Its first argument is always "2" and has no meaning.
  void InitList(int count, Callback callback_method, UpdateListItemEvent updateItem);
};

}  // namespace sprout
