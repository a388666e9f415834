#pragma once
// Covers hide the screen while one scene follows another. Types whose names begin with "Transition" lie over
// the present scene; the others are shown by a scene of their own. Their templates are named like them.
#include "engine/core/Object.h"
#include "engine/core/Type.h"

namespace sprout {

enum class LoadingType {
  Loading1,
  Loading2,
  Transition1,
  TransitionCard,
  TransitionLesson,
  TransitionWrite,
  TransitionPractise,
  TransitionPlay,
  TransitionGame,
  TransitionBack,
  TransitionMath,
  MathLoading1,
  TransitionEnglish,
  TransitionSpell,
  TransitionLevel,
};
DESCRIBE_ENUM(LoadingType, Loading1, Loading2, Transition1, TransitionCard, TransitionLesson, TransitionWrite,
              TransitionPractise, TransitionPlay, TransitionGame, TransitionBack, TransitionMath,
              MathLoading1, TransitionEnglish, TransitionSpell, TransitionLevel);
inline std::string_view NameOf(LoadingType type) {
  return EnumNames<LoadingType>::All[static_cast<int>(type)].name;
}
inline bool IsTransition(LoadingType type) { return NameOf(type).starts_with("Transition"); }

// From the loading screens of the application in use; none when there is no such template.
Object* CreateLoadingScreen(std::string_view name, Object* parent);

// The interface of a cover that the global user interface has created.
class TransitionScreen : public Component {
 public:
  bool IsShow = false;                      // it covers the screen
  virtual void FinishShowTransition() = 0;  // loads the next scene behind it
  virtual void HideTransition() = 0;
};

}  // namespace sprout
