#pragma once
// Asks the back end of the app centre whether a learner has already seen the app centre's tutorial, and
// reports that it was seen.
#include <functional>

namespace sprout::MainBootstrapDal {

// `ok` says whether the server has answered, `count` how often the learner has seen the tutorial.
using Callback = std::function<void(bool ok, int count)>;
void CheckBootstrap(Callback callback = {});
void AddBootstrap(Callback callback = {});

}  // namespace sprout::MainBootstrapDal
