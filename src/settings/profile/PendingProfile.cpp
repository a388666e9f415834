/*
 * Moves a profile between the server's UserInfo, the unsaved copy and the values stored on the
 * device. Take reads a loaded profile, Refresh merges a newer one without losing the parents'
 * edits, DiffersFromStored finds unsaved changes, and WriteInto prepares the data for saving. The
 * English sub-app has its own field for the name.
 */
#include "settings/profile/PendingProfile.h"

#include "platform/PreferenceKeys.h"

namespace sprout {

std::string StoredName(const SubApp& app) {
  return app.type == AppType::English ? EnglishMembership.EnNickname() : LoginState(app).Nickname();
}

void PendingProfile::Take(const UserInfo& info, const SubApp& app) {
  tempBabyName = app.type == AppType::English ? info.EnNickname : info.NickName;
  // A gender outside 0 to 2 leaves the earlier value in place, so a caller that wants 0 instead
  // must start with an empty profile.
  if (info.Gender >= 0 && info.Gender <= 2) tempGender = info.Gender;
  tempAvatar = info.Avatar;
  tempAvatarType = info.NewAvatar;
  tempIsSystemAvatar = info.IsSystemAvatar;
  tempAge = info.Age;
  tempPostName = info.PostName;
  tempPostAddress = info.PostAddress;
}

void PendingProfile::Refresh(const PendingProfile& before, const PendingProfile& loaded) {
  const auto refresh = [&](auto field) {
    // If the name was "A" and parents typed "B", "B" stays; if it is still "A", the loaded name
    // replaces it.
    if (this->*field == before.*field) this->*field = loaded.*field;
  };
  refresh(&PendingProfile::tempBabyName);
  refresh(&PendingProfile::tempGender);
  refresh(&PendingProfile::tempAge);
  refresh(&PendingProfile::tempPostName);
  refresh(&PendingProfile::tempPostAddress);
  // The three picture fields are kept or replaced together, since a new address with an old number
  // would describe two different pictures.
  if (tempAvatar != before.tempAvatar || tempAvatarType != before.tempAvatarType) return;
  tempAvatar = loaded.tempAvatar;
  tempAvatarType = loaded.tempAvatarType;
  tempIsSystemAvatar = loaded.tempIsSystemAvatar;
}

bool PendingProfile::DiffersFromStored(const SubApp& app) const {
  const LoginState stored(app);
  // In the literacy sub-app, an uploaded photo is saved at once. So the picture counts as an unsaved change
  // only if another built-in one was chosen, or if a built-in one has replaced a photo.
  const bool isOtherAvatar =
      app.type == AppType::Chinese
          ? stored.NewAvatar() != tempAvatarType || (IsAddress(stored.Avatar()) && !IsAddress(tempAvatar))
          : stored.Avatar() != tempAvatar;
  return StoredName(app) != tempBabyName || isOtherAvatar ||
         app.Key(UserDefaultKey::PostName).Get() != tempPostName ||
         app.Key(UserDefaultKey::PostAddress).Get() != tempPostAddress || stored.Gender() != tempGender ||
         stored.UserAge() != tempAge;
}

void PendingProfile::WriteInto(UserInfo& info, const SubApp& app) const {
  info.NickName = tempBabyName;
  if (app.type == AppType::English) info.EnNickname = tempBabyName;
  info.Avatar = tempAvatar;
  info.NewAvatar = tempAvatarType;
  info.IsSystemAvatar = tempIsSystemAvatar;
  info.Gender = tempGender;
  info.Age = tempAge;
  info.PostName = tempPostName;
  info.PostAddress = tempPostAddress;
}

}  // namespace sprout
