#pragma once
// The base class of interactive widgets.
#include "engine/draw/Visual.h"
#include "engine/ui/Pointer.h"

namespace sprout {

// Nothing to see, but it can be touched. Controls without a picture of their own get one.
class TouchArea : public Visual, public TouchSurface {
 public:
  void Draw(Painter&) override {}
  bool CatchesTouches() const override { return true; }
};

class Control : public Component, public PointerTarget {
 public:
  Told<bool> interactable{this, true};
  void SetInteractable(bool on) { interactable = on; }
  bool Reacts() const;  // switched on, with all groups above it
  void Awake() override;
};

// Plays a built-in sound; none when the path is empty.
void PlaySound(const std::string& path);

}  // namespace sprout
