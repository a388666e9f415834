#pragma once
// The contents of a skeleton file, read once and never changed: many armatures share it, on any thread.
// The reader has turned everything into the engine's own terms: y up, angles anticlockwise in radians,
// lengths in units, times in frames of the armature, places of bones and slots instead of their names.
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
  int parent = -1;  // always a smaller number than the bone's own
  BoneTransform rest;
  float length = 0;
  bool inheritsPlace = true, inheritsRotation = true, inheritsScale = true;
};

// Turns a bone, or a chain of two, so that its tip reaches for another bone.
struct IkConstraint {
  int bone = 0, upper = -1;  // the parent that bends too, −1 when only the bone itself turns
  int target = 0;
  bool bendsClockwise = true;
  float weight = 1;
};

// Bones and IK constraints in the order of their evaluation; bones below a constraint come once more.
struct PoseStep {
  bool isConstraint;
  uint16_t index;
};

// A picture bent by its vertices; with `bones`, each vertex follows up to all of them.
struct MeshData {
  struct Bone {
    int bone;
    Matrix bind;  // from the space of the vertices to that of the bone
  };
  struct BoneWeight {
    uint16_t bone;  // place in `bones`
    float weight;
  };
  std::vector<Vec2> vertices, uvs;  // uvs from 0 to 1, from the picture's lower left corner
  std::vector<uint16_t> triangles;
  std::vector<Bone> bones;
  std::vector<BoneWeight> weights;
  std::vector<uint32_t> firstWeight;  // one more than there are vertices
};

struct DisplayData {
  enum class Kind { Nothing, Picture, Mesh, Armature };
  Kind kind = Kind::Nothing;
  std::string name, source;  // source: the name in the atlas, or of the armature
  Matrix place;
  Vec2 pivot{0.5f, 0.5f};  // counted from the lower left corner
  std::shared_ptr<const MeshData> mesh;
};

struct SlotData {
  std::string name;
  int bone = 0;
  int display = 0;  // −1 shows none
  Color color;
  bool additive = false;
  std::vector<DisplayData> displays;
};

// How the value of one key becomes that of the next.
struct EaseData {
  enum class Kind : uint8_t { Hold, Linear, In, Out, InOut, Curve };
  Kind kind = Kind::Hold;
  float strength = 0;
  std::vector<Vec2> curve;  // control points from (0, 0) to (1, 1)
  float At(float progress) const;
};

struct TrackData {
  enum class Kind : uint8_t { Move, Turn, Scale, Display, Tint, Order, Bend };
  Kind kind;
  uint16_t target = 0;   // bone or slot
  uint16_t display = 0;  // the mesh that is bent
  uint16_t width = 0;    // numbers per key
  std::vector<float> times;
  std::vector<EaseData> eases;
  std::vector<float> values;
};

struct AnimationData {
  // Something that happens on the way: an event for listeners, or another animation that starts, on the
  // armature itself or on the one that a slot shows.
  struct Cue {
    enum class Kind { Event, Play };
    float time = 0;
    Kind kind = Kind::Event;
    std::string name;
    int slot = -1;
  };
  std::string name;
  float duration = 1;  // in frames
  int playTimes = 1;   // 0 endless
  std::vector<TrackData> tracks;
  std::vector<Cue> cues;  // by time
};

struct ArmatureData {
  std::string name;
  float frameRate = 24;
  Box bounds;  // at rest; as the author saved it
  std::vector<BoneData> bones;
  std::vector<IkConstraint> constraints;
  std::vector<PoseStep> steps;
  std::vector<SlotData> slots;  // from back to front
  std::vector<AnimationData> animations;
  std::string defaultAnimation;  // empty: rest pose

  const AnimationData* FindAnimation(std::string_view name) const;
  int FindBone(std::string_view name) const;  // −1: none
  int FindSlot(std::string_view name) const;
  float Seconds(const AnimationData& animation) const { return animation.duration / frameRate; }
};

struct SkeletonData {
  std::string name;
  float scale = 0.01f;  // units per pixel of the file
  std::vector<ArmatureData> armatures;
  const ArmatureData* Find(std::string_view name) const;  // an empty name: the first

  // Any thread. `source` names the file in errors.
  static Result<std::shared_ptr<const SkeletonData>> Parse(std::string_view text, const std::string& source,
                                                           float scale = 0.01f);
};

}  // namespace sprout
