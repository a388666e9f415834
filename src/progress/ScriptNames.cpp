// The functions for coins that level scripts may call.
#include "progress/rewards/GoldService.h"

namespace sprout {

DESCRIBE_NAMESPACE(GoldDal, Function(AddGoldNumber));

}  // namespace sprout
