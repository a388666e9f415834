#pragma once
// Simulates how a phone records a child speaking English and rates the pronunciation. The recordings are kept
// only in memory.
#include <string>

namespace sprout::DeviceRecorder {

// Starts to record the child saying `sentence`. The rating is later sent to the function `method` of the
// object `object`, as a text such as "85+DETAIL", or "0+silence" if nothing was heard. Without a microphone,
// or if the pronunciation can't be rated, the text is a message for the user that begins with "error".
void Start(std::string sentence, std::string object, std::string method);
// Tells the user if there is no microphone. The message appears only once until Release is called.
void WarnWithoutMicrophone();
void PlayBack();  // plays the recording; if it is still running, ends it first
void Score();     // rates the pronunciation; if the recording is still running, ends it first
void Release();   // deletes the recording and stops rating it

}  // namespace sprout::DeviceRecorder
