/*
 * Checks how posters are drawn, written to files and handed to the device, and how the lists for
 * the sharing pages are read. Composer opens an invisible window and creates a poster in it, whose
 * methods draw the picture and have its file written in the background. SharedPicture knows which
 * file is still being written, and SizeOf waits for it before decoding the result. Two tests also
 * measure the work and allow half a second for it.
 */
#include "accounts/Membership.h"
#include "books/OpenBook.h"
#include "engine/core/World.h"
#include "engine/draw/Window.h"
#include "engine/scene/Template.h"
#include "engine/script/ScriptDomain.h"
#include "english/sharing/EnglishImageHC.h"
#include "platform/PreferenceKeys.h"
#include "sharing/QrCode.h"
#include "sharing/Share.h"
#include "sharing/SharedPicture.h"
#include "sharing/activities/ActivityListDal.h"
#include "sharing/activities/VerticalShareCtl.h"
#include "sharing/family/AppLists.h"
#include "tests/net/ApiTest.h"

namespace sprout {

class PosterTest : public ApiTest {
 protected:
  // The path is relative, so the tests must run from the folder that contains the built assets.
  PosterTest() { Folders::Set("build/assets", folder / "data"); }
  ~PosterTest() override { World::Clear(); }

  static EnglishImageHC* Composer(const char* path, int width, int height) {
    // The window comes first because the size of the poster depends on it.
    EXPECT_TRUE(Window::Open({.title = "test", .width = width, .height = height, .visible = false}));
    return Create(path)->Get<EnglishImageHC>();
  }

