#pragma once
// Gives the film players access to the running pinyin lesson. The lesson registers itself with `Use`.
#include <string>
#include <vector>

#include "engine/core/Object.h"

namespace sprout {

class PinyinFilms {
 public:
  virtual ~PinyinFilms() = default;
  static void Use(PinyinFilms* lesson) { current = lesson; }
  // Returns null if no lesson is running; the film player then returns to the pinyin home screen.
  static PinyinFilms* Current() { return current; }

  virtual int LevelId() const = 0;
  // Returns the file names of the films, such as "lesson_1.mp4".
  virtual std::vector<std::string> GetVideoList() const = 0;
  // Returns the path of a film, or of a file that belongs to the films: "video.txt" lists the chapters of the
  // lesson's film, and the folder "slice/" has their pictures.
  virtual std::string GetVideoPath(const std::string& name) const = 0;

  // Adds a component to the film player that loads the scene after the films. When the scene is ready, the
  // component sends MsgConstSpell::LoadAllResourceComplete, and the child may skip the films.
  virtual void AttachLoader(Object& player) = 0;
  virtual void ChangeSceneForVideoScene(Object& player) = 0;
  virtual void AddGoldCoin(int coins) = 0;
  virtual void AddSkipVideo(const std::string& name) = 0;

 private:
  static inline PinyinFilms* current = nullptr;
};

}  // namespace sprout
