#pragma once
// Functions that the readers of page books and of text books share.
#include "engine/core/Object.h"
#include "engine/core/Result.h"
#include "engine/sound/Clip.h"

namespace sprout::ReaderParts {

bool IsAutoPageOn();
void StoreAutoPage(bool isOn);
// Shows or hides the question "leave the book?" of the scene's "CanvasBack". The book is paused meanwhile.
void ShowBackPanel(bool value);
void GoToShelf();
// `panel` is an instance of the template Books/EndPanel.
void ShowEndPanel(Object* panel, Object* figure, Asset<Clip> sound);
// Shows the error and returns to the shelf. Deletes the book, unless the error is a full disk.
void GiveUp(int bookId, const Error& error);

}  // namespace sprout::ReaderParts
