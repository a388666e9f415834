#pragma once
// The pose of an armature: the matrices of its bones and the state of its slots at one moment. Memory is
// allocated only once, so that computing a pose is fast.
#include "engine/skeleton/SkeletonData.h"

namespace sprout {

struct SlotPose {
  int display = -1;
  Color color;
  // Transforms the slot's picture to the armature's coordinates. It is the identity matrix for a mesh that
  // follows bones.
  Matrix place;
  bool operator==(const SlotPose&) const = default;
};

class SkeletonPose {
 public:
  explicit SkeletonPose(const ArmatureData& armature);  // the armature's data must exist as long as the pose

  // Computes the pose at a frame of an animation; without an animation it is the rest pose. `wraps` means
  // that another pass follows. Returns true if the pose has changed.
  bool Set(const AnimationData* animation, float frame = 0, bool wraps = false);

  std::span<const Matrix> bones() const { return matrices; }
  std::span<const SlotPose> slots() const { return now.slots; }
  // The indices of the slots from back to front.
  std::span<const uint16_t> order() const { return now.order; }
  // The deformed vertices of the mesh that a slot shows, before the transformation by the slot's matrix.
  // Empty if the slot shows no mesh.
  std::span<const Vec2> Vertices(int slot) const;

 private:
  void Apply(const TrackData& track, float frame, bool wraps, float duration);
  void Compose(int bone);
  void SolveIk(const IkConstraint& constraint);
  void Show(int slot);
  const DisplayData* Display(int slot, int display) const;
  const MeshData* MeshOf(int slot) const;  // the mesh that the slot shows now

  const ArmatureData& armature;
  std::vector<BoneTransform> locals;
  std::vector<Matrix> matrices;
  struct Look {
    std::vector<SlotPose> slots;
    std::vector<uint16_t> order;
    // The deformed vertices for each slot; empty while its mesh has the original shape.
    std::vector<std::vector<Vec2>> deformed;
    bool operator==(const Look&) const = default;
  };
  Look now, before;
};

}  // namespace sprout
