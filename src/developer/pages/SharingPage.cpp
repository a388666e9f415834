#include "developer/MakersMenu.h"
#include "engine/core/World.h"
#include "engine/draw/Canvas.h"
#include "engine/files/Files.h"
#include "engine/scene/Template.h"
#include "sharing/GameShare.h"
#include "sharing/ImageHC.h"
#include "sharing/QrCode.h"
#include "sharing/Share.h"
#include "sharing/SharedPicture.h"

namespace sprout {
namespace {

template <class Composer>
Composer* Compose(const char* path) {
  if (Object* earlier = FindObject("ShownPoster")) Destroy(earlier);
  Object* poster = Create(path);
  poster->SetName("ShownPoster");
  return poster->GetBelow<Composer>();
}

void ShowSheet(Component* composer, const std::string& file) {
  composer->object->Add<Share>()->ShowShareImageUI(FindObject("pages")->GetAbove<Canvas>()->object, file);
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
  if (!composer->poster) return;  // its avatar is still on the way
  const auto file = SharedPicture::Begin(Paths::Join(Folders::Data(), "GameShare/literacy.png"));
  file->Write(*composer->poster);
  ShowSheet(composer, file->Path());
}

const MakersPage page("Sharing",
                      {{"English level", EnglishGame("GameShare", 1, "Sprites/Share/english_level")},
                       {"Word game", EnglishGame("ZazariZuviShare", 3, "Sprites/Share/english_game")},
                       {"No background", EnglishGame("GameShare", 1, "")},
                       {"Book", Book},
                       {"Math", Mathematics},
                       {"Literacy", Literacy}});

}  // namespace
}  // namespace sprout
