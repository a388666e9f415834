#pragma once
// Functions that both readers for Chinese picture books share.
#include "engine/core/Object.h"
#include "engine/core/Result.h"
#include "engine/sound/Clip.h"
#include "ui/Standstill.h"

namespace sprout::ReaderParts {

bool IsAutoPageOn();
void StoreAutoPage(bool isOn);
// Shows or hides the question whether to leave the book, which is in the scene's object "CanvasBack".
// `standstill` pauses the book while the question is visible.
void ShowBackPanel(bool value, std::optional<Standstill>& standstill);
void GoToShelf();
// Shows the panel at the end of a book. `panel` must be created from the template Books/EndPanel.
void ShowEndPanel(Object* panel, Object* figure, Asset<Clip> sound);
// Shows an error and returns to the shelf. Also deletes the book, so that it is downloaded again, unless the
// error is a full disk.
void GiveUp(int bookId, const Error& error);

}  // namespace sprout::ReaderParts
