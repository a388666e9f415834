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
  int sn = 0;  // the number of the level, book, song or film for which the child got the coins
  // A unique text that identifies this award. If an answer was lost and the award is sent again, the server
  // recognises it by this mark and doesn't count it twice.
  std::string mark = {};
  bool operator==(const GoldRecordInfo&) const = default;
};

enum class AddGoldType { Game, BookRead, BookFollowRead, Exam, Stroke, Spell, WordCard, Song };
DESCRIBE_ENUM(AddGoldType, Game, BookRead, BookFollowRead, Exam, Stroke, Spell, WordCard, Song);

class GoldService : public Singleton<GoldService> {
 public:
  // `balance` is how many coins the learner now has, or -1 if the request has failed.
  using Callback = std::function<void(int balance, std::string msg)>;

  GoldService();
  const std::vector<GoldRecordInfo>& GetList() const { return *gold; }
  void ResetList();
  // Called when the learner logs out. Awards that weren't stored yet are stored for this learner, so that the
  // next child doesn't get them.
  static void CloseLedger();
  void SetList(std::vector<GoldRecordInfo> list);
  void AddRecord(AddGoldType kind, int goldNum, int levelId);
  void AddRecord(std::string type, int goldNum, int levelId);
  void SaveConfig() { gold.Change(); }
  bool CanRewardGold(AddGoldType, int) const { return true; }

  // Moves the coins that screens have awarded into the list of unsent awards, as one award.
  void TakePending();
  int Unconfirmed() const;  // number of coins that the server hasn't counted yet
  // Sends all awards to the server. If there are none, `callbackGold` isn't called. During another request,
  // the call waits for its end.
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

// Requests to the server that add coins. The callback's `num` is how many coins the server has added, and
// `balance` how many the learner now has; that number is already stored on the device.
namespace GoldDal {
using Callback = std::function<void(bool isOk, std::string msg, int num, int balance)>;
void BatchAdd(std::string strJson, Callback callback);
void AddGold(std::string_view type, int levelId, Callback callback);
void AddGoldNumber(std::string type, int levelId, int number, Callback callback);
}  // namespace GoldDal

}  // namespace sprout
