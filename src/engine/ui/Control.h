#pragma once
// The base class of interactive widgets.
#include "engine/draw/Visual.h"
#include "engine/ui/Pointer.h"

namespace sprout {

// An invisible area that receives touches. Widgets without a picture of their own get one.
class TouchArea : public Visual, public TouchSurface {
 public:
  void Draw(Painter&) override {}
  bool CatchesTouches() const override { return true; }
};

class Control : public Component, public PointerTarget {
 public:
  Observed<bool> interactable{this, true};
  void SetInteractable(bool on) { interactable = on; }
  bool Reacts() const;  // true if this control and all groups above it are interactable
  void Awake() override;
};

// Plays a built-in sound; does nothing if the path is empty.
void PlaySound(const std::string& path);

}  // namespace sprout
