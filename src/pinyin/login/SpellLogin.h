#pragma once
// Logs the app centre's account in at the pinyin back end, merges the learner's progress and opens pinyin.
// Uses the app centre's message boxes, because pinyin's own don't exist yet.
#include <memory>

#include "accounts/UserDalSpell.h"
#include "navigation/SubAppEntry.h"

namespace sprout {

class SpellLogin {
 public:
  explicit SpellLogin(std::shared_ptr<SubAppEntry> entry);

  void GuestLogin() const;
  void LoginByPhoneNum(const std::string& phoneNumber) const;
  void LoginByPartner() const;  // uses the account that a partner tablet has stored
  void LoginVerifyToken(std::string user_id,
                        std::string verifyToken) const;  // empty arguments mean the stored user and token

 private:
  using Answer = LoginResult<UserInfoPinYin>;
  // A login request. Name and identity number may be empty.
  using Request = std::function<void(std::string name, std::string id_Card, UserDalSpell::Callback)>;
  void Send(const Request& request, std::optional<LoginTypePinYin> type, std::string failure = {}) const;
  std::optional<UserInfoPinYin> StoredLearner() const;
  void LoginSuccessWithVerify(const Answer& answer, const Request& request) const;
  void LoginSuccess(const UserInfoPinYin& userInfo) const;
  bool MayEnter(const UserInfoPinYin& userInfo) const;  // if not, shows the reason and cancels the entry
  void verifyName(const Request& request) const;
  void UpdateProgress(const UserInfoPinYin& userInfo) const;

  std::shared_ptr<SubAppEntry> entry;
  UserDalSpell dal;
};

}  // namespace sprout
