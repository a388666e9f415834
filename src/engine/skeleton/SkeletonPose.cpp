/*
 * Computes a pose in `Set`: it starts from the rest values, lets the animation's tracks change
 * bones and slots, turns the bones into matrices and then places the slots' pictures. Tracks write
 * to `locals` and `now`, `Compose` and `SolveIk` fill `matrices` in the order of the armature's
 * steps, and `Show` needs the finished matrices. `now` and `before` swap roles on each call, which
 * reuses their memory and lets two successive poses be compared.
 */
#include "engine/skeleton/SkeletonPose.h"

#include <numbers>

namespace sprout {
namespace {

constexpr float Pi = std::numbers::pi_v<float>;

float Angle(Vec2 v) { return std::atan2(v.y, v.x); }

// Rotates a matrix; its origin stays in place.
Matrix Turned(const Matrix& m, float angle) {
  float cosine = std::cos(angle), sine = std::sin(angle);
  return {cosine * m.a - sine * m.b,
          sine * m.a + cosine * m.b,
          cosine * m.c - sine * m.d,
          sine * m.c + cosine * m.d,
          m.tx,
          m.ty};
}

// The key frames before and after a time, and the progress between them.
struct Moment {
  const float *key, *next;
  float way = 0;
  float operator[](size_t i) const { return key[i] + (next[i] - key[i]) * way; }
};

Moment Find(const TrackData& track, float frame, bool wraps, float duration) {
  auto& times = track.times;
  // If several key frames have the same time, the last one counts.
  size_t after = std::upper_bound(times.begin() + 1, times.end(), frame) - times.begin(), key = after - 1;
  auto values = [&](size_t i) { return track.values.data() + i * track.width; };
  bool last = after == times.size();
  if (track.eases[key].kind == EaseData::Kind::Hold || (last && !wraps)) return {values(key), values(key)};
  float end = last ? duration : times[after];
  // A last key at the very end of the animation leaves no time to blend, and the division below
  // would be by zero.
  if (end <= times[key]) return {values(key), values(key)};
  float progress = std::clamp((frame - times[key]) / (end - times[key]), 0.f, 1.f);
  return {values(key), values(last ? 0 : after), track.eases[key].At(progress)};
}

}  // namespace

SkeletonPose::SkeletonPose(const ArmatureData& armature)
    : armature(armature), locals(armature.bones.size()), matrices(armature.bones.size()) {
  size_t count = armature.slots.size();
  for (Look* look : {&now, &before}) {
    look->slots.resize(count);
    look->order.resize(count);
    look->deformed.resize(count);
    for (size_t i = 0; i < count; i++) {
      size_t most = 0;
      for (auto& display : armature.slots[i].displays)
        if (display.mesh) most = std::max(most, display.mesh->vertices.size());
      look->deformed[i].reserve(most);
    }
  }
  Set(nullptr);
}

bool SkeletonPose::Set(const AnimationData* animation, float frame, bool wraps) {
  // After the swap `now` holds the pose from two calls ago, so all of it must be set anew:
  // display, color and order here, `place` later in `Show`. Clearing the vertices keeps their
  // reserved memory.
  std::swap(now, before);
  for (size_t i = 0; i < locals.size(); i++) locals[i] = armature.bones[i].rest;
  for (size_t i = 0; i < now.slots.size(); i++) {
    now.slots[i].display = armature.slots[i].display;
    now.slots[i].color = armature.slots[i].color;
    now.order[i] = static_cast<uint16_t>(i);
    now.deformed[i].clear();
  }
  if (animation)
    for (auto& track : animation->tracks) Apply(track, frame, wraps, animation->duration);

  // A parent must come before its children in the steps, and a constraint after the bones that it
  // reads. Bones composed after a constraint inherit its result.
  for (auto step : armature.steps)
    if (step.isConstraint) SolveIk(armature.constraints[step.index]);
    else Compose(step.index);
  for (size_t i = 0; i < now.slots.size(); i++) Show(static_cast<int>(i));
  // Bones aren't compared themselves, so one that moves without affecting a slot doesn't count as
  // a change.
  return now != before;
}

void SkeletonPose::Apply(const TrackData& track, float frame, bool wraps, float duration) {
  Moment value = Find(track, frame, wraps, duration);
  switch (track.kind) {
    case TrackData::Kind::Move:
      locals[track.target].x += value[0];
      locals[track.target].y += value[1];
      break;
    case TrackData::Kind::Turn:
      locals[track.target].rotation += value[0];
      locals[track.target].skew += value[1];
      break;
    case TrackData::Kind::Scale:
      locals[track.target].scaleX *= value[0];
      locals[track.target].scaleY *= value[1];
      break;
    case TrackData::Kind::Display:
      now.slots[track.target].display = static_cast<int>(*value.key);
      break;
    case TrackData::Kind::Tint:
      now.slots[track.target].color = {value[0], value[1], value[2], value[3]};
      break;
    case TrackData::Kind::Order:
      std::copy_n(value.key, now.order.size(), now.order.begin());
      break;
    // Deformations of meshes are applied after all other tracks, because those decide which mesh is shown.
    case TrackData::Kind::Bend: {
      // The values belong to the mesh of one display and wouldn't fit another. A track that
      // changes the slot's display must therefore come earlier in the list.
      if (now.slots[track.target].display != track.display) break;
      auto& mesh = *MeshOf(track.target);
      auto& points = now.deformed[track.target];
      points.resize(mesh.vertices.size());
      for (size_t i = 0; i < points.size(); i++)
        points[i] = mesh.vertices[i] + Vec2{value[2 * i], value[2 * i + 1]};
      break;
    }
  }
}

void SkeletonPose::Compose(int index) {
  auto& bone = armature.bones[index];
  Matrix own = ToMatrix(locals[index]);
  if (bone.parent < 0) {
    matrices[index] = own;
    return;
  }
  const Matrix& parent = matrices[bone.parent];
  Matrix& result = matrices[index];
  if (bone.inheritsScale && bone.inheritsRotation) {
    result = parent * own;
  } else {
    // The parent bone's rotation and mirroring, without its scale.
    float length = std::hypot(parent.a, parent.b);
    float cosine = length > 0 ? parent.a / length : 1, sine = length > 0 ? parent.b / length : 0;
    float side = parent.Determinant() < 0 ? -1.f : 1.f;
    // The middle matrix turns back by the parent's angle, so that its scale and mirroring remain:
    // a parent turned by 90 degrees and scaled by 2 leaves just the scale of 2. In a mirrored
    // parent turns run the other way, hence `side`.
    if (bone.inheritsScale) result = parent * Matrix{cosine, -sine * side, sine * side, cosine, 0, 0} * own;
    else if (bone.inheritsRotation) result = Matrix{cosine, sine, -sine * side, cosine * side, 0, 0} * own;
    else result = own;
  }
  Vec2 place{locals[index].x, locals[index].y};
  if (bone.inheritsPlace) place = parent * place;
  result.tx = place.x;
  result.ty = place.y;
}

// Changes `matrices` but not `locals`. With an upper bone, both bones turn to bring the tip's end
// to the target; without one, the tip only turns towards it.
void SkeletonPose::SolveIk(const IkConstraint& constraint) {
  Matrix& tip = matrices[constraint.bone];
  Vec2 target{matrices[constraint.target].tx, matrices[constraint.target].ty};
  Vec2 joint{tip.tx, tip.ty};
  if (constraint.upper >= 0) {
    Matrix& upper = matrices[constraint.upper];
    Vec2 root{upper.tx, upper.ty}, toTarget = target - root, toJoint = joint - root;
    float first = toJoint.Length(), second = tip.Turn({armature.bones[constraint.bone].length, 0}).Length();
    float distance = toTarget.Length();
    if (first > 0 && distance > 0) {
      // The law of cosines gives the angle between the upper bone and the direction to the target. If the
      // target is out of reach, the angle is 0 or 180 degrees.
      float cosine = (first * first + distance * distance - second * second) / (2 * first * distance);
      // With bones of 3 and 4 and a distance of 5, the cosine is (9 + 25 − 16) / 30 = 0.6, about
      // 53 degrees. At a distance of 10 it would be 1.55, which `acos` can't take.
      float bend = std::acos(std::clamp(cosine, -1.f, 1.f));
      float wanted = Angle(toTarget) + (constraint.bendsClockwise ? bend : -bend);
      // The remainder picks the shorter way round: 340 degrees become −20.
      float turn = std::remainder(wanted - Angle(toJoint), 2 * Pi) * constraint.weight;
      upper = Turned(upper, turn);
      // The tip was composed before the upper bone turned, so it has to be turned and moved along
      // here.
      tip = Turned(tip, turn);
      joint = root + Matrix::From({}, turn * 180 / Pi, {1, 1}).Turn(toJoint);
      tip.tx = joint.x;
      tip.ty = joint.y;
    }
  }
  if (target == joint) return;
  tip =
      Turned(tip, std::remainder(Angle(target - joint) - Angle({tip.a, tip.b}), 2 * Pi) * constraint.weight);
}

const DisplayData* SkeletonPose::Display(int slot, int display) const {
  auto& displays = armature.slots[slot].displays;
  return display >= 0 && display < static_cast<int>(displays.size()) ? &displays[display] : nullptr;
}

const MeshData* SkeletonPose::MeshOf(int slot) const {
  auto* display = Display(slot, now.slots[slot].display);
  return display ? display->mesh.get() : nullptr;
}

void SkeletonPose::Show(int index) {
  auto& slot = armature.slots[index];
  auto& pose = now.slots[index];
  // A hidden slot keeps the position of the picture that it shows in the rest pose.
  auto* display = Display(index, pose.display < 0 ? slot.display : pose.display);
  const MeshData* mesh = MeshOf(index);
  if (!mesh || mesh->bones.empty()) {
    pose.place = display ? matrices[slot.bone] * display->place : matrices[slot.bone];
    return;
  }
  pose.place = {};
  auto& points = now.deformed[index];
  if (points.empty()) points.assign(mesh->vertices.begin(), mesh->vertices.end());
  for (size_t i = 0; i < points.size(); i++) {
    Vec2 sum;
    for (size_t k = mesh->firstWeight[i]; k < mesh->firstWeight[i + 1]; k++) {
      auto& weight = mesh->weights[k];
      auto& bone = mesh->bones[weight.bone];
      // `bind` takes the vertex to the bone's coordinates, and the bone's matrix takes it to the
      // armature's. The sum isn't normalised: weights of 0.75 and 0.25 for x positions 10 and 20
      // give 12.5.
      sum += (matrices[bone.bone] * (bone.bind * points[i])) * weight.weight;
    }
    points[i] = sum;
  }
}

std::span<const Vec2> SkeletonPose::Vertices(int slot) const {
  if (!now.deformed[slot].empty()) return now.deformed[slot];
  const MeshData* mesh = MeshOf(slot);
  return mesh ? std::span<const Vec2>(mesh->vertices) : std::span<const Vec2>();
}

}  // namespace sprout
