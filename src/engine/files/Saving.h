#pragma once
// Saves files in the background, in the order of their changes. Whatever one callback or one stretch of a
// task changes, the preferences included, reaches the disk together or not at all, however the application
// ends: a lesson and its coins, or coins that move from one file to another. For the main thread.
#include <functional>
#include <string>

#include "engine/core/Result.h"

namespace sprout::Saving {

struct Content {
  std::function<std::string()> text;               // called by a worker
  std::function<void(const Error& error)> failed;  // the same
  std::string copy = {};                           // a second path that gets the text afterwards
  bool ownerOnly = false;
};

// However often it is asked for in a frame, `take` runs once, and copies what the text is made from.
void Soon(const std::string& path, std::function<Content()> take);
// Runs when all changes until the end of the present callback are written. Whoever tells a server about a
// change waits for this, so that the server never knows of half of them.
void After(std::function<void()> then);
void Finish();                         // returns when nothing is left
void Finish(const std::string& path);  // the same, but only if that file is waiting

// For the preferences, which any thread may change: `ask` runs before each save, and calls `Soon` if needed.
void AskBeforeEach(void (*ask)());

// At the start, before anything is read: completes a save that was broken off.
void Resume();
// After that: a worker deletes the half-written files that earlier runs have left in the data folder.
void RemoveUnfinished();

}  // namespace sprout::Saving
