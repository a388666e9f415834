#pragma once
// The share sheet: hands a link or a picture file to the device, for WeChat or QQ.
#include <string>

#include "engine/core/Object.h"

namespace sprout {

class Share : public Component {
 public:
  static constexpr int Link = 1, LocalPicture = 2;  // the kinds of shareingType

  Share() = default;
  explicit Share(const char* sheetTemplate) : sheetTemplate(sheetTemplate) {}

  void ShowShareUrlUI(Object* obj, std::string url, std::string title, std::string description,
                      std::string thumbImageUrl);
  // The sheet opens when the file is there; see SharedPicture.
  void ShowShareImageUI(Object* obj, std::string url);

  void wxpyBtnClick();
  void wxpyqBtnClick();
  void qqBtnClick();
  void chooseBtnClick();

  // For screens with buttons of their own: to a WeChat friend, to Moments, to QQ.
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
