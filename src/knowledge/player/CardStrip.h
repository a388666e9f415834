#pragma once
// A menu of albums or courses in the knowledge sub-app. Its cards form a carousel, and each has a title
// picture and a spoken title. All cards are copies of the first one, "item1".
#include "knowledge/api/CourseMedia.h"
#include "ui/SceneParts.h"
#include "ui/lists/AutoCenterLayout.h"

namespace sprout::PicbookV2 {

// Plays the animations of a card's picture.
class AnimationForItem : public Component {
 public:
  // if there is no such animation, calls `endingCall` at once
  void Play(const std::string& tag, Action endingCall = {});
  void Stop() { object->Get<Animator>()->SetEnabled(false); }
};

class CardStrip : public Component {
 public:
  struct Card {
    int number;  // the number in the card's name, after "item"
    std::string name_image, name_mp3;
  };
  SlotList<Picture> titles;
  SlotList<Clip> clips;
  int shownTitle = -1;  // the position of the card whose title was shown last

  AutoCenterLayout& Layout() const { return *object->Get<AutoCenterLayout>(); }
  int Count() const { return static_cast<int>(cards.size()); }
  Object* Face(int position) const { return Content()->Child(position)->Child("img"); }

  // Creates or removes cards to match `wanted`, and stops the previous cards' downloads.
  void SetCards(std::vector<Card> wanted, std::function<void(Object* card)> click);
  // the download continues while the menu is hidden
  void Download(Task task) { downloads->StartTask(std::move(task)); }
  void RequestTitles(int first);  // downloads the title of card `first`, then all others
  bool HasTitles() const;         // whether all title pictures have arrived or were missed
  void ForgetTitles();

  void Open(int centred, const std::string& animation);
  // animates the three cards in the middle one after another
  void PlayAnimation(const std::string& tag, int centred);
  void PlayOnSelect(int value);  // highlights the card at position `value`

 private:
  DESCRIBED;
  void RequestLevelTitle(int position, Action callback = {});
  void RequestLevelTitleClip(int position, Action callback = {});
  Object* Content() const { return object->Get<ScrollView>()->Content(); }
  Ref<ResumableTaskAdaptor> downloads;
  std::vector<Card> cards;
};

int NumberOf(const Object& card);  // the number in the card's name, such as 7 for "item7"

}  // namespace sprout::PicbookV2
