/*
 * Presents the sentences one after another, with Game().step as the shared index of sentence,
 * picture and sound. Begin starts reading the sounds all at once, then Present loads the picture
 * and slides the panel in from the right. When the panel has arrived, InitClip waits for the
 * sentence's sound, has it read out and calls Invite on the MicManager. Game().stop is set from
 * the start of this until the sentence has been read, and keeps Touch from repeating it meanwhile.
 */
#include "english/follow_talk/Presentation.h"

#include "engine/motion/Tween.h"
#include "english/follow_talk/GlobalManager.h"
#include "english/follow_talk/MicManager.h"
#include "english/lessons/EnglishLessons.h"
#include "platform/PathHelper.h"
#include "ui/pictures/WebMedia.h"

namespace sprout {
namespace FollowTalk {

// Functions that read a file of the lesson in the background. They return null if the file is missing or
// damaged.
namespace DownLoadAgenter {

constexpr double Patience = 5;  // after how many seconds reading a file is given up

static Fetching<Asset<Clip>> IGetAudioClip(const std::string& path) {
  LogInfo("download from {}", path);
  return FetchClip(PathHelper::AddFileProtocol(path), Patience);
}

static Fetching<Asset<Picture>> IGetTexture(const std::string& path) {
  return FetchPicture(PathHelper::AddFileProtocol(path), Patience);
}

}  // namespace DownLoadAgenter

void PanelManager::Move(Vec2 to, Action arrived) {
  callback = std::move(arrived);
  MoveTo(object, to, {.speed = speed, .ease = Ease::Linear, .end = [this] { CallBack(); }});
}

void PanelManager::CallBack() {
  // Empties `callback` before calling it, so that `arrived` can itself start a move without its
  // new callback being wiped. An empty callback is skipped.
  if (Action arrived = std::exchange(callback, {})) arrived();
}

Task PageViewManger::Setup() {
  _renderer->object->SetActive(false);
  const std::string texture_name = Game().GetPageTexture()[Game().step];
  const Asset<Picture> picture =
      co_await DownLoadAgenter::IGetTexture(Game().PathOf(GlobalManager::texture_path) + texture_name);
  _renderer->picture = picture;
  _renderer->object->SetActive(picture != nullptr);
  if (!picture) FetchAgain(EnglishLevelResType::Read);
}

void ClipManager::Begin() {
  const std::vector<std::string> clip_name = Game().GetAudioClip();
  // Gets its full size before the first task starts, because each task writes to its own index
  // whenever its file arrives.
  attribute.resize(clip_name.size());
  for (size_t i = 0; i < attribute.size(); ++i)
    StartTask(LoadClip(i, Game().PathOf(GlobalManager::mp3_path) + clip_name[i]));
  Present();
}

Task ClipManager::LoadClip(size_t index, std::string path) {
  const Asset<Clip> clip = co_await DownLoadAgenter::IGetAudioClip(path);
  // Is marked even when `clip` is null; otherwise InitClip would wait for this sentence forever.
  attribute[index] = {clip, true};
  if (!clip) FetchAgain(EnglishLevelResType::Read);
}

void ClipManager::Next() {
  // With five sounds, step 4 is the last: 4 + 1 >= 5, and nothing changes.
  if (Game().step + 1 >= std::ssize(attribute)) return;
  ++Game().step;
  Present();
}

void ClipManager::Present() {
  Game().stop = true;
  context->text = Game().Sentence();
  button->interactable = false;
  StartTask(PageViewManger::_instance->Setup());
  PanelManager::_instance->SetRight();
  PanelManager::_instance->MoveCenter([this] { StartTask(InitClip()); });
}

Task ClipManager::InitClip() {
  while (!attribute[Game().step].hasAnswered) co_await NextFrame{};
  co_await Say();
  button->interactable = true;
  MicManager::_instance->Invite();
}

void ClipManager::Touch() {
  if (!Game().stop && !Game().record) StartTask(Say());
}

Task ClipManager::Say() {
  Game().stop = true;
  player->Play(attribute[Game().step].clip);
  _animation->Play(std::to_string(animation_count), 0);
  co_await Seconds{LengthOf(player->clip)};
  LogInfo("音频播放结束");
  _animation->Play("1", 1);
  // Once the exercise is over, `stop` remains true and Touch stays without effect.
  Game().stop = Game().isOver;
}

}  // namespace FollowTalk

DESCRIBE(FollowTalk::PanelManager, Field(left), Field(right), Field(top), Field(bottom), Field(center),
         Field(speed), Method(SetLeft), Method(SetRight), Method(SetTop), Method(SetBottom), Method(MoveLeft),
         Method(MoveRight), Method(MoveTop), Method(MoveBottom), Method(MoveCenter));
DESCRIBE(FollowTalk::PageViewManger, Field(_renderer));
DESCRIBE(FollowTalk::ClipManager, Field(player), Field(button), Field(_animation), Field(animation_count),
         Field(context), Method(Touch));

}  // namespace sprout
