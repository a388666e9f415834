#pragma once
// The medals of the literacy sub-app: ten for learned levels, and one for returning on another day. Which
// medals are earned is stored in the preferences and reported to the server.
#include <string>
#include <vector>

#include "engine/core/Object.h"

namespace sprout {

class TrophyManager : public Component {
 public:
  static constexpr int LoginMedal = 11;  // the number of the medal for returning on another day
  static constexpr const char *cacheName = "Trophy_Status: item", *signal = "Trophy_signal",
                              *firstSync = "Trophy_firstSync", *api_saveInfo = "v1/medal-status/save",
                              *api_getInfo = "v1/medal-status/list?user_id=";

  struct TrophyListModel {
    std::string user_id;
    int medal_id = 0, status = 0;
    bool HaveGotTrophy() const { return status == 1; }
    int Id() const { return medal_id; }
    int UserId() const;
  };
  struct TrophyModel {
    int err_code = 0;
    std::vector<TrophyListModel> data;
  };

  static bool GetCache(int id);  // returns whether the child has earned this medal
  static void DeleteAllKey();    // deletes the medals on this device; called after a logout
  // Deletes the medals on this device and on the server. Called when the learner's course is reset.
  static void DeleteCache();
  void ClickClose();

  // `IsSet` returns whether a mark is set in the preferences; `Set` sets it. Marks store, for example, which
  // medals are earned.
  static bool IsSet(const std::string& key);
  static void Set(const std::string& key);
  // Tells the server whether the child has earned a medal. Sends this only once, and ignores errors.
  static void Report(int id, bool isEarned);
};

}  // namespace sprout
