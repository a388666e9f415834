#pragma once
// The medals of literacy: ten for learned levels, and one for returning on another day. The preferences
// store which ones are earned, and each is reported to the server. As a component, this class is the root
// of the medal wall.
#include <string>
#include <vector>

#include "engine/core/Object.h"

namespace sprout {

class TrophyManager : public Component {
 public:
  static constexpr int LoginMedal = 11;  // the number of the medal for returning, which is the last one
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

  static bool GetCache(int id);  // whether the medal is earned
  static void DeleteAllKey();    // deletes the medals on this device, after a logout
  static void DeleteCache();     // also deletes the medals on the server, when the course is reset
  void ClickClose();

  // Reads or sets a mark in the preferences; a set mark is stored as "true".
  static bool IsSet(const std::string& key);
  static void Set(const std::string& key);
  static void Report(int id, bool isEarned);  // sends the report once and ignores errors
};

}  // namespace sprout
