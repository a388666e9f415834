#pragma once
// The child's profile while the parents are editing it, before it is saved.
#include "accounts/Membership.h"

namespace sprout {

struct PendingProfile {
  std::string tempBabyName;  // the nickname; in English, the English name
  int tempGender = 0;        // 0 unknown, 1 boy, 2 girl
  std::string tempAvatar;
  int tempAvatarType = 0;  // number of literacy's built-in avatar
  bool tempIsSystemAvatar = false;
  int tempAge = 0;
  std::string tempPostName, tempPostAddress;

  void Take(const UserInfo& info, const SubApp& app);
  // Takes over a newly loaded profile, except for fields that were edited since `before`.
  void Refresh(const PendingProfile& before, const PendingProfile& loaded);
  bool DiffersFromStored(const SubApp& app) const;
  void WriteInto(UserInfo& info, const SubApp& app) const;
};

std::string StoredName(const SubApp& app);
// An avatar is either the web address of a picture or the number of a built-in one.
inline bool IsAddress(std::string_view avatar) { return avatar.find("://") != avatar.npos; }

}  // namespace sprout
