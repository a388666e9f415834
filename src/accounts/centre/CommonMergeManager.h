#pragma once
// Logs in to all five sub-apps. Also has small functions that many screens use, for example for the customer
// service and for statistics.
#include <functional>
#include <string>
#include <string_view>

#include "engine/core/Event.h"
#include "platform/SubApp.h"

namespace sprout {

namespace CommonMergeManager {

// Logs the learner in to every sub-app, with the account of the app centre. `callback` runs once, after the
// last answer, even if logins have failed; the sub-apps' login states say which have succeeded.
void StartAllUserLogin(Action callback = {});
// Logs in to the pinyin sub-app, despite the name. `done` is called in any case.
void LoginForAllApps(const std::string& mobile, Action done);

// Switches to the sub-app around which the installed edition is built; to the literacy sub-app if it is built
// around the knowledge courses.
void SetApptype();

void ShowWebService();  // opens the web page of the customer service in the browser
// Returns the URL of a sub-app's own customer service.
std::string ServiceAddress(AppType app, std::string_view userId, std::string_view nickname);
void ShowWebExtension(std::string address);

bool IsPopularize();  // whether the application came from an app store or platform that advertises it
// Whether the application has been in use for more than seven days, counted from the first call of this
// function.
bool RegisterSevenDay();

// Called when a lesson of the sub-app opens. Each function sends one report a day, for statistics.
void CenterAppStartChinese(), CenterAppStartSpell(), CenterAppStartMath(), CenterAppStartEnglish(),
    CenterAppStartKnow();

// Logs in to the separate application for songs, on tablets whose manufacturer has its own accounts.
void SongAppLogin(const std::string& mobile);

}  // namespace CommonMergeManager

}  // namespace sprout
