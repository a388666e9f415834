#pragma once
// One row of the report: one or two albums, each a title and a strip of its courses with their stars.
#include "engine/core/Object.h"
#include "engine/ui/Image.h"
#include "knowledge/api/CourseRecords.h"

namespace sprout::PicbookV2 {

std::string CourseLabel(int number, const std::string& name);  // "2、蝌蚪变青蛙", cut after eight characters

class ReportStar : public Component {
 public:
  Asset<Picture> star_light;
  std::vector<Ref<Image>> objects;

  void Get(int value);  // lights that many, from 1 to 3
  int Lit() const;
};

class ReportItem : public Component {
 public:
  Ref<Image> title1, title2;
  Ref<Object> element1, element2;  // either may be absent
  Ref<Object> Ori2;                // a cell: picture with label, the first one's marker, stars

  void SetElement1Request(const ReportAlbum& album) { Fill(*element1, title1, album); }
  void SetElement2Request(const ReportAlbum& album) { Fill(*element2, title2, album); }
  void Update() override;  // only pictures near the screen are drawn

 private:
  void Fill(Object& element, Ref<Image> title, const ReportAlbum& album);
  std::vector<Ref<Image>> pictures;
};

}  // namespace sprout::PicbookV2
