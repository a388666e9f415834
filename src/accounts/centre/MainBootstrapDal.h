#pragma once
// Whether a learner has already seen the home screen's first guide; the app centre remembers it.
#include <functional>

namespace sprout::MainBootstrapDal {

// Answered with whether the server was reached, and how often the guide was recorded.
using Callback = std::function<void(bool ok, int count)>;
void CheckBootstrap(Callback callback = {});
void AddBootstrap(Callback callback = {});

}  // namespace sprout::MainBootstrapDal
