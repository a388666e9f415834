#pragma once
// Updates all AnimatorMini state machines of a scene, in the order in which they were added. Each scene gets
// its AnimatorSystem automatically.
#include <string>
#include <vector>

#include "engine/core/Object.h"

namespace sprout {

class AnimatorMini;

class AnimatorSystem : public Component {
 public:
  // Returns the AnimatorSystem of the scene to which the object belongs.
  static AnimatorSystem& Of(const Object& object);

  void AddAnimator(AnimatorMini* machine);
  int Count() const { return static_cast<int>(pairs.size()); }
  // Returns the state machine with this index; null if it has been destroyed.
  AnimatorMini* operator[](int number) const;
  std::vector<AnimatorMini*> GetAnimatorMinis() const;
  // Returns the first state machine whose object has this name.
  AnimatorMini* GetName(const std::string& name) const;

  void Update() override;

 private:
  std::vector<Ref<AnimatorMini>> pairs;
};

namespace AnimatorAttachTools {
// Copies the state machine's object and lets `machine` point to the copy. The copy is placed below the object
// "Tree" and gets a name that no other object has, such as "Bird(1)", so that it can be found by its name.
void LoadAnimator(AnimatorMini*& machine);
}  // namespace AnimatorAttachTools

}  // namespace sprout
