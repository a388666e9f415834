#pragma once
// Little pictures along a stroke that the pen collects. A picture that the pen touches flies off and fills a
// container of the scene's GoodsSelection.
#include <deque>

#include "engine/core/Frame.h"
#include "engine/draw/MeshView.h"
#include "engine/physics/HitShapes.h"

namespace sprout {

class LineStep;

// One collectable picture. It flies once, along the path named `launchId`, and is destroyed when it arrives.
class ItemPhysicalMove : public Component, public ContactTarget {
 public:
  std::string launchId;
  Action effect;  // called when the picture flies off
  // Called when the picture arrives at its container: `callback`, which only a stroke's last picture has,
  // continues the reward; `anim_effect` fills the container.
  Action callback, anim_effect;
  bool isLaunched = false;

  void DoMove(bool check);
  void Disposed();  // makes the picture fly off now, even if the pen hasn't touched it
  void OnContact(const Contact& contact) override;

 private:
  void Check() const;
};

struct NameContent {
  std::string name;       // the part of the cartoon figure on which the collectable picture lies
  Asset<Picture> sprite;  // the collectable picture
};
struct NameData {
  std::vector<NameContent> contents;
};
struct MeshInfo {
  std::vector<Vertex> vertices;
  std::vector<uint16_t> triangles;
  Asset<Picture> texture;
};

// Puts collectable pictures on the parts of an animated cartoon figure, some for each stroke.
class ItemReplace : public Component {
 public:
  using Queue = std::deque<Ref<Object>>;

  // What a part of the cartoon figure looks like once a collectable picture lies on it.
  Asset<Picture> cookie;
  std::vector<NameData> names;
  Ref<LineStep> lineStep;
  // Called when the last collectable picture of a stroke flies off. The argument has no meaning.
  std::function<void(bool)> writeContrllerDelgate;
  // Number of the animation that the scene's object "effect" plays when a collected picture arrives.
  int Step = 1;
  // The collectable pictures that wait for the pen, in order, and those that the pen has skipped.
  Queue pool, lost_pool;

  // Puts the collectable pictures for the next stroke on the cartoon figure. `callback` runs when the last of
  // them has arrived at its container.
  void Replace(Action callback);

  // `PutInPool` remembers how the cartoon figure's parts look before collectable pictures lie on them;
  // `ReturnToPool` restores that look.
  void PutInPool();
  void PutInPool(Object* current);
  void ReturnToPool(int index);
  void ReturnToPool(Object* obj, const MeshInfo& meshInfo) const;
  void Disposed() { meshInfos.clear(); }

  void ReturnToPool(Object* obj) { pool.push_back(obj); }
  void ReturnToLostPool(Object* obj) { lost_pool.push_back(obj); }
  Object* GetItemFromPool(bool& empty);
  void DisposeLostPool();  // lets the first of the skipped pictures fly off
  void NextItem() { Disposed(pool); }
  static void Disposed(Queue& queue);  // lets all pictures of `queue` fly off
  static void Delete(Queue& queue);

  void SetScale();
  void DoneCurrent() const;
  void GetAnimType(int step) const;
  Object* node() const;

 private:
  // The parts of the cartoon figure that get a collectable picture for the next stroke.
  std::span<const NameContent> Contents() const;
  Object* Part(const NameContent& content) const;
  void AddPiece(const NameContent& content, int number, bool isLast, const Action& callback);

  std::vector<MeshInfo> meshInfos;
  int m_step = 0, m_scaleStep = 0;
};

class ItemReplaceManager : public Component {
 public:
  std::vector<Ref<ItemReplace>> itemReplaces;
  Ref<Object> node;  // the parent object of all collectable pictures
  int CurrentIndex = 0;

  ItemReplace* GetItemReplace(int index) const { return itemReplaces.at(size_t(index)); }
  ItemReplace* Item(int index) const { return GetItemReplace(index); }
  ItemReplace* Current() const { return GetItemReplace(CurrentIndex); }
  // Returns how many collectable pictures all strokes of the character have together.
  int GetCurrentMaxCount() const;
  void Next();
  void Start() override { node = Object::Create("Node"); }
};

}  // namespace sprout
