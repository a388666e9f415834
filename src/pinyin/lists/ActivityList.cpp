// The pinyin sub-app's lists of writing, reading aloud, spelling and tests. Each page has three cards.
#include "pinyin/lists/ActivityCard.h"
#include "pinyin/ui/GameManagerSpell.h"
#include "pinyin/ui/PageViewSpell.h"

namespace sprout {
namespace {

constexpr int CardsOnPage = 3;

// The positions of the cards on a page, in design pixels from the page's upper left corner.
struct Places {
  std::array<float, CardsOnPage> lefts;
  float top;
  Vec2 size;
  float scale = 1;
};
// The three columns have their centres at 270, 720 and 1170, and half the card's width is taken
// off each. A width of 335 gives left edges of 102.5, 552.5 and 1002.5, so cards of different
// widths stay centred in the same columns.
constexpr Places AroundPadColumns(float width) {
  return {{270 - width / 2, 720 - width / 2, 1170 - width / 2}, 10, {width, 483}};
}

struct ListProfile {
  LevelResTypeSpell type;
  const char* card;  // the name of the template from which the cards are made; the cards get the same name
  Places phone, pad;
};
// Spelling has its own pad positions, 444 pixels apart instead of 450, and is the only list that
// scales its phone cards.
constexpr ListProfile Writing{
    LevelResTypeSpell::Write, "writeItem", {{23, 343, 663}, 45, {300, 330}}, AroundPadColumns(335)},
    Reading{LevelResTypeSpell::Read, "readItem", {{23, 343, 663}, 45, {280, 330}}, AroundPadColumns(337)},
    Spelling{LevelResTypeSpell::Spell,
             "spellItem",
             {{35, 374, 713}, 0, {304, 457}, 0.9f},
             {{109, 553, 997}, 0, {335, 503}}},
    Tests{LevelResTypeSpell::Exam, "examItem", {{23, 343, 663}, 45, {280, 380}}, AroundPadColumns(365)};

// Each pair has the number of a test and the number of the template from which its card is made.
constexpr std::pair<int, int> OwnTestCards[] = {{6, 5}, {7, 2}, {9, 9}, {13, 3}, {14, 4}, {15, 4}};

}  // namespace

// Builds its pages once, in Start. A subclass chooses the profile, which is held by reference and
// so must outlive the list, as the constants above do.
class ActivityList : public Component {
 public:
  void Start() override;
  void pageChanged(int index);
  void OnClickBack() { ApplicationUtilSpell::GoMainScene(false); }

 protected:
  explicit ActivityList(const ListProfile& profile) : profile(profile) {}

 private:
  DESCRIBED;
  void buildUI();
  std::string TemplateOf(int index) const;

  const ListProfile& profile;
  Ref<Object> scrollContent, btnLeft, btnRight;
  Ref<PageViewSpell> pageView;
  Ref<PageControlSpell> pageControl;
  bool isPad = false;
  int totalPage = 1;
};

// buildUI must come first, because it computes the totalPage that BindingPage and pageChanged use.
// The last call sets the arrows for the first page without waiting for the child to turn one.
void ActivityList::Start() {
  buildUI();
  pageView->OnPageChanged = [this](int index) { pageChanged(index); };
  pageView->BindingData();
  pageControl->BindingPage(totalPage);
  pageChanged(0);
}

void ActivityList::buildUI() {
  const int totalNum = static_cast<int>(ActivityKind::Of(profile.type)->Table().lessons.size());
  const Places& places = isPad ? profile.pad : profile.phone;
  const Vec2 pageSize = pageView->object->Size();
  // Rounds up, so that a partly filled last page counts: 13 cards give (13 + 2) / 3 = 5 pages, the
  // last with a single card.
  totalPage = (totalNum + CardsOnPage - 1) / CardsOnPage;
  scrollContent->SetWidth(pageSize.x * totalPage);
  Object* pageItem = nullptr;
  // Pages and columns are worked out from 0, but names, templates and SetItemValue count from 1.
  // For i = 4 the card is number 5, in the middle column of "page2".
  for (int i = 0; i < totalNum; ++i) {
    // True for i = 0 as well, so pageItem is set before the first card needs it.
    if (i % CardsOnPage == 0) {
      pageItem = Object::Create(fmt::format("page{}", i / CardsOnPage + 1), scrollContent);
      pageItem->SetInset(Edge::Left, pageSize.x * (i / CardsOnPage), pageSize.x);
      pageItem->SetInset(Edge::Top, 0, pageSize.y);
    }
    Object* card = Create(TemplateOf(i + 1), pageItem);
    card->SetName(fmt::format("{}{}", profile.card, i + 1));
    card->SetInset(Edge::Left, places.lefts[i % CardsOnPage], places.size.x);
    card->SetInset(Edge::Top, places.top, places.size.y);
    card->SetLocalScale(places.scale);
    card->Get<ActivityCard>()->SetItemValue(i + 1);
  }
}

std::string ActivityList::TemplateOf(int index) const {
  if (isPad) return fmt::format("Prefabs/Pad/{}Pad", profile.card);
  // The list's type must be checked along with the number, since the other lists also have a card
  // 6 or 7.
  for (auto [test, number] : OwnTestCards)
    if (profile.type == LevelResTypeSpell::Exam && test == index)
      return fmt::format("Prefabs/{}{}", profile.card, number);
  return fmt::format("Prefabs/{}", profile.card);
}

// `index` counts from 0. With 5 pages, index 4 hides the right arrow; with a single page both
// arrows are hidden.
void ActivityList::pageChanged(int index) {
  pageControl->pageChanged(index);
  btnLeft->SetActive(index > 0);
  btnRight->SetActive(index < totalPage - 1);
}

struct ListWriteUI : ActivityList {
  ListWriteUI() : ActivityList(Writing) {}
  void OnClickVideo() {
    // Tells the video scene what to show, so it must be set before that scene is loaded.
    ApplicationUtilSpell::singleVideoType = ApplicationUtilSpell::Write;
    AndroidHelper::LoadSceneSpell("SingleVideoScene", false);
  }
};
struct ListReadUI : ActivityList {
  ListReadUI() : ActivityList(Reading) {}
};
struct ListSpellUI : ActivityList {
  ListSpellUI() : ActivityList(Spelling) {}
};
struct ListExamUI : ActivityList {
  ListExamUI() : ActivityList(Tests) {}
};

DESCRIBE(ActivityList, Field(scrollContent), Field(btnLeft), Field(btnRight), Field(pageView),
         Field(pageControl), Field(isPad), Method(OnClickBack));
DESCRIBE(ListWriteUI, Base(ActivityList), Method(OnClickVideo));
DESCRIBE(ListReadUI, Base(ActivityList));
DESCRIBE(ListSpellUI, Base(ActivityList));
DESCRIBE(ListExamUI, Base(ActivityList));

}  // namespace sprout
