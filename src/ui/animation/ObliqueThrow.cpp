/*
 * Sends up to four coins along a path to a collector and runs an action once they have arrived.
 * AddCoin enters a number into `pool_list` for each coin and schedules its creation. On arrival, a
 * coin finds the pool through ProxyFace and reports to CollectItem, which takes one number out.
 * The empty list is the sign that the round is over.
 */
#include "ui/animation/ObliqueThrow.h"

#include "engine/core/World.h"
#include "engine/scene/Template.h"
#include "platform/Delays.h"
#include "ui/animation/TweenPath.h"
#include "ui/animation/TweenUtil.h"

namespace sprout {
namespace {
constexpr int MostCoins = 4;
// Three times in seconds: between the starts of two coins, the flight of one coin, and the pause after the
// last coin has arrived.
constexpr float Apart = 0.22f, Flight = 1, Rest = 0.3f;
Ref<ObliqueThrowPool> current;
}  // namespace

ObliqueThrowPool* ObliqueThrowPool::ProxyFace() { return current; }
void ObliqueThrowPool::Awake() { current = this; }
void ObliqueThrowPool::OnDestroy() {
  // An older pool may be destroyed after a newer one has awoken; it must not clear the newer one's
  // entry.
  if (!current || current.get() == this) current = nullptr;
}

void ObliqueThrowPool::AddCoin(int count) {
  for (int id = 0; id < std::min(count, MostCoins); ++id) {
    // Entered at once, not when the coin appears, so the list can't run empty while later coins
    // still wait. Four coins start after 0, 0.22, 0.44 and 0.66 seconds.
    pool_list.push_back(id);
    AsyncEvent::Create(
        [self = Ref(this), id] {
          if (self) self->CreateCoin(id);
        },
        static_cast<float>(id) * Apart);
  }
  LogInfo("当前pool池有: {}", pool_list.size());
}
Object* ObliqueThrowPool::CreateCoin(int id) {
  Object* coin = Create("VuredAraz/coin");
  if (!coin) return nullptr;
  coin->SetName(fmt::format("coin_{}", id));
  if (auto* collector = FindFirst<CoinCollector>()) coin->SetPosition(collector->CoinStart());
  return coin;
}
void ObliqueThrowPool::CollectItem(Object*) {
  // Which number goes doesn't matter, only how many are left.
  if (!pool_list.empty()) pool_list.erase(pool_list.begin());
  LogInfo("当前pool池有: {}", pool_list.size());
  if (pool_list.empty() && end) AsyncEvent::Create(end, Rest);
}

void PhysicsObliqueThrow::Start() {
  auto* collector = FindFirst<CoinCollector>();
  // Without a path the coin stays in place, but the timer below still lets it arrive, so the count
  // goes down all the same.
  if (auto path = collector ? TweenPath::GetPath(collector->CoinPath()) : std::nullopt)
    MoveAlong(object, *path, {.time = Flight, .ease = Ease::Linear}, true);
  AsyncEvent::Create(
      [self = Ref(this)] {
        if (self) self->Arrive();
      },
      Flight);
}
void PhysicsObliqueThrow::Arrive() {
  if (auto* pool = ObliqueThrowPool::ProxyFace()) {
    Object* parent = pool->object->Parent();
    if (auto* collector = parent ? parent->Get<CoinCollector>() : nullptr;
        collector && object->Name() == "coin_0")
      collector->PlayCoinClip();
    pool->CollectItem(object);
  }
  Destroy(object);
}
void PhysicsObliqueThrow::Update() { object->SetLocalRotation(object->LocalRotation() + 5); }

DESCRIBE(ObliqueThrowPool, Function(ProxyFace), Method(BindEndEvent), Method(AddCoin), Method(CollectItem));
DESCRIBE(PhysicsObliqueThrow, Method(height));

}  // namespace sprout
