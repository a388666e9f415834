/*
 * Handles questions with several right answers. Each tap flips a picture's state, moves its frame
 * in front or behind, and updates the list of chosen pictures in MathGameManager. Submit judges
 * that list, shows it on the result and review pages and passes on the verdict.
 */
#include "math/quizzes/game/MultiSelect.h"

#include "math/quizzes/game/MathGameManager.h"
#include "math/quizzes/game/ResultPages.h"

namespace sprout {
using namespace MathTest;

static constexpr int Before = 4, Behind = 0;

void MultiSelect::OnSelect(Object* o) {
  const std::string& name = o->Name();
  if (select.contains(name)) {
    LogInfo("{}", select[name] ? "反选" : "选中");
  } else {
    // Made at the first tap only. Later taps reuse this frame and just change its drawing order.
    Object* highlight = Clone(source->object, object);
    highlight->SetName(source->object->Name() + "_" + name);
    highlight->SetPosition(o->Position());
    highlight->SetActive(true);
    pools[name] = highlight->Get<SpriteView>();
  }
  // For a picture tapped for the first time, the map creates the entry as false, so this makes it
  // true.
  select[name] = !select[name];
  auto& selected = MathGameManager::ProxyFace->temp_multiObject;
  if (select[name]) selected.emplace_back(o);
  else std::erase(selected, Ref(o));
  pools[name]->order = select[name] ? Before : Behind;
}

void MultiSelect::CleanSelect() {
  for (auto& [name, highlight] : pools) highlight->order = Behind;
}

void MultiSelect::Submit(const std::function<void(bool)>& sender) {
  const MathGameManager& game = *MathGameManager::ProxyFace;
  const auto& selected = game.temp_multiObject;
  const auto isRight = [&](auto& picture) {
    return game.Question().getSprite(SlotNumber(*picture) - 1).right;
  };
  // The count catches missing pictures: if three are right, choosing two of them passes all_of but
  // not the comparison. An empty choice is wrong.
  const bool verdict =
      !selected.empty() && std::ranges::all_of(selected, isRight) &&
      std::ssize(selected) == std::ranges::count(game.Question().sprites, true, &SpriteField::right);

  if (OverPageManager::ProxyFace->Has_multiselectContent()) {
    auto* result = OverPageManager::ProxyFace->Get_multiselectContent(game.step + 1);
    for (auto* card : {result, Feedback::ProxyFace->Get_multiselectContent(game.step + 1)})
      for (auto& picture : selected)
        if (card) card->UpdateSelect(SlotNumber(*picture) - 1, picture->IsActiveItself());
    if (result) result->UpdateMark(verdict);
  }
  sender(verdict);
}

DESCRIBE(MultiSelect, Field(source), Method(CleanSelect));

}  // namespace sprout
