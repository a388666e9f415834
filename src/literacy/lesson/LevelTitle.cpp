/*
 * Runs the title as a small state machine in Update: animation "1", then "2" together with the
 * voice, then the level's first scene. Two flags must both be true before that scene loads:
 * `completeAnim`, set when "2" has ended, and `completeAudio`, set by the voice's callback, by a
 * missing file or by the time limit. The sounds of the first animation run in a separate task,
 * which Update doesn't wait for.
 */
#include "literacy/lesson/LevelTitle.h"

#include "engine/draw/SpriteView.h"
#include "engine/files/Files.h"
#include "lessons/LevelSceneHelper.h"
#include "navigation/loading/LoadingCtrl.h"
#include "platform/ApplicationUtil.h"
#include "progress/characters/ChineseDictionaryService.h"
#include "resources/lists/LevelResService.h"
#include "resources/loading/AsyncImageBehaviour.h"
#include "ui/AudioHelper.h"

namespace sprout {

// How many seconds the title screen waits at most for its voice. If the sound can't be played, nothing
// reports its end.
constexpr double LongestTitle = 8;

void LevelTitle::Awake() {
  if (animTitle && ApplicationUtil::IsDeviceForPad()) animTitle->object->SetLocalScale({0.78f, 0.78f, 1});
}

void LevelTitle::Start() {
  ShowPicture();
  playStatus = PlayStatus::PlayAnim1;
  animTitle->Play("1");
}

void LevelTitle::ShowPicture() {
  std::string file = LevelResService::getInstance().GetStudyPath(LevelSceneHelper::LevelId) + "title.png";
  auto* display = zi->Child("display")->Get<SpriteView>();
  if (!FileExists(file)) {  // if the level has no title picture, shows its character instead
    const auto* character =
        ChineseDictionaryService::getInstance().GetChineseByLevelId(LevelSceneHelper::LevelId);
    if (character) display->picture = TryLoad<Picture>("Sprites/ChineseNew/1200/" + character->word);
    return;
  }
  // The picture arrives later, when the view may be gone. If there is no picture, the view keeps
  // what it showed.
  AsyncImageBehaviour::GetInstance()->LoadSprite(file, [display = Ref(display)](Asset<Picture> picture) {
    if (picture && display) display->picture = picture;
  });
}

void LevelTitle::Update() {
  if (completeAnim) {
    // Waits until the voice has ended, and until no other scene is loading. Otherwise the level's first scene
    // wouldn't load.
    if (!completeAudio || isLeaving || LoadingCtrl::getInstance().IsLoading) return;
    // Update can run again before the scene changes, so this flag limits LoadFirstScene to one
    // call.
    isLeaving = true;
    return LevelSceneHelper::LoadFirstScene();
  }
  if (animTitle->Share() < 1) return;
  // The state's name is checked too, so that a finished "1" isn't taken for the end of "2".
  if (playStatus == PlayStatus::PlayAnim1 && animTitle->StateName() == "1") {
    playStatus = PlayStatus::PlayAnim2;
    animTitle->Play("2");
    PlayTitle();
  } else if (playStatus == PlayStatus::PlayAnim2 && animTitle->StateName() == "2") {
    playStatus = PlayStatus::PlayAnim2Complete;
    completeAnim = true;
  }
}

void LevelTitle::PlayTitle() {
  std::string file = LevelResService::getInstance().GetStudyPath(LevelSceneHelper::LevelId) + "1.mp3";
  if (!FileExists(file)) {
    completeAudio = true;
    return;
  }
  StartTask(AudioHelper::PlayDownloadAudio(audioDub, file, [self = Ref(this)] {
    if (self) self->completeAudio = true;
  }));
  // Ends the wait only if nothing is playing. A voice of 10 seconds is still playing after 8, so
  // it may finish, and its callback sets the flag.
  After(LongestTitle, [this] { completeAudio = completeAudio || !audioDub || !audioDub->IsPlaying(); }, this);
}

Task LevelTitle::PlaySweetConeAnimator() {
  Ref<AudioSource> source = AudioDubSound;
  // If "1" lasts 1.5 seconds, the first sound starts after 1.3. If that sound lasts 0.5 seconds,
  // the second one follows after 1.8.
  co_await Seconds{GetLengthByName(*animTitle, "1") - 0.2};
  Asset<Clip> first = Load<Clip>("Audios/LevelTitle/dengdeng");
  if (source) source->Play(first);
  co_await Seconds{first ? first->Length() : 0};
  AudioHelper::PlayAudio(source, "LevelTitle/zef_ha");
}

DESCRIBE(LevelTitle, Field(animTitle), Field(zi), Field(audioDub), Field(AudioDubSound),
         Method(StartSweetCone));

}  // namespace sprout
