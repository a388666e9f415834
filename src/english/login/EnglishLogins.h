#pragma once
// Functions that the login screens of the English edition share.
#include "accounts/AccountClient.h"
#include "engine/core/Object.h"

namespace sprout::EnglishLogins {

using Success = std::function<void(const UserInfo&)>;
using Binding = std::function<void(LoginType, std::string data)>;

// A login that the back end may refuse until it is repeated with the parent's real name. These values
// configure the form that asks for the name.
struct Attempt {
  Ref<Object> screen;  // contains the form; if it no longer exists, the reply is ignored
  std::string moduleName = "login";
  std::string token, snsInfo;
  LoginType boundType = LoginType::None;
  const char* form = "EnglishPrefabs/RealName/realNamePrefabsLogin";
};

// Returns a callback that hides the loading box and handles the back end's reply: it shows an error, asks
// for the real name, or calls `success` with the account.
LoginCallback<UserInfo> Answer(Attempt attempt, Success success);
Success StoreTypeThen(LoginType type, Success success);  // saves the kind of login, then calls `success`

// A login with the account of another provider. The device has supplied its data.
struct ProviderLogin {
  LoginType type;
  std::string data;
  Ref<Object> screen;
  Success success;
  Binding bind;  // called instead of `success` if the account has to be bound to a phone number first

  void Start(std::string pushToken = {}) const;
  void OnAnswer(const LoginResult<UserInfo>& login, bool needsBinding) const;
};

void AskForConsent(std::string_view dialog, Object* parent, Action confirm, Action cancel);

}  // namespace sprout::EnglishLogins
