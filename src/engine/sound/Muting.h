#pragma once
// Lets the application mute certain clips. Muted clips last as long as audible ones.

namespace sprout {

class Clip;
// Returns true for clips that must be silent; null: all clips are audible.
inline bool (*isClipMuted)(const Clip&) = nullptr;

}  // namespace sprout
