#pragma once
// The parents' page of pinyin: a menu, and one panel beside it. It lies over the home and has no step of
// saving; each panel stores what is changed at once.
#include "engine/core/Object.h"

namespace sprout {

class Text;

class SettingUI : public Component {
 public:
  bool isShowCup = false;  // only the cups, for the child; set before the first frame

  void OnClickMenu(std::string name);  // of an entry of the menu
  void onClickMenuInfo() { ShowPanel(pannelInfo); }
  void onClickMenuStatus() { ShowPanel(pannelStatus); }
  void OnClickCup() { ShowPanel(pannelCup); }
  void onClickMenuSystem() { ShowPanel(panelSystem); }
  void onClickMenuKfService() { ShowPanel(pannelService); }
  void onClickMenuApp() { ShowPanel(pannelApp); }
  void ShowMessages();
  void onClickMenuService();
  void WebServiceCloseCallback();
  void StopMainBgAudio(bool isStop);
  void onClickMenuLoginOut();
  void Exit();
  void ShowBindPhone();
  void onClickClose() { Destroy(object); }
  void CheckUserInfoChange(Action callback) { callback(); }  // nothing ever waits to be saved
  void ShowLearner();                                        // beside the menu, and on the way out

  void Start() override;
  void OnEnable() override;

 private:
  DESCRIBED;
  void ShowPanel(const Object* shown);
  void FitScreen();
  void ShowOnlyCups();

  Ref<Object> frame, menu, btnClose;
  Ref<Object> pannelInfo, pannelStatus, pannelCup, panelSystem, pannelService, pannelApp;
  Ref<Text> textVersion, exitText, textName;
  Ref<class Image> portrait;
  bool isPad = false, isOpen = false;
};

}  // namespace sprout
