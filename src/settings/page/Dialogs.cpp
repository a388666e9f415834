/*
 * Creates the dialogs by template path, with most of them placed under the canvas that Layer()
 * looks up at the moment of the call. A caller's action is put into a dialog by field name, so
 * this code needs no knowledge of the dialog's type.
 */
#include "settings/page/Dialogs.h"

#include "accounts/consent/AgreementPages.h"
#include "engine/core/World.h"
#include "engine/scene/Template.h"
#include "platform/AppConst.h"
#include "platform/ApplicationUtil.h"

namespace sprout::ParentsDialogs {

static Object* Layer() { return FindObject("CanvasBack"); }

Object* Open(std::string_view path) { return Create(path, Layer()); }

void Open(std::string_view path, std::string_view field, const Action& action) {
  Object* dialog = Open(path);
  if (!dialog) return;
  // Parts whose type has no such field are skipped; if none has it, the dialog still opens,
  // without the action.
  for (auto* part : dialog->GetAllBelow<Component>(true))
    if (const Type* type = Type::Of(*part); type && type->FindField(field))
      SetField(*part, field, Conversion<Action>::To(action));
}

void OpenPrivacyCentre(std::string_view path) {
  // On a tablet, "Prefabs/Setting/protocolCenter" becomes "Prefabs/Setting/protocolCenterPad".
  Create(fmt::format("{}{}", path, ApplicationUtil::IsDeviceForPad() ? "Pad" : ""));
}

void OpenInformationList(int type) {
  if (type == 1) OpenAgreement(Layer(), AppConst::ChinesXinxiUrl, "已收集个人信息清单");
  else OpenAgreement(Layer(), AppConst::ChinesSdkiUrl, "SDK 共享清单");
}

}  // namespace sprout::ParentsDialogs
