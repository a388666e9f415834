/*
 * Defines the "Basics" page of the developers' menu, a table that pairs each label with the scene
 * it opens. The page is a static object that nothing here refers to by name, so it takes effect
 * through its constructor at startup. The third value of an entry is OnlyHere::Sample or a text,
 * and may be left out.
 */
#include "developer/MakersMenu.h"

namespace sprout {

static const MakersPage page("Basics",
                             {
                                 {"Boxes and back ends", OpensScene("FoundationScene"), OnlyHere::Sample},
                                 {"Motion", OpensScene("MotionScene"), OnlyHere::Sample},
                                 {"Painting", OpensScene("PaintScene"), OnlyHere::Sample},
                                 {"Painting in layers", OpensScene("PaintLayersScene"), OnlyHere::Sample},
                                 {"Letter tracing", OpensScene("TracingScene"), OnlyHere::Sample},
                                 {"Rewards", OpensScene("RewardScene"), OnlyHere::Sample},
                                 {"Level without the map", OpensScene("TestScene"),
                                  "The map leaves out test levels; the football test does their job"},
                                 {"Upload", OpensScene("UploadScene"), "For those who make packages"},
                                 {"First scene", OpensScene("SplashScene")},
                             });

}  // namespace sprout
