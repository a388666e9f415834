// The row of level cards on the mathematics home screen, along a wavy path. At first, the level that the
// child learns next is in the middle.
#include <numbers>

#include "engine/core/Clock.h"
#include "engine/core/World.h"
#include "engine/scene/Template.h"
#include "engine/skeleton/Armature.h"
#include "engine/ui/ScrollView.h"
#include "math/home/MathLevelItem.h"
#include "math/packages/MathLevelResService.h"
#include "math/progress/MathStudyProgressService.h"
#include "navigation/loading/LoadingCtrl.h"
#include "platform/AppConst.h"
#include "platform/ApplicationUtil.h"
#include "platform/DeepLink.h"
#include "platform/PreferenceKeys.h"
#include "ui/AudioHelper.h"
#include "ui/Say.h"
#include "ui/pictures/WebMedia.h"

namespace sprout {
namespace {

// A step of 308 with cards 232 wide leaves a gap of 76 for the dotted line. `StripWidth` is a
// minimum: 30 cards need 2 · 150 + 30 · 308 = 9540 and still get 9800, while 31 cards need 9848
// and widen the strip.
constexpr float FirstInset = 150, Step = 308, CardWidth = 232, StripWidth = 9800;
constexpr std::array<float, 30> positionY{60, -30, 10, 50, -20, 40, -50, -30, 40, -60, 10, -70, -20, 30, -30,
                                          20, -20, 10, 50, -20, 50, -40, 40,  60, -20, 30, -40, -10, 10, -30};

float HeightOf(int index) {
  // The first 30 cards have fixed heights. Each later one draws one of the same heights at random,
  // so its place can differ whenever the row is built.
  return positionY[index < std::ssize(positionY) ? index : Chance::Int(0, positionY.size())];
}

// Rotates the dotted line between two level cards, so that it leads from `card` to `next`.
void Connect(const Object& card, const Object& next) {
  // From height 60 to height −30 one step further, the way is (308, −90), which gives about −16
  // degrees. Both cards must already have their final positions.
  const Vec3 way = next.LocalPosition() - card.LocalPosition();
  card.Child("trail")->SetLocalRotation(std::atan2(way.y, way.x) * 180 / std::numbers::pi_v<float>);
  card.Child("trail")->SetActive(true);
}

}  // namespace

// Builds the row in stages: `Awake` picks the level to centre, `RquestList` gets the levels,
// `BindingList` creates the cards and `LocationStar` scrolls to the chosen one. The package list
// arrives last, and only then do the cards show stars, locks and download signs. The tutorial runs
// beside this; while it waits or shows, the scroll view is disabled, and `Update` uses that as its
// flag.
class MathLevelListUI : public Component {
 public:
  void Awake() override {
    const auto& progress = MathStudyProgressService::getInstance();
    // Takes the level that was opened last and clears it, so that it decides the position only
    // once.
    locationId = std::exchange(LevelSceneHelper::LevelId, 0);
    if (locationId < 1) {
      locationId = progress.StudyingLevel();
      // Once the last level is completed, there is no next one to show, so the row starts at its
      // beginning.
      if (locationId == MathAppConst::MaxLevelCount && progress.CompleteGame(locationId)) locationId = 0;
    }
    // Moves the camera so that its left edge shows the same place of the scene on screens of any width.
    const float viewWidth = ScreenShape::Present().x / ApplicationUtil::GetScaleFactor();
    // This is half the difference in width, at 100 units of the design to one of the scene: a view
    // 200 units narrower than the design puts the camera at x = −1.
    Ref(FindObject("Main Camera"))->SetPosition({(ApplicationUtil::DesignWidth - viewWidth) / -200, 0, -10});
    RquestList();
  }

  // Removes the tutorial at the first touch. The touch still works on whatever lies below the tutorial.
  void Update() override {
    if (scrollRect->IsEnabled() || !Pointer::WentUp()) return;
    scrollRect->SetEnabled(true);
    // The touch can come before the tutorial has appeared. Without this, it would still open
    // afterwards, when the row can already be scrolled.
    guideDelay.Cancel();
    if (guide) Destroy(guide);
  }

 private:
  DESCRIBED;

  void RquestList(int failures = 0) {
    const auto bind = [self = Ref(this), failures](Result<void> refreshed) {
      if (!self) return;
      // Tries again only if there is nothing to show; a list from earlier is used even after a
      // failed refresh.
      const bool isMissing = !refreshed && MathLevelListInfoService::getInstance().GetList().empty();
      if (!isMissing) return self->BindingList();
      After(RetryPause(failures + 1), [self, failures] { self->RquestList(failures + 1); }, self.get());
    };
    Refresh<MathLevelListInfoService>(bind, AlwaysOnKestrom());
  }

