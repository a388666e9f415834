#include "lessons/Install.h"

#include "lessons/script/AppDomainBll.h"
#include "navigation/loading/LoadControllers.h"

namespace sprout::lessons {

void Install() { DropLevelScriptsWith(AppDomainBll::DestoryInstance); }

}  // namespace sprout::lessons
