/*
 * Shows the closing picture for the season and the result, and handles sharing, replay and the way
 * home. ShowEnd serves both results, which differ in where their pictures start in the sprite
 * list; it then fades the screen in and creates the button panel. NewGameSetTexture reacts to
 * three buttons and has a poster made from the level's share picture, which lies in the folder
 * that ShareAndLeave checks.
 */
#include "english/word_shooting/game/GameSetTexture.h"

#include "engine/device/HostDevice.h"
#include "engine/draw/SpriteView.h"
#include "engine/files/Files.h"
#include "engine/motion/Tween.h"
#include "engine/scene/Template.h"
#include "english/sharing/EnglishImageHC.h"
#include "english/word_shooting/game/GlobeManager.h"
#include "english/word_shooting/list/EnglishZazariZuviResService.h"
#include "english/word_shooting/list/EnglishZazariZuviSceneHelper.h"
#include "navigation/SubAppEntry.h"
#include "resources/loading/AsyncImageBehaviour.h"
#include "sharing/Share.h"
#include "ui/GameManager.h"

namespace sprout {
namespace ZazariZuvi {

static std::string ShareFolder() {
  // A LevelId of 0 or less leads to the folder of level 1.
  const int levelId = std::max(EnglishZazariZuviSceneHelper::LevelId, 1);
  return EnglishZazariZuviResService::getInstance().GetItemPath(levelId) + "Share";
}

void GameSetTexture::Start() {
  AddShare1Listener([this] { ShareAndLeave("0"); });
  AddShare2Listener([this] { ShareAndLeave("1"); });
}

void GameSetTexture::ShareAndLeave(const char* weChatScene) {
  // Both buttons are switched off first, so that a second tap can't share or complete the level
  // again. The level is completed even if the folder doesn't exist and nothing was shared.
  share1->Interactable = share2->Interactable = false;
  if (FolderExists(ShareFolder()))
    HostDevice::TellAndroid("weChatShare", {"2", ShareFolder() + "/share.png", "", "", "", weChatScene});
  EnglishZazariZuviSceneHelper::Complete();
}

void GameSetTexture::SetUpGameOverSprite(std::string_view season) {
  StartTask(GlobeManager::_instance->PlayOverMusic("Audios/EnglishNaturaTalk/game_over"));
  ShowEnd(season, 4);
}

void GameSetTexture::ShowEnd(std::string_view season, int firstSprite) {
  constexpr std::array Seasons{"spring_bg1", "summer_bg1", "fall_bg1", "winter_bg1"};
  // In a lost game "fall_bg1" has index 2 and gets sprite 4 + 2 = 6. A name that isn't in the list
  // leaves the picture as it is.
  const auto found = std::ranges::find(Seasons, season);
  if (found != Seasons.end())
    object->Get<SpriteView>()->picture = sprites.at(firstSprite + (found - Seasons.begin()));
  for (Object* child : object->Children()) child->SetActive(true);
  object->groupAlpha = 0;
  FadeTo(object, 1, {.time = 0.3f});
  Create("Prefabs/ZazariZuvi/button_panel");
}

class NewGameSetTexture : public Component {
 public:
  Ref<Button> share, replay, home;
  void Start() override;

 private:
  static void DownLoadTexture(const std::string& url, std::function<void(Asset<Picture>)> result) {
    AsyncImageBehaviour::Instance()->LoadSprite(url, std::move(result));
  }
  void ComposePoster();
  Ref<EnglishImageHC> poster;
  bool isLeaving = false;
};

void NewGameSetTexture::Start() {
  GameManager::Instance().ShowBtnBack(true);
  ComposePoster();
  share->click.Add([this] { object->GetOrAdd<Share>()->ShowShareImageUI(object, poster->OutputPath()); });
  replay->click.Add([this] {
    // Replay and home share one flag, so the first tap on either counts and later ones do nothing.
    if (!std::exchange(isLeaving, true)) EnglishZazariZuviSceneHelper::ActionReset();
  });
  home->click.Add([this] {
    if (std::exchange(isLeaving, true)) return;
    GameManager::Instance().HideBtnBack();
    OpenHomeOf(AppType::English);
  });
}

void NewGameSetTexture::ComposePoster() {
  const std::string path = ShareFolder() + "/share.png";
  LogInfo("{}", path);
  poster = Create("EnglishPrefabs/GameScreenshotsCamera")->Get<EnglishImageHC>();
  poster->syntheticImgName = "ZazariZuviShare";
  poster->shareType = 3;
  // The picture arrives later, when the poster may be gone, and it may be null. The lambda
  // therefore keeps its own reference to the poster and checks both.
  DownLoadTexture(path, [poster = poster](Asset<Picture> picture) {
    if (poster && picture) poster->SyntheticGameShareImage(picture);
  });
}

}  // namespace ZazariZuvi

DESCRIBE(ZazariZuvi::GameSetTexture, Field(share1), Field(share2), Field(sprites));
DESCRIBE(ZazariZuvi::NewGameSetTexture, Field(share), Field(replay), Field(home));

}  // namespace sprout
