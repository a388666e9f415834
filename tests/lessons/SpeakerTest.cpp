/*
 * Checks the spoken prompt of a lesson, the word card that goes with it, and two small rules of
 * the mathematics and literacy parts. The speaker tests start a prompt, run frames through Listen,
 * and compare how often sound began and how often the end was reported. The card test uses the
 * same frames to let its changes take effect.
 */
#include "engine/core/World.h"
#include "lessons/modules/PromptSpeaker.h"
#include "literacy/home/MainUserUi.h"
#include "math/lessons/MathLessons.h"
#include "tests/platform/TestDevice.h"

namespace sprout {
namespace {

class SpeakerTest : public DeviceTest {
 protected:
  SpeakerTest() {
    Object* object = Object::Create("speaker");
    speaker = object->Add<ToolBarSpeaker>();
    source = Object::Create("source")->Add<AudioSource>();
    clip = *Clip::Decode(*ReadFile("tests/data/sounds/beep.opus"), "beep.opus");
  }
  ~SpeakerTest() override { World::Clear(); }

  // The seconds at which a spoken prompt began.
  std::vector<int> Listen(int seconds) {
    // Runs 20 frames of 0.05 seconds for each second and notes every change from silence to sound.
    // A prompt that is already playing on entry is not noted. The frame is divided down to whole
    // seconds, so a beginning at frame 50 is stored as 2.
    std::vector<int> begins;
    bool before = speaker->IsPlaying();
    for (int frame = 0; frame < seconds * 20; ++frame) {
      RunFrame(0.05);
      if (speaker->IsPlaying() && !before) begins.push_back(frame / 20);
      before = speaker->IsPlaying();
    }
    return begins;
  }

  Ref<ToolBarSpeaker> speaker;
  Ref<AudioSource> source;
  Asset<Clip> clip;
};

TEST_F(SpeakerTest, RepeatsThePromptTwiceWhileNothingHappens) {
  speaker->ShowSpeaker(1, false);
  EXPECT_TRUE(Listen(8).empty());  // a prompt is repeated only after it was played once

  int ended = 0;
  speaker->PlayAudioClip(source, clip, [&] { ++ended; });
  // The two beginnings are the repetitions. The callback belongs to the first playing and must not
  // run again for them.
  EXPECT_EQ(Listen(30).size(), 2u);
  EXPECT_EQ(ended, 1);

  speaker->ShowSpeaker(1, false);  // starts counting the repetitions of the prompt again
  speaker->PlayAudioClip(source, clip, {});
  speaker->StopSpeaker();
  EXPECT_TRUE(Listen(10).empty());
  // After StopSpeaker even a click finds nothing to play.
  speaker->ClickSpeaker();
  EXPECT_FALSE(speaker->IsPlaying());
}

TEST_F(SpeakerTest, AlwaysReportsTheEndOfThePrompt) {
  int ended = 0;
  // Without a clip or a source nothing can play, so the end is reported within the call, before
  // any frame runs.
  speaker->PlayAudioClip(source, nullptr, [&] { ++ended; });
  EXPECT_EQ(ended, 1);
  speaker->PlayAudioClip(nullptr, clip, [&] { ++ended; });
  EXPECT_EQ(ended, 2);
  speaker->PlayAudioClip(source, clip, [&] { ++ended; });
  // Switching the object off in the middle must still report the end, or a lesson waiting for it
  // would be stuck.
  speaker->object->SetActive(false);
  Listen(5);
  EXPECT_EQ(ended, 3);
}

TEST_F(SpeakerTest, AWordCardHidesTheWordThatItAsksFor) {
  const auto made = Template::Decode(R"({ "name": "card",
    "LevelWord": { "firstWord": "first", "secondWord": "second", "firstQuestion": "first?",
      "secondQuestion": "second?", "imgFirstWord": "first", "imgSecondWord": "second" },
    "children": [ { "name": "first", "Image": {} }, { "name": "second", "Image": {} },
      { "name": "first?" }, { "name": "second?" } ] })",
                                     Folders::BuiltIn() + "/card.json");
  Object* card = (*made)->Create();
  // Joins the names of the active children in their order, each followed by a space, which is why
  // the expected texts end with one.
  auto shown = [card] {
    std::string names;
    for (Object* part : card->Children())
      if (part->IsActive()) names += part->Name() + " ";
    return names;
  };
  auto* word = card->Get<LevelWord>();
  // 2 asks for the second word: "second" is hidden and its question part is shown in its place.
  word->ShowWord("a", "b", 2);
  EXPECT_EQ(shown(), "first second? ");
  word->AnswerRight();
  // Listen is used here just to let a second of frames pass before the answered word is expected.
  Listen(1);
  EXPECT_EQ(shown(), "first second ");
  word->ShowWord("a", "b", 1);
  EXPECT_EQ(shown(), "second first? ");
  Listen(1);
}

// ---- Mathematics ----

TEST(MathLessons, StarsDependOnTheMistakes) {
  // Up to 4 mistakes keep three stars, 5 cost one and 11 cost two. A skipped lesson gets one star
  // even without mistakes.
  for (auto [skipped, wrong, stars] :
       {std::tuple(false, 0, 3), {false, 4, 3}, {false, 5, 2}, {false, 11, 1}, {true, 0, 1}})
    EXPECT_EQ(MathLessons::Stars(skipped, wrong), stars) << wrong;
  EXPECT_EQ(MathLessons::SceneNumber("Scene_3"), 3);
  EXPECT_EQ(MathLessons::SceneNumber("MathVideoScene"), 0);
  EXPECT_EQ(MathLessons::SceneCount(4), 5);
  EXPECT_EQ(MathLessons::SceneCount(3), 4);
}

TEST(IsTestDue, EveryFiveLevels) {
  // The cases fit a whole division by five compared with the tests already suggested: 9 levels
  // give 1, which is not more than 1, while 10 give 2 and make a test due.
  for (auto [learned, suggested, due] :
       {std::tuple(4, 0, false), {5, 0, true}, {9, 1, false}, {10, 1, true}, {10, 2, false}})
    EXPECT_EQ(IsTestDue(learned, suggested), due) << learned << " " << suggested;
}

}  // namespace
}  // namespace sprout
