#pragma once
// Manages the canvases of a word card: which one is active, the pen's colour, and the button that leads on
// when a canvas is done. The component belongs on the object "manage".
#include <map>

#include "writing/painting/Drawable.h"

namespace sprout {

class DrawerManager : public Component {
 public:
  static DrawerManager* OfScene();

  std::string folder;  // the card's folder, both for its pixel files and in the painting cache
  Ref<Drawable> current;
  int current_id = 0;
  int step = 0;  // number of the last canvas that was completed
  PenColour Pen_Colour;

  int Count() const { return int(draws.size()); }
  int GetIncreasedStep() const { return step; }
  void AddDraws(const std::string& key, Object* draw_obj);  // `key` is the number of the canvas's step
  void ChangeDrawable(const std::string& key);
  void EnableCurrentDrawable();
  void DisEnableCurrentDrawable();
  void SetColorForCurrentDrawable(Color color);
  void SetPen_WidthForCurrentDrawable(int width);
  void ShowNextStep();
  void ShowNextStep(Object* obj, bool value) { obj->SetActive(value); }
  void ShowPreStep();  // shows the next button again if the canvas was completed earlier
  void HideButton();
  void ResetPanel();
  void setSortingOrder(Object* obj, int sortingOrder);

 private:
  std::map<std::string, Ref<Drawable>> draws;
};

}  // namespace sprout
