#pragma once
#include "platform/AppConst.h"
#include "ui/GameManager.h"
#include "ui/Say.h"

namespace sprout {

// Shows why a package couldn't be downloaded. Does nothing for an empty message.
inline void ShowPackageFailure(const std::string& message, TextAnchor align = TextAnchor::MiddleLeft) {
  if (message == AppConst::NoNetworkAlertMsg) GameManager::Instance().ShowNetworkAlert(message);
  else if (!message.empty()) ShowMsg(message, {}, align);
}

}  // namespace sprout
