/*
 * Parses skeleton files into `SkeletonData`, converting them to the engine's units: y points up,
 * lengths are scaled and angles are in radians, counterclockwise. `SkeletonData::Parse` checks the
 * file's version, then lets one `Reader` convert each armature, and finally refuses armatures that
 * contain themselves. The readers work in a fixed order, since later parts refer to earlier ones
 * by index. Damage is thrown as an exception and becomes an error result in `Parse`. The small
 * functions at the end search by name, build matrices and evaluate easing.
 */
#include "engine/skeleton/SkeletonData.h"

#include <numbers>

#include "engine/core/Json.h"

namespace sprout {
namespace {

using Kind = TrackData::Kind;

constexpr float Pi = std::numbers::pi_v<float>;
// Limits for the contents of damaged files, which could otherwise use up the memory.
constexpr size_t Most = 10000;  // the greatest number of bones, slots, displays or computing steps
constexpr size_t MostArmatures = 1000;
constexpr size_t MostNumbers = 1 << 24;  // the greatest number of values in all key frames of a file

// Thrown from any depth of the reading code and caught in `SkeletonData::Parse`, so it never
// reaches callers.
struct Damage {
  std::string what;
};

const Value::List& ListIn(const Value& value, std::string_view name) {
  // Stands in for a missing list, so that callers can loop over the result without a check.
  static const Value::List none;
  auto* list = value[name].AsList();
  return list ? *list : none;
}

std::string TextIn(const Value& value, std::string_view name) {
  auto* text = value[name].AsText();
  return text ? *text : std::string();
}

float AsFloat(const Value& value, float otherwise = 0) {
  auto number = value.AsNumber();
  // The limit also rejects NAN and infinity and keeps later conversions to `int` in range.
  return number && std::abs(*number) < 1e7 ? static_cast<float>(*number) : otherwise;
}
float NumberIn(const Value& value, std::string_view name, float otherwise = 0) {
  return AsFloat(value[name], otherwise);
}
int WholeIn(const Value& value, std::string_view name, int otherwise = 0) {
  // The way through `float` loses nothing, since whole numbers below ten million are exact in it.
  // Fractions are cut off.
  return static_cast<int>(NumberIn(value, name, static_cast<float>(otherwise)));
}

// Reads a flag; a missing one counts as true. Some editors write "true" and "false" as texts.
bool FlagIn(const Value& value, std::string_view name) {
  const Value& flag = value[name];
  if (auto* yes = flag.AsBool()) return *yes;
  if (auto* text = flag.AsText()) return *text != "false" && *text != "0" && !text->empty();
  if (auto number = flag.AsNumber()) return *number != 0;
  return true;
}

float Radians(float degrees) { return degrees * Pi / 180; }
// Gives the same direction as an angle from -Pi to Pi, for example -10 degrees for 350.
float ShortestTurn(float angle) { return std::remainder(angle, 2 * Pi); }

// Reads an armature from a file and converts it to the engine's coordinates.
class Reader {
 public:
  Reader(const Value& source, float fileRate, float scale) : source(source), scale(scale) {
    // The name is read first because `Fail` puts it in its messages. The frame rate is at least 1,
    // so it is never zero.
    armature.name = TextIn(source, "name");
    armature.frameRate = std::clamp(NumberIn(source, "frameRate", fileRate), 1.f, 1000.f);
  }

  // The order matters: constraints need the sorted bones, the steps need the constraints, displays
  // need the slots, and animations need the meshes and the number of slots. The armature is moved
  // out at the end, so this can be called only once for each reader.
  ArmatureData Read() {
    ReadBounds();
    ReadBones();
    ReadConstraints();
    PlanSteps();
    ReadSlots();
    ReadDisplays();
    for (auto& animation : ListIn(source, "animation"))
      armature.animations.push_back(ReadAnimation(animation));
    // If several actions name an animation, the last one wins. Without any, the first animation is
    // the default.
    for (auto& action : ListIn(source, "defaultActions"))
      if (auto name = TextIn(action, "gotoAndPlay"); !name.empty()) armature.defaultAnimation = name;
    if (armature.defaultAnimation.empty() && !armature.animations.empty())
      armature.defaultAnimation = armature.animations.front().name;
    return std::move(armature);
  }

 private:
  [[noreturn]] void Fail(std::string what) const { throw Damage{"armature " + armature.name + ": " + what}; }

  BoneTransform ReadTransform(const Value& from) const {
    // `skY` turns the x axis and `skX` the y axis, and the skew is the difference. With `skY` 10
    // and `skX` 30 the rotation is -10 degrees and the skew -20, so `ToMatrix` turns the y axis by
    // -30. The signs change because y is flipped.
    float turn = Radians(NumberIn(from, "skY")), slant = Radians(NumberIn(from, "skX"));
    return {NumberIn(from, "x") * scale, -NumberIn(from, "y") * scale, -turn, -(slant - turn),
            NumberIn(from, "scX", 1),    NumberIn(from, "scY", 1)};
  }

