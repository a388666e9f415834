#pragma once
// Loading screens, which cover the old scene while the next one is loaded. Those whose names begin with
// "Transition" are shown over the current scene. The others are shown in a scene of their own. The template
// of each loading screen has the same name as its LoadingType.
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

// Creates a loading screen from the templates of the current sub-app.
Object* CreateLoadingScreen(std::string_view name, Object* parent);

// The interface of the loading screens that are created by the global user interface.
class TransitionScreen : public Component {
 public:
  bool IsShow = false;                      // true while the loading screen covers the scene
  virtual void FinishShowTransition() = 0;  // loads the next scene behind the loading screen
  virtual void HideTransition() = 0;
};

}  // namespace sprout
