#pragma once
// Tells parents that the disk is full, and opens the page on which they can delete downloads.
#include "engine/core/Event.h"

namespace sprout {

// Asks parents whether they want to delete downloads now, because the disk is full. `declineCaption` is the
// caption of the button for "no".
void AskToFreeStorage(Action agreed, Action declined, const char* declineCaption);
// Opens the page with the downloads of all sub-apps. Parents have to pass the parental gate first. `closed`
// runs when the page is closed, and also if the gate wasn't passed.
void OpenStorage(Action closed = {});

// Asks parents to free storage. Call it when a file could not be written because the disk is full. In each
// scene the question appears once, until parents have answered.
void TellDiskIsFull();

}  // namespace sprout
