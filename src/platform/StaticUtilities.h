#pragma once
// Finds the component of the type T on an object and stores it in `t`; used by level scripts.
#include "engine/core/Object.h"

namespace sprout::StaticUtilities {

template <class T>
void Ext_Component_GetReference(const Object* obj, T*& t) {
  t = obj->Get<T>();
}

}  // namespace sprout::StaticUtilities
