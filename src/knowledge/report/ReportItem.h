#pragma once
// A row in the report about the knowledge courses. It shows one or two albums. Each album has a title and its
// courses, with the stars that the child has earned.
#include "engine/core/Object.h"
#include "engine/ui/Image.h"
#include "knowledge/api/CourseRecords.h"

namespace sprout::PicbookV2 {

// Returns the label of a course in the report, such as "2、蝌蚪变青蛙". The course's name is cut off after
// eight characters.
std::string CourseLabel(int number, const std::string& name);

class ReportStar : public Component {
 public:
  Asset<Picture> star_light;
  std::vector<Ref<Image>> objects;

  void Get(int value);  // shows the stars of a course; `value` is their number, from 1 to 3
  int Lit() const;
};

class ReportItem : public Component {
 public:
  Ref<Image> title1, title2;
  Ref<Object> element1, element2;  // the two albums in this row; null if the row has only one
  // The template from which the courses in the report are made. It has a picture with a label, a mark for the
  // first course, and stars.
  Ref<Object> Ori2;

  void SetElement1Request(const ReportAlbum& album) { Fill(*element1, title1, album); }
  void SetElement2Request(const ReportAlbum& album) { Fill(*element2, title2, album); }
  void Update() override;  // hides the pictures that are outside the screen

 private:
  void Fill(Object& element, Ref<Image> title, const ReportAlbum& album);
  std::vector<Ref<Image>> pictures;
};

}  // namespace sprout::PicbookV2
