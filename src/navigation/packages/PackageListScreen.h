#pragma once
// A screen of cards on pages, each standing for a package.
#include <map>
#include <optional>

#include "engine/sound/AudioSource.h"
#include "navigation/packages/CardGrid.h"
#include "navigation/packages/PackageOpener.h"
#include "platform/PreferenceKeys.h"
#include "ui/Pages.h"

namespace sprout {

// At the first visit a finger points at the first card, and no other one reacts.
struct FirstCardGuide {
  PreferenceKey<int> firstVisitKey;
  const char *maskTemplate, *voice;
  Vec2 maskOffset, fingerOffset;  // from the first card's pivot, in design pixels
};

struct PackageListLook {
  const char* homeScene;
  CardGrid grid;
  std::optional<FirstCardGuide> guide;
};

class PackageListScreen : public PackageOpener {
 public:
  PackageListScreen(const PackageKind& kind, const PackageListLook& look) : PackageOpener(kind), look(look) {}
  void OnClickBack();
  void Start() override;

 protected:
  virtual int CardCount() const = 0;
  virtual void CountVisit() const = 0;
  virtual PackageCard& Fill(Object& card, int index) const = 0;
  virtual bool CheckPermissions(int /*itemId*/) const { return true; }  // says why when it is locked
  virtual void GoBack() const;

 private:
  DESCRIBED;
  void BindingList() override;
  PackageCard* CardOf(int itemId) override;
  void pageChanged(int index) { pageControl->pageChanged(index); }
  void ActionClickItem(int itemId);
  Task FirstTip(Ref<Object> target);
  void EndFirstVisit();

  const PackageListLook& look;
  Ref<Object> scrollContent;
  Ref<Object> guideMask, DrTip;  // of the guide, or a hint in the scene; gone with the first tap
  Ref<PageControl> pageControl;
  Ref<PageView> pageView;
  Ref<AudioSource> audioPlayer;
  std::map<int, Ref<PackageCard>> cards;  // the first one of each item
  int firstVisit = 0;                     // 1 once the guide is over
  bool canTouch = false;
};

}  // namespace sprout
