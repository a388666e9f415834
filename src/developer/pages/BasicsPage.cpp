#include "developer/MakersMenu.h"

namespace sprout {

static const MakersPage page("Basics", {
                                           {"Engine", OpensScene("EngineScene")},
                                           {"Boxes and back ends", OpensScene("FoundationScene")},
                                           {"Lists", OpensScene("ListsScene")},
                                           {"Motion", OpensScene("MotionScene")},
                                           {"Painting", OpensScene("PaintScene")},
                                           {"Letter tracing", OpensScene("TracingScene")},
                                           {"Rewards", OpensScene("RewardScene")},
                                           {"Level without the map", OpensScene("TestScene")},
                                           {"Packages", OpensScene("PackagesScene")},
                                           {"Upload", OpensScene("UploadScene")},
                                           {"First scene", OpensScene("SplashScene")},
                                       });

}  // namespace sprout
