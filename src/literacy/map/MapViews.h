#pragma once
// The scenery behind the levels of the map: a landscape whose distant layers scroll more slowly than the
// near ones, and the road between the levels.
#include "engine/ui/Image.h"

namespace sprout {

class MapBackdrop : public Visual {
 public:
  // The names of the pictures of trees, which are drawn far away, and of objects near the road.
  std::vector<std::string> trees, things;
  Ref<Object> levels;  // the parent object of the levels; near objects are drawn between them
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
  Ref<Object> places;  // the parent object of the levels, which the road connects
  Repaints<Color> edge, dots;
  Repaints<float> width = 50;
  void Draw(Painter& painter) override;

 private:
  DESCRIBED;
  const std::vector<Vec2>& Way();
  std::vector<Vec2> way;
  int known = 0;
};

// A picture that is only loaded when it becomes visible, because a page has a hundred characters.
class LateImage : public Image {
 public:
  void Draw(Painter& painter) override;
  std::string path;
};

}  // namespace sprout
