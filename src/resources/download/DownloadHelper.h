#pragma once
// Checks whether a download is allowed. Without a network it is not. For downloads over mobile data, the
// parents can choose: they are forbidden, or an adult must allow them once a day.
#include <functional>
#include <string>

namespace sprout {

using GateCallback = std::function<void(bool passed)>;
using MessageCallback = std::function<void(std::string)>;

namespace DownloadHelper {
// Returns true if a download may start now. If an adult has to allow it first, the result is false and the
// parental gate opens; `actionParentalgate` receives the adult's answer. If it can't start for another
// reason, `actionAlertMsg` receives a message; without this callback, the message is shown to the user. With
// `noAlert`, nothing is shown and no callback is called.
bool CheckPermissions(GateCallback actionParentalgate = {}, MessageCallback actionAlertMsg = {},
                      bool noAlert = false);
}  // namespace DownloadHelper

// The variant for the pinyin sub-app. Closing the parental gate calls no callback here. A missing network is
// only reported to `actionAlertMsg` and never shown.
namespace DownloadHelperSpell {
bool CheckPermissions(GateCallback actionParentalgate = {}, MessageCallback actionAlertMsg = {},
                      bool noAlert = false);
}  // namespace DownloadHelperSpell

}  // namespace sprout
