#pragma once
// The messages that are shown when a training package can't be downloaded.
#include <string>

#include "engine/web/Web.h"

namespace sprout::TrainHttpDownload {

// Returns the message to show after a failed download. `message` is the downloader's text. `refusal` is the
// server's reply; it is empty if the error lies on the device, such as a full disk.
std::string FailedText(const std::string& message, const WebReply& refusal);

}  // namespace sprout::TrainHttpDownload
