#pragma once
// The parents' rules for downloads: none without a network; over mobile data none at all, or only after a
// grown-up has agreed, once a day.
#include <functional>
#include <string>

namespace sprout {

using GateCallback = std::function<void(bool passed)>;
using MessageCallback = std::function<void(std::string)>;

namespace DownloadHelper {
// Whether a download may start now. Otherwise a grown-up is asked, who answers actionParentalgate, or the
// reason goes to actionAlertMsg, without which it is shown. With noAlert nothing happens but the answer.
bool CheckPermissions(GateCallback actionParentalgate = {}, MessageCallback actionAlertMsg = {},
                      bool noAlert = false);
}  // namespace DownloadHelper

// Pinyin: a gate that is closed answers nobody, and without actionAlertMsg a missing network is not shown.
namespace DownloadHelperSpell {
bool CheckPermissions(GateCallback actionParentalgate = {}, MessageCallback actionAlertMsg = {},
                      bool noAlert = false);
}  // namespace DownloadHelperSpell

}  // namespace sprout
