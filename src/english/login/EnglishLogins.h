#pragma once
// Functions for the login screens of the edition built around the English sub-app.
#include "accounts/AccountClient.h"
#include "engine/core/Object.h"

namespace sprout::EnglishLogins {

using Success = std::function<void(const UserInfo&)>;
using Binding = std::function<void(LoginType, std::string data)>;

// Describes a login and the form that asks for the parent's real name. The back end may refuse the login
// until it is repeated with that name.
struct Attempt {
  Ref<Object> screen;  // the screen that shows the form; if it was closed, the back end's reply is ignored
  std::string moduleName = "login";
  std::string token, snsInfo;
  LoginType boundType = LoginType::None;
  const char* form = "EnglishPrefabs/RealName/realNamePrefabsLogin";
};

// Returns a callback for the back end's reply to a login. It hides the loading box. Then it shows the error,
// asks for the parent's real name, or calls `success` with the account.
LoginCallback<UserInfo> Answer(Attempt attempt, Success success);
// Returns a callback that stores by which kind of account the learner has logged in, and then calls
// `success`.
Success StoreTypeThen(LoginType type, Success success);

// A login with an account of another provider. The device has supplied the account's data.
struct ProviderLogin {
  LoginType type;
  std::string data;
  Ref<Object> screen;
  Success success;
  Binding bind;  // called instead of `success` if a phone number must be added to the account first

  void Start(std::string pushToken = {}) const;
  void OnAnswer(const LoginResult<UserInfo>& login, bool needsBinding) const;
};

void AskForConsent(std::string_view dialog, Object* parent, Action confirm, Action cancel);

}  // namespace sprout::EnglishLogins
