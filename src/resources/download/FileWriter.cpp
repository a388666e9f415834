/*
 * Collects pieces in `waiting` under `lock` and writes them to the file under `writing`. WriteAll
 * swaps the waiting pieces out and writes them without holding `lock`, so Add doesn't wait for the
 * disk. Code that needs both locks takes `writing` first; the other order could cause a deadlock.
 */
#include "resources/download/FileWriter.h"

#include "engine/core/Workers.h"
#include "engine/files/Files.h"

namespace sprout {

static constexpr size_t Much = 4 << 20;

Result<void> FileWriter::Add(std::string piece) {
  std::lock_guard guard(lock);
  if (!state) return state;
  waiting.size += piece.size();
  waiting.list.push_back(std::move(piece));
  // Starts a worker only if none is busy. WriteAll clears `isBusy` under the same lock under which
  // it finds nothing waiting, so a piece added at that moment isn't left behind.
  if (!std::exchange(isBusy, true)) RunOnWorker([self = shared_from_this()] { (void)self->Finish(); });
  return {};
}

void FileWriter::Truncate() {
  std::lock_guard guard(lock);
  waiting = {.beginAnew = true};
}

void FileWriter::Abandon() {
  std::lock_guard guard(lock);
  isAbandoned = true;
}

bool FileWriter::IsBehind() const {
  std::lock_guard guard(lock);
  return waiting.size >= Much;
}

Result<void> FileWriter::Finish() {
  std::lock_guard order(writing);
  return WriteAll();
}

Result<void> FileWriter::MoveTo(const std::string& target) {
  std::lock_guard order(writing);
  if (auto done = WriteAll(); !done) return done;
  std::lock_guard guard(lock);
  // `lock` stays held during the move, so Abandon either prevents it or returns after it has
  // ended.
  if (isAbandoned) return Error{"stopped", path};
  return MoveFile(path, target);
}

Result<void> FileWriter::WriteAll() {
  while (true) {
    Pieces next;
    {
      std::lock_guard guard(lock);
      std::swap(next, waiting);
      // After a failed write, the pieces just taken are discarded and the same error is returned
      // from then on.
      if (!state || (next.list.empty() && !next.beginAnew)) {
        isBusy = false;
        return state;
      }
    }
    if (auto written = Write(next); !written) {
      std::lock_guard guard(lock);
      state = written;
    }
  }
}

Result<void> FileWriter::Write(const Pieces& pieces) const {
  Result<void> done;
  if (pieces.beginAnew) done = WriteFile(path, {});
  for (const std::string& piece : pieces.list)
    if (done) done = AppendFile(path, piece);
  return done;
}

}  // namespace sprout
