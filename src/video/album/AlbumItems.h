#pragma once
// An item in the lists of the literacy album of poems: the tab of a category or the row of a video.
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
  Vec2 orVect;  // the position that the title has in the template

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
