#pragma once
// Uploads the packages of the literacy levels to the content server, one after another. Their zip files are
// in the folder "Uploads" beside the data folder.
#include <string>
#include <vector>

#include "engine/core/Object.h"
#include "engine/text/Text.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextInput.h"
#include "resources/lists/LevelResService.h"

namespace sprout {

class UploadResBehaviour : public Component {
 public:
  void ClickRecognize() { UploadLevels(LevelResType::Recognize, "Recognize"); }
  void ClickStudy() { UploadLevels(LevelResType::Study, "Study"); }
  void ClickPractise() { UploadLevels(LevelResType::Practise, "Practise"); }
  void ClickWrite() { UploadLevels(LevelResType::Write, "Write"); }
  void ClickExam();
  void ClickUpload();  // uploads one package as a test

 private:
  DESCRIBED;
  struct Package {
    int levelId, packageId;
  };
  struct Range {
    int first = 0, last = 0;
  };
  std::optional<Range> ReadRange();  // shows a message if the range is invalid
  void UploadLevels(LevelResType type, std::string folder);
  void StartUpload(std::vector<Package> packages, std::string folder, std::string kind);
  Task UploadAll(std::vector<Package> packages, std::string folder, std::string kind);
  void UpdateProgress();

  Ref<TextInput> inputBeginLevel, inputEndLevel, inputPlatform;
  Ref<Image> imgProgress;
  Ref<Text> textProgress, textFail;
  std::string moduleType = "res";  // the kind of the last upload, as the server names it
  int totalCount = 0, successCount = 0, failCount = 0;
};

}  // namespace sprout
