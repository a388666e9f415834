#pragma once
// The child's profile with the changes that parents haven't saved yet.
#include "accounts/Membership.h"

namespace sprout {

struct PendingProfile {
  std::string tempBabyName;  // the child's nickname; in the English sub-app, the English name
  int tempGender = 0;        // 0 if unknown, 1 for a boy, 2 for a girl
  std::string tempAvatar;
  int tempAvatarType = 0;  // the number of a built-in profile picture in the literacy sub-app
  bool tempIsSystemAvatar = false;
  int tempAge = 0;
  std::string tempPostName, tempPostAddress;

  void Take(const UserInfo& info, const SubApp& app);
  // Takes over a newly loaded profile. Fields that parents have changed since `before` stay as they are.
  void Refresh(const PendingProfile& before, const PendingProfile& loaded);
  bool DiffersFromStored(const SubApp& app) const;
  void WriteInto(UserInfo& info, const SubApp& app) const;
};

std::string StoredName(const SubApp& app);
// Whether a profile picture is given by its URL. Otherwise it is the number of a built-in one.
inline bool IsAddress(std::string_view avatar) { return avatar.find("://") != avatar.npos; }

}  // namespace sprout
