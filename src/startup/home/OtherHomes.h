#pragma once
// The home screens of the other editions; HomeScreen.h has the usual one.
#include "startup/home/HomeScreen.h"

namespace sprout {

// The home of the edition with the knowledge courses. An introductory film may play first.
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

// The home on a partner tablet, which has its own account. While too many devices use that account, most
// islands only show a message about it.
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

// The home of editions built around a single sub-app, which still offer the others.
class PYMainNewSceneController : public HomeScreen {
 public:
  PYMainNewSceneController() : HomeScreen(PinyinHome) {}
  void Awake() override;

 protected:
  void OnClick(const std::string& tag) override;

 private:
  DESCRIBED;
  void SetDownloadBtn();
  Ref<Object> btnAbc, btnSpell, btnChinese, btnMath, btnKnow;  // buttons that download a separate application
};

}  // namespace sprout
