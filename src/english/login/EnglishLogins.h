#pragma once
// Shared by the login screens of the English edition.
#include "accounts/AccountClient.h"
#include "engine/core/Object.h"

namespace sprout::EnglishLogins {

using Success = std::function<void(const UserInfo&)>;
using Binding = std::function<void(LoginType, std::string data)>;

// A login that the back end may hold back until it is repeated with a name: the form's mode, and its values.
struct Attempt {
  Ref<Object> screen;  // holds the form; once it is gone, the answer leads nowhere
  std::string moduleName = "login";
  std::string token, snsInfo;
  LoginType boundType = LoginType::None;
  const char* form = "EnglishPrefabs/RealName/realNamePrefabsLogin";
};

// Hides the loading box, and says why the login failed, or asks for the name, or goes on with the account.
LoginCallback<UserInfo> Answer(Attempt attempt, Success success);
Success StoreTypeThen(LoginType type, Success success);  // stores the kind of the login first

// A login with what the device has told of a login elsewhere.
struct ProviderLogin {
  LoginType type;
  std::string data;
  Ref<Object> screen;
  Success success;
  Binding bind;  // in its place, when the account has to be joined to a phone number first

  void Start(std::string pushToken = {}) const;
  void OnAnswer(const LoginResult<UserInfo>& login, bool needsBinding) const;
};

void AskForConsent(std::string_view dialog, Object* parent, Action confirm, Action cancel);

}  // namespace sprout::EnglishLogins
