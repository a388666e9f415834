#pragma once
// Keeps the canvases of a word card, the present one and the pen's colour, and shows the button that leads on
// when a canvas is done. It stands on the object "manage".
#include <map>

#include "writing/painting/Drawable.h"

namespace sprout {

class DrawerManager : public Component {
 public:
  static DrawerManager* OfScene();

  std::string folder;  // of the card's pixel files, and in the painting cache
  Ref<Drawable> current;
  int current_id = 0;
  int step = 0;  // of the canvas that was last found done
  PenColour Pen_Colour;

  int Count() const { return int(draws.size()); }
  int GetIncreasedStep() const { return step; }
  void AddDraws(const std::string& key, Object* draw_obj);  // the key is the step's number
  void ChangeDrawable(const std::string& key);
  void EnableCurrentDrawable();
  void DisEnableCurrentDrawable();
  void SetColorForCurrentDrawable(Color color);
  void SetPen_WidthForCurrentDrawable(int width);
  void ShowNextStep();
  void ShowNextStep(Object* obj, bool value) { obj->SetActive(value); }
  void ShowPreStep();  // a canvas that was done before shows its button again
  void HideButton();
  void ResetPanel();
  void setSortingOrder(Object* obj, int sortingOrder);

 private:
  std::map<std::string, Ref<Drawable>> draws;
};

}  // namespace sprout
