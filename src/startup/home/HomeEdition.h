#pragma once
// `HomeEdition` holds the differences between the home screens of the editions.
#include <array>
#include <span>
#include <string_view>

#include "engine/core/Geometry.h"

namespace sprout {

enum class HomeKind { Literacy, Knowledge, Partner, Pinyin };

struct HomeEdition {
  HomeKind kind;
  int pages;                                 // number of pages in the scene
  bool hasAll;                               // adds the islands that sub-apps define themselves
  std::span<const std::string_view> voices;  // the mascot's voices, one for each page's name

  // The page names below the islands: font size of the current page's name and of the others, and the colour
  // of the others.
  float nameSize, otherSize;
  std::optional<Color> otherColor;

  // The mascot's movements, in world coordinates.
  float leaves;  // seconds for walking out of the screen
  Vec2 standsAt;
  float comes, comesFirst;
  bool turns;  // whether the mascot plays a turning animation when it arrives

  float lock;        // seconds until another press is accepted
  bool opensAtPage;  // shows the last page at once instead of scrolling to it
  bool greetsOnce;   // only the first hint has a voice
  float hint;        // seconds that the pointing finger stays; with 0 it points three times
  bool limitsPlay;   // limits play to 30 minutes until the parents choose a limit
  bool keepsScreenAwake;
  // On partner tablets, a tap on the learner's picture opens the partner's page for binding an account.
  bool leadsPartnersToBinding;
  bool tellsStorePage;  // passes the download address of the literacy application to the store
};

extern const HomeEdition LiteracyHome, KnowledgeHome, PartnerHome, PinyinHome;

}  // namespace sprout
