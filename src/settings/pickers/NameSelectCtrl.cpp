/*
 * Fills a list with first names, marks the current one and speaks a name when it is tapped. Open
 * puts the built-in names into btnNameList and shows them, then asks the back end for more;
 * initNameList adds that answer. The two lists and the rows share one index: row i shows
 * btnNameList[i], and its recording, if there is one, is btnNameListAudio[i]. Names are therefore
 * only appended and never reordered.
 */
#include "settings/pickers/NameSelectCtrl.h"

#include "accounts/AccountClient.h"
#include "engine/scene/Template.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "platform/DataConverter.h"
#include "resources/download/LoadFileUtile.h"
#include "ui/Say.h"

namespace sprout {

void NameSelectCtrl::Open(int gender, std::string presentName) {
  chosen = std::move(presentName);
  // Gender 0 is treated as 1. With a number other than 0, 1 or 2, no built-in names are shown, but
  // the back end is still asked.
  if (gender == 0) gender = 1;
  if (gender == 1 || gender == 2)
    for (std::string_view name : gender == 1 ? DataList::boyEngName : DataList::girlEngName)
      btnNameList.emplace_back(name);
  ShowNames();
  UserSet().GetNameList(std::to_string(gender), [self = Ref(this)](UserSet::Names names) {
    if (!self) return;
    if (names) self->initNameList(names.Data);
    else if (!names.ErrMsg.empty()) ShowMsg(names.ErrMsg);
  });
}

// Adds the names that the back end offers. Its list begins with the names that are built in; of these, only
// the recordings are used.
void NameSelectCtrl::initNameList(const std::vector<UserNameList>& names) {
  // With 3 built-in names and 5 from the back end, entries 0 to 2 add only recordings, while 3 and
  // 4 add a name and a recording.
  for (size_t i = 0; i < names.size(); ++i) {
    if (i >= btnNameList.size()) btnNameList.push_back(names[i].Name);
    btnNameListAudio.push_back(names[i].Audio);
  }
  ShowNames();
}

void NameSelectCtrl::ShowNames() {
  // Starts at the number of rows that exist, so a second call appends only the new names.
  for (int i = VerticalList->ChildCount(); i < std::ssize(btnNameList); ++i) {
    Object* item = Clone(pattern, VerticalList);
    item->SetName(std::to_string(i));
    item->SetActive(true);
    item->GetBelow<Text>()->text = btnNameList[i];
    item->Get<Button>()->click.Add([this, i] { clickType(btnNameList[i], i); });
  }
  MarkChosen();
}

void NameSelectCtrl::MarkChosen() {
  for (int i = 0; i < std::ssize(btnNameList); ++i)
    VerticalList->Child(i)->Get<Image>()->SetPicture(Load<Picture>(
        btnNameList[i] == chosen ? "Sprites/EnglishSetting/togdownbg" : "Sprites/EnglishSetting/togupbg"));
}

void NameSelectCtrl::clickType(std::string name, int index) {
  chosen = name;
  MarkChosen();
  if (OnPick) OnPick(name);
  // A name has no recording until the back end has answered; the choice itself is already reported
  // by then.
  if (index >= std::ssize(btnNameListAudio)) return;
  const std::function say = [self = Ref(this), name](Asset<Clip> voice) {
    // A download may end after another name was tapped or the dialog was closed, so only the name
    // that is still chosen is spoken.
    if (self && voice && self->audioPlayer && self->chosen == name) self->audioPlayer->Play(voice);
  };
  ToolsCache::LoadFileUtile::GetCache()->DownLoad(btnNameListAudio[index], name, say);
}

void NameSelectCtrl::OnCloseBtn() {
  if (OnClose) OnClose();
  Destroy(object);
}

DESCRIBE(NameSelectCtrl, Field(VerticalList), Field(pattern), Method(OnCloseBtn));

}  // namespace sprout
