/*
 * Runs the eggs as chains of animations in which the end of one state starts the next step. A
 * small egg flies to the counter, and `index` moves on when it lands. The big egg starts in state
 * "1" and opens half a second after "2" ends, or earlier if it is tapped. When state "3" ends,
 * `collectOver` hands control back to the owner.
 */
#include "books/pages/PicBookEgg.h"

#include "books/shelf/PicBookState.h"
#include "platform/ApplicationUtil.h"
#include "resources/kit/CGObject.h"
#include "ui/animation/AnimatorLitePlugin.h"
#include "ui/animation/TweenPlugin.h"
#include "ui/buttons/TriggerButton.h"

namespace sprout {
namespace {

// The places at which the five small eggs appear, then the counter's animation for each egg.
constexpr Vec3 pos[] = {
    {-3.57f, 1.27f, 0}, {-3.57f, -1.27f, 0}, {0, -1.27f, 0}, {-3.57f, -1.27f, 0}, {-3.57f, 1.27f, 0}};
constexpr const char* _tag[] = {"zero2one", "one2two", "two2three", "three2four", "four2five"};

void ShowPlaying(Object* figure, const char* state) {
  figure->SetActive(true);
  AnimatorLitePluginUtil::Play(figure, state);
}

void AtEnd(Object* figure, const char* state, Action action) {
  AnimatorLitePluginUtil::Listener(figure).AddListener(state, true, std::move(action));
}

}  // namespace

void PicBookEgg::InitEgg() {
  for (auto& figure : {huiben_egg_random, huiben_egg_end, huiben_egg_light, huiben_panel, huiben_egg_right})
    figure->SetActive(false);
  AtEnd(huiben_egg_right, "end", [this] {
    ShowEndEgg();
    huiben_egg_right->SetActive(false);
  });
  AtEnd(huiben_egg_end, "2", [this] {
    // Cancels an earlier timer first, so that at most one is waiting to open the egg.
    opening.Cancel();
    opening = After(0.5, [this] { OnClick(); }, this);
  });
  AtEnd(huiben_egg_end, "3", [this] {
    huiben_egg_end->SetActive(false);
    if (collectOver) collectOver();
  });
  AtEnd(huiben_egg_light, "idle", [this] { huiben_egg_light->SetActive(false); });
  AnimatorLitePluginUtil::Listener(huiben_egg_light).AddListener("idle", false, [this] {
    After(0.2, [this] { ShowPlaying(huiben_panel, "idle"); }, this);
  });
  if (ApplicationUtil::IsDeviceForPad()) huiben_egg_end->SetLocalScale({0.75f, 0.75f, 1});
}

void PicBookEgg::ShowEndEgg() { ShowPlaying(huiben_egg_end, "1"); }

void PicBookEgg::OnClick() {
  opening.Cancel();
  // The tap and the timer both end up here. The first one sets `isOpened`, so the egg can't open
  // twice.
  if (std::exchange(isOpened, true)) return;
  huiben_egg_end->Get<TriggerButtonComponent>()->Interactable = false;
  // Waits for the next frame, because a tap can come at the moment in which the egg starts to rock (animation
  // "2"). Rocking would then replace the opening of the egg (animation "3").
  NextFrameDo([this] { AnimatorLitePluginUtil::Play(huiben_egg_end, "3"); }, this);
  ShowPlaying(huiben_egg_light, "idle");
  CGObject::PlaySingleAudio("collect_over_mp3", collect_over_mp3);
}

void PicBookEgg::Appear() {
  // `index` is 0 to 4 while eggs are left and 5 after the last one has landed.
  if (index >= std::ssize(pos)) return;
  huiben_egg_random->SetLocalPosition(pos[index]);
  ShowPlaying(huiben_egg_random, "appear");
}

void PicBookEgg::DoMove(Action action) {
  // With no egg left, `action` is not called either, so a caller must not rely on it to go on.
  if (index >= std::ssize(pos)) return;
  Record flight;
  flight["position"] = Conversion<Vec3>::To(huiben_egg_right->Position());
  flight["time"] = 0.6;
  flight["easeType"] = "linear";
  TweenPlugin::TweenMoveTo(huiben_egg_random, flight, [this, action] {
    huiben_egg_random->SetActive(false);
    // The animation is chosen before `index` is raised: the first egg plays "zero2one" and leaves
    // `index` at 1.
    ShowPlaying(huiben_egg_right, _tag[index++]);
    // Must be cleared before `action` runs. An action that ends the book would otherwise be
    // ignored, since `ShowOver` in PicBookPlayManager returns while `isPlay` is true.
    isPlay = false;
    if (action) action();
  });
}

DESCRIBE(PicBookEgg, Field(huiben_egg_right), Field(huiben_egg_random), Field(huiben_egg_end),
         Field(huiben_egg_light), Field(huiben_panel), Field(collect_over_mp3), Field(index), Field(isPlay),
         Method(ShowEndEgg), Method(OnClick), Method(Appear), Method(DoMove));

}  // namespace sprout
