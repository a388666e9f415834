#pragma once
// Builds every scene and template without waking it, for phones and for pads, and collects what does not fit.
#include <functional>
#include <memory>
#include <set>
#include <string>

#include "engine/core/Result.h"

namespace sprout {

class Object;
class ScriptDomain;
class Template;

class Checker {
 public:
  explicit Checker(std::function<void(const std::string&)> tell);
  ~Checker();

  void CheckBuiltIn();                            // with the levels that ship with the application
  void CheckPackages(const std::string& folder);  // archives as the server hands them out
  int checked = 0, faults = 0;

 private:
  void CheckModule(const std::string& folder, const std::string& name);
  void CheckTemplate(std::string bytes, const std::string& name);
  void CheckScripts(Object& object, const std::string& file);
  void Complain(const std::string& fault);

  std::function<void(const std::string&)> tell;
  std::shared_ptr<bool> alive = std::make_shared<bool>();  // for the log, which keeps its watchers
  std::set<std::string> told;
  ScriptDomain* scripts = nullptr;  // of the module that is being checked
};

// "Scenes/Name" or the path of a template, as `Create` takes it; for all JSON files that are one.
std::vector<std::string> AllScreens();

}  // namespace sprout
