#include "engine/draw/Canvas.h"

#include "engine/core/Frame.h"
#include "engine/core/Type.h"
#include "engine/draw/Layout.h"

namespace sprout {
namespace {

std::vector<Canvas*>& All() {
  static auto& all = *new std::vector<Canvas*>;
  return all;
}

// Adapts the size of all canvases before each update, because cameras can move and windows can change their
// size at any time.
FrameWork beforeUpdates(Phase::Update, -1000, RefitCanvases);
FrameWork beforeLayout(Phase::Layout, -1000, RefitCanvases);

}  // namespace

void RefitCanvases() {
  for (Canvas* canvas : All()) {
    if (!canvas->IsAlive() || !canvas->object || !canvas->IsRoot()) continue;
    Canvas::Fit wanted = canvas->ComputeFit();
    if (wanted == canvas->fitted) continue;
    // The new size is stored at once and not during layout, because a canvas without children is never laid
    // out.
    canvas->fitted = wanted;
    canvas->object->Rearrange();
  }
}

Canvas::Canvas() { All().push_back(this); }
Canvas::~Canvas() { std::erase(All(), this); }

bool Canvas::IsRoot() const { return !object->Parent() || !object->Parent()->GetAbove<Canvas>(); }
Canvas* Canvas::Of(const Object& object) { return object.GetAbove<Canvas>(); }

Canvas* Canvas::Root() {
  Canvas* outer = object->Parent() ? object->Parent()->GetAbove<Canvas>() : nullptr;
  return outer ? outer->Root() : this;
}

Camera* Canvas::GetCamera() const {
  if (kind == CanvasKind::Screen) return nullptr;
  Camera* own = camera;
  return own ? own : Camera::Main();
}

float Canvas::ScreenScale() const {
  if (factor > 0) return factor;
  Camera* shownBy = GetCamera();
  Vec2 pixels = shownBy ? shownBy->PixelSize() : Window::Size(), wanted = design;
  // Layouts for tablets are designed for 4:3 screens. On a wider tablet, a canvas keeps its height and gets
  // more room at its sides.
  if (LayoutFor(pixels) == Layout::Pad && match > 0 && match < 1)
    pixels.x = std::min(pixels.x, pixels.y * 4 / 3);
  return std::exp2(Lerp(std::log2(pixels.x / wanted.x), std::log2(pixels.y / wanted.y), match));
}

Canvas::Fit Canvas::ComputeFit() const {
  Camera* shownBy = GetCamera();
  Vec2 pixels = shownBy ? shownBy->PixelSize() : Window::Size();
  float scale = ScreenScale();
  Fit fit{{}, pixels / scale};
  if (kind == CanvasKind::Screen) {
    fit.position = pixels / 2;
    fit.scale = scale;
  } else {
    fit.scale = 2 * (shownBy ? shownBy->size.get() : HalfViewHeight) / fit.size.y;
    if (shownBy) {
      fit.position = shownBy->object->Position();
      fit.rotation = shownBy->object->Rotation();
    }
  }
  return fit;
}

void Canvas::Arrange() {
  if (kind == CanvasKind::World || !IsRoot()) return;
  fitted = ComputeFit();
  Object* parent = object->Parent();
  Vec2 outer = parent ? parent->Scale() : Vec2{1, 1};
  RectPlace place;
  place.size = fitted.size;
  place.position = parent ? parent->ToLocal(fitted.position) : fitted.position;
  object->SetRect(place);
  object->SetRotation(fitted.rotation);
  object->SetLocalScale(
      {fitted.scale / std::max(outer.x, 1e-6f), fitted.scale / std::max(outer.y, 1e-6f), 1});
}

DESCRIBE_ENUM(CanvasKind, Camera, Screen, World);
DESCRIBE(Canvas, Order(-10000), Field(kind), Field(camera), Field(sortingLayer), Field(order),
         Field(ownOrder), Field(design), Field(match), Field(factor), Field(yieldsToShapes));

}  // namespace sprout
