#pragma once
// Records mono sound from the default microphone. Main thread only.
#include <memory>

#include "engine/sound/Clip.h"

namespace sprout::Microphone {

bool IsThere();
// Starts a recording of at most so many seconds and ends a running one. The clip has its full length at once
// and is silent until the recording ends; then it holds the sound, followed by silence. Null if there is no
// microphone.
std::shared_ptr<Clip> Start(double seconds, int rate);
void End();
bool IsRecording();
double RecordedSeconds();  // the length of the current or last recording in seconds
// The latest samples of the current recording; empty while there are fewer than `count`.
std::vector<int16_t> LatestSamples(size_t count);

// For tests: each following recording contains this clip from its start; without a clip, it contains silence.
void Simulate(std::shared_ptr<Clip> heard, bool isThere = true);
void UseDevice();

}  // namespace sprout::Microphone
