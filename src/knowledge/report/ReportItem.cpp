/*
 * Fills one row of the report. For each course of an album, clones the template, writes its label,
 * lights its stars and starts the download of its picture. The pictures are also collected in
 * `pictures`, so that Update can disable those outside the screen.
 */
#include "knowledge/report/ReportItem.h"

#include "engine/core/World.h"
#include "engine/text/Characters.h"
#include "knowledge/api/CourseMedia.h"

namespace sprout {
namespace PicbookV2 {

constexpr float CellWidth = 300, StripMargins = 200;

std::string CourseLabel(int number, const std::string& name) {
  return fmt::format("{}、{}", number, Shorten(name, 8));
}

// Lights the first `value` stars and leaves the others as they are. A number above the count of
// stars changes nothing, which keeps the index in range.
void ReportStar::Get(int value) {
  if (value > std::ssize(objects)) return;
  for (int i = 0; i < value; ++i) objects[i]->SetPicture(star_light);
}

int ReportStar::Lit() const {
  return std::ranges::count_if(objects, [this](const Ref<Image>& star) { return star->Shows(star_light); });
}

void ReportItem::Fill(Object& element, Ref<Image> title, const ReportAlbum& album) {
  const std::vector<ReportDataChildren> courses = album.Courses();
  Object* content = element.GetBelow<ScrollView>(true)->Content();
  // Four courses give 4 * 300 + 200 = 1400.
  content->SetWidth(courses.size() * CellWidth + StripMargins);
  for (int i = 0; i < std::ssize(courses); ++i) {
    Object* cell = Clone(Ori2, content);
    // ReportPerformance::LockItem reads the id back from this name.
    cell->SetName(fmt::format("item{}", courses[i].item_id));
    cell->SetActive(true);
    cell->Child(0)->Child(0)->Get<Text>()->text = CourseLabel(i + 1, courses[i].name);
    if (i > 0) cell->Child(1)->SetActive(false);
    cell->Child(2)->Get<ReportStar>()->Get(courses[i].star);
    pictures.emplace_back(cell->Child(0)->Get<Image>());
    StartTask(RequestLevelPng(pictures.back(), courses[i].report_image));
  }
  StartTask(RequestLevelPng(title, album.report_name_image));
}

// Hides the pictures that are far outside the screen, so that they aren't drawn. The distance is measured
// from the screen to the picture's nearest edge.
void ReportItem::Update() {
  const Ref<Camera> camera = Camera::Main();
  const float edge = camera->ScreenToWorld(camera->PixelSize()).x + 0.5f;
  for (Image* picture : pictures) {
    const Box place = picture->object->WorldBounds();
    // With the edge at 9.5, a picture 3 wide stays enabled with its centre at 10 or -10, because
    // 10 - 1.5 = 8.5.
    picture->SetEnabled(std::abs(place.Center().x) - place.width / 2 <= edge);
  }
}

}  // namespace PicbookV2

using PicbookV2::ReportItem, PicbookV2::ReportStar;
DESCRIBE(ReportStar, Field(star_light), Field(objects), Method(Lit));
DESCRIBE(ReportItem, Field(title1), Field(title2), Field(element1), Field(element2), Field(Ori2));

}  // namespace sprout
