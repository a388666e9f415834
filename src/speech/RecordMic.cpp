/*
 * Records through the engine's Microphone, and plays or saves the clips. Playing and saving both
 * stop the recording first, so callers needn't do it. The two SaveRecord functions choose a
 * folder, and EncodeWave::convert writes the file.
 */
#include "speech/RecordMic.h"

#include "engine/core/Log.h"
#include "engine/files/Files.h"
#include "engine/sound/AudioSource.h"
#include "engine/sound/Microphone.h"

namespace sprout {

std::shared_ptr<Clip> RecordMic::StartRecord(int Recordlength) {
  return Microphone::Start(Recordlength, samplingRate);
}
void RecordMic::StopRecord() { Microphone::End(); }

void RecordMic::PlayRecord(std::shared_ptr<Clip> clip) {
  StopRecord();
  PlayOneShot(std::move(clip));
}

bool RecordMic::SaveRecord(const Clip* clip, const std::string& _name, const std::string& folder_name,
                           std::string filePath) {
  StopRecord();
  // With the name "p1" and the folder "BookRecordTemp3", the file is "BookRecordTemp3/p1.wav" in
  // the data folder.
  if (filePath.empty()) filePath = Folders::Data() + "/" + folder_name + "/";
  // A name that fails the check never reaches convert. A null clip does, and comes back as an
  // error.
  const Result<void> saved = Paths::StaysInside(_name) ? EncodeWave::convert(clip, filePath + _name)
                                                       : Error{{}, _name + " is no name for a recording"};
  if (saved) LogInfo("保存完毕");
  else LogWarning("{}", saved.error().detail);
  return bool(saved);
}

bool RecordMicSpell::SaveRecord(const Clip* clip, const std::string& _name, EncodeFormat format,
                                std::string filePath) {
  if (filePath.empty()) filePath = Folders::Data() + "/PinYin/ReadRecord/";
  // The folder name can be empty, because it is ignored when filePath is set.
  if (format == EncodeFormat::Wave) return RecordMic::SaveRecord(clip, _name, {}, std::move(filePath));
  StopRecord();
  LogInfo("保存完毕");
  return false;
}

}  // namespace sprout
