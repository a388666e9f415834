/*
 * Loads the learning report and lays it out as a scrolling list of rows. Init shows the loading
 * screen and starts RequestReport, which stores the reply in `model` and then calls Build. Build
 * makes the rows from three templates through AddRow and hands them their albums through SetItem.
 * LockItem relies on the names and stars that ReportItem has given to the cells.
 */
#include "knowledge/report/ReportPerformance.h"

#include "accounts/Membership.h"
#include "engine/scene/Scenes.h"
#include "knowledge/api/RequestBase.h"
#include "knowledge/api/StageOutbox.h"
#include "platform/ApplicationUtil.h"
#include "resources/kit/CGObject.h"
#include "ui/Say.h"

namespace sprout {
namespace PicbookV2 {

constexpr float RowHeight = 672.25f;

void ReportPerformance::Init() {
  object->SetActive(true);
  for (Object* part : {BG_tmp, ReportBG, loading}) part->SetActive(true);
  view->object->SetActive(false);
  SetPad();
  StartTask(RequestReport());
}

void ReportPerformance::SetPad() {
  if (!ApplicationUtil::IsDeviceForPad()) return;
  object->Get<Canvas>()->match = 0.45f;
  view->object->SetAnchoredPosition({17, 0});
}

Task ReportPerformance::RequestReport() {
  // Without a login nothing is requested, and Build shows its message if `model` is still empty.
  // The request waits until the outbox has been flushed.
  if (KnowledgeMembership.IsLogin()) {
    co_await StageOutbox::Flush();
    co_await RequestBase::RequestOnConfirm(
        RequestBase::report_uri + std::to_string(KnowledgeMembership.UserId()),
        [this](const std::string& reply, bool) { model = ReportModel::Read(reply); });
  }
  co_await Seconds{1};
  Build();
}

void ReportPerformance::Build() {
  loading->SetActive(false);
  BG_tmp->SetActive(false);
  const int n = static_cast<int>(model.data.albums.size());
  if (n == 0) return ShowMsg("暂时没有学习报告，请稍后再来。");
  view->object->SetActive(true);
  // The totals and each album take half a row, so four albums need (4 + 1) / 2 = 2.5 rows.
  const float height = (n + 1) * 0.5f * RowHeight;
  view->Content()->SetHeight(height);
  view->SetPosition({1, 1});
  complete_learn_text->text = std::to_string(model.data.done_course);
  knowledge_text->text = std::to_string(model.data.done_zhishi_point);

  ReportItem* above = &AddRow(ori_top, "top", 0);
  SetItem(*above, -1, 0);
  // Leaves the last one or two albums to the bottom row. With five albums, the loop makes one row
  // for albums 1 and 2, and the bottom row gets 3 and 4. With four, the bottom row gets only album
  // 3.
  for (int i = 1; 2 * i < n - 1; ++i) {
    above = &AddRow(ori_content, fmt::format("item{}", i), i * RowHeight);
    SetItem(*above, 2 * i - 1, 2 * i);
  }
  if (n == 1) return;
  // With four albums this row starts at 1.5 rows, so it overlaps the lower half of the row above.
  ReportItem& bottom = AddRow(ori_bottom, "bottom", height - RowHeight);
  SetItem(bottom, n % 2 ? n - 2 : -1, n - 1);
  if (n % 2) return;
  // If the last row has only one album, hides the row's empty upper half, which would cover the row above,
  // and moves the row's ornament there.
  bottom.object->Child(2)->SetActive(false);
  Object* ornament = bottom.object->Child(0);
  ornament->SetParent(above->object);
  ornament->SetAnchoredPosition({ornament->AnchoredPosition().x, -70});
  ornament->SetSiblingIndex(1);
}

ReportItem& ReportPerformance::AddRow(Object* original, const std::string& name, float top) {
  Object* row = Clone(original, view->Content());
  row->SetName(name);
  row->SetInset(Edge::Top, top, RowHeight);
  row->SetActive(true);
  return *row->Get<ReportItem>();
}

void ReportPerformance::SetItem(ReportItem& row, int first, int second) {
  if (first >= 0) row.SetElement1Request(model.data.albums[first]);
  row.SetElement2Request(model.data.albums[second]);
}

void ReportPerformance::LockItem(Object* o) {
  const Object* cell = o->Parent();
  // The name is "item" and the course's id, so "item27" gives 27.
  if (cell->Child("star")->Get<ReportStar>()->Lit() == 3)
    OpenReportedCollect(std::stoi(cell->Name().substr(4)));
}

void ReportPerformance::Close() { CGObject::LoadScene(Scenes::ActiveName()); }

}  // namespace PicbookV2

using PicbookV2::ReportPerformance;
DESCRIBE(ReportPerformance, Field(loading), Field(BG_tmp), Field(ReportBG), Field(ori_top),
         Field(ori_content), Field(ori_bottom), Field(view), Field(complete_learn_text),
         Field(knowledge_text), Method(LockItem));

}  // namespace sprout
