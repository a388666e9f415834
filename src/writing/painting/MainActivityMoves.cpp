// The methods that move and fade the pictures of a painting lesson. Scene files list the calls.
#include "engine/motion/Tween.h"
#include "writing/painting/MainActivity.h"

namespace sprout {
namespace {

// Place and scale are tweened separately, and a tween is skipped if the picture already has
// exactly that value, unless `always` is set. An entry that gives no scale keeps the default 1, so
// the picture is then scaled to 1.
void Move(const MainActivity::SceneObjectProperty& entry, bool always = false) {
  const Ref<Object>& picture = entry.sceneObject;
  if (always || picture->Position() != entry.positon) MoveTo(picture, entry.positon, {.ease = Ease::Linear});
  if (always || picture->LocalScale() != entry.scale) ScaleTo(picture, entry.scale, {.ease = Ease::Linear});
}

// Moves the objects in the list `entries` that belong to the step `mark`: at most `count` of them, from the
// index `start` on. If `start` + `count` reaches beyond the list, only one object moves.
void MoveMarked(const std::vector<MainActivity::SceneObjectProperty>& entries, int start, int count,
                MainActivity::Marks mark) {
  // The sum has 64 bits, so a huge `count` can't overflow. Reaching the very end of the list
  // already counts as beyond it: with 5 entries, start 1 and count 3 give 4 and allow three moves,
  // but start 2 and count 3 give 5 and allow one.
  int left = int64_t(start) + count < std::ssize(entries) ? count : 1;
  // A negative `start` becomes a huge index here, so nothing moves.
  for (size_t i = start; i < entries.size(); ++i) {
    if (entries[i].marks != mark) continue;
    Move(entries[i]);
    // Only entries of the right step are counted. The count drops after the move, so a `count` of
    // 0 still moves one object.
    if (--left <= 0) return;
  }
}

}  // namespace

// The task ends 0.2 seconds after the fade begins, halfway through its 0.4 seconds, so whatever
// waits for it overlaps with the fade.
Task MainActivity::ShowPicture(int i, float delay) {
  co_await Seconds{delay};
  FadeTo(fade_obj.at(i).sceneObject, fade_obj.at(i).fade_alpha, {.time = 0.4f});
  co_await Seconds{0.2};
}

void MainActivity::PictureEvent(int start, int count, Showing show_picture) {
  StartTask(MovePicture(start, count, std::move(show_picture)));
}

void MainActivity::PictureEvent(int start, int count, Marks mark, Showing show_picture, int fade_index) {
  StartTask(MovePicture(start, count, mark, std::move(show_picture), fade_index));
}

void MainActivity::MovePicture(int i) { Move(move_obj.at(i), true); }

Task MainActivity::MovePicture(Marks marks) {
  for (auto& entry : move_obj)
    if (entry.marks == marks) Move(entry);
  // Waits for one frame, not for the tweens to finish.
  co_await NextFrame{};
}

Task MainActivity::MovePicture(int start, int count, Marks mark) {
  MoveMarked(move_obj, start, count, mark);
  co_await NextFrame{};
}

Task MainActivity::MovePicture(int start, int count, Showing show_picture) {
  // Ignores the marks. Unlike MoveMarked, it stops at the end of the list without cutting the
  // count to one, and a `count` of 0 moves nothing.
  for (int i = start; i < std::ssize(move_obj) && i - start < count; ++i) Move(move_obj.at(i));
  if (show_picture) StartTask(show_picture());
  co_await NextFrame{};
}

Task MainActivity::MovePicture(int start, int count, Marks mark, Showing show_picture, int fade_index) {
  MoveMarked(move_obj, start, count, mark);
  // The pause comes from `fade_obj`, not from the moved entries. `show_picture` runs even if no
  // entry had the mark, but not if `start` lies beyond the list.
  if (show_picture && start < std::ssize(move_obj))
    After(fade_obj.at(fade_index).delay, [this, show_picture] { StartTask(show_picture()); }, this);
  co_await NextFrame{};
}

void MainActivity::FindContextToMoveObject(const std::string& context) {
  // Every entry with this text moves, so entries that keep the default text move together.
  for (auto& entry : move_obj)
    if (entry.context == context) Move(entry, true);
}

void MainActivity::SetLayerForSpritePropertyAll() {
  for (int i = 0; i < std::ssize(sprites); ++i) SetLayerForSpriteProperty(i);
}

void MainActivity::SetSceneObjectActive(Object* obj, bool value) {
  // Lets the lists contain empty references.
  if (obj) obj->SetActive(value);
}

void MainActivity::SetSceneObjectActive(const std::vector<Ref<Object>>& objs, bool value) {
  for (auto& obj : objs) SetSceneObjectActive(obj.get(), value);
}

}  // namespace sprout
