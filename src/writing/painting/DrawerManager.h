#pragma once
// Manages the canvases of a picture that the child colours: which one is active, the pen's colour, and the
// button that appears when a canvas is complete. The component belongs on the object "manage".
#include <map>

#include "writing/painting/Drawable.h"

namespace sprout {

class DrawerManager : public Component {
 public:
  static DrawerManager* OfScene();

  // The name of the word card's folder. Both the files that list the pixels to colour and the child's saved
  // paintings lie in folders of this name.
  std::string folder;
  Ref<Drawable> current;
  int current_id = 0;
  int step = 0;  // number of the last canvas that was completed, from 1
  PenColour Pen_Colour;

  int Count() const { return int(draws.size()); }
  int GetIncreasedStep() const { return step; }
  // Adds a canvas. `key` is its number as text, from "1".
  void AddDraws(const std::string& key, Object* draw_obj);
  void ChangeDrawable(const std::string& key);
  void EnableCurrentDrawable();
  void DisEnableCurrentDrawable();
  void SetColorForCurrentDrawable(Color color);
  void SetPen_WidthForCurrentDrawable(int width);
  void ShowNextStep();
  void ShowNextStep(Object* obj, bool value) { obj->SetActive(value); }
  void ShowPreStep();  // shows the "next" button again if the current canvas was completed earlier
  void HideButton();
  void ResetPanel();
  void setSortingOrder(Object* obj, int sortingOrder);

 private:
  std::map<std::string, Ref<Drawable>> draws;
};

}  // namespace sprout
