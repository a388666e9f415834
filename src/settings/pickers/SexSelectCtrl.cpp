/*
 * Keeps a provisional choice in tempSex, which the marks follow, and hands it over only on
 * confirmation. A caller can set tempSex beforehand, since Start shows the marks from it.
 */
#include "settings/pickers/SexSelectCtrl.h"

#include "engine/core/World.h"
#include "ui/AudioHelper.h"

namespace sprout {

void SexSelectCtrl::OnSelectBtn(std::string sex) {
  // Other words are ignored, so an earlier choice stays as it is.
  if (sex != "male" && sex != "female") return;
  const bool isBoy = sex == "male";
  tempSex = isBoy ? "男" : "女";
  ShowMarks();
  if (speaks && audio) AudioHelper::PlayAudio(audio, isBoy ? "main/boy_cn" : "main/girl_cn", false);
}

void SexSelectCtrl::ShowMarks() {
  boyImage->SetActive(tempSex == "男");
  girlImage->SetActive(tempSex == "女");
}

// Closes the dialog even if nothing was chosen. OnClose isn't called here, only in OnCloseBtn.
void SexSelectCtrl::OnConfirmBtn() {
  if (!tempSex.empty() && OnConfirm) OnConfirm(tempSex);
  Destroy(object);
}

void SexSelectCtrl::OnCloseBtn() {
  if (OnClose) OnClose();
  Destroy(object);
}

DESCRIBE(SexSelectCtrl, Field(boyImage), Field(girlImage), Field(speaks), Method(OnSelectBtn),
         Method(OnConfirmBtn), Method(OnCloseBtn), Method(OnSexSelectBtn), Method(OnBabySexConform));

}  // namespace sprout
