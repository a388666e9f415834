/*
 * Fills the rows of a score sheet and reports taps on them. The caller supplies the functions that
 * fill a row and choose its picture, so the list knows nothing about questions.
 */
#include "english/assessments/game/ScoreSheetList.h"

namespace sprout {

void SelectionLabel::InitDataWithRightOrWrong(int rowNumber, const std::string& text, bool isRight,
                                              const std::function<void(bool, SelectionLabel&)>& loadImage) {
  // Replaces the whole record, so a reused row keeps no score from before.
  data = {.number = rowNumber, .context = text, .isRight = isRight};
  InitStaticData(rowNumber, text);
  loadImage(isRight, *this);
}

void SelectionLabel::InitDataWithScore(int rowNumber, const std::string& text, int score,
                                       const std::function<void(int, SelectionLabel&)>& loadImage) {
  data = {.number = rowNumber, .context = text, .score = score};
  InitStaticData(rowNumber, text);
  // Comes last, so that the function finds the label's data and texts already set.
  loadImage(score, *this);
}

void SelectionLabel::InitStaticData(int rowNumber, const std::string& text) {
  number->text = std::to_string(rowNumber);
  context->text = text;
}

void AssessmentUIVertical::InitList(int count, Callback callback_method, UpdateListItemEvent updateItem) {
  itemParent->SetSize(SizeFor(count));
  // The row's name must be its index in digits, because std::stoi throws if it finds no number.
  // The callback gets this index as its second argument.
  Show(count, std::move(updateItem),
       [callback = std::move(callback_method)](Object& row) { callback("2", std::stoi(row.Name())); });
}

DESCRIBE(SelectionLabelData, Field(number), Field(context), Field(isRight), Field(score));
DESCRIBE(SelectionLabel, Field(number), Field(context), Field(Iron), Field(refresh), Field(data));
DESCRIBE(AssessmentUIVertical, Base(PooledGrid));

}  // namespace sprout
