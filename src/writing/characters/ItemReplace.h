#pragma once
// Pieces that lie on a stroke, fly off when the pen touches them, and fill the goods of the scene.
#include <deque>

#include "engine/core/Frame.h"
#include "engine/draw/MeshView.h"
#include "engine/physics/HitShapes.h"

namespace sprout {

class LineStep;

// One piece. It flies once, along the path `launchId`, and is gone when it arrives.
class ItemPhysicalMove : public Component, public ContactTarget {
 public:
  std::string launchId;
  Action effect;                 // it takes off
  Action callback, anim_effect;  // it arrives
  bool isLaunched = false;

  void DoMove(bool check);
  void Disposed();  // flies now, whatever its turn
  void OnContact(const Contact& contact) override;

 private:
  void Check() const;
};

struct NameContent {
  std::string name;       // of a child of the step figure
  Asset<Picture> sprite;  // what its piece shows
};
struct NameData {
  std::vector<NameContent> contents;
};
struct MeshInfo {
  std::vector<Vertex> vertices;
  std::vector<uint16_t> triangles;
  Asset<Picture> texture;
};

// Makes the pieces of one step after the other.
class ItemReplace : public Component {
 public:
  using Queue = std::deque<Ref<Object>>;

  Asset<Picture> cookie;  // what a part shows once it has become a piece
  std::vector<NameData> names;
  Ref<LineStep> lineStep;
  std::function<void(bool)> writeContrllerDelgate;  // hears false when the last piece of a step takes off
  int Step = 1;                                     // the effect's animation when a piece arrives
  Queue pool, lost_pool;                            // pieces in their order, and those that were passed over

  void Replace(Action callback);  // it is called when the step's last piece arrives

  // The pool of the parts' former looks.
  void PutInPool();
  void PutInPool(Object* current);
  void ReturnToPool(int index);
  void ReturnToPool(Object* obj, const MeshInfo& meshInfo) const;
  void Disposed() { meshInfos.clear(); }

  void ReturnToPool(Object* obj) { pool.push_back(obj); }
  void ReturnToLostPool(Object* obj) { lost_pool.push_back(obj); }
  Object* GetItemFromPool(bool& empty);
  void DisposeLostPool();  // one of them flies
  void NextItem() { Disposed(pool); }
  static void Disposed(Queue& queue);  // all of them fly
  static void Delete(Queue& queue);

  void SetScale();
  void DoneCurrent() const;
  void GetAnimType(int step) const;
  Object* node() const;

 private:
  std::span<const NameContent> Contents() const;  // of the next step
  Object* Part(const NameContent& content) const;
  void AddPiece(const NameContent& content, int number, bool isLast, const Action& callback);

  std::vector<MeshInfo> meshInfos;
  int m_step = 0, m_scaleStep = 0;
};

class ItemReplaceManager : public Component {
 public:
  std::vector<Ref<ItemReplace>> itemReplaces;
  Ref<Object> node;  // the parent of all pieces
  int CurrentIndex = 0;

  ItemReplace* GetItemReplace(int index) const { return itemReplaces.at(size_t(index)); }
  ItemReplace* Item(int index) const { return GetItemReplace(index); }
  ItemReplace* Current() const { return GetItemReplace(CurrentIndex); }
  int GetCurrentMaxCount() const;  // pieces of all its steps
  void Next();
  void Start() override { node = Object::Create("Node"); }
};

}  // namespace sprout
