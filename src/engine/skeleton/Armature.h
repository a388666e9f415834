#pragma once
// Shows an armature, which is a figure made of bones and pictures, and plays its animations.
#include "engine/core/Event.h"
#include "engine/draw/MeshView.h"
#include "engine/skeleton/Skeleton.h"
#include "engine/skeleton/SkeletonPlayer.h"

namespace sprout {

class Armature;

// A slot is a place on a bone that shows one picture or mesh at a time. This class represents it as an
// object, which is created when somebody looks up a child with the slot's name. The object moves with the
// slot and can show another picture or mesh. The armature draws it.
class ArmatureSlot final : public MeshView {
 public:
  // Shows another picture in the slot, scaled to the size of the original one. Null restores the original.
  void Replace(Asset<Picture> with);
  void Restore() { Replace(nullptr); }
  bool IsReplaced() const;

  Asset<Picture> replacement;

 private:
  friend class Armature;
  void Follow(const Armature& armature);
  int slot = -1, shown = -1;
  // The mesh that the armature gave to the slot. If the slot has another mesh now, somebody has replaced it.
  const Vertex* given = nullptr;
};

// The running animation. `duration` is the length of one pass in seconds at normal speed.
struct ArmatureMotion {
  std::string name;
  float duration = 0;
  int times = 0;
};

class Armature final : public Visual {
 public:
  // Fields that scene files can set. `animation` is played when the armature appears; later it is the name of
  // the last animation played.
  std::shared_ptr<Skeleton> skeleton;
  std::string armature;  // the name of the armature; empty: the first one of the skeleton
  std::string animation;
  int times = -1;
  float speed = 1;

  // `start`, `complete` and `loopComplete` pass the name of the animation; `event` passes the name of an
  // event within it. At the end of the last pass, `loopComplete` is raised, then `complete`.
  Event<std::string> start, complete, loopComplete, event;

  void Show(std::shared_ptr<Skeleton> skeleton, const std::string& armature = {});
  void Dispose();  // stops showing the armature; the object and its component stay

  // Plays an animation. `times` is the number of passes: −1 as set in the skeleton's file, 0 without end. For
  // an unknown name nothing changes, and `complete` is raised one frame later, so that whoever waits for it
  // goes on.
  ArmatureMotion Play(const std::string& name, int times = -1) { return PlayFrom(name, 0, times); }
  ArmatureMotion PlayFrom(const std::string& name, float progress, int times = -1);
  // Shows an animation at a share of its length, from 0 to 1, and pauses it.
  void GoTo(const std::string& name, float progress);
  void Stop();
  void Stop(const std::string& name);  // stops the animation of this name if it is playing

  bool IsPlaying() const { return player && player->IsPlaying(); }
  const std::string& LastAnimation() const { return animation; }
  std::string CurrentAnimation() const { return IsPlaying() ? animation : std::string(); }
  float Progress() const { return player ? player->Progress() : 0; }
  // The length of an animation in seconds; 0 if there is no such animation.
  float Duration(const std::string& name) const;
  bool Has(const std::string& name) const;
  std::vector<std::string> Animations() const;

  // Replaces the texture by another one with the same arrangement of pictures.
  void SetTexture(Asset<Picture> texture);
  Asset<Picture> Texture() const;

  ArmatureSlot* Slot(std::string_view name);
  Object* MakeChild(std::string_view name) override;
  static void AdvanceAll();  // advances the animations of all armatures; called in each frame
  const SkeletonPlayer* Player() const { return player.get(); }

  void Awake() override;
  void OnEnable() override;
  void OnDisable() override;
  Box Bounds() const override;
  void Draw(Painter& painter) override;

 private:
  friend class ArmatureSlot;
  void Paint(Painter& painter, const SkeletonPlayer& from, Matrix matrix, Color tint) const;
  void PlaceSlots();
  void Adopt(Object& child, int slot);
  ArmatureSlot* SlotComponent(int slot) const;

  std::shared_ptr<Skeleton> shown;
  std::unique_ptr<SkeletonPlayer> player;
  std::vector<Ref<ArmatureSlot>> slots;  // the slots for which objects were created
  Asset<Picture> texture;
};

}  // namespace sprout
