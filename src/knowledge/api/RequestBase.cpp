#include "knowledge/api/RequestBase.h"

#include "accounts/Membership.h"
#include "engine/core/World.h"
#include "engine/scene/Scenes.h"
#include "knowledge/api/StageOutbox.h"
#include "platform/AppConst.h"
#include "ui/GameManager.h"
#include "ui/pictures/WebMedia.h"

namespace sprout::PicbookV2 {
namespace {

// Repeats a request until the server replies. Shows the alert about the network after `alertAt` failures, and
// then after every five more.
Task Insist(std::string path, int alertAt, RequestBase::TextCallback callback) {
  for (int failures = 1;; ++failures) {
    const ApiReply reply = co_await RequestBase::Get(path);
    if (reply.ok) {
      if (callback) callback(reply.text);
      co_return;
    }
    if (failures % 5 == alertAt) ShowNetworkAlert();
    co_await RealSeconds{RetryPause(failures)};
  }
}

// Sends a request about the logged-in learner. Before, it tries to send all finished stages that the server
// doesn't know yet, so that the reply takes them into account.
Task AskOwn(std::string path, std::string query, RequestBase::TextCallback callback) {
  if (!KnowledgeMembership.IsLogin()) {
    callback({});
    co_return;
  }
  co_await StageOutbox::Flush();
  co_await Insist(fmt::format("{}?user_id={}&{}", path, KnowledgeMembership.UserId(), query), 1, callback);
}

}  // namespace

void ShowNetworkAlert(const std::string& message, Action confirm) {
  GameManager::Instance().ShowNetworkAlert(message, {}, std::move(confirm));
}

Task AwaitNetworkAlert() {
  ShowNetworkAlert();
  co_await Until{[] { return !FindObject("NetworkAlert"); }};
}

Awaited<ApiReply> RequestBase::Get(const std::string& path) {
  return KnowledgeNetworkService().Get(KnowledgeAppConst::ApiHost + path);
}

Task RequestBase::RequestSetting(TextCallback callback) {
  // How often the request for the settings has failed in a row; this survives reloading the scene.
  static int failures = 0;
  const ApiReply reply = co_await Get(setting_uri);
  if (reply.ok) {
    failures = 0;
    co_return callback(reply.text);
  }
  // After the first failure, reloads the scene. After the second, only repeats the request in the background,
  // because the courses also work without the settings.
  if (++failures > 1) co_return co_await Insist(setting_uri, -1, callback);
  co_await RealSeconds{RetryPause(failures)};
  Scenes::Load(Scenes::ActiveName());
}

Task RequestBase::RequestLevelList(TextCallback callback) {
  return Insist(level_uri, 4, std::move(callback));
}

Task RequestBase::RequestLevel2List(int id, TextCallback callback) {
  const ApiReply reply = co_await Get(level2_uri + std::to_string(id));
  if (reply.ok) co_return callback(reply.text);
  co_await AwaitNetworkAlert();
  Scenes::Load(Scenes::ActiveName());
}

Task RequestBase::GetProgress(int album_id, int item_id, std::function<void(ProgressModel)> callback) {
  return AskOwn(get_progress_uri, fmt::format("album_id={}&item_id={}", album_id, item_id),
                [item_id, callback](const std::string& reply) {
                  ProgressModel model = ProgressModel::Read(reply);
                  model.data.video |= StageOutbox::Holds(item_id, "video");
                  model.data.question |= StageOutbox::Holds(item_id, "question");
                  model.data.summary |= StageOutbox::Holds(item_id, "summary");
                  callback(model);
                });
}

Task RequestBase::GetAlbumProgress(int album_id, std::function<void(AlbumProgressModel)> callback) {
  return AskOwn(album_progress_uri, fmt::format("album_id={}", album_id),
                [callback](const std::string& reply) {
                  AlbumProgressModel model = AlbumProgressModel::Read(reply);
                  for (AlbumProgressData& item : model.data)
                    item.finish |= StageOutbox::Holds(item.item_id, "summary");
                  callback(model);
                });
}

Task RequestBase::RequestShare(int id, TextCallback callback) {
  return AskOwn(share_uri, fmt::format("item_id={}", id), std::move(callback));
}

Task RequestBase::RequestOnConfirm(std::string path, std::function<void(const std::string&, bool)> callback) {
  constexpr int TriesForAnAlert = 4;
  for (int failures = 0;; ++failures) {
    const ApiReply reply = co_await Get(path);
    if (reply.ok) co_return callback(reply.text, failures > 0);
    if (failures % TriesForAnAlert == 0) co_await AwaitNetworkAlert();
    else co_await RealSeconds{2};
  }
}

void RequestBase::PostProgress(int album_id, int item_id, const std::string& module) {
  StageOutbox::Add(album_id, item_id, module);
}

}  // namespace sprout::PicbookV2
