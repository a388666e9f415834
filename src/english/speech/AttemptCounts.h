#pragma once
// How often the scorer has heard each sentence today. The back end counts; a file for each day and learner
// mirrors it.
#include <span>
#include <string>
#include <vector>

#include "engine/core/Object.h"
#include "english/assessments/game/EvaluationCounts.h"

namespace sprout::FollowTalk {

struct DataPath {
  static constexpr const char* _directory = "FollowTalk/";  // not an asset
};

// Fetches the counts of the learner `id`, for all lessons. No answer comes once `sender` is gone.
void DataGetter(int id, EvaluationCountSet::ListCallback callback, Component* sender);

namespace DataUpload {
// Sends a lesson's counts, by sentence.
void ISync(int id, int scene_id, std::span<const int> arr, EvaluationCountSet::Callback callback);
}  // namespace DataUpload

class DataCreator {
 public:
  explicit DataCreator(const std::string& folderName);  // ends with "/"; earlier days' files are deleted
  // Joins the server's rows with the file's, of two counts the larger, and saves them.
  void InitNameList(std::vector<EvaluationCountList> server);
  const std::vector<EvaluationCountList>& BindData() const { return progressList; }

  const int UserId;
  const std::string configPath;

 private:
  void SaveConfig() const;
  static void DeleteCacheFile(const std::string& folderName);
  static void DeleteFile(const std::string& path);  // or a folder with all it holds
  std::vector<EvaluationCountList> progressList;
};

}  // namespace sprout::FollowTalk
