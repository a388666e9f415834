#pragma once
// What the film players need to know about the running pinyin lesson. The lesson registers itself with
// `Use`.
#include <string>
#include <vector>

#include "engine/core/Object.h"

namespace sprout {

class PinyinFilms {
 public:
  virtual ~PinyinFilms() = default;
  static void Use(PinyinFilms* lesson) { current = lesson; }
  // null if no lesson is running; the players then return to the pinyin home
  static PinyinFilms* Current() { return current; }

  virtual int LevelId() const = 0;
  virtual std::vector<std::string> GetVideoList() const = 0;  // file names, such as "lesson_1.mp4"
  // also finds "video.txt" and files in "slice/"
  virtual std::string GetVideoPath(const std::string& name) const = 0;

  // Adds a component to the player's object that loads the scene after the films. When that scene is ready,
  // MsgConstSpell::LoadAllResourceComplete is sent, and the child may skip the films.
  virtual void AttachLoader(Object& player) = 0;
  virtual void ChangeSceneForVideoScene(Object& player) = 0;
  virtual void AddGoldCoin(int coins) = 0;
  virtual void AddSkipVideo(const std::string& name) = 0;

 private:
  static inline PinyinFilms* current = nullptr;
};

}  // namespace sprout
