#include "english/follow_talk/Presentation.h"

#include "engine/motion/Tween.h"
#include "english/follow_talk/GlobalManager.h"
#include "english/follow_talk/MicManager.h"
#include "english/lessons/EnglishLessons.h"
#include "ui/pictures/WebMedia.h"

namespace sprout {
namespace FollowTalk {

constexpr double Patience = 5;  // seconds for a file

void PanelManager::Move(Vec2 to, Action callback) {
  MoveTo(object, to, {.speed = speed, .ease = Ease::Linear, .end = std::move(callback)});
}

Task PageViewManger::Setup() {
  _renderer->object->SetActive(false);
  const std::string url =
      Game().AddressOf(GlobalManager::texture_path, Game().Sentences()[Game().step].page_texture);
  const Asset<Picture> picture = co_await FetchPicture(url, Patience);
  _renderer->picture = picture;
  _renderer->object->SetActive(picture != nullptr);
  if (!picture) FetchAgain(EnglishLevelResType::Read);
}

void ClipManager::LoadClips() {
  attribute.resize(Game().Sentences().size());
  for (size_t i = 0; i < attribute.size(); ++i) StartTask(LoadClip(i));
}

Task ClipManager::LoadClip(size_t index) {
  const std::string url = Game().AddressOf(GlobalManager::mp3_path, Game().Sentences()[index].clip);
  const Asset<Clip> clip = co_await FetchClip(url, Patience);
  attribute[index] = clip;
  if (!clip) FetchAgain(EnglishLevelResType::Read);
}

void ClipManager::Present() {
  Game().stop = true;
  context->text = Game().GetText();
  button->interactable = false;
  StartTask(PageViewManger::_instance->Setup());
  PanelManager::_instance->SetRight();
  PanelManager::_instance->MoveCenter([this] { StartTask(InitClip()); });
}

Task ClipManager::InitClip() {
  while (!attribute[Game().step]) co_await NextFrame{};
  co_await Say();
  button->interactable = true;
  MicManager::_instance->Invite();
}

void ClipManager::Touch() {
  if (!Game().stop && !Game().record) StartTask(Say());
}

Task ClipManager::Say() {
  Game().stop = true;
  player->Play(*attribute[Game().step]);
  _animation->Play(std::to_string(animation_count), 0);
  co_await Seconds{LengthOf(player->clip)};
  LogInfo("音频播放结束");
  _animation->Play("1", 1);
  Game().stop = Game().isOver;
}

void ToolBarProcessManager::Show(int sentences) {
  object->SetActive(sentences >= 3 && sentences <= std::ssize(obj));
  for (int i = 0; i < std::ssize(obj); ++i) obj[i]->SetActive(i < sentences);
  ShowCurrent();
}

void ToolBarProcessManager::Next() {
  if (current_item_id >= obj.size()) return;
  obj[current_item_id]->Child("current")->SetActive(false);
  obj[current_item_id]->Child("done")->SetActive(true);
  if (++current_item_id < obj.size()) ShowCurrent();
}

void ToolBarProcessManager::ShowCurrent() {
  Object* current = obj[current_item_id]->Child("current");
  current->SetActive(true);
  current->groupAlpha = 0;
  FadeTo(current, 1, {.time = 0.8f});
}

}  // namespace FollowTalk

DESCRIBE(FollowTalk::PanelManager, Field(left), Field(right), Field(top), Field(bottom), Field(center),
         Field(speed), Method(SetLeft), Method(SetRight), Method(SetTop), Method(SetBottom), Method(MoveLeft),
         Method(MoveRight), Method(MoveTop), Method(MoveBottom), Method(MoveCenter));
DESCRIBE(FollowTalk::PageViewManger, Field(_renderer));
DESCRIBE(FollowTalk::ClipManager, Field(player), Field(button), Field(_animation), Field(animation_count),
         Field(context), Method(Touch));
DESCRIBE(FollowTalk::ToolBarProcessManager, Field(obj));

}  // namespace sprout