  static Color ReadColor(const Value& from) {
    // The file can add an offset to a colour, but the engine only multiplies colours. The offset is converted
    // so that it is right for white pictures.
    auto part = [&](std::string_view factor, std::string_view offset) {
      // Factors are percentages and offsets go up to 255: a factor of 50 with an offset of 51
      // gives 0.5 + 0.2 = 0.7.
      return std::clamp(NumberIn(from, factor, 100) / 100 + NumberIn(from, offset) / 255, 0.f, 1.f);
    };
    return {part("rM", "rO"), part("gM", "gO"), part("bM", "bO"), part("aM", "aO")};
  }

  void ReadBounds() {
    const Value& box = source["aabb"];
    // The file gives the upper edge, but the box needs the lower one. At scale 1, y -100 and
    // height 150 give 100 - 150 = -50.
    float height = NumberIn(box, "height") * scale;
    armature.bounds = {NumberIn(box, "x") * scale, -NumberIn(box, "y") * scale - height,
                       NumberIn(box, "width") * scale, height};
  }

  void ReadBones() {
    auto& listed = ListIn(source, "bone");
    if (listed.empty()) Fail("it has no bones");
    if (listed.size() > Most) Fail("it has too many bones");
    // Names must be unique, because bones refer to their parents by name, and so do slots,
    // constraints and animations.
    std::unordered_map<std::string, size_t> placeInFile;
    for (size_t i = 0; i < listed.size(); i++)
      if (!placeInFile.emplace(TextIn(listed[i], "name"), i).second)
        Fail("two bones are named " + TextIn(listed[i], "name"));

    // Sorts the bones so that parents come before their children.
    boneOfFile.assign(listed.size(), -1);
    std::vector<size_t> chain;
    for (size_t first = 0; first < listed.size(); first++) {
      chain.clear();
      // Climbs from a bone to its root or to the first ancestor that was already added. If the
      // file lists a hand before its arm, the chain is hand, arm. It is emptied from the back, so
      // the arm becomes bone 0 and the hand bone 1.
      for (size_t i = first; boneOfFile[i] < 0;) {
        // A chain longer than the list must contain a bone twice, so the climb would never end.
        if (chain.size() > listed.size()) Fail("bone " + TextIn(listed[i], "name") + " is its own ancestor");
        chain.push_back(i);
        auto parent = TextIn(listed[i], "parent");
        if (parent.empty()) break;
        auto found = placeInFile.find(parent);
        if (found == placeInFile.end()) Fail("there is no bone " + parent);
        i = found->second;
      }
      for (; !chain.empty(); chain.pop_back()) AddBone(listed[chain.back()], chain.back());
    }
  }

  void AddBone(const Value& from, size_t place) {
    BoneData bone;
    bone.name = TextIn(from, "name");
    // The parent was added before, so its index is always smaller than the bone's own. `PlanSteps`
    // relies on that.
    bone.parent = armature.FindBone(TextIn(from, "parent"));
    bone.rest = ReadTransform(from["transform"]);
    bone.length = NumberIn(from, "length") * scale;
    bone.inheritsPlace = FlagIn(from, "inheritTranslation");
    bone.inheritsRotation = FlagIn(from, "inheritRotation");
    bone.inheritsScale = FlagIn(from, "inheritScale");
    // Must be noted before the bone is added, while the size still equals its new index.
    // `ReadWeights` uses it to translate the file's indexes.
    boneOfFile[place] = static_cast<int>(armature.bones.size());
    armature.bones.push_back(std::move(bone));
  }

  void ReadConstraints() {
    for (auto& from : ListIn(source, "ik")) {
      IkConstraint constraint;
      constraint.bone = armature.FindBone(TextIn(from, "bone"));
      constraint.target = armature.FindBone(TextIn(from, "target"));
      if (constraint.bone < 0 || constraint.target < 0)
        Fail("the bone of an IK constraint or its target is missing");
      // With a chain the parent is moved as well. `upper` becomes -1 if the bone has no parent,
      // and the constraint is then planned like one for a single bone.
      if (WholeIn(from, "chain") > 0) constraint.upper = armature.bones[constraint.bone].parent;
      constraint.bendsClockwise = FlagIn(from, "bendPositive");
      constraint.weight = std::clamp(NumberIn(from, "weight", 1), 0.f, 1.f);
      armature.constraints.push_back(constraint);
      if (armature.constraints.size() > Most) Fail("too many IK constraints");
    }
  }

