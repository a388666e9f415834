#pragma once
// The parents' report about all knowledge courses. It shows how many are finished, and the stars of each.
// The first row has the totals and the first album; each further row has two albums.
#include "knowledge/report/ReportItem.h"

namespace sprout::PicbookV2 {

class ReportPerformance : public Component {
 public:
  std::function<void(int itemID)> OpenReportedCollect;

  void Init();
  void Close();  // closes the report by reloading the course scene
  // called when a child object of a course is tapped; a course with three stars can be shared
  void LockItem(Object* o);

 private:
  DESCRIBED;
  void SetPad();
  Task RequestReport();
  void Build();
  ReportItem& AddRow(Object* original, const std::string& name, float top);
  void SetItem(ReportItem& row, int first, int second);  // indexes of the row's two albums; -1 for none

  Ref<Object> loading, BG_tmp, ReportBG, ori_top, ori_content, ori_bottom;
  Ref<ScrollView> view;
  Ref<Text> complete_learn_text, knowledge_text;
  ReportModel model;
};

}  // namespace sprout::PicbookV2
