// Plays an English book that the child has recorded. Each page is read out by the child's own voice.
#include "books/BookContent.h"
#include "books/BookNavigation.h"
#include "engine/core/Bus.h"
#include "engine/core/World.h"
#include "english/books/FollowUpMain.h"
#include "english/books/ShareCtl.h"

namespace sprout {

// Plays the saved recordings page by page and opens the share panel after the last one. `playing`
// holds the one running playback and is stopped before a new one starts or the child turns a page.
// Automatic turns come from playerRecord itself, while turns by button or by a reported page index
// go through GoByHand, which also ends automatic mode. The two kinds of turn send different
// messages on the bus.
class MyWord : public Component {
 public:
  void Start() override {
    level = BookSceneHelper.LevelId;
    chooseClipClick();
    ShowPlaying(false);
    totalPage = BookContent::ShowStrip("wordContent", Viewport);
    if (totalPage == 0) return BookSceneHelper.LeaveDamaged();
    reported = Bus::Listen("currentPageIndex", [this](std::string text) { currentPageIndex(text); });
    // This message can ask for a start while one is already running; firstPlayAudio stops the old
    // task first, so two voices don't overlap.
    asked = Bus::Listen("myWordfirstStartPlay", [this](std::string) { firstPlayAudio(); });
    firstPlayAudio();
    refreshNextPreBtn();
    Bus::Send("pageViewStartInit", 1);
  }

  void OnDestroy() override {
    reported.Cancel();
    asked.Cancel();
  }

  // Automatic mode isn't switched back on here, so after a pause only the current page is played
  // until chooseClipClick turns it on.
  void playBtnClick() {
    playing.Stop();
    playing = StartTask(playerRecord());
  }

  void pauseBtnClick() {
    ShowPlaying(false);
    yinpinPlayer->Stop();
    autoClipClick();
  }

  // Each of these two sets the mode opposite to the object that is visible: `autoClip` is shown
  // while the mode is on, and this call turns it off.
  void autoClipClick() { refreshIsAutoClip(false); }
  void chooseClipClick() { refreshIsAutoClip(true); }
  void nextBtnClick() { TurnByHand(1); }
  void preBtnClick() { TurnByHand(-1); }

 private:
  DESCRIBED;
  void refreshIsAutoClip(bool on) {
    isAutoClip = on;
    Preferences::Set("myWordIsAutoClip", int(on));
    autoClip->SetActive(on);
    chooseClip->SetActive(!on);
  }

  void ShowPlaying(bool on) {
    pauseBtn->SetActive(on);
    playBtn->SetActive(!on);
  }

  // A book with one page shows neither button, since 0 > 0 and 1 != 1 are both false.
  void refreshNextPreBtn() {
    preBtn->SetActive(currentIndex > 0);
    nextBtn->SetActive(currentIndex + 1 != totalPage);
  }

  void GoTo(int page) {
    // With 10 pages, -1 becomes 0 and 10 becomes 9. The inner max keeps the upper bound from
    // falling below the lower one, which std::clamp doesn't allow.
    currentIndex = std::clamp(page, 0, std::max(totalPage - 1, 0));
    refreshNextPreBtn();
  }

  void GoByHand(int page) {
    // The task is stopped before the index changes; otherwise it could go on and turn a page from
    // the new position.
    playing.Stop();
    GoTo(page);
    pauseBtnClick();
  }

  void TurnByHand(int step) {
    GoByHand(currentIndex + step);
    Bus::Send("wordCurrentPageChange", currentIndex);
  }

  void autoClipClickWithManual() {
    GoTo(currentIndex + 1);
    Bus::Send("autoWordCurrentPageChange", currentIndex);
  }

  // The index comes from the bus, so no page change is sent back. Text that isn't a number gives
  // 0, the first page.
  void currentPageIndex(const std::string& text) { GoByHand(std::atoi(text.c_str())); }

  void firstPlayAudio() {
    playing.Stop();
    playing = StartTask(autoPlayLocalAudio());
  }

  Task autoPlayLocalAudio() {
    co_await Seconds{1};
    co_await playerRecord();
  }

  // Plays the recording of the current page. In automatic mode, the next pages follow. Stops when the child
  // turns a page.
  Task playerRecord() {
    ShowPlaying(true);
    co_await PlayRecording(yinpinPlayer, Recordings(level).Saved(currentIndex));
    ShowPlaying(false);
    LogInfo("currentIndex->{}totalPage->{}", currentIndex, totalPage);
    if (currentIndex + 1 == totalPage) co_return OpenSharePanel();
    if (isAutoClip) co_await Seconds{1};
    // Tested again after the wait, because the child may have left automatic mode during that
    // second.
    if (!isAutoClip) co_return;
    autoClipClickWithManual();
    co_await Seconds{1};
    // Each page awaits the next one, so the whole run belongs to `playing`. The index grows by one
    // each time, and with 3 pages the run ends at index 2, where 2 + 1 == 3 opens the panel.
    if (isAutoClip) co_await playerRecord();
  }

  void OpenSharePanel() {
    if (sCtl) Destroy(sCtl->object);
    sCtl = ShareCtl::Open(object, ihctl, totalPage);
    // These recordings are already saved, so there is nothing to save and ShowState(true) lets the
    // buttons act without the question about overwriting. `fmCtl` stays unset, which makes
    // recording again load its scene.
    sCtl->isSaveBtn->SetActive(false);
    sCtl->ShowState(true);
  }

  Ref<Object> nextBtn, preBtn, autoClip, chooseClip, playBtn, pauseBtn, Viewport;
  Ref<AudioSource> yinpinPlayer;
  Ref<EnglishImageHC> ihctl;
  Ref<ShareCtl> sCtl;
  int level = 0, currentIndex = 0, totalPage = 0;
  bool isAutoClip = true;  // true in automatic mode, in which the pages turn by themselves
  TaskHandle playing;
  Subscription reported, asked;
};

DESCRIBE(MyWord, Field(nextBtn), Field(preBtn), Field(autoClip), Field(chooseClip), Field(playBtn),
         Field(pauseBtn), Field(Viewport), Field(yinpinPlayer), Field(ihctl), Field(currentIndex),
         Method(playBtnClick), Method(pauseBtnClick), Method(autoClipClick), Method(chooseClipClick),
         Method(nextBtnClick), Method(preBtnClick));

}  // namespace sprout
