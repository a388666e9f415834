#pragma once
// The kinds of rewards: for each its set-up and what it does after a step. OtherSetting has their table,
// content/writing/rewards.lua their figures and states.
#include "writing/characters/OtherSetting.h"

namespace sprout::Rewards {

// Classic kinds, of colouring and dragging: the character is done once. ClassicRewards.cpp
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

// Kinds of writing: after the first time something happens and the character begins again, after the second
// the lesson ends. RepeatedRewards.cpp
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

// The same with a machine that is built stroke by stroke and flies away. FlyingRewards.cpp
void InitNewRobot(OtherSetting& scene);
void InitNewFlyMachine(OtherSetting& scene);
void NewFlyMachine(OtherSetting& scene, int step);
inline void NewRobot(OtherSetting& scene, int step) { NewFlyMachine(scene, step); }

// The role of a stroke in its round. A third round has its own figure, the animator.
struct CountedStroke {
  enum Kind { Nothing, Stroke, FirstEnd, SecondEnd, ThirdStroke, ThirdEnd } kind = Nothing;
  int number = 0;  // within its round, from 1
};
CountedStroke CountStroke(OtherSetting& scene, int round);

// Along the paths "1p" and "2p". `then` comes so many seconds after the second has begun.
void FlyAway(OtherSetting& scene, Object* figure, double seconds, Action then);
void PlayBurst(OtherSetting& scene);  // of "default2"

}  // namespace sprout::Rewards
