#pragma once
// The life cycle of objects: awake, enable, start, disable, destroy. Only for the core.
#include <vector>

#include "engine/core/Object.h"

namespace sprout {

struct Living {
  static void Register(Object& object);  // in the index of names
  static void Unregister(Object& object);
  static void Activate(
      std::vector<Component*> components);  // awake and enable, unless something is being built
  static void Disable(Component& component);
  static bool Runs(const Component& component) { return component.running; }
  static void RunStarts();
  static void End(Object& object);
  static void End(Component& component);
  static void MoveTo(Object& root, Scene& scene);
  static void Silence(Object& root);       // it hears neither of its end nor of anything else
  static void Bury(Component& component);  // keeps its memory until the frame ends
  static Object* CopyTree(const Object& from, Object* parent, std::string name,
                          std::unordered_map<const Entity*, Entity*>& twins);
};

int CountObjects();  // those that live
void FreeTimers();   // all of them, those without an owner too
void FreeTasks();    // those that have ended or were stopped

}  // namespace sprout
