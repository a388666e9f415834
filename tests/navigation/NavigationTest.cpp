/*
 * Drives scene changes through PackageSceneHelper on two small scene files kept in a test folder.
 * Each test starts with Home open, asks for a change, and lets Pass run workers and frames until
 * the loading has settled. It then compares the active scene and the visible root objects of Home.
 * For the main scene, the test reads the destination from the current loading controller and does
 * not wait for the load.
 */
#include <gtest/gtest.h>

#include "engine/core/Workers.h"
#include "engine/core/World.h"
#include "engine/scene/Scenes.h"
#include "navigation/loading/LoadControllers.h"
#include "navigation/loading/PackageSceneHelper.h"
#include "platform/ApplicationUtil.h"
#include "platform/PreferenceKeys.h"
#include "tests/platform/TestDevice.h"

namespace sprout {
namespace {

class NavigationTest : public DeviceTest {
 protected:
  NavigationTest() {
    folder.Put("builtin/Scenes/Home.json",
               R"({"objects":[{"name":"shown"},{"name":"hidden","active":false},{"name":"also"}]})");
    folder.Put("builtin/Scenes/Over.json", R"({"objects":[{"name":"page"}]})");
    Open("Home");
  }
  ~NavigationTest() override {
    LoadingCtrl::getInstance().RemoveScene();
    World::Clear();
  }
  // Loading alternates between workers and frames, so one round is not enough: background work is
  // finished first, and the frame after it can use the result. Ten rounds advance the time by 0.2
  // seconds.
  void Pass() {
    for (int i = 0; i < 10; ++i) {
      FinishWorkers();
      RunFrame(0.02);
    }
  }
  void Open(std::string_view name) {
    Scenes::Load(name);
    Pass();
  }
  // Joins the names of the active roots, each followed by a space. For the Home file above this is
  // "shown also ", because "hidden" starts inactive.
  std::string Visible() const {
    std::string names;
    for (Object* root : Scenes::Roots("Home"))
      if (root->IsActiveItself()) names += root->Name() + " ";
    return names;
  }
  std::string Target() const {
    // The cast gives null if another kind of controller is current, or none, and the result is
    // then an empty string.
    auto load = std::dynamic_pointer_cast<LoadMainSceneCtrl>(LoadingCtrl::getInstance().GetCurrent());
    return load ? load->sceneName : "";
  }
};

}  // namespace

TEST_F(NavigationTest, AnOverlaySceneHidesTheOldOneAndRestoresItExactly) {
  Preferences::Set("root_gameObject_hidden", "need");  // this preference remains after a crash
  PackageSceneHelper::LoadSceneNew("Over");
  PackageSceneHelper::LoadSceneNew("Over");  // loads the scene a second time, as after a double tap
  Pass();
  EXPECT_EQ(Scenes::ActiveName(), "Over");
  EXPECT_EQ(Visible(), "");
  PackageSceneHelper::OnBackScene("Over");
  Pass();
  // "hidden" must stay inactive, so going back cannot simply activate every root. The second load
  // must not record the roots again either, since by then they may already be hidden.
  EXPECT_EQ(Visible(), "shown also ");
  EXPECT_FALSE(Scenes::IsLoaded("Over"));
  EXPECT_FALSE(Preferences::Has("root_gameObject_shown"));
}

TEST_F(NavigationTest, LoadsTheSceneAgainWhenTheOldOneWasDestroyed) {
  PackageSceneHelper::LoadSceneNew("Over");
  Pass();
  // Opening Over directly, without the helper, takes Home away. Going back then finds no roots to
  // show again and has to load Home from its file.
  Open("Over");
  PackageSceneHelper::OnBackScene("Over");
  Pass();
  EXPECT_EQ(Scenes::ActiveName(), "Home");
  EXPECT_EQ(Visible(), "shown also ");
}

TEST_F(NavigationTest, LiteracyOpensTheRequestedPageOnce) {
  const std::pair<MainSceneType, const char*> cases[] = {
      {MainSceneType::Map, "MainScene"},
      {MainSceneType::Settings, "SettingScene"},
      {MainSceneType::Dictionary, "ChineseDictionaryScene"},
      {MainSceneType::HomeBinding, "MainScene"}};
  for (auto& [type, scene] : cases) {
    ApplicationUtil::mainSceneType = type;
    PackageSceneHelper::LoadMainScene();
    EXPECT_EQ(Target(), scene);
    EXPECT_EQ(ApplicationUtil::mainSceneType, MainSceneType::Map);
  }
  // The fish flag has priority over the requested page: the target is the stored scene Home, not
  // SettingScene. The flag is cleared by this use, so it affects one call.
  ApplicationUtil::mainSceneType = MainSceneType::Settings;
  ApplicationUtil::isFishScene = true;
  UserDefaultKey::FishBackScene.Set("Home");
  PackageSceneHelper::LoadMainScene();
  EXPECT_EQ(Target(), "Home");
  EXPECT_FALSE(ApplicationUtil::isFishScene);
}

}  // namespace sprout
