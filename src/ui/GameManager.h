#pragma once
// The global user interface of the sub-app in use, with the covers between scenes and the play clock.
#include "platform/SubApp.h"
#include "ui/GlobalUi.h"

namespace sprout {

class ExceptionBehaviour;
enum class LoadingType;

// The manager survives scene changes, and has the look and the play clock of the sub-app that was in use when
// it was made. SwitchTo replaces it.
class GameManager : public GlobalUi {
 public:
  static GameManager& Instance();  // made at the first use
  static GameManager& GetInstance() { return Instance(); }
  static bool Exists();
  static void DestoryInstance();
  void Init() {}
  ExceptionBehaviour* GetExceptionBehaviour() const;
  const AppType app = LevelSceneHelper::appType;
  bool isForPad = false;  // its boxes have another size there

  void ShowParentalgate2(Action correctAction, Action cancelAction = {}, std::string msg = {},
                         std::string txt = {});
  // One at a time. With `alertSettingKey` it offers "do not show again"; the caller checks that preference
  // first.
  void ShowNetworkAlert(std::string msg, std::string alertSettingKey = {}, Action actionConfirm = {},
                        std::string audio = {}, TextAnchor textAlign = TextAnchor::MiddleCenter,
                        std::string confirmTitle = {}, std::string title = {});

  // The first call covers the screen; one after that is done goes on to the next scene.
  void ShowTransition(bool autoTranstion, LoadingType loadingType);
  void HideTransition();
  bool IsShowTransition = false;  // written by the cover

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
