#pragma once
// Saves files in the background, in the order of their changes. All changes of one callback, or of a task
// between two waits, reach the disk together or not at all, even if the application crashes. So a finished
// lesson is never saved without the coins that the child has earned in it. The preferences are included. If a
// file can't be written, for example because the disk is full, it is saved again later. Main thread only.
#include <functional>
#include <string>

#include "engine/core/Result.h"

namespace sprout::Saving {

struct Content {
  std::function<std::string()> text;  // returns the text to write to the file; called by a worker
  std::function<void(const Error& error)> failed;  // called by a worker if the file can't be written
  std::string copy = {};  // the path of a second copy, which is written afterwards; empty: none
  bool ownerOnly = false;
  bool isRetried = true;  // false if a file that can't be written must not be saved again later
};

// Schedules a save of the file at `path`. `take` is called at most once a frame and copies the data from
// which a worker then makes the file's text.
void Soon(const std::string& path, std::function<Content()> take);
// Calls `then` once all changes up to the end of the current callback are written, or could not be written.
// Wait for this before you report a change to a server; else the server could know of a change that the
// device has lost.
void After(std::function<void()> then);
void Finish();                         // waits until all scheduled files are written
void Finish(const std::string& path);  // waits until the file at `path` is written
// Reads a file with all its changes, even if they could not be written yet.
Result<std::string> Read(const std::string& path);
// Deletes a file. Changes to it that could not be written yet are dropped, so that it doesn't come back.
Result<void> Remove(const std::string& path);

// Registers a function that is called before each save and may add more files to it. The preferences need
// this, because any thread may change them.
void AskBeforeEach(void (*ask)());

// Completes an interrupted save. Call it at the start, before anything is read.
void Resume();
// Lets a worker delete half-written files of earlier runs from the data folder. Call it after Resume.
void RemoveUnfinished();

}  // namespace sprout::Saving
