// Gives level scripts the functions that award coins.
#include "progress/rewards/GoldService.h"

namespace sprout {

DESCRIBE_NAMESPACE(GoldDal, Function(AddGoldNumber));

}  // namespace sprout
