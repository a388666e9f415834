/*
 * Turns the finger's movement into paint and decides whether a stroke finishes its area, is kept
 * or is undone. In each frame, Touched handles the press, then the movement, then the release; the
 * painter draws what the child sees, while proChecker gets the same movement to measure the
 * covered share. BeginArea saves the canvas as the state to which an undo returns. An area ends
 * through Release or, when its last picture is collected, through IsNextAuto; both call
 * UpdateStatus before ForgetStroke, because UpdateStatus still reads trunNext.
 */
#include "writing/characters/PaintController.h"

#include "engine/draw/Visual.h"
#include "engine/ui/Pointer.h"
#include "writing/characters/FingerGesture.h"
#include "writing/characters/Items.h"
#include "writing/characters/OtherSetting.h"
#include "writing/characters/SceneCaches.h"
#include "writing/characters/StrokeFollower.h"
#include "writing/painter/InkPainter.h"
#include "writing/tracing/DrawPath.h"

namespace sprout {

DESCRIBE(PaintController, Base(StrokeGame), Order(-50), Field(cookie), Field(isBetaMode), Field(isScale),
         Field(isTriggerEndPoint), Method(ResetGameStatus), Method(IsNextAuto), Method(CheckArea));

namespace {
constexpr float EnoughCovered = 0.4f;
constexpr float MarkerSize = 0.8f, HeldMarkerSize = 0.2f;

bool IsEndMarker(const UniversalEventArgs& contact) {
  return contact.target && contact.target->Name().ends_with("end");
}
}  // namespace

void PaintController::Start() {
  FitPad({1, 1.8f, 1});
  InitGameStatus();
}

void PaintController::InitGameStatus() {
  FindParts();
  items = FindFirst<ItemManager>();
  if (cookie) painter->pen = cookie;
  if (!isGuide) canTouch = true;
  // Only the exact scale 0.8 is replaced; a scene with another brush scale keeps it.
  if (painter->brushScale == 0.8f) painter->brushScale = 0.6f;
  painter->penColor = {1, 0, 0, 1};
  painter->Init();
  BeginArea();
  // Runs a moment later; SetMarker does nothing as long as the gesture has no start marker.
  After(0.02, [this] { SetMarker(true, MarkerSize); }, this);
  setting->ResetController = [self = Ref(this)] { self->ResetGameStatus(); };
}

int PaintController::Strokes() const { return dBAccess ? dBAccess->Count() : 0; }

// Begins the next area. If the scene has a picture of each area, the brush reveals that picture.
void PaintController::BeginArea() {
  LoadCheckData(step);
  if (textureCache) painter->sourceTex = textureCache->Item(step);
  // The snapshot contains all areas finished so far, so an undo removes only the paint of the
  // current one.
  original_texture = painter->renderTexture->Save();
}

void PaintController::Touched() {
  if (Pointer::WentDownOnWorld() && canTouch) Press();
  // The last movement before the finger is lifted is painted, too, unless it ends outside the area. So a
  // stroke is still valid if the finger leaves the area just as it is lifted.
  bool endsInside = Pointer::WentUp() && GetRaycastHit2DExcept("start");
  if ((Pointer::IsDown() || endsInside) && canTouch) Hold();
  if (Pointer::WentUp() && _isMouseDown) Release();
}

void PaintController::Press() {
  _isMouseDown = true;
  gesture->Drawing();
  fingerAt = PressPoint();
  // A press elsewhere leaves isHit false: nothing is painted, but _isMouseDown is set, so Release
  // still runs when the finger is lifted.
  if (!Shapes::At(fingerAt, {.ending = "start"}) && !Shapes::At(fingerAt, {.ending = "temp"})) return;
  isHitOnStartPoint = isHit = isScale = true;
  SetMarker(true, HeldMarkerSize);
  painter->ClickDraw(Pointer::PressedAt());
  painter->DrawAt(fingerAt);
  proChecker->DrawAt(fingerAt);
  EnableArea(step, true);
  Say(step);
}

void PaintController::Hold() {
  if (_isMouseDown && isHit) {
    painter->Drawing(Pointer::Position(), nullptr, true);
    proChecker->Drawing(Pointer::Position());
  }
  // Once set, trunNext stays set for the rest of the stroke, unless the stroke is undone. In beta
  // mode, the coverage alone isn't enough: the area's pictures must be collected, too.
  if (_isMouseDown && proChecker->Progress() >= EnoughCovered && (!isBetaMode || (items && items->isNext())))
    trunNext = true;
  // Once the finger has left the area, this block is skipped, so coming back inside doesn't make
  // the stroke valid again.
  if (isHitOnStartPoint) {
    inside = isHitOnStartPoint = GetRaycastHit2DExcept("start") != nullptr;
    if (isBetaMode && inside) gesture->touch_start->SetPosition(GetMousePos());
    // The undo sets canTouch to false, which stops painting while the finger stays down. Release,
    // which depends on _isMouseDown, allows it again.
    if (isBetaMode && !inside) return ResetAndEndDraw();
  }
  if (items && isHit) CollectItems(std::exchange(fingerAt, GetMousePos()), GetMousePos());
}

// Collects the collectable pictures between two positions of the finger. It checks many points between them,
// so that a quick finger misses no picture.
void PaintController::CollectItems(Vec2 from, Vec2 to) {
  // The last picture finishes the area in the middle of this loop, through IsNextAuto. That clears
  // isScale, so Collect ignores whatever the loop still finds.
  for (Vec2 place : FingerSteps(from, to))
    for (FlatShape* shape : Shapes::AllAt(place))
      if (auto* item = shape->object->Get<Item>()) item->Collect();
}

void PaintController::Release() {
  EndStroke();
  if (isBetaMode && canTouch && !trunNext && isHit) gesture->touch_start->SetPosition(end_pos);
  if (trunNext && inside) {
    UpdateStatus();
  } else {
    bool isVoid = !isBetaMode || (items && !items->isNext());
    if (isVoid) ResetAndEndDraw();
    // The position is read before InitPathMove and set again afterwards, so a kept stroke goes on
    // from there, wherever that call puts the marker.
    Vec2 goOnFrom = gesture->touch_start->Position();
    gesture->InitPathMove(1);
    if (!isVoid && canTouch) gesture->touch_start->SetPosition(goOnFrom);
    canTouch = true;
  }
  ForgetStroke();
}

// Usually runs while the finger is still down. EndStroke clears _isMouseDown, so lifting the
// finger afterwards doesn't end a second stroke.
void PaintController::IsNextAuto() {
  EndStroke();
  UpdateStatus();
  ForgetStroke();
}

void PaintController::EndStroke() {
  _isMouseDown = false;
  painter->EndDraw();
  proChecker->EndDraw();
  EnableArea(step, false);
  end_pos = GetMousePos();
}

void PaintController::ForgetStroke() {
  isHitOnStartPoint = isTriggerEndPoint = inside = isHit = trunNext = isScale = false;
  SetMarker(true, MarkerSize);
}

void PaintController::UpdateStatus() {
  if (textureCache && painter->sourceTex)
    painter->renderTexture->Add(*painter->sourceTex);  // fills the gaps that the brush has left in the area
  strokeWritten.Raise(step + 1);
  setting->PlayAnim(step);
  gesture->NextPath();
  canTouch = true;
  // With three areas, step goes from 0 to 1 and 2; after the third it returns to 0 and the result
  // is passed to the DBAccess.
  if (++step < dBAccess->Count()) return BeginArea();
  step = 0;
  dBAccess->UpdateDB(proChecker, trunNext);
  if (!trunNext) return BeginArea();
  // Stops Update, and CurrentStroke now returns 0, until ResetGameStatus enables the component
  // again.
  SetEnabled(false);
  ShowMarkers(false);
  gesture->PlayStarEffect(end_pos);
}

void PaintController::ResetAndEndDraw() {
  canTouch = false;
  painter->EndDraw();
  proChecker->EndDraw();
  // The measured coverage goes together with the paint, so the next attempt must reach the 40 %
  // afresh.
  proChecker->Reset();
  RestoreCanvas();
  isHitOnStartPoint = isTriggerEndPoint = inside = isHit = trunNext = false;
  SetMarker(false, HeldMarkerSize);
}

void PaintController::RestoreCanvas() {
  // An undo goes back to the snapshot from BeginArea; the one saved at the end marker is replaced.
  temp_texture = original_texture;
  painter->renderTexture->Restore(temp_texture);
}

void PaintController::ResetGameStatus() {
  // The canvas must be reset before BeginArea, whose snapshot would otherwise keep the old colours
  // and bring them back at every undo.
  painter->ResetCanvas();
  step = 0;
  dBAccess->Rewind();
  if (items) items->ResetStatus();
  BeginArea();
  ShowMarkers(true);
  gesture->ResetStep();
  SetEnabled(true);
  strokeWritten.Raise(0);
  if (setting->ResetStatus) setting->ResetStatus();
}

void PaintController::SetMarker(bool catches, float size) const {
  auto* box = gesture->touch_start ? gesture->touch_start->Get<HitBox>() : nullptr;
  if (!box) return;
  box->SetEnabled(catches);
  box->size = Vec2{size, size};
}

// Hides the pictures of the start and end markers, not their objects, since the star burst is a child of the
// end marker.
void PaintController::ShowMarkers(bool shown) const {
  for (Object* marker : {gesture->touch_start.get(), gesture->touch_end.get()})
    if (auto* picture = marker ? marker->Get<Visual>() : nullptr) picture->SetEnabled(shown);
}

void PaintController::TriggerEventSystem_OnEnterTrigger2D(Object*, const UniversalEventArgs& eventArgs) {
  if (!IsEndMarker(eventArgs)) return;
  isTriggerEndPoint = true;
  temp_texture = painter->renderTexture->Save();
}

void PaintController::TriggerEventSystem_OnStayTrigger2D(Object*, const UniversalEventArgs& eventArgs) {
  if (!IsEndMarker(eventArgs) || !inside) return;
  isTriggerEndPoint = true;
  if (capture) return;
  // The contact time adds up until it exceeds 0.1 seconds: with frames of 0.03 seconds, the canvas
  // is saved in the fourth. `capture` then prevents further saves here.
  timer += Time::Delta();
  if (timer <= 0.1f) return;
  capture = true;
  timer = 0;
  temp_texture = painter->renderTexture->Save();
}

bool PaintController::CheckArea(Vec2 mousPos) const {
  Vec2 start = gesture->GetStartPosition(), end = gesture->GetEndPosition();
  // Exactly upright or level strokes never count, and the checks of x keep vertical lines away
  // from ReturnValueK.
  if (start.x == end.x || start.y == end.y || mousPos.x == end.x) return false;
  auto [lowest, highest] = ReturnMinAndMax(start.y, end.y);
  // Besides the direction, the height must fit: for a stroke from y = 2 to y = -1, the finger must
  // be between -1.2 and 2.2.
  return std::abs(ReturnValueK(end, mousPos) - ReturnValueK(end, start)) < 0.8f &&
         mousPos.y > lowest - 0.2f && mousPos.y < highest + 0.2f;
}

}  // namespace sprout
