/*
 * Runs the panel as a chain of movements: each one carries a text, and TweenOncomplete uses that
 * text to start the next step. ShowBouncedUI drops the panel in and may start the guide. A tap on
 * a button ends the guide and either slides the panel out or plays a voice and opens the book.
 * `isAnswered` lets just one tap through for each showing.
 */
#include "english/books/BouncedCtl.h"

#include "books/BookContent.h"
#include "books/BookNavigation.h"
#include "books/read_along/Recordings.h"
#include "engine/motion/Tween.h"
#include "engine/scene/Template.h"
#include "ui/AudioHelper.h"

namespace sprout {

static constexpr const char *ReadVoice = "EnglishBook/4", *RecordVoice = "EnglishBook/2";

// On a screen 720 units high, the panel drops 550 units.
float BouncedCtl::Drop() const {
  // How far the panel drops, as a fraction of the screen's height.
  constexpr float m_multiplyNum = 0.7638889f;
  return m_multiplyNum * object->Size().y;
}

// The move is relative to where the panel is now, so the distances of successive moves add up.
void BouncedCtl::MoveBy(float up, float seconds, const char* completion) {
  MoveLocalTo(BouncedObj, Vec2(BouncedObj->LocalPosition()) + Vec2{0, up},
              {.time = seconds, .ease = Ease::Linear, .target = object, .text = completion});
}

// Takes ten steps of 0.04 seconds, 0.4 seconds in all. The opacity rises from 0.03 to 0.3, or
// falls from 0.27 to 0.
Task BouncedCtl::Darken(bool darker) {
  for (int step = 1; step <= 10; ++step) {
    co_await Seconds{0.04};
    BlackBgImg->color = Color{0, 0, 0, 0.03f * float(darker ? step : 10 - step)};
  }
}

void BouncedCtl::ShowBouncedUI(int id) {
  itemId = id;
  isAnswered = false;
  cover->SetPicture(TryLoad<Picture>(fmt::format("Sprites/bookicon/{}", id)));
  BlackBgObj->SetActive(true);
  BouncedObj->SetActive(true);
  // Remembered before the first move, because the panel is put back here after it has closed.
  originalPoint = BouncedObj->LocalPosition();
  MoveBy(-Drop() - 35, 0.25f, "moveEnd1");
  // A fade that is still running would set the same colour, so it is stopped first.
  fading.Stop();
  fading = StartTask(Darken(true));
}

// `param` is the text given to the finished movement. An empty text matches no branch and ends the
// chain.
void BouncedCtl::TweenOncomplete(std::string param) {
  if (param == "moveEnd1") {
    MoveBy(60, 0.1f, "moveEnd2");
  } else if (param == "moveEnd2") {
    // The panel overshoots and settles: -(550 + 35) + 60 - 25 = -550, exactly Drop().
    MoveBy(-25, 0.05f, "");
    // `isAnswered` is checked first, so a child who has already tapped doesn't use up the question
    // about the first time.
    const bool isplayTalk = !isAnswered && IsFirstTime("isTalkBook1");
    if (isplayTalk) guiding = StartTask(Guide());
  } else if (param == "moveEnd3") {
    // The panel has slid out of view below, so it returns to its starting point for the next
    // showing before it is hidden.
    BouncedObj->SetLocalPosition(originalPoint);
    BouncedObj->SetActive(false);
    BlackBgObj->SetActive(false);
    if (closed) closed(itemId);
  } else if (param == "moveEnd4") {
    guiding = StartTask(GuideOnRecord());
  }
}

// Points at the listen button while its voice plays, then moves the finger to the record button.
// The end of that move, "moveEnd4", starts GuideOnRecord.
Task BouncedCtl::Guide() {
  showdownplayimgBg = Create("EnglishPrefabs/EnglishBookList/LeftShadow", shadowContainer);
  showdownplayimgBg->SetLocalScale({0.7f, 0.7f, 1});
  showdownplayimgBg->SetPosition(playObj->Position());
  co_await Seconds{1};
  AudioHelper::PlayAudio(audioDub, ReadVoice);
  co_await Seconds{2};
  MoveTo(showdownplayimgBg->FindBelow("tipsBtn"), RecordObj->Position(),
         {.time = 0.5f, .ease = Ease::Linear, .target = object, .text = "moveEnd4"});
}

Task BouncedCtl::GuideOnRecord() {
  co_await Seconds{1};
  AudioHelper::PlayAudio(audioDub, RecordVoice);
  co_await Seconds{2};
  showdownplayimgBg->SetActive(false);
}

void BouncedCtl::EndGuide() {
  guiding.Stop();
  // The shadow exists only if the guide has started.
  if (showdownplayimgBg) showdownplayimgBg->SetActive(false);
}

void BouncedCtl::ClooseBtnClick() {
  // The exchange tests and sets the flag in one step, so the first tap on any of the three buttons
  // wins.
  if (std::exchange(isAnswered, true)) return;
  EndGuide();
  MoveBy(-Drop(), 0.4f, "moveEnd3");
  fading.Stop();
  fading = StartTask(Darken(false));
}

void BouncedCtl::PlayBtnClick() {
  StartTask(Enter(ReadVoice, "EnglishPictureBookScene", StatsSubModule::BookRead));
}

void BouncedCtl::RecordBtnClick() {
  StartTask(Enter(RecordVoice, "EnglishToReadScene", StatsSubModule::BookFollowRead));
}

// Both ways of opening a book come through here. The scene is loaded after the voice has had time
// to finish.
Task BouncedCtl::Enter(const char* voice, const char* scene, StatsSubModule way) {
  if (std::exchange(isAnswered, true)) co_return;
  EndGuide();
  AudioHelper::PlayAudio(audioDub, voice);
  co_await Seconds{LengthOf(audioDub->clip.get())};
  // LevelId must be set before LoadScene, so that the scene is opened for this book.
  BookSceneHelper.LevelId = itemId;
  // Done before the scene loads, and only for reading aloud; listening leaves the recordings as
  // they are.
  if (way == StatsSubModule::BookFollowRead) Recordings(itemId).DropTakes();
  BookSceneHelper.LoadScene(scene, true);
  EnglishStatsService::getInstance().ModuleClick(StatsModule::Book, itemId, way);
}

DESCRIBE(BouncedCtl, Field(BouncedObj), Field(BlackBgObj), Field(BlackBgImg), Field(cover), Field(playObj),
         Field(RecordObj), Field(shadowContainer), Field(audioDub), Field(itemId), Method(ShowBouncedUI),
         Method(ClooseBtnClick), Method(PlayBtnClick), Method(RecordBtnClick), Method(TweenOncomplete));

}  // namespace sprout
