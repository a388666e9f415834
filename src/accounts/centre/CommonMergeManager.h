#pragma once
// Logs in at the back ends of all five sub-apps, and offers small services of the app centre to many screens.
#include <functional>
#include <string>
#include <string_view>

#include "engine/core/Event.h"
#include "platform/SubApp.h"

namespace sprout {

namespace CommonMergeManager {

// Logs the app centre's account in at every sub-app. `callback` runs once, after the last answer; ask each
// sub-app's login state whether its login has succeeded.
void StartAllUserLogin(Action callback = {});
void LoginForAllApps(const std::string& mobile,
                     Action done);  // logs in to pinyin only; `done` runs in any case

void SetApptype();  // makes the installed edition's sub-app the one in use

void ShowWebService();  // opens the customer service's page in the browser
// The address of a sub-app's own customer service page.
std::string ServiceAddress(AppType app, std::string_view userId, std::string_view nickname);
void ShowWebExtension(std::string address);

bool IsPopularize();      // whether the channel is one that advertises the application
bool RegisterSevenDay();  // whether this function was first called more than seven days ago

// Called when a lesson opens; each reports its sub-app to the statistics once a day.
void CenterAppStartChinese(), CenterAppStartSpell(), CenterAppStartMath(), CenterAppStartEnglish(),
    CenterAppStartKnow();

void SongAppLogin(const std::string& mobile);  // logs in to the song application on the partner tablet

}  // namespace CommonMergeManager

}  // namespace sprout
