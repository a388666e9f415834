#include "knowledge/api/StageOutbox.h"

#include "accounts/Membership.h"
#include "engine/files/Preferences.h"
#include "engine/files/Saving.h"
#include "knowledge/api/RequestBase.h"
#include "platform/AppConst.h"
#include "ui/pictures/WebMedia.h"

namespace sprout::PicbookV2::StageOutbox {
namespace {

TaskHandle round;
Timer retry;
int failedRounds = 0;
// True if the child will be told when sending fails. This happens at most once after each finished stage.
bool willReportFailure = false;

std::string KeyOf(int user) { return fmt::format("Know_UserDefaultKey_UnsentStages_{}", user); }

// Reads the finished stages that weren't sent yet. Each entry consists of the album, the course and the
// stage.
Value::List Read(int user) {
  const Value stored = ParseJson(Preferences::GetText(KeyOf(user), "[]")).ValueOr({});
  Value::List stages = stored.AsList() ? *stored.AsList() : Value::List();
  std::erase_if(stages, [](const Value& stage) { return !stage.AsList() || stage.AsList()->size() != 3; });
  return stages;
}
void Write(int user, Value::List stages) { Preferences::Set(KeyOf(user), WriteJson(std::move(stages))); }

Value::List Waiting() {
  return KnowledgeMembership.IsLogin() ? Read(KnowledgeMembership.UserId()) : Value::List();
}

// Sends all waiting stages, also those that are added while it is running. If the server refuses a stage, the
// others are still sent.
Task SendAll(int user) {
  for (size_t refused = 0; KnowledgeMembership.UserId() == user && refused < Waiting().size();) {
    const Value stage = Waiting()[refused];
    const Value::List& fields = *stage.AsList();
    const ApiReply reply = co_await KnowledgeNetworkService().Post(
        KnowledgeAppConst::ApiHost + RequestBase::save_progress_uri, {{"user_id", std::to_string(user)},
                                                                      {"album_id", PlainText(fields[0])},
                                                                      {"item_id", PlainText(fields[1])},
                                                                      {"type", PlainText(fields[2])}});
    if (!reply.ok) {
      if (std::exchange(willReportFailure, false) && LevelSceneHelper::appType == AppType::Knowledge)
        ShowNetworkAlert();
      break;
    }
    if (!OpenReply(reply)) {
      ++refused;
      continue;
    }
    Value::List left = Read(user);
    std::erase(left, stage);
    Write(user, std::move(left));
  }
  if (Waiting().empty()) failedRounds = 0;
  else retry = After(RetryPause(++failedRounds), Send, nullptr, TimeKind::Real);
}

}  // namespace

void Add(int album_id, int item_id, const std::string& stage) {
  if (!KnowledgeMembership.IsLogin()) return;
  Value::List stages = Waiting();
  if (!Holds(item_id, stage)) stages.push_back(Value::List{album_id, item_id, stage});
  Write(KnowledgeMembership.UserId(), std::move(stages));
  willReportFailure = true;
  // Waits until the finished stage and its coins are saved on the device, then sends the stage.
  Saving::After(Send);
}

bool Holds(int item_id, const std::string& stage) {
  for (const Value& waiting : Waiting())
    if ((*waiting.AsList())[1] == Value(item_id) && (*waiting.AsList())[2] == Value(stage)) return true;
  return false;
}

void Send() {
  if (round.IsRunning() || Waiting().empty()) return;
  retry.Cancel();
  round = StartGlobalTask(SendAll(KnowledgeMembership.UserId()), "sending completed stages");
}

Task Flush() {
  Send();
  if (round.IsRunning()) co_await Until{[] { return !round.IsRunning(); }};
}

void Clear() {
  if (KnowledgeMembership.IsLogin()) Write(KnowledgeMembership.UserId(), {});
}

}  // namespace sprout::PicbookV2::StageOutbox
