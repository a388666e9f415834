#pragma once
// How often each sentence was scored today. The back end keeps the counts; for each learner and day, a file
// on the device has a copy.
#include <span>
#include <string>
#include <vector>

#include "engine/core/Object.h"
#include "english/assessments/game/EvaluationCounts.h"

namespace sprout::FollowTalk {

struct DataPath {
  static constexpr const char* _directory = "FollowTalk/";  // not an asset
};

// Loads the counts of the learner `id` for all lessons. If `sender` no longer exists, the callback is not
// called.
void DataGetter(int id, EvaluationCountSet::ListCallback callback, Component* sender);

namespace DataUpload {
// Sends the counts of one lesson, in the order of its sentences.
void ISync(int id, int scene_id, std::span<const int> arr, EvaluationCountSet::Callback callback);
}  // namespace DataUpload

class DataCreator {
 public:
  // `folderName` ends with "/"; files of earlier days are deleted
  explicit DataCreator(const std::string& folderName);
  // Merges the server's counts with those in the file, keeps the larger ones, and saves the file.
  void InitNameList(std::vector<EvaluationCountList> server);
  const std::vector<EvaluationCountList>& BindData() const { return progressList; }

  const int UserId;
  const std::string configPath;

 private:
  void SaveConfig() const;
  static void DeleteCacheFile(const std::string& folderName);
  static void DeleteFile(const std::string& path);  // deletes a file, or a folder with its contents
  std::vector<EvaluationCountList> progressList;
};

}  // namespace sprout::FollowTalk
