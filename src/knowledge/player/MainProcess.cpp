/*
 * Handles the buttons of the course scene and moves between its menus, stages and report. `level`
 * records where the child is, and BackClick chooses the way back from it. Menus open as tasks
 * through Go, which keeps one such task at a time, while `leaving` tracks the closing of a stage
 * beside it. Start has to store the default pictures and connect the callbacks before it opens the
 * first menu. `server` stays empty until the settings arrive, so the methods that need its
 * addresses check it first.
 */
#include "knowledge/player/MainProcess.h"

#include "accounts/Membership.h"
#include "engine/device/HostDevice.h"
#include "engine/scene/Scenes.h"
#include "fish_tank/FishTankController.h"
#include "knowledge/api/RequestBase.h"
#include "knowledge/api/StageOutbox.h"
#include "knowledge/player/CourseRules.h"
#include "navigation/PhoneBinding.h"
#include "navigation/SubAppEntry.h"
#include "navigation/loading/PackageSceneHelper.h"
#include "platform/ApplicationUtil.h"
#include "platform/PreferenceKeys.h"
#include "progress/play_time/PlayTimeLimit.h"
#include "resources/kit/CGObject.h"
#include "resources/kit/EngineBackGroundDownloadAgent.h"
#include "ui/GameManager.h"
#include "ui/Say.h"
#include "video/overlays/GuideVideos.h"

