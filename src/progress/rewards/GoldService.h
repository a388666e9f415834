#pragma once
// Coins that a child has earned and the server has not counted yet. Screens book an award by
// ApplicationUtil::SetGoldNumTemp; menus that show the balance bring it here and send everything:
//
//   GoldService::getInstance().TakePending();
//   GoldService::getInstance().UpdateToClound([](int balance, std::string msg) { … });
//
// Book an award right beside the call that records its lesson: then both are saved together, see Saving.h.
#include <string>
#include <vector>

#include "platform/Singleton.h"
#include "progress/stores/LearnerList.h"

namespace sprout {

struct GoldRecordInfo {
  int num = 0;
  std::string type;
  int sn = 0;  // level, item or video for which they were given
  // Tells this award from all others. The server counts it once, however often a lost answer has it sent.
  std::string mark = {};
  bool operator==(const GoldRecordInfo&) const = default;
};

enum class AddGoldType { Game, BookRead, BookFollowRead, Exam, Stroke, Spell, WordCard, Song };
DESCRIBE_ENUM(AddGoldType, Game, BookRead, BookFollowRead, Exam, Stroke, Spell, WordCard, Song);

class GoldService : public Singleton<GoldService> {
 public:
  using Callback = std::function<void(int balance, std::string msg)>;  // the balance is -1 when it failed

  GoldService();
  const std::vector<GoldRecordInfo>& GetList() const { return *gold; }
  void ResetList();
  // At a logout. Coins belong to the literacy learner, wherever they were earned; none may wait for the next
  // child.
  static void DropLedger();
  void SetList(std::vector<GoldRecordInfo> list);
  void AddRecord(AddGoldType kind, int goldNum, int levelId);
  void AddRecord(std::string type, int goldNum, int levelId);
  void SaveConfig() { gold.Change(); }
  bool CanRewardGold(AddGoldType, int) const { return true; }

  void TakePending();       // awards that screens have booked, as one record
  int Unconfirmed() const;  // coins
  // Sends all records; not called back when there are none. A call while an answer is on its way waits for
  // it.
  void UpdateToClound(Callback callbackGold = {});

 private:
  void MarkAll();
  void Send();
  static void SendSaved(std::vector<GoldRecordInfo> sent, std::string ledger,
                        std::vector<Callback> callbacks);
  void SendRest(int balance);
  static void Remove(const std::vector<GoldRecordInfo>& sent, const std::string& ledger);
  LearnerList<GoldRecordInfo> gold;
  std::vector<Callback> waiting;
  bool isSending = false;
};

// The callbacks get how many coins the server has added, and the new balance, which is also the learner's
// gold by then.
namespace GoldDal {
using Callback = std::function<void(bool isOk, std::string msg, int num, int balance)>;
void BatchAdd(std::string strJson, Callback callback);
void AddGold(std::string_view type, int levelId, Callback callback);
void AddGoldNumber(std::string type, int levelId, int number, Callback callback);
}  // namespace GoldDal

}  // namespace sprout
