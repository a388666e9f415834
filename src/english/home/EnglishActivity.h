#pragma once
// Opens one of the four activities of a lesson's card: its course, book, test or word game. The home has
// checked that the child may.
#include "engine/core/Object.h"

namespace sprout {

class EnglishActivity : public Component {
 public:
  virtual void EnterLevel(int levelId) = 0;
};

}  // namespace sprout
