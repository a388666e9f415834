#pragma once
// The report for parents about all knowledge courses. It shows how many courses are finished, and the stars
// of each. The first row contains the totals and the first album, and each further row two albums.
#include "knowledge/report/ReportItem.h"

namespace sprout::PicbookV2 {

class ReportPerformance : public Component {
 public:
  std::function<void(int itemID)> OpenReportedCollect;

  void Init();
  void Close();  // closes the report and reloads the scene of the courses
  // Called when a part of a course in the report is tapped. If the course has three stars, opens the panel to
  // share it.
  void LockItem(Object* o);

 private:
  DESCRIBED;
  void SetPad();
  Task RequestReport();
  void Build();
  ReportItem& AddRow(Object* original, const std::string& name, float top);
  // Fills a row with two albums, given by their positions in the report; -1 stands for no album.
  void SetItem(ReportItem& row, int first, int second);

  Ref<Object> loading, BG_tmp, ReportBG, ori_top, ori_content, ori_bottom;
  Ref<ScrollView> view;
  Ref<Text> complete_learn_text, knowledge_text;
  ReportModel model;
};

}  // namespace sprout::PicbookV2
