#pragma once
// Where the bones and slots of one armature stand at one moment. All room is taken when it is made, so that
// posing costs no allocation.
#include "engine/skeleton/SkeletonData.h"

namespace sprout {

struct SlotPose {
  int display = -1;
  Color color;
  Matrix place;  // of the display, in the armature's space; a mesh that follows bones stands there itself
  bool operator==(const SlotPose&) const = default;
};

class SkeletonPose {
 public:
  explicit SkeletonPose(const ArmatureData& armature);  // which must outlive it

  // `frame` counts within one pass; `wraps` when another pass follows; without an animation it rests. Tells
  // whether anything looks different now.
  bool Set(const AnimationData* animation, float frame = 0, bool wraps = false);

  std::span<const Matrix> bones() const { return matrices; }
  std::span<const SlotPose> slots() const { return now.slots; }
  std::span<const uint16_t> order() const { return now.order; }  // slots from back to front
  // The vertices of a slot's mesh, to be placed by the slot's matrix; empty when it shows none.
  std::span<const Vec2> Vertices(int slot) const;

 private:
  void Apply(const TrackData& track, float frame, bool wraps, float duration);
  void Compose(int bone);
  void SolveIk(const IkConstraint& constraint);
  void Show(int slot);
  const DisplayData* Display(int slot, int display) const;
  const MeshData* MeshOf(int slot) const;  // what it shows now

  const ArmatureData& armature;
  std::vector<BoneTransform> locals;
  std::vector<Matrix> matrices;
  struct Look {
    std::vector<SlotPose> slots;
    std::vector<uint16_t> order;
    std::vector<std::vector<Vec2>> bent;  // by slot; empty while a mesh stands as it was drawn
    bool operator==(const Look&) const = default;
  };
  Look now, before;
};

}  // namespace sprout