  // Plans the order of computation: the bones of an IK chain, then its constraint, then the bones below them.
  void PlanSteps() {
    auto& bones = armature.bones;
    std::vector<bool> done(bones.size());
    // Adds a step for the bone and for each of its ancestors that isn't done, the highest first,
    // since a bone's place depends on its parent's.
    auto evaluate = [&](int bone) {
      std::vector<int> chain;
      for (; bone >= 0 && !done[bone]; bone = bones[bone].parent) chain.push_back(bone);
      for (; !chain.empty(); chain.pop_back()) {
        done[chain.back()] = true;
        // The indexes fit in 16 bits, because bones and constraints are limited to `Most`.
        armature.steps.push_back({false, static_cast<uint16_t>(chain.back())});
        // Constraints can make the same bones be computed again and again, so the number of steps
        // needs its own limit.
        if (armature.steps.size() > 2 * Most) Fail("too many IK constraints");
      }
    };
    // Example: bones root, upper, lower, hand and target, where target hangs on root and the
    // constraint moves lower and upper. The steps are root, target, upper, lower, the constraint,
    // hand.
    for (size_t i = 0; i < armature.constraints.size(); i++) {
      auto& constraint = armature.constraints[i];
      evaluate(constraint.target);
      evaluate(constraint.bone);
      armature.steps.push_back({true, static_cast<uint16_t>(i)});
      int top = constraint.upper >= 0 ? constraint.upper : constraint.bone;
      // Marks the bones that the constraint moves. Those below it that were already computed are
      // out of date, so they lose their mark and get another step later.
      std::vector<bool> moved(bones.size());
      moved[top] = true;
      // One pass is enough, because parents come before their children.
      for (size_t b = top + 1; b < bones.size(); b++) {
        if (bones[b].parent < 0 || !moved[bones[b].parent]) continue;
        moved[b] = true;
        // The constrained bone keeps its mark, because computing it again would undo the
        // constraint.
        if (static_cast<int>(b) != constraint.bone) done[b] = false;
      }
    }
    // Adds the bones that no constraint needed and those that lost their mark.
    for (size_t i = 0; i < bones.size(); i++) evaluate(static_cast<int>(i));
  }

  void ReadSlots() {
    auto& listed = ListIn(source, "slot");
    if (listed.size() > Most) Fail("it has too many slots");
    for (auto& from : listed) {
      SlotData slot;
      slot.name = TextIn(from, "name");
      auto parent = TextIn(from, "parent");
      slot.bone = armature.FindBone(parent);
      // A slot must have a bone, so this is an error, while displays and tracks for unknown slots
      // are only skipped.
      if (slot.bone < 0) Fail("slot " + slot.name + " hangs on the unknown bone " + parent);
      slot.display = WholeIn(from, "displayIndex");
      slot.color = ReadColor(from["color"]);
      slot.additive = TextIn(from, "blendMode") == "add";
      armature.slots.push_back(std::move(slot));
    }
  }

  void ReadDisplays() {
    auto& skins = ListIn(source, "skin");
    if (skins.empty()) return;
    // Only one skin is used: the one without a name or, if there is none, the first.
    const Value* skin = &skins.front();
    for (auto& other : skins)
      if (TextIn(other, "name").empty()) {
        skin = &other;
        break;
      }
    for (auto& from : ListIn(*skin, "slot")) {
      int slot = armature.FindSlot(TextIn(from, "name"));
      if (slot < 0) continue;
      auto& listed = ListIn(from, "display");
      if (listed.size() > Most) Fail("a slot has too many pictures");
      // Displays are added even if their type is unknown, because their position in the list is
      // the number by which slots and tracks refer to them.
      for (auto& display : listed) armature.slots[slot].displays.push_back(ReadDisplay(display));
    }
  }

  DisplayData ReadDisplay(const Value& from) const {
    DisplayData display;
    display.name = TextIn(from, "name");
    display.source = TextIn(from, "path");
    // The path is given only where the picture's name differs from the display's.
    if (display.source.empty()) display.source = display.name;
    display.place = ToMatrix(ReadTransform(from["transform"]));
    // The file counts the pivot from the upper edge, the engine from the lower one. Without a
    // pivot it is the middle.
    display.pivot = {NumberIn(from["pivot"], "x", 0.5f), 1 - NumberIn(from["pivot"], "y", 0.5f)};
    auto type = TextIn(from, "type");
    // An empty name would mean the first armature in `SkeletonData::Find`, so such a display isn't
    // treated as an armature.
    if (type == "armature" && !display.source.empty()) display.kind = DisplayData::Kind::Armature;
    if (type == "image" || type.empty()) display.kind = DisplayData::Kind::Picture;
    if (type == "mesh") {
      display.kind = DisplayData::Kind::Mesh;
      display.mesh = ReadMesh(from, display.name);
    }
    return display;
  }

