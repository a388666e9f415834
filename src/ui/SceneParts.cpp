/*
 * Holds the press handling of CustomInputField and the descriptions of the small components, along
 * with that of IsPointInPolygon.
 */
#include "ui/SceneParts.h"

#include "platform/MathTool.h"

namespace sprout {

void CustomInputField::OnPointerDown(const PointerEvent& event) {
  // Clearing the selection first makes Focus select the field anew even if it was already
  // selected.
  Pointer::Select(nullptr);
  if (Reacts()) Focus();
  TextInput::OnPointerDown(event);
}

DESCRIBE(ResumableTaskAdaptor, Field(listener), Method(SendUpdate));
DESCRIBE(CustomInputField, Base(TextInput));
DESCRIBE(FontReplace, Field(font), Field(ori), Method(SetFont), Method(SetOriginal));
DESCRIBE(ForParents);
DESCRIBE_NAMESPACE(MathTool, Function(IsPointInPolygon, bool(Vec2, std::vector<Vec2>)));

}  // namespace sprout
