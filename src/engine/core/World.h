#pragma once
// All scenes and what survives them; finding, copying and destroying objects.
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Object.h"

namespace sprout {

// A tree of objects from one file, or the one of objects that survive every scene change.
class Scene {
 public:
  std::string name;
  std::vector<Object*> roots;
  bool survives = false;
  int serial = 0;  // grows with each scene that is made
};

namespace World {
const std::vector<Scene*>& Scenes();  // the survivors' scene first
Scene* Active();                      // where new objects without a parent go
void SetActive(Scene* scene);
Scene* Add(std::string name);
void Remove(Scene* scene);  // destroys its objects, completely before this returns
void Keep(Object* root);    // it survives scene changes from now on
void Clear();               // everything; for the end of the program and for tests
}  // namespace World

// By exact name or slash path, active ones only, survivors included; the first in tree order.
Object* FindObject(std::string_view nameOrPath);
Object* FindTagged(std::string_view tag);
// Components of active objects, disabled ones included, or of all objects.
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

// Runs the disable and destroy callbacks inside the call and takes the object out of every look-up; all
// handles read empty from then on, while its memory stays valid until the frame ends. An object or a single
// component.
void Destroy(Entity* entity);
void Destroy(Entity* entity, double afterSeconds);

// Calls a method by name on the named object, as the device and tween ends do; false when nothing takes it.
bool CallOnObject(Object* object, std::string_view method, std::initializer_list<Value> arguments = {});

void TellPause(bool paused);
void TellFocus(bool focused);
void TellQuit();

// While one of these exists, new objects and components wait for their Awake, so that a whole tree can be
// built first. Templates, scenes and copies use it.
class Building {
 public:
  Building();
  ~Building();
};

// A deep copy named "name(Clone)": described fields are copied, references inside the tree point into the
// copy.
Object* Clone(const Object* object, Object* parent = nullptr);

}  // namespace sprout
