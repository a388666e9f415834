#pragma once
// The parents' rules for downloads. Without a network there are none. Over mobile data they are forbidden, or
// an adult must agree once a day.
#include <functional>
#include <string>

namespace sprout {

using GateCallback = std::function<void(bool passed)>;
using MessageCallback = std::function<void(std::string)>;

namespace DownloadHelper {
// Returns true if a download may start now. If an adult has to agree first, the parental gate opens and
// actionParentalgate gets the answer. Other reasons go to actionAlertMsg, or are shown if that is empty. With
// noAlert, nothing is shown or called.
bool CheckPermissions(GateCallback actionParentalgate = {}, MessageCallback actionAlertMsg = {},
                      bool noAlert = false);
}  // namespace DownloadHelper

// The version for pinyin: closing the parental gate calls nothing, and a missing network is reported only to
// actionAlertMsg.
namespace DownloadHelperSpell {
bool CheckPermissions(GateCallback actionParentalgate = {}, MessageCallback actionAlertMsg = {},
                      bool noAlert = false);
}  // namespace DownloadHelperSpell

}  // namespace sprout
