#pragma once
// A card of a list of packages: its picture and title, and how far its package has come.
#include "engine/text/Text.h"
#include "engine/ui/Image.h"
#include "resources/lists/ResInfo.h"

namespace sprout {

class PackageCard : public Component {
 public:
  std::function<void(int)> actionClick;
  int ItemId = 0;

  virtual void UpdateBtnStatus(const PackageRecord* resInfo);
  void SetLoading();
  void HideLoading() { goLoading->SetActive(false); }
  virtual void SetProgress(float progress, int64_t downloadLength, int64_t totalLength);
  virtual void SetDownloading();
  virtual void SetDownloadPause();
  virtual void SetDownloadComplete();
  virtual void SetDownloadError();
  void SetStatusText(const std::string& text) const;  // for the log only
  void ClickItem();

  void Awake() override;
  void Update() override;

 protected:
  DESCRIBED;
  static void Switch(std::initializer_list<Object*> on, std::initializer_list<Object*> off);
  void SetImage(const std::string& url, Image* image) const;

  Ref<Image> imgThumb, imgProgress;
  Ref<Object> panelLock, goProgressBg, goDownload, goLoading;
  Ref<Text> textTitle, textProgress;
  std::string thumbFilePath;
};

}  // namespace sprout
