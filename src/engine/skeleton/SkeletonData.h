#pragma once
// The contents of a skeleton file. Any number of armatures share them, on any thread, because they never
// change. Everything is converted to the engine's units: y up, angles anticlockwise in radians, lengths in
// units, times in frames of the armature. Bones and slots are referred to by index.
#include "engine/core/Common.h"
#include "engine/core/Geometry.h"
#include "engine/core/Result.h"

namespace sprout {

struct BoneTransform {
  float x = 0, y = 0, rotation = 0, skew = 0, scaleX = 1, scaleY = 1;
};
Matrix ToMatrix(const BoneTransform& transform);

struct BoneData {
  std::string name;
  int parent = -1;  // the parent's index; parents always come before their children
  BoneTransform rest;
  float length = 0;
  bool inheritsPlace = true, inheritsRotation = true, inheritsScale = true;
};

// Inverse kinematics: turns a bone, or a bone and its parent, so that its tip reaches for a target bone.
struct IkConstraint {
  int bone = 0, upper = -1;  // `upper` is the parent that bends, too; −1 if only the bone itself turns
  int target = 0;
  bool bendsClockwise = true;
  float weight = 1;
};

// The order in which bones and IK constraints are computed. Bones below a constraint are computed again after
// it.
struct PoseStep {
  bool isConstraint;
  uint16_t index;
};

// A picture that is deformed by moving its vertices. With `bones`, each vertex follows one or more of them.
struct MeshData {
  struct Bone {
    int bone;
    Matrix bind;  // transforms vertices to the bone's coordinates
  };
  struct BoneWeight {
    uint16_t bone;  // an index into `bones`
    float weight;
  };
  // `uvs` are points in the picture, from (0, 0) at its lower left corner to (1, 1).
  std::vector<Vec2> vertices, uvs;
  std::vector<uint16_t> triangles;
  std::vector<Bone> bones;
  std::vector<BoneWeight> weights;
  std::vector<uint32_t> firstWeight;  // for each vertex its first index in `weights`, and the end at last
};

struct DisplayData {
  enum class Kind { Nothing, Picture, Mesh, Armature };
  Kind kind = Kind::Nothing;
  std::string name, source;  // `source` is the picture's name in the atlas, or that of the armature
  Matrix place;
  Vec2 pivot{0.5f, 0.5f};  // in shares of the size, from the lower left corner
  std::shared_ptr<const MeshData> mesh;
};

struct SlotData {
  std::string name;
  int bone = 0;
  int display = 0;  // the display shown at first; −1: none
  Color color;
  bool additive = false;
  std::vector<DisplayData> displays;
};

// The easing between one key frame and the next.
struct EaseData {
  enum class Kind : uint8_t { Hold, Linear, In, Out, InOut, Curve };
  Kind kind = Kind::Hold;
  float strength = 0;
  std::vector<Vec2> curve;  // the control points of a Bézier curve from (0, 0) to (1, 1)
  float At(float progress) const;
};

struct TrackData {
  enum class Kind : uint8_t { Move, Turn, Scale, Display, Tint, Order, Bend };
  Kind kind;
  uint16_t target = 0;   // the index of the bone or slot
  uint16_t display = 0;  // for Bend: the index of the deformed mesh
  uint16_t width = 0;    // the number of values for each key frame
  std::vector<float> times;
  std::vector<EaseData> eases;
  std::vector<float> values;
};

struct AnimationData {
  // An event of an animation at a certain time. It is reported to listeners, or starts another animation on
  // this armature or on the one inside a slot.
  struct Cue {
    enum class Kind { Event, Play };
    float time = 0;
    Kind kind = Kind::Event;
    std::string name;
    int slot = -1;
  };
  std::string name;
  float duration = 1;  // the length in frames
  int playTimes = 1;   // 0: without end
  std::vector<TrackData> tracks;
  std::vector<Cue> cues;  // sorted by time
};

struct ArmatureData {
  std::string name;
  float frameRate = 24;
  Box bounds;  // the bounds in the rest pose, as the file gives them
  std::vector<BoneData> bones;
  std::vector<IkConstraint> constraints;
  std::vector<PoseStep> steps;
  std::vector<SlotData> slots;  // sorted from back to front
  std::vector<AnimationData> animations;
  std::string defaultAnimation;  // empty: the rest pose

  const AnimationData* FindAnimation(std::string_view name) const;
  int FindBone(std::string_view name) const;  // −1 if there is none
  int FindSlot(std::string_view name) const;
  float Seconds(const AnimationData& animation) const { return animation.duration / frameRate; }
};

struct SkeletonData {
  std::string name;
  float scale = 0.01f;  // units for each pixel of the file
  std::vector<ArmatureData> armatures;
  const ArmatureData* Find(std::string_view name) const;  // an empty name means the first armature

  // Parses a skeleton file, on any thread. `source` names the file in error messages.
  static Result<std::shared_ptr<const SkeletonData>> Parse(std::string_view text, const std::string& source,
                                                           float scale = 0.01f);
};

}  // namespace sprout
