#pragma once
// Functions that open the dialogs of the parents' page. The dialogs appear on the scene's canvas
// "CanvasBack".
#include "engine/core/Event.h"
#include "engine/core/Object.h"

namespace sprout::ParentsDialogs {

Object* Open(std::string_view path);
// Opens the dialog with the template `path`, and stores `action` in the dialog's field with the name `field`.
void Open(std::string_view path, std::string_view field, const Action& action);
void OpenPrivacyCentre(std::string_view path);  // opens the list of agreements, on a canvas of its own
// Opens a page in which parents read what personal data is collected (type 1), or which other companies
// receive data (any other type).
void OpenInformationList(int type);

}  // namespace sprout::ParentsDialogs
