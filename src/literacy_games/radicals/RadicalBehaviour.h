#pragma once
// The screen of the radicals and strokes course. It has a tab with a grid of radicals and one with a grid of
// strokes. A radical's cell downloads and opens its lesson itself. For a stroke, this screen downloads the
// package (see StrokePackages.cpp) and then shows example characters.
#include <map>

#include "literacy_games/radicals/ExampleStrip.h"
#include "navigation/packages/PackageOpener.h"

namespace sprout {

class RadicalBehaviour : public PackageOpener {
 public:
  RadicalBehaviour();

  enum Tab { Radicals, Strokes };
  // Opens a tab; `index` is a value of `Tab`.
  void OnClickBtns(int index);
  void OnClickBack();

  // Shows the picture at `url`. It is downloaded only once and then read from the course's folder.
  static void LoadImage(const std::string& url, Image* image);
  // Does the same as LoadImage for the pictures of example characters.
  static void LoadImage2(const std::string& url, Image* image);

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

  std::vector<Asset<Picture>> bjimages;  // the background picture of each tab
  Ref<Image> panle;
  Ref<ScrollView> Scrollview1, ScrollviewBH;
  Ref<Object> strokeCells;
  std::vector<Ref<Text>> tabTexts;
  Ref<ExampleStrip> strip;
  Ref<AudioSource> audioDub;

  Tab tab = Radicals;
  // True until the child opens the strokes tab. Until then, the radicals tab opens without speaking its name,
  // which would interrupt the welcome.
  bool ppmp3 = true;
  // True if the child has just written a stroke and returns. The example characters of this stroke are shown
  // again once the grid is ready.
  bool reopens = false;
  // False while the strip with example characters is moving; taps on strokes are ignored then.
  bool isWorking = true;
  // The cells of the strokes that have a package, by the stroke's id.
  std::map<int, Ref<RadicalItem>> dicExamItem2;
};

}  // namespace sprout
