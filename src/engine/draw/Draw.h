#pragma once
// Includes everything needed to show something: pictures, the painter, the window and the counter of screen
// changes.
#include "engine/core/ScreenVersion.h"
#include "engine/draw/Painter.h"
#include "engine/draw/Picture.h"
#include "engine/draw/Window.h"
