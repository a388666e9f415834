#include "math/parents/MathCacheItem.h"

#include "math/tests/list/MathExamLists.h"
#include "ui/GameManager.h"

namespace sprout {

void MathCacheItem::InitResInfo() {
  if (auto package = ExamListResService::getInstance().GetResInfo(levelId); package && package->IsComplete())
    haveRes = true;
  if (!haveRes) return SetdelBtnStatusOff();
  statusText->text = "删除";
  delBtn->SetInteractable(true);
}

void MathCacheItem::SetdelBtnStatusOff() {
  statusText->text = "未下载";
  delBtn->SetInteractable(false);
  haveRes = false;
}

void MathCacheItem::OnDelBtn() {
  GameManager::Instance().ShowConfirmBox("删除关卡资源后，下次打开关卡需要重新下载，确定删除？",
                                         [self = Ref(this)] {
                                           if (self) self->DelLevel();
                                         });
}

void MathCacheItem::DelLevel() {
  auto& packages = ExamListResService::getInstance();
  const auto package = packages.GetResInfo(levelId);
  if (package && haveRes) canDel = true;
  if (canDel && !DelRes()) return GameManager::Instance().ShowMsg("删除失败，请重试");
  if (package) {
    package->IsNoBgDownload = true;
    packages.Forget(*package);
  }
  GameManager::Instance().ShowMsg("删除成功");
  SetdelBtnStatusOff();
}

bool MathCacheItem::DelRes() const {
  const std::string folder = ExamListResService::getInstance().GetItemPath(levelId);
  if (!FolderExists(folder)) LogInfo("文件夹不存在");
  if (Delete(folder)) return true;
  LogError("删除资源文件夹失败，Path={}", folder);
  return false;
}

DESCRIBE(MathCacheItem, Field(statusText), Field(delBtn), Field(levelId), Method(InitResInfo),
         Method(SetdelBtnStatusOff), Method(OnDelBtn));

}  // namespace sprout
