#pragma once
// Updates all AnimatorMini machines of a scene, in the order in which they were added. It is created
// automatically for each scene.
#include <string>
#include <vector>

#include "engine/core/Object.h"

namespace sprout {

class AnimatorMini;

class AnimatorSystem : public Component {
 public:
  static AnimatorSystem& Of(const Object& object);  // the system of the object's scene

  void AddAnimator(AnimatorMini* machine);
  int Count() const { return static_cast<int>(pairs.size()); }
  AnimatorMini* operator[](int number) const;  // null after the machine was destroyed
  std::vector<AnimatorMini*> GetAnimatorMinis() const;
  AnimatorMini* GetName(const std::string& name) const;  // finds the first machine whose object has this name

  void Update() override;

 private:
  std::vector<Ref<AnimatorMini>> pairs;
};

namespace AnimatorAttachTools {
// Replaces the machine by a copy with a unique name, such as "Bird(1)", below the object "Tree".
void LoadAnimator(AnimatorMini*& machine);
}  // namespace AnimatorAttachTools

}  // namespace sprout
