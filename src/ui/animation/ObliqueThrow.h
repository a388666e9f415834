#pragma once
// Coins that fly into the collector, one after another.
#include <string>
#include <vector>

#include "engine/core/Event.h"
#include "engine/core/Object.h"

namespace sprout {

// The animation that collects the flying coins.
class CoinCollector {
 public:
  virtual ~CoinCollector() = default;
  virtual std::string CoinPath() const = 0;  // the name of the way they fly
  virtual Vec3 CoinStart() const = 0;        // in the world
  virtual void PlayCoinClip() = 0;           // the first one has arrived
};

// Lies below the collector's object.
class ObliqueThrowPool : public Component {
 public:
  static ObliqueThrowPool* ProxyFace();  // the one that was made last, while it is there

  void BindEndEvent(Action sender) { end = std::move(sender); }  // 0.3 seconds after the last coin
  void AddCoin(int count);                                       // four at most
  Object* CreateCoin(int id);                                    // "coin_0"
  void CollectItem(Object* coin);
  int Waiting() const { return static_cast<int>(pool_list.size()); }  // asked for and not yet collected

  void Awake() override;
  void OnDestroy() override;

 private:
  std::vector<int> pool_list;
  Action end;
};

// A coin on its way: one second along the collector's path, turning.
class PhysicsObliqueThrow : public Component {
 public:
  float height() const { return object->Position().y; }
  void Start() override;
  void Update() override;

 private:
  void Arrive();
};

}  // namespace sprout
