#pragma once
// The animated finger that demonstrates the current stroke again and again until the child starts writing.
#include <string>
#include <vector>

#include "engine/core/Frame.h"
#include "engine/core/Object.h"

namespace sprout {

class Armature;
class BakingMaterial;
class ItemManager;

struct ParamArgs {
  float speed = 2;   // the finger's speed in world units a second
  std::string name;  // the name of the stroke's TweenPath
};

class FingerGesture : public Component {
 public:
  // The finger that moves along the path. Its child "guide" has the animated picture of a hand.
  Ref<Object> finger;
  std::vector<ParamArgs> paths;  // the path of each stroke, in writing order
  bool playOnStart = true;
  int step = 0;  // the current stroke's index in `paths`
  // The objects that mark where a stroke starts and ends; by default those named "touch_start" and
  // "touch_end".
  Ref<Object> touch_start, touch_end;
  Ref<Object> touch_temp;  // an additional start marker; hidden until a scene shows it

  void InitPathMove(int id = 0);  // demonstrates the current path from its beginning
  void Drawing();                 // stops the finger's demonstration, because the child writes
  void NextPath();                // demonstrates the next stroke, if there is one
  void ResetStep();
  void ResetTouch();
  Vec2 GetStartPosition() const;
  Vec2 GetEndPosition() const;
  void PlayStarEffect();
  void PlayStarEffect(Vec2 pos);

  Object* E_Star() const { return star; }
  const ParamArgs& GetPathData(int index) const { return paths.at(size_t(index)); }
  const ParamArgs& Item(int index) const { return GetPathData(index); }
  const std::string& GetPathNames(int index) const { return GetPathData(index).name; }
  float GetPathSpeed(int index) const { return GetPathData(index).speed; }
  // Inks the canvas along the whole current path at once: moves the finger along the path very fast, while
  // `bakingMaterial` inks the canvas behind it.
  void SetBaking(BakingMaterial* bakingMaterial, Action callBack);
  // Loads the animated hand from the files "skeleton" and "texture" in the folder `path`.
  void LoadDragonBones(const std::string& path, Armature* anim, const std::string& skeleton,
                       const std::string& defaultAnimName, int layer);

  void Start() override;

 private:
  std::vector<Vec2> Way() const;
  float Speed() const;
  Task Demonstrate();
  Task Bake(Ref<BakingMaterial> bakingMaterial, Action callBack);

  Ref<Object> guide_finger, star;
  Ref<Armature> figure;
  Ref<ItemManager> itemManager;
  TaskHandle demonstration;
};

}  // namespace sprout
