#pragma once
// The child's profile as a parent is editing it, until it is saved.
#include "accounts/Membership.h"

namespace sprout {

struct PendingProfile {
  std::string tempBabyName;  // in English, the English name
  int tempGender = 0;        // 0 not given, 1 boy, 2 girl
  std::string tempAvatar;
  int tempAvatarType = 0;  // literacy's built-in avatar
  bool tempIsSystemAvatar = false;
  int tempAge = 0;
  std::string tempPostName, tempPostAddress;

  void Take(const UserInfo& info, const SubApp& app);
  // Goes over to the profile that has just been loaded, but for what was edited since `before`.
  void Refresh(const PendingProfile& before, const PendingProfile& loaded);
  bool DiffersFromStored(const SubApp& app) const;
  void WriteInto(UserInfo& info, const SubApp& app) const;
};

std::string StoredName(const SubApp& app);
// An avatar is the address of a picture or, like that of a new account, a number.
inline bool IsAddress(std::string_view avatar) { return avatar.find("://") != avatar.npos; }

}  // namespace sprout
