/*
 * Shows the panel after a stage and runs the stored action that belongs to the child's choice.
 * Open starts the animation of the figure, whose listener starts that of the buttons. The end of
 * the countdown in UpdateText takes the same path as a tap on the next button: OnClickNext, then
 * Answer, which runs the action and calls Close.
 */
#include "knowledge/stages/CompletePanel.h"

#include "resources/kit/CGObject.h"
#include "ui/ByShape.h"
#include "ui/animation/AnimatorLite.h"

namespace sprout {
namespace PicbookV2 {

constexpr int ClickSound = 2;

void UpdateText::FixedUpdate() {
  if (start) text->text = fmt::format("{}s后进入下一关", time);
  // Takes the flag and the action away before the call, so that one countdown starts one stage. If
  // `callback` were cleared after the call, a new one set in the meantime would be lost.
  if (!std::exchange(isNext, false)) return;
  LogInfo("下一关");
  if (Action once = std::exchange(callback, {})) once();
}

void CompletePanel::Start() {
  Vec3 place = gameset_collect->Position();
  place.x = ByShape{4, 5.1f, place.x}.Now();
  gameset_collect->SetPosition(place);
}

void CompletePanel::Init() {
  LogInfo("实例完成面板");
  Open("complete_button_appear", {5});
}

void CompletePanel::InitGameset() { Open("complete_gameset_button_appear", {0, 1, 4}); }

void CompletePanel::Open(const char* buttonsState, std::initializer_list<int> sounds) {
  // Must be set at each opening, because UpdateText empties it when it runs the action.
  updateText->callback = [this] { OnClickNext(); };
  panel->SetActive(true);
  blockCanvas->SetActive(true);
  auto* figure = panel->Get<AnimatorLite>();
  figure->AddListener("idle", true, [this, buttonsState] {
    animator->SetEnabled(true);
    animator->Play(buttonsState);
  });
  figure->Play("idle");
  for (int sound : sounds)
    if (AudioSource* voice = PlayOneShot(gameset.at(sound)))
      voice->object->SetParent(panel);  // so that it falls silent when the panel closes
}

std::array<Object*, 6> CompletePanel::Buttons() const {
  return {replay, next, gameset_replay, gameset_next, gameset_home, gameset_collect};
}

void CompletePanel::Close() {
  panel->SetActive(false);
  blockCanvas->SetActive(false);
  // The animation sets the fields of the countdown, so it is stopped before they are reset;
  // otherwise it could set them again.
  animator->SetEnabled(false);
  for (Object* button : Buttons()) button->SetActive(false);
  updateText->start = updateText->isNext = false;
  updateText->text->text = "";
}

void CompletePanel::Halt(bool on) {
  animator->speed = on ? 0 : 1;
  for (Object* button : Buttons()) button->Get<Button>()->SetEnabled(!on);
}

// Runs the action of a button and closes the panel. Receives a copy of the action, because the action may
// change those that the panel stores.
void CompletePanel::Answer(Action action) {
  if (action) action();
  // Close leaves the stored actions alone, because `action` may just have set those of the next
  // stage.
  Close();
}

void CompletePanel::OnClickNext() {
  PlayOneShot(gameset.at(ClickSound));
  Answer(nextCallback);
}

void CompletePanel::OnClickReplay() {
  PlayOneShot(gameset.at(ClickSound));
  Answer(replayCallback);
}

void CompletePanel::OnClickHome() { Answer(homeCallback); }

void CompletePanel::OpenCollect() {
  if (openCollectPage) openCollectPage();
}

}  // namespace PicbookV2

using PicbookV2::CompletePanel, PicbookV2::UpdateText;
DESCRIBE(UpdateText, Field(start), Field(time), Field(isNext), Field(text));
DESCRIBE(CompletePanel, Field(panel), Field(blockCanvas), Field(replay), Field(next), Field(gameset_replay),
         Field(gameset_home), Field(gameset_next), Field(gameset_collect), Field(animator), Field(updateText),
         Field(gameset), Method(OnClickNext), Method(OnClickReplay), Method(OnClickHome),
         Method(OpenCollect));

}  // namespace sprout
