#pragma once
// The life cycle of objects: awake, enable, start, disable, destroy. Only for use inside engine/core.
#include <vector>

#include "engine/core/Object.h"

namespace sprout {

struct LifeCycle {
  static void Register(Object& object);  // makes it possible to find the object by its name
  static void Unregister(Object& object);
  // Runs the components' Awake and OnEnable, unless the tree of objects around them is still being built.
  static void Activate(std::vector<Component*> components);
  static void Disable(Component& component);
  static bool Runs(const Component& component) { return component.running; }
  static void RunStarts();
  static void End(Object& object);
  static void End(Component& component);
  static void MoveTo(Object& root, Scene& scene);
  // Stops all callbacks of the objects in a tree, even OnDisable and OnDestroy.
  static void Silence(Object& root);
  // Keeps a destroyed component in memory until the end of the frame, because its code may still be running.
  static void KeepUntilFrameEnd(Component& component);
  static Object* CopyTree(const Object& from, Object* parent, std::string name,
                          std::unordered_map<const Entity*, Entity*>& twins);
};

int CountObjects();  // the number of living objects
void FreeTimers();   // removes all timers, also those without an owner
void FreeTasks();    // frees tasks that have ended or were stopped

}  // namespace sprout
