#pragma once
// The global user interface of the current sub-app, including the covers between scenes and the play clock.
#include "platform/SubApp.h"
#include "ui/GlobalUi.h"

namespace sprout {

class ExceptionBehaviour;
enum class LoadingType;

// The GameManager survives scene changes. Its look and play clock belong to the sub-app that was open when it
// was created; SwitchTo replaces it for another sub-app.
class GameManager : public GlobalUi {
 public:
  static GameManager& Instance();  // the only instance, created at the first use
  static GameManager& GetInstance() { return Instance(); }
  static bool Exists();
  static void DestoryInstance();
  void Init() {}
  ExceptionBehaviour* GetExceptionBehaviour() const;
  const AppType app = LevelSceneHelper::appType;
  bool isForPad = false;  // true if this GameManager was created for pads, where its boxes have another size

  void ShowParentalgate2(Action correctAction, Action cancelAction = {}, std::string msg = {},
                         std::string txt = {});
  // Shows one alert at a time. With `alertSettingKey` it has an option "do not show again", which is stored
  // under that key. The caller must check the key before.
  void ShowNetworkAlert(std::string msg, std::string alertSettingKey = {}, Action actionConfirm = {},
                        std::string audio = {}, TextAnchor textAlign = TextAnchor::MiddleCenter,
                        std::string confirmTitle = {}, std::string title = {});

  // The first call covers the screen. A call when the cover is complete loads the next scene.
  void ShowTransition(bool autoTranstion, LoadingType loadingType);
  void HideTransition();
  bool IsShowTransition = false;  // true during a scene change; set by the cover

  void BackIsInstallation(std::string) {}

  void Awake() override;
  void Start() override;
  void Update() override;
  void OnQuit() override { CountPlay(false); }

 private:
  DESCRIBED;
  PlayTime* PresentPlay() const override;
  static inline Ref<GameManager> instance;
  Ref<Object> transition;
};

}  // namespace sprout
