#pragma once
// Logs the learner in at the pinyin back end with the app centre's account, merges the stored progress and
// opens the pinyin sub-app. Shows messages in the app centre's boxes, because those of the sub-app don't
// exist yet.
#include <memory>

#include "accounts/UserDalSpell.h"
#include "navigation/SubAppEntry.h"

namespace sprout {

class SpellLogin {
 public:
  explicit SpellLogin(std::shared_ptr<SubAppEntry> entry);

  void GuestLogin() const;
  void LoginByPhoneNum(const std::string& phoneNumber) const;
  // Logs in with the account that the tablet's manufacturer has stored on the tablet.
  void LoginByPartner() const;
  // Logs in with a token. Empty arguments stand for the user id and token that are stored on the device.
  void LoginVerifyToken(std::string user_id, std::string verifyToken) const;

 private:
  using Answer = LoginResult<UserInfoPinYin>;
  // A function that sends the login request. Name and identity number may be empty.
  using Request = std::function<void(std::string name, std::string id_Card, UserDalSpell::Callback)>;
  void Send(const Request& request, std::optional<LoginTypePinYin> type, std::string failure = {}) const;
  std::optional<UserInfoPinYin> StoredLearner() const;
  void LoginSuccessWithVerify(const Answer& answer, const Request& request) const;
  void LoginSuccess(const UserInfoPinYin& userInfo) const;
  // Returns whether the learner may enter the pinyin sub-app; if not, shows the reason.
  bool MayEnter(const UserInfoPinYin& userInfo) const;
  void verifyName(const Request& request) const;
  void UpdateProgress(const UserInfoPinYin& userInfo) const;

  std::shared_ptr<SubAppEntry> entry;
  UserDalSpell dal;
};

}  // namespace sprout
