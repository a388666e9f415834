#include "developer/MakersMenu.h"
#include "navigation/SubAppEntry.h"
#include "platform/ApplicationUtil.h"

namespace sprout {

// Opens the mathematics sub-app as a link in a partner's application does.
static Action EntersWith(const char* pageAction) {
  return [pageAction] {
    ApplicationUtil::KdvPageAction = pageAction;
    EnterSubApp(AppType::Math);
  };
}

static const MakersPage page("Math", {{"Home", EntersWith("")},
                                      {"Level 1", EntersWith("math_lesson1")},
                                      {"Third category", EntersWith("math_classify3")}});

}  // namespace sprout
