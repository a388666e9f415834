/*
 * Fills the dialog in a chain of requests: first the subjects, whose names become the captions of
 * the tabs, then the levels, and at last the tab chosen with `SetTag` is opened as if it had been
 * tapped. Each tap moves the marker and builds the grid of cards anew. The replies hold a `Ref` to
 * the dialog and do nothing if it was closed meanwhile.
 */
#include "math/home/MathClassifyDialog.h"

#include "engine/core/World.h"
#include "engine/scene/Template.h"
#include "engine/ui/ScrollView.h"
#include "math/home/MathLevelItem.h"
#include "ui/Say.h"

namespace sprout {

DESCRIBE(MathClassifyDialog, Field(tags), Field(imgClassificationSelect), Field(textSelect),
         Field(scrollContent), Method(OnTagClick));

void MathClassifyDialog::Start() {
  if (Object* voice = FindObject("AudioDub")) audioDub = voice->Get<AudioSource>();
  GetMianCategory();
}

void MathClassifyDialog::GetMianCategory() {
  Refresh<MathLevelCategoryService>([self = Ref(this)](Result<void> refreshed) {
    if (!self) return;
    HideLoading();
    // A failed refresh is no obstacle while a list from earlier is in memory. Without one, the
    // chain ends here and the grid isn't filled.
    if (refreshed || !MathLevelCategoryService::getInstance().GetList().empty()) self->InitCategoryName();
  });
}

void MathClassifyDialog::InitCategoryName() {
  mCategoryList = MathLevelCategoryService::getInstance().GetList();
  for (size_t i = 0; i < std::min(tags.size(), mCategoryList.size()); ++i)
    tags[i]->GetBelow<Text>()->text = mCategoryList[i].name;
  GetMianList();
}

void MathClassifyDialog::GetMianList() {
  // The result is ignored: if the refresh fails, the tab shows the levels that the service already
  // has.
  Refresh<MathLevelListInfoService>([self = Ref(this)](Result<void>) {
    if (self) self->OnTagClick(self->tagPage);
  });
}

void MathClassifyDialog::OnTagClick(int tag_id) {
  if (tag_id == -1) return Destroy(object);
  // Tabs count from 1 but `tags` from 0, so tab 1 is `tags[0]`.
  if (tag_id < 1 || tag_id > std::ssize(tags)) return;
  const Object& tag = *tags[tag_id - 1];
  const std::string subject = tag.GetBelow<Text>()->text;
  LogInfo("{}", subject);
  ClassificationSelectMove(tag, subject, tag_id - 1);
}

void MathClassifyDialog::ClassificationSelectMove(const Object& tag, std::string tag_title, int index) {
  imgClassificationSelect->SetLocalPosition(
      {tag.LocalPosition().x, imgClassificationSelect->LocalPosition().y, 0});
  textSelect->text = std::move(tag_title);
  // There can be fewer subjects than tabs. A tab without a subject empties the grid.
  if (index >= std::ssize(mCategoryList)) return initVerticalList({});
  initVerticalList(MathLevelListInfoService::getInstance().GetListInfo(mCategoryList[index].categoryId));
}

void MathClassifyDialog::initVerticalList(const std::vector<MathLevelListInfo>& levelList) {
  constexpr int Columns = 3;
  constexpr float RowHeight = 186;
  // Loops over a copy, since destroying cards may change the list of children.
  for (Object* card : std::vector(scrollContent->Children())) Destroy(card);
  if (levelList.empty()) return;
  const int count = static_cast<int>(levelList.size());
  for (int k = 0; k < count; ++k) {
    Object* card = Create("MathPrefabs/Level/MathClassifyLevelItem", scrollContent);
    card->SetInset(Edge::Left, float(10 + 238 * (k % Columns)), 184);
    // Card 4, for example, is in column 1 of row 1: 248 from the left and 186 from the top.
    card->SetInset(Edge::Top, RowHeight * float(k / Columns), 132);
    card->SetName(fmt::format("classifyLevelItem{}", levelList[k].LevelId));
    auto* item = card->Get<MathLevelItem>();
    item->LevelId = levelList[k].LevelId;
    item->audioDub = audioDub;
    // Keeps `UpdateBtnStatus` from drawing any card here as locked. A tap is still checked by
    // `CheckPermissions`.
    item->FreeStudy = true;
    item->InitInfo(k, levelList[k]);
    item->UpdateBtnStatus();
  }
  // Rounds the number of rows up: 7 cards need (7 + 2) / 3 = 3 rows, a height of 558.
  scrollContent->SetSize({680, RowHeight * float((count + Columns - 1) / Columns)});
  scrollContent->GetAbove<ScrollView>()->SetVertical(1);
}

}  // namespace sprout
