#pragma once
// The screen of the radicals and strokes course, with a tab and a grid for each. A radical's cell downloads
// and opens its lesson itself. A stroke's package is downloaded by this screen (see StrokePackages.cpp),
// which then shows its examples.
#include <map>

#include "literacy_games/radicals/ExampleStrip.h"
#include "navigation/packages/PackageOpener.h"

namespace sprout {

class RadicalBehaviour : public PackageOpener {
 public:
  RadicalBehaviour();

  enum Tab { Radicals, Strokes };
  void OnClickBtns(int index);  // `index` is a Tab
  void OnClickBack();

  // Shows a picture. It is downloaded once and then read from the course's folder.
  static void LoadImage(const std::string& url, Image* image);
  static void LoadImage2(const std::string& url, Image* image);  // like LoadImage, for pictures of examples

  void Start() override;

 private:
  DESCRIBED;
  Task RefreshRadicals();
  Task RefreshStrokes();
  Task RefreshStrokePackages();
  void ShowRadicals();
  void ShowStrokes();
  CourseCell* AddCell(const char* path, Object* grid, const std::string& id, const CourseRow& row);

  bool TakesTaps() const { return isWorking && !IsBusy(); }
  void ActionClickItemtype2(int itemId, int rank);
  void BindingList() override { ShowStrokes(); }
  void Open(int itemId) override;
  PackageMarks* CardOf(int itemId) override { return CellOf(itemId); }
  RadicalItem* CellOf(int itemId) const;

  std::vector<Asset<Picture>> bjimages;  // background of each tab
  Ref<Image> panle;
  Ref<ScrollView> Scrollview1, ScrollviewBH;
  Ref<Object> strokeCells;
  std::vector<Ref<Text>> tabTexts;
  Ref<ExampleStrip> strip;
  Ref<AudioSource> audioDub;

  Tab tab = Radicals;
  // the first tab's name isn't spoken when the screen opens, since it would interrupt the welcome
  bool ppmp3 = true;
  bool reopens = false;   // returning from writing a stroke: its strip opens again when the grid is ready
  bool isWorking = true;  // the strip isn't moving, so taps are accepted
  std::map<int, Ref<RadicalItem>> dicExamItem2;  // cells of the strokes that have a package, by id
};

}  // namespace sprout
