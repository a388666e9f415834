#pragma once
// Every error that is logged is told to the maker once in a run, with the place where it happened.

namespace sprout {

void StartErrorReports();  // from now on; the application's one listener of the log

}  // namespace sprout
