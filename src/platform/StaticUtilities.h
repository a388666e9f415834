#pragma once
// Sets a reference to a component by looking for its type on an object.
#include "engine/core/Object.h"

namespace sprout::StaticUtilities {

template <class T>
void Ext_Component_GetReference(const Object* obj, T*& t) {
  t = obj->Get<T>();
}

}  // namespace sprout::StaticUtilities
