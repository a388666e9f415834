#pragma once
// The global user interface of pinyin. The pinyin loading scene creates it, from the template
// "Prefabs/GameManagerSpell", and it lives until the learner logs out there.
#include "pinyin/PinyinState.h"
#include "pinyin/ui/GameBackSpell.h"
#include "platform/AndroidHelper.h"
#include "platform/ApplicationUtil.h"
#include "ui/GameManager.h"

namespace sprout {

class GameManagerSpell : public GlobalUi {
 public:
  static GameManagerSpell* Instance();  // none before it was created
  static GameManagerSpell* GetInstance() { return Instance(); }
  static void DestoryInstance();

  void ShowNetworkAlert(std::string msg) { ShowMsg(std::move(msg)); }
  bool ShowButtonBar(std::string_view name, bool isCourseContent = false);
  void HideButtonBar();

  void Awake() override;
  void Update() override;

 private:
  PlayTime* PresentPlay() const override;
};

namespace ApplicationUtilSpell {
void GoMainScene(bool clearRes);
void GoVideoScene();
void GoCupScene();
}  // namespace ApplicationUtilSpell

}  // namespace sprout
