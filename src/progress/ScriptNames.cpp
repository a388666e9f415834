// What level scripts reach of the coins.
#include "progress/rewards/GoldService.h"

namespace sprout {

DESCRIBE_NAMESPACE(GoldDal, Function(AddGoldNumber));

}  // namespace sprout
