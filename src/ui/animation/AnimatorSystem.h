#pragma once
// Moves all machines of a scene on, in the order in which they came. Each scene gets one by itself.
#include <string>
#include <vector>

#include "engine/core/Object.h"

namespace sprout {

class AnimatorMini;

class AnimatorSystem : public Component {
 public:
  static AnimatorSystem& Of(const Object& object);  // that of its scene

  void AddAnimator(AnimatorMini* machine);
  int Count() const { return static_cast<int>(pairs.size()); }
  AnimatorMini* operator[](int number) const;  // none once it is gone
  std::vector<AnimatorMini*> GetAnimatorMinis() const;
  AnimatorMini* GetName(const std::string& name) const;  // by the name of its object; the first one

  void Update() override;

 private:
  std::vector<Ref<AnimatorMini>> pairs;
};

namespace AnimatorAttachTools {
// A copy with a name of its own, "Bird(1)", below the object "Tree"; the reference then means the copy.
void LoadAnimator(AnimatorMini*& machine);
}  // namespace AnimatorAttachTools

}  // namespace sprout
