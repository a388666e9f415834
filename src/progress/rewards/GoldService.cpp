#include "progress/rewards/GoldService.h"

#include <numeric>
#include <random>

#include "accounts/Membership.h"
#include "engine/core/Bus.h"
#include "engine/files/Digest.h"
#include "engine/files/Files.h"
#include "net/ApiClient.h"
#include "platform/AppConst.h"
#include "platform/MsgConst.h"
#include "platform/PreferenceKeys.h"

namespace sprout {

DESCRIBE(GoldRecordInfo, Field(num), Field(type), Field(sn), Field(mark));

namespace {

std::string LedgerOf(AppType app) { return LearnerFile(app, "Gold", LearnerOf(AppType::Chinese).id); }

// Returns a random text that identifies one award. It doesn't use `Chance`, which repeats the same numbers
// when it is given a seed.
std::string NewMark() {
  std::random_device source;
  return fmt::format("{:08x}{:08x}", source(), source());
}

std::string_view TypeOf(AddGoldType kind) {
  switch (kind) {
    case AddGoldType::Game:
      return "game";
    case AddGoldType::Exam:
      return "test";
    case AddGoldType::Stroke:
      return "stroke";
    default:
      return "";
  }
}

}  // namespace

GoldService::GoldService() {
  ResetList();
  // Moves awards that earlier versions stored in the folders of the other sub-apps to the common list. If
  // the disk is full, they stay there until the next start.
  if (FileUtil::IsDiskFull()) return;
  for (AppType app : {AppType::Spell, AppType::English, AppType::Math}) {
    LearnerList<GoldRecordInfo> strays;
    if (!FileExists(LedgerOf(app))) continue;
    strays.Open(LedgerOf(app));
    std::ranges::copy(*strays, std::back_inserter(gold.Change()));
    FileUtil::FinishSaving();
    if (auto deleted = Delete(LedgerOf(app)); !deleted) LogError("{}", deleted.error().detail);
  }
}

void GoldService::CloseLedger() {
  if (Membership.UserId() > 0) getInstance().TakePending();
  DestoryInstance();
}

void GoldService::ResetList() { gold.Open(LedgerOf(AppType::Chinese)); }
void GoldService::SetList(std::vector<GoldRecordInfo> list) { gold.Change() = std::move(list); }
void GoldService::AddRecord(AddGoldType kind, int goldNum, int levelId) {
  AddRecord(std::string(TypeOf(kind)), goldNum, levelId);
}
void GoldService::AddRecord(std::string type, int goldNum, int levelId) {
  gold.Change().push_back({goldNum, std::move(type), levelId, NewMark()});
}

void GoldService::TakePending() {
  const int number = UserDefaultKey::GoldNumTemp.Get();
  if (number <= 0) return;
  AddRecord(UserDefaultKey::GoldTypeTemp.Get(), number, UserDefaultKey::GoldLevelId.Get());
  UserDefaultKey::GoldNumTemp.Set(0);
}

int GoldService::Unconfirmed() const {
  return std::accumulate(gold->begin(), gold->end(), 0,
                         [](int sum, const GoldRecordInfo& record) { return sum + record.num; });
}

void GoldService::UpdateToClound(Callback callbackGold) {
  if (gold->empty()) return;
  waiting.push_back(std::move(callbackGold));
  if (!isSending) Send();
}

// Gives an identifying mark to all awards that have none. These come from earlier versions, or from
// `SetList`.
void GoldService::MarkAll() {
  if (std::ranges::count(*gold, "", &GoldRecordInfo::mark) == 0) return;
  for (GoldRecordInfo& record : gold.Change())
    if (record.mark.empty()) record.mark = NewMark();
}

// Sends all awards to the server, but only after their marks are saved. Otherwise, the same awards could be
// sent with new marks after a crash, and would be counted twice.
void GoldService::Send() {
  isSending = true;
  MarkAll();
  FileUtil::AfterSaving(std::bind_front(SendSaved, *gold, gold.Path(), std::exchange(waiting, {})));
}

void GoldService::SendSaved(std::vector<GoldRecordInfo> sent, std::string ledger,
                            std::vector<Callback> callbacks) {
  const auto answered = [=](bool isOk, const std::string& msg, int num, int balance) {
    const bool isTaken = isOk && num >= 1;
    // whether the learner who has earned the coins is still logged in
    const bool isPresent = HasInstance() && getInstance().gold.Path() == ledger;
    if (isTaken) Remove(sent, ledger);
    if (isTaken && isPresent) Bus::Send(MsgConst::UpdateGold, balance);
    for (const Callback& callback : callbacks)
      if (callback) callback(isTaken ? balance : -1, msg);
    if (isPresent) getInstance().SendRest(isTaken ? balance : -1);
  };
  if (ledger == LedgerOf(AppType::Chinese)) GoldDal::BatchAdd(JsonHelper::toJson(sent), answered);
  else answered(false, {}, 0, 0);
}

void GoldService::SendRest(int balance) {
  isSending = false;
  if (waiting.empty()) return;
  if (!gold->empty()) return Send();
  for (const Callback& callback : std::exchange(waiting, {}))
    if (callback) callback(balance, {});
}

// Removes the awards that the server has counted. Awards that were earned during the request stay in the
// list.
void GoldService::Remove(const std::vector<GoldRecordInfo>& sent, const std::string& ledger) {
  LearnerList<GoldRecordInfo> other;
  const bool isPresent = HasInstance() && getInstance().gold.Path() == ledger;
  if (!isPresent) other.Open(ledger);
  std::vector<GoldRecordInfo>& records = (isPresent ? getInstance().gold : other).Change();
  for (const GoldRecordInfo& record : sent)
    if (auto found = std::ranges::find(records, record); found != records.end()) records.erase(found);
}

namespace GoldDal {
namespace {

std::function<void(ApiReply)> Read(Callback callback) {
  return [callback = std::move(callback), learner = Membership.UserId()](ApiReply reply) {
    if (!reply.ok) return callback(false, {}, 0, 0);
    const Envelope envelope = OpenReply(reply);
    if (!envelope) return callback(false, envelope.ErrMsg, 0, 0);
    const Value data = envelope.data ? *envelope.data : Value();
    const int num = JsonDataConverter::GetInt(data, "num");
    const int balance = num >= 1 ? JsonDataConverter::GetInt(data, "balance") : 0;
    if (num >= 1 && learner == Membership.UserId()) Membership.SetGold(balance);
    callback(true, {}, num, balance);
  };
}

std::string Address(std::string_view path, std::string_view type, int levelId) {
  return fmt::format("{}{}?user_id={}&type={}&sn={}", AppConst::ApiHost.Text(), path, Membership.UserId(),
                     type, levelId);
}

}  // namespace

void BatchAdd(std::string strJson, Callback callback) {
  ChineseNetworkService().PostAPI(
      AppConst::ApiHost + "v1/credit/batch",
      {{"user_id", std::to_string(Membership.UserId())}, {"data", std::move(strJson)}},
      Read(std::move(callback)));
}
void AddGold(std::string_view type, int levelId, Callback callback) {
  ChineseNetworkService().CallAPI(Address("v1/credit/add", type, levelId), Read(std::move(callback)));
}
void AddGoldNumber(std::string type, int levelId, int number, Callback callback) {
  NetworkService().CallAPI(
      fmt::format("{}&number={}", Address("v1/credit/add-number", EscapeUrl(type), levelId), number),
      Read(std::move(callback)));
}

}  // namespace GoldDal

}  // namespace sprout
