/*
 * Lets developers try the account, the progress and the downloads of the knowledge courses. The
 * rows start requests that finish later, and the answers arrive in callbacks that show a message
 * through Say. The download row works in steps: it fetches the list of albums, then uses the
 * addresses in the first album for its sound and its cover.
 */
#include "developer/MakersMenu.h"
#include "knowledge/KonwledgeManager.h"
#include "knowledge/api/RequestBase.h"
#include "knowledge/player/MainProcess.h"
#include "platform/PathHelper.h"
#include "resources/kit/CGNetWork.h"
#include "resources/kit/EngineDownloadUtil.h"
#include "ui/Say.h"

namespace sprout {

static void Say(std::string text) { ShowMsg(std::move(text)); }

// Downloads the cover picture and the spoken title of the first album in the knowledge courses.
static Task TryDownloadKit() {
  const ApiReply reply = co_await PicbookV2::RequestBase::Get(PicbookV2::RequestBase::level_uri);
  const auto albums = PicbookV2::Level1Model::Read(reply.text).data;
  // The steps below read albums[0], so an empty list has to end the task here.
  if (albums.empty()) co_return Say("No albums");
  EngineDownloadClass::Download<Clip>(albums[0].name_mp3, [](Asset<Clip> clip) { PlayOneShot(clip); });
  // Stays 0 if the picture can't be fetched, and the message then says "0 pixels wide". The first
  // callback may write to this variable by reference because the task waits for it. The callback
  // of GetFile can run after the task has ended, so it takes a copy.
  int width = 0;
  co_await CGNetWork::GetPngToTexture2D(
      albums[0].image, [&](bool isOk, Asset<Picture> cover) { width = isOk ? cover->width() : 0; });
  EngineDownloadOperation::GetFile(
      albums[0].image, PathHelper::GetSaveDirectory(LevelSceneHelper::appType) + "cover.png",
      [width](std::string path) { Say(fmt::format("{} pixels wide: {}", width, path)); });
}

static void RefreshLogin() {
  KonwledgeManager::getInstance().OnKnowLogin(
      [](bool ok, const KnowledgeUserInfo& user) {
        // A refresh that fails shows no message.
        if (ok) Say(fmt::format("Learner {}", user.UserId));
      },
      true);
}

static void ClearProgress() {
  StartGlobalTask(PicbookV2::MainProcess::CleanProgress(
      [](bool isCleared) { Say(isCleared ? "Cleared" : "Not cleared"); }));
}

static const MakersPage page("Knowledge",
                             {
                                 {"Enter", [] { KonwledgeManager::getInstance().OnKnowLogin(); }},
                                 {"Login scene", OpensScene("LoginSceneKnow")},
                                 {"Refresh the login", RefreshLogin},
                                 {"Clear the progress", ClearProgress},
                                 {"Download kit", [] { StartGlobalTask(TryDownloadKit()); },
                                  "The courses fetch their pictures themselves"},
                             });

}  // namespace sprout
