// The parents' report on mathematics: since when the child has been learning, and how much of each level is
// done.
#include "accounts/Membership.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Slider.h"
#include "math/packages/MathLevelListInfoService.h"
#include "math/parents/HeadDataUpdate.h"
#include "platform/AppConst.h"
#include "platform/ApplicationUtil.h"
#include "platform/DataConverter.h"
#include "ui/GameManager.h"
#include "ui/Say.h"

namespace sprout {

struct MathProgressItemInfo {
  int userId = 0, levelId = 0;
  // How many of the level's questions are answered, and how many there are.
  int finishCount = 0, totalCount = 0;
  float finishPercent = 0;  // the share of the level's questions that are answered, from 0 to 1
};
DESCRIBE(MathProgressItemInfo, Field(userId, user_id), Field(levelId, scene_id),
         Field(finishCount, finish_num), Field(totalCount, total_num), Field(finishPercent, finish_percent));

class MathProgressItem : public Component {
 public:
  Ref<Text> levelTitle, levelName, itemFinishText, itemPercentText;
  Ref<Object> starLight;
  Ref<Image> percentImg;
  std::optional<MathProgressItemInfo> itemInfo;
  void ItemInit();
};

void MathProgressItem::ItemInit() {
  if (!itemInfo) return;
  if (itemInfo->finishPercent != 0) {
    itemPercentText->text = fmt::format("<color=#935908>{:g}%</color>", itemInfo->finishPercent * 100);
    starLight->SetActive(true);
    percentImg->SetFill(itemInfo->finishPercent);
  }
  itemFinishText->text =
      fmt::format("<color=#B2872E>完成{}题,共{}题</color>", itemInfo->finishCount, itemInfo->totalCount);
}

class MathLearningProgressMain : public Component {
 public:
  void OnSliderHandler(float value);
  void OnShareBtn() { ShowMsg("加班加点开发中"); }
  void OnBackBtn() { Scenes::Load("MathSettingScene"); }
  void Awake() override;
  void Start() override {
    GameManager::Instance().Init();
    ProgressInit();
  }

 private:
  DESCRIBED;
  void ProgressInit();
  Task GetProgressItemInfoList();

  Ref<Object> ProgressContent, bgContent;
  Ref<Text> progressIndexText, progressFinishText, nickNameText, registerTimeText;
  Ref<Slider> progressSlider;
  Ref<Image> avatarImg;
  std::vector<Ref<MathProgressItem>> progressItemList;
};

void MathLearningProgressMain::Awake() {
  if (ApplicationUtil::IsDeviceForPad()) object->Get<Canvas>()->match = 0.6f;
}

void MathLearningProgressMain::ProgressInit() {
  constexpr int Columns = 5;
  constexpr float RowHeight = 252;
  ShowMathAvatar(avatarImg);
  nickNameText->text = NameToShow(MathMembership.Nickname());
  const auto& progressList = MathLevelListInfoService::getInstance().GetList();
  const int count = int(progressList.size());
  if (count == 0) return;
  progressSlider->max = float(count);
  for (Object* sheet : {ProgressContent, bgContent})
    sheet->SetSize({1220, float(count / Columns) * RowHeight + 782});
  for (int i = 0; i < count; ++i) {
    Object* tile = Create("MathPrefabs/Progress/progressItem", ProgressContent);
    tile->SetName(fmt::format("progressItem{}", i + 1));
    tile->SetAnchoredPosition({225 + 193.5f * float(i % Columns), -595 - RowHeight * float(i / Columns)});
    auto* item = tile->Get<MathProgressItem>();
    item->levelTitle->text = fmt::format("第{}课", progressList[i].LevelId);
    item->levelName->text = progressList[i].name;
    progressItemList.emplace_back(item);
  }
  StartTask(GetProgressItemInfoList());
}

Task MathLearningProgressMain::GetProgressItemInfoList() {
  const ApiReply reply = co_await MathNetworkService().Get(
      MathAppConst::ApiHost +
      fmt::format("v1/progress/progress-statistics?user_id={}", MathMembership.UserId()));
  const auto levels = GetModelList<MathProgressItemInfo>(reply);
  if (!levels) co_return ShowMsg(levels.ErrMsg);
  const auto since = double(JsonDataConverter::GetInt64(reply.Json(), "register_time"));
  registerTimeText->text =
      fmt::format("从{}开始学习，累计学习{}天", DataConverter::TimeStampToString(since, "yyyy/MM/dd"),
                  JsonDataConverter::GetInt(reply.Json(), "days"));
  progressSlider->value = float(levels.Data.size());
  OnSliderHandler(progressSlider->value);
  for (const MathProgressItemInfo& level : levels.Data) {
    if (level.levelId < 1 || level.levelId > std::ssize(progressItemList)) continue;
    progressItemList[level.levelId - 1]->itemInfo = level;
    progressItemList[level.levelId - 1]->ItemInit();
  }
}

void MathLearningProgressMain::OnSliderHandler(float value) {
  const float all = progressSlider->max;
  progressIndexText->text = fmt::format("已学{}课", value);
  progressFinishText->text =
      fmt::format("剩<color=red>{}</color>课,共<color=red>{}</color>课", all - value, all);
}

DESCRIBE(MathProgressItem, Field(levelTitle), Field(levelName), Field(itemFinishText), Field(itemPercentText),
         Field(starLight), Field(percentImg));
DESCRIBE(MathLearningProgressMain, Field(ProgressContent), Field(bgContent), Field(progressIndexText),
         Field(progressFinishText), Field(nickNameText), Field(registerTimeText), Field(progressSlider),
         Field(avatarImg), Method(OnSliderHandler), Method(OnShareBtn), Method(OnBackBtn));

}  // namespace sprout
