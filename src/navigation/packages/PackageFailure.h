#pragma once
#include "platform/AppConst.h"
#include "ui/GameManager.h"
#include "ui/Say.h"

namespace sprout {

// Tells the user why a package could not be downloaded. If the message is empty, nothing is shown.
inline void ShowPackageFailure(const std::string& message, TextAnchor align = TextAnchor::MiddleLeft) {
  if (message == AppConst::NoNetworkAlertMsg) GameManager::Instance().ShowNetworkAlert(message);
  else if (!message.empty()) ShowMsg(message, {}, align);
}

}  // namespace sprout
