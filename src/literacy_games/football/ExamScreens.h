#pragma once
// Shared by the screens of the character test, and the way in from the literacy home.
#include "engine/ui/Image.h"

namespace sprout {

// Suggests a test of the last five characters; `closed` runs when it is declined.
void SuggestExam(Object* parent, Action closed);

void ShowExamWord(Image* image, const std::string& word);
// For so long; asking again meanwhile does not prolong it.
void ShowExamNotice(Object* notice, float seconds);
bool ExamNeedsParent();  // to decline or leave a suggested test
void AskParentToSkipExam(Action agreed);

}  // namespace sprout
