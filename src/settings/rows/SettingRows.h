#pragma once
// The rows that show settings on the parents' page; their templates are in assets/Prefabs/Parents/. A row
// stores nothing. When it is tapped, the page changes the setting and then makes the row show the new value.
#include <vector>

#include "engine/ui/Image.h"

namespace sprout {

class SettingSwitch : public Component {
 public:
  void Show(bool on);
  void SetBlocked(bool isBlocked);  // greys the switch out and makes it ignore taps, or undoes this

 private:
  DESCRIBED;
  Ref<Image> track;
  bool isOn = false;
};

class SettingChoice : public Component {
 public:
  void Show(int value);  // marks the option with the given value; an unknown value changes nothing
  void SetCaption(int value, std::string caption);

 private:
  DESCRIBED;
  Ref<Object> options;  // the parent object of the options, with one child for each value
  std::vector<int> values;
  Asset<Picture> chosenPicture, otherPicture;
  Color chosenInk{0.196f, 0.196f, 0.196f, 1}, otherInk;
  int shown = -1;
};

// Converts between the play time in minutes and the five positions of the slider with which parents choose
// it.
namespace PlayMinutes {
// Returns the play time for a position of the slider, or nothing for a position between two marks.
std::optional<int> AtPosition(float position);
std::optional<int> PositionOf(int minutes);
}  // namespace PlayMinutes

}  // namespace sprout
