#pragma once
// Functions that the screens of the character test share, and its entry from the literacy home screen.
#include "engine/ui/Image.h"

namespace sprout {

// Offers a test of the last five characters. `closed` runs if the child declines.
void SuggestExam(Object* parent, Action closed);

void ShowExamWord(Image* image, const std::string& word);
// Shows a notice for some seconds. Calls while it is visible are ignored.
void ShowExamNotice(Object* notice, float seconds);
bool ExamNeedsParent();  // whether a parent must confirm before a suggested test is declined or left
void AskParentToSkipExam(Action agreed);

}  // namespace sprout