  std::shared_ptr<const MeshData> ReadMesh(const Value& from, const std::string& name) const {
    auto mesh = std::make_shared<MeshData>();
    auto &points = ListIn(from, "vertices"), &uvs = ListIn(from, "uvs"), &corners = ListIn(from, "triangles");
    size_t count = points.size() / 2;
    // Each vertex needs a point in the picture, and the corners of triangles are stored in 16
    // bits.
    if (uvs.size() < count * 2 || count > UINT16_MAX) Fail("mesh " + name + " is damaged");
    for (size_t i = 0; i < count; i++) {
      mesh->vertices.push_back({AsFloat(points[2 * i]) * scale, -AsFloat(points[2 * i + 1]) * scale});
      mesh->uvs.push_back({AsFloat(uvs[2 * i]), 1 - AsFloat(uvs[2 * i + 1])});
    }
    for (size_t i = 0; i + 2 < corners.size(); i += 3)
      for (size_t k = i; k < i + 3; k++) {
        // Anything that isn't a number becomes -1 and is refused with the other wrong corners, so
        // that drawing can't read past the vertices.
        float corner = AsFloat(corners[k], -1);
        if (corner < 0 || corner >= static_cast<float>(count)) Fail("mesh " + name + " has a wrong corner");
        mesh->triangles.push_back(static_cast<uint16_t>(corner));
      }
    if (auto& weights = ListIn(from, "weights"); !weights.empty()) ReadWeights(from, weights, name, *mesh);
    return mesh;
  }

  // Reads six terms from `first` on. Terms missing at the end keep the values of the identity
  // matrix.
  Matrix ReadMatrix(const Value::List& list, size_t first) const {
    float m[6] = {1, 0, 0, 1, 0, 0};
    for (size_t i = 0; i < 6 && first + i < list.size(); i++) m[i] = AsFloat(list[first + i]);
    // Flipping y on both sides of a matrix changes the sign of its second and third terms and of
    // the y offset, while the first and fourth stay.
    return {m[0], -m[1], -m[2], m[3], m[4] * scale, -m[5] * scale};
  }

  void ReadWeights(const Value& from, const Value::List& weights, const std::string& name,
                   MeshData& mesh) const {
    Matrix slot = ReadMatrix(ListIn(from, "slotPose"), 0);
    std::unordered_map<int, uint16_t> known;
    auto& poses = ListIn(from, "bonePose");
    // Each bone takes seven numbers: its index in the file and the six terms of its matrix in the
    // rest pose.
    for (size_t i = 0; i + 6 < poses.size(); i += 7) {
      int inFile = static_cast<int>(AsFloat(poses[i], -1));
      if (inFile < 0 || inFile >= static_cast<int>(boneOfFile.size()))
        Fail("mesh " + name + " follows no bone");
      // `known` translates the file's bone index to the position in `mesh.bones`, which is what
      // the weights store.
      known.emplace(inFile, static_cast<uint16_t>(mesh.bones.size()));
      // Takes a vertex from the mesh's coordinates to those of the bone in the rest pose. It is
      // computed once here because it doesn't depend on the animation.
      mesh.bones.push_back({boneOfFile[inFile], ReadMatrix(poses, i + 1).Inverse() * slot});
    }
    size_t at = 0;
    for (size_t vertex = 0; vertex < mesh.vertices.size(); vertex++) {
      mesh.firstWeight.push_back(static_cast<uint32_t>(mesh.weights.size()));
      // For each vertex the list has a count and then as many pairs of bone and weight: 2, 5, 0.7,
      // 3, 0.3 means 0.7 of bone 5 and 0.3 of bone 3. If the list ends early, the count is 0 and
      // the mesh is refused.
      float count = at < weights.size() ? AsFloat(weights[at++]) : 0;
      // Checked before the loop, which then reads the pairs without looking at the end of the
      // list.
      if (count < 1 || at + 2 * static_cast<size_t>(count) > weights.size())
        Fail("mesh " + name + " has wrong weights");
      for (int i = 0; i < static_cast<int>(count); i++, at += 2) {
        auto bone = known.find(static_cast<int>(AsFloat(weights[at], -1)));
        if (bone == known.end()) Fail("mesh " + name + " has wrong weights");
        mesh.weights.push_back({bone->second, AsFloat(weights[at + 1])});
      }
    }
    // One entry more than there are vertices, so that the weights of vertex v always end where
    // `firstWeight[v + 1]` begins.
    mesh.firstWeight.push_back(static_cast<uint32_t>(mesh.weights.size()));
  }

