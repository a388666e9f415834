#include "startup/partners/CommonLoginOpenManager.h"

#include "accounts/ExpiredLogin.h"
#include "navigation/SubAppEntry.h"

namespace sprout::CommonLoginOpenManager {

void Open(std::string_view action) {
  static const std::map<std::string_view, AppType> apps{{"openchinese", AppType::Chinese},
                                                        {"opensepll", AppType::Spell},
                                                        {"openmath", AppType::Math},
                                                        {"openenglish", AppType::English},
                                                        {"openknow", AppType::Knowledge}};
  const auto found = apps.find(action);
  if (found == apps.end()) return GoLoginScene();
  EnterSubApp(found->second, {.failed = [](const std::string&) { GoLoginScene(); }});
}

}  // namespace sprout::CommonLoginOpenManager
