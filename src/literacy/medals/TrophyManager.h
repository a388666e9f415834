#pragma once
// The medals of literacy: ten for learned levels and one for coming back. The preferences remember which are
// earned, and the server hears of each. As a component this is the root of the medal wall.
#include <string>
#include <vector>

#include "engine/core/Object.h"

namespace sprout {

class TrophyManager : public Component {
 public:
  static constexpr int LoginMedal = 11;  // the last one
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

  static bool GetCache(int id);  // whether it is earned
  static void DeleteAllKey();    // on this device: for a logout
  static void DeleteCache();     // and on the server: for a reset of the course
  void ClickClose();

  // The preferences hold "true", or nothing.
  static bool IsSet(const std::string& key);
  static void Set(const std::string& key);
  static void Report(int id, bool isEarned);  // once, whatever becomes of it
};

}  // namespace sprout
