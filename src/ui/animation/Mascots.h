#pragma once
// Figures on the map that perform an animation from time to time while their page is visible.
#include <string>

#include "engine/core/Object.h"
#include "engine/skeleton/Armature.h"
#include "engine/sound/AudioSource.h"

namespace sprout {

// Waits for a random time, acts, and waits again. The time stops while another page is shown.
class IdleFigure : public Component {
 public:
  int page = 0;  // the page on which the figure is, as in the preference "maincurrpage"
  void Start() override;
  void Update() override;

 protected:
  virtual void Act() = 0;
  void Rest();  // starts the next wait; call it at the end of the action

 private:
  bool isplay = false;
  float curtime = 0, randNum = 0;
};

class DbAutoPlay : public IdleFigure {
 public:
  std::string pnum, snum;  // the names of the animations for acting and for waiting
  bool isloop = false;     // true if the waiting animation loops
  bool isone = false;      // if true, the figure stays in the last pose after acting
  void Start() override;

 protected:
  void Act() override;

 private:
  void Stand();
  Ref<Armature> thisdb;
};

// Moves across the screen and returns invisibly to its start.
class DbAutoPlayMove : public IdleFigure {
 public:
  bool isaplhe = false;  // fades in at the start and out at the end
  float timeed = 0;      // the duration of the movement in seconds
  Ref<Object> startP, endP;
  void TweenOncomplete(const std::string& param);
  void Start() override;

 protected:
  void Act() override;

 private:
  void Fade(float alpha);
};

// Resets a parameter of the Animator on the same object after a state has finished.
class SimpleAnimState : public Component {
 public:
  std::string state;  // the state's name; empty: any state
  float normalizedTime = 1;
  void Update() override { Reset("playing", normalizedTime); }

 protected:
  void Reset(const char* parameter, float share);
};
class SimpleOutAnimState : public SimpleAnimState {
 public:
  void Update() override { Reset("out", 1); }
};

class GuideMaskClick : public Component {
 public:
  Ref<AudioSource> audioDub;
  void Start() override;
};

}  // namespace sprout
