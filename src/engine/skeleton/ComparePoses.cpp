/*
 * Replays a skeleton at the times listed in a file of expected poses and collects what differs.
 * `ComparePoses` parses both texts, walks through the expected armatures and animations and hands
 * each animation it finds to a `Comparison`. That object sets one reused pose to each listed time,
 * then checks bones and slots, and both checks end in `CompareMatrix`. A difference doesn't stop
 * the run, it only adds a text to the shared `PoseComparison`. An error is returned only if a text
 * can't be parsed or there are no poses.
 */
#include "engine/skeleton/ComparePoses.h"

#include "engine/core/Json.h"
#include "engine/skeleton/SkeletonPose.h"

namespace sprout {
namespace {

constexpr float PlaceLimit = 0.05f, TermLimit = 0.002f;
// The points of an animation, from 0 to 1, at which poses are compared.
constexpr float Moments[] = {0, 0.25f, 0.5f, 0.9f};

// One object serves all animations of an armature. `Compare` must set `result` and `where` before
// the other methods run, because they report through them.
class Comparison {
 public:
  explicit Comparison(const ArmatureData& armature) : armature(armature), pose(armature) {}

  void Compare(const AnimationData& animation, const Value& expected, PoseComparison& into) {
    result = &into;
    float duration = armature.Seconds(animation);
    auto differs = [&](const std::string& what) {
      result->differences.push_back(fmt::format("{} / {}: {}", armature.name, animation.name, what));
    };
    if (std::abs(Number(expected["duration"]) - duration) > 0.001f) differs("duration");
    if (Number(expected["playTimes"]) != static_cast<float>(animation.playTimes)) differs("playTimes");
    auto* moments = expected["at"].AsList();
    if (!moments || moments->empty()) return differs("no poses are given");
    for (auto& moment : *moments) {
      // The file of expected poses contains rounded times. The exact time is one of the `Moments`, multiplied
      // by the animation's length.
      float time = Number(moment["time"]);
      // With a length of 1.3333 seconds, the rounded 0.333 lies within 0.001 of 0.25 * 1.3333, so
      // the exact product replaces it.
      for (float part : Moments)
        if (std::abs(part * duration - time) < 0.001f) time = part * duration;
      where = fmt::format("{} / {} at {:.3f}", armature.name, animation.name, time);
      // Multiplying seconds by the frame rate gives frames. The pose must be set before the bones
      // and slots are compared, because both read from it.
      pose.Set(&animation, time * armature.frameRate, animation.playTimes == 0);
      result->poses++;
      CompareBones(moment["bones"]);
      CompareSlots(moment["slots"]);
    }
  }

 private:
  // A missing number becomes NAN, which is unequal to everything, so a comparison with `!=`
  // reports it.
  static float Number(const Value& value) { return static_cast<float>(value.AsNumber().value_or(NAN)); }
  void Differs(const std::string& what) { result->differences.push_back(where + ": " + what); }

  void CompareBones(const Value& bones) {
    auto* record = bones.AsRecord();
    // The record has one entry for each name. If the counts agree and each name is found, no bone
    // of the armature was left out.
    if (!record || record->size() != armature.bones.size()) return Differs("other bones");
    for (auto& [name, matrix] : *record) {
      int bone = armature.FindBone(name);
      if (bone < 0) Differs("no bone " + name);
      else CompareMatrix("bone " + name, matrix, pose.bones()[bone]);
    }
  }

  void CompareSlots(const Value& slots) {
    auto* list = slots.AsList();
    if (!list || list->size() != armature.slots.size()) return Differs("other slots");
    for (size_t i = 0; i < list->size(); i++) {
      const Value& expected = (*list)[i];
      // The expected slots are listed in drawing order, so place `i` is compared with the slot
      // that the pose draws there.
      int slot = pose.order()[i];
      auto& name = armature.slots[slot].name;
      auto& found = pose.slots()[slot];
      // After a wrong name the other values belong to a different slot, so comparing them would
      // only add misleading differences.
      if (!expected["name"].AsText() || *expected["name"].AsText() != name) {
        Differs(fmt::format("slot {} is drawn in place {}", name, i));
        continue;
      }
      if (Number(expected["display"]) != static_cast<float>(found.display))
        Differs("slot " + name + ": display");
      // Written as "not within the limit" so that NAN, from a missing number, counts as a
      // difference too.
      if (!(std::abs(Number(expected["alpha"]) - found.color.a) <= TermLimit))
        Differs(fmt::format("slot {}: alpha {}", name, found.color.a));
      // A slot that hasn't shown anything yet has no position, so a default position is compared.
      bool placed = found.display >= 0 || armature.slots[slot].display >= 0;
      // `CompareMatrix` negates the third and fourth terms, so this default is compared as 1 0 0 1
      // 0 0.
      CompareMatrix("slot " + name, expected["m"], placed ? found.place : Matrix{1, 0, 0, -1, 0, 0});
    }
  }

  // Compares a matrix with the expected one, which is given in the file's coordinates, whose y axis points
  // down.
  void CompareMatrix(const std::string& what, const Value& expected, const Matrix& found) {
    float terms[] = {found.a, found.b, -found.c, -found.d, found.tx, found.ty};
    result->matrices++;
    float place = 0, term = 0;
    for (size_t i = 0; i < 6; i++) {
      float difference = std::abs(Number(expected[i]) - terms[i]);
      // `std::max` would drop NAN and keep the old value, so a missing term would pass unnoticed.
      // Infinity exceeds both limits.
      if (std::isnan(difference)) difference = INFINITY;
      float& worst = i < 4 ? term : place;
      worst = std::max(worst, difference);
    }
    result->worstPlace = std::max(result->worstPlace, place);
    result->worstTerm = std::max(result->worstTerm, term);
    if (place > PlaceLimit || term > TermLimit)
      Differs(fmt::format("{}: {:.3f}", what, fmt::join(terms, " ")));
  }

  const ArmatureData& armature;
  SkeletonPose pose;
  PoseComparison* result = nullptr;
  std::string where;
};

}  // namespace

Result<PoseComparison> ComparePoses(std::string_view skeleton, std::string_view poses,
                                    const std::string& source) {
  // Scale 1 keeps positions in the file's pixels, the unit of `PlaceLimit`.
  auto data = SkeletonData::Parse(skeleton, source, 1);
  if (!data) return data.error();
  auto expected = ParseJson(poses);
  if (!expected) return expected.error();
  auto* armatures = expected->AsRecord();
  if (!armatures || armatures->empty()) return Error{"These poses can't be read.", source + ": no poses"};

  PoseComparison result;
  for (auto& [name, animations] : *armatures) {
    auto* armature = (*data)->Find(name);
    if (!armature || !animations.AsRecord()) {
      result.differences.push_back("no armature " + name);
      continue;
    }
    // The comparison keeps a reference to the armature, which `data` owns until the function
    // returns.
    Comparison comparison(*armature);
    for (auto& [animationName, moments] : *animations.AsRecord()) {
      if (auto* animation = armature->FindAnimation(animationName))
        comparison.Compare(*animation, moments, result);
      else result.differences.push_back(name + ": no animation " + animationName);
    }
  }
  return result;
}

}  // namespace sprout