  AnimationData ReadAnimation(const Value& from) {
    AnimationData animation;
    animation.name = TextIn(from, "name");
    // An animation lasts at least one frame, so its length is never zero.
    animation.duration = std::max(1.f, std::round(NumberIn(from, "duration", 1)));
    animation.playTimes = std::max(0, WholeIn(from, "playTimes", 1));
    // `ReadTrack` adds to the list that this points to, so it must be set before any track is
    // read. It is valid only during this call.
    tracks = &animation.tracks;
    for (auto& timeline : ListIn(from, "bone"))
      if (int bone = armature.FindBone(TextIn(timeline, "name")); bone >= 0) ReadBoneTracks(timeline, bone);
    for (auto& timeline : ListIn(from, "slot"))
      if (int slot = armature.FindSlot(TextIn(timeline, "name")); slot >= 0)
        ReadSlotTracks(timeline, slot, animation);
    // Needs the complete list of slots, because each key frame stores the whole order.
    ReadOrder(ListIn(from["zOrder"], "frame"));
    for (auto& timeline : ListIn(from, "ffd")) ReadBend(timeline);
    // Comes after all tracks are read, when no pointer that `ReadTrack` returned is in use any
    // more.
    std::erase_if(animation.tracks, ChangesNothing);
    float time = 0;
    for (auto& frame : ListIn(from, "frame")) {
      // Slot -1 marks cues that belong to the whole animation.
      ReadCues(frame, time, -1, animation);
      time += Length(frame);
    }
    return animation;
  }

  // True if a track has no effect. Editors write key frames even for bones that don't move.
  static bool ChangesNothing(const TrackData& track) {
    // Relies on the order of the enum: kinds declared after `Scale` are kept whatever their values
    // are.
    if (track.kind > Kind::Scale) return false;
    float still = track.kind == Kind::Scale ? 1 : 0;
    return std::ranges::all_of(track.values, [&](float value) { return value == still; });
  }

  static float Length(const Value& frame) {
    // Whole frames, never negative, and 1 if the file gives no duration.
    return std::max(0.f, std::round(NumberIn(frame, "duration", 1)));
  }

  // Reads the key frames of a track. `put` reads the values of one key frame.
  template <class Put>
  TrackData* ReadTrack(const Value::List& frames, Kind kind, int target, int width, Put put) {
    if (frames.empty()) return nullptr;
    TrackData track;
    track.kind = kind;
    track.target = static_cast<uint16_t>(target);
    track.width = static_cast<uint16_t>(width);
    float time = 0;
    for (auto& frame : frames) {
      // A key starts where the one before it ends: durations of 5, 10 and 0 give the times 0, 5
      // and 15.
      track.times.push_back(time);
      track.eases.push_back(ReadEase(frame));
      // Counted before the memory is reserved, so that a damaged file is refused first.
      if ((numbers += width) > MostNumbers) Fail("its animations are too long");
      // The values of all keys lie in one list, `width` for each. New ones are 0, so `put` may
      // leave some unset, as `ReadBend` does.
      track.values.resize(track.values.size() + width);
      put(frame, track.values.data() + track.values.size() - width);
      time += Length(frame);
    }
    // The pointer is valid only until the next track is added, because the list may then move. It
    // is null if there were no key frames.
    return &tracks->emplace_back(std::move(track));
  }

  static EaseData ReadEase(const Value& frame) {
    EaseData ease;
    if (auto& curve = ListIn(frame, "curve"); curve.size() >= 4) {
      ease.kind = EaseData::Kind::Curve;
      // The file leaves out the curve's fixed ends, (0, 0) and (1, 1).
      ease.curve.push_back({0, 0});
      for (size_t i = 0; i + 1 < curve.size(); i += 2)
        ease.curve.push_back({AsFloat(curve[i]), AsFloat(curve[i + 1])});
      while (ease.curve.size() % 3 != 0) ease.curve.pop_back();
      // The curve now has 3n + 1 points, as `EaseData::At` needs, because neighbouring segments
      // share one. Four numbers give 1 + 2 + 1 = 4 points, one segment; ten give 7 points, two
      // segments.
      ease.curve.push_back({1, 1});
    } else if (auto number = frame["tweenEasing"].AsNumber()) {
      // One number holds both kind and strength: -0.4 is `In` with 0.4, 0.4 is `Out` with 0.4, and
      // 1.5 is `InOut` with 0.5.
      float easing = static_cast<float>(std::clamp(*number, -1., 2.));
      ease.kind = easing == 0   ? EaseData::Kind::Linear
                  : easing < 0  ? EaseData::Kind::In
                  : easing <= 1 ? EaseData::Kind::Out
                                : EaseData::Kind::InOut;
      ease.strength = easing > 1 ? easing - 1 : std::abs(easing);
    }
    return ease;
  }

