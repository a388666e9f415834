#include "ui/ScreenFitting.h"

#include "engine/core/World.h"
#include "engine/draw/Spotlight.h"
#include "engine/scene/Scenes.h"
#include "engine/text/Text.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextInput.h"
#include "engine/video/Video.h"
#include "platform/ApplicationUtil.h"
#include "ui/ByShape.h"
#include "ui/SwitchTo.h"
#include "ui/Transition.h"

namespace sprout {
namespace {

// The upper right corner of the camera's view on a 4:3 screen, in world units. The positions in scene files
// are made for this view.
constexpr Vec2 DesignCorner{4.8f, 3.6f};

const std::vector<DeviceSpecs> UsualSizes{{{2.16f, 1}, {1660, 768}}, {{1.77f, 1}, {1366, 768}},
                                          {{1.33f, 1}, {1024, 768}}, {{2.05f, 1}, {1578, 768}},
                                          {{2, 1}, {1536, 768}},     {{1.66f, 1}, {1280, 768}}};

// True from the moment when a scene is reloaded for the new size of the window until the reloaded scene
// starts.
bool reopens = false;

void SetSize(Object* canvas, const std::vector<DeviceSpecs>& specs) {
  for (const DeviceSpecs& size : specs)
    if (size.resolution.x == ShapeKey(Window::Size())) canvas->SetSize(size.setToValue);
}

void MoveOut(Ref<Object> item, Vec2 corner) {
  const Vec2 excess = Ref(Camera::Main())->ScreenToWorld(Ref(Camera::Main())->PixelSize()) - corner;
  const Vec2 at = item->Position();
  item->SetPosition({at.x + (at.x > 0 ? excess.x : -excess.x), at.y + (at.y > 0 ? excess.y : -excess.y)});
}

}  // namespace

void ScreenFixedUtil::Fixed(Object* needFixedItem) {
  MoveOut(needFixedItem, DesignCorner + Vec2(Ref(Camera::Main())->object->Position()));
}
void ScreenFixedUtil::Fixed(Object* needFixedItem, Vec2 offset) {
  MoveOut(needFixedItem, DesignCorner + offset);
}

Vec3 TouchUtil::GetCurrentPlatformClickPosition(const Camera* camera) {
  return Ref(camera)->ScreenToWorld(Pointer::Position());
}

void follow::LateUpdate() {
  Camera* camera = Camera::Main();
  if (!target || !UI) return;
  Canvas* canvas = UI_canvas ? UI_canvas.get() : Canvas::Of(*UI);
  if (!camera || !canvas) return;
  Vec2 at = canvas->Root()->kind == CanvasKind::Screen ? camera->WorldToScreen(target->Position())
                                                       : Vec2(target->Position());
  UI->SetAnchoredPosition(canvas->object->ToLocal(at) - offset);
}

bool UICanvasFixed::Fixed(Vec2 screen) {
  if (screen == Vec2{1024, 768}) return false;
  if (auto* canvas = object->Get<Canvas>())
    canvas->match = screen.x / screen.y < standard_width / standard_height ? 0 : 1;
  return true;
}
void UICanvasFixed::Start() { Fixed(Window::Size()); }

void CanvasByShape::Awake() { Ref(object->Get<Canvas>())->match = ByShape{pad, usual, wide}.Now(); }

// Marks an object that covers the scene until the user answers or closes it.
class CoversScene : public Component {};
DESCRIBE(CoversScene);

void ReopensForShape::Awake() { reopened = std::exchange(reopens, false); }

// True while something covers the scene or is about to open. A loading screen means that the child has just
// chosen something. A spotlight means that a tutorial is running.
bool ReopensForShape::IsCovered() const {
  const Object* selected = Pointer::Selected();
  return (selected && selected->Get<TextInput>()) || VideosRun() || FindFirst<TransitionScreen>() ||
         FindFirst<Spotlight>() || FindFirst<CoversScene>();
}

void ReopensForShape::Update() {
  RenewForLayout();
  // When the window's size has not changed for this number of seconds, the user has finished dragging the
  // window's edge. What a tap has opened is also there by then.
  constexpr double DragEnds = 0.4;
  const Vec2 next = Window::NextSize();
  if (std::exchange(wanted, next) != next || next == Window::Size() || Pointer::IsDown() ||
      Scenes::IsBusy() || IsCovered())
    changed = Time::RealNow();
  if (Time::RealNow() - changed < DragEnds) return;
  reopens = true;
  Scenes::Load(object->GetScene()->name);
}

float ShapeKey(Vec2 screen) {
  std::string text = fmt::format("{:.7g}", screen.x / screen.y).substr(0, 4);
  return std::strtof(text.c_str(), nullptr);
}
void CanvasFixedUtil::SetResolution(Object* canvas) { SetSize(canvas, UsualSizes); }
void CanvasFixed::Start() {
  SetSize(object, specs.empty() ? UsualSizes : specs);
  Destroy(this);
}

void CanvasGlobal::Awake() {
  World::Keep(object);
  if (auto* canvas = object->Get<Canvas>()) canvas->factor = ApplicationUtilSpell::GetScaleFactorIPad(false);
}

void CanvasBackUtils::Awake() {
  Object* button = object->Child(0);
  if (!button) return;
  bool isPad = ApplicationUtil::IsDeviceForPad();
  button->SetLocalScale(isPad ? 0.58f : 0.75f);
  button->SetAnchoredPosition(isPad ? Vec2{52, -52} : Vec2{66, -56});
}

void UIComponentFixed::ScanComponent() {
  if (mask == Canvas) object->GetOrAdd<sprout::Canvas>();
  if (mask == Text) object->GetOrAdd<sprout::Text>();
  if (mask == Button) object->GetOrAdd<sprout::Button>();
  if (mask == Image) object->GetOrAdd<sprout::Image>();
}

void UIComponentFixed::Start() { Destroy(this, 1); }

void Native2DLayerScaler::Start() {
  if (referenceCanvas) object->SetLocalScale(referenceCanvas->LocalScale() * 100);
}

DESCRIBE_NAMESPACE(ScreenFixedUtil, Function(Fixed, void(Object*), void(Object*, Vec2)));
DESCRIBE_NAMESPACE(TouchUtil, Function(GetCurrentPlatformClickPosition, Vec3(Camera*)));
DESCRIBE(follow, Field(target), Field(UI), Field(UI_canvas), Field(offset));
DESCRIBE(UICanvasFixed, Field(standard_width), Field(standard_height), Method(Fixed));
DESCRIBE(CanvasByShape, Order(-1000), Field(pad), Field(usual), Field(wide));
DESCRIBE(ReopensForShape);
DESCRIBE(DeviceSpecs, Field(resolution), Field(setToValue));
DESCRIBE(CanvasFixed, Field(specs));
DESCRIBE(CanvasGlobal);
DESCRIBE(CanvasBackUtils);
DESCRIBE_ENUM(UIComponentFixed::Mask, None, Canvas, Text, Button, Image);
DESCRIBE(UIComponentFixed, Field(mask), Method(ScanComponent));
DESCRIBE(Native2DLayerScaler, Field(referenceCanvas));

}  // namespace sprout
