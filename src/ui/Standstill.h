#pragma once
// Stops the game while the child answers a question: its time, its films and everything that sounds. All of
// it continues when this object is destroyed. Sounds that begin in the meantime, such as the spoken question,
// are played.
#include "engine/core/Object.h"
#include "engine/sound/AudioSource.h"

namespace sprout {

class Standstill {
 public:
  // If `allowsBreak` is true, a break from playing may begin meanwhile, which closes the question.
  explicit Standstill(bool allowsBreak = true);
  ~Standstill();
  Standstill(const Standstill&) = delete;
  Standstill& operator=(const Standstill&) = delete;
  // The child leaves, so the interrupted films and voices must not continue until the next scene has opened.
  void Abandon() const;
  // Whether the game stands still now, but a break from playing may begin.
  static bool AllowsBreak() { return isBreakAllowed; }

 private:
  static inline bool isBreakAllowed = false;
  float speed;  // the speed of game time before
  std::vector<Ref<AudioSource>> sounds;
};

}  // namespace sprout