  void ReadBoneTracks(const Value& timeline, int bone) {
    auto move = [&](const Value& from, float* to) {
      to[0] = NumberIn(from, "x") * scale;
      to[1] = -NumberIn(from, "y") * scale;
    };
    ReadTrack(ListIn(timeline, "translateFrame"), Kind::Move, bone, 2, move);
    // Kept because `KeepTurning` needs the key frames again, for their full turns. It changes the
    // track that was just added, so it must run before the next one is read.
    auto& turns = ListIn(timeline, "rotateFrame");
    KeepTurning(ReadTrack(turns, Kind::Turn, bone, 2,
                          [](const Value& from, float* to) {
                            to[0] = -Radians(NumberIn(from, "rotate"));
                            to[1] = -Radians(NumberIn(from, "skew"));
                          }),
                turns, "clockwise");
    ReadTrack(ListIn(timeline, "scaleFrame"), Kind::Scale, bone, 2, [](const Value& from, float* to) {
      to[0] = NumberIn(from, "x", 1);
      to[1] = NumberIn(from, "y", 1);
    });

    // The older file format has one list of keys for all properties of a bone.
    auto& frames = ListIn(timeline, "frame");
    ReadTrack(frames, Kind::Move, bone, 2,
              [&](const Value& from, float* to) { move(from["transform"], to); });
    KeepTurning(ReadTrack(frames, Kind::Turn, bone, 2,
                          [&](const Value& from, float* to) {
                            auto transform = ReadTransform(from["transform"]);
                            to[0] = transform.rotation;
                            to[1] = transform.skew;
                          }),
                frames, "tweenRotate");
    ReadTrack(frames, Kind::Scale, bone, 2, [](const Value& from, float* to) {
      to[0] = NumberIn(from["transform"], "scX", 1);
      to[1] = NumberIn(from["transform"], "scY", 1);
    });
  }

  // Adjusts the angles of key frames, so that a bone turns the shorter way from one to the next, plus the
  // full turns that the file asks for.
  static void KeepTurning(TrackData* track, const Value::List& frames, std::string_view turnsName) {
    if (!track) return;
    // Works from the first key to the last, because each angle is measured from the one before it
    // after that was adjusted. Angles may therefore grow beyond a full turn.
    for (size_t i = 1; i < frames.size(); i++) {
      // The count is taken from the earlier key, which describes the way to the next.
      float turns = std::clamp(NumberIn(frames[i - 1], turnsName), -1000.f, 1000.f);
      float *before = &track->values[(i - 1) * 2], *now = &track->values[i * 2];
      // From 170 to -170 degrees the way is 20, so the new angle is 190 and the bone doesn't swing
      // back through 0.
      float way = ShortestTurn(now[0] - before[0]);
      // Positive counts turn clockwise, which is negative here. For a way of 30 degrees, 1 turn
      // gives 30 - 360 = -330 and 2 turns give -690.
      if (turns > 0) way = (way > 0 ? way - 2 * Pi : way) - 2 * Pi * (turns - 1);
      // The mirror image: for a way of -30 degrees, -1 gives 330 and -2 gives 690.
      if (turns < 0) way = (way < 0 ? way + 2 * Pi : way) - 2 * Pi * (turns + 1);
      now[0] = before[0] + way;
      // The skew also takes the shorter way, but has no full turns.
      now[1] = before[1] + ShortestTurn(now[1] - before[1]);
    }
  }

  void ReadSlotTracks(const Value& timeline, int slot, AnimationData& animation) {
    // In the older file format, `frame` lists the slot's key frames.
    auto& frames = ListIn(timeline, "frame");
    // Makes a reader for a display number, which is stored under a different name in each file
    // format.
    auto display = [](std::string_view name) {
      return [name](const Value& from, float* to) { *to = std::round(NumberIn(from, name)); };
    };
    auto tint = [](const Value& from, float* to) {
      // The key holds its colour in `value` or, in the other form, in `color`.
      Color color = ReadColor(from["value"].AsRecord() ? from["value"] : from["color"]);
      to[0] = color.r;
      to[1] = color.g;
      to[2] = color.b;
      to[3] = color.a;
    };
    ReadTrack(ListIn(timeline, "displayFrame"), Kind::Display, slot, 1, display("value"));
    ReadTrack(ListIn(timeline, "colorFrame"), Kind::Tint, slot, 4, tint);
    ReadTrack(frames, Kind::Display, slot, 1, display("displayIndex"));
    ReadTrack(frames, Kind::Tint, slot, 4, tint);
    // Cues may stand in the key frames of either format, and they are read with the slot's index.
    for (auto* list : {&ListIn(timeline, "displayFrame"), &frames}) {
      float time = 0;
      for (auto& frame : *list) {
        ReadCues(frame, time, slot, animation);
        time += Length(frame);
      }
    }
  }

