#pragma once
// Shows an armature of a skeleton on its object and plays its animations.
#include "engine/core/Event.h"
#include "engine/draw/MeshView.h"
#include "engine/skeleton/Skeleton.h"
#include "engine/skeleton/SkeletonPlayer.h"

namespace sprout {

class Armature;

// A slot as an object of its own. It comes into being when somebody asks for the child of that name, moves
// with the slot, and can show another picture or mesh in its place. Drawn by the armature.
class ArmatureSlot final : public MeshView {
 public:
  // A picture in place of the present one, as large as fits into it; without one, the slot's own again.
  void Replace(Asset<Picture> with);
  void Restore() { Replace(nullptr); }
  bool IsReplaced() const;

  Asset<Picture> replacement;

 private:
  friend class Armature;
  void Follow(const Armature& armature);
  int slot = -1, shown = -1;
  const Vertex* given = nullptr;  // the mesh that came from the armature
};

// The animation that plays now. The length of one pass in seconds, without regard to the armature's speed.
struct ArmatureMotion {
  std::string name;
  float duration = 0;
  int times = 0;
};

class Armature final : public Visual {
 public:
  // Set in scene files. `animation` plays as soon as the armature is shown; later it is the name of the
  // last one that was played.
  std::shared_ptr<Skeleton> skeleton;
  std::string armature;  // empty: the first one of the skeleton
  std::string animation;
  int times = -1;
  float speed = 1;

  // With the name of the animation, or of the event that it holds. An animation's last pass ends with
  // loopComplete, then complete.
  Event<std::string> start, complete, loopComplete, event;

  void Show(std::shared_ptr<Skeleton> skeleton, const std::string& armature = {});
  void Dispose();  // shows nothing; the object and this component stay

  // Times: −1 as often as the data says, 0 without end. An unknown name changes nothing, has the duration 0
  // and is reported as complete one frame later, so that what waits for its end goes on.
  ArmatureMotion Play(const std::string& name, int times = -1) { return PlayFrom(name, 0, times); }
  ArmatureMotion PlayFrom(const std::string& name, float progress, int times = -1);
  void GoTo(const std::string& name, float progress);  // and stands still there
  void Stop();
  void Stop(const std::string& name);  // only if it is that one which plays

  bool IsPlaying() const { return player && player->IsPlaying(); }
  const std::string& LastAnimation() const { return animation; }
  std::string CurrentAnimation() const { return IsPlaying() ? animation : std::string(); }
  float Progress() const { return player ? player->Progress() : 0; }
  float Duration(const std::string& name) const;  // seconds; 0 for an unknown one
  bool Has(const std::string& name) const;
  std::vector<std::string> Animations() const;

  // Another texture of the same arrangement for everything it shows.
  void SetTexture(Asset<Picture> texture);
  Asset<Picture> Texture() const;

  ArmatureSlot* Slot(std::string_view name);
  Object* MakeChild(std::string_view name) override;
  static void AdvanceAll();  // the frame calls it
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
  std::vector<Ref<ArmatureSlot>> slots;  // only those that exist as objects
  Asset<Picture> texture;
};

}  // namespace sprout
