#pragma once
// A row in the report about the knowledge courses. It shows one or two albums, each with its title and its
// courses with their stars.
#include "engine/core/Object.h"
#include "engine/ui/Image.h"
#include "knowledge/api/CourseRecords.h"

namespace sprout::PicbookV2 {

// such as "2、蝌蚪变青蛙"; the name is cut after eight characters
std::string CourseLabel(int number, const std::string& name);

class ReportStar : public Component {
 public:
  Asset<Picture> star_light;
  std::vector<Ref<Image>> objects;

  void Get(int value);  // shows `value` stars, from 1 to 3
  int Lit() const;
};

class ReportItem : public Component {
 public:
  Ref<Image> title1, title2;
  Ref<Object> element1, element2;  // the row's two albums; either may be null
  // the template for a course: a picture with its label, a marker for the first course, and stars
  Ref<Object> Ori2;

  void SetElement1Request(const ReportAlbum& album) { Fill(*element1, title1, album); }
  void SetElement2Request(const ReportAlbum& album) { Fill(*element2, title2, album); }
  void Update() override;  // only draws pictures near the screen

 private:
  void Fill(Object& element, Ref<Image> title, const ReportAlbum& album);
  std::vector<Ref<Image>> pictures;
};

}  // namespace sprout::PicbookV2