  void ReadBend(const Value& timeline) {
    int slot = armature.FindSlot(TextIn(timeline, "slot"));
    if (slot < 0) return;
    auto name = TextIn(timeline, "name");
    auto& displays = armature.slots[slot].displays;
    // The name must belong to a mesh of this slot, since the shifts apply to its vertices. Tracks
    // for other displays are ignored.
    auto display = std::find_if(displays.begin(), displays.end(),
                                [&](auto& each) { return each.mesh && each.name == name; });
    if (display == displays.end()) return;
    size_t numbers = display->mesh->vertices.size() * 2;
    // The width of a track is stored in 16 bits, so larger meshes get no track.
    if (numbers > UINT16_MAX) return;
    auto* track = ReadTrack(ListIn(timeline, "frame"), Kind::Bend, slot, static_cast<int>(numbers),
                            [&](const Value& from, float* to) {
                              auto& shifts = ListIn(from, "vertices");
                              float offset = NumberIn(from, "offset");
                              if (offset < 0) return;
                              auto first = static_cast<size_t>(offset);
                              // A key lists only the numbers from `offset` on; the others stay 0.
                              // Even positions are x and odd ones y, whose sign changes. With an
                              // offset of 3 the first number is the y of vertex 1.
                              for (size_t i = 0; i < shifts.size() && first + i < numbers; i++)
                                to[first + i] = AsFloat(shifts[i]) * ((first + i) % 2 ? -scale : scale);
                            });
    // Tells which of the slot's displays the shifts are for.
    if (track) track->display = static_cast<uint16_t>(display - displays.begin());
  }

  // Reads changes of the drawing order. The file lists only the slots that move, each with an offset; they
  // are converted to the complete order.
  void ReadOrder(const Value::List& frames) {
    int count = static_cast<int>(armature.slots.size());
    ReadTrack(frames, Kind::Order, 0, count, [&](const Value& from, float* to) {
      std::vector<int> order(count, -1);
      std::vector<bool> shifted(count);
      auto& pairs = ListIn(from, "zOrder");
      for (size_t i = 0; i + 1 < pairs.size(); i += 2) {
        int slot = static_cast<int>(AsFloat(pairs[i], -1));
        int place = slot + static_cast<int>(AsFloat(pairs[i + 1]));
        // Skips pairs that are out of range, name a slot again or aim at a taken place. So no slot
        // is placed twice, and enough places stay free for the rest.
        if (slot < 0 || slot >= count || shifted[slot] || place < 0 || place >= count || order[place] >= 0)
          continue;
        order[place] = slot;
        shifted[slot] = true;
      }
      // The slots that weren't shifted fill the free places in their old order. With four slots
      // and slot 0 shifted by 2, the order becomes 1, 2, 0, 3.
      for (int slot = 0, place = 0; slot < count; slot++) {
        if (shifted[slot]) continue;
        while (order[place] >= 0) place++;
        order[place] = slot;
      }
      std::copy(order.begin(), order.end(), to);
    });
  }

  static void ReadCues(const Value& frame, float time, int slot, AnimationData& animation) {
    using Cue = AnimationData::Cue;
    auto add = [&](Cue::Kind kind, std::string name) {
      // Lets the calls below pass on names that the file doesn't contain.
      if (name.empty()) return;
      // Keeps the cues sorted by time, although those of slots and of the animation are read one
      // after the other. Cues at the same time stay in the order of reading.
      auto later = std::find_if(animation.cues.begin(), animation.cues.end(),
                                [&](auto& cue) { return cue.time > time; });
      animation.cues.insert(later, {time, kind, std::move(name), slot});
    };
    for (auto& event : ListIn(frame, "events")) add(Cue::Kind::Event, TextIn(event, "name"));
    add(Cue::Kind::Event, TextIn(frame, "event"));
    add(Cue::Kind::Event, TextIn(frame, "sound"));
    for (auto& action : ListIn(frame, "actions")) add(Cue::Kind::Play, TextIn(action, "gotoAndPlay"));
    add(Cue::Kind::Play, TextIn(frame, "action"));
  }

