#pragma once
// Calls that failed are told to the maker, so that faults in the field are seen: which address, which error,
// under which circumstances, but never who or what. Nothing is kept or sent before the agreement was
// accepted.
#include <functional>
#include <string>

#include "engine/web/Web.h"

namespace sprout {

struct FailedCall {
  std::string service;  // the client that made it
  std::string url;
  TextPairs headers, form;
  std::string error;
};
// Sent at once; what cannot be delivered waits in a file.
void ReportFailedCall(const FailedCall& call);

// Sends what has been waiting, one after the other; home screens ask for it when they open.
void SendWaitingReports();

// Whether anything at all may be told about faults.
bool MayTellFaults();

// A text without long numbers, such as those of phones, and without what addresses in it carry.
std::string WithoutPersonalData(std::string_view text);

}  // namespace sprout
