#pragma once
// `SubAppProfile` tells the shared screens for logins, agreements and parents what they need to know about a
// sub-app. Each sub-app registers its profile in its Install():
//
//   InstallProfile(AppType::Math, {.account = AccountWith<MathUserDal, MathMembership>,
//                                  .agreements = "zozid",
//                                  .options = {.timeLimit = {MathUserDefaultKey::TimeLimit, 30}, …}});
#include <functional>
#include <map>
#include <string>
#include <string_view>

#include "engine/core/Event.h"
#include "platform/LearningOptions.h"

namespace sprout {

// The learner who is logged in at a sub-app's back end.
struct LearnerProfile {
  std::string id, token, nickname, avatar, mobile;
};

struct SubAppAccount {
  LearnerProfile (*present)() = [] { return LearnerProfile(); };
  // `logIn` and `logInAsPartner` log in and store the account. They don't store it if `stays` returns false,
  // because another learner is logged in by then. `done` is called in any case.
  using Stays = std::function<bool()>;
  void (*logIn)(const std::string& mobile, Stays stays,
                Action done) = nullptr;  // logs in as a guest if `mobile` is empty
  void (*logInAsPartner)(const std::string& data, Stays stays, Action done) = nullptr;
};

// Preference keys for the film that introduces the application to parents.
struct GuideFilmKeys {
  PreferenceKey<std::string> address;
  PreferenceKey<int> isClosed, isSeen;
};

struct SubAppProfile {
  SubAppAccount account;
  std::string_view agreements;  // the folder on the web with the pages of the user agreement
  GuideFilmKeys guideFilm;
  LearningOptions options;
};
void InstallProfile(AppType app, SubAppProfile profile);
const SubAppProfile& ProfileOf(AppType app);
const std::map<AppType, SubAppProfile>& AllProfiles();

// Creates the account functions of a sub-app from its class for account requests and its login state.
template <class Client, const auto& state>
constexpr SubAppAccount AccountWith{
    .present =
        [] {
          return LearnerProfile{std::to_string(state.UserId()), state.UserToken(), state.Nickname(),
                                state.Avatar(), state.Mobile()};
        },
    .logIn =
        [](const std::string& mobile, SubAppAccount::Stays stays, Action done) {
          const auto keep = [stays, done](const auto& login) {
            if (login.userInfo && stays()) state.Renew(*login.userInfo);
            done();
          };
          if (mobile.empty()) Client().GuestLogin(keep);
          else Client().MobileLoginByOther(mobile, keep);
        },
    .logInAsPartner =
        [](const std::string& data, SubAppAccount::Stays stays, Action done) {
          Client().CorBalEntLogin(data, [stays, done](const auto& login) {
            if (login.userInfo && stays()) state.Renew(*login.userInfo);
            done();
          });
        },
};

}  // namespace sprout
