#pragma once
// Lets the application mute certain clips. Muted clips last as long as audible ones.

namespace sprout {

class Clip;
inline bool (*isClipMuted)(const Clip&) = nullptr;  // called when a clip starts; null: no clip is muted

}  // namespace sprout
