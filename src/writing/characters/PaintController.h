#pragma once
// Lets a child colour the areas of a picture one after the other. A stroke begins on the start marker, stays
// inside its area and covers at least 40 % of it; any other is taken back.
#include "engine/draw/InkSurface.h"
#include "ui/animation/ContactEvents.h"
#include "writing/characters/StrokeGame.h"

namespace sprout {

class HitBox;
class ItemManager;

class PaintController : public StrokeGame {
 public:
  Asset<Picture> cookie;  // the brush's shape
  // Keeps what a short stroke has coloured and goes on from its end; an area needs all its items.
  bool isBetaMode = false;
  bool isScale = false;            // a stroke from the start marker is under way
  bool isTriggerEndPoint = false;  // it has reached the end marker

  int Strokes() const override;
  int CurrentStroke() const override { return IsEnabled() ? step + 1 : 0; }
  void ResetGameStatus();              // everything once more
  void IsNextAuto();                   // all items of the area are collected
  bool CheckArea(Vec2 mousPos) const;  // within a band around a slanting stroke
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
  InkSurface::Snapshot original_texture;  // the canvas when the area began
  InkSurface::Snapshot temp_texture;      // when the stroke reached the end marker
  int step = 0;                           // the area, within its stage
  Vec2 end_pos, fingerAt;
  float timer = 0;
  bool _isMouseDown = false;
  bool isHit = false;              // the press began on the start marker
  bool isHitOnStartPoint = false;  // and has not left the area since
  bool inside = false, trunNext = false, capture = false;
};

}  // namespace sprout
