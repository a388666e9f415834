#include "developer/MakersMenu.h"
#include "engine/core/World.h"
#include "engine/draw/Canvas.h"
#include "engine/files/Files.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "english/sharing/EnglishImageHC.h"
#include "pinyin/adverts/AdService.h"
#include "pinyin/ui/GameManagerSpell.h"
#include "platform/PreferenceKeys.h"
#include "sharing/GameShare.h"
#include "sharing/QrCode.h"
#include "sharing/Share.h"
#include "sharing/SharedPicture.h"
#include "sharing/activities/ActivityListDal.h"
#include "sharing/activities/GiftCtl.h"
#include "sharing/family/AppTableViewCell.h"

namespace sprout {
namespace {

Object* MenuCanvas() { return FindObject("pages")->GetAbove<Canvas>()->object; }

template <class Composer>
Composer* Compose(const char* path) {
  if (Object* earlier = FindObject("ShownPoster")) Destroy(earlier);
  Object* poster = Create(path);
  poster->SetName("ShownPoster");
  return poster->GetBelow<Composer>();
}

void ShowSheet(Component* composer, const std::string& file) {
  composer->object->Add<Share>()->ShowShareImageUI(MenuCanvas(), file);
}

Action EnglishGame(const char* name, int shareType, const char* background) {
  return [=] {
    auto* composer = Compose<EnglishImageHC>("EnglishPrefabs/Share/GamePoster");
    composer->syntheticImgName = name;
    composer->shareType = shareType;
    composer->SyntheticGameShareImage(TryLoad<Picture>(background));
    ShowSheet(composer, composer->OutputPath());
  };
}

void Book() {
  auto* composer = Compose<EnglishImageHC>("EnglishPrefabs/Share/BookPoster");
  composer->SyntheticShareImage(QrPicture(composer->QrText(), 256),
                                Load<Picture>("Sprites/Share/english_book"));
  ShowSheet(composer, composer->OutputPath());
}

void Mathematics() {
  auto* composer = Compose<GameShare>("MathPrefabs/Share/GameShare");
  const std::string folder = Paths::Join(Folders::Data(), "GameShare/");
  composer->SyntheticGameShareImage(Load<Picture>("Sprites/Share/math"), folder, "math.png");
  ShowSheet(composer, folder + "math.png");
}

void Literacy() {
  auto* composer = Compose<ImageHC>("Prefabs/Share/LiteracyPoster");
  composer->SyntheticShareImage(QrPicture(composer->QrText(), 256), Load<Picture>("Sprites/Share/literacy"));
  // The poster isn't ready yet if the learner's profile picture must be downloaded first. Nothing is shown
  // then.
  if (!composer->poster) return;
  const auto file = SharedPicture::Begin(Paths::Join(Folders::Data(), "GameShare/literacy.png"));
  file->Write(*composer->poster);
  ShowSheet(composer, file->Path());
}

void EnglishInvitation() {
  auto* maker = Object::Create("EnglishInvitation")->Add<VerticalShareCtlEnglish>();
  maker->SaveImage(QrPicture(UserDefaultKey::ShareAppUrl.Get(), 200));
  ShowSheet(maker, maker->PosterPath());
}

void FirstActivity() {
  ActivityListDal::GetActivityList([](ApiModelListInfo<ActivityListInfo> list) {
    if (list && !list.Data.empty()) OpenActivity(list.Data.front());
  });
}

void RecommendedRows() {
  RecommendAppDal::GetAppList([canvas = Ref(MenuCanvas())](ApiModelListInfo<RecommendAppInfo> list) {
    if (!canvas) return;
    Object* cover = Create("ui/Cover", canvas);
    for (int row = 0; row < std::ssize(list.Data); ++row) {
      auto* cell = Create("Prefabs/AppTableViewCell", cover)->Get<AppTableViewCell>();
      cell->object->SetAnchoredPosition({0, 225 - 150.f * row});
      cell->RowNumber = row;
      cell->AppInfo = list.Data[row];
      cell->Display();
    }
  });
}

void OpenSplashAdvert() {
  GameManagerSpell::Provide();
  Scenes::Load("SplashAdScene");
}

const MakersPage posters("Posters",
                         {{"English level", EnglishGame("GameShare", 1, "Sprites/Share/english_level")},
                          {"Word game", EnglishGame("ZazariZuviShare", 3, "Sprites/Share/english_game")},
                          {"No background", EnglishGame("GameShare", 1, ""), OnlyHere::Sample},
                          {"Book", Book},
                          {"Math", Mathematics},
                          {"Literacy", Literacy, "Literacy shares links, no poster"},
                          {"English invitation", EnglishInvitation,
                           "The invitation makes one for all sub-apps"}});

const MakersPage promotion("Promotion",
                           {{"Invitation", GiftCtl::OpenInvitation},
                            {"First activity", FirstActivity},
                            {"Recommended rows", RecommendedRows},
                            {"More apps", [] { Create("Prefabs/Common/MoreAppDialog"); },
                             "IsShowMoreAppDialog is off"},
                            {"Fetch splash advert", [] { AdService::getInstance().GetSplashAd(); }},
                            {"Splash advert", OpenSplashAdvert}});

}  // namespace
}  // namespace sprout
