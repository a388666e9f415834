#pragma once
// Asks the app centre's back end whether a learner has already seen the home screen's first guide, and
// records that it was seen.
#include <functional>

namespace sprout::MainBootstrapDal {

// `ok` says whether the server was reached, `count` how often the guide has been recorded as seen.
using Callback = std::function<void(bool ok, int count)>;
void CheckBootstrap(Callback callback = {});
void AddBootstrap(Callback callback = {});

}  // namespace sprout::MainBootstrapDal
