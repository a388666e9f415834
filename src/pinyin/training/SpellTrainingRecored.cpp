/*
 * Fetches a learner's training history and shows it in two steps: a counter on each level's entry,
 * then the single results of the level that is tapped. Awake must have built the entries before a
 * history arrives, because the counters are looked up by entry name. The reply to OnClickRecordBtn
 * goes through ShowHistory, which swaps the panels and keeps the data in trainingRecordDataList. A
 * later tap reads that list by position and hands the level's records to the pooled list.
 */
#include "pinyin/training/SpellTrainingRecored.h"

#include "accounts/Membership.h"
#include "engine/core/Type.h"
#include "engine/ui/PooledList.h"
#include "pinyin/lessons/LevelDalSpell.h"
#include "pinyin/training/SpellTrainResultService.h"
#include "pinyin/training/TrainLevelManager.h"
#include "pinyin/ui/GameManagerSpell.h"
#include "platform/DataConverter.h"

namespace sprout {

DESCRIBE(SpellTrainingRecored, Field(content), Field(itemList), Field(MainMenus), Field(Menus),
         Field(viewTrainRecoredDataItem), Field(recordBtn), Field(selectLessonBg), Field(titleRecordImage),
         Method(OnClickRecordBtn));

// Level numbers outside the range are clamped, so 0 gives title_1 and 30 gives title_22.
Asset<Picture> TrainTitlePicture(int levelId) {
  return Load<Picture>(
      fmt::format("Sprites/Train/title_{}", std::clamp(levelId, 1, TrainConstants::LEVEL_COUNT)));
}

// Names run from Level1 to Level22 while the tap handler gets the index from 0, so the entry
// Level5 calls ClickLevelRecordData(4).
void SpellTrainingRecored::Awake() {
  for (int index = 0; index < TrainConstants::LEVEL_COUNT; ++index) {
    Object* entry = Create("Prefabs/Train/RecordLevel", content);
    entry->SetName(fmt::format("Level{}", index + 1));
    auto* title = entry->Child(0)->Get<Image>();
    title->picture = TrainTitlePicture(index + 1);
    title->UseNaturalSize();
    entry->Get<Button>()->click.Add([this, index] { ClickLevelRecordData(index); });
  }
}

void SpellTrainingRecored::OnClickRecordBtn() {
  GameManagerSpell::Provide().ShowLoading("正在获取记录数据");
  LevelDalSpell::GetTrainingRecordList(MembershipPinYin.UserId(),
                                       [self = Ref(this)](TrainRecordModel history) {
                                         if (auto* ui = GameManagerSpell::Instance()) ui->HideLoading();
                                         if (self) self->ShowHistory(std::move(history));
                                       });
}

void SpellTrainingRecored::ShowHistory(TrainRecordModel history) {
  // err_code starts at -1, so a model that was never filled in counts as a failure too. The panels
  // and the previous list then stay unchanged.
  if (history.err_code != 0)
    return GameManagerSpell::Provide().ShowMsg(history.err_msg.empty() ? "获取记录数据失败！"
                                                                       : history.err_msg);
  object->SetActive(true);
  for (auto& hidden : {recordBtn, MainMenus, Menus, selectLessonBg}) hidden->SetActive(false);
  trainingRecordDataList = std::move(history.data);
  RefreshTrainRecordDataUI();
}

void SpellTrainingRecored::RefreshTrainRecordDataUI() {
  for (const TrainingRecordData& level : trainingRecordDataList) {
    Object* count = content->Child("Level" + level.scene_id + "/count");
    // Records without a matching entry, or of another account, are skipped, and the counter keeps
    // its old text.
    if (!count || level.user_id != MembershipPinYin.UserId()) continue;
    count->Get<Text>()->text =
        fmt::format("已测试<color=#F14B4B><size=33><b> {} </b></size></color>次", level.records.size());
  }
}

void SpellTrainingRecored::ClickLevelRecordData(int index) {
  LogInfo("ClickLevelRecordData index = {}", index);
  // The index is used unchecked below, so the list must hold one record per level, in level order.
  // Before the first successful request it is empty, and a tap ends here.
  if (trainingRecordDataList.size() != TrainConstants::LEVEL_COUNT)
    return GameManagerSpell::Provide().ShowMsg("获取关卡数据失败！");
  titleRecordImage->picture = TrainTitlePicture(index + 1);
  if (trainingRecordDataList[index].records.empty()) return;
  viewTrainRecoredDataItem->SetActive(true);
  BindingTrainRecordDataItem(trainingRecordDataList[index].records);
  object->SetActive(false);
}

void SpellTrainingRecored::BindingTrainRecordDataItem(std::vector<TrainingRecordDataItem> records) {
  // Taken before the move below, which leaves `records` empty.
  const int count = static_cast<int>(records.size());
  itemList->bind = [records = std::move(records)](Object& row, int index) {
    const TrainingRecordDataItem& record = records[index];
    row.SetName(fmt::format("Record{}", index + 1));
    row.Child(0)->GetBelow<Text>(true)->text =
        DataConverter::TimeStampToString(static_cast<double>(record.create_time), "yy/MM/dd");
    row.Child(1)->GetBelow<Text>(true)->text = record.right_num;
    row.Child(2)->GetBelow<Text>(true)->text = record.wrong_num;
  };
  itemList->SetCount(count);
  itemList->View()->SetVertical(1);
}

// Sets the row count to 0 but doesn't touch the bind callback, which owns the records.
void SpellTrainingRecored::DestroyDataItemContent() { itemList->SetCount(0); }

}  // namespace sprout
