#pragma once
// Functions that the screens of the literacy character test share, and the dialog that suggests a test on the
// literacy home screen.
#include "engine/ui/Image.h"

namespace sprout {

// Suggests a test of the five characters that the child learned last. `closed` runs if the child declines.
void SuggestExam(Object* parent, Action closed);

void ShowExamWord(Image* image, const std::string& word);
// Shows a notice for some seconds. Does nothing if the notice is already visible.
void ShowExamNotice(Object* notice, float seconds);
// Whether a parent must agree before the child can decline or leave a suggested test.
bool ExamNeedsParent();
void AskParentToSkipExam(Action agreed);

}  // namespace sprout
