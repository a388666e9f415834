#pragma once
// Fills a reference with the component of its type.
#include "engine/core/Object.h"

namespace sprout::StaticUtilities {

template <class T>
void Ext_Component_GetReference(const Object* obj, T*& t) {
  t = obj->Get<T>();
}

}  // namespace sprout::StaticUtilities
