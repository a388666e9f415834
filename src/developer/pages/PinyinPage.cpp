// Rows of the developers' menu that open pinyin screens to which no button leads. Some of these screens lie
// on top of the pinyin home screen, which is then opened first.
#include "developer/MakersMenu.h"
#include "engine/scene/Scenes.h"
#include "navigation/SubAppEntry.h"
#include "pinyin/SpellMergeManager.h"
#include "pinyin/guides/GuideUI.h"
#include "pinyin/home/MainUIPinYin.h"
#include "pinyin/home/Panels.h"
#include "pinyin/lessons/LevelManager.h"
#include "pinyin/loading/TransitionNativeSpell.h"
#include "pinyin/ui/GameManagerSpell.h"
#include "pinyin/ui/SwitchButton.h"
#include "platform/PreferenceKeys.h"

namespace sprout {
namespace {

using HomeAction = std::function<void(Object& home)>;

// Opens the pinyin home screen. `act` runs before the components of the home screen start.
Action AtHome(HomeAction act) {
  // One slot shared by all rows. If a second row is pressed before the home screen has loaded, its
  // action replaces the first.
  static HomeAction waiting;
  // AtHome runs once for each row, but the initializer of a static variable runs only the first
  // time. So there is a single listener, however many rows there are.
  static const bool listens [[maybe_unused]] = [] {
    Scenes::Loaded.Add([](const std::string& scene, bool) {
      // The slot is emptied before the action runs. Otherwise the action would run again at every
      // later visit to the home screen, and one that opens this screen itself, such as "Home
      // behind a mask", would repeat without end.
      if (waiting && scene == "SpellMainScene") std::exchange(waiting, {})(*FindObject("CanvasMain"));
    });
    return true;
  }();
  return [act] {
    // Everything is stored before the sub-app opens. The preference marks the opening film as
    // shown and the status marks the guides as finished, so that neither covers what the row is
    // meant to show.
    waiting = act;
    UserDefaultKey::IsShowBootstrapVideoPinyin.Set(1);
    StoreGuideStatus(GuideStatus::Finish_Spell);
    EnterSubApp(AppType::Spell);
  };
}

Action LongGuide(GuideStatus status) {
  return AtHome([status](Object& home) {
    // Overrides the finished status that AtHome stored at the press. This works because the action
    // runs after the load but before the components start.
    StoreGuideStatus(status);
    home.Get<GuideUI>()->m_CancelSingleGuide = home.Get<GuideUI>()->removeWelcomeGuide = false;
  });
}

void OfferFreeLesson(Object& home) { home.Get<MainUIPinYin>()->btnFreeLesson->SetActive(true); }
void OpenGift(Object&) { pinyin::OpenPanel("Prefabs/MainScene/MainGift", FindObject("CanvasPopup")); }
void AskGuest(Object& home) {
  // The hint does not bind anything itself: it receives this function, which calls bindMobile on
  // the home screen.
  auto bind = [ui = Ref(home.Get<MainUIPinYin>())] { ui->bindMobile(); };
  pinyin::ShowGuestBindTips(home.Child(0), bind, AndroidHelper::IsPad());
}

// Needs no home screen, so the button is placed on the canvas of the scene that is open. Its
// message asks whether to switch the setting on.
void OpenSwitch() {
  auto* button = Create("Prefabs/Setting/SwitchButton", FindObject("Canvas"))->Get<SwitchButton>();
  button->AlertMsg = "确定要开启吗？";
}

// GoCupScene takes no arguments, so the level and the stars are stored first: level 1 with two
// stars.
void GiveCup(Object&) {
  LevelManager::getInstance().LevelId = 1;
  LevelManager::Star = 2;
  ApplicationUtilSpell::GoCupScene();
}

// Rows wrapped in AtHome leave the menu for the pinyin home screen first. "Switch" and "Phone
// hint" open from the menu directly. The two rating rows differ only in the flag given to
// ShowGrade.
const MakersPage page(
    "Pinyin",
    {
        {"Curtain", AtHome([](Object&) { GameManagerSpell::Provide().ShowTransition("MainLoadingScene"); }),
         "Masks cover all changes of scenes"},
        {"Long welcome", LongGuide(GuideStatus::Ready_Welcome), "The short guides are on"},
        {"Long guides", LongGuide(GuideStatus::Ready_Module), "The short guides are on"},
        {"Free lesson tip", AtHome(OfferFreeLesson), "The free lesson is switched off"},
        {"Rating", AtHome([](Object& home) { home.Get<MainUIPinYin>()->ShowGrade(false); }),
         "There is no store to rate in"},
        {"Rating at the end", AtHome([](Object& home) { home.Get<MainUIPinYin>()->ShowGrade(true); }),
         "There is no store to rate in"},
        {"Gift", AtHome(OpenGift), "The back end offers no gift"},
        {"Cup", AtHome(GiveCup)},
        {"Home behind a mask", AtHome([](Object&) { TransitionUtil::getInstance().GoMainScene(true); }),
         "The loading scene does its job"},
        {"Dictionary behind a mask", AtHome([](Object&) { TransitionUtil::getInstance().GoDictionary(); }),
         "The dictionary opens at once"},
        {"Guest's hint", AtHome(AskGuest)},
        {"Log out", AtHome([](Object&) { SpellMergeManager::getInstance().LoginOut(); }),
         "The parents' page logs out of all sub-apps"},
        {"Switch", OpenSwitch, "The parents' pages have switches of their own"},
        {"Phone hint", OpensTemplate("Prefabs/Vip/SpellPhoneHint")},
    });

}  // namespace
}  // namespace sprout
