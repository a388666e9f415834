#include "pinyin/loading/SpellTransition.h"

#include "engine/scene/Scenes.h"

namespace sprout {

void SpellTransition::PlayAnimation(std::string name) { spellAnimator->Play(std::move(name)); }
void SpellTransition::LoadTransitionScene() { Scenes::Load(transitionSceneName); }
void SpellTransition::DestroyTransition() { Destroy(object); }

void SpellAnimator::Play(std::string name) { animator->Play(name); }

void SpellAnimator::OnStartEvent(std::string name) {
  if (name == "2") spellTransition->LoadTransitionScene();
}

void SpellAnimator::OnEndEvent(std::string name) {
  if (name == "1") Play("2");
  else if (name == "3") spellTransition->DestroyTransition();
}

DESCRIBE(SpellTransition, Field(spellAnimator), Field(transitionSceneName), Method(PlayAnimation),
         Method(LoadTransitionScene), Method(DestroyTransition));
DESCRIBE(SpellAnimator, Field(spellTransition), Field(animator), Method(Play), Method(OnStartEvent),
         Method(OnEndEvent));

}  // namespace sprout
