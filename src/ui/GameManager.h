#pragma once
// The global user interface of the current sub-app. It also shows the loading screens between scenes and
// measures how long the child plays.
#include "platform/SubApp.h"
#include "ui/GlobalUi.h"

namespace sprout {

class ExceptionBehaviour;
enum class LoadingType;

// The GameManager survives scene changes. Its look and its measurement of the play time belong to the sub-app
// for which it was created. When another sub-app is opened, SwitchTo creates a new GameManager.
class GameManager : public GlobalUi {
 public:
  static GameManager& Instance();  // returns the only GameManager and creates it at the first use
  static GameManager& GetInstance() { return Instance(); }
  static bool Exists();
  static void DestoryInstance();
  void Init() {}
  ExceptionBehaviour* GetExceptionBehaviour() const;
  const AppType app = LevelSceneHelper::appType;
  // True if the GameManager was created for a tablet, where its message boxes have another size.
  bool isForPad = false;

  void ShowParentalgate2(Action correctAction, Action cancelAction = {}, std::string msg = {},
                         std::string txt = {});
  // Shows an alert about the network, unless one is already open. If `alertSettingKey` is given, the alert
  // has an option "do not show again", which is stored as a preference under this key. The caller must check
  // that preference first.
  void ShowNetworkAlert(std::string msg, std::string alertSettingKey = {}, Action actionConfirm = {},
                        std::string audio = {}, TextAnchor textAlign = TextAnchor::MiddleCenter,
                        std::string confirmTitle = {}, std::string title = {});

  // ShowTransition is called twice for each scene change. The first call covers the screen with a loading
  // screen. The second call, made once the screen is covered, loads the next scene.
  void ShowTransition(bool autoTranstion, LoadingType loadingType);
  void HideTransition();
  bool IsShowTransition = false;  // true during a scene change; set by the loading screen

  void BackIsInstallation(std::string) {}

  void Awake() override;
  void Start() override;
  void Update() override;

 private:
  DESCRIBED;
  PlayTime* CurrentPlayClock() const override;
  static inline Ref<GameManager> instance;
  Ref<Object> transition;
};

}  // namespace sprout
