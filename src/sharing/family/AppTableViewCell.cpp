/*
 * Fills a recommendation row from its entry and opens the entry's link on a click. The owner sets
 * AppInfo and RowNumber first and then calls Display, as setting them doesn't refresh the row.
 */
#include "sharing/family/AppTableViewCell.h"

#include "resources/loading/AsyncImageBehaviour.h"
#include "sharing/ServerLinks.h"

namespace sprout {

void AppTableViewCell::Display() {
  if (!AppInfo) return;
  // Maps the row to a picture number from 1 to 4: row 3 gives 4, and row 4 starts again at 1.
  // Background and button share the number so that their colours match.
  const int look = RowNumber % 4 + 1;
  imgBg->SetPicture(Load<Picture>(fmt::format("Sprites/App/setting_app_cell_bg{}", look)));
  buttonBg->SetPicture(Load<Picture>(fmt::format("Sprites/App/setting_app_download{}", look)));
  textTitle->text = AppInfo->AppName;
  textSize->text = AppInfo->Size;
  textIntrol->text = AppInfo->Introl;
  AsyncImageBehaviourSpell::Instance()->SetImage(AppInfo->AppImage, imgThumb, "Sprites/Share/thumbnail");
}

void AppTableViewCell::OnClick() {
  // A row without an entry ignores the click.
  if (AppInfo) OpenServerLink(AppInfo->Link);
}

void AppTableViewCell::SetHighlighted() const { LogInfo("CellSetHighlighted : {}", RowNumber); }
void AppTableViewCell::SetSelected() const { LogInfo("CellSetSelected : {}", RowNumber); }

DESCRIBE(AppTableViewCell, Field(imgBg), Field(buttonBg), Field(imgThumb), Field(textTitle), Field(textSize),
         Field(textIntrol), Method(OnClick));

}  // namespace sprout
