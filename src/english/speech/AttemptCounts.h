#pragma once
// How often each sentence was scored today. The counts are stored by the back end, and also in a file on the
// device for each learner and day.
#include <span>
#include <string>
#include <vector>

#include "engine/core/Object.h"
#include "english/assessments/game/EvaluationCounts.h"

namespace sprout::FollowTalk {

struct DataPath {
  static constexpr const char* _directory = "FollowTalk/";  // not an asset
};

// Loads the counts of the learner `id` for all lessons. `callback` isn't called if `sender` was destroyed in
// the meantime.
void DataGetter(int id, EvaluationCountSet::ListCallback callback, Component* sender);

namespace DataUpload {
// Sends the counts for the lesson `scene_id`; `arr` has one count for each sentence, in their order.
void ISync(int id, int scene_id, std::span<const int> arr, EvaluationCountSet::Callback callback);
}  // namespace DataUpload

class DataCreator {
 public:
  // Opens today's file with the counts in the folder `folderName`, which must end with "/". Deletes the files
  // of earlier days.
  explicit DataCreator(const std::string& folderName);
  // Merges the server's counts with those in the file. Keeps the larger count of each sentence, and saves the
  // file.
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
