#pragma once
// The packages of an English module that stands beside the lessons: assessments, songs, word shooting.
#include "resources/lists/EnglishLevelResService.h"

namespace sprout {

using EnglishChangeTime = int64_t EnglishCacheTimeInfo::*;

class ModulePackages : public EnglishResService<EnglishModuleResInfo> {
 public:
  using Request = void (*)(ListCallback<EnglishModuleResInfo>);
  ModulePackages(std::string_view moduleName, EnglishChangeTime changeTime, Request request);

  void UpdateList(std::vector<EnglishModuleResInfo> list);
  bool IsEmpty() { return GetList().empty(); }
  bool MustFetch();                                      // the server has a newer list, or there is none here
  void Fetch(std::function<void(bool isOk)> then = {});  // and merges it; a failure changes nothing
  void Forget(int itemId);                               // it is damaged: the next tap fetches it again

 private:
  const EnglishChangeTime changeTime;
  const Request request;
};

// Tells why a queue of package steps has quit; nothing for an empty message.
void ShowQueueFailure(const std::string& message);

}  // namespace sprout
