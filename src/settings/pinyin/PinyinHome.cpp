/*
 * Finds the objects of the pinyin home screen by name and forwards calls to their components.
 * Nothing is kept between calls, so each call works with the scene as it is at that moment.
 */
#include "settings/pinyin/PinyinHome.h"

#include "engine/core/World.h"
#include "pinyin/home/MainUIPinYin.h"
#include "pinyin/map/MainLevelUI.h"

namespace sprout::PinyinHome {
namespace {

template <class T>
T* On(std::string_view name) {
  Object* found = FindObject(name);
  return found ? found->Get<T>() : nullptr;
}

}  // namespace

// The result can be null if neither canvas exists.
Object* Popups() {
  Object* popups = FindObject("CanvasPopup");
  return popups ? popups : FindObject("Canvas");
}

void PlayMusic(bool on) {
  if (auto* map = On<MainLevelUI>("CanvasMainBg")) on ? map->PlayBgAudio() : map->StopBgAudio();
}

void ShowLearner() {
  if (auto* home = On<MainUIPinYin>("CanvasMain")) home->UpdateUserInfo();
}

void ShowProgress() {
  auto* home = On<MainUIPinYin>("CanvasMain");
  // Without the home screen the map isn't refreshed either, even if it exists.
  if (!home) return;
  home->UpdateUserInfo();
  home->RefreshSpellEntry();
  if (auto* map = On<MainLevelUI>("CanvasMainBg")) map->refreshUI();
}

void ShowFishTank() {
  if (auto* home = On<MainUIPinYin>("CanvasMain")) home->ShowFishTank();
}

}  // namespace sprout::PinyinHome
