#pragma once
// The rows of the parents' pages that show a setting (assets/Prefabs/Parents/). They store nothing: a tap
// calls the page, and the page shows what is in force afterwards.
#include <vector>

#include "engine/ui/Image.h"

namespace sprout {

class SettingSwitch : public Component {
 public:
  void Show(bool on);
  void SetBlocked(bool isBlocked);  // greyed out, and deaf to taps

 private:
  DESCRIBED;
  Ref<Image> track;
  bool isOn = false;
};

class SettingChoice : public Component {
 public:
  void Show(int value);  // one that no option has changes nothing
  void SetCaption(int value, std::string caption);

 private:
  DESCRIBED;
  Ref<Object> options;  // a child for each of the values
  std::vector<int> values;
  Asset<Picture> chosenPicture, otherPicture;
  Color chosenInk{0.196f, 0.196f, 0.196f, 1}, otherInk;
  int shown = -1;
};

// The five places of the time slider.
namespace PlayMinutes {
std::optional<int> AtPosition(float position);  // none between two places
std::optional<int> PositionOf(int minutes);
}  // namespace PlayMinutes

}  // namespace sprout
