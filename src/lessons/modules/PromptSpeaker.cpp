/*
 * Plays prompts and repeats them while the child is idle. PlayAudioPath and PlayAudioClip store
 * the sound and the action for its end, and PlaySoundAnim starts it. A task that waits for the
 * length of the clip then calls StopSoundAnim, which runs the action and starts counting idle
 * seconds. Update advances this count, and a touch sets it back to 0. The derived classes add
 * pictures and call ShowPrompt to permit repetitions again.
 */
#include "lessons/modules/PromptSpeaker.h"

#include "engine/scene/Template.h"
#include "lessons/LevelSceneHelper.h"
#include "progress/characters/ChineseDictionaryService.h"
#include "resources/lists/LevelResService.h"
#include "resources/loading/AsyncImageBehaviour.h"
#include "resources/loading/BundleRegistry.h"

namespace sprout {

constexpr std::string_view TipsShown = "UserDefaultKey_ShowWordTips";

void PromptSpeaker::Update() {
  if (Pointer::WentDown()) waitTime = 0;
  // The rest of a second is kept: after 2.5 seconds, the method is called twice and 0.5 remains.
  for (second += Time::Delta(); second >= 1; second -= 1) InvokeMethod1();
}

void PromptSpeaker::InvokeMethod1() {
  if (isStop) return;
  // Counting from 0, three calls raise the value to 3, and the fourth one repeats the prompt.
  if (waitTime > 2) {
    // Stops the count until the child touches the screen or a prompt ends. Otherwise a long prompt
    // would bring up the next repetition while it is still playing.
    waitTime = Disarmed;
    if (playingAudio || autoPlayTimes > 1) return;
    ++autoPlayTimes;
    PlaySoundAnim();
  }
  ++waitTime;
}

void PromptSpeaker::ShowPrompt() {
  autoPlayTimes = 0;
  isStop = false;
}

void PromptSpeaker::PlayAudioPath(AudioSource* source, std::string path, Action end) {
  audioSource = source;
  audioPath = std::move(path);
  audioClip = {};
  // Replaces the action of an earlier prompt that is still playing; that action won't run any
  // more.
  actionPlayEnd = std::move(end);
  PlaySoundAnim();
}

void PromptSpeaker::PlayAudioClip(AudioSource* source, Asset<Clip> clip, Action end) {
  audioSource = source;
  // PlaySoundAnim prefers the path, so an old one would be played instead of the clip.
  audioPath.clear();
  audioClip = std::move(clip);
  actionPlayEnd = std::move(end);
  PlaySoundAnim();
}

void PromptSpeaker::ClickSpeaker() {
  if (!isStop) PlaySoundAnim();
}

// Plays the prompt that tells the child what to do. `actionPlayEnd` runs at its end. It also runs if there is
// no sound, because screens wait for it.
void PromptSpeaker::PlaySoundAnim() {
  // Without this, the timer of an interrupted prompt would end the new one too early.
  ending.Stop();
  playingAudio = true;
  if (animatorSound) animatorSound->Play("2");
  Asset<Clip> clip = audioPath.empty() ? audioClip : ResourcesUtil::Load<Clip>(audioPath);
  if (!clip || !audioSource) return StopSoundAnim();
  // The task is global and can outlast this component, so it holds a Ref and tests it before the
  // call.
  PlayAudio(audioSource, clip, [self = Ref(this)] {
    if (self) self->StopSoundAnim();
  });
}

void PromptSpeaker::PlayAudio(AudioSource* source, Asset<Clip> clip, Action callback) {
  source->Play(clip);
  ending = StartGlobalTask(AudioEffectCallback(clip->Length(), std::move(callback)));
}

Task PromptSpeaker::AudioEffectCallback(float time, Action callback) {
  co_await Seconds{time};
  callback();
}

void PromptSpeaker::StopSoundAnim() {
  playingAudio = false;
  if (animatorSound) animatorSound->Play("1");
  waitTime = 0;
  // The action is taken out before it runs, because it may start another prompt with an action of
  // its own. This also keeps repetitions from running it again.
  if (Action end = std::exchange(actionPlayEnd, {})) end();
}

void ToolBarSpeaker::ShowSpeaker(int wordIndex, bool showWord) {
  ShowPrompt();
  if (!showWord) {
    ShowCard(false);
    if (imgWord) imgWord->object->SetActive(false);
    if (animatorSound) animatorSound->object->SetActive(true);
    return;
  }
  // In level 12, the indices 1 to 5 select the levels 7 to 11.
  int level = wordIndex + LevelSceneHelper::LevelId - 6;
  const auto* character = ChineseDictionaryService::getInstance().GetChineseByLevelId(level);
  if (!character || !imgWord) return;
  imgWord->SetPicture(Load<Picture>("Sprites/ChineseNew/1200/" + character->word));
  imgWord->color = Color{0, 0, 0, 1};
  imgWord->object->SetActive(true);
  ShowCard(true);
}

void ToolBarSpeaker::ShowCard(bool shown) {
  if (wordCard) wordCard->SetActive(shown);
}

void ToolBarSpeaker::ResetWord() {
  ShowCard(false);
  if (!imgWord) return;
  imgWord->color = Color{0, 0, 0, 0};
  imgWord->object->SetActive(true);
}

static void LoadCardPicture(Image* image, const std::string& path) {
  // The picture arrives later, when the card may already be gone. The image is therefore held as a
  // Ref, and it is enabled only when it has its picture.
  AsyncImageBehaviour::GetInstance()->LoadSprite(path, [=, image = Ref(image)](Asset<Picture> picture) {
    if (!picture) return LogWarning("Error Downloading Texture2D {}", path);
    if (!image) return;
    image->SetPicture(picture);
    image->SetEnabled(true);
  });
}

void LevelSpell::ShowSpell(std::string) { ShowPrompt(); }
void LevelSpell::LoadImage(Image* image, std::string imgName) {
  const std::string folder = commonPath.empty() ? LevelSceneHelper::GetGameCommonPath() : commonPath;
  LoadCardPicture(image, folder + "level_spell/" + imgName + ".png");
}

void LevelWord::LoadImage(Image* image, std::string imgName) {
  std::string folder = LevelResService::getInstance().GetCommonPath(LevelSceneHelper::LevelId);
  LoadCardPicture(image, folder + "level_word/" + imgName + ".png");
}

void LevelWord::ShowWord(std::string firstPic, std::string secondPic, int index) {
  // ShowHint reads this field to place the hand, so it must be set first.
  studyIndex = index;
  // The hint appears only once; ShowHint stores that it has been shown.
  if (Preferences::GetInt(TipsShown) == 0) ShowHint();
  ShowPrompt();
  LoadImage(imgFirstWord, std::move(firstPic));
  LoadImage(imgSecondWord, std::move(secondPic));
  // With index 2, the first word and the second question mark are visible; otherwise it is the
  // other way round.
  bool asksSecond = studyIndex == 2;
  firstWord->SetActive(asksSecond);
  firstQuestion->SetActive(!asksSecond);
  secondWord->SetActive(!asksSecond);
  secondQuestion->SetActive(asksSecond);
}

void LevelWord::ShowHint() {
  Preferences::Set(TipsShown, 1);
  tips = Create("Prefabs/Level/LevelWordTips", object);
  if (!tips) return;
  tips->SetName("LevelWordTips");
  tips->SetLocalScale(100);
  tips->SetSiblingIndex(1);
  // The hand goes to the side of the covered word: 45.8 for the second one, -52 for the first.
  tips->SetLocalPosition({studyIndex == 2 ? 45.8f : -52, 2.4f, 0});
}

void LevelWord::AnswerRight() {
  // The task is solved, so the prompt is no longer repeated, and taps are ignored until ShowPrompt
  // is called again.
  isStop = true;
  if (tips) Destroy(tips);
  (studyIndex == 2 ? secondWord : firstWord)->SetActive(true);
  (studyIndex == 2 ? secondQuestion : firstQuestion)->SetActive(false);
}

void LevelWordTips::Update() {
  // The share grows by 1 with each run of the animation, so the hand freezes after the third run;
  // it isn't removed.
  if (animator && animator->Share() >= maxLoopCounts) animator->speed = 0;
}

DESCRIBE(PromptSpeaker, Field(animatorSound), Field(audioSource), Field(isStop), Method(PlayAudioPath),
         Method(PlayAudioClip), Method(ClickSpeaker), Method(ClickSpell));
DESCRIBE(ToolBarSpeaker, Base(PromptSpeaker), Field(imgWord), Field(wordCard), Method(ShowSpeaker),
         Method(StopSpeaker));
DESCRIBE(LevelSpell, Base(PromptSpeaker), Field(imgSpell), Field(commonPath), Method(ShowSpell),
         Method(StopSpell), Method(LoadImage));
DESCRIBE(LevelWord, Base(PromptSpeaker), Field(firstWord), Field(secondWord), Field(firstQuestion),
         Field(secondQuestion), Field(imgFirstWord), Field(imgSecondWord), Method(ShowWord),
         Method(AnswerRight), Method(StopWord), Method(LoadImage));
DESCRIBE(LevelWordTips, Field(animator), Field(maxLoopCounts));

}  // namespace sprout
