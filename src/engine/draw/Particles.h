#pragma once
// A particle emitter, whose sprites fly, fall, turn and fade: stars for praise, sparks under a finger.
#include "engine/draw/Visual.h"

namespace sprout {

class Particles : public Visual {
 public:
  Repaints<Asset<Picture>> picture;  // the picture of each particle; none: the particles are discs
  float rate = 20;                   // the number of new particles a second; 0: only the burst at the start
  int burst = 0;                     // the number of particles that are emitted at once at the start
  float duration = 0;                // the number of seconds for which particles are emitted; 0: without end
  bool playsItself = true;           // if true, emits particles whenever the component is enabled
  bool inWorld = true;               // if true, flying particles don't follow the object's movements
  bool destroysObject = false;       // if true, destroys the object after the last particle has faded
  float radius = 0;                  // the radius of the disc in which particles start
  // The particles' lifetime in seconds, and the share by which it varies.
  float lifetime = 1, lifeSpread = 0.3f;
  float speed = 2, speedSpread = 0.5f;
  // The directions of the particles: the middle and the width of the cone, in degrees.
  float angle = 90, spread = 360;
  float gravity = 0;  // the downward acceleration in world units per second squared
  float startSize = 0.3f, endSize = 0;
  float spin = 0;             // the fastest rotation in either direction, in degrees a second
  std::vector<Color> colors;  // the particles' colours; each particle gets one of them at random

  void Play();
  void Stop();  // stops emitting; particles that are already flying live on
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
