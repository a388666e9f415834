#pragma once
// Shared by the readers of page books and of text books.
#include "engine/core/Object.h"
#include "engine/core/Result.h"
#include "engine/sound/Clip.h"

namespace sprout::ReaderParts {

bool IsAutoPageOn();
void StoreAutoPage(bool isOn);
// The question of the scene's "CanvasBack". The book stands still behind it.
void ShowBackPanel(bool value);
void GoToShelf();
// `panel` is a Books/EndPanel.
void ShowEndPanel(Object* panel, Object* figure, Asset<Clip> sound);
// Says why, and goes back to the shelf. The book is discarded, unless only the disk is full.
void GiveUp(int bookId, const Error& error);

}  // namespace sprout::ReaderParts
