#pragma once
// Lets a child colour the areas of a picture one after the other. A stroke must begin on the start marker,
// stay inside its area and cover at least 40 % of it; otherwise it is undone.
#include "engine/draw/InkSurface.h"
#include "ui/animation/ContactEvents.h"
#include "writing/characters/StrokeGame.h"

namespace sprout {

class HitBox;
class ItemManager;

class PaintController : public StrokeGame {
 public:
  Asset<Picture> cookie;  // the picture that the brush stamps
  // If true, incomplete strokes are kept and the next stroke continues at their end; an area is then finished
  // when no collectable picture is left on it.
  bool isBetaMode = false;
  bool isScale = false;            // whether the child is painting a stroke that began on the start marker
  bool isTriggerEndPoint = false;  // whether the stroke has reached the end marker

  int Strokes() const override;
  int CurrentStroke() const override { return IsEnabled() ? step + 1 : 0; }
  void ResetGameStatus();  // starts again with the first area
  void IsNextAuto();       // finishes the current area, because no collectable picture is left on it
  // For slanting strokes: whether the finger is close to the line from the stroke's start to its end.
  bool CheckArea(Vec2 mousPos) const;
  void TriggerEventSystem_OnEnterTrigger2D(Object* sender, const UniversalEventArgs& eventArgs);
  void TriggerEventSystem_OnStayTrigger2D(Object* sender, const UniversalEventArgs& eventArgs);

  void Start() override;
  void Update() override { Touched(); }

 private:
  void InitGameStatus();
  void Touched();
  void Press();
  void Release();
  void Hold();
  void CollectItems(Vec2 from, Vec2 to);
  void EndStroke();
  void ForgetStroke();
  void UpdateStatus();
  void ResetAndEndDraw();
  void BeginArea();
  void RestoreCanvas();
  void ShowMarkers(bool shown) const;
  void SetMarker(bool catches, float size) const;

  Ref<ItemManager> items;
  // The canvas before the current area was coloured. It is restored to undo a stroke.
  InkSurface::Snapshot original_texture;
  InkSurface::Snapshot temp_texture;  // the canvas at the moment when the stroke reached the end marker
  int step = 0;                       // index of the current area
  Vec2 end_pos, fingerAt;
  float timer = 0;
  bool _isMouseDown = false;
  bool isHit = false;  // whether the finger touched the start marker first
  // Whether the finger touched the start marker first and has stayed inside the area since.
  bool isHitOnStartPoint = false;
  bool inside = false, trunNext = false, capture = false;
};

}  // namespace sprout
