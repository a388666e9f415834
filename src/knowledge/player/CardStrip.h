#pragma once
// A menu with the albums or the courses of the knowledge sub-app. Its cards form a carousel. Each card has a
// title, which is a picture and is also spoken. All cards are copies of the first one, "item1".
#include "engine/motion/Animator.h"
#include "knowledge/api/CourseMedia.h"
#include "ui/SceneParts.h"
#include "ui/lists/AutoCenterLayout.h"

namespace sprout::PicbookV2 {

// Plays the animations of the picture on a card.
class AnimationForItem : public Component {
 public:
  // plays the animation `tag`, then calls `endingCall`; calls it at once if there is no such animation
  void Play(const std::string& tag, Action endingCall = {});
  void Stop() { object->Get<Animator>()->SetEnabled(false); }
};

class CardStrip : public Component {
 public:
  struct Card {
    int number;  // the number in the name of the card, such as 7 for "item7"
    std::string name_image, name_mp3;
  };
  SlotList<Picture> titles;
  SlotList<Clip> clips;
  int shownTitle = -1;  // the position of the card whose title was shown last; -1 if none was

  AutoCenterLayout& Layout() const { return *object->Get<AutoCenterLayout>(); }
  int Count() const { return static_cast<int>(cards.size()); }
  Object* Face(int position) const { return Content()->Child(position)->Child("img"); }

  // Shows the cards `wanted` in place of the previous ones, and stops the downloads for those. `click` is
  // called when a card is tapped.
  void SetCards(std::vector<Card> wanted, std::function<void(Object* card)> click);
  // Starts a download. It continues even while the menu is hidden.
  void Download(Task task) { downloads->StartTask(std::move(task)); }
  // Downloads the titles of all cards, beginning with the card at position `first`.
  void RequestTitles(int first);
  // Returns whether the title pictures of all cards have arrived or couldn't be downloaded.
  bool HasTitles() const;
  void ForgetTitles();

  void Open(int centred, const std::string& animation);
  // Plays the animation `tag` on the three cards in the middle, one after another.
  void PlayAnimation(const std::string& tag, int centred);
  void PlayOnSelect(int value);  // highlights the card at position `value` in the menu

 private:
  DESCRIBED;
  void RequestLevelTitle(int position, Action callback = {});
  void RequestLevelTitleClip(int position, Action callback = {});
  Object* Content() const { return object->Get<ScrollView>()->Content(); }
  Ref<ResumableTaskAdaptor> downloads;
  std::vector<Card> cards;
};

int NumberOf(const Object& card);  // returns the number in the name of a card, such as 7 for "item7"

}  // namespace sprout::PicbookV2