  // The size of the picture when its file has been written, or 0 × 0 after a failure.
  static Vec2 SizeOf(const std::string& path) {
    // Empty means that no answer has come yet, which is different from the answer that the file is
    // not there.
    std::optional<bool> isThere;
    SharedPicture::WhenReady(path, [&](bool ready) { isThere = ready; });
    EXPECT_TRUE(PassUntil([&] { return isThere.has_value(); }));
    return isThere == true ? (*Picture::Decode(*ReadFile(path)))->size() : Vec2{};
  }
};

TEST_F(PosterTest, FitsIntoASmallWindowWithoutMovingItsElements) {
  // The number of the open book becomes part of the folder name, BookRecord12.
  OpenBook::LevelId = 12;
  // The poster is the largest 16:9 area that fits, up to 1200 × 675. At 800 × 600 the width
  // decides, 800 · 9 / 16 = 450; at 1300 × 540 the height does, 540 · 16 / 9 = 960.
  for (auto [window, poster] : {std::pair<Vec2, Vec2>{{1559, 720}, {1200, 675}},
                                {{800, 600}, {800, 450}},
                                {{1300, 540}, {960, 540}}}) {
    auto* composer = Composer("EnglishPrefabs/Share/BookPoster", window.x, window.y);
    composer->shareType = 7;
    // Drawing may move the elements to fit the window, but they must be back in place afterwards,
    // or the second poster would start from a shifted layout.
    const Vec2 place = composer->nameText->object->AnchoredPosition();
    composer->SyntheticShareImage(QrPicture("a", 256), Picture::Blank(4, 4));
    EXPECT_EQ(SizeOf(folder / "data/BookRecord12/hbshare.png"), poster);
    composer->SyntheticGiftShareImage(QrPicture("a", 256));
    EXPECT_EQ(SizeOf(composer->OutputPath()), poster);
    EXPECT_EQ(composer->nameText->object->AnchoredPosition(), place);
  }
}

TEST_F(PosterTest, DoesNotWaitLongForThePortrait) {
  EnglishMembership.SetUserInfo({.UserId = 1, .UserToken = "t"});
  // No portrait can be loaded from this address, so the poster has to be finished with a built-in
  // avatar.
  EnglishUserDefaultKey::Avatar.Set("https://www.sprout.test/no-picture.png");
  auto* composer = Composer("EnglishPrefabs/Share/GamePoster", 1559, 720);
  composer->SyntheticGameShareImage(Load<Picture>("Sprites/Share/english_level"));
  EXPECT_EQ(SizeOf(composer->OutputPath()), Vec2(1200, 675));
  EXPECT_TRUE(composer->headimg->Shows(Load<Picture>("Sprites/Setting/avatar6")));

  const auto poster = *Picture::Decode(*ReadFile(composer->OutputPath()));
  // The poster has been drawn once already, so the time for loading its parts is not measured.
  const double drawing = Effort([&] { composer->StartRender(composer->img); });
  const double encoding = Effort([&] { poster->EncodePng(); });
  LogInfo("a poster takes {:.3f} s to draw and {:.3f} s to encode", drawing, encoding);
  EXPECT_LT(drawing + encoding, 0.5);
}

TEST_F(PosterTest, TheDeviceGetsThePictureOnlyWhenItsFileIsComplete) {
  // An old file at the same path must not be taken for the new picture, so it is not enough that a
  // file exists.
  ASSERT_TRUE(WriteFile(folder / "data/a.png", "an older poster"));
  auto file = SharedPicture::Begin(folder / "data/a.png");
  device->calls.clear();
  // The doubled slash names the same file in another way. Share must still see that it is being
  // written, and it passes the path on to the device unchanged.
  Object::Create("screen")->Add<Share>()->wxpyqShareBtnClick(2, folder / "data//a.png", "", "", "");
  EXPECT_TRUE(device->calls.empty());
  file->Write(*Picture::Blank(3, 2));
  // SizeOf returns after the file is complete, so the call to the device must have been made by
  // then.
  ASSERT_EQ(SizeOf(file->Path()), Vec2(3, 2));
  ASSERT_EQ(device->calls.size(), 1);
  EXPECT_EQ(device->calls[0].arguments, (std::vector<Value>{"2", folder / "data//a.png", "", "", "", "1"}));
}

TEST_F(PosterTest, AnEarlierPosterIsNeverSharedInPlaceOfALaterOne) {
  const std::string path = folder / "data/a.png";
  auto older = SharedPicture::Begin(path);
  older->Write(*Picture::Blank(3, 2));
  SharedPicture::Begin(path);  // writing this file fails
  // Whoever writes the older picture holds a reference to it. A count of 1 means that this work is
  // over and can no longer change the file.
  ASSERT_TRUE(PassUntil([&] { return older.use_count() == 1; }));
  // The older picture was written without an error, but the later attempt failed, so there is
  // nothing to share.
  EXPECT_EQ(SizeOf(path), Vec2());

  // After a double tap, those who wait for the first picture get the second one.
  older = SharedPicture::Begin(path);
  std::optional<bool> isThere;
  SharedPicture::WhenReady(path, [&](bool ready) { isThere = ready; });
  SharedPicture::Begin(path)->Write(*Picture::Blank(5, 4));
  ASSERT_EQ(SizeOf(path), Vec2(5, 4));
  // The first picture comes last here and must not replace the second, so the file still measures
  // 5 × 4 after this writer has finished.
  older->Write(*Picture::Blank(3, 2));
  ASSERT_TRUE(PassUntil([&] { return older.use_count() == 1; }));
  EXPECT_EQ(isThere, true);
  EXPECT_EQ(SizeOf(path), Vec2(5, 4));
}

// Downloaded scenes and scripts can choose the file name, so it must not lead out of the data folder.
TEST_F(PosterTest, WritesOnlyInsideTheDataFolder) {
  const std::string photo = Picture::Blank(3, 2)->EncodePng();
  ASSERT_TRUE(WriteFile(folder / "photo.png", photo));
  // From data/GameShare, the name "../../photo" leads to photo.png beside the data folder. Without
  // this folder the path could lead nowhere, and the test would prove nothing.
  ASSERT_TRUE(CreateFolder(folder / "data/GameShare"));
  auto* composer = Composer("EnglishPrefabs/Share/GamePoster", 1559, 720);
  composer->shareType = 2;
  composer->syntheticImgName = "../../photo";
  composer->SyntheticGiftShareImage(QrPicture("a", 256));
  EXPECT_EQ(SizeOf(composer->OutputPath()), Vec2());
  // Compared inside EXPECT_TRUE so that a failure does not print the bytes of the picture.
  EXPECT_TRUE(ReadFile(folder / "photo.png").ValueOr("") == photo);
  // A script can also name the folder itself. Here it names the one that holds the photo, so the
  // script must fail and the photo must survive.
  EXPECT_FALSE(ScriptDomain::Create()->Run(
      fmt::format("NewObject('x', nil):Add('GameShare'):SyntheticGameShareImage(nil, '{}', 'photo.png')",
                  folder / ""),
      "test"));
  EXPECT_TRUE(FileExists(folder / "photo.png"));
}

TEST_F(PosterTest, TheInvitationIsReadyWithinHalfASecond) {
  // The picture is scaled and encoded before the measurements, as the app would receive it ready
  // from the server.
  const std::string served = Load<Picture>("Sprites/Share/english_level")->Scaled(1080, 1920)->EncodePng();
  std::shared_ptr<Picture> poster;
  const double decoding = Effort([&] { poster = *Picture::Decode(served); });
  const double laying = Effort([&] {
    poster = VerticalShareCtl::TextureOverlay(Picture::FromPixels(1080, 1920, poster->Read()),
                                              *QrPicture("https://www.sprout.test/", 200),
                                              WaterMarkConrner::lowerRight, {80, 130});
  });
  // The overlay gives no picture if the code does not fit, so this must be checked before the
  // encoding.
  ASSERT_TRUE(poster);
  const double encoding = Effort([&] { poster->EncodePng(); });
  LogInfo("the invitation takes {:.3f} s to decode, {:.3f} s to lay out and {:.3f} s to encode", decoding,
          laying, encoding);
  EXPECT_LT(decoding + laying + encoding, 0.5);
}

TEST(InvitationPoster, PutsTheQrCodeIntoItsCornerIfItFits) {
  const Pixel white{255, 255, 255, 255}, black{0, 0, 0, 255};
  // A black pixel, a fully transparent one and a black one with an alpha of 64 out of 255.
  auto code = Picture::FromPixels(3, 1, {black, Pixel{}, Pixel{0, 0, 0, 64}});
  auto overlay = [&](WaterMarkConrner corner, Vec2 distance) {
    return VerticalShareCtl::TextureOverlay(Picture::Blank(10, 8, {1, 1, 1, 1}), *code, corner, distance);
  };
  // Rows count from the bottom, and the fraction of the distance is dropped: the code starts at x
  // = 10 - 3 - 2 = 5 and y = 3.
  const auto poster = overlay(WaterMarkConrner::lowerRight, {2.9f, 3});
  EXPECT_EQ(poster->At(5, 3), black);
  EXPECT_EQ(poster->At(6, 3), white);
  // An alpha of about 0.25 leaves a brightness of 0.5 and not the 0.75 of a plain blend, so faint
  // pixels cover more than their alpha says.
  EXPECT_NEAR(poster->At(7, 3).ToColor().r, 0.5, 0.01);
  // From the upper edge the row is 8 - 1 - 2 = 5.
  EXPECT_EQ(overlay(WaterMarkConrner::uperLeft, {1, 2})->At(1, 5), black);
  // The code would start at 10 - 3 - 8 = -1, outside the poster, so there is no result.
  EXPECT_FALSE(overlay(WaterMarkConrner::lowerRight, {8, 0}));
}

TEST(PromotionLists, NeedLinkDataButNoScreenshots) {
  const auto apps =
      GetModelList<AppListInfo>({true, R"({"err_code":0,"data":[{"self":1,"images2":["a",2]}]})"});
  ASSERT_TRUE(apps);
  // A number among the screenshots is read as text, so 2 becomes "2".
  EXPECT_EQ(apps.Data.at(0).images2, (std::vector<std::string>{"a", "2"}));
  // The key must be there, but its value may be null. One entry without it makes the whole list
  // fail.
  EXPECT_TRUE(GetModelList<ActivityListInfo>({true, R"({"err_code":0,"data":[{"link_data":null}]})"}));
  EXPECT_FALSE(GetModelList<ActivityListInfo>({true, R"({"err_code":0,"data":[{"activity_id":7}]})"}));
}

}  // namespace sprout
