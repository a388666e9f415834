/*
 * Lets the child join pictures with lines and judges the result. A press on a source makes
 * LinePools show that source's line, whose free end then follows the pointer. A contact reported
 * through TriggerListener fixes the line at the target and stores whether the numbers match; a
 * release before that hides the line. LinePools tracks which sources are joined and notifies
 * ButtonIron when all of them are. GetResult then passes the lines to the result and review pages.
 */
#include "math/quizzes/game/LinePools.h"

#include "engine/ui/Control.h"
#include "math/quizzes/game/ButtonIron.h"
#include "math/quizzes/game/DragListener.h"
#include "math/quizzes/game/MathGameManager.h"
#include "math/quizzes/game/ResultPages.h"

namespace sprout {
using namespace MathTest;

static int TargetNumber(const Object& target) { return NumberAfter("object-", target.Name()); }
static Vec2 DotOf(const Object& card) { return card.Child("dot")->Position(); }

int DrawLine::Source() const { return NumberAfter("line_", object->Name()); }

void DrawLine::SetLineStartPos(Vec2 value) {
  line->SetPosition({value, line->Position().z});
  UpdateScale({1, 1, 1});
}

// atan2 gets x before y, so that 0 is up instead of right: an offset of (1, 0) gives 90.
float DrawLine::CalculateAngle(Vec2 vector, Vec2 center) {
  return std::atan2(vector.x - center.x, vector.y - center.y) * 180 / std::numbers::pi_v<float>;
}

void DrawLine::Reach(Vec2 place) {
  line->SetRotation(-CalculateAngle(place, object->Position()));
  // The factor 10 makes up for the length of 0.1 at scale 1: a distance of 2.5 needs scale 25.
  UpdateScale({1, 10 * Distance(place, line->Position()), 1});
}

void DrawLine::Update() {
  if (Pointer::IsDown()) return Reach(Pointer::World());
  // Reached only if the pointer is released before the line meets a target, because TriggerEvent
  // disables this component.
  UpdateScale({1, 1, 1});
  isTrigger = false;
  line->SetActive(false);
}

void DrawLine::TriggerEvent(Object* o) {
  const int target = TargetNumber(*o);
  // A joined line is disabled, so further contacts can't move its end to another target.
  if (!target || !IsEnabled()) return;
  LogInfo("trigger: {}", target);
  temp_object = o;
  right_end = target == Source();
  SetEnabled(false);
  Reach(DotOf(*o));
  PlaySound("Audios/Effects/pop");
  Ref(object->Parent()->Get<LinePools>())->IsLast(Source(), [](bool areAllJoined) {
    if (!areAllJoined) return;
    LogInfo("last");
    Ref(FindFirst<ButtonIron>())->OnSelect();
  });
}

void LinePools::Update() {
  if (!Pointer::WentDownOnWorld()) return;
  if (DeepBox* hit = Shapes::DeepAt(Pointer::World()); hit && SlotNumber(*hit->object)) Touch(hit->object);
}

void LinePools::Touch(Object* o) {
  const int source = SlotNumber(*Ref(o));
  if (!HasLine(source)) {
    Object* made = Clone(line_obj, object);
    made->SetName(fmt::format("line_{}", source));
    pools.emplace_back(made->Get<DrawLine>());
  }
  // A line that is picked up again counts as unjoined until it reaches a target, even if it was
  // joined before.
  UnLast(source);
  DrawLine* line = GetDrawLineItem(source);
  line->SetLineStartPos(DotOf(*o));
  line->object->SetActive(true);
  line->SetEnabled(true);
  PlaySound("Audios/Effects/click");
}

DrawLine* LinePools::GetDrawLineItem(int source) const {
  for (auto& line : pools)
    if (line->Source() == source) return line;
  return nullptr;
}

void LinePools::UnLast(int source) {
  check[source] = false;
  Ref(FindFirst<ButtonIron>())->ResetStatus();
}

void LinePools::IsLast(int source, const std::function<void(bool)>& endEvents) {
  check[source] = true;
  // `check` gets an entry when a source is first touched. With maxCount 5, joining only four
  // sources leaves four entries, and `endEvents` isn't called at all.
  if (std::ssize(check) == maxCount)
    endEvents(std::ranges::all_of(check, [](auto& entry) { return entry.second; }));
}

// The targets follow the sources in the layout: with maxCount 5, the child at index 7 has place 2.
int LinePools::PlaceOf(const Object* target) const { return std::max(target->SiblingIndex() - maxCount, 0); }

bool LinePools::GetResult() {
  const int number = MathGameManager::ProxyFace->step + 1;
  if (OverPageManager::ProxyFace->Has_lineContent()) {
    auto* result = OverPageManager::ProxyFace->Get_lineContent(number);
    for (auto& line : pools) {
      // Needs the target that TriggerEvent stored in each line.
      LogInfo("{}, {}, {}", line->object->Name(), line->temp_object->Name(),
              line->right_end ? "True" : "False");
      if (result) result->UpdateMark(PlaceOf(line->temp_object), line->right_end);
      for (auto* card : {result, Feedback::ProxyFace->Get_lineContent(number)})
        if (card) card->UpdateLine(line->Source() - 1, TargetNumber(*line->temp_object));
    }
  }
  return std::ranges::all_of(pools, [](auto& line) { return line->right_end; });
}

void TriggerListener::OnContact(const Contact& contact) {
  if (!contact.passes) return;
  auto* line = object->Parent()->Get<DrawLine>();
  auto* drag = object->Parent()->Get<DragListener>();
  const bool begins = contact.when == Contact::When::Begin;
  if (line && begins && dynamic_cast<FlatShape*>(&contact.own)) {
    line->isTrigger = true;
    line->triggerPoint = object->LocalScale();
    line->TriggerEvent(contact.other.object);
  }
  // Dragged pictures can leave an area again, so the end of a contact matters here, unlike for
  // lines.
  if (drag && begins) drag->TriggerEvent(contact.other.object, object);
  if (drag && contact.when == Contact::When::End) drag->BackTo(contact.other.object, object);
}

DESCRIBE(DrawLine, Field(line), Field(isTrigger), Field(triggerPoint), Field(right_end));
DESCRIBE(LinePools, Field(line_obj), Field(maxCount));
DESCRIBE(TriggerListener);

}  // namespace sprout
