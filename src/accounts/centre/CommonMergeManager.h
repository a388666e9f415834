#pragma once
// One login for all five back ends, and small services of the app centre that many screens use.
#include <functional>
#include <string>
#include <string_view>

#include "engine/core/Event.h"
#include "platform/SubApp.h"

namespace sprout {

namespace CommonMergeManager {

// Logs the hub's account in everywhere. `callback` runs once, after the fifth answer; whether a back end
// accepted it, its login state tells. A run that begins before the last one has ended takes over its answers.
void StartAllUserLogin(Action callback = {});
void LoginForAllApps(const std::string& mobile,
                     Action done);  // the pinyin part of it; `done` runs in any case

void SetApptype();  // to the installed edition's application

void ShowWebService();  // the page of the customer service, in the device's browser
// A sub-app's own page of it.
std::string ServiceAddress(AppType app, std::string_view userId, std::string_view nickname);
void ShowWebExtension(std::string address);

bool IsPopularize();      // published by a channel that advertises
bool RegisterSevenDay();  // the first call was more than seven days ago

// Once a day for each application, when a lesson is opened.
void CenterAppStartChinese(), CenterAppStartSpell(), CenterAppStartMath(), CenterAppStartEnglish(),
    CenterAppStartKnow();

void SongAppLogin(const std::string& mobile);  // on the partner's tablet

}  // namespace CommonMergeManager

}  // namespace sprout
