#pragma once
// A screen of cards on pages, each standing for a package. At the first visit a finger points at the first
// card, and no other one reacts.
#include <map>

#include "engine/sound/AudioSource.h"
#include "english/packages/PackageOpener.h"
#include "platform/PreferenceKeys.h"
#include "progress/stats/StatsService.h"
#include "ui/Pages.h"

namespace sprout {

// Lengths are design pixels.
struct PackageListLook {
  StatsModule module;
  const char *pageTemplate, *cardTemplate, *maskTemplate;
  int columns;  // of two rows
  float pageTop;
  Vec2 cardSize, firstCard, step;  // the first card's upper left corner from that of its page
  PreferenceKey<int> firstVisitKey;
  Vec2 maskOffset, fingerOffset;  // from the first card's pivot
  const char* guideVoice;
};

class PackageListScreen : public PackageOpener {
 public:
  PackageListScreen(const PackageKind& kind, const PackageListLook& look) : PackageOpener(kind), look(look) {}
  void OnClickBack();
  void Start() override;

 protected:
  virtual int CardCount() const = 0;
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
  Ref<Object> scrollContent, guideMask, DrTip;
  Ref<PageControl> pageControl;
  Ref<PageView> pageView;
  Ref<AudioSource> audioPlayer;
  std::map<int, Ref<PackageCard>> cards;  // the first one of each item
  int firstVisit = 0;                     // 1 once the guide is over
  bool canTouch = false;
};

}  // namespace sprout
