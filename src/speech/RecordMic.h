#pragma once
// Records a child that reads aloud:
//
//   clip = RecordMic::StartRecord(5);   // none without a microphone
//   RecordMic::StopRecord();            // from now on the clip holds what was heard
//   clip = EncodeWave::TrimSilence(clip.get(), 0);   // none when nothing was heard
//   RecordMic::SaveRecord(clip.get(), "p1", "BookRecordTemp3");
#include "speech/EncodeWave.h"

namespace sprout {

namespace RecordMic {
inline constexpr int samplingRate = 44100;
std::shared_ptr<Clip> StartRecord(int Recordlength);  // at most so many seconds
void StopRecord();
void PlayRecord(std::shared_ptr<Clip> clip);
// Into the folder `filePath`, which ends with "/", or else into that folder of the data folder. A failure is
// logged.
bool SaveRecord(const Clip* clip, const std::string& _name, const std::string& folder_name,
                std::string filePath = {});
}  // namespace RecordMic

namespace RecordMicSpell {
using RecordMic::samplingRate, RecordMic::StartRecord, RecordMic::StopRecord;
enum class EncodeFormat { Wave, MP3 };  // nothing is written as MP3
bool SaveRecord(const Clip* clip, const std::string& _name, EncodeFormat format, std::string filePath = {});
}  // namespace RecordMicSpell

}  // namespace sprout
