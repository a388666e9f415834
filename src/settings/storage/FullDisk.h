#pragma once
// What parents hear when the disk is full, and their way to the page that frees storage.
#include "engine/core/Event.h"

namespace sprout {

// Asks whether parents want to free storage now. The caption is that of the other answer.
void AskToFreeStorage(Action agreed, Action declined, const char* declineCaption);
// The page with the downloads of all sub-apps, behind the parental gate. `closed` runs in any case.
void OpenStorage(Action closed = {});

// After files could not be written: asks in each new scene once more, until somebody has answered.
void TellDiskIsFull();

}  // namespace sprout
