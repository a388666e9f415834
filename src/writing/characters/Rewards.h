#pragma once
// The kinds of rewards in writing scenes. Each kind has a function that sets it up and one that runs after
// every stroke. OtherSetting.cpp has the table of all kinds, and content/writing/rewards.lua their cartoon
// figures and animation states.
#include "writing/characters/OtherSetting.h"

namespace sprout::Rewards {

// The classic kinds of rewards, for colouring and dragging games, in which the child completes the character
// once. See ClassicRewards.cpp.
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

// The kinds of rewards for writing games, in which the child writes the character twice. The first time ends
// with a special animation, the second with the end of the lesson. See RepeatedRewards.cpp.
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

// Rewards for writing games with a machine that is built stroke by stroke and then flies away. See
// FlyingRewards.cpp.
void InitNewRobot(OtherSetting& scene);
void InitNewFlyMachine(OtherSetting& scene);
void NewFlyMachine(OtherSetting& scene, int step);
inline void NewRobot(OtherSetting& scene, int step) { NewFlyMachine(scene, step); }

// What a finished stroke completes: nothing, or the character for the first, second or third time.
struct CountedStroke {
  enum Kind { Nothing, Stroke, FirstEnd, SecondEnd, ThirdStroke, ThirdEnd } kind = Nothing;
  int number = 0;  // the stroke's number within the character, from 1
};
CountedStroke CountStroke(OtherSetting& scene, int round);

// Moves a cartoon figure along the path "1p" and then along "2p". `then` runs `seconds` after the figure has
// begun the second path.
void FlyAway(OtherSetting& scene, Object* figure, double seconds, Action then);
void PlayBurst(OtherSetting& scene);  // plays the star burst on the object "default2"

}  // namespace sprout::Rewards
