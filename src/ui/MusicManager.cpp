/*
 * Loads a clip if given a path, records it with its length, and starts it on the caller's audio
 * source. Play and Play2 both end in Play3. `current` and `time` are shared by all callers and
 * describe the latest request.
 */
#include "ui/MusicManager.h"

namespace sprout {

namespace MusicManager {
float time = 0;
Asset<Clip> current;
void Play(const std::string& path, AudioSource* component, bool loop, bool mute) {
  Play2(path, component, loop, mute, {});
}
void Play2(const std::string& path, AudioSource* component, bool loop, bool mute, Action events) {
  Play3(Load<Clip>(path), component, loop, mute, std::move(events));
}
void Play3(Asset<Clip> clip, AudioSource* component, bool loop, bool mute, Action events) {
  current = std::move(clip);
  time = static_cast<float>(LengthOf(current));
  // Without a clip, the source keeps its state and `events` isn't called.
  if (!current) return;
  const Ref source = component;
  source->loop = loop;
  source->mute = mute;
  source->Play(current);
  if (events) events();
}
void Stop(AudioSource* component) {
  const Ref source = component;
  source->loop = false;
  source->Stop();
}
}  // namespace MusicManager

DESCRIBE_NAMESPACE(MusicManager, Global(time), Function(Play), Function(Play2), Function(Play3),
                   Function(Stop));

}  // namespace sprout
