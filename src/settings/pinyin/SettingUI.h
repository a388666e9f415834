#pragma once
// The parents' page of pinyin: a menu with one open panel beside it. It lies over the home. There is no save
// button, because each panel stores its changes at once.
#include "engine/core/Object.h"

namespace sprout {

class Text;

class SettingUI : public Component {
 public:
  bool isShowCup = false;  // shows only the cups, for the child; set it before the first frame

  void OnClickMenu(std::string name);  // opens the panel of a menu entry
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
  // There are never unsaved changes, so it calls back at once.
  void CheckUserInfoChange(Action callback) { callback(); }
  void ShowLearner();  // updates the learner's data beside the menu; also called when the page closes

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
