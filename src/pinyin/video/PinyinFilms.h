#pragma once
// The running lesson, as the players of pinyin films need it. Whoever leads it names itself by Use.
#include <string>
#include <vector>

#include "engine/core/Object.h"

namespace sprout {

class PinyinFilms {
 public:
  virtual ~PinyinFilms() = default;
  static void Use(PinyinFilms* lesson) { current = lesson; }
  static PinyinFilms* Current() { return current; }  // without one the players lead back to the pinyin home

  virtual int LevelId() const = 0;
  virtual std::vector<std::string> GetVideoList() const = 0;            // names, such as "lesson_1.mp4"
  virtual std::string GetVideoPath(const std::string& name) const = 0;  // also of "video.txt" and "slice/…"

  // Begins to load the scene that follows the films, by a component on the player's object; when it is ready,
  // MsgConstSpell::LoadAllResourceComplete lets the child skip.
  virtual void AttachLoader(Object& player) = 0;
  virtual void ChangeSceneForVideoScene(Object& player) = 0;
  virtual void AddGoldCoin(int coins) = 0;
  virtual void AddSkipVideo(const std::string& name) = 0;

 private:
  static inline PinyinFilms* current = nullptr;
};

}  // namespace sprout
