/*
 * Ties a card to one entry of its activity's table and answers the tap. SetItemValue must run
 * first: it derives the lesson from the card's number and the lock from that lesson, then calls
 * the virtual Show. onClickItem either explains the lock or calls the subclass's Begin. The
 * reading and spelling cards below pass on their number in fields of the next scene's class before
 * they load it.
 */
#include "pinyin/lists/ActivityCard.h"

#include "pinyin/progress/ProgressService.h"
#include "pinyin/reading/Read_Main.h"
#include "pinyin/spelling/Spell_Main.h"
#include "pinyin/ui/GameManagerSpell.h"
#include "platform/DeepLink.h"
#include "platform/TextFormats.h"
#include "ui/AudioHelper.h"

namespace sprout {

using ApplicationUtilSpell::GetChineseNum;

void ActivityCard::SetItemValue(int index) {
  itemIndex = index;
  levelId = kind.Table().LessonOf(index);
  const ProgressService& progress = ProgressService::getInstance();
  isLock = !progress.CompleteGame(levelId);
  isDeepLink = OpensForLinks() && DeepLink::Wants("spell_");
  // Needs both flags set above. A link lifts the refusal but leaves isLock true, so subclasses can
  // still tell that the lesson isn't complete.
  imgLock->SetActive(IsRefused());
  const StudyProgressInfoPinYin* lesson = progress.GetProgress(levelId);
  Show(lesson ? *lesson : StudyProgressInfoPinYin{});
}

// `kind.first` and `kind.second` are pointers to members of the progress record. The table tells
// which of a lesson's two results belongs to this card.
float ActivityCard::Result(const StudyProgressInfoPinYin& lesson) const {
  return lesson.*(kind.Table().IsSecond(itemIndex) ? kind.second : kind.first);
}

void ActivityCard::Show(const StudyProgressInfoPinYin& lesson) {
  imgComplete->SetActive(Result(lesson) == StudyProgressInfoPinYin::Done);
  textTitle->text = "第" + GetChineseNum(itemIndex) + "课";
  ShowLetter();
}

// Card 3 of the reading list loads "Sprites/List/list_read_letter_3", or
// "Sprites/List/Pad/list_read_letter_3" on a pad.
void ActivityCard::ShowLetter() {
  imgLetter->SetPicture(
      Load<Picture>(fmt::format("Sprites/List{}/list_{}_letter_{}", isPad ? "/Pad" : "", word, itemIndex)));
}

void ActivityCard::onClickItem() {
  if (!IsRefused()) return Begin();
  // Names the lesson to complete by levelId, which may differ from the card's own number in the
  // title.
  GameManagerSpell::Provide().ShowMsg(
      fmt::format("您需要完成第{}节关卡，才能解锁{}", GetChineseNum(levelId), textTitle->text.get()));
  AudioHelper::PlayAudio(AudioHelper::SceneVoice(), "main/list_locked");
}

DESCRIBE(ActivityCard, Field(imgLock), Field(imgComplete), Field(textTitle), Field(imgLetter), Field(isPad),
         Field(isLock), Method(SetItemValue), Method(onClickItem));

class ListReadItem : public ActivityCard {
 public:
  ListReadItem() : ActivityCard(LevelResTypeSpell::Read, "read") {}

 private:
  void Begin() override {
    ApplicationUtilSpell::quitType = ApplicationUtilSpell::ReadList;
    Read_Main::readIndex = itemIndex;
    // The lesson panel may have left a lesson number here. It must be 0 for the index above to
    // count.
    Read_Main::levelId = 0;
    AndroidHelper::LoadScene("ReadScene");
  }
};
DESCRIBE(ListReadItem, Base(ActivityCard));

class ListSpellItem : public ActivityCard {
 public:
  ListSpellItem() : ActivityCard(LevelResTypeSpell::Spell, "spell") {}

 private:
  DESCRIBED;
  // With links ruled out, IsRefused depends on isLock alone, so a "spell_" link doesn't open a
  // locked spelling card.
  bool OpensForLinks() const override { return false; }
  void Show(const StudyProgressInfoPinYin& lesson) override {
    ActivityCard::Show(lesson);
    // Only a locked card changes its picture; an unlocked one keeps the picture from its template.
    if (isLock) button->SetPicture(btnUnComplete);
  }
  void Begin() override {
    ApplicationUtilSpell::quitType = ApplicationUtilSpell::SpellList;
    Spell_Main::spellIndex = itemIndex;
    Spell_Main::levelId = 0;
    AndroidHelper::LoadSceneSpell("SpellScene", false);
  }

  Ref<Image> button;
  Asset<Picture> btnUnComplete;
};
DESCRIBE(ListSpellItem, Base(ActivityCard), Field(button), Field(btnUnComplete));

}  // namespace sprout
