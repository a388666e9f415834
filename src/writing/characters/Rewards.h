#pragma once
// The kinds of rewards of writing scenes. Each has a function that sets it up and one that runs after every
// step. The table of all kinds is in OtherSetting.cpp, their figures and states in
// content/writing/rewards.lua.
#include "writing/characters/OtherSetting.h"

namespace sprout::Rewards {

// Classic kinds, for colouring and dragging: the child does the character once. See ClassicRewards.cpp.
void EatFoodAndChangeColor(OtherSetting& scene, int step);
void InitEatChip(OtherSetting& scene);
void EatChip(OtherSetting& scene, int step);
void InitBeatBalloon(OtherSetting& scene);
void BeatBalloon(OtherSetting& scene, int step);
void InitFlyMachine(OtherSetting& scene);
void FlyMachine(OtherSetting& scene, int step);
void InitDrink(OtherSetting& scene);
void Drink(OtherSetting& scene, int step);
void InitRobot(OtherSetting& scene);
inline void Robot(OtherSetting& scene, int step) { FlyMachine(scene, step); }
void InitBath(OtherSetting& scene);
void Bath(OtherSetting& scene, int step);

// Kinds for writing: the child writes the character twice. The first time ends with a special animation, the
// second with the lesson. See RepeatedRewards.cpp.
void InitNewEatFoodAndChangeColor(OtherSetting& scene);
void NewEatFoodAndChangeColor(OtherSetting& scene, int step);
void InitNewBeatBalloon(OtherSetting& scene);
void NewBeatBalloon(OtherSetting& scene, int step);
void InitNewBath(OtherSetting& scene);
void NewBath(OtherSetting& scene, int step);
void InitNewDrink(OtherSetting& scene);
void NewDrink(OtherSetting& scene, int step);
void InitNewEatChip(OtherSetting& scene);
void NewEatChip(OtherSetting& scene, int step);

// Rewards for writing with a machine that is built stroke by stroke and then flies away. See
// FlyingRewards.cpp.
void InitNewRobot(OtherSetting& scene);
void InitNewFlyMachine(OtherSetting& scene);
void NewFlyMachine(OtherSetting& scene, int step);
inline void NewRobot(OtherSetting& scene, int step) { NewFlyMachine(scene, step); }

// A stroke's place in its round. The third round has a figure of its own, OtherSetting::animator.
struct CountedStroke {
  enum Kind { Nothing, Stroke, FirstEnd, SecondEnd, ThirdStroke, ThirdEnd } kind = Nothing;
  int number = 0;  // the stroke's number in its round, from 1
};
CountedStroke CountStroke(OtherSetting& scene, int round);

// Moves a figure along the paths "1p" and "2p". `then` runs `seconds` after the second path has begun.
void FlyAway(OtherSetting& scene, Object* figure, double seconds, Action then);
void PlayBurst(OtherSetting& scene);  // plays the star burst of the object "default2"

}  // namespace sprout::Rewards
