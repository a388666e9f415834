#pragma once
// The finger that shows how a stroke is written, over and over, while the child is not writing itself.
#include <string>
#include <vector>

#include "engine/core/Frame.h"
#include "engine/core/Object.h"

namespace sprout {

class Armature;
class BakingMaterial;
class ItemManager;

struct ParamArgs {
  float speed = 2;   // units a second
  std::string name;  // of a TweenPath
};

class FingerGesture : public Component {
 public:
  Ref<Object> finger;            // travels along the path and carries the figure named "guide"
  std::vector<ParamArgs> paths;  // one for each stroke
  bool playOnStart = true;
  int step = 0;                        // the present path
  Ref<Object> touch_start, touch_end;  // markers, by default the objects of these names
  Ref<Object> touch_temp;              // a second place to start from; hidden until a scene shows it

  void InitPathMove(int id = 0);  // shows the present path from its beginning
  void Drawing();                 // the child writes: out of its way
  void NextPath();                // stays on the last one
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
  // Runs along the present path once, very fast, while the material inks behind it.
  void SetBaking(BakingMaterial* bakingMaterial, Action callBack);
  // From the files "skeleton" and "texture" in the folder `path`.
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
