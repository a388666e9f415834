/*
 * Keeps the canvases by number and passes the pen's colour, its width and the enabling on to the
 * current one. AddDraws has to fill the map before the other methods can reach a canvas. A
 * finished canvas calls ShowNextStep, which picks the button to show and what is said.
 */
#include "writing/painting/DrawerManager.h"

#include "engine/core/World.h"
#include "engine/draw/SpriteView.h"
#include "writing/painting/CourseScript.h"
#include "writing/painting/MainActivity.h"
#include "writing/painting/PanelManager.h"

namespace sprout {

DESCRIBE(DrawerManager, Field(folder), Field(current_id), Field(step), Method(Count),
         Method(GetIncreasedStep), Method(AddDraws), Method(ChangeDrawable), Method(EnableCurrentDrawable),
         Method(DisEnableCurrentDrawable), Method(SetColorForCurrentDrawable),
         Method(SetPen_WidthForCurrentDrawable), Method(ShowNextStep, void(), void(Object*, bool)),
         Method(ShowPreStep), Method(HideButton), Method(ResetPanel), Method(setSortingOrder));

DrawerManager* DrawerManager::OfScene() {
  Object* manage = FindObject("manage");
  return manage ? manage->Get<DrawerManager>() : nullptr;
}

void DrawerManager::AddDraws(const std::string& key, Object* draw_obj) {
  // A key that is already there keeps its canvas. Only the first canvas becomes current.
  draws.try_emplace(key, draw_obj->Get<Drawable>());
  current_id = 1;
  if (Count() != 1) return;
  current = draws[key];
  current->Pen_Colour = Pen_Colour;
}

// The old canvas is disabled first, which ends its open stroke. An unknown key makes `at` throw.
void DrawerManager::ChangeDrawable(const std::string& key) {
  DisEnableCurrentDrawable();
  current = draws.at(key);
  current_id = std::stoi(key);
  // The colour is stored in each canvas, so the shared one is copied on every change.
  current->Pen_Colour = Pen_Colour;
  EnableCurrentDrawable();
}

void DrawerManager::EnableCurrentDrawable() {
  if (current) current->SetEnabled(true);
}
void DrawerManager::DisEnableCurrentDrawable() {
  if (current) current->SetEnabled(false);
}

void DrawerManager::SetColorForCurrentDrawable(Color color) {
  Pen_Colour = PenColour::From(color);
  if (current) current->Pen_Colour = Pen_Colour;
}
void DrawerManager::SetPen_WidthForCurrentDrawable(int width) { current->Pen_Width = width; }

void DrawerManager::ShowNextStep() {
  step = current_id;
  Ref course = FindFirst<CourseScript>();
  Ref lesson = FindFirst<MainActivity>();
  // Cancels the tutorial's invitation to paint, because a quick child may finish the step before the
  // invitation appears.
  course->HandOver();
  // With 3 canvases, 1 and 2 show the "next" button and 3 shows "finish".
  if (current_id >= Count()) {
    course->TalkFinishStep();
    return lesson->finish->SetActive(true);
  }
  lesson->next->SetActive(true);
  if (current_id == 1) course->TalkNextStep();
}

// Takes the same path as a finished stroke: ExecuteAsync tests the canvas, and its NextStep calls
// ShowNextStep.
void DrawerManager::ShowPreStep() { current->ExecuteAsync(); }

void DrawerManager::HideButton() {
  Ref lesson = FindFirst<MainActivity>();
  lesson->next->SetActive(false);
  lesson->finish->SetActive(false);
}

void DrawerManager::ResetPanel() {
  if (auto* panel = FindFirst<PanelManager>()) panel->ResetPanel();
}

void DrawerManager::setSortingOrder(Object* obj, int sortingOrder) {
  if (auto* sprite = obj->Get<SpriteView>()) sprite->order = sortingOrder;
}

}  // namespace sprout
