#pragma once
// The dialog for sharing. It passes a link or a picture file to the device, which sends it with WeChat or QQ.
#include <string>

#include "engine/core/Object.h"

namespace sprout {

class Share : public Component {
 public:
  // Values of `shareingType`: a link or a picture file is shared.
  static constexpr int Link = 1, LocalPicture = 2;

  Share() = default;
  explicit Share(const char* sheetTemplate) : sheetTemplate(sheetTemplate) {}

  void ShowShareUrlUI(Object* obj, std::string url, std::string title, std::string description,
                      std::string thumbImageUrl);
  // Opens the dialog for sharing a picture file. If the file is still being written, waits for it; see
  // SharedPicture.
  void ShowShareImageUI(Object* obj, std::string url);

  void wxpyBtnClick();
  void wxpyqBtnClick();
  void qqBtnClick();
  void chooseBtnClick();

  // These functions share something without opening the dialog, for screens that have their own buttons for
  // it: with a WeChat friend, in WeChat Moments, or with QQ.
  void wxpyShareBtnClick(int shareingType, std::string shareUrl, std::string shareTitle,
                         std::string shareDescription, std::string shareThumbImageUrl);
  void wxpyqShareBtnClick(int shareingType, std::string shareUrl, std::string shareTitle,
                          std::string shareDescription, std::string shareThumbImageUrl);
  void QQShareBtnClick(int shareingType, std::string shareUrl, std::string shareTitle,
                       std::string shareDescription, std::string shareThumbImageUrl);

 private:
  DESCRIBED;
  void ShowSheet(Object* obj);
  void ShowPreview();

  const char* sheetTemplate = "Prefabs/Share/Share";
  Ref<Object> shareUI;
  std::string shareUrl, shareTitle, shareDescription, shareThumbImageUrl;
  int shareingType = 0;
};

}  // namespace sprout
