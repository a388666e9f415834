#pragma once
// The collectable pieces along a stroke. A piece that the pen touches flies off and fills a slot of the
// scene's GoodsSelection.
#include <deque>

#include "engine/core/Frame.h"
#include "engine/draw/MeshView.h"
#include "engine/physics/HitShapes.h"

namespace sprout {

class LineStep;

// One collectable piece. It flies once, along the path named `launchId`, and is destroyed when it arrives.
class ItemPhysicalMove : public Component, public ContactTarget {
 public:
  std::string launchId;
  Action effect;                 // called when the piece flies off
  Action callback, anim_effect;  // both are called when the piece arrives at its slot
  bool isLaunched = false;

  void DoMove(bool check);
  void Disposed();  // makes the piece fly off now, even if the pen hasn't touched it
  void OnContact(const Contact& contact) override;

 private:
  void Check() const;
};

struct NameContent {
  std::string name;       // the name of the figure's part that turns into a piece
  Asset<Picture> sprite;  // the picture of the piece
};
struct NameData {
  std::vector<NameContent> contents;
};
struct MeshInfo {
  std::vector<Vertex> vertices;
  std::vector<uint16_t> triangles;
  Asset<Picture> texture;
};

// Turns the parts of an animated figure into flying pieces, some for each stroke.
class ItemReplace : public Component {
 public:
  using Queue = std::deque<Ref<Object>>;

  Asset<Picture> cookie;  // the picture that a figure's part shows after it has become a piece
  std::vector<NameData> names;
  Ref<LineStep> lineStep;
  // called with false when the last piece of a stroke flies off
  std::function<void(bool)> writeContrllerDelgate;
  int Step = 1;  // number of the animation that the scene's effect plays when a piece arrives
  // The pieces that wait for the pen, in order, and the pieces that the pen has skipped.
  Queue pool, lost_pool;

  // Turns the parts for the next stroke into pieces. `callback` runs when the last of them has arrived.
  void Replace(Action callback);

  // `PutInPool` remembers how the figure's parts look before they become pieces; `ReturnToPool` restores that
  // look.
  void PutInPool();
  void PutInPool(Object* current);
  void ReturnToPool(int index);
  void ReturnToPool(Object* obj, const MeshInfo& meshInfo) const;
  void Disposed() { meshInfos.clear(); }

  void ReturnToPool(Object* obj) { pool.push_back(obj); }
  void ReturnToLostPool(Object* obj) { lost_pool.push_back(obj); }
  Object* GetItemFromPool(bool& empty);
  void DisposeLostPool();  // launches the first of the pieces that the pen has skipped
  void NextItem() { Disposed(pool); }
  static void Disposed(Queue& queue);  // launches all pieces of `queue`
  static void Delete(Queue& queue);

  void SetScale();
  void DoneCurrent() const;
  void GetAnimType(int step) const;
  Object* node() const;

 private:
  std::span<const NameContent> Contents() const;  // the figure's parts that become pieces for the next stroke
  Object* Part(const NameContent& content) const;
  void AddPiece(const NameContent& content, int number, bool isLast, const Action& callback);

  std::vector<MeshInfo> meshInfos;
  int m_step = 0, m_scaleStep = 0;
};

class ItemReplaceManager : public Component {
 public:
  std::vector<Ref<ItemReplace>> itemReplaces;
  Ref<Object> node;  // the parent object of all pieces
  int CurrentIndex = 0;

  ItemReplace* GetItemReplace(int index) const { return itemReplaces.at(size_t(index)); }
  ItemReplace* Item(int index) const { return GetItemReplace(index); }
  ItemReplace* Current() const { return GetItemReplace(CurrentIndex); }
  int GetCurrentMaxCount() const;  // how many pieces there are each time the child writes the character
  void Next();
  void Start() override { node = Object::Create("Node"); }
};

}  // namespace sprout
