#pragma once
// The contents of a skeleton file. Any number of armatures share them, on any thread, because they never
// change. Everything is converted to the engine's conventions: y up, angles anticlockwise in radians, lengths
// in world units, times in frames of the armature. Bones and slots are referred to by index.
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

// Inverse kinematics: turns a bone, and possibly its parent, so that the bone's tip reaches for a target
// bone.
struct IkConstraint {
  // `upper` is the parent if it turns, too, like an upper arm; −1 if only the bone itself turns.
  int bone = 0, upper = -1;
  int target = 0;
  bool bendsClockwise = true;
  float weight = 1;
};

// A step of computing a pose: either a bone or an IK constraint. Bones below a constraint are computed again
// after it.
struct PoseStep {
  bool isConstraint;
  uint16_t index;
};

// A picture that is deformed by moving its vertices. With `bones`, each vertex follows one or more of them.
struct MeshData {
  struct Bone {
    int bone;
    Matrix bind;  // transforms the mesh's vertices to the bone's coordinates
  };
  struct BoneWeight {
    uint16_t bone;  // the index of the bone in the mesh's list `bones`
    float weight;
  };
  // The corners of the triangles and their texture coordinates, from (0, 0) at the picture's lower left
  // corner to (1, 1).
  std::vector<Vec2> vertices, uvs;
  std::vector<uint16_t> triangles;
  std::vector<Bone> bones;
  std::vector<BoneWeight> weights;
  // The index in `weights` where each vertex begins; the last element is the end of `weights`.
  std::vector<uint32_t> firstWeight;
};

struct DisplayData {
  enum class Kind { Nothing, Picture, Mesh, Armature };
  Kind kind = Kind::Nothing;
  // `source` names what the display shows: a picture in the atlas, or another armature.
  std::string name, source;
  Matrix place;
  // The point that is placed at the slot's position: (0, 0) is the lower left corner, (1, 1) the upper right
  // one.
  Vec2 pivot{0.5f, 0.5f};
  std::shared_ptr<const MeshData> mesh;
};

struct SlotData {
  std::string name;
  int bone = 0;
  int display = 0;  // the index of the display that the slot shows at first; −1: none
  Color color;
  bool additive = false;
  std::vector<DisplayData> displays;
};

// The easing between one key frame and the next.
struct EaseData {
  enum class Kind : uint8_t { Hold, Linear, In, Out, InOut, Curve };
  Kind kind = Kind::Hold;
  float strength = 0;
  std::vector<Vec2> curve;  // the points of a Bézier curve that runs from (0, 0) to (1, 1)
  float At(float progress) const;
};

struct TrackData {
  enum class Kind : uint8_t { Move, Turn, Scale, Display, Tint, Order, Bend };
  Kind kind;
  uint16_t target = 0;   // the index of the bone or slot that the track changes
  uint16_t display = 0;  // the index of the deformed mesh, for tracks of the kind Bend
  uint16_t width = 0;    // the number of values in each key frame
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
  float duration = 1;  // the length of the animation in frames
  int playTimes = 1;   // how often the animation is played; 0: without end
  std::vector<TrackData> tracks;
  std::vector<Cue> cues;  // the animation's events, sorted by time
};

struct ArmatureData {
  std::string name;
  float frameRate = 24;
  Box bounds;  // the bounding box of the armature in its rest pose, as given in the file
  std::vector<BoneData> bones;
  std::vector<IkConstraint> constraints;
  std::vector<PoseStep> steps;
  std::vector<SlotData> slots;  // the slots in their usual drawing order, from back to front
  std::vector<AnimationData> animations;
  // The animation that is played first; empty: the armature shows its rest pose.
  std::string defaultAnimation;

  const AnimationData* FindAnimation(std::string_view name) const;
  int FindBone(std::string_view name) const;  // the index of a bone; −1 if there is none of that name
  int FindSlot(std::string_view name) const;
  float Seconds(const AnimationData& animation) const { return animation.duration / frameRate; }
};

struct SkeletonData {
  std::string name;
  float scale = 0.01f;  // the size of a pixel of the skeleton's file in world units
  std::vector<ArmatureData> armatures;
  // Finds an armature by name; an empty name means the first one.
  const ArmatureData* Find(std::string_view name) const;

  // Parses a skeleton file, on any thread. `source` names the file in error messages.
  static Result<std::shared_ptr<const SkeletonData>> Parse(std::string_view text, const std::string& source,
                                                           float scale = 0.01f);
};

}  // namespace sprout
