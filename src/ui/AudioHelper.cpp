#include "ui/AudioHelper.h"

#include "engine/core/Workers.h"
#include "engine/core/World.h"
#include "engine/files/Files.h"
#include "engine/web/Web.h"
#include "platform/PathHelper.h"
#include "platform/TextHash.h"

namespace sprout::AudioHelper {
namespace {

Asset<Clip> ReadClip(const std::string& path) {
  auto bytes = ReadFile(path);
  auto clip = bytes ? Clip::Decode(std::move(*bytes), path) : bytes.error();
  return clip ? Asset<Clip>(*clip) : nullptr;
}

// Saves a downloaded sound. Files that contain no sound are not saved.
Asset<Clip> KeepClip(const std::string& path, std::string bytes) {
  auto clip = Clip::Decode(bytes, path);
  if (!clip) return nullptr;
  if (auto written = WriteFile(path, bytes); !written) LogWarning("{}", written.error().detail);
  return *clip;
}

void PlayIfThere(AudioSource* source, Asset<Clip> clip, Action callback) {
  if (clip && source) PlayAudioClip(source, std::move(clip), std::move(callback));
}

Task DownloadAudio(Ref<AudioSource> source, std::string url, std::string path, Action callback) {
  Awaited<WebReply> answer;
  Send({.url = url}, answer);
  WebReply reply = co_await answer;
  if (!reply.Good()) co_return;
  Awaited<Asset<Clip>> fetched;
  Work([path, bytes = std::move(reply.body)]() mutable { return KeepClip(path, std::move(bytes)); }, fetched);
  PlayIfThere(source, co_await fetched, callback);
}

// Plays a stored sound; if the file is missing or damaged, it is downloaded again.
Task LoadLocalAudio(Ref<AudioSource> source, std::string url, std::string path, Action callback) {
  Awaited<Asset<Clip>> kept;
  Work([path] { return ReadClip(path); }, kept);
  const Asset<Clip> clip = co_await kept;
  if (clip) PlayIfThere(source, clip, callback);
  else co_await DownloadAudio(source, url, path, callback);
}

}  // namespace

AudioSource* SceneVoice() {
  Object* host = FindObject("Audio Source");
  return host ? host->Get<AudioSource>() : nullptr;
}

void PlayAudio(AudioSource* source, std::string_view audioPath, Action callback) {
  PlayAudioClip(source, Load<Clip>(fmt::format("Audios/{}", audioPath)), std::move(callback));
}

void PlayAudioClip(AudioSource* source, Asset<Clip> clip, Action callback) {
  if (callback) After(LengthOf(clip), std::move(callback));
  if (source) source->Play(std::move(clip));
}

Timer AskToWait(AudioSource* source, std::string audioPath, Entity* panel) {
  constexpr double ShortWait = 1;
  const auto ask = [source = Ref(source), audioPath = std::move(audioPath)] { PlayAudio(source, audioPath); };
  return After(ShortWait, ask, panel);
}

void PlayNetworkAudio(AudioSource* source, std::string audioUrl, std::string savePath, Action callback) {
  if (savePath.empty()) savePath = PathHelper::GetSaveDirectory(LevelSceneHelper::appType) + "AudioCache/";
  std::string path = savePath + GetFileName(audioUrl);
  StartGlobalTask(LoadLocalAudio(source, std::move(audioUrl), std::move(path), std::move(callback)));
}

Task PlayDownloadAudio(Ref<AudioSource> source, std::string filePath, Action callback) {
  Awaited<Asset<Clip>> read;
  Work([filePath] { return ReadClip(filePath); }, read);
  PlayIfThere(source, co_await read, callback);
}

std::string GetFileName(std::string_view url) { return fmt::format("{}.mp3", TextHash(url)); }

}  // namespace sprout::AudioHelper

namespace sprout {

namespace AudioHelper {
// `ClipLength` is only used by level scripts.
static double ClipLength(Asset<Clip> clip) { return LengthOf(clip.get()); }
}  // namespace AudioHelper

DESCRIBE_NAMESPACE(AudioHelper, Function(ClipLength),
                   Function(PlayAudio, void(AudioSource*, std::string),
                            void(AudioSource*, std::string, Action), void(AudioSource*, std::string, bool),
                            void(AudioSource*, std::string, bool, Action)),
                   Function(PlayAudioClip, void(AudioSource*, Asset<Clip>),
                            void(AudioSource*, Asset<Clip>, Action)));

}  // namespace sprout
