#pragma once
// The app centres of those editions that differ most from the usual one, which is in HomeScreen.h.
#include "startup/home/HomeScreen.h"

namespace sprout {

// The app centre of the edition built around the knowledge courses. An introductory film may play before it.
class MainNewSceneControllerKVC : public HomeScreen {
 public:
  MainNewSceneControllerKVC() : HomeScreen(KnowledgeHome) {}
  void Awake() override;
  void Start() override;

 protected:
  void ReportStart() override;
  void onStart() override;

 private:
  DESCRIBED;
  bool IsVideoDue() const;
  static void ScheduleVideo();
  Ref<Object> CanvasViedo, CanvasObj;
};

// The app centre on tablets whose manufacturer has its own accounts. While too many devices use the account,
// most buttons only show a message about this.
class MainNewSceneControllerKDV : public HomeScreen {
 public:
  MainNewSceneControllerKDV() : HomeScreen(PartnerHome) {}
  void GoKdvRefresh() override;
  void GoKdvSpecial() override;
  void GoKdvSongAppLogin();
  void OnEnable() override;

 protected:
  void OnClick(const std::string& tag) override;
  void onStart() override;

 private:
  DESCRIBED;
  void TakeLoginCheck(bool ok);
  void KdvLoginOut() const;
  void ShowPartnerButton(bool isWanted) const;
  Ref<Object> btnKdv;
  bool isTooMany = false;
};

// The app centre of editions built around a single sub-app. The other sub-apps can be opened from it, too.
class PYMainNewSceneController : public HomeScreen {
 public:
  PYMainNewSceneController() : HomeScreen(PinyinHome) {}
  void Awake() override;

 protected:
  void OnClick(const std::string& tag) override;

 private:
  DESCRIBED;
  void SetDownloadBtn();
  // Buttons that download other sub-apps as separate applications.
  Ref<Object> btnAbc, btnSpell, btnChinese, btnMath, btnKnow;
};

}  // namespace sprout
