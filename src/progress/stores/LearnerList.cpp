/*
 * Builds the paths of learners' files, reads their text and moves damaged files aside.
 */
#include "progress/stores/LearnerList.h"

#include "engine/files/Files.h"
#include "engine/files/Saving.h"
#include "platform/PathHelper.h"

namespace sprout {

std::string LearnerFile(AppType app, std::string_view name, std::string_view learnerId) {
  return fmt::format("{}{}_{}.txt", PathHelper::GetConfigPath(app), name, learnerId);
}

// A failed read also gives an empty text, so callers can't tell it from a missing file.
std::string ReadLearnerFile(const std::string& path) { return Saving::Read(path).ValueOr({}); }

void KeepDamagedFile(const std::string& path, const Error& error) {
  LogError("{} cannot be read: {}", path, error.detail);
  if (auto moved = MoveFile(path, path + ".damaged"); !moved) LogError("{}", moved.error().detail);
}

}  // namespace sprout
