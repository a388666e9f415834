#pragma once
// The device's default microphone, in one channel. For the main thread.
#include <memory>

#include "engine/sound/Clip.h"

namespace sprout::Microphone {

bool IsThere();
// Ends a running recording and begins one of at most so many seconds. The clip has that length and is silent
// until the recording ends; then it holds what was heard, followed by silence. None without a microphone.
std::shared_ptr<Clip> Start(double seconds, int rate);
void End();
bool IsRecording();
double RecordedSeconds();  // of the present recording, or the last one
// The latest samples of the running recording; none while it has fewer than that.
std::vector<int16_t> LatestSamples(size_t count);

// From now on every recording hears this clip from its start, by the frames' clock, or else silence.
void Simulate(std::shared_ptr<Clip> heard, bool isThere = true);
void UseDevice();

}  // namespace sprout::Microphone