  // Only a reference, so the parsed file must outlive the reader.
  const Value& source;
  const float scale;
  ArmatureData armature;
  std::vector<int> boneOfFile;  // the index of each bone after sorting, by its index in the file
  std::vector<TrackData>* tracks = nullptr;
  // Counts the values of all tracks that this reader has read, over all animations, for the check
  // against `MostNumbers`.
  size_t numbers = 0;
};

// Refuses armatures that contain themselves, directly or through others, because they would never end. Also
// refuses nesting that would create thousands of armatures.
void RefuseEndlessNesting(const SkeletonData& data) {
  constexpr int Open = -1, MostInside = 1000;
  // For each armature 0 means not measured yet, `Open` means being measured, and a positive number
  // is how many armatures it creates, itself included. One that shows a simple armature in two
  // displays has size 3.
  std::vector<int> sizes(data.armatures.size());
  std::function<int(size_t)> measure = [&](size_t i) {
    // Reaching an armature whose measuring hasn't ended means that it lies inside itself.
    if (sizes[i] == Open) throw Damage{"armature " + data.armatures[i].name + " contains itself"};
    // Sizes are kept, so an armature that many others use is measured only once.
    if (sizes[i]) return sizes[i];
    sizes[i] = Open;
    int size = 1;
    for (auto& slot : data.armatures[i].slots)
      for (auto& display : slot.displays)
        if (display.kind == DisplayData::Kind::Armature)
          if (auto* inner = data.Find(display.source)) size += measure(inner - data.armatures.data());
    if (size > MostInside) throw Damage{"armature " + data.armatures[i].name + " contains too many others"};
    return sizes[i] = size;
  };
  for (size_t i = 0; i < sizes.size(); i++) measure(i);
}

template <class List>
int PlaceOf(const List& list, std::string_view name) {
  for (size_t i = 0; i < list.size(); i++)
    if (list[i].name == name) return static_cast<int>(i);
  return -1;
}

}  // namespace

Matrix ToMatrix(const BoneTransform& t) {
  // The x axis is turned by the rotation alone, the y axis by rotation and skew together. Without
  // skew they stay perpendicular.
  float low = t.rotation + t.skew;
  return {std::cos(t.rotation) * t.scaleX,
          std::sin(t.rotation) * t.scaleX,
          -std::sin(low) * t.scaleY,
          std::cos(low) * t.scaleY,
          t.x,
          t.y};
}

const AnimationData* ArmatureData::FindAnimation(std::string_view name) const {
  int place = PlaceOf(animations, name);
  return place < 0 ? nullptr : &animations[place];
}
int ArmatureData::FindBone(std::string_view name) const { return PlaceOf(bones, name); }
int ArmatureData::FindSlot(std::string_view name) const { return PlaceOf(slots, name); }

const ArmatureData* SkeletonData::Find(std::string_view name) const {
  // An empty name means the first armature, so the list must not be empty. `Parse` makes sure of
  // that.
  int place = name.empty() ? 0 : PlaceOf(armatures, name);
  return place < 0 ? nullptr : &armatures[place];
}

float EaseData::At(float progress) const {
  // Blends between even progress and full easing. For `In` with strength 0.4 at progress 0.5, the
  // eased value is 0.25 and the result 0.5 - 0.25 * 0.4 = 0.4.
  auto mix = [&](float eased) { return progress + (eased - progress) * strength; };
  switch (kind) {
    case Kind::Hold:
      // The value of the earlier key stays until the next key is reached.
      return 0;
    case Kind::Linear:
      return progress;
    case Kind::In:
      return mix(progress * progress);
    case Kind::Out:
      return mix(progress * (2 - progress));
    case Kind::InOut:
      return mix((1 - std::cos(progress * Pi)) / 2);
    case Kind::Curve:
      break;
  }
  // Finds the segment of the easing curve that contains the progress, then the point on it by bisection.
  size_t first = 0;
  while (first + 6 < curve.size() && curve[first + 3].x < progress) first += 3;
  // Computes one coordinate of the cubic segment that starts at `first`: x to search for the
  // progress, y for the result.
  auto bezier = [&](float Vec2::* part, float t) {
    float u = 1 - t;
    return u * u * u * curve[first].*part + 3 * u * u * t * curve[first + 1].*part +
           3 * u * t * t * curve[first + 2].*part + t * t * t * curve[first + 3].*part;
  };
  float low = 0, high = 1;
  // Sixteen halvings narrow the position on the segment to 1/65536. The search expects x to grow
  // along the curve.
  for (int i = 0; i < 16; i++) {
    float middle = (low + high) / 2;
    (bezier(&Vec2::x, middle) < progress ? low : high) = middle;
  }
  return bezier(&Vec2::y, (low + high) / 2);
}

Result<std::shared_ptr<const SkeletonData>> SkeletonData::Parse(std::string_view text,
                                                                const std::string& source, float scale) {
  auto fail = [&](const std::string& why) {
    return Error{"The skeleton " + source + " can't be read.", source + ": " + why};
  };
  auto parsed = ParseJson(text);
  if (!parsed) return fail(parsed.error().detail.empty() ? parsed.error().message : parsed.error().detail);
  const Value& root = *parsed;
  auto& armatures = ListIn(root, "armature");
  if (armatures.empty()) return fail("it lists no armatures");
  if (armatures.size() > MostArmatures) return fail("it has too many armatures");
  auto version = TextIn(root, "compatibleVersion");
  if (version.empty()) version = TextIn(root, "version");
  // Only the first three characters count, so 5.5.1 is treated like 5.5. Versions from 4.5 to 5.5
  // are accepted.
  if (double number = ParseNumber(version.substr(0, 3), 5.5); number < 4.5 || number > 5.5)
    return fail("version " + version + " is unknown");
  try {
    auto data = std::make_shared<SkeletonData>();
    data->name = TextIn(root, "name");
    // Kept with the data, because `Skeleton` still needs it to scale pictures whose size only the
    // atlas knows.
    data->scale = scale;
    for (auto& armature : armatures)
      data->armatures.push_back(Reader(armature, NumberIn(root, "frameRate", 24), scale).Read());
    // Must wait until all armatures are read, because a display can name one that comes later in
    // the file.
    RefuseEndlessNesting(*data);
    return std::shared_ptr<const SkeletonData>(std::move(data));
  } catch (const Damage& damage) {
    return fail(damage.what);
  }
}

}  // namespace sprout
