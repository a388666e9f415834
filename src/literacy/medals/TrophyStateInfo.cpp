/*
 * Shows a medal's progress on the wall and answers taps with a speech bubble and a voice. Start
 * compares the learned levels with the medal's goal and lights the picture. A tap repeats the
 * comparison, sets m_isGet if the goal is reached, and then opens the bubble, whose text depends
 * on that flag. TrophyHintManager reads the font sizes of the proverbs at the start, because
 * SetText later overwrites them.
 */
#include "literacy/medals/TrophyStateInfo.h"

#include "engine/core/World.h"
#include "platform/DataConverter.h"
#include "progress/stores/StudyProgressService.h"

namespace sprout {

// ---- The speech bubble of a medal ----

const std::array<const char*, TrophyManager::LoginMedal> TrophyHintManager::keyWord{
    "天才就是99%的汗水加1%的灵感",    "读书破万卷，下笔如有神",
    "书山有路勤为径，学海无涯苦作舟", "学如逆水行舟，不进则退",
    "聪明在于勤奋，天才在于积累",     "重复是学习之母",
    "少壮不努力，老大徒伤悲",         "三人行，必有我师焉",
    "学而时习之，不亦说乎？",         "知识就是力量",
    "学习从来无捷径，循序渐进登高峰"};

void TrophyHintManager::Start() {
  // The sizes are stored in the order of the child objects and looked up by medal number minus 1,
  // so the children must be in medal order.
  for (Object* bubble : Ref(FindObject("hint_item"))->Children())
    size.push_back(static_cast<int>(bubble->Child("content")->Get<Text>()->size.get()));
  ShowHint(false);
}

void TrophyHintManager::ShowHint(bool value) {
  for (Object* part : object->Children()) part->SetActive(value);
}

void TrophyHintManager::SetText(std::string text, int fontSize) {
  Content().text = std::move(text);
  if (fontSize > 0) Content().size = static_cast<float>(fontSize);
}

// ---- A medal on the medal wall ----

int TrophyStateInfo::Id() const { return DataConverter::ToInt(object->Name().substr(std::size("item") - 1)); }

void TrophyStateInfo::Start() {
  m_cache = object->GetAbove<TrophyAudioCache>();
  GetLocalData();
  // The medal for returning isn't earned by a number of levels, so it gets no counter.
  if (Id() != TrophyManager::LoginMedal) SetCounterText(fmt::format("{}/{}", m_currentNum, m_totalNum));
  SetAble(TrophyManager::GetCache(Id()) || CheckTrophyProcess());
}

void TrophyStateInfo::GetLocalData() {
  // Capped at the goal, so that a child with 37 levels sees 10/10 and not 37/10.
  m_currentNum = std::min(StudyProgressService::getInstance().GetListNoExamCount(), m_totalNum);
  if (Id() == TrophyManager::LoginMedal && TrophyManager::GetCache(Id())) m_currentNum = m_totalNum;
}

void TrophyStateInfo::OnClick() {
  if (CheckTrophyProcess()) {
    PlayIsGetAudio(Id());
    SetAble(true);
    // Must happen before ShowHint, which otherwise shows the "not yet" text and plays its voice.
    SetIsGet(true);
  }
  // Closes the speech bubbles of all medals, because they would overlap the new one.
  for (TrophyHintManager* bubble : FindAll<TrophyHintManager>()) bubble->ShowHint(false);
  ShowHint(true);
  const Asset<Clip>& notYet = m_cache->clips.at(0);
  // Stops the timer of an earlier tap, which would otherwise close the newly opened bubble too
  // soon.
  hiding.Cancel();
  hiding = After(notYet ? notYet->Length() : 0, [this] { ShowHint(false); }, this);
}

void TrophyStateInfo::ShowHint(bool value) {
  hint->ShowHint(value);
  if (m_isGet) return hint->SetText(TrophyHintManager::keyWord.at(Id() - 1), hint->GetFontSize(Id() - 1));
  hint->SetText("还没有获得这个奖杯哦", 19);
  // Closing a bubble also passes through here, and must stay silent.
  if (value) PlayNotGetAudio();
}

// The sound's object has a fixed name, by which the next call finds and destroys it. So a new
// voice replaces the last one instead of talking over it.
void TrophyStateInfo::Play(Asset<Clip> clip) {
  constexpr const char* Name = "Medal voice";
  if (Object* playing = FindObject(Name)) Destroy(playing);
  PlayOneShot(std::move(clip), {}, 1, Name);
}

DESCRIBE(TrophyHintManager);
DESCRIBE(TrophyStateInfo, Field(able_png), Field(hint), Field(counter), Field(m_totalNum), Method(OnClick));

}  // namespace sprout
