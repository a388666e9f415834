#include "startup/home/HomeScreen.h"

#include "accounts/AccountClient.h"
#include "accounts/Membership.h"
#include "accounts/centre/CommonMergeManager.h"
#include "accounts/centre/MainBootstrapDal.h"
#include "engine/core/World.h"
#include "engine/device/HostDevice.h"
#include "engine/motion/Tween.h"
#include "engine/scene/Template.h"
#include "navigation/PhoneBinding.h"
#include "navigation/SubAppEntry.h"
#include "navigation/loading/LoadControllers.h"
#include "net/FailedCalls.h"
#include "platform/ApplicationUtil.h"
#include "platform/KeepScreenAwake.h"
#include "platform/PreferenceKeys.h"
#include "platform/RunFlags.h"
#include "progress/play_time/PlayTimeLimit.h"
#include "progress/stores/LevelIdSyncManager.h"
#include "startup/home/HomeButtons.h"
#include "startup/home/PromotionTimers.h"
#include "ui/ActivityButton.h"
#include "ui/AudioHelper.h"
#include "ui/GameManager.h"
#include "ui/SwitchTo.h"

namespace sprout {

namespace {

// Where the dot that marks the current page stands, for app centres with four pages.
constexpr Vec3 pointV3s[] = {{-175, 0, 0}, {-55, 0, 0}, {55, 0, 0}, {175, 0, 0}};

// The names of the animations: in the first line those of the mascot, in the second those of the island on
// each page, in the third those of the pointing finger.
constexpr const char *Walk = "1", *Stop = "2", *Welcome = "3", *Jump = "4";
constexpr const char *Rock = "1", *Greet = "2", *Stir = "3";
constexpr const char *Come = "1", *Tap = "2";

// How far from the middle of the screen the mascot is out of sight, in world units.
constexpr float Outside = 10;

float Play(Armature& figure, const char* animation, int times = -1) {
  return figure.Play(animation, times).duration;
}

}  // namespace

void HomeScreen::Awake() {
  FreeSubAppMemory();
  if (edition.limitsPlay) SetFirstTimeLimit(AppType::Chinese);
  if (edition.keepsScreenAwake) KeepScreenAwake();
  GameManager::DestoryInstance();
  fromApp = ApplicationUtil::GetFromAppForPackage();
  if (edition.kind == HomeKind::Pinyin) SwitchTo(AppType::Chinese, UiChange::None);
  else CommonMergeManager::SetApptype();
  GameManager::Instance().Init();
  InitUserInfo();
  // Logs in to all sub-apps. On tablets whose manufacturer has its own accounts, OnEnable does this, after it
  // has checked the account.
  if (edition.kind != HomeKind::Partner) GoKdvRefresh();
  HostDevice& device = HostDevice::Get();
  if (device.IsAndroid()) {
    if (CommonMergeManager::IsPopularize()) device.Call("SplashAgreement");
    device.Call("StopLoginBgm");
    UmConfigTag = ReportedChannel();
    BeginPromotionClocks(edition.kind, UmConfigTag);
  }
  ReportStart();
}

void HomeScreen::ReportStart() {
  // Reports new learners during their first week, if the application came from a store or platform that
  // advertises it.
  if (edition.kind != HomeKind::Literacy && !ApplicationUtil::isUserStartupPopularize &&
      !CommonMergeManager::RegisterSevenDay() && CommonMergeManager::IsPopularize() &&
      fromApp == ApplicationUtil::AppChinese) {
    LogInfo("推广渠道。满足埋点统计需求！");
    UserDal().UserStartupPopularize();
  }
  LevelIdSyncManager::getInstance().ChineseSyncLevel();
  BmobLoggerManager::Instance().SupplementReportAsync();
}

// Shows the learner's name, or that nobody is logged in. Only learners with a phone number or with an account
// of the tablet's manufacturer count as logged in; guests don't.
void HomeScreen::InitUserInfo() {
  const bool isKnown = PhoneBinding::IsBound(CommonMembership::Mobile());
  if (textLoginStatus) textLoginStatus->SetActive(!isKnown);
  if (headBottom) headBottom->SetActive(isKnown);
  const std::string nickname = CommonMembership::Nickname();
  if (Text* name = headBottom ? headBottom->GetBelow<Text>(true) : nullptr; name && !nickname.empty())
    name->text = nickname;
  if (imgHeadCrown && !isKnown) imgHeadCrown->SetActive(false);
}

void HomeScreen::OnEnable() {
  ShowActivityButton(btnActivity, btnActivityAnim);
  ResumeWalk();
}

void HomeScreen::ResumeWalk() {
  if (pages == 0 || zefAnim->LastAnimation() == Welcome) return;  // not begun yet, or already at its place
  isScrolling = false;
  StartTask(StartMove());
}

void HomeScreen::Start() { onStart(); }

// Prepares the pages of the app centre, and remembers the animated island, the name and the recording of
// each.
void HomeScreen::FindPages() {
  // Distance between two pages, in design pixels; it is small enough to keep the neighbouring pages visible.
  constexpr float Distance = 560;
  Object* content = FindObject("Content");
  pages = edition.pages;
  voices.assign(edition.voices.begin(), edition.voices.begin() + pages);
  // Several versions of the application share the scene file, so pages that this version lacks are removed.
  for (Object* row : {content, &*names})
    while (Object* spare = row->Child(pages)) Destroy(spare);
  if (edition.hasAll)
    for (const SubApp* app : SubApps::All())
      if (!app->island.caption.empty()) AddIsland(*app);
  float last = static_cast<float>(content->ChildCount() - 1);
  RectPlace place = content->GetRect();
  place.size.x = last * Distance;  // the row of pages is wider than the screen, so that it can be scrolled
  content->SetRect(place);
  for (Object* page : content->Children()) {
    page->SetAnchoredPosition({(static_cast<float>(page->SiblingIndex()) - last / 2) * Distance, 0});
    isLandAnims.push_back(page->GetBelow<Armature>(true));
  }
  for (Object* name : names->Children()) {
    texts.push_back(name->GetBelow<Text>(true));
    bottomBtns.push_back(name->Child("present"));
  }
}

void HomeScreen::AddIsland(const SubApp& app) {
  Record look, on;
  look["app"] = app.word;
  look["color"] = app.island.color;
  look["caption"] = app.island.caption;
  const auto add = [&](Object* row, const char* kind, const std::string& click) {
    Template made;
    // The new template gets the path of a built-in file, because downloaded files may not use all templates.
    made.path = Folders::BuiltIn() + "/Prefabs/Home/Home.json";
    Record source;
    source["use"] = kind;
    source["with"] = look;
    on["click"] = "CanvasUser/HomeScreen." + click;
    source["on"] = on;
    made.source = std::move(source);
    made.Create(row, app.word);
  };
  add(FindObject("Content"), "ui/Island", fmt::format("OnClickBtn(\"{}\")", app.buttons[0]));
  add(&*names, "ui/HomeName", fmt::format("OnClickBottonBtn({})", pages));
  voices.push_back(fmt::format("Main/new_{}", app.word));
  ++pages;
}

void HomeScreen::onStart() {
  FindPages();
  scrollView->moved.Add([this] { PlaceIslands(); });
  scrollView->Init();
  scrollView->SetPagechangeListener([this](int page) { OnPageChanged(page); });
  int stored = UserDefaultKey::MainNewScenePageIndex.Get();
  pageIndex = stored == 0 ? 2 : std::clamp(stored - 1, 0, pages - 1);
  if (edition.opensAtPage) scrollView->SetCurrentPage(pageIndex);
  else scrollView->scrollToPage(pageIndex);
  PlaceIslands();
  SetProgress();
  isShowFinger = true;
  StartTask(StartMove());
  if (std::exchange(UserDefaultKey::MainNewSayHi, 1) == 0) Invite(1);
  if (UserDefaultKey::MainNewSceneMask.Get() != 0) return;
  if (mask) mask->SetActive(true);
  UserDefaultKey::MainNewSceneMask.Set(1);
  scrollView->SetDragging(false);
  MainBootstrapDal::AddBootstrap();
}

void HomeScreen::SetProgress() {
  for (size_t i = 0; i < texts.size(); ++i) {
    bool isPresent = static_cast<int>(i) == pageIndex;
    texts[i]->size = isPresent ? edition.nameSize : edition.otherSize;
    if (edition.otherColor) texts[i]->color = isPresent ? Color{1, 1, 1, 1} : *edition.otherColor;
    if (i < bottomBtns.size()) bottomBtns[i]->SetActive(isPresent);
  }
  if (progressPoint && pageIndex < std::ssize(pointV3s)) progressPoint->SetLocalPosition(pointV3s[pageIndex]);
  ShowArrows();
}
void HomeScreen::ShowArrows() {
  toLeft->SetActive(pageIndex > 0);
  toRight->SetActive(pageIndex < pages - 1);
}

// Scales the animated islands on the pages: the nearer one is to the middle of the screen, the larger it is.
void HomeScreen::PlaceIslands() {
  for (auto& island : isLandAnims) {
    Object* page = island->object->Parent();
    float away = std::abs(page->ToWorld({}).x - object->ToWorld({}).x);
    page->SetLocalScale(1 - 0.22f * std::min(away / 4.5f, 1.f));
  }
}

Task HomeScreen::Settle() {
  if (pageIndex >= static_cast<int>(isLandAnims.size())) co_return;
  if (pageIndex != 1) co_await Seconds{Play(*isLandAnims[pageIndex], Greet, 1)};
  Play(*isLandAnims[pageIndex], pageIndex == 1 ? Greet : Stir, 0);
}

Task HomeScreen::ComeIn(float from, float seconds, int stops) {
  zefAnim->object->SetPosition({from, edition.standsAt.y, 0});
  // Where the mascot stops: between two pages, which are closer together on tablets.
  float closer = object->ToWorld({100, 0}).x - object->ToWorld({}).x;
  Vec2 place{edition.standsAt.x * closer, edition.standsAt.y};
  MoveTo(zefAnim->object, place, {.time = seconds, .ease = Ease::Linear});
  if (edition.jumpsOnArrival) {
    co_await Seconds{Play(*zefAnim, Jump, 1)};
    Play(*zefAnim, Walk, 0);
    co_await Seconds{0.3};
    co_await Seconds{Play(*zefAnim, Stop, 1)};
  } else {
    Play(*zefAnim, Walk, 0);
    co_await Seconds{0.8};
    Play(*zefAnim, Stop, stops);
    co_await Seconds{0.3};
  }
  Play(*zefAnim, Welcome, 0);
}

Task HomeScreen::StartMove() {
  co_await ComeIn(-Outside, edition.firstArrivalSeconds, 0);
  co_await Settle();
}

Task HomeScreen::PlayZef(int page) {
  const float ahead = page < pageIndex ? -Outside : Outside;
  pageIndex = page;
  StopEntering();  // the child turns to another page, so the sub-app of the previous page is no longer opened
  SetProgress();
  MoveTo(zefAnim->object, Vec2{ahead, edition.standsAt.y},
         {.time = edition.leaveSeconds, .ease = Ease::Linear});
  if (pageIndex < static_cast<int>(isLandAnims.size())) Play(*isLandAnims[pageIndex], Rock, 0);
  Play(*zefAnim, Walk, 0);
  co_await Seconds{0.5};
  scrollView->scrollToPage(pageIndex);
  co_await ComeIn(-ahead, edition.arrivalSeconds, 1);
  timer = 0;
  isScrolling = false;
  AudioHelper::PlayAudio(audioDub, voices[pageIndex]);
  co_await Settle();
}

void HomeScreen::OnPageChanged(int page) {
  EndInvitation();
  StartTask(PlayZef(page));
  isClick = false;
}

void HomeScreen::Invite(float waits) {
  invitation.Stop();
  invitation = StartTask(PlayFingerAndAudio(waits));
}

void HomeScreen::EndInvitation() {
  invitation.Stop();
  finger->object->SetActive(false);
  audioDubZef->Stop();
  timer = 0;
}

Task HomeScreen::PlayFingerAndAudio(float waits) {
  co_await Seconds{waits};
  if (!isShowFinger) co_return;
  timer = 0;
  finger->object->SetActive(true);
  float seconds = Play(*finger, Come);
  if (!edition.greetsOnce || waits > 0) AudioHelper::PlayAudio(audioDubZef, "Main/new_hi");
  co_await Seconds{seconds};
  seconds = Play(*finger, Tap, edition.tapSeconds > 0 ? 0 : 3);
  co_await Seconds{edition.tapSeconds > 0 ? edition.tapSeconds : seconds};
  finger->object->SetActive(false);
  if (edition.kind != HomeKind::Knowledge) timer = 0;
}

void HomeScreen::Update() {
  timer += Time::Delta();
  if (timer > 10) {
    timer = 0;
    Invite(0);
  }
  if (isClick && timer > edition.lockSeconds) isClick = false;
}

// Ends the tutorial that is shown at the first visit. Every tap on a button or on the name of a page does
// this.
void HomeScreen::EndGuide() {
  if (mask) mask->SetActive(false);
  scrollView->SetDragging(true);
  EndInvitation();
}

void HomeScreen::OnClickBtn(std::string tag) {
  if (isClick || LoadingCtrl::IsLeaving()) return;
  EndGuide();
  isClick = true;
  AudioHelper::PlayAudio(audioDub, "Main/ui_click", [self = Ref(this), tag] {
    if (self) self->OnClick(tag);
  });
}

void HomeScreen::OnClick(const std::string& tag) {
  if (edition.kind == HomeKind::Pinyin) LogInfo("OnClickBtn{}", tag);
  if (tag == "left") TurnPage(-1);
  else if (tag == "right") TurnPage(1);
  else PressHomeButton(*this, tag);
}

void HomeScreen::TurnPage(int by) {
  isClick = false;
  int page = pageIndex + by;
  if (isScrolling || page < 0 || page >= pages) return;
  isScrolling = true;
  scrollView->scrollToPage(page);
  StartTask(PlayZef(page));
}

void HomeScreen::GoKdvRefresh() {
  CommonMergeManager::StartAllUserLogin([] { LogInfo("五门登录完成！"); });
}
void HomeScreen::GoKdvSpecial() { CommonMergeManager::ShowWebExtension(UserDefaultKey::kdvHtmlUrl.Get()); }

void HomeScreen::OnClickBottonBtn(int page) {
  EndGuide();
  if (page == pageIndex) return;
  scrollView->scrollToPage(page);
  StartTask(PlayZef(page));
}

DESCRIBE(HomeScreen, Field(textLoginStatus), Field(headBottom), Field(imgHeadCrown), Field(mask),
         Field(scrollView), Field(zefAnim), Field(finger), Field(toLeft), Field(toRight),
         Field(progressPoint), Field(names), Field(audioDub), Field(audioDubZef), Field(btnActivity),
         Field(btnActivityAnim), Method(OnClickBtn), Method(OnClickBottonBtn), Method(ClickBinding),
         Method(GoKdvRefresh), Method(GoKdvSpecial));
DESCRIBE(MainNewSceneController, Base(HomeScreen));

}  // namespace sprout
