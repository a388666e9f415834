#pragma once
// The dialogs of the parents' pages, on the scene's canvas "CanvasBack".
#include "engine/core/Event.h"
#include "engine/core/Object.h"

namespace sprout::ParentsDialogs {

Object* Open(std::string_view path);
// For a dialog of any class: the action goes into the described field of that name.
void Open(std::string_view path, std::string_view field, const Action& action);
void OpenPrivacyCentre(std::string_view path);  // on a canvas of its own
void OpenInformationList(int type);  // 1: the personal data that is collected; else who it is shared with

}  // namespace sprout::ParentsDialogs
