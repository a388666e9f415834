#pragma once
// Stops the game while the child answers a question: its time, its films and everything that sounds. All of
// it continues when this object is destroyed. Sounds that begin in the meantime, such as the spoken question,
// are played.
#include "engine/core/Object.h"
#include "engine/sound/AudioSource.h"

namespace sprout {

class Standstill {
 public:
  Standstill();
  ~Standstill();
  Standstill(const Standstill&) = delete;
  Standstill& operator=(const Standstill&) = delete;

 private:
  std::vector<Ref<AudioSource>> sounds;
};

// Ends films and voices when the child leaves a game. Otherwise they would continue until the next scene has
// opened. Only music goes on until then.
void EndFilmsAndVoices();

}  // namespace sprout
