/*
 * Fills a carousel with cards, fetches their titles and animates them. SetCards comes first,
 * because the other methods take the number of cards and the addresses from the list it stores.
 * RequestTitles then fills `titles` and `clips`, and Open places the carousel and starts the
 * animation that makes the cards visible. Titles are kept by position and not by card number, so
 * ForgetTitles is needed before the positions stand for other cards.
 */
#include "knowledge/player/CardStrip.h"

#include "resources/kit/CGObject.h"
#include "ui/ByShape.h"
#include "ui/animation/AnimatorLite.h"

namespace sprout {
namespace PicbookV2 {

// The name must have digits after the prefix, as SetCards gives it: "item12" becomes "12" and then
// 12.
int NumberOf(const Object& card) { return std::stoi(card.Name().substr(std::strlen("item"))); }

// Switches the animator on first, since Stop leaves it disabled.
void AnimationForItem::Play(const std::string& tag, Action endingCall) {
  auto* animator = object->Get<Animator>();
  animator->SetEnabled(true);
  animator->Play(tag);
  if (endingCall) After(animator->LengthOf(tag), std::move(endingCall), this);
}

// Reuses the existing cards and only adds or removes the difference: with 5 present and 8 wanted,
// it makes 3 copies. One card stays even for an empty list, because the next call needs it as the
// template. Downloads stop first, since their callbacks may point to cards that are removed here.
void CardStrip::SetCards(std::vector<Card> wanted, std::function<void(Object*)> click) {
  downloads->StopTasks();
  cards = std::move(wanted);
  Object* content = Content();
  while (content->ChildCount() < Count()) Clone(content->Child(0), content);
  while (content->ChildCount() > std::max(Count(), 1)) Destroy(content->Children().back());
  for (int i = 0; i < Count(); ++i) {
    Object* card = content->Child(i);
    card->SetName(fmt::format("item{}", cards[i].number));
    Face(i)->groupAlpha = 0;  // hides the card until its animation starts
    Face(i)->Get<Button>()->click.Set([click, card] { click(card); });
  }
}

void CardStrip::RequestLevelTitle(int position, Action callback) {
  if (!titles.At(position)) LogInfo("address: {}", cards[position].name_image);
  Download(titles.Fetch(position, cards[position].name_image, {}, std::move(callback)));
}

void CardStrip::RequestLevelTitleClip(int position, Action callback) {
  if (!clips.At(position)) LogInfo("address: {}", cards[position].name_mp3);
  Download(clips.Fetch(position, cards[position].name_mp3, {}, std::move(callback)));
}

// Gives the card `first` a head start. With 4 cards and `first` 2, picture 2 is requested alone;
// then clip 2 and pictures 0, 1 and 3; and after clip 2, clips 0, 1 and 3.
void CardStrip::RequestTitles(int first) {
  RequestLevelTitle(first, [this, first] {
    RequestLevelTitleClip(first, [this, first] {
      for (int i = 0; i < Count(); ++i)
        if (i != first) RequestLevelTitleClip(i);
    });
    for (int i = 0; i < Count(); ++i)
      if (i != first) RequestLevelTitle(i);
  });
}

// Spoken titles don't count here, so a menu can be ready before they arrive. An empty menu is
// ready at once.
bool CardStrip::HasTitles() const {
  for (int i = 0; i < Count(); ++i)
    if (!titles.IsSettled(i)) return false;
  return true;
}

void CardStrip::ForgetTitles() {
  titles = {};
  clips = {};
}

// Opens the menu with the card `centred` in the middle. Before, sets the menu's width to that of the screen,
// which the carousel needs to place its cards.
void CardStrip::Open(int centred, const std::string& animation) {
  object->SetWidth(Ref(Canvas::Of(*object))->design->y * MainCameraAspect());
  Layout().RunWork();
  Layout().SetIndex(centred);
  // Makes PlayTitleAnimation show the title again, even if the same card is centred as before.
  shownTitle = -1;
  PlayAnimation(animation, centred);
}

// Each card plays the animation, as SetCards has hidden them all. Only the start differs: around
// `centred` 4, cards 3, 4 and 5 start after 0.1, 0.2 and 0.3 seconds, and the others after 0.1.
void CardStrip::PlayAnimation(const std::string& tag, int centred) {
  int counter = 0;
  for (int i = 0; i < Count(); ++i) {
    auto* card = Face(i)->Get<AnimationForItem>();
    const int turn = std::abs(i - centred) <= 1 ? ++counter : 1;
    After(turn * 0.1, [card, tag] { card->Play(tag); }, card);
  }
}

// A position outside the list, such as -1, removes the highlight from all cards.
void CardStrip::PlayOnSelect(int value) {
  for (int i = 0; i < Count(); ++i) {
    Object* highlight = Face(i)->Child("on_select");
    highlight->SetActive(i == value);
    if (i == value) highlight->Get<AnimatorLite>()->Play("idle");
  }
}

}  // namespace PicbookV2

using PicbookV2::AnimationForItem, PicbookV2::CardStrip;
DESCRIBE(AnimationForItem, Method(Stop));
DESCRIBE(CardStrip, Field(downloads), Field(shownTitle));

}  // namespace sprout
