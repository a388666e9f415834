#pragma once
// Looks for errors in all scenes and templates. It creates each one with the layout for phones and with that
// for tablets, without running it, and collects the problems.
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

  // Checks all scenes, templates and levels that are installed with the application.
  void CheckBuiltIn();
  void CheckPackages(const std::string& folder);  // checks the downloadable packages of levels in a folder
  int checked = 0, faults = 0;

 private:
  void CheckModule(const std::string& folder, const std::string& name);
  void CheckTemplate(std::string bytes, const std::string& name);
  void CheckScripts(Object& object, const std::string& file);
  void Complain(const std::string& fault);

  std::function<void(const std::string&)> tell;
  // Exists as long as this checker. The function that receives log messages can't be removed from the log, so
  // it uses this to notice that the checker is gone.
  std::shared_ptr<bool> alive = std::make_shared<bool>();
  std::set<std::string> told;
  ScriptDomain* scripts = nullptr;  // the scripts of the level module that is being checked
};

// Returns the names of all scenes (such as "Scenes/Name") and templates that are installed with the
// application. The function `Create` accepts these names.
std::vector<std::string> AllScreens();

}  // namespace sprout