  void BindingList() {
    const auto& levelList = MathLevelListInfoService::getInstance().GetList();
    if (levelList.empty()) return;
    const int studying = MathStudyProgressService::getInstance().StudyingLevel();
    for (int i = 0; i < std::ssize(levelList); ++i) {
      Object* card = Create("MathPrefabs/Level/MathLevelItem", scrollContent);
      card->SetInset(Edge::Left, FirstInset + Step * float(i), CardWidth);
      card->SetLocalPosition({card->LocalPosition().x, HeightOf(i), 0});
      card->SetName(NameOf(levelList[i].LevelId));
      // Comes after the new card was placed, because the angle depends on both positions. The line
      // belongs to the left card of a pair, so the last card's line isn't switched on.
      if (i > 0) Connect(*scrollContent->Child(i - 1), *card);
      auto* item = card->Get<MathLevelItem>();
      item->LevelId = levelList[i].LevelId;
      item->StudyLevel = studying;
      item->FreeStudy = MathUserDefaultKey::FreeModeIndex.Get(1) == 1;
      item->audioDub = audioDub;
      item->InitInfo(i, levelList[i]);
    }
    LocationStar();
    RequestLevelResList();
  }

  void RequestLevelResList() {
    Refresh<MathLevelResService>([self = Ref(this)](Result<void>) {
      if (self) self->RequestResComplete();
    });
  }

  void RequestResComplete() {
    HideLoading();
    if (MathLevelResService::getInstance().GetList().empty()) return ShowMsg("获取关卡资源信息失败");
    // Must wait for the package list, because `UpdateBtnStatus` derives lock and download sign
    // from it.
    for (Object* card : scrollContent->Children()) card->Get<MathLevelItem>()->UpdateBtnStatus();
    if (DeepLink::Take("math_lesson1")) StartTask(OpenFirstLevel(scrollContent->Child(NameOf(1))));
  }

  // Opens the first level once the home screen has loaded, since level cards ignore taps before that.
  static Task OpenFirstLevel(Ref<Object> card) {
    co_await Until{[] { return !LoadingCtrl::getInstance().IsLoading; }};
    if (card) card->Get<MathLevelItem>()->ClickItem();
  }

  void LocationStar() {
    Object* centred = scrollContent->Child(NameOf(locationId));
    // The wanted level may have no card, for example if it is missing from the list. The level to
    // learn next then takes its place, and if that has no card either, the row starts at the left.
    if (!centred && locationId > 0)
      centred = scrollContent->Child(NameOf(MathStudyProgressService::getInstance().StudyingLevel()));
    // In a view 1600 wide, a card at x = 2000 needs the row at 800 − 2000 = −1200. A card at x =
    // 300 would give +500 and leave a gap on the left, so `PutInside` follows.
    const float left = centred ? scrollRect->Viewport()->Size().x / 2 - centred->LocalPosition().x : 0;
    const float needed = 2 * FirstInset + Step * float(scrollContent->ChildCount());
    scrollContent->SetInset(Edge::Left, left, std::max(StripWidth, needed));
    scrollRect->PutInside();
    NextFrameDo([this] { DecideOnGuide(); }, this);
  }

  void DecideOnGuide() {
    // The tutorial is for children who have neither completed a level nor tapped a card;
    // `MathLevelItem::ClickItem` sets the same key.
    if (MathStudyProgressService::getInstance().GetTotalComplete() > 0) {
      MathUserDefaultKey::IsShowGuide.Set(1);
      DeepLink::Take("classify");
    } else if (MathUserDefaultKey::IsShowGuide.Get() == 0) {
      LoadGuide();
    }
  }

  void LoadGuide() {
    if (DeepLink::Take("classify")) return;
    // Disabled at once, although the tutorial follows 1.5 seconds later, so that `Update` reacts
    // to a touch during the wait as well.
    scrollRect->SetEnabled(false);
    guideDelay = After(1.5, [this] { StartTask(PointAtFirstLevel(this)); }, this);
  }

  static Task PointAtFirstLevel(Ref<MathLevelListUI> map) {
    map->guide = Create("MathPrefabs/MathMain/MathGuideMask", FindObject("CanvasBack"));
    map->guide->SetPosition(map->scrollContent->Child(0)->Position());
    const Ref finger = map->guide->Child(4)->GetBelow<Armature>(true);
    co_await Seconds{finger->Play("1", 1).duration};
    // A touch during the first animation destroys the tutorial and the finger with it. Then
    // neither the voice nor the second animation may start.
    if (!finger) co_return;
    AudioHelper::PlayAudio(map->audioDub, "MathMain/main_click_here");
    finger->Play("2", 0);
  }

  // The name is also the key by which `LocationStar` and the deep link find a card, so cards must
  // be named with it.
  static std::string NameOf(int levelId) { return fmt::format("levelItem{}", levelId); }

  Ref<ScrollView> scrollRect;
  Ref<Object> scrollContent;
  Ref<AudioSource> audioDub;
  // Id of the level that is shown in the middle; 0 shows the beginning of the row.
  int locationId = 0;
  Ref<Object> guide;
  Timer guideDelay;
};

DESCRIBE(MathLevelListUI, Field(scrollRect), Field(scrollContent), Field(audioDub));

}  // namespace sprout
