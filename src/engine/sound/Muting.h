#pragma once
// Lets the application silence some clips. They still last as long as they would sound.

namespace sprout {

class Clip;
inline bool (*isClipMuted)(const Clip&) = nullptr;  // asked when a clip begins

}  // namespace sprout
