#pragma once
// The messages that are shown when a training package can't be downloaded.
#include <string>

#include "engine/web/Web.h"

namespace sprout::TrainHttpDownload {

// Returns the text to show. `message` comes from the downloader; `refusal` is the server's reply, which is
// empty if the disk caused the error.
std::string FailedText(const std::string& message, const WebReply& refusal);

}  // namespace sprout::TrainHttpDownload
