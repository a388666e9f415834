#pragma once
// Shows an armature, which is a figure made of bones and pictures, and plays its animations.
#include "engine/core/Event.h"
#include "engine/draw/MeshView.h"
#include "engine/skeleton/Skeleton.h"
#include "engine/skeleton/SkeletonPlayer.h"

namespace sprout {

class Armature;

// A slot of an armature as an object. It is created when somebody looks up a child of that name. It moves
// with the slot and can show another picture or mesh. The armature draws it.
class ArmatureSlot final : public MeshView {
 public:
  // Shows another picture in the slot, scaled to fit the original one. Null restores the original.
  void Replace(Asset<Picture> with);
  void Restore() { Replace(nullptr); }
  bool IsReplaced() const;

  Asset<Picture> replacement;

 private:
  friend class Armature;
  void Follow(const Armature& armature);
  int slot = -1, shown = -1;
  const Vertex* given = nullptr;  // the mesh that the armature has set
};

// The running animation. `duration` is the length of one pass in seconds at normal speed.
struct ArmatureMotion {
  std::string name;
  float duration = 0;
  int times = 0;
};

class Armature final : public Visual {
 public:
  // The fields for scene files. `animation` starts when the armature appears; afterwards it is the name of
  // the last animation played.
  std::shared_ptr<Skeleton> skeleton;
  std::string armature;  // the armature's name; empty: the skeleton's first one
  std::string animation;
  int times = -1;
  float speed = 1;

  // Events with the name of the animation, or for `event` that of the animation's event. At the end of the
  // last pass, loopComplete is raised, then complete.
  Event<std::string> start, complete, loopComplete, event;

  void Show(std::shared_ptr<Skeleton> skeleton, const std::string& armature = {});
  void Dispose();  // removes the armature; the object and this component stay

  // Plays an animation. `times` is the number of passes: −1 as set in the skeleton's file, 0 without end. For
  // an unknown name nothing changes, and `complete` is raised one frame later, so that whoever waits for it
  // goes on.
  ArmatureMotion Play(const std::string& name, int times = -1) { return PlayFrom(name, 0, times); }
  ArmatureMotion PlayFrom(const std::string& name, float progress, int times = -1);
  void GoTo(const std::string& name, float progress);  // shows the animation at this point and pauses
  void Stop();
  void Stop(const std::string& name);  // stops only if this animation is playing

  bool IsPlaying() const { return player && player->IsPlaying(); }
  const std::string& LastAnimation() const { return animation; }
  std::string CurrentAnimation() const { return IsPlaying() ? animation : std::string(); }
  float Progress() const { return player ? player->Progress() : 0; }
  float Duration(const std::string& name) const;  // seconds; 0 if there is no such animation
  bool Has(const std::string& name) const;
  std::vector<std::string> Animations() const;

  // Replaces the texture by another one with the same arrangement of pictures.
  void SetTexture(Asset<Picture> texture);
  Asset<Picture> Texture() const;

  ArmatureSlot* Slot(std::string_view name);
  Object* MakeChild(std::string_view name) override;
  static void AdvanceAll();  // moves all armatures on; called in each frame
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
  std::vector<Ref<ArmatureSlot>> slots;  // the slots that exist as objects
  Asset<Picture> texture;
};

}  // namespace sprout
