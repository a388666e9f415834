#pragma once
// Where the bones and slots of one armature stand at one moment. All room is taken when it is made, so that
// posing costs no allocation.
#include "engine/skeleton/SkeletonData.h"

namespace sprout {

struct SlotPose {
  int display = -1;
  Color color;
  Matrix place;  // of the display, in the armature's space; a mesh that follows bones stands there itself
};

class SkeletonPose {
 public:
  explicit SkeletonPose(const ArmatureData& armature);  // which must outlive it

  void Rest() { Set(nullptr, 0); }
  // `frame` counts within one pass; `wraps` when another pass follows.
  void Set(const AnimationData* animation, float frame, bool wraps = false);

  std::span<const Matrix> bones() const { return matrices; }
  std::span<const SlotPose> slots() const { return slotPoses; }
  std::span<const uint16_t> order() const { return drawingOrder; }  // slots from back to front
  // The vertices of a slot's mesh, to be placed by the slot's matrix; empty when it shows none.
  std::span<const Vec2> Vertices(int slot) const;

 private:
  void Apply(const TrackData& track, float frame, bool wraps, float duration);
  void Compose(int bone);
  void Reach(const ReachData& reach);
  void Show(int slot);
  const DisplayData* Display(int slot, int display) const;
  const MeshData* MeshOf(int slot) const;  // what it shows now

  const ArmatureData& armature;
  std::vector<BoneTransform> locals;
  std::vector<Matrix> matrices;
  std::vector<SlotPose> slotPoses;
  std::vector<uint16_t> drawingOrder;
  std::vector<std::vector<Vec2>> bent;  // by slot; empty while a mesh stands as it was drawn
};

}  // namespace sprout
