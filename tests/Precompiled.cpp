#include "tests/Precompiled.h"
