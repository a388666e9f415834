/*
 * Builds the open book from the package's pages and turns its sheets, guided by a finger or by
 * PageFlipper. A turn runs from BeginTurn, which puts both sides of the sheet under the mask,
 * through repeated calls of Pose to Flip, or to TweenBack if the page was hardly lifted. In both
 * directions the turning sheet is the one at currentPaper - 1: a forward turn raises currentPaper
 * at the start, a backward turn lowers it in Flip. UpdatePages lays out the pages from
 * currentPaper and pageDragging, so both must be set before it runs.
 */
#include "books/curl/EnglishBookPro.h"

#include "books/BookContent.h"
#include "books/BookNavigation.h"
#include "books/curl/AutoFlip.h"
#include "books/curl/FoldShading.h"
#include "books/curl/PageFlipper.h"
#include "engine/draw/Canvas.h"
#include "engine/scene/Scenes.h"
#include "ui/AudioHelper.h"
#include "ui/GameManager.h"

namespace sprout {
namespace {

constexpr PreferenceKey<int> SpreadCountKey{{"PaperLengthCount"}};

// Passes the start and the end of a drag on to the book. It accepts each drag;
// EnglishBookPro::TakesDrag decides whether a page turns.
class HotSpot : public Component, public PointerTarget {
 public:
  Action beginDrag, endDrag;
  bool TakesDrag(const PointerEvent&) override { return true; }
  void OnBeginDrag(const PointerEvent&) override { beginDrag(); }
  void OnEndDrag(const PointerEvent&) override { endDrag(); }
};

void AddTriggersListener(Object* area, Action beginDrag, Action endDrag) {
  auto* spot = area->GetOrAdd<HotSpot>();
  spot->beginDrag = std::move(beginDrag);
  spot->endDrag = std::move(endDrag);
}

}  // namespace

void EnglishBookPro::Start() {
  LogInfo("bookproStart");
  theEnd->SetActive(false);
  tipsClick->SetActive(false);
  if (!Canvas::Of(*object)) LogError("Book Must be a child to canvas diectly or indirectly");
  if (!LoadPages()) return BookSceneHelper.LeaveDamaged();
  AddTriggersListener(LeftHotSpot, [this] { LeftPageClickEnter(); }, [this] { LeftPageClickExit(); });
  AddTriggersListener(RightHotSpot, [this] { RightPageClickEnter(); }, [this] { RightPageClickExit(); });
  UpdatePages();
  const Vec2 size = BookPanel->Size();
  geometry.CalcCurlCriticalPoints(size);
  ClippingPlane->SetSize({size.x + size.y, 3 * size.y});
  playerEnd = Bus::Listen("PlayerEnd", [this] { PlayerEnd(); });
  if (IsFirstTime("isTalkBook2")) StartTask(ShowTipsClick());
}

// Creates the book's pages. The template's last child isn't a page; it has the book's script.
bool EnglishBookPro::LoadPages() {
  Object* pages = BookContent::Create("pages", containerPage);
  if (!pages) return false;
  // With ten children, PaperLength is 9, and the pages are Page0 to Page8. They give four double
  // pages, from Page1 and Page2 to Page7 and Page8.
  PaperLength = pages->ChildCount() - 1;
  LogInfo("PaperLength->{}", PaperLength);
  SpreadCountKey.Set((PaperLength - 1) / 2);
  // With nine pages, this becomes Page9, the back of the fifth sheet, so it needs its name before
  // the sheets are put together. With an even number of pages, it isn't part of a sheet.
  lastPage->SetName(fmt::format("Page{}", PaperLength));
  const auto page = [&](int n) { return object->FindBelow(fmt::format("Page{}", n)); };
  std::vector<Paper> papers;
  for (int n = 0; n < PaperLength; n += 2) {
    papers.push_back({page(n), page(n + 1)});
    if (!papers.back().Front || !papers.back().Back) return false;
  }
  if (papers.size() < 2) return false;
  papers_my = std::move(papers);
  EndFlippingPaper = PaperCount() - 3;
  return true;
}

Task EnglishBookPro::ShowTipsClick() {
  co_await Seconds{4.8};
  tipsClick->SetActive(true);
  co_await Seconds{2.8};
  tipsClick->SetActive(false);
}

// ---- Showing the pages ----

void EnglishBookPro::SetCurrentPaper(int paper) {
  // Until the pages are loaded, EndFlippingPaper is -2. The upper limit would be -1, below the
  // lower one, which std::clamp doesn't allow.
  if (paper == currentPaper || papers_my.empty()) return;
  currentPaper = std::clamp(paper, StartFlippingPaper, EndFlippingPaper + 1);
  UpdatePages();
}

void EnglishBookPro::UpdatePages() {
  AnimationEnable = false;
  for (const Paper& paper : papers_my)
    for (Object* page : {paper.Front, paper.Back}) {
      page->SetParent(BookPanel, true);
      BookUtility::HidePage(page);
    }
  // A turning sheet belongs to neither side. If currentPaper is 3 during a turn, the back of sheet
  // 1 lies on the left, the front of sheet 3 on the right, and sheet 2 is turning.
  const int prev = currentPaper - (pageDragging ? 2 : 1), last = PaperCount() - 1;
  for (int i = hasTransparentPages ? 0 : std::max(prev, 0); i <= prev; ++i)
    ShowInSlot(papers_my[i].Back, LeftPageTransform, i);
  // The current sheet gets the highest index. With five transparent sheets at rest and
  // currentPaper 1, the fronts of sheets 4, 3, 2 and 1 get the indices 1 to 4.
  for (int i = hasTransparentPages ? last : std::min(currentPaper, last); i >= currentPaper; --i)
    ShowInSlot(papers_my[i].Front, RightPageTransform, prev + 1 + last - i);
}

void EnglishBookPro::ShowInSlot(Object* page, const Object* slot, int siblingIndex) {
  BookUtility::ShowPage(page);
  page->SetSiblingIndex(siblingIndex);
  BookUtility::CopyTransform(slot, page);
}

// ---- Turning a page with the finger ----

bool EnglishBookPro::TakesDrag() {
  if (isTurnPage || IsAutoClipKey.Get() == 1) return false;
  // The lock of one second starts even if the book then refuses the drag in the last line.
  isTurnPage = true;
  StartTask(WaitFortime());
  return interactable && !IsTurning();
}

Task EnglishBookPro::WaitFortime() {
  co_await Seconds{1};
  isTurnPage = false;
}

void EnglishBookPro::RightPageClickEnter() {
  LogInfo("RightPageClickEnter->  {}", isTurnPage ? "True" : "False");
  if (TakesDrag()) OnMouseDragRightPage();
}

void EnglishBookPro::OnMouseDragRightPage() {
  AnimationEnable = false;
  if (currentPaper >= PaperCount() - 1) return;
  isToRight = followsFinger = true;
  DragRightPageToPoint(transformPointMousePosition(Pointer::Position()));
}

void EnglishBookPro::LeftPageClickEnter() {
  LogInfo("LeftPageClickEnter->  {}", isTurnPage ? "True" : "False");
  if (TakesDrag()) OnMouseDragLeftPage();
}

void EnglishBookPro::OnMouseDragLeftPage() {
  if (currentPaper <= 1) return;
  isToRight = false;
  followsFinger = true;
  DragLeftPageToPoint(transformPointMousePosition(Pointer::Position()));
}

void EnglishBookPro::OnMouseRelease() {
  if (std::exchange(followsFinger, false)) ReleasePage();
}

Vec2 EnglishBookPro::transformPointMousePosition(Vec2 screenPoint) const {
  return PointerEvent{.pixel = screenPoint, .pressedAt = {}, .moved = {}}.On(*BookPanel);
}

void EnglishBookPro::Update() {
  if (followsFinger) UpdateBook();
}

void EnglishBookPro::UpdateBook() {
  // Smooths the movement: a frame of 0.02 seconds covers a fifth of the way to the finger, and one
  // of 0.1 seconds or more all of it.
  const float share = std::min(1.f, float(Time::Delta()) * 10);
  Pose(mode, Lerp(f, transformPointMousePosition(Pointer::Position()), share));
}

void EnglishBookPro::ReleasePage() {
  constexpr float HardlyLifted = 10;
  // TweenTo sets tweening right after this, so IsTurning stays true until the page lies flat.
  if (!std::exchange(pageDragging, false)) return;
  if (Distance(c, geometry.RestingCorner(mode)) < HardlyLifted) TweenBack();
  else TweenForward();
}

void EnglishBookPro::TweenForward() {
  TweenTo(mode == FlipMode::RightToLeft ? geometry.ebl : geometry.ebr, [this] {
    Flip();
    tweening = false;
  });
}

// Lets the page fall back if the child hasn't pulled it far enough. If the book's narration has ended in the
// meantime, the book ends now.
void EnglishBookPro::TweenBack() {
  TweenTo(geometry.RestingCorner(mode), [this] {
    // Takes back the step made by DragRightPageToPoint, before LayFacesDown lays out the pages. A
    // backward turn hasn't changed currentPaper yet.
    if (mode == FlipMode::RightToLeft) --currentPaper;
    tweening = false;
    LayFacesDown();
    isAutoEnd = true;
    if (std::exchange(hasMissedEnd, false)) PlayerEnd();
  });
}

void EnglishBookPro::TweenTo(Vec2 corner, Action finish) {
  tweening = true;
  // Stops slightly short of the corner. Exactly at the resting corner, the pulled and the flat
  // corner would coincide, and the fold would have no direction.
  PageCurl::Tween::ValueTo(
      object, f, corner * 0.98f, 0.3f, [this](Vec2 point) { TweenUpdate(point); }, std::move(finish));
}

// ---- The steps of turning a page ----

void EnglishBookPro::DragRightPageToPoint(Vec2 point) {
  if (currentPaper > EndFlippingPaper + 1) return;
  ++currentPaper;
  Bus::Send("currentPaper", std::to_string(currentPaper));
  BeginTurn(FlipMode::RightToLeft, point);
  Tell(currentPaper, "viewWillAppear");
  Tell(currentPaper - 1, "viewDidAppear");
}

void EnglishBookPro::DragLeftPageToPoint(Vec2 point) {
  if (currentPaper <= StartFlippingPaper) return;
  BeginTurn(FlipMode::LeftToRight, point);
  Tell(currentPaper - 1, "viewWillAppear");
  Tell(currentPaper, "viewDidAppear");
}

// Prepares both sides of the page that is about to turn. One rotates around its corner at the fold, the other
// around the corner that the finger pulls.
void EnglishBookPro::BeginTurn(FlipMode direction, Vec2 point) {
  const bool isForward = isAutoEnd = direction == FlipMode::RightToLeft;
  pageDragging = true;
  // Must run before the two sides go under the mask, because it moves each page back to BookPanel
  // and hides it.
  UpdatePages();
  Left = papers_my[currentPaper - 1].Front;
  Right = papers_my[currentPaper - 1].Back;
  // On a backward turn, the front is the side that moves, and its lower right corner is the one
  // being pulled. LayFacesDown resets the pivot.
  Left->SetPivot({isForward ? 0.f : 1.f, 0});
  for (Object* face : {Left, Right}) {
    BookUtility::ShowPage(face);
    BookUtility::CopyTransform(isForward ? RightPageTransform : LeftPageTransform, face);
  }
  // The mask ends at the fold and extends to its left on a forward turn, to its right on a
  // backward one. Of its three book heights, 1.05 lie below the pivot.
  ClippingPlane->SetPivot({isForward ? 1.f : 0.f, 0.35f});
  ClippingPlane->SetActive(true);
  (isForward ? Left : Right)->SetParent(ClippingPlane, true);
  (isForward ? Right : Left)->SetParent(ClippingPlane, true);
  Pose(direction, point);
  AudioHelper::PlayAudio(audioDub, TurnSound);
}

// Moves the turning page to a new position. Both of its sides are children of the mask that cuts them off at
// the fold. Since the mask moves, the side that lies flat has to be moved back each time.
void EnglishBookPro::Pose(FlipMode direction, Vec2 followLocation) {
  if (!Left) return;
  mode = direction;
  f = followLocation;
  const CurlPose pose = geometry.Pose(mode, f);
  c = pose.c;
  const bool isForward = mode == FlipMode::RightToLeft;
  ClippingPlane->SetLocalRotation(pose.maskAngle);
  ClippingPlane->SetPosition(BookPanel->ToWorld(pose.t1));
  Object* moving = isForward ? Right : Left;
  moving->SetPosition(BookPanel->ToWorld(c));
  // This side is a child of the mask and rotates with it, so the mask's angle is subtracted: a
  // face at 50 degrees under a mask at 30 gets 20.
  moving->SetLocalRotation(pose.faceAngle - pose.maskAngle);
  BookUtility::CopyTransform(isForward ? RightPageTransform : LeftPageTransform, isForward ? Left : Right);
  if (enableShadowEffect) shading->Show(mode, pose);
}

void EnglishBookPro::LayFacesDown() {
  if (Left) Left->SetPivot({0, 0});
  Left = nullptr;
  Right = nullptr;
  shading->Hide();
  UpdatePages();
}

void EnglishBookPro::Flip() {
  // PageFlipper calls this even if the book refused to start the turn. There is nothing to end
  // then.
  if (!Left) return;
  pageDragging = hasMissedEnd = false;
  if (mode == FlipMode::LeftToRight) --currentPaper;
  Bus::Send("currentPaper", std::to_string(currentPaper));
  LayFacesDown();
  ClippingPlane->SetActive(false);
  OnFlip.Raise();
  Tell(currentPaper, "viewWillDisappear");
  Tell(isToRight ? currentPaper - 1 : currentPaper + 1, "viewDidDisappear");
  Bus::Send("refreshNextPreBtn");
  // Has to come after LayFacesDown, because UpdatePages sets it to false.
  AnimationEnable = true;
}

std::optional<std::string> EnglishBookPro::setSafetyPaper(int index) const {
  if (index < 0 || index >= PaperCount()) return std::nullopt;
  return papers_my[index].Front->Name();
}

void EnglishBookPro::Tell(int paper, const char* event) const {
  // For sheet 2, whose front is Page4, viewWillAppear is sent as Page4viewWillAppear with the
  // value Page4. If there is no such sheet, the event is sent without a page name.
  if (const auto name = setSafetyPaper(paper)) Bus::Send(*name + event, *name);
  else Bus::Send(event);
}

// ---- The end of the book ----

void EnglishBookPro::PlayerEnd() {
  if (isAutoEnd) StartTask(WaitFortimePlayerEnd());
  else hasMissedEnd = true;
}

Task EnglishBookPro::WaitFortimePlayerEnd() {
  btnPre->SetActive(false);
  btnNext->SetActive(false);
  GameManager::Instance().ShowBtnBack(true);
  co_await Seconds{1.5};
  // PlayerEnd can start this task more than once. Only the first one to get here shows the end
  // panel and gives the reward.
  if (!std::exchange(isAutoPlayer, false)) co_return;
  theEnd->SetActive(true);
  RewardBook(AddGoldType::BookRead);
}

void EnglishBookPro::gotogenduClick() { Scenes::Load("EnglishToReadScene"); }
void EnglishBookPro::gotozaicibofangClick() { Scenes::Load("EnglishPictureBookScene"); }
void EnglishBookPro::clickAuto() { _autoFlip->SetEnabled(true); }

DESCRIBE(EnglishBookPro, Order(-1), Field(BookPanel), Field(ClippingPlane), Field(LeftPageTransform),
         Field(RightPageTransform), Field(LeftHotSpot), Field(RightHotSpot), Field(containerPage),
         Field(lastPage), Field(btnNext), Field(btnPre), Field(theEnd), Field(tipsClick), Field(shading),
         Field(_autoFlip), Field(audioDub), Field(interactable), Field(hasTransparentPages),
         Field(enableShadowEffect), Field(c), Field(OnFlip), Global(AnimationEnable), Method(CurrentPaper),
         Method(SetCurrentPaper), Method(IsTurning), Method(Height), Method(transformPoint),
         Method(gotogenduClick), Method(gotozaicibofangClick), Method(clickAuto));

}  // namespace sprout
