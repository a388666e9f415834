#pragma once
// The desktop's stand-in for a phone's recorder and scorer of spoken English. Recordings stay in memory.
#include <string>

namespace sprout::DeviceRecorder {

// Records the child saying the sentence. The score will go to that method of that object, as "85+DETAIL",
// or as "0+silence"; when there is no microphone or no scorer, a text for people that begins with "error".
void Start(std::string sentence, std::string object, std::string method);
void WarnWithoutMicrophone();  // for screens that do not show that text; once until Release
void PlayBack();               // ends the recording first
void Score();                  // likewise
void Release();                // forgets the recording, and a score that is on its way

}  // namespace sprout::DeviceRecorder
