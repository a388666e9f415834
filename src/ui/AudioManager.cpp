#include "ui/AudioManager.h"

#include "engine/files/Files.h"
#include "platform/PreferenceKeys.h"

namespace sprout {

void AudioManager::Start() {
  for (auto& [channel, name] :
       {std::pair{&title, "TittleAudioSource"}, {&sub, "SubAudioSource"}, {&word, "WordAudioSource"}})
    if (Object* child = object->Child(name)) channel->source = child->Get<AudioSource>();
}

void AudioManager::Play(Channel& channel, Asset<Clip> clip) {
  if (!clip || (channel.clip && channel.clip.shared() == clip.shared())) return;
  channel.clearing.Cancel();
  channel.clip = clip;
  channel.clearing = After(clip->Length(), [&channel] { channel.clip = nullptr; }, this);
  if (channel.source) channel.source->Play(std::move(clip));
}

void AudioManager::StopAllAudio() {
  for (Channel* channel : {&title, &sub, &word}) {
    channel->clearing.Cancel();
    channel->clip = nullptr;
    if (channel->source) channel->source->Stop();
  }
}

void AudioController::PlayerLetterAudio() {
  if (m_HadLetterAudioPlay) return;
  m_HadLetterAudioPlay = true;
  // Depending on a choice of the parents, the letter "o" is pronounced "wo".
  bool asSpoken = AppConstSpell::UserDefault_SettingOSpeakMode.Get() == 1 && m_LetterAudio &&
                  m_LetterAudio->name == "LetterAudio_1_2";
  if (asSpoken) PlayOneShot(Load<Clip>("Audios/common/letter/wo"), {0, 0, -10});
  else PlayOneShot(m_LetterAudio, object->Position());
}

Asset<Clip> AudioClipService::GetOnWWW(const std::string& path, AudioType, const std::string& name) {
  auto bytes = ReadFile(path);
  auto clip = bytes ? Clip::Decode(std::move(*bytes), path) : bytes.error();
  if (!clip) {
    LogWarning("{}", clip.error().detail);
    return nullptr;
  }
  (*clip)->name = name;
  return *clip;
}

DESCRIBE(AudioManager, Function(_instance), Method(PlayTittleAudio), Method(PlaySubAudio),
         Method(PlayWordAudio), Method(StopAllAudio));
DESCRIBE(AudioController, Field(m_AudioSource), Field(m_LetterAudio), Field(m_HadLetterAudioPlay),
         Method(PlayerLetterAudio));

}  // namespace sprout
