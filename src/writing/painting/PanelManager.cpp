/*
 * Lets the child choose one tool at a time and passes its colour to the DrawerManager. The eraser
 * works as a further colour, a nearly transparent white. `isMoveEraser` decides whether Update
 * shows the eraser's picture under the finger, and `lastPen` keeps the colour to which ResetPanel
 * returns. Start must find the DrawerManager before a tool can be picked.
 */
#include "writing/painting/PanelManager.h"

#include "engine/core/World.h"
#include "engine/sound/AudioSource.h"
#include "engine/ui/Pointer.h"
#include "ui/ScreenFitting.h"
#include "writing/painting/CourseScript.h"

namespace sprout {

// PanelManager starts after CourseScript, which has then decided whether to teach the pens and the eraser. It
// is updated after the buttons.
DESCRIBE(PanelManager, Order(1), Field(dottedLine), Field(red), Field(orange), Field(yellow), Field(green),
         Field(sky_blue), Field(blue), Field(violet), Field(pink), Field(eraser), Field(eraserDottedLine),
         Field(butNext), Field(butFinish), Field(moveEraser), Field(isMoveEraser), Method(initButton),
         Method(ResetPanel));

namespace {
// The member pointer lets one constant table serve any PanelManager: initButton reads the object
// from the instance.
struct PenButton {
  const char* key;
  Ref<Object> PanelManager::* object;
  PenColour colour;
};
constexpr PenButton Pens[]{
    {"red", &PanelManager::red, {245, 69, 64, 255}},
    {"orange", &PanelManager::orange, {254, 140, 35, 255}},
    {"yellow", &PanelManager::yellow, {255, 252, 56, 255}},
    {"green", &PanelManager::green, {61, 236, 49, 255}},
    {"sky_blue", &PanelManager::sky_blue, {49, 199, 252, 255}},
    {"blue", &PanelManager::blue, {117, 97, 249, 255}},
    {"violet", &PanelManager::violet, {185, 112, 250, 255}},
    {"pink", &PanelManager::pink, {252, 97, 169, 255}},
};

void PlayPickSound() { PlayOneShot(Load<Clip>("Audios/Effects/pop")); }
}  // namespace

void PanelManager::Start() {
  ScreenFixedUtil::Fixed(object);
  butNext->SetActive(false);
  butFinish->SetActive(false);
  ShowEraser(false);
  dottedLine->SetPosition(orange->Position());
  drawerManager = DrawerManager::OfScene();
  Ref course = FindFirst<CourseScript>();
  // In this course no button exists until initButton is called from elsewhere. The first pen
  // picked after that enables the eraser.
  if (course && course->isFirstLevelCourse) sender = [course] { course->EnableEraser(); };
  else initButton();
}

// The old buttons must go first. LinkToSceneObject keeps a button whose key is taken, so a second
// call would otherwise add each handler twice. The new buttons are unlocked, even if SetLocked had
// locked the old ones.
void PanelManager::initButton() {
  buttonManager.RemoveAllNSButton();
  buttonManager.LinkToSceneObject("eraser", eraser, NSButton::Collider2DType::box);
  buttonManager.AddClickDownEvent("eraser", [this] { PickEraser(); });
  for (const PenButton& pen : Pens) {
    buttonManager.LinkToSceneObject(pen.key, this->*pen.object, NSButton::Collider2DType::box);
    buttonManager.AddClickDownEvent(pen.key, [this, pen] { PickPen(this->*pen.object, pen.colour); });
  }
}

void PanelManager::SetLocked(bool isLocked) {
  for (auto& [key, button] : buttonManager.buttons) button.Interactable = !isLocked;
}

void PanelManager::ShowEraser(bool isChosen) {
  isMoveEraser = isChosen;
  moveEraser->SetActive(isChosen);
  eraserDottedLine->SetActive(isChosen);
  dottedLine->SetActive(!isChosen);
}

void PanelManager::PickEraser() {
  PlayPickSound();
  ShowEraser(true);
  // `lastPen` stays unchanged, so that ResetPanel can return to it.
  drawerManager->SetColorForCurrentDrawable({1, 1, 1, 0.01f});
}

void PanelManager::PickPen(Object* pen, PenColour colour) {
  PlayPickSound();
  ShowEraser(false);
  dottedLine->SetPosition(pen->Position());
  lastPen = colour;
  drawerManager->SetColorForCurrentDrawable(colour.ToColor());
  // `sender` is emptied before the call, so it can't run again even if the call leads to another
  // pick.
  if (Action once = std::exchange(sender, {})) once();
}

void PanelManager::Update() {
  if (!isMoveEraser) return;
  // Only the picture disappears; the eraser stays chosen and shows up again at the next touch.
  if (Pointer::WentUp()) moveEraser->SetActive(false);
  if (!Pointer::IsDown()) return;
  // This class only ever hides these two buttons, so after erasing, other code has to show them
  // again.
  butNext->SetActive(false);
  butFinish->SetActive(false);
  moveEraser->SetActive(true);
  // The picture sits up and right of the finger: a touch at (1, 2) puts it at (1.3, 2.3).
  moveEraser->SetPosition(Vec3(Pointer::World() + Vec2{0.3f, 0.3f}, 1));
}

// Leaves butFinish as it is and, unlike PickPen, neither moves the dotted line nor runs `sender`.
void PanelManager::ResetPanel() {
  ShowEraser(false);
  butNext->SetActive(false);
  drawerManager->SetColorForCurrentDrawable(lastPen.ToColor());
}

}  // namespace sprout
