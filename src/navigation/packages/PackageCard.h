#pragma once
// A card in a list of downloadable activities. It shows a picture, the title and the state of the download.
#include "engine/text/Text.h"
#include "engine/ui/Image.h"
#include "resources/download/DownlaodFile.h"
#include "resources/lists/ResInfo.h"

namespace sprout {

// The interface through which a card is told about the download of its package.
class PackageMarks {
 public:
  virtual ~PackageMarks() = default;
  virtual void UpdateBtnStatus(const PackageRecord* resInfo) = 0;
  virtual void SetLoading() = 0;
  virtual void SetProgress(float progress, int64_t downloadLength, int64_t totalLength) = 0;
  virtual void SetDownloading() = 0;
  virtual void SetSlow() = 0;  // called when the server answers slowly
  virtual void SetDownloadPause() = 0;
  virtual void SetDownloadComplete() = 0;
  virtual void SetDownloadError() = 0;
  // Writes a text about the state of the download to the log. It isn't shown to the child.
  virtual void SetStatusText(const std::string& text) const = 0;
};

class PackageCard : public Component, public PackageMarks {
 public:
  std::function<void(int)> actionClick;
  int ItemId = 0;

  void UpdateBtnStatus(const PackageRecord* resInfo) override;
  void SetLoading() override;
  void HideLoading() { goLoading->SetActive(false); }
  void SetProgress(float progress, int64_t downloadLength, int64_t totalLength) override;
  void SetDownloading() override;
  void SetSlow() override { textProgress->text = SlowNetwork; }
  void SetDownloadPause() override;
  void SetDownloadComplete() override;
  void SetDownloadError() override;
  void SetStatusText(const std::string& text) const override;
  void ClickItem();

  void Awake() override;
  void Update() override;

 protected:
  DESCRIBED;
  static void Switch(std::initializer_list<Object*> on, std::initializer_list<Object*> off);
  // Shows the card's picture. Without a network, the built-in picture `placeholderName` stays, so that
  // children can tell the cards apart.
  void SetImage(const std::string& url, Image* image, const std::string& placeholderName = {}) const;

  Ref<Image> imgThumb, imgProgress;
  Ref<Object> panelLock, goProgressBg, goDownload, goLoading;
  Ref<Text> textTitle, textProgress;
  std::string thumbFilePath;
};

}  // namespace sprout
