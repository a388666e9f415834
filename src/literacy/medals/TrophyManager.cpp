/*
 * Keeps one text value per earned medal in the preferences and tells the server about changes.
 * Reading, setting and deleting build the same key from the prefix and the medal's number, so they
 * must change together.
 */
#include "literacy/medals/TrophyManager.h"

#include "accounts/Membership.h"
#include "engine/files/Preferences.h"
#include "navigation/loading/PackageSceneHelper.h"
#include "net/ApiClient.h"
#include "platform/AppConst.h"
#include "platform/DataConverter.h"

namespace sprout {

int TrophyManager::TrophyListModel::UserId() const { return DataConverter::ToInt(user_id); }

// A missing key reads as "false", so removing a key is enough to clear a mark.
bool TrophyManager::IsSet(const std::string& key) { return Preferences::GetText(key, "false") == "true"; }
void TrophyManager::Set(const std::string& key) { Preferences::Set(key, "true"); }

bool TrophyManager::GetCache(int id) { return IsSet(cacheName + std::to_string(id)); }

void TrophyManager::Report(int id, bool isEarned) {
  NetworkService().CallAPI(fmt::format("{}{}?user_id={}&medal_id={}&status={}", AppConst::ApiHost.Text(),
                                       api_saveInfo, Membership.UserId(), id, isEarned ? 1 : 0));
}

void TrophyManager::DeleteAllKey() {
  for (int id = 1; id <= LoginMedal; ++id) Preferences::Remove(cacheName + std::to_string(id));
  // Without these two marks, the medals for older progress are worked out again and the server is
  // asked again.
  Preferences::Remove(signal);
  Preferences::Remove(firstSync);
}

void TrophyManager::DeleteCache() {
  // Reports all 11 medals as not earned, whether or not they were marked on this device.
  for (int id = 1; id <= LoginMedal; ++id) Report(id, false);
  DeleteAllKey();
}

void TrophyManager::ClickClose() { PackageSceneHelper::LoadMainScene(); }

DESCRIBE(TrophyManager, Method(ClickClose));

}  // namespace sprout
