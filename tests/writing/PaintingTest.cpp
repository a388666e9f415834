/*
 * Tests the painting lesson, from its small helpers up to whole word cards. PaintingTest loads a
 * card's bundles and scene, drives it with simulated finger paths and button taps, and reads the
 * outcome back from canvas pixels, step numbers and saved pictures. Pictures are written by
 * background jobs, so a test has to settle before it looks at a file. SmallCanvasTest replaces the
 * card by a single tiny canvas, where single pixels can be counted. The last tests build their own
 * buttons, figures and painters.
 */
#include <malloc.h>

#include <filesystem>
#include <fstream>

#include "engine/motion/Tween.h"
#include "engine/physics/HitShapes.h"
#include "engine/scene/Scenes.h"
#include "platform/PathHelper.h"
#include "tests/Waiting.h"
#include "tests/writing/WritingTest.h"
#include "writing/painter/RenderTexturePainter.h"
#include "writing/painting/CourseScript.h"
#include "writing/painting/DragonBonesUtil.h"
#include "writing/painting/MainActivity.h"
#include "writing/painting/PaintingCache.h"
#include "writing/painting/PaintingLinks.h"
#include "writing/painting/SceneScaffolding.h"
#include "writing/painting/Texture2DDrawUtil.h"

namespace sprout {

TEST(PixelDatas, ReadsPairsOfNumbersOnly) {
  // The second pair has its keys in reverse order, so values must be matched by name: it reads as
  // x 11, y 5.
  auto read = PixelDatas::Read(R"({"name":"a","matrix":[{"x":10,"y":4},{"y":5,"x":11}]})");
  ASSERT_TRUE(read);
  ASSERT_EQ(read->matrix.size(), 2u);
  EXPECT_EQ(std::pair(read->matrix[1].x, read->matrix[1].y), std::pair(11, 5));
  EXPECT_TRUE(PixelDatas::Read(R"({"matrix":[]})")->matrix.empty());
  // An empty matrix is valid, a missing one is not. One bad entry spoils the whole text: a bare
  // number, a fraction, a pair without y, or 4294967296, which is 2^32 and would become 0 if cut
  // to 32 bits.
  for (const char* text : {"[]", "{", "{}", R"({"matrix":[1]})", R"({"matrix":[{"x":1.5,"y":1}]})",
                           R"({"matrix":[{"x":4294967296,"y":1}]})", R"({"matrix":[{"x":1,"z":1}]})"})
    EXPECT_FALSE(PixelDatas::Read(text)) << text;
}

TEST(PaintingCache, KeepsNamesInsideItsFolder) {
  // Each text is tried both as the folder and as the file name. A refusal shows as an empty path.
  for (std::string name : {"..", "../x", "a/b", "a\\b", "/etc", ""}) {
    EXPECT_EQ(PaintingCache::PathOf(name, "a.png"), "") << name;
    EXPECT_EQ(PaintingCache::PathOf("Pig", name), "") << name;
  }
  // The round trip covers all of EncryptKey::Original, then a space and a character that takes
  // several bytes in UTF-8.
  std::string all = std::string(EncryptKey::Original) + " 猪";
  EXPECT_EQ(EncryptKey::DeEncrypt(EncryptKey::Encrypt(all)), all);
}

// Canvas, InkAt and PaintToTheEnd go through `lesson`, which only Open sets, so a test has to call
// Open before them.
class PaintingTest : public WritingTest {
 protected:
  void TearDown() override {
    PaintingLinks::Get() = {};
    WritingTest::TearDown();
    // Settling after the base class has cleaned up keeps a job that is still running from reaching
    // into the next test.
    Settle();
  }
  static void Settle() {
    EXPECT_TRUE(Await([] { return RunningJobs() == 0; }));
  }
  // Opens a word card and waits until the first area can be painted.
  void Open(const std::string& word) {
    PaintCourseKey.Set(1);
    std::string folder = "build/assets/Developer/Cards/" + word + "/resource_android/";
    Bundle::SetCurrent(*Bundle::Open(folder + "levelresources"));
    // The scene's own bundle is mounted just for loading and unmounted once the load is done,
    // while levelresources stays the current bundle.
    Bundle::Mount(*Bundle::Open(folder + "scene_1"));
    SceneLoad load = Scenes::Load("scene_1");
    ASSERT_TRUE(PassUntil([&] { return load.IsDone(); }));
    Bundle::Unmount(folder + "scene_1");
    lesson = FindFirst<MainActivity>();
    Run(1.2);
  }
  // Steps count from 1 but the list from 0, so step 1 is entry 0.
  Drawable& Canvas(int step) { return *lesson->draw_picture_list[step - 1]->Get<Drawable>(); }
  // Takes a place in the world, so that tests need not know the size or position of a canvas. The
  // fraction of a pixel is dropped.
  Pixel InkAt(int step, Vec2 world) {
    Vec2 pixel = Canvas(step).WorldToPixelCoordinates(world);
    return Canvas(step).Painting()->At(int(pixel.x), int(pixel.y));
  }
  static void Tap(std::string_view name) { Drag({FindObject(name)->Position()}); }
  // The path of a finger that scribbles, from edge to edge in each frame.
  static std::vector<Vec2> Scribble() {
    std::vector<Vec2> way;
    // The 28 points swing between x -3.5 and 2.2 while y falls in steps of 0.2 from 2.8 to -2.6.
    for (int i = 0; i < 28; ++i) way.push_back({i % 2 ? 2.2f : -3.5f, 2.8f - 0.2f * float(i)});
    return way;
  }
  void PaintToTheEnd() {
    // Stops before the last area, because that one is closed with "finish" instead of "next".
    for (size_t step = 1; step < lesson->draw_picture_list.size(); ++step) {
      Drag(Scribble());
      Tap("next");
      Run(1.2);
    }
    Drag(Scribble());
    Tap("finish");
    Run(2.6);
  }

