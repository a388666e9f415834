#pragma once
// Records a child who reads aloud:
//
//   clip = RecordMic::StartRecord(5);   // null without a microphone
//   RecordMic::StopRecord();            // from now on the clip holds the recording
//   clip = EncodeWave::TrimSilence(clip.get(), 0);   // null if the recording is silent
//   RecordMic::SaveRecord(clip.get(), "p1", "BookRecordTemp3");
#include "speech/EncodeWave.h"

namespace sprout {

namespace RecordMic {
inline constexpr int samplingRate = 44100;
// Starts to record, for at most `Recordlength` seconds.
std::shared_ptr<Clip> StartRecord(int Recordlength);
void StopRecord();
void PlayRecord(std::shared_ptr<Clip> clip);
// Saves a recording to the folder `filePath`, which must end with "/". If `filePath` is empty, saves it to
// the folder `folder_name` in the data folder. Returns false after an error.
bool SaveRecord(const Clip* clip, const std::string& _name, const std::string& folder_name,
                std::string filePath = {});
}  // namespace RecordMic

namespace RecordMicSpell {
using RecordMic::samplingRate, RecordMic::StartRecord, RecordMic::StopRecord;
// The file format of a recording. MP3 isn't supported: SaveRecord then saves nothing and returns false.
enum class EncodeFormat { Wave, MP3 };
bool SaveRecord(const Clip* clip, const std::string& _name, EncodeFormat format, std::string filePath = {});
}  // namespace RecordMicSpell

}  // namespace sprout
