// The page that shows all 20 pinyin trophies, and when the child has earned them. These dates are only stored
// by the back end.
#include "accounts/UserDalSpell.h"
#include "pinyin/cups/CupDal.h"
#include "pinyin/progress/ProgressService.h"
#include "pinyin/ui/GameManagerSpell.h"
#include "platform/DataConverter.h"

namespace sprout {

// Each time the page is enabled, it asks the back end for the child's trophies, adds those that
// only the local progress knows, and builds one cell per trophy. `cupList` is the state that
// everything shares: a trophy in it counts as obtained, and this decides the pictures, colors,
// tabs and whether a tap opens the popup. Changing tabs rebuilds the cells from this list without
// a new request.
class CupUI : public Component {
 public:
  void RequestData();
  void OnClickAllBtain() { ChooseTab(true); }
  void OnClickNoBtain() { ChooseTab(false); }
  void OnClickItem(int cupId);
  void OnCloseItem() { cupPopup->SetActive(false); }
  void OnClickClose() { Destroy(object); }

  void OnEnable() override { RequestData(); }

 private:
  DESCRIBED;
  void AddUnreported();
  void ChooseTab(bool showsAll);
  void Fill(bool showsAll);
  void FillCell(Object& cell, int cupId);
  const UserCupInfo* Obtained(int cupId) const;
  Asset<Picture> PictureOf(int cupId) const;

