#pragma once
// The screen of the radicals and strokes course: two tabs, each a grid. A radical's cell opens its lesson by
// itself; a stroke's package is fetched here (StrokePackages.cpp), and then its examples are shown.
#include <map>

#include "literacy_games/radicals/ExampleStrip.h"
#include "navigation/packages/PackageOpener.h"

namespace sprout {

class RadicalBehaviour : public PackageOpener {
 public:
  RadicalBehaviour();

  enum Tab { Radicals, Strokes };
  void OnClickBtns(int index);  // a Tab
  void OnClickBack();

  // Pictures are fetched once and then come from the course's folders.
  static void LoadImage(const std::string& url, Image* image);
  static void LoadImage2(const std::string& url, Image* image);  // of examples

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

  std::vector<Asset<Picture>> bjimages;  // by tab
  Ref<Image> panle;
  Ref<ScrollView> Scrollview1, ScrollviewBH;
  Ref<Object> strokeCells;
  std::vector<Ref<Text>> tabTexts;
  Ref<ExampleStrip> strip;
  Ref<AudioSource> audioDub;

  Tab tab = Radicals;
  bool ppmp3 = true;      // the welcome is not cut off by the name of the first tab
  bool reopens = false;   // the strip of the stroke that was just written, once the grid stands
  bool isWorking = true;  // the strip stands still
  std::map<int, Ref<RadicalItem>> dicExamItem2;  // those that have a package
};

}  // namespace sprout
