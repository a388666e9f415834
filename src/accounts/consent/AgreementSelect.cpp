/*
 * Keeps the state of the consent box and makes the login buttons depend on it. Ticking the box
 * starts the work that has to wait for consent; a login attempt without the tick only triggers the
 * hint and the shaking text.
 */
#include "accounts/consent/AgreementSelect.h"

#include "accounts/AccountClient.h"
#include "accounts/consent/AgreementPages.h"
#include "engine/core/Bus.h"
#include "engine/core/Resource.h"
#include "engine/device/HostDevice.h"
#include "engine/draw/Canvas.h"
#include "engine/ui/Image.h"
#include "ui/animation/Shake.h"

namespace sprout {

void AgreementSelect::Start() {
  selectOn = Load<Picture>("Sprites/Mobile/select");
  selectOff = Load<Picture>("Sprites/Mobile/unselect");
}

void AgreementSelect::SetSelect(bool setSelect) {
  // Goes out on every change, also when the tick is removed, and before isSelect has its new
  // value.
  Bus::Send("ConsentToPrivacy");
  isSelect = setSelect;
  protocolBtn->SetPicture(isSelect ? selectOn : selectOff);
  if (!isSelect) return;
  // Reached only when the box is ticked, so neither the startup report nor the message to Android
  // is sent before consent.
  UserDal().AppStartup();
  HostDevice::TellAndroid("ApplicationAuthority");
}

bool AgreementSelect::CheckIsSecect() {
  if (isSelect) return true;
  if (selectHint) {
    selectHint->SetActive(true);
    After(
        2.2,
        [hint = selectHint] {
          // The hint may have been destroyed during the 2.2 seconds.
          if (hint) hint->SetActive(false);
        },
        this);
  }
  if (auto* shake = textAgreement->Get<ObjectShakeAgreement>()) shake->isEnable = true;
  return false;
}

void AgreementSelect::ClickHyperlinks(int index) {
  const Agreement page = LoginAgreement(index);
  // Adds the page to the canvas, not to this object's parent, which may be a column and would then treat the
  // page as one of its rows.
  const Canvas* canvas = Canvas::Of(*object);
  OpenAgreement(canvas ? canvas->object : object->Parent(), page.url, page.title);
}

DESCRIBE(AgreementSelect, Field(protocolBtn), Field(textAgreement), Field(selectHint), Method(CheckIsSecect),
         Method(SetSelect), Method(ClickSelect), Method(ClickHyperlinks), Method(ClickLink));

}  // namespace sprout
