// Rows of the developers' menu for the parents' pages. They open without the parental gate. Some show parts
// of these pages to which no button leads.
#include "accounts/AccountClient.h"
#include "developer/MakersMenu.h"
#include "engine/core/World.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "settings/pickers/AvatarSelectCtrl.h"
#include "ui/SwitchTo.h"

namespace sprout {
namespace {

// Builds a row that changes the sub-app and then loads the scene, in this order, so that the scene
// starts with its own sub-app as the current one. The lambda keeps copies, since it runs long
// after this call.
Action OpensPage(AppType app, std::string scene) {
  return [=] {
    SwitchTo(app);
    Scenes::Load(scene);
  };
}

void OpenAvatarList() {
  // The dialog opens only when the answer with the list is here, so nothing appears on the screen
  // until then.
  UserDal().GetAvatarList([](ApiModelInfo<std::vector<AvatarInfo>> list) {
    OpensTemplate("Prefabs/Setting/avatarSelectCtrl")();
    auto* picker = FindFirst<AvatarSelectCtrl>();
    // The picker is looked up in the scene after the template has opened, and without one there is
    // nothing to fill.
    if (!picker) return;
    // The addresses must be in place before InitAvatarContent, which takes no list as an argument.
    picker->imgUrlList = list.Data;
    picker->InitAvatarContent();
  });
}

// The rows for scenes name their sub-app. The avatar list and the two service rows do not, and
// open as templates instead of replacing the scene.
const MakersPage page("Parents",
                      {{"Literacy", OpensPage(AppType::Chinese, "SettingScene")},
                       {"Plain log-out", OpensPage(AppType::Chinese, "SettingScenePlain"),
                        "SettingScene does its job"},
                       {"Math", OpensPage(AppType::Math, "MathSettingScene")},
                       {"English", OpensPage(AppType::English, "EnglishSettingScene")},
                       {"Knowledge", OpensPage(AppType::Knowledge, "KnowSettingScene")},
                       {"Avatar list", OpenAvatarList},
                       {"Service", OpensTemplate("EnglishPrefabs/Setting/SettingWebService")},
                       {"English service", OpensTemplate("EnglishPrefabs/Setting/EnglishWebService"),
                        "The common customer service does its job"}});

}  // namespace
}  // namespace sprout
