#pragma once
// Figures that now and then do something by themselves while their page of the map is shown.
#include <string>

#include "engine/core/Object.h"
#include "engine/skeleton/Armature.h"
#include "engine/sound/AudioSource.h"

namespace sprout {

// Waits a while, acts, waits again. The time stands still while another page is shown.
class IdleFigure : public Component {
 public:
  int page = 0;  // compared with the preference "maincurrpage"
  void Start() override;
  void Update() override;

 protected:
  virtual void Act() = 0;
  void Rest();  // it has done what it wanted

 private:
  bool isplay = false;
  float curtime = 0, randNum = 0;
};

class DbAutoPlay : public IdleFigure {
 public:
  std::string pnum, snum;  // the animations of acting and of waiting
  bool isloop = false;     // it goes on moving while it waits
  bool isone = false;      // stays as it is after it has acted
  void Start() override;

 protected:
  void Act() override;

 private:
  void Stand();
  Ref<Armature> thisdb;
};

// Crosses the picture and returns unseen to where it began.
class DbAutoPlayMove : public IdleFigure {
 public:
  bool isaplhe = false;  // appears for it, and vanishes
  float timeed = 0;      // seconds on the way
  Ref<Object> startP, endP;
  void TweenOncomplete(const std::string& param);
  void Start() override;

 protected:
  void Act() override;

 private:
  void Fade(float alpha);
};

// Beside an animator: resets one of its parameters when a state has been played.
class SimpleAnimState : public Component {
 public:
  std::string state;  // empty: any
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
