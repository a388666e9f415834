/*
 * Shows a learner's record in a row of the ranking and passes taps on the follow button to
 * `follow`. Because the row is reused, Display sets each part whether it is to be shown or hidden,
 * instead of relying on what the row showed before.
 */
#include "pinyin/ranking/RankTableCell.h"

#include "accounts/Membership.h"

namespace sprout {

void RankTableCell::Display(const RankListInfo& rankInfo, int row) {
  const Asset<Picture> medals[] = {spriteNum1, spriteNum2, spriteNum3};
  // `row` counts from 0: rows 0 to 2 get a medal, so row 2 shows spriteNum3 and the number 3,
  // while row 3 hides the medal and shows just the number 4.
  const bool hasMedal = row < std::ssize(medals);
  goNum->object->SetActive(hasMedal);
  if (hasMedal) goNum->SetPicture(medals[row]);
  textNum->text = std::to_string(row + 1);
  textNickname->text = rankInfo.NickName.empty() ? "小朋友" : rankInfo.NickName;
  textLastLevel->text = fmt::format("第{}课", rankInfo.lastSceneId);
  textCupNum->text = std::to_string(rankInfo.CupNum);
  textComplete->text = rankInfo.Complete;
  textArea->text = rankInfo.Province + rankInfo.City;
  textSchool->text = rankInfo.SchoolName;

  const bool isSelf = rankInfo.UserId == MembershipPinYin.UserId();
  // The child's own row has textSelf in place of the button, so it can't follow itself.
  textSelf->SetActive(isSelf);
  btnFollow->object->SetActive(!isSelf);
  btnFollow->SetPicture(rankInfo.IsFollow ? spriteFollow : spriteNoFollow);
  btnFollow->object->Child("Text")->Get<Text>()->text = rankInfo.IsFollow ? "取消" : "关注";

  // Shows a default profile picture until the learner's own is loaded. Otherwise the reused row would still
  // show another learner's.
  UserServicePinYin::SetRecommendPortrait(0, imgPortrait);
  UserServicePinYin::DisplayPortrait(rankInfo.IsSystemAvatar, rankInfo.Avatar, imgPortrait);
}

void RankTableCell::OnClickFollow() {
  if (follow) follow();
}

DESCRIBE(RankTableCell, Field(goNum), Field(imgPortrait), Field(btnFollow), Field(textNum),
         Field(textNickname), Field(textLastLevel), Field(textCupNum), Field(textComplete), Field(textArea),
         Field(textSchool), Field(textSelf), Field(spriteNum1), Field(spriteNum2), Field(spriteNum3),
         Field(spriteFollow), Field(spriteNoFollow), Method(OnClickFollow));

}  // namespace sprout
