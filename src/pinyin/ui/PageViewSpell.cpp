/*
 * Registers the pinyin page view, with its SwitchPageTo method, and the dots.
 */
#include "pinyin/ui/PageViewSpell.h"

namespace sprout {

DESCRIBE(PageViewSpell, Base(PageView), Method(SwitchPageTo));
DESCRIBE(PageControlSpell, Base(PageControl));

}  // namespace sprout
