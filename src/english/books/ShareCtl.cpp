/*
 * Runs the panel that follows a recorded or replayed book. A button either acts at once or first
 * goes through AskToOverwrite, which saves the takes; Finish then drops them, and GoOn carries out
 * the chosen Next. Sharing is a separate chain: request the upload forms, make the poster, upload
 * the pages in order, and show the share image. `saving` and `sharing` hold the two running tasks:
 * while saving runs, the other actions are refused, and starting to save or to record again stops
 * sharing.
 */
#include "english/books/ShareCtl.h"

#include "accounts/Membership.h"
#include "books/BookContent.h"
#include "books/BookNavigation.h"
#include "engine/core/Workers.h"
#include "engine/device/HostDevice.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "english/books/FollowUpMain.h"
#include "platform/AppConst.h"
#include "resources/FileUtil.h"
#include "resources/loading/BundleRegistry.h"
#include "sharing/SharedPicture.h"
#include "ui/GameManager.h"

namespace sprout {

static GameManager& Ui() { return GameManager::Instance(); }

ShareCtl* ShareCtl::Open(Object* screen, EnglishImageHC* composer, int totalPage) {
  auto* panel = Create("EnglishPrefabs/EnglishBookList/shareCanvas", screen)->Get<ShareCtl>();
  panel->ihc = composer;
  panel->totalPage = totalPage;
  panel->level = BookSceneHelper.LevelId;
  panel->hbIcon->SetPicture(TryLoad<Picture>(fmt::format("Sprites/bookicon/{}", panel->level)));
  return panel;
}

// Exactly one back button is offered: the panel's own `goback` while unsaved, the general one once
// saved.
void ShareCtl::ShowState(bool isSaved) {
  isSave = isSaved;
  isSaveImg->SetPicture(isSaved ? hasSave : noSave);
  saveText->text = isSaved ? "已保存" : "保存";
  goback->SetActive(!isSaved);
  if (isSaved) Ui().ShowBtnBack(true);
  else Ui().HideBtnBack();
}

// ---- Saving the recorded book ----

bool ShareCtl::SaveTakes() {
  const auto saved = Files().SaveTakes(totalPage);
  if (saved) return true;
  LogWarning("{}", saved.error().detail);
  // An empty result means that the error wasn't a full disk, and the error's own message is shown
  // instead.
  const std::string full = FileUtil::CheckDiskFullException(saved.error());
  Ui().ShowMsg("保存失败：" + (full.empty() ? saved.error().message : full));
  return false;
}

// `yes` is followed after a successful save, `no` if the child declines; an empty `no` just leaves
// the panel open. If saving fails, neither is followed, and the takes are still there for another
// try.
void ShareCtl::AskToOverwrite(Next yes, std::optional<Next> no) {
  if (saving.IsRunning()) return;
  sharing.Stop();
  // The box may still be open when the panel is gone, so both callbacks check their Ref first.
  const auto overwrite = [self = Ref(this), yes] {
    if (!self || !self->SaveTakes()) return;
    self->upLoadCount = 0;  // uploads start again with the first page, because the old recording was replaced
    Ui().ShowLoading("正在保存音频...");
    self->saving = self->StartTask(self->Finish(yes));
  };
  Ui().ShowConfirmBox("是否覆盖", overwrite, [self = Ref(this), no] {
    if (self && no) self->GoOn(*no);
  });
}

Task ShareCtl::Finish(Next next) {
  co_await Seconds{0.5};
  ShowState(true);
  // The takes must be gone before a new recording starts. Otherwise FollowUpMain would find all
  // pages recorded and skip them, or show this panel again right away.
  Files().DropTakes();
  Ui().HideLoading();
  GoOn(next);
}

void ShareCtl::GoOn(Next next) {
  switch (next) {
    case Next::Leave:
      return BookSceneHelper.Complete();
    case Next::Stay:
      return;
    case Next::Listen:
      Ui().ShowBtnBack(true);
      return (void)Scenes::Load("EnglishMyWordScene");
    case Next::ReadAgainHere:
      // Needs `fmCtl`, which againReadBtnClick checks before it chooses this case. ShowWork has
      // already set the page index to 0, so recording begins with the first page.
      fmCtl->BeginPage();
      return object->SetActive(false);
    case Next::ReadAgain:
      return (void)Scenes::Load("EnglishToReadScene");
  }
}

void ShareCtl::GobackClcik() {
  if (isSave) GoOn(Next::Leave);
  else AskToOverwrite(Next::Leave, Next::Leave);
}

void ShareCtl::SaveBtnBtnClick() {
  if (!isSave) AskToOverwrite(Next::Stay, std::nullopt);
}

void ShareCtl::playBtnClick() {
  if (isSave) GoOn(Next::Listen);
  else AskToOverwrite(Next::Listen, Next::Listen);
}

void ShareCtl::againReadBtnClick() {
  if (saving.IsRunning()) return;
  sharing.Stop();
  goback->SetActive(false);
  Ui().ShowBtnBack(true);
  // Nothing is saved on this way: Finish discards the takes, and the recording starts anew.
  saving = StartTask(Finish(fmCtl ? Next::ReadAgainHere : Next::ReadAgain));
}

// ---- Sharing the recorded book ----

void ShareCtl::shareBtnClick() {
  if (saving.IsRunning()) return;
  if (HostDevice::Get().Network() == Reachability::None)
    return Ui().ShowNetworkAlert(std::string(EnglishAppConst::NoNetworkAlertMsg));
  sharing.Stop();
  sharing = StartTask(UploadAndShare());
}

Task ShareCtl::UploadAndShare() {
  Ui().ShowLoading("正在上传音频...");
  Awaited<ApiModelInfo<EnglishUploadAudioTokenInfo>> asked;
  EnglishBookDal::GetToken(level, EnglishMembership.UserId(), totalPage, asked);
  const auto forms = co_await asked;
  if (!forms) {
    Ui().HideLoading();
    co_return Ui().ShowMsg(forms.ErrMsg);
  }
  co_await MakePoster(forms.Data.buffer);
  const auto& tokens = forms.Data.tokens;
  // The counter is a member, so it outlives a failed attempt. If page 3 of 8 fails, it stays at 3,
  // and the next tap fetches new forms and goes on there. The size test comes first because the
  // server may send fewer forms than there are pages; that counts as a failed upload.
  for (; upLoadCount < totalPage; ++upLoadCount) {
    if (upLoadCount < std::ssize(tokens) && co_await UploadRecord(tokens[upLoadCount])) continue;
    Ui().HideLoading();
    co_return Ui().ShowNetworkAlert("网络不好，\r\n 上传失败，请联系家长", {}, {}, "Common/network2");
  }
  // Back to zero after a complete upload, so that sharing again sends all pages.
  upLoadCount = 0;
  Ui().HideLoading();
  object->GetOrAdd<EnglishBookShare>()->ShowShareImageUI(object, Files().Poster());
}

Awaited<bool> ShareCtl::UploadRecord(const std::map<std::string, std::string>& form) const {
  Awaited<bool> uploaded;
  // The callback keeps its own copy of `uploaded`, since this function returns before the upload
  // is done. The result reaches the caller because copies share it.
  EnglishBookDal::UploadAudio(Files().Saved(upLoadCount), form,
                              [uploaded](bool isOk, std::string) { uploaded(isOk); });
  return uploaded;
}

// Makes the poster to share, with a QR code. The server sends this code as a picture in Base64. The share
// panel waits until the poster's file is written.
Task ShareCtl::MakePoster(std::string buffer) {
  Awaited<std::shared_ptr<Picture>> decoded;
  Work([buffer] { return Picture::Decode(EnglishBookDal::UnBase64String(buffer)).ValueOr(nullptr); },
       decoded);
  const std::shared_ptr<Picture> code = co_await decoded;
  const auto background = ResourcesUtil::Load<Picture>(
      BookContent::Path(fmt::format("Prefabs/sharehb000{}.png", level)));  // not an asset
  // If the code, the background or the composer is missing, no new poster is made, but the upload
  // still goes on.
  if (code && background && ihc) ihc->SyntheticShareImage(code, background);
}

void ShareCtl::OutputRt(const Picture& png) {
  // A static method has no panel to ask, so the path comes from the open book's LevelId, the same
  // value that Open copies into `level`.
  SharedPicture::Begin(Recordings(BookSceneHelper.LevelId).Poster())->Write(png);
}

DESCRIBE(EnglishBookShare, Base(Share));
DESCRIBE(ShareCtl, Field(isSaveBtn), Field(goback), Field(isSaveImg), Field(saveText), Field(hbIcon),
         Field(hasSave), Field(noSave), Field(isSave), Field(upLoadCount), Method(GobackClcik),
         Method(SaveBtnBtnClick), Method(playBtnClick), Method(againReadBtnClick), Method(shareBtnClick));

}  // namespace sprout
