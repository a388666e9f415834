#pragma once
// The messages for a training package that does not arrive.
#include <string>

#include "engine/web/Web.h"

namespace sprout::TrainHttpDownload {

// `message` is the downloader's own; `refusal` is empty when the fault lies with the disk.
std::string FailedText(const std::string& message, const WebReply& refusal);

}  // namespace sprout::TrainHttpDownload
