#include "engine/core/Common.h"
