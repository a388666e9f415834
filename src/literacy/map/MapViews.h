#pragma once
// The background of the literacy map. It consists of a landscape, whose distant layers scroll more slowly
// than the near ones, and of the road that connects the levels.
#include "engine/ui/Image.h"

namespace sprout {

class MapBackdrop : public Visual {
 public:
  // The names of pictures: `trees` are drawn in the distance, `things` near the road.
  std::vector<std::string> trees, things;
  Ref<Object> levels;  // the object that contains all levels; the pictures `things` are drawn between them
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
  Ref<Object> places;  // the object that contains all levels, which the road connects
  Repaints<Color> edge, dots;
  Repaints<float> width = 50;
  void Draw(Painter& painter) override;

 private:
  DESCRIBED;
  const std::vector<Vec2>& Way();
  std::vector<Vec2> way;
  int known = 0;
};

// A picture that is only loaded when it becomes visible. A page of the map has a hundred characters, so
// loading all at once would take too long.
class LateImage : public Image {
 public:
  void Draw(Painter& painter) override;
  std::string path;
};

}  // namespace sprout
