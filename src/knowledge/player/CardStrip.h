#pragma once
// A menu of the course player, for albums and courses alike: cards on a carousel, and for each a title
// picture and a title sound. Its first card, "item1", is the pattern of the others.
#include "knowledge/api/CourseMedia.h"
#include "ui/SceneParts.h"
#include "ui/lists/AutoCenterLayout.h"

namespace sprout::PicbookV2 {

// On a card's picture.
class AnimationForItem : public Component {
 public:
  void Play(const std::string& tag, Action endingCall = {});  // an unknown state ends at once
  void Stop() { object->Get<Animator>()->SetEnabled(false); }
};

class CardStrip : public Component {
 public:
  struct Card {
    int number;  // in its name, after "item"
    std::string name_image, name_mp3;
  };
  SlotList<Picture> titles;
  SlotList<Clip> clips;
  int shownTitle = -1;  // the position whose title was shown last

  AutoCenterLayout& Layout() const { return *object->Get<AutoCenterLayout>(); }
  int Count() const { return static_cast<int>(cards.size()); }
  Object* Face(int position) const { return Content()->Child(position)->Child("img"); }

  // Makes or removes cards until there are these, and ends the downloads for the former ones.
  void SetCards(std::vector<Card> wanted, std::function<void(Object* card)> click);
  void Download(Task task) { downloads->StartTask(std::move(task)); }  // goes on while the strip is hidden
  void RequestTitles(int first);                                       // that of one card, then all others
  bool HasTitles() const;  // none of the pictures is worth waiting for any more
  void ForgetTitles();

  void Open(int centred, const std::string& animation);
  void PlayAnimation(const std::string& tag, int centred);  // the three in the middle one after the other
  void PlayOnSelect(int value);                             // the highlight

 private:
  DESCRIBED;
  void RequestLevelTitle(int position, Action callback = {});
  void RequestLevelTitleClip(int position, Action callback = {});
  Object* Content() const { return object->Get<ScrollView>()->Content(); }
  Ref<ResumableTaskAdaptor> downloads;
  std::vector<Card> cards;
};

int NumberOf(const Object& card);  // 7 for "item7"

}  // namespace sprout::PicbookV2
