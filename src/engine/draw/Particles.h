#pragma once
// A particle emitter, whose sprites fly, fall, turn and fade: stars for praise, sparks under a finger.
#include "engine/draw/Visual.h"

namespace sprout {

class Particles : public Visual {
 public:
  Repaints<Asset<Picture>> picture;       // none: discs
  float rate = 20;                        // a second; 0 for bursts alone
  int burst = 0;                          // at once when it starts
  float duration = 0;                     // seconds of its spring; 0 does not end
  bool playsItself = true;                // whenever it is enabled
  bool inWorld = true;                    // what has left moves on in the world, not with the object
  bool destroysObject = false;            // after the last one has faded
  float radius = 0;                       // of the disc in which they begin
  float lifetime = 1, lifeSpread = 0.3f;  // seconds, and the part by which it varies
  float speed = 2, speedSpread = 0.5f;
  float angle = 90, spread = 360;  // middle and width of the directions in degrees
  float gravity = 0;               // units by second and second, downwards
  float startSize = 0.3f, endSize = 0;
  float spin = 0;             // degrees a second, to either side
  std::vector<Color> colors;  // each takes one of them

  void Play();
  void Stop();  // what flies goes on
  void Clear();
  void Burst(int count);
  int Count() const { return flying.size(); }

  void OnEnable() override;
  void LateUpdate() override;
  void Draw(Painter& painter) override;

 private:
  struct Particle {
    Vec2 at, speed;
    float age, life, turn, spin;
    Color color;
  };
  std::vector<Particle> flying;
  bool playing = false;
  float played = 0, due = 0;
};

}  // namespace sprout
