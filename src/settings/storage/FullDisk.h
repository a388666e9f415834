#pragma once
// Tells parents that the disk is full, and opens the page on which they can free storage.
#include "engine/core/Event.h"

namespace sprout {

// Asks parents whether they want to free storage now. `declineCaption` is the text of the button that
// declines.
void AskToFreeStorage(Action agreed, Action declined, const char* declineCaption);
// Opens the page with the downloads of all sub-apps, after the parental gate. `closed` runs in any case.
void OpenStorage(Action closed = {});

// Call this when a file could not be written. It asks once per scene until the parents answer.
void TellDiskIsFull();

}  // namespace sprout
