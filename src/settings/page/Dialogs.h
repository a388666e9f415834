#pragma once
// Opens the dialogs of the parents' pages, on the scene's canvas "CanvasBack".
#include "engine/core/Event.h"
#include "engine/core/Object.h"

namespace sprout::ParentsDialogs {

Object* Open(std::string_view path);
// Opens a dialog of any class and stores `action` in its field with the given name.
void Open(std::string_view path, std::string_view field, const Action& action);
void OpenPrivacyCentre(std::string_view path);  // opens the list of agreements on a canvas of its own
// Opens the list of personal data that is collected (type 1), or of third parties that receive data (any
// other type).
void OpenInformationList(int type);

}  // namespace sprout::ParentsDialogs
