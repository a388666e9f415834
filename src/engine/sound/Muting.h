#pragma once
// A hook with which the application mutes certain clips. They still take their full time.

namespace sprout {

class Clip;
inline bool (*isClipMuted)(const Clip&) = nullptr;  // called when a clip starts

}  // namespace sprout
