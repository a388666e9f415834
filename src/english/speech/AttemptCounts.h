#pragma once
// How often the scorer has heard each sentence today. The back end counts; a file for each day and learner
// mirrors it.
#include <string>
#include <vector>

#include "english/assessments/game/EvaluationCounts.h"

namespace sprout {

class DataCreator {
 public:
  explicit DataCreator(const std::string& folderName);  // ends with "/"; earlier days' files are deleted
  // Joins the server's rows with the file's, of two counts the larger, and saves them.
  void InitNameList(std::vector<EvaluationCountList> server);
  const std::vector<EvaluationCountList>& BindData() const { return progressList; }

  const std::string configPath;

 private:
  void SaveConfig() const;
  static void DeleteCacheFile(const std::string& folder);
  std::vector<EvaluationCountList> progressList;
};

}  // namespace sprout
