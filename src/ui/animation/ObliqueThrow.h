#pragma once
// An animation in which coins fly into a collector, one after another.
#include <string>
#include <vector>

#include "engine/core/Event.h"
#include "engine/core/Object.h"

namespace sprout {

// The interface of objects that collect flying coins.
class CoinCollector {
 public:
  virtual ~CoinCollector() = default;
  virtual std::string CoinPath() const = 0;  // the name of the TweenPath along which the coins fly
  virtual Vec3 CoinStart() const = 0;        // the position in the world where the coins start
  virtual void PlayCoinClip() = 0;           // called when the first coin arrives; plays a sound
};

// Creates the coins for the animation. This component must be on an object below that of the collector.
class ObliqueThrowPool : public Component {
 public:
  static ObliqueThrowPool* ProxyFace();  // returns the newest ObliqueThrowPool; null if it has been destroyed

  // Sets an action that runs 0.3 seconds after the last coin has arrived.
  void BindEndEvent(Action sender) { end = std::move(sender); }
  void AddCoin(int count);     // lets `count` coins fly; more than four are never shown
  Object* CreateCoin(int id);  // creates one coin; with `id` 0, its object is named "coin_0"
  void CollectItem(Object* coin);
  // The number of coins that are still flying.
  int Waiting() const { return static_cast<int>(pool_list.size()); }

  void Awake() override;
  void OnDestroy() override;

 private:
  std::vector<int> pool_list;
  Action end;
};

// A flying coin. It spins and reaches the end of its path after one second.
class PhysicsObliqueThrow : public Component {
 public:
  float height() const { return object->Position().y; }
  void Start() override;
  void Update() override;

 private:
  void Arrive();
};

}  // namespace sprout
