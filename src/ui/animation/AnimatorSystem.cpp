/*
 * Keeps the list of a scene's state machines and drives them once per Update. AnimatorMini::Awake
 * calls Of, which finds the scene's system or creates it, and then AddAnimator. The list holds
 * references that become null when a machine is destroyed; such entries stay, so the indices of
 * the others don't shift, and Count includes them.
 */
#include "ui/animation/AnimatorSystem.h"

#include "engine/core/World.h"
#include "ui/animation/AnimatorMini.h"

namespace sprout {

AnimatorSystem& AnimatorSystem::Of(const Object& object) {
  Scene* scene = object.GetScene();
  for (Object* root : scene->roots)
    if (auto* found = root->GetBelow<AnimatorSystem>()) return *found;
  Scene* active = World::Active();
  World::SetActive(scene);  // makes `scene` the active scene, because new objects are created there
  auto* made = Object::Create("AnimatorSystem")->Add<AnimatorSystem>();
  World::SetActive(active);
  return *made;
}

// Compares the machines themselves, not their names: two machines with equal names are both added,
// and GetName returns the earlier one.
void AnimatorSystem::AddAnimator(AnimatorMini* machine) {
  if (std::find(pairs.begin(), pairs.end(), Ref(machine)) != pairs.end())
    return LogInfo("+[AnimatorMini Info] has the same name ({}) exist", machine->object->Name());
  pairs.emplace_back(machine);
}
AnimatorMini* AnimatorSystem::operator[](int number) const {
  return number >= 0 && number < Count() ? pairs[number].get() : nullptr;
}
std::vector<AnimatorMini*> AnimatorSystem::GetAnimatorMinis() const {
  std::vector<AnimatorMini*> all;
  for (auto& machine : pairs)
    if (machine) all.push_back(machine);
  return all;
}
AnimatorMini* AnimatorSystem::GetName(const std::string& name) const {
  for (AnimatorMini* machine : GetAnimatorMinis())
    if (machine->object->Name() == name) return machine;
  return nullptr;
}

void AnimatorSystem::Update() {
  // Iterates by index, because listeners may add state machines to the list.
  for (size_t i = 0; i < pairs.size(); ++i) {
    if (!pairs[i]) continue;
    // An exception from one machine is logged here, so the machines after it still get their
    // update.
    try {
      pairs[i]->RunIn();
    } catch (...) {
      LogException("animator of " + pairs[i]->object->Path());
    }
  }
}

void AnimatorAttachTools::LoadAnimator(AnimatorMini*& machine) {
  std::string name = machine->object->Name(), free = name;
  // If "Bird" and "Bird(1)" are taken, the loop ends with "Bird(2)". The search runs before
  // cloning, so the copy can't count as a holder of the name.
  for (int number = 1; FindObject(free); ++number) free = fmt::format("{}({})", name, number);
  Object* tree = FindObject("Tree");
  Object* copy = Clone(machine->object, tree ? tree : Object::Create("Tree"));
  copy->SetName(free);
  machine = copy->Get<AnimatorMini>();
}

DESCRIBE(AnimatorSystem, Method(GetName), Method(GetAnimatorMinis));

}  // namespace sprout