namespace sprout {
namespace PicbookV2 {

// Does nothing if the scene has no fish tank.
static void BookCoins() {
  if (auto* tank = FindFirst<FishTankController>()) tank->UpdateGld();
}

void MainProcess::PlayAudio(int sound) const { PlayOneShot(other_clip.at(sound)); }

void MainProcess::PlayMusic() const {
  if (ApplicationUtil::EnablePlayBgAudio()) BGAudio->Play();
}

void MainProcess::Awake() {
  const bool isNewcomer = UserDefaultKey::IsKnowDataVideo.Get() == 0;
  // If no video is due, the music starts at once; otherwise it waits until the video is closed, so
  // that the two don't sound together.
  if (!CommonStartViedo::ShowIfDue(CommonStartViedo, AppType::Knowledge, isNewcomer)) return PlayMusic();
  // The namespace is needed here because the field of the same name hides the class. Before `::`,
  // as in the line above, the language ignores the field.
  CommonStartViedo->Get<sprout::CommonStartViedo>()->videoCloseAction = [this] { PlayMusic(); };
}

void MainProcess::Start() {
  for (IPerformance* stage : FindAll<IPerformance>(true)) stages[static_cast<int>(stage->Kind())] = stage;
  // The first slot alone decides this, so a scene has to contain either all the stages or none of
  // them.
  isMouduleExist = stages[0] != nullptr;
  // Keeps the pictures that the scene came with, before downloads replace them. The menus put them
  // back while the picture of another course is loading.
  defalutLevel2Img = level2->Face(0)->Get<Image>()->picture;
  defaultLevel3Img = Entry(0)->Child("img")->Get<Image>()->picture;
  StaticUtilities::Extension::Ext_Screen_WhenIsPadRuntime([this] {
    object->Get<Canvas>()->match = 0;
    backCanvas->object->Get<Canvas>()->match = 0.58f;
    backbtn->SetLocalScale({0.55f, 0.55f, 0});
  });
  CGObject::PlaySingleAudio("opening", other_clip.at(SceneOpens));
  completePanel->homeCallback = [this] { BackToHome(); };
  completePanel->openCollectPage = [this] {
    OpenReportedCollect(selected.item_id);
    CGObject::StartTask(this, [this] { BackToHome(); }, 0);
  };
  report->OpenReportedCollect = [this](int itemID) { OpenReportedCollect(itemID); };
  level1->Layout().OnUpdate = [this] { PlayTitleAnimation(*level1, AlbumTitle); };
  level2->Layout().OnUpdate = [this] { PlayTitleAnimation(*level2, ItemTitle); };
  StageOutbox::Send();
  Go(Opening());
  InitUserInfo();
}

// May be called from inside the task that it stops: OpeningLevel2 does so through BackToAlbums
// when an album is empty, and so does the reply handler in BackToHome. Such callers must not have
// any work left after the call.
void MainProcess::Go(Task next) {
  way.Stop();
  way = StartTask(std::move(next));
}

void MainProcess::ShowLoading(bool value) {
  isLoading = value;
  loading->SetActive(value);
}

void MainProcess::InitUserInfo() {
  const bool isKnown = PhoneBinding::IsBound(CommonMembership::Mobile());
  Object* head = UserHead->Child("head");
  head->Child("text_login_status")->SetActive(!isKnown);
  head->Child("head_bottom")->SetActive(isKnown);
  if (!isKnown) head->Child("head_bottom/img_head/img_head_crown")->SetActive(false);
}

// Ignores taps while a stage is still closing. From a menu it goes back one step at once; from a
// stage it asks first.
void MainProcess::BackClick() {
  if (leaving.IsRunning()) return;
  switch (level) {
    case Level::Level_1:
      return LeaveForCentre(AppType::Knowledge);
    case Level::Level_2:
      return EndingLevel2(nullptr);
    case Level::Level_3:
      return EndingLevel3(nullptr);
    case Level::Play:
      // Despite its name, HideBackButton plays whichever animation it is given. This one brings
      // the button back before the question appears.
      HideBackButton("back_button");
      [[fallthrough]];
    case Level::Question:
    case Level::Summary:
      return ShowDialog(true);
    case Level::Report:
      // Stops a pending share request, whose reply would otherwise open the share panel after the
      // report has closed.
      request_share.Stop();
      return report->Close();
  }
}

// Shows or hides the question whether to leave a stage. The stage stands still meanwhile.
void MainProcess::ShowDialog(bool on) {
  // A second call with `on` set keeps the existing standstill, so one call with false is enough to
  // release it.
  if (!on) standstill.reset();
  else if (!standstill) standstill.emplace();
  Dialog->SetActive(on);
  completePanel->Halt(on);
}

// `value` is true if the child wants to leave. Films and voices end while the stage still stands
// still, because ShowDialog(false) lifts the standstill and they could go on for a moment.
void MainProcess::ConfirmBackToMenu(bool value) {
  if (value) EndFilmsAndVoices();
  ShowDialog(false);
  IPerformance* stage = RunningStage();
  // If the child stays, the button is hidden again in stages that play without it. On leaving it
  // is shown in any case.
  if (stage) HideBackButton(!value && stage->HidesBackButton() ? "back_button_hide" : "back_button");
  if (!value) return;
  if (stage) BackToLevel3(*stage);
  else if (level == Level::Level_2 || level == Level::Level_3) BackClick();
}

void MainProcess::BackToLevel3(IPerformance& stage) {
  LogInfo("调用");
  // The stage closes in its own task while the menu already opens. OpeningLevel3 gets 0 because no
  // cards have to disappear first.
  leaving = StartTask(LeaveStage(&stage));
  level = Level::Level_3;
  Go(OpeningLevel3(0));
  BookCoins();
}

// Leaves a stage and returns to the menu of courses. The menu shows the course that was just left, or if that
// one is finished, the first unfinished course.
void MainProcess::BackToHome() {
  IPerformance* stage = RunningStage();
  if (!stage) return;
  leaving = StartTask(LeaveStage(stage));
  level = Level::Level_3;
  BG->Play("BG_fade_in");
  ShowLoading(true);
  // Fetches the progress again, since the stage may have just finished the course. If the child
  // leaves position 3 and the courses now read 1, 1, 0, 1, the selection isn't kept and the menu
  // opens at position 2. The inner Go replaces the task that made the request.
  Go(RequestBase::GetAlbumProgress(request_index, [this](AlbumProgressModel progress) {
    Go(OpeningLevel2(FinishOf(progress, select_index) != 1));
  }));
  BookCoins();
}

// Opens the report for parents. Removes the cards and pictures of the menus to free memory; closing the
// report reloads the scene, which creates them again.
void MainProcess::OpenReport() {
  if (level == Level::Level_1) backCanvas->PlayAt("back_button_change", 0.5f);
  level = Level::Report;
  ShowLoading(false);
  blockFrame->SetActive(false);
  object->SetActive(false);
  UserHead->SetActive(false);
  for (Object* menu : {level1->object, level2->object}) Destroy(menu);
  for (Object* parent : stageParents) Destroy(parent);
  report->Init();
}

// Taps have no effect until `server` has arrived. Android needs the share data first and gets the
// whole reply; elsewhere the report page is opened by its address.
void MainProcess::OpenReportedCollect(int itemID) {
  if (!server) return;
  if (!HostDevice::Get().IsAndroid()) {
    HostDevice::Ask("OpenUrl", {fmt::format("{}?user_id={}&item_id={}", server->data.h5_course_report_url,
                                            KnowledgeMembership.UserId(), itemID)});
    return;
  }
  request_share.Stop();
  // Runs on the shared agent because OpenReport deactivates this object. The handle is kept so
  // that a later tap or closing the report can stop the request.
  request_share = EngineBackGroundDownloadAgent::Shared().StartTask(
      RequestBase::RequestShare(itemID, [](const std::string& reply) {
        if (ShareModel::Read(reply).data.name.empty()) ShowMsg("暂时没有可以分享的内容。");
        else HostDevice::TellAndroid("KonwledgeShare", {reply});
      }));
}

void MainProcess::UserCenter() {
  if (!CommonMembership::Mobile().empty()) return;
  ApplicationUtil::mainSceneType = MainSceneType::HomeBinding;
  // The callback checks its reference, as the scene may be gone by the time the phone number is
  // bound.
  PhoneBinding::Open("KnowPrefabs/Vip/BindngPhone", backCanvas->object, [self = Ref(this)] {
    if (self) self->InitUserInfo();
  });
}

void MainProcess::UserSetting() {
  GameManager::Instance().ShowParentalgate([] { Scenes::Load("KnowSettingScene"); });
}

void MainProcess::OpenInformation() {
  if (server)
    HostDevice::Ask(HostDevice::Get().IsAndroid() ? "KonwledgeIntroduce" : "OpenUrl", {server->data.h5_url});
}

// The callback is taken by value, so the coroutine keeps its own copy across the waits. It is
// called in each case, with false if nobody is logged in or the server fails; then nothing stored
// on the device is cleared.
Task MainProcess::CleanProgress(std::function<void(bool)> answer) {
  bool isCleared = false;
  if (KnowledgeMembership.IsLogin()) {
    // Sends waiting results before clearing. Sent afterwards, they would bring back progress that
    // has just been deleted.
    co_await StageOutbox::Flush();
    const ApiReply reply =
        co_await RequestBase::Get(fmt::format("v1/progress/clear?user_id={}", KnowledgeMembership.UserId()));
    isCleared = bool(OpenReply(reply));
  }
  if (isCleared) {
    StageOutbox::Clear();
    KnowStudyTimeService::getInstance().ForgetDay();
  }
  if (answer) answer(isCleared);
}

}  // namespace PicbookV2

using PicbookV2::MainProcess;
DESCRIBE(MainProcess, Field(level1), Field(level2), Field(level3), Field(title1), Field(BG), Field(loadingBG),
         Field(backCanvas), Field(loading), Field(Dialog), Field(UserHead), Field(blockFrame), Field(backbtn),
         Field(CommonStartViedo), Field(BGAudio), Field(completePanel), Field(report), Field(stageParents),
         Field(completePng), Field(uncompletePng), Field(other_clip), Field(isLoading), Method(BackClick),
         Method(ConfirmBackToMenu), Method(OpenReport), Method(UserCenter), Method(UserSetting),
         Method(OpenInformation), Method(EndingLevel1), Method(EndingLevel2), Method(EndingLevel3));

}  // namespace sprout
