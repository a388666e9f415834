#pragma once
// The scenery behind the levels of the map: a landscape whose far parts move more slowly than the near ones,
// and the road from level to level.
#include "engine/ui/Image.h"

namespace sprout {

class MapBackdrop : public Visual {
 public:
  // Things along the road, far and near ones in turn.
  std::vector<std::string> trees, things;
  Ref<Object> levels;  // its children; near things stand between them
  Asset<Picture> sky, far, middle, near, cloud;

  void Draw(Painter& painter) override;
  void Awake() override;

 private:
  DESCRIBED;
  void Hills(Painter& painter, Picture* hills, Box view, float share, float top, Color ground) const;
  void Scatter(Painter& painter, const std::vector<Asset<Picture>>& pictures, Box view, float distance,
               float share, float low, float high) const;
  void PutBetweenLevels(Painter& painter, Box view) const;
  float RoomBesideRides(Box place) const;
  std::vector<Asset<Picture>> treePictures, thingPictures;
};

class MapRoad : public Visual {
 public:
  Ref<Object> places;  // the levels are its children
  Repaints<Color> edge, dots;
  Repaints<float> width = 50;
  void Draw(Painter& painter) override;

 private:
  DESCRIBED;
  const std::vector<Vec2>& Way();
  std::vector<Vec2> way;
  int known = 0;
};

// A picture that is read when it is first seen: a page has a hundred characters.
class LateImage : public Image {
 public:
  void Draw(Painter& painter) override;
  std::string path;
};

}  // namespace sprout
