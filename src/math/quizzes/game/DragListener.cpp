/*
 * Lets the child drag pictures into a left and a right area and judges where they lie. Update
 * picks up, moves and releases the picture in `temp_obj`, while trigger events report when a
 * picture enters or leaves an area. `arr` (slot to name), `reach` (name to slot) and `right` (name
 * to verdict) describe the same placement, so TriggerEvent and BackTo change them together. Once
 * every picture is placed the confirm button becomes ready, and its touch leads to Submit.
 */
#include "math/quizzes/game/DragListener.h"

#include "engine/ui/Control.h"
#include "math/quizzes/game/ButtonIron.h"
#include "math/quizzes/game/MathGameManager.h"
#include "math/quizzes/game/ResultPages.h"
#include "ui/animation/ContactEvents.h"

namespace sprout {
using namespace MathTest;

static constexpr float GlideSeconds = 0.6f;

void DragListener::Start() {
  for (const char* area : {"trigger_obj/left", "trigger_obj/right"})
    Ref(Ref(FindObject(area))->Get<HitBox>())->size = Vec2{2.53f, 1.5f};
  // The first `indexDeep` children are the pictures. Their names are the keys of all three tables
  // and must therefore differ.
  for (int i = 0; i < indexDeep; ++i) {
    const Object* piece = object->Child(i);
    ori[piece->Name()] = piece->Position();
    right[piece->Name()] = false;
    reach[piece->Name()] = Nowhere;
  }
}

void DragListener::OnEnable() {
  LogInfo("添加事件: {}", object->Name());
  // The sender is the picture and `other.target` the area, so the two swap places in the calls
  // below.
  enterToken = TriggerEventSystem::OnEnterTrigger2D.Add([this](Object* sender, UniversalEventArgs other) {
    LogInfo("invoke");
    TriggerEvent(other.target, sender);
  });
  exitToken = TriggerEventSystem::OnExitTrigger2D.Add(
      [this](Object* sender, UniversalEventArgs other) { BackTo(other.target, sender); });
}

void DragListener::OnDisable() {
  LogInfo("释放: {}", object->Name());
  StopListening();
}

void DragListener::StopListening() {
  // The tokens become 0, which Update takes as the sign to ignore the pointer.
  TriggerEventSystem::OnEnterTrigger2D.Remove(std::exchange(enterToken, 0));
  TriggerEventSystem::OnExitTrigger2D.Remove(std::exchange(exitToken, 0));
}

void DragListener::Update() {
  if (isPlayAudio || !enterToken) return;
  if (Pointer::WentDownOnWorld()) PickUp();
  if (!temp_obj) return;
  if (Pointer::IsDown()) OnDragEvent(temp_obj);
  else SendHome(temp_obj);
}

// Picks up the picture under the finger, or one slightly above it. The distance is small, so that taps on the
// answer button below don't pick up a picture.
void DragListener::PickUp() {
  constexpr float Reach = 0.3f;
  for (int i = 0; i < indexDeep; ++i) {
    Box face = Ref(Ref(object->Child(i))->Get<SpriteView>())->WorldBounds();
    // Lowers the bottom edge and keeps the top: a picture from 1 to 3 can be grasped from 0.7 to
    // 3.
    face.y -= Reach;
    face.height += Reach;
    if (!face.Contains(Pointer::World())) continue;
    temp_obj = object->Child(i);
    // A picture still gliding would otherwise be pulled away from the finger.
    StopTweens(temp_obj);
    return PlaySound("Audios/Effects/click");
  }
}

void DragListener::OnDragEvent(Object* o) { o->SetPosition(Pointer::World()); }

void DragListener::SendHome(Object* piece) {
  if (temp_obj.get() == piece) temp_obj = nullptr;
  MoveTo(piece, ori[piece->Name()], {.time = GlideSeconds});
}

void DragListener::TriggerEvent(Object* o, Object* self) {
  const std::string& name = self->Name();
  // Ignores pictures that nobody drags, such as those that are flying back to their start position.
  if (self != temp_obj.get() || !IsArea(o) || reach[name] != Nowhere) return;
  const bool isLeft = o->Name() == "left";
  // The first SlotsASide slots belong to the left area, the rest to the right one. If the side is
  // full, the picture stays with the finger and goes home when released.
  const auto side = std::span(arr).subspan(isLeft ? 0 : SlotsASide, SlotsASide);
  const auto free = std::ranges::find(side, "");
  if (free == side.end()) return;
  *free = name;
  reach[name] = int(&*free - arr.data());
  // A name ending in 1 belongs on the left, one ending in 2 on the right.
  right[name] = name.ends_with(isLeft ? '1' : '2');
  LogInfo("#mark_temp_i: {}", reach[name]);
  LogInfo("#mark_dic: {}\n{}", SlotsText(), ReachText());
  // The first slot of a side lies one unit left of the area's centre, the second on the centre.
  PeekTarget(o, self, reach[name] % SlotsASide - 1);
}

void DragListener::PeekTarget(Object* target, Object* self, int offset) {
  MoveTo(self, Vec2(target->Position()) + Vec2{float(offset), 0}, {.time = GlideSeconds});
  pools.emplace_back(self);
  // Ends the drag, so that Update neither pulls the picture back to the finger nor sends it home.
  temp_obj = nullptr;
  PlaySound("Audios/Effects/pop");
  if (!AreAllPlaced()) return;
  const auto landed = [this] {
    // The child has taken a picture out of its area meanwhile, so the answer isn't complete.
    if (!AreAllPlaced()) return;
    Ref(FindFirst<ButtonIron>())->OnSelect();
    // OnSelect has just enabled the button; this turns it off again if the question is being read.
    // The order matters, because EnableButton needs the selection to be set.
    Ref(FindFirst<ButtonIron>())->EnableButton(!isPlayAudio);
    for (auto& [name, isRight] : right) LogInfo("{}--{}", name, isRight ? "True" : "False");
  };
  // Waits until the last picture has landed before the answer can be confirmed.
  After(GlideSeconds, landed, this);
}

void DragListener::BackTo(Object* target, Object* self) {
  const std::string& name = self->Name();
  if (!reach.contains(name) || !IsArea(target)) return;
  // Dragging a placed picture out of its area ends the drag as well: it flies home and has to be
  // picked up anew.
  SendHome(self);
  LogInfo("#mark_leave_obj: {} ,index: {}", name, reach[name]);
  // A picture that found no free slot in the area has nothing to give back.
  if (reach[name] == Nowhere) return;
  arr[std::exchange(reach[name], Nowhere)].clear();
  right[name] = false;
  std::erase(pools, Ref(self));
  // With a picture missing, the answer can no longer be confirmed.
  Ref(FindFirst<ButtonIron>())->ResetStatus();
  LogInfo("#mark_dic: {}", SlotsText());
}

std::string DragListener::SlotsText() const {
  std::string text;
  for (size_t slot = 0; slot < arr.size(); ++slot)
    text += fmt::format("{} = {}, ", slot, arr[slot].empty() ? "False" : "True");
  return text;
}

std::string DragListener::ReachText() const {
  std::string text;
  for (auto& [name, slot] : reach) text += fmt::format("{} = {}, ", name, slot);
  return text;
}

void DragListener::ResetData() {
  LogInfo("reset");
  // Renews only the start positions; the placements stay as they are.
  for (int i = 0; i < indexDeep; ++i) ori[Ref(object->Child(i))->Name()] = Ref(object->Child(i))->Position();
}

bool DragListener::GetResult() {
  const int number = MathGameManager::ProxyFace->step + 1;
  // Copies the arrangement to the result card and the feedback card, either of which may be
  // missing. Card items count from 1: a name ending in 1 in slot 0 gives UpdateItem(1, 1).
  if (OverPageManager::ProxyFace->Has_dragContent())
    for (auto* card : {OverPageManager::ProxyFace->Get_dragtContent(number),
                       Feedback::ProxyFace->Get_dragtContent(number)})
      for (int slot = 0; card && slot < std::ssize(pools); ++slot)
        card->UpdateItem(arr.at(slot).ends_with('1') ? 1 : 2, slot + 1);
  // Pictures that aren't placed have false here, so they make the answer wrong.
  return std::ranges::all_of(right, [](auto& entry) { return entry.second; });
}

void DragListener::Submit(const std::function<void(bool)>& sender) {
  const MathGameManager& game = *MathGameManager::ProxyFace;
  temp_obj = nullptr;
  const bool value = GetResult();
  // In test mode, the child can try the question again after a wrong answer, so the pictures stay movable.
  if (value || !game.test_mode) StopListening();
  // Marked before `sender` runs, because that can start the move to the next question.
  if (auto* card = OverPageManager::ProxyFace->Get_dragtContent(game.step + 1)) card->UpdateMark(value);
  sender(value);
}

DESCRIBE(DragListener, Field(indexDeep), Field(isPlayAudio));

}  // namespace sprout
