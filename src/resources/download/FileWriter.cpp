#include "resources/download/FileWriter.h"

#include "engine/core/Workers.h"
#include "engine/files/Files.h"

namespace sprout {

static constexpr size_t MostWaiting = 32 << 20;

Result<void> FileWriter::Add(std::string_view piece) {
  {
    std::lock_guard guard(lock);
    if (!state) return state;
    waiting += piece;
    if (isBusy && waiting.size() < MostWaiting) return {};
    if (!std::exchange(isBusy, true)) {
      RunOnWorker([self = shared_from_this()] { (void)self->Finish(); });
      return {};
    }
  }
  return Finish();
}

Result<void> FileWriter::Finish() {
  std::lock_guard order(writing);
  while (true) {
    std::string next;
    {
      std::lock_guard guard(lock);
      next.swap(waiting);
      if (next.empty() || !state) {
        isBusy = false;
        return state;
      }
    }
    if (auto written = AppendFile(path, next); !written) {
      std::lock_guard guard(lock);
      state = written;
    }
  }
}

}  // namespace sprout
