#pragma once
// A screen for developers that uploads the packages of the literacy levels to the server, one after another.
// The zip files must be in the folder "Uploads", which lies beside the data folder.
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
  void ClickUpload();  // uploads a single package as a test

 private:
  DESCRIBED;
  struct Package {
    int levelId, packageId;
  };
  struct Range {
    int first = 0, last = 0;
  };
  // Reads which levels to upload, from the first to the last. Shows a message if these numbers are invalid.
  std::optional<Range> ReadRange();
  void UploadLevels(LevelResType type, std::string folder);
  void StartUpload(std::vector<Package> packages, std::string folder, std::string kind);
  Task UploadAll(std::vector<Package> packages, std::string folder, std::string kind);
  void UpdateProgress();

  Ref<TextInput> inputBeginLevel, inputEndLevel, inputPlatform;
  Ref<Image> imgProgress;
  Ref<Text> textProgress, textFail;
  // The kind of the packages that were uploaded last, by the server's name for it: "res" for lessons, "test"
  // for test levels.
  std::string moduleType = "res";
  int totalCount = 0, successCount = 0, failCount = 0;
};

}  // namespace sprout
