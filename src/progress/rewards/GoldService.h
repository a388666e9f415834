#pragma once
// Keeps the coins that a child has earned until the server has counted them. Screens book an award with
// ApplicationUtil::SetGoldNumTemp; menus that show the balance collect the booked awards and send them:
//
//   GoldService::getInstance().TakePending();
//   GoldService::getInstance().UpdateToClound([](int balance, std::string msg) { … });
//
// Book an award directly next to the call that stores the lesson's result: then both are saved together, see
// Saving.h.
#include <string>
#include <vector>

#include "platform/Singleton.h"
#include "progress/stores/LearnerList.h"

namespace sprout {

struct GoldRecordInfo {
  int num = 0;
  std::string type;
  int sn = 0;  // the level, item or video that earned the coins
  // A unique mark for this award. The server counts each mark only once, even if the award is sent again
  // after a lost answer.
  std::string mark = {};
  bool operator==(const GoldRecordInfo&) const = default;
};

enum class AddGoldType { Game, BookRead, BookFollowRead, Exam, Stroke, Spell, WordCard, Song };
DESCRIBE_ENUM(AddGoldType, Game, BookRead, BookFollowRead, Exam, Stroke, Spell, WordCard, Song);

class GoldService : public Singleton<GoldService> {
 public:
  // The balance is -1 if the request has failed.
  using Callback = std::function<void(int balance, std::string msg)>;

  GoldService();
  const std::vector<GoldRecordInfo>& GetList() const { return *gold; }
  void ResetList();
  // Called at a logout: books pending awards to the literacy learner who earned them, so that the next child
  // doesn't get them.
  static void DropLedger();
  void SetList(std::vector<GoldRecordInfo> list);
  void AddRecord(AddGoldType kind, int goldNum, int levelId);
  void AddRecord(std::string type, int goldNum, int levelId);
  void SaveConfig() { gold.Change(); }
  bool CanRewardGold(AddGoldType, int) const { return true; }

  void TakePending();       // moves the awards booked by screens into the list, as one record
  int Unconfirmed() const;  // number of coins that the server has not counted yet
  // Sends all awards. Without any, `callbackGold` is not called. A call during a running request is answered
  // after that one.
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

// Requests to the server about coins. `num` is how many coins the server has added, `balance` the new total,
// which is then already stored as the learner's gold.
namespace GoldDal {
using Callback = std::function<void(bool isOk, std::string msg, int num, int balance)>;
void BatchAdd(std::string strJson, Callback callback);
void AddGold(std::string_view type, int levelId, Callback callback);
void AddGoldNumber(std::string type, int levelId, int number, Callback callback);
}  // namespace GoldDal

}  // namespace sprout
