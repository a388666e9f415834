#pragma once
// The headers that nearly every file needs. They are precompiled, so including this costs no build time.
#include <algorithm>
#include <array>
#include <chrono>
#include <cmath>
#include <cstdint>
#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <unordered_map>
#include <utility>
#include <variant>
#include <vector>

#include <fmt/format.h>

#include "engine/core/Log.h"
#include "engine/core/Type.h"
#include "engine/core/World.h"
