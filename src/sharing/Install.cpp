/*
 * Routes play time checks to PromotionService through a static object, which outlives the call of
 * Install.
 */
#include "sharing/Install.h"

#include "sharing/attribution/PromotionService.h"
#include "ui/PlayTime.h"

namespace sprout::sharing {

void Install() {
  static struct : PlayTime {
    void CheckPlayTime() override { PromotionService::OfPackage().CheckPlayTime(); }
  } timers;
  promotionTime = &timers;
}

}  // namespace sprout::sharing
