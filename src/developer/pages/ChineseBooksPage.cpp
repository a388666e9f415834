/*
 * Gives developers rows for the Chinese picture books: the shelf scene, a run of five egg flights,
 * and the deletion of local book data. The egg row creates a single egg and starts a task on it,
 * which reuses this egg for all flights and then shows its ending.
 */
#include "books/pages/PageBook.h"
#include "books/pages/PicBookEgg.h"
#include "developer/MakersMenu.h"
#include "engine/core/World.h"

namespace sprout {

static Task FlyEggs(PicBookEgg* egg) {
  co_await NextFrame{};
  // This destroys the egg at the end of the run, so it is set before the first flight.
  egg->collectOver = [egg] { Destroy(egg->object, 0); };
  for (int flight = 0; flight < 5; ++flight) {
    egg->isPlay = true;
    egg->Appear();
    co_await Seconds{0.6};
    egg->DoMove({});
    // Each flight raises isPlay itself and then waits here until the egg's own code lowers it, so
    // two flights do not overlap.
    co_await Until{[egg] { return !egg->isPlay; }};
  }
  co_await Seconds{0.6};
  egg->ShowEndEgg();
}

static void ShowEggs() {
  auto* egg = Create("Books/Egg")->Get<PicBookEgg>();
  egg->StartTask(FlyEggs(egg));
}

static const MakersPage page("Chinese books", {
                                                  {"Shelf", OpensScene("BookList")},
                                                  {"Five eggs fly", ShowEggs},
                                                  {"Delete the downloads",
                                                   PicBookDataMemoryCache::DeleteLocal, OnlyHere::ForTests},
                                              });

}  // namespace sprout
