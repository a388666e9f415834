#pragma once
// Creates every scene and template for phones and for pads, without running it, and collects the problems.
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

  void CheckBuiltIn();                            // also checks the levels that ship with the application
  void CheckPackages(const std::string& folder);  // checks level packages, which are archives
  int checked = 0, faults = 0;

 private:
  void CheckModule(const std::string& folder, const std::string& name);
  void CheckTemplate(std::string bytes, const std::string& name);
  void CheckScripts(Object& object, const std::string& file);
  void Complain(const std::string& fault);

  std::function<void(const std::string&)> tell;
  // Tells the log's listener, which can't be removed, whether this checker still exists.
  std::shared_ptr<bool> alive = std::make_shared<bool>();
  std::set<std::string> told;
  ScriptDomain* scripts = nullptr;  // the scripts of the level module that is being checked
};

// The names of all scenes ("Scenes/Name") and templates in the built-in folder, as `Create` accepts them.
std::vector<std::string> AllScreens();

}  // namespace sprout
