#pragma once
// The report over all courses, for parents: how many are finished, and the stars of each. The first row has
// the sums and the first album, every further row two albums.
#include "knowledge/report/ReportItem.h"

namespace sprout::PicbookV2 {

class ReportPerformance : public Component {
 public:
  std::function<void(int itemID)> OpenReportedCollect;

  void Init();
  void Close();              // loads the course scene anew
  void LockItem(Object* o);  // a tap on a child of a cell; with three stars the course can be shared

 private:
  DESCRIBED;
  void SetPad();
  Task RequestReport();
  void Build();
  ReportItem& AddRow(Object* original, const std::string& name, float top);
  void SetItem(ReportItem& row, int first, int second);  // albums; −1 for none

  Ref<Object> loading, BG_tmp, ReportBG, ori_top, ori_content, ori_bottom;
  Ref<ScrollView> view;
  Ref<Text> complete_learn_text, knowledge_text;
  ReportModel model;
};

}  // namespace sprout::PicbookV2
