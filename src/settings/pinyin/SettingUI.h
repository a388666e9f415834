#pragma once
// The parents' page of the pinyin sub-app, which lies over the pinyin home screen: a menu, and beside it the
// panel that was chosen there. It needs no button for saving, because each panel stores its changes at once.
#include "engine/core/Object.h"

namespace sprout {

class Text;

class SettingUI : public Component {
 public:
  // Whether only the trophies are shown that the child has won. Set it before the page's first frame.
  bool isShowCup = false;

  void OnClickMenu(std::string name);  // opens the panel for the menu entry `name`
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
  // Runs `callback` at once. Other parents' pages first ask whether to save changes, but here there are never
  // any unsaved ones.
  void CheckUserInfoChange(Action callback) { callback(); }
  // Updates the learner's name and picture beside the menu. Also called when the page closes.
  void ShowLearner();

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
