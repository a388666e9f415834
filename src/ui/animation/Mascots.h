#pragma once
// Cartoon figures on a level map. They perform an animation from time to time while their page of the map is
// visible.
#include <string>

#include "engine/core/Object.h"
#include "engine/skeleton/Armature.h"
#include "engine/sound/AudioSource.h"
#include "platform/PreferenceKey.h"

namespace sprout {

// The number of the map's page that is visible; the map keeps it up to date.
inline constexpr PreferenceKey<int> VisibleMapPage{{"maincurrpage"}};

// The base class of cartoon figures. They wait for a random time, perform their animation, and wait again.
// While another page of the map is shown, the waiting time stops.
class IdleFigure : public Component {
 public:
  int page = 0;  // the number of the map's page on which the cartoon figure stands
  void Start() override;
  void Update() override;

 protected:
  virtual void Act() = 0;
  void Rest();  // starts the next waiting time; call it when the cartoon figure's animation has ended

 private:
  bool isplay = false;
  float curtime = 0, randNum = 0;
};

class DbAutoPlay : public IdleFigure {
 public:
  // The names of two animations: the one that is performed, and the one for the time between.
  std::string pnum, snum;
  bool isloop = false;  // true if the animation for the waiting time is repeated
  // If true, the cartoon figure keeps its last pose after its animation and doesn't return to the waiting
  // animation.
  bool isone = false;
  void Start() override;

 protected:
  void Act() override;

 private:
  void Stand();
  Ref<Armature> thisdb;
};

// A cartoon figure that moves across the screen and then returns invisibly to its start.
class DbAutoPlayMove : public IdleFigure {
 public:
  bool isaplhe = false;  // if true, the cartoon figure fades in at the start of its way and out at the end
  float timeed = 0;      // the seconds that the cartoon figure needs to cross the screen
  Ref<Object> startP, endP;
  void TweenOncomplete(const std::string& param);
  void Start() override;

 protected:
  void Act() override;

 private:
  void Fade(float alpha);
};

// Resets a parameter of the object's Animator when a state of the Animator has finished.
class SimpleAnimState : public Component {
 public:
  std::string state;  // the name of the state to wait for; if empty, any state counts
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
