/*
 * Turns the description of a package's scene into a LoadHotPatchCtrl and queues it; a path that is
 * left empty makes the load skip that file.
 */
#include "lessons/PackageScene.h"

namespace sprout {

std::shared_ptr<LoadHotPatchCtrl> PackageScene::MakeLoad() const {
  auto load = std::make_shared<LoadHotPatchCtrl>();
  load->ModuleName = packages.ModuleName;
  load->LevelId = itemId;
  load->AssetPath = packages.GetAssetBundleFilePath(itemId, "levelresources");
  if (!isBuiltIn) load->ScenePath = packages.GetAssetBundleFilePath(itemId, sceneName);
  if (hasScript) load->AssemblyPath = packages.GetDllFilePath(itemId);
  load->SceneName = sceneName;
  if (cover) load->LoadSceneType = *cover;
  load->ActionBack = back;
  load->ActionReset = reset;
  // Holds a copy of the id and a pointer to the list, because the PackageScene may be a temporary
  // that is gone when loading fails. The list must outlive the load.
  load->ActionDamaged = [list = &packages, id = itemId] { list->Forget(id); };
  return load;
}

void PackageScene::Queue(bool immediately) const { QueueLoad(MakeLoad(), immediately); }

void QueueLoad(std::shared_ptr<BaseLoadCtrl> load, bool immediately) {
  LoadingCtrl::getInstance().AddScene(std::move(load));
  if (immediately) LoadingCtrl::getInstance().GoLoading();
}

}  // namespace sprout
