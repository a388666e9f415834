#pragma once
// A screen that shows downloadable activities, such as songs or tests. Each activity has a card, and the
// cards are on pages that lie side by side.
#include <map>
#include <optional>

#include "engine/sound/AudioSource.h"
#include "navigation/packages/CardGrid.h"
#include "navigation/packages/FirstVisitGuide.h"
#include "navigation/packages/PackageOpener.h"
#include "ui/Pages.h"

namespace sprout {

struct PackageListLook {
  AppType app;  // the sub-app whose home screen the back button opens
  CardGrid grid;
  std::optional<FirstCardGuide> guide;
};

class PackageListScreen : public PackageOpener, public FirstVisitGuide {
 public:
  PackageListScreen(const PackageKind& kind, const PackageListLook& look) : PackageOpener(kind), look(look) {}
  void OnClickBack();
  void Start() override;

 protected:
  virtual int CardCount() const = 0;
  virtual void CountVisit() const = 0;
  virtual PackageCard& Fill(Object& card, int index) const = 0;
  // Returns true if the child may open the item. Otherwise the child hears or reads why not.
  virtual bool CheckPermissions(int /*itemId*/) const { return true; }
  virtual void GoBack() const;

 private:
  DESCRIBED;
  void BindingList() override;
  PackageCard* CardOf(int itemId) override;
  void pageChanged(int index) { pageControl->pageChanged(index); }
  void ActionClickItem(int itemId);
  void SetScrolling(bool enabled) override { pageView->object->Get<ScrollView>()->SetEnabled(enabled); }

  const PackageListLook& look;
  Ref<Object> scrollContent;
  Ref<PageControl> pageControl;
  Ref<PageView> pageView;
  Ref<AudioSource> audioPlayer;
  // The card of each item; if an item has several cards, it is the first one.
  std::map<int, Ref<PackageCard>> cards;
};

}  // namespace sprout