  // All three have the same height and are 1.35 apart, so a straight line from Left to Right would
  // run through Middle.
  static constexpr Vec2 Left{-2, -0.6f}, Middle{-0.65f, -0.6f}, Right{0.7f, -0.6f},
      Beside{-6, 0};  // a place next to the apple
  static constexpr Pixel Orange{254, 140, 35, 255};
  Ref<MainActivity> lesson;
};

TEST_F(PaintingTest, InkAppearsAtOnceAndAStrokeEndsWhereTheFingerIsLifted) {
  Open("apple");
  // The finger stays down, so the ink is checked before any lifting. The next drag takes the
  // finger off the shape and lifts it there.
  Drag({Left}, false);
  EXPECT_EQ(InkAt(1, Left), Orange);
  Drag({Beside});
  // A pen that remembered its last place would now draw from the left across Middle.
  Drag({Right});
  EXPECT_EQ(InkAt(1, Middle), Pixel{}) << "no line joins two strokes";
  // Raises the flick to y 0.2, a height that none of the drags so far has passed.
  const Vec2 above{0, 0.8f};
  Flick(Left + above, Middle + above, Right + above);
  EXPECT_EQ(InkAt(1, Left + above), Orange) << "where the finger came down";

  auto way = Scribble();
  way.push_back(Beside);
  Drag(way);
  EXPECT_TRUE(lesson->next->IsActive());
  EXPECT_EQ(Canvas(1).Painting()->At(0, 0), Pixel{}) << "beside the shape";
  EXPECT_EQ(Canvas(2).Coloured(), 0);
  Settle();
  // The folder is "Apple" although the card was opened as "apple", and the file name is the
  // encrypted name of the canvas.
  std::string file = PaintingCache::PathOf("Apple", EncryptKey::Encrypt("canvas1") + ".png");
  Vec2 pixel = Canvas(1).WorldToPixelCoordinates(Middle);
  // Middle was still blank before the scribble, so orange here shows that the file holds the
  // latest state and not an earlier one.
  EXPECT_EQ((*Picture::Decode(*ReadFile(file)))->At(int(pixel.x), int(pixel.y)), Orange)
      << "the last stroke's";
  // The cached pictures live only as long as the lesson: once the world is cleared and the jobs
  // are done, their folder has to be gone.
  World::Clear();
  Settle();
  EXPECT_FALSE(FolderExists(Folders::Data() + "/CacheOfPainting"));
}

TEST_F(PaintingTest, StepsStayInOrderWhateverButtonsArePressed) {
  Open("house");
  Drag(Scribble());
  Tap("blue");
  Tap("eraser");
  Drag({Middle});
  Tap("next");
  // A quick child paints the second area before it has appeared. It is then shown at once.
  Drag(Scribble());
  EXPECT_EQ(InkAt(2, {-0.65f, 0.5f}), (Pixel{117, 97, 249, 255})) << "the marked pen, not the eraser";
  EXPECT_EQ(Canvas(2).object->Layer(), 0);
  // This press follows without the usual wait after "next" and must not add a step: the lesson is
  // still at 2 afterwards.
  Tap("next");
  Run(1.2);
  EXPECT_EQ(lesson->_step, 2);

  Tap("next");
  // Comes right after "next" and must be ignored, or the step would be 2 instead of 3. The
  // drawer's current_id has to agree with the step.
  Tap("pre");
  Run(1.2);
  EXPECT_EQ(std::pair(lesson->_step, lesson->drawerManager->current_id), std::pair(3, 3));
  // From step 3, two presses lead to 1 and the third must change nothing.
  for (int i = 0; i < 3; ++i) Tap("pre");
  EXPECT_EQ(std::pair(lesson->_step, lesson->drawerManager->current_id), std::pair(1, 1));
  EXPECT_EQ(Canvas(2).object->Layer(), PaintingLayer::Hidden);
  Drag({Middle});
  Tap("next");
  Run(1.2);
  EXPECT_TRUE(lesson->next->IsActive()) << "the second canvas is still done";
}

TEST_F(PaintingTest, TheFigureGetsThePaintAndTheResultIsSavedUnderTheCardsNumber) {
  // The number turns up again as the folder "7" in the path of the saved picture.
  PaintingLinks::Get().LevelId = [] { return 7; };
  Open("apple");
  Draw::JsonMono* states = nullptr;
  {
    Building together;
    states = lesson->object->Add<Draw::JsonMono>();
    // Both entries have the same name, so only the index can show that the second one, index 1,
    // was played.
    states->jsondata = R"({"access_code":1,"state":[{"n":"3"},{"n":"3"}]})";
  }
  PaintToTheEnd();
  Settle();
  auto file = ReadFile(PathHelper::GetSaveDirectory(AppType::English) + "Paint/CategoryPic/7/paint.png");
  ASSERT_TRUE(file);
  auto result = *Picture::Decode(*file);
  EXPECT_EQ(result->size(), (Vec2{148, 174}));
  EXPECT_EQ(result->At(2, 2), Pixel{});
  // 74 is half the width of 148, so this pixel lies on the figure's centre line, while the corner
  // checked before stays transparent.
  EXPECT_EQ(result->At(74, 40), Orange);

  lesson->ChangeDragonBonesStatus(true);
  Run(3);
  EXPECT_EQ(std::pair(states->index, lesson->dragonBones->LastAnimation()), std::pair(1, std::string("3")));
  Run(1.2);
  EXPECT_EQ(lesson->dragonBones->CurrentAnimation(), "2");
}

TEST_F(PaintingTest, IsQuickAndTwentyCardsLeakNoMemory) {
  // Puts off the regular drawing of frames, so that the measured time is mostly that of painting.
  // CaptureScreen below draws a frame where one is needed.
  paintEvery = 1'000'000'000;
  Open("apple");
  // The scribble takes one frame per point, so the total is divided by its 28 points. The limit of
  // 0.005 is 5 ms.
  double frame = Effort([] { Drag(Scribble()); }) / double(Scribble().size());
  RecordProperty("frame_ms", std::to_string(frame * 1000));
  EXPECT_LT(frame, 0.005);

  auto memoryAfter = [&](int cards) {
    for (int i = 0; i < cards; ++i) {
      Open(i % 2 ? "apple" : "house");
      PaintToTheEnd();
      Settle();
      CaptureScreen();  // drawing a frame makes the graphics card release unused pictures
    }
    // Large blocks such as pictures may be mapped outside the heap and are counted in hblkhd only,
    // so both numbers are needed.
    return int64_t(mallinfo2().uordblks + mallinfo2().hblkhd);
  };
  // The first four cards fill whatever is loaded once and kept. Only the growth over twenty more
  // counts, and two leaked canvases of 1.6 MB would already exceed the limit.
  int64_t before = memoryAfter(4), grown = memoryAfter(20) - before;
  RecordProperty("grown_bytes", std::to_string(grown));
  EXPECT_LT(grown, 2'000'000) << "the apple's first canvas alone has 1.6 MB";
}

// Tests with an area to paint on a canvas of 10 × 10 pixels. `matrix` lists the pixels that belong to the
// area.
class SmallCanvasTest : public PaintingTest {
 protected:
  // The pixel list is written to built-in/Card whatever `cardFolder` says. That argument only
  // changes the folder the manager is told to use.
  Drawable& Make(const std::string& matrix, const std::string& cardFolder = "Card") {
    Folders::Set(folder / "built-in", folder / "data");
    std::filesystem::create_directories(folder / "built-in/Card/Json");
    std::ofstream(folder / "built-in/Card/Json/canvas.json") << R"({"matrix":[)" << matrix << "]}";
    Object::Create("manage")->Add<DrawerManager>()->folder = cardFolder;
    Object* object = Object::Create("canvas");
    object->Add<SpriteView>()->picture = Asset(Picture::Blank(10, 10, {1, 1, 1, 1}));
    auto* canvas = object->Add<Drawable>();
    Run(0.1);
    canvas->NextStep = [this] { ++done; };
    return *canvas;
  }
  int done = 0;
};

TEST_F(SmallCanvasTest, IsDoneWhenHalfOfTheListedPixelsArePainted) {
  // Only two different pixels lie inside the picture, (9,9) and (5,5), so painting one gives 0.5.
  // If the duplicate counted, it would be 2 of 3. Unchecked, (12,0) would be index 12 in rows of
  // ten, which is (2,1).
  Drawable& canvas = Make(R"({"x":9,"y":9},{"x":9,"y":9},{"x":5,"y":5},
                             {"x":12,"y":0},{"x":-1,"y":3},{"x":0,"y":10},{"x":2147483647,"y":2147483647})");
  canvas.ExecuteAsync();
  canvas.MarkPixelsToColour({10, 10}, 1, {});
  EXPECT_EQ(canvas.Coloured(), 0.5f);
  EXPECT_EQ(std::ranges::count(canvas.Painting()->Read(), Orange), 1) << "nothing wraps to another row";
  canvas.ExecuteAsync();
  canvas.MarkPixelToChange(9, 9, PenColour::From({1, 1, 1, 0.01f}));
  canvas.ExecuteAsync();
  // ExecuteAsync ran twice after the half was reached, yet the next step may be asked for only
  // once.
  EXPECT_EQ(done, 1);
}

TEST_F(SmallCanvasTest, TheNameOfAPixelFileCannotBeAPath) {
  // From the built-in folder this path leads to the very file that Make writes, so only the
  // refusal of ".." keeps it unread. Its single pixel gets painted, and `done` would become 1 if
  // the list had been loaded.
  Drawable& canvas = Make(R"({"x":5,"y":5})", "../built-in/Card");
  canvas.MarkPixelsToColour({5, 5}, 1, {});
  canvas.ExecuteAsync();
  EXPECT_EQ(done, 0);
  EXPECT_FALSE(canvas.ExistOriginalFlie("a.png"));
  Settle();
  EXPECT_FALSE(FolderExists(Folders::Data() + "/built-in"));
}

TEST_F(PaintingTest, SpriteButtonsShrinkShakeAndStopOneByOne) {
  using enum NSButton::Status;
  NSButton right("right", True), wrong("wrong", False);
  int clicks = 0, errors = 0;
  // Both buttons share the two counters: the one made with True adds to `clicks`, the one made
  // with False to `errors`.
  for (NSButton* button : {&right, &wrong}) {
    Object* object = Object::Create(button->buttonName);
    object->SetPosition({button == &right ? 2.f : -2.f, 0});
    object->Add<HitCircle>();
    button->LinkToSceneObject(object, NSButton::Collider2DType::box);
    button->AddClickDownEvent([&] { ++clicks; });
    button->AddErrorEvent([&] { ++errors; });
  }
  Drag({{2, 0}}, false);
  EXPECT_FLOAT_EQ(right.target()->LocalScale().x, 0.95f);
  // Leaving the button before lifting restores its size, but the click was already counted when
  // the finger came down.
  Drag({Beside});
  EXPECT_FLOAT_EQ(right.target()->LocalScale().x, 1);
  Tap("wrong");
  Tap("wrong");
  EXPECT_EQ(std::pair(clicks, errors), std::pair(1, 1)) << "not while it shakes";
  Run(0.5);
  // The shaking has to end exactly where it began.
  EXPECT_FLOAT_EQ(wrong.target()->Position().x, -2);
  right.Dispose();
  Tap("right");
  // The disposed button no longer counts, while the other one still adds its second error.
  Tap("wrong");
  EXPECT_EQ(std::pair(clicks, errors), std::pair(1, 2));
}

TEST_F(PaintingTest, AMarkedRangeBeyondTheListMovesOnlyItsFirstMatch) {
  Open("apple");
  // The call asks for three entries from place 2. Six entries hold them all, so three move. With
  // four entries, 2 + 3 is beyond the end, and just one moves.
  for (auto [entries, moving] : {std::pair{4, 1}, std::pair{6, 3}}) {
    lesson->move_obj.clear();
    for (int i = 0; i < entries; ++i)
      lesson->move_obj.push_back({.sceneObject = Object::Create("thing"), .positon = {1, 1}});
    lesson->PictureEvent(2, 3, MainActivity::Marks::one);
    EXPECT_EQ(
        std::ranges::count_if(lesson->move_obj, [](auto& entry) { return IsMoving(entry.sceneObject); }),
        moving);
  }
}

TEST_F(PaintingTest, AnEventListCallsTheOverloadThatSuitsItsArguments) {
  Open("apple");
  Ref<Object> moved = Object::Create("moved"), named = Object::Create("named"),
              faded = Object::Create("faded");
  lesson->move_obj = {{.sceneObject = moved, .positon = {1, 1}, .marks = MainActivity::Marks::two},
                      {.sceneObject = named, .scale = {2, 2, 1}, .context = "ear"}};
  lesson->fade_obj = {{.sceneObject = faded, .fade_alpha = 0.5f}};
  // Both PictureEvent entries differ only in their arguments: a single number picks an entry of
  // fade_obj, while two numbers and a text select a range in move_obj, where "two" has to become
  // Marks::two.
  lesson->EndEvent = {
      {.method = "PictureEvent", .arguments = {0}},
      {.method = "PictureEvent", .arguments = {0, 1, "two"}},
      {.method = "FindContextToMoveObject", .arguments = {"ear"}},
      {.method = "SetSceneObjectActive", .object = FindObject("paper"), .arguments = {false}}};
  lesson->InitGameSet();
  Run(2);
  EXPECT_FLOAT_EQ(faded->groupAlpha, 0.5f) << "a number is a place in fade_obj, not a mark";
  EXPECT_FLOAT_EQ(moved->Position().x, 1);
  EXPECT_FLOAT_EQ(named->LocalScale().x, 2);
  // An object that has been switched off is not found by name.
  EXPECT_FALSE(FindObject("paper"));
}

TEST_F(PaintingTest, APictureReplacesOnlyItsOwnSlot) {
  auto* figure = Object::Create("figure")->Add<GenerateDragonBones>();
  figure->skeleton = Load<TextFile>("Skeletons/finger_ske");
  figure->textureData = Load<TextFile>("Skeletons/finger_tex");
  figure->texture = Load<Picture>("Skeletons/finger_tex");
  figure->defaultAnimationState = "tap";
  figure->Generate();
  EXPECT_EQ(figure->ArmatureComponent()->CurrentAnimation(), "tap");

  const Pixel blue{0, 0, 255, 255};
  // Much larger than the slot, so it must be scaled down: exactly the ring's area may turn blue,
  // with nothing spilling onto its neighbours.
  auto large = Picture::Blank(999, 999, blue.ToColor());
  EXPECT_FALSE(DragonBonesUtil::ReplaceSlot(figure->object, *large, "foot"));
  ASSERT_TRUE(DragonBonesUtil::ReplaceSlot(figure->object, *large, "ring"));
  Box ring = figure->ArmatureComponent()->skeleton->atlas->Find("ring")->area;
  auto atlas = figure->ArmatureComponent()->Texture();
  EXPECT_EQ(std::ranges::count(atlas->Read(), blue), ring.width * ring.height);
  // Areas in the atlas count y from the top but picture rows count from the bottom, so y 0 is row
  // height - 1.
  EXPECT_EQ(atlas->At(int(ring.x), atlas->height() - 1 - int(ring.y)), blue);
  EXPECT_EQ(std::ranges::count(figure->texture->Read(), blue), 0) << "other figures keep their atlas";

  Texture2DDrawUtil::BindTexture(*atlas, 1, 4, 4, large->EncodePng(), 2);
  // Only six blue pixels are left in the whole atlas, so the ring painted before is gone: the new
  // content replaces the old.
  EXPECT_EQ(std::ranges::count(atlas->Read(), blue), 3 * 2);
}

TEST_F(PaintingTest, APainterUsesItsPicturesSizeAndIgnoresTinySizes) {
  auto* painter = Object::Create("painter")->Add<RenderTexturePainter>();
  painter->sourceTex = Picture::Blank(300, 200);
  SetField(*painter, "paintType", 1);
  painter->Init();
  EXPECT_EQ(painter->paintType, PaintType::DrawLine);
  painter->canvasWidth = 1;
  // A width of 1 is ignored and the picture's 300 stays, whereas 50 is accepted below and resizes
  // the texture at once.
  EXPECT_EQ(painter->canvasWidth.get(), 300);
  // 300 × 200 pixels are drawn as 3 × 2 units, which makes 100 pixels per unit.
  EXPECT_EQ(painter->object->Get<SpriteView>()->DrawnSize(), (Vec2{3, 2}));
  painter->canvasWidth = 50;
  EXPECT_EQ(painter->renderTexture->width(), 50);
}

}  // namespace sprout
