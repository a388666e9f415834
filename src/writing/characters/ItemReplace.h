#pragma once
// Pieces that lie on a stroke. When the pen touches one, it flies off and fills a slot of the scene's
// GoodsSelection.
#include <deque>

#include "engine/core/Frame.h"
#include "engine/draw/MeshView.h"
#include "engine/physics/HitShapes.h"

namespace sprout {

class LineStep;

// One piece. It flies once, along the path `launchId`, and is destroyed when it arrives.
class ItemPhysicalMove : public Component, public ContactTarget {
 public:
  std::string launchId;
  Action effect;                 // called when the piece takes off
  Action callback, anim_effect;  // called when the piece arrives
  bool isLaunched = false;

  void DoMove(bool check);
  void Disposed();  // makes the piece fly now, even if it isn't the next one in the queue
  void OnContact(const Contact& contact) override;

 private:
  void Check() const;
};

struct NameContent {
  std::string name;       // the name of a child of the step's figure
  Asset<Picture> sprite;  // the picture of the piece that is made from that child
};
struct NameData {
  std::vector<NameContent> contents;
};
struct MeshInfo {
  std::vector<Vertex> vertices;
  std::vector<uint16_t> triangles;
  Asset<Picture> texture;
};

// Turns the parts of a figure into flying pieces, step by step.
class ItemReplace : public Component {
 public:
  using Queue = std::deque<Ref<Object>>;

  Asset<Picture> cookie;  // replaces a part's picture once the part has become a piece
  std::vector<NameData> names;
  Ref<LineStep> lineStep;
  // called with false when the last piece of a step takes off
  std::function<void(bool)> writeContrllerDelgate;
  int Step = 1;           // number of the effect's animation that plays when a piece arrives
  Queue pool, lost_pool;  // the pieces that wait for the pen, in order, and those that it has skipped

  void Replace(Action callback);  // `callback` runs when the last piece of the step has arrived

  // Remember how the figure's parts looked before they became pieces, and restore them.
  void PutInPool();
  void PutInPool(Object* current);
  void ReturnToPool(int index);
  void ReturnToPool(Object* obj, const MeshInfo& meshInfo) const;
  void Disposed() { meshInfos.clear(); }

  void ReturnToPool(Object* obj) { pool.push_back(obj); }
  void ReturnToLostPool(Object* obj) { lost_pool.push_back(obj); }
  Object* GetItemFromPool(bool& empty);
  void DisposeLostPool();  // launches one of the skipped pieces
  void NextItem() { Disposed(pool); }
  static void Disposed(Queue& queue);  // launches all pieces of the queue
  static void Delete(Queue& queue);

  void SetScale();
  void DoneCurrent() const;
  void GetAnimType(int step) const;
  Object* node() const;

 private:
  std::span<const NameContent> Contents() const;  // the parts that the next step turns into pieces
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
  int GetCurrentMaxCount() const;  // number of pieces in all steps of the current ItemReplace
  void Next();
  void Start() override { node = Object::Create("Node"); }
};

}  // namespace sprout