  Ref<Object> imgAllBtain, imgNoBtain, scrollContent, cupPopup;
  Ref<Text> textCupName, txtBtainCupNum;
  Ref<Image> imgCup;
  bool isPad = false;
  Asset<Picture> cupInfoBgOn, cupInfoBgOff, startObtainOff, meanFlagCupOn, meanFlagCupOff;
  Color cupTypeColor, nocupTypeColor, nogainTextColor;
  std::vector<UserCupInfo> cupList;
};

void CupUI::RequestData() {
  GameManagerSpell::Provide().ShowLoading("正在获取奖杯信息");
  UserDalSpell().GetCups([self = Ref(this)](ApiModelListInfo<UserCupInfo> cups) {
    // Comes before the check of `self`, so that the loading display also goes away if the page was
    // closed in the meantime.
    if (GameManagerSpell* ui = GameManagerSpell::Instance()) ui->HideLoading();
    if (!self) return;
    // Replaces the old list, so a repeated request leaves no duplicates.
    self->cupList = std::move(cups.Data);
    // Has to run before the count and the cells, which are both taken from the list.
    self->AddUnreported();
    self->txtBtainCupNum->text = std::to_string(self->cupList.size());
    self->Fill(true);
  });
}

// Adds the trophies that the back end doesn't know yet, because the child was offline when it finished the
// lesson.
void CupUI::AddUnreported() {
  // The test with Obtained keeps each trophy from being added twice. Only the number is filled in,
  // because the local progress gives no date here.
  for (int cupId = 1; cupId <= ProgressService::LessonCount; ++cupId)
    if (!Obtained(cupId) && ProgressService::getInstance().CompleteGame(cupId))
      cupList.push_back({.CupId = cupId});
}

void CupUI::ChooseTab(bool showsAll) {
  // A tap on the tab that is already open does nothing, which saves building all the cells again.
  if (!(showsAll ? imgAllBtain : imgNoBtain)->IsActiveItself()) Fill(showsAll);
}

void CupUI::Fill(bool showsAll) {
  // These two objects also record which tab is open; ChooseTab reads them.
  imgAllBtain->SetActive(showsAll);
  imgNoBtain->SetActive(!showsAll);
  while (Object* cell = scrollContent->Child(0)) Destroy(cell);
  // If only trophies 1 and 2 are obtained, the second tab starts with trophy 3.
  for (int cupId = 1; cupId <= ProgressService::LessonCount; ++cupId)
    if (showsAll || !Obtained(cupId)) FillCell(*Create("Prefabs/Main/cupItem", scrollContent), cupId);
  scrollContent->GetAbove<ScrollView>()->SetVertical(1);
}

void CupUI::FillCell(Object& cell, int cupId) {
  const UserCupInfo* cup = Obtained(cupId);
  cell.SetName(fmt::format("cupItem{}", cupId));
  // `cupId` is copied into the callback, which runs long after this call has returned.
  cell.Get<Button>()->click.Add([this, cupId] { OnClickItem(cupId); });
  cell.Get<Image>()->SetPicture(cup ? cupInfoBgOn : cupInfoBgOff);
  cell.Child("NumCup")->Get<Image>()->SetPicture(PictureOf(cupId));
  cell.Child("CupText/Image")->Get<Image>()->SetPicture(cup ? meanFlagCupOn : meanFlagCupOff);
  Text& name = *cell.Child("CupText/Text")->Get<Text>();
  name.text = CupDal::GetCupName(cupId);
  name.color = cup ? cupTypeColor : nocupTypeColor;
  Text& time = *cell.Child("ObtainTime/Time")->Get<Text>();
  // There are three cases: not obtained, obtained with a date, and obtained without one, as for
  // trophies from AddUnreported.
  time.text = !cup                  ? "未获得"
              : cup->CreateTime > 0 ? DataConverter::TimeStampToString(cup->CreateTime, "yyyy.MM.dd获得")
                                    : "已获得";
  // An obtained trophy keeps the prefab's color, which works because Fill creates new cells each
  // time.
  if (!cup) time.color = nogainTextColor;

  const ProgressService& progress = ProgressService::getInstance();
  // Progress is only looked up for lessons that the child has reached locally. The back end may
  // know trophies beyond that, and they get a null here.
  const auto* lesson = progress.StudyingLevel() >= cupId ? progress.GetProgress(cupId) : nullptr;
  // An obtained trophy without a known number of stars shows all three.
  const int lit = !cup ? 0 : lesson && lesson->Star > 0 ? lesson->Star : 3;
  // Only the unlit stars are changed. With two lit, Star3 gets the dark picture; with three, the
  // loop doesn't run.
  for (int star = lit + 1; star <= 3; ++star)
    cell.Child(fmt::format("Star{}", star))->Get<Image>()->SetPicture(startObtainOff);
}

void CupUI::OnClickItem(int cupId) {
  if (!Obtained(cupId)) return GameManagerSpell::Provide().ShowMsg("您未获取到这个奖杯，无法查看奖杯信息");
  Asset<Picture> picture = PictureOf(cupId);
  // If the picture is missing, the popup isn't opened or changed.
  if (!picture) return;
  imgCup->SetPicture(std::move(picture));
  textCupName->text = CupDal::GetCupName(cupId);
  cupPopup->FindBelow("cupIntro")->Get<Text>()->text = CupDal::GetCupIntro(cupId);
  cupPopup->SetActive(true);
}

// The result points into `cupList` and is only valid until the list changes, so don't keep it
// across RequestData or AddUnreported.
const UserCupInfo* CupUI::Obtained(int cupId) const {
  auto found = std::ranges::find(cupList, cupId, &UserCupInfo::CupId);
  return found == cupList.end() ? nullptr : &*found;
}

Asset<Picture> CupUI::PictureOf(int cupId) const {
  // Trophy 5, not yet obtained, on a pad gives "Sprites/cupitems/pad/notgain_cup5".
  return Load<Picture>(fmt::format("Sprites/cupitems{}/{}{}", isPad ? "/pad" : "",
                                   Obtained(cupId) ? "cup_cup" : "notgain_cup", cupId));
}

DESCRIBE(CupUI, Field(imgAllBtain), Field(imgNoBtain), Field(scrollContent), Field(cupPopup),
         Field(textCupName), Field(txtBtainCupNum), Field(imgCup), Field(isPad), Field(cupInfoBgOn),
         Field(cupInfoBgOff), Field(startObtainOff), Field(meanFlagCupOn), Field(meanFlagCupOff),
         Field(cupTypeColor), Field(nocupTypeColor), Field(nogainTextColor), Method(RequestData),
         Method(OnClickAllBtain), Method(OnClickNoBtain), Method(OnClickItem), Method(OnCloseItem),
         Method(OnClickClose));

}  // namespace sprout
