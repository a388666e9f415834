#pragma once
// The rows that show settings on the parents' pages (assets/Prefabs/Parents/). They store nothing: a tap
// calls the page, which changes the setting and then shows its new value in the row.
#include <vector>

#include "engine/ui/Image.h"

namespace sprout {

class SettingSwitch : public Component {
 public:
  void Show(bool on);
  void SetBlocked(bool isBlocked);  // disables the switch and greys it out

 private:
  DESCRIBED;
  Ref<Image> track;
  bool isOn = false;
};

class SettingChoice : public Component {
 public:
  void Show(int value);  // marks the option with this value; ignores unknown values
  void SetCaption(int value, std::string caption);

 private:
  DESCRIBED;
  Ref<Object> options;  // the parent of the options, with one child for each value
  std::vector<int> values;
  Asset<Picture> chosenPicture, otherPicture;
  Color chosenInk{0.196f, 0.196f, 0.196f, 1}, otherInk;
  int shown = -1;
};

// Converts between minutes and the five positions of the play time slider.
namespace PlayMinutes {
std::optional<int> AtPosition(float position);  // the play time at a slider position; empty between two marks
std::optional<int> PositionOf(int minutes);
}  // namespace PlayMinutes

}  // namespace sprout
