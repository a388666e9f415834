#include "engine/text/Text.h"
#include "english/lists/EnglishPages.h"
#include "ui/Pages.h"
#include "ui/lists/PooledGrid.h"

namespace sprout {

// The scene "ListsScene", in which developers can try lists. It shows a list with a thousand rows and
// highlights the tapped one.
class ListsDemo : public Component {
 public:
  Ref<UIVertical> list;
  Ref<Text> chosen;
  Ref<EnglishPageScrollView> pages;
  Ref<PageControl> dots;
  void Start() override {
    pages->Init();
    pages->action = [this](int page) { dots->pageChanged(page); };
    dots->BindingPage(3);
    list->Init(560, 104, 1, 5);
    list->InitList(
        1000, [this](std::string text, int) { chosen->text = text; },
        [](Object* row, int index) {
          row->FindBelow("Text")->Get<Text>()->text = fmt::format("第 {} 关", index + 1);
        });
  }
};
DESCRIBE(ListsDemo, Field(list), Field(chosen), Field(pages), Field(dots));

}  // namespace sprout
