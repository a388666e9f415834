#pragma once
// All loaded scenes, and the objects that survive scene changes; functions to find, copy and destroy objects.
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Object.h"

namespace sprout {

// A scene: the objects from one scene file, or those that survive every scene change.
class Scene {
 public:
  std::string name;
  std::vector<Object*> roots;
  bool survives = false;
  int serial = 0;  // the scene's unique number; newer scenes have higher numbers
};

namespace World {
// All loaded scenes; the first one holds the objects that survive scene changes.
const std::vector<Scene*>& Scenes();
Scene* Active();  // the active scene, to which new objects without a parent belong
void SetActive(Scene* scene);
Scene* Add(std::string name);
void Remove(Scene* scene);  // destroys all objects of the scene at once
void Keep(Object* root);    // lets a root object survive scene changes
void Clear();               // destroys all objects, at the end of the program and in tests
}  // namespace World

// Finds an active object by its exact name or a path "a/b", also among the objects that survive scene
// changes. If there are several, it is the first one in the tree.
Object* FindObject(std::string_view nameOrPath);
Object* FindTagged(std::string_view tag);
// All components of active objects, even disabled ones. With `hidden`, also those of inactive objects.
std::vector<Component*> AllComponents(bool hidden = false);
template <class T>
T* FindFirst(bool hidden = false) {
  for (Scene* scene : World::Scenes())
    for (Object* root : scene->roots)
      if (T* found = root->GetBelow<T>(hidden)) return found;
  return nullptr;
}
template <class T>
std::vector<T*> FindAll(bool hidden = false) {
  std::vector<T*> all;
  for (Scene* scene : World::Scenes())
    for (Object* root : scene->roots)
      for (T* found : root->GetAllBelow<T>(hidden)) all.push_back(found);
  return all;
}

// Destroys an object or a single component. Its disable and destroy callbacks run at once, handles to it
// become empty, and look-ups no longer find it. Its memory stays valid until the frame ends.
void Destroy(Entity* entity);
void Destroy(Entity* entity, double afterSeconds);

// Calls a method by name on the object's components, for example to deliver the result of a platform call or
// when a tween ends. Returns false if no component has the method.
bool CallOnObject(Object* object, std::string_view method, std::initializer_list<Value> arguments = {});

// Stops the time while another application is in front, and tells the components.
void TellPause(bool paused);
void TellFocus(bool focused);
void TellQuit();

// While an instance of this class exists, Awake of new objects and components is delayed, so that a whole
// tree can be built first. Templates, scenes and copies use it.
class Building {
 public:
  Building();
  ~Building();
};

// Makes a deep copy of an object, named "name(Clone)". It copies the fields that DESCRIBE lists. References
// within the object's tree point to the copies.
Object* Clone(const Object* object, Object* parent = nullptr);

}  // namespace sprout
