#pragma once
// An animation of coins that fly into a collector, one after another.
#include <string>
#include <vector>

#include "engine/core/Event.h"
#include "engine/core/Object.h"

namespace sprout {

// The interface of objects that collect flying coins.
class CoinCollector {
 public:
  virtual ~CoinCollector() = default;
  virtual std::string CoinPath() const = 0;  // the name of the coins' path
  virtual Vec3 CoinStart() const = 0;        // the start of the path in the world
  virtual void PlayCoinClip() = 0;           // called when the first coin arrives
};

// Creates the coins. It must be on an object below the collector's.
class ObliqueThrowPool : public Component {
 public:
  static ObliqueThrowPool* ProxyFace();  // the newest pool of coins; null if it is gone

  // The action runs 0.3 seconds after the last coin has arrived.
  void BindEndEvent(Action sender) { end = std::move(sender); }
  void AddCoin(int count);     // lets `count` coins fly, but four at most
  Object* CreateCoin(int id);  // creates an object named like "coin_0"
  void CollectItem(Object* coin);
  // The number of coins that have not arrived yet.
  int Waiting() const { return static_cast<int>(pool_list.size()); }

  void Awake() override;
  void OnDestroy() override;

 private:
  std::vector<int> pool_list;
  Action end;
};

// A flying coin. It takes one second for the collector's path and spins on the way.
class PhysicsObliqueThrow : public Component {
 public:
  float height() const { return object->Position().y; }
  void Start() override;
  void Update() override;

 private:
  void Arrive();
};

}  // namespace sprout
