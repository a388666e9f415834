/*
 * Draws the state of a switch or of a group of options, and converts slider positions to minutes
 * and back. The drawing methods only change how a row looks and remember the value shown; the
 * conversions return nothing for input that has no exact counterpart.
 */
#include "settings/rows/SettingRows.h"

#include "engine/text/Text.h"
#include "engine/ui/Button.h"

namespace sprout {

void SettingSwitch::Show(bool on) {
  isOn = on;
  track->SetPicture(Load<Picture>(on ? "Sprites/Ui/switch_on" : "Sprites/Ui/switch_off"));
}

void SettingSwitch::SetBlocked(bool isBlocked) {
  object->Get<Button>()->SetInteractable(!isBlocked);
  track->color = isBlocked ? Color{0.5471f, 0.2606f, 0.2606f, 0.298f} : Color{1, 1, 1, 1};
  object->groupAlpha = isBlocked ? 0.6f : 1.f;
}

void SettingChoice::Show(int value) {
  // Checked before anything is changed, so that an unknown value can't leave the row with no
  // option marked.
  if (!std::ranges::count(values, value)) return;
  shown = value;
  for (int i = 0; i < std::ssize(values); ++i) {
    Object* option = options->Child(i);
    option->Get<Image>()->SetPicture(values[i] == value ? chosenPicture : otherPicture);
    auto* caption = option->GetBelow<Text>(true);
    caption->color = values[i] == value ? chosenInk : otherInk;
    caption->bold = values[i] == value;
  }
}

void SettingChoice::SetCaption(int value, std::string caption) {
  // Options are found by position, so values must have the same order as the children.
  const int index = int(std::ranges::find(values, value) - values.begin());
  if (Object* option = options->Child(index)) option->GetBelow<Text>(true)->text = std::move(caption);
}

namespace PlayMinutes {

constexpr int Step = 30, LastPosition = 4;

// Position 3 gives 90 minutes; 2.5, -1 and 5 give nothing. NaN fails the first comparison and
// gives nothing too.
std::optional<int> AtPosition(float position) {
  if (position != std::floor(position) || position < 0 || position > LastPosition) return {};
  return int(position) * Step;
}

// The reverse of AtPosition: 90 minutes give 3, while 45 and 150 give nothing.
std::optional<int> PositionOf(int minutes) {
  if (minutes % Step != 0 || minutes < 0 || minutes > LastPosition * Step) return {};
  return minutes / Step;
}

}  // namespace PlayMinutes

DESCRIBE(SettingSwitch, Field(track), Field(isOn));
DESCRIBE(SettingChoice, Field(options), Field(values), Field(chosenPicture), Field(otherPicture),
         Field(chosenInk), Field(otherInk), Field(shown));

}  // namespace sprout
