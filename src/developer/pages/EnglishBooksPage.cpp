// Rows of the developers' menu for the English picture books. Some need the first book on the device, so open
// this book once from the list of books before.
#include "books/BookNavigation.h"
#include "developer/MakersMenu.h"
#include "engine/core/World.h"
#include "engine/draw/Canvas.h"
#include "engine/scene/Scenes.h"
#include "english/books/ShareCtl.h"
#include "platform/PreferenceKeys.h"
#include "sharing/Watermark.h"
#include "ui/SwitchTo.h"

namespace sprout {
namespace {

// Wraps an action so that the sub-app changes when the row is pressed, not when the menu is built.
// The switch comes first, so the wrapped action already runs with English as the current sub-app.
Action InEnglish(Action action) {
  return [action] {
    SwitchTo(AppType::English);
    action();
  };
}

void Cover() {
  BookSceneHelper.LevelId = 1;
  BookSceneHelper.LoadScene("EnglishBookCoverScene", true);
}

// Climbs from the object "pages" to the canvas above it, so both share rows work only while the
// menu is open.
Object* MenuCanvas() { return FindObject("pages")->GetAbove<Canvas>()->object; }

void ShareLink() {
  // GetOrAdd reuses the Share component after the first press, so repeated presses do not pile up
  // components on the canvas.
  MenuCanvas()->GetOrAdd<BookShare::Share>()->ShowShareUrlUI(
      MenuCanvas(), EnglishUserDefaultKey::ShareAppUrl.Get(), "我的绘本作品", "快来听我读绘本吧！", "");
}

void ShareWatermarked() {
  const auto poster = Load<Picture>("Sprites/Share/english_book")->Scaled(1200, 675);
  // The mark goes on after the scaling, so it keeps its own size on the 1200 by 675 poster.
  TextureOverlay(*poster, *Load<Picture>("Sprites/bookicon/1"), WaterMarkConrner::lowerRight, {30, 30});
  // Keep this number equal to the one in Recordings(1) below, whose poster the panel shows.
  BookSceneHelper.LevelId = 1;
  ShareCtl::OutputRt(*poster);
  MenuCanvas()->GetOrAdd<BookShare::Share>()->ShowShareImageUI(MenuCanvas(), Recordings(1).Poster());
}

const MakersPage page(
    "English books",
    {{"Cover", InEnglish(Cover), "The question at a book's card leads to all but the works"},
     {"Works", InEnglish(OpensScene("OralWorksScene")), "The works behind the list of books do its job"},
     {"Opener", InEnglish(OpensTemplate("Developer/BookOpener")), OnlyHere::ForTests},
     {"Share a link", ShareLink, OnlyHere::Sample},
     {"Watermark", ShareWatermarked, OnlyHere::Sample}});

}  // namespace
}  // namespace sprout
