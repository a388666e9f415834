#pragma once
// The homes of the editions beside the usual one.
#include "startup/home/HomeScreen.h"

namespace sprout {

// With the knowledge courses. A film may come before everything else.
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

// On a partner's tablet, which has an account of its own. As long as that account is used on too many
// devices, most doors only say so.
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

// The home of the editions with a single application, which still lead to the others.
class PYMainNewSceneController : public HomeScreen {
 public:
  PYMainNewSceneController() : HomeScreen(PinyinHome) {}
  void Awake() override;

 protected:
  void OnClick(const std::string& tag) override;

 private:
  DESCRIBED;
  void SetDownloadBtn();
  Ref<Object> btnAbc, btnSpell, btnChinese, btnMath, btnKnow;  // fetch an application of its own
};

}  // namespace sprout
