// The first scene of the edition built around the English sub-app. It asks parents to accept the user
// agreement; if they decline, it asks a second time.
#include "engine/app/App.h"
#include "engine/scene/Scenes.h"
#include "english/login/EnglishLogins.h"
#include "platform/PreferenceKeys.h"

namespace sprout {

class EnglishSplashScene : public Component {
 public:
  void Awake() override {
    if (EnglishUserDefaultKey::ProtocolIndex.Get() != 0) Scenes::Load("EnglishLoginScene");
    else Ask(1, "Protocol1", [this] { ProtocolClose(); });
  }

 private:
  void Ask(double delay, const char* dialog, Action cancel) {
    After(delay, [=, this] { EnglishLogins::AskForConsent(dialog, object, ProtocolConfirm, cancel); }, this);
  }
  void ProtocolClose() { Ask(0.2, "Protocol1Again", ProtocolCloseAgain); }
  static void ProtocolCloseAgain() { App::Quit(); }
  static void ProtocolConfirm() {
    EnglishUserDefaultKey::ProtocolIndex.Set(1);
    Scenes::Load("EnglishLoginScene");
  }
};
DESCRIBE(EnglishSplashScene);

}  // namespace sprout
