#pragma once
// The device asks for an install to be reported by sending "Request…Activate" with its advertising identifier
// to the object "AndroidRequestObject" (literacy), "AndroidRequestAbc" (English) or "AndroidRequestKnow"
// (knowledge).

namespace sprout {

void CreateActivationReceivers();  // they survive scene changes

}  // namespace sprout
