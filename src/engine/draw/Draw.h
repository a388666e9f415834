#pragma once
// Everything needed to show something: pictures, the painter, the window and the counter of changes.
#include "engine/core/ScreenVersion.h"
#include "engine/draw/Painter.h"
#include "engine/draw/Picture.h"
#include "engine/draw/Window.h"
