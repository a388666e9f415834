#pragma once
// Covers hide the screen during a scene change. Those whose names begin with "Transition" are shown over the
// current scene, the others in a scene of their own. Each template has the name of its type.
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

// Creates a loading screen of the current sub-app; null if it has no such template.
Object* CreateLoadingScreen(std::string_view name, Object* parent);

// The interface of a cover, which the global user interface creates.
class TransitionScreen : public Component {
 public:
  bool IsShow = false;                      // true while the cover hides the screen
  virtual void FinishShowTransition() = 0;  // loads the next scene behind the cover
  virtual void HideTransition() = 0;
};

}  // namespace sprout
