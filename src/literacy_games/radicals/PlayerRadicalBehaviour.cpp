/*
 * Shows a radical's film behind a cover picture and then moves on to its game. The game starts
 * either through Finished, which first hands out gold, or through the play button, which doesn't.
 * Both set `isLeaving`, so whichever comes first wins and later taps or end signals are ignored.
 */
#include "literacy_games/radicals/PlayerRadicalBehaviour.h"

#include "engine/core/Workers.h"
#include "engine/files/Files.h"
#include "literacy_games/radicals/RadicalLists.h"
#include "literacy_games/radicals/RadicalSceneHelper.h"
#include "navigation/loading/LoadingCtrl.h"
#include "navigation/loading/PackageSceneHelper.h"
#include "platform/ApplicationUtil.h"
#include "platform/GoldTypes.h"
#include "video/panel/VideoTime.h"

namespace sprout {

void PlayerRadicalBehaviour::Start() {
  ReturnFromeen = true;
  const std::string folder = RadicalSceneHelper::GetConfigPath();
  // Reading and decoding are handed to Work. A file that can't be read counts as empty, and if
  // decoding fails the cover keeps its picture. The screen can be gone when the result arrives,
  // hence the check of `image`.
  Work([file = folder + "cover.png"] { return Picture::Decode(ReadFile(file).ValueOr(""), file); },
       [image = cover](Result<std::shared_ptr<Picture>> picture) {
         if (image && picture) image->SetPicture(*picture);
       });
  videoControl->finished.Add([this] { Finished(); });
  videoControl->videoPlayer->told.Add([](VideoNews news, VideoError) {
    if (news == VideoNews::Error) RadicalSceneHelper::FetchAgain();
  });
  videoControl->Open(folder + "radical.mp4", false);
}

void PlayerRadicalBehaviour::Update() {
  const Video& film = *videoControl->videoPlayer;
  righttime->text = VideoTimeText(film.Position(), film.Duration());
}

void PlayerRadicalBehaviour::coverClick() {
  cover->object->SetActive(false);
  btnPlayGame->SetActive(false);
  videoControl->SettingScreen();
  videoControl->ShowControls(true);
  videoControl->ResetVideo();
}

void PlayerRadicalBehaviour::Finished() {
  using namespace ApplicationUtil;
  // Gold is handed out at most once per visit, and not at all if the play button was tapped first.
  if (std::exchange(isLeaving, true)) return;
  videoControl->ShowControls(false);
  videoControl->object->Child("tapArea")->SetActive(false);
  SetGoldNumTemp(GoldTypeChinesePlayerRadical, GoldNum05, RadicalSceneHelper::ItemId);
  RadicalSceneHelper::ShowGoldCollector(3, 0, [self = Ref(this)] {
    // This gold is set even if the screen is gone by now; only the scene change depends on `self`.
    SetGoldNumTemp(GoldTypeChineseStroke, GoldNum05, RadicalSceneHelper::ItemId);
    if (self) RadicalSceneHelper::LoadScene("scene_1", true);
  });
}

void PlayerRadicalBehaviour::OnClickPlayGame() {
  if (isLeaving || LoadingCtrl::getInstance().IsLoading) return;
  isLeaving = true;
  videoControl->PauseVideo();
  RadicalSceneHelper::LoadScene("scene_1", true);
}

// Goes back one step at a time. From full screen it undoes coverClick: the film is paused and
// rewound, and the cover and play button return. From the preview it leaves for the list of
// radicals.
void PlayerRadicalBehaviour::OnClickBack() {
  if (isLeaving) return;
  if (!videoControl->IsScreen()) return PackageSceneHelper::LoadScene("ChineseRadical", false);
  videoControl->ReturnScreen();
  videoControl->PauseVideo();
  videoControl->videoPlayer->Seek(0);
  cover->object->SetActive(true);
  btnPlayGame->SetActive(true);
}

DESCRIBE(PlayerRadicalBehaviour, Field(videoControl), Field(cover), Field(righttime), Field(btnPlayGame),
         Method(coverClick), Method(OnClickPlayGame), Method(OnClickBack));

}  // namespace sprout
