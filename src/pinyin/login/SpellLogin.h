#pragma once
// Carries the app centre's account into the pinyin back end, merges the progress and ends the entry. Its
// boxes are those of the GameManager: pinyin's own do not exist yet.
#include <memory>

#include "accounts/UserDalSpell.h"
#include "navigation/SubAppEntry.h"

namespace sprout {

class SpellLogin {
 public:
  explicit SpellLogin(std::shared_ptr<SubAppEntry> entry);

  void GuestLogin() const;
  void LoginByPhoneNum(const std::string& phoneNumber) const;
  void LoginByPartner() const;  // with the account that a partner's tablet has stored
  void LoginVerifyToken(std::string user_id,
                        std::string verifyToken) const;  // empty ones are the stored ones

 private:
  using Answer = LoginResult<UserInfoPinYin>;
  // A login, with the name and the identity number or without.
  using Request = std::function<void(std::string name, std::string id_Card, UserDalSpell::Callback)>;
  void Send(const Request& request, std::optional<LoginTypePinYin> type, std::string failure = {}) const;
  std::optional<UserInfoPinYin> StoredLearner() const;
  void LoginSuccessWithVerify(const Answer& answer, const Request& request) const;
  void LoginSuccess(const UserInfoPinYin& userInfo) const;
  bool MayEnter(const UserInfoPinYin& userInfo) const;  // else it says why and ends the entry
  void verifyName(const Request& request) const;
  void UpdateProgress(const UserInfoPinYin& userInfo) const;

  std::shared_ptr<SubAppEntry> entry;
  UserDalSpell dal;
};

}  // namespace sprout
