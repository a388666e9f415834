#pragma once
// The items of the literacy album: a tab for each category, a row for each video.
#include "engine/text/Text.h"
#include "engine/ui/Image.h"

namespace sprout {

class AlbumItem : public Component {
 public:
  void Show(const std::string& name, const std::string& pictureUrl, Action choose);
  virtual void ChangeIsSelect(bool isSelect) = 0;
  void ButtonClick();

 protected:
  DESCRIBED;
  Ref<Image> icon, bg;
  Ref<Text> title;
  Vec2 orVect;  // the title's position in the template

 private:
  Action ActionChoose;
};

class TopVItem : public AlbumItem {
 public:
  void ChangeIsSelect(bool isSelect) override;
};

class RightVitem : public AlbumItem {
 public:
  void ChangeIsSelect(bool isSelect) override;

 private:
  DESCRIBED;
  Ref<Object> playImg;
};

}  // namespace sprout
