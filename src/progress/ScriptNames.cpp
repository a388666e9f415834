// Lets level scripts award coins to the child.
#include "progress/rewards/GoldService.h"

namespace sprout {

DESCRIBE_NAMESPACE(GoldDal, Function(AddGoldNumber));

}  // namespace sprout
