#pragma once
// Simulates the phone's recorder and its scoring of spoken English. Recordings are only kept in memory.
#include <string>

namespace sprout::DeviceRecorder {

// Records the child saying `sentence`. The score is later sent to `method` of `object`, as "85+DETAIL", or
// "0+silence" if nothing was heard. Without a microphone or a scorer, it is a message for the user that
// begins with "error".
void Start(std::string sentence, std::string object, std::string method);
void WarnWithoutMicrophone();  // warns if there is no microphone, once until Release
void PlayBack();               // plays the recording, after ending it if necessary
void Score();                  // scores the recording, after ending it if necessary
void Release();                // deletes the recording and cancels its scoring

}  // namespace sprout::DeviceRecorder
