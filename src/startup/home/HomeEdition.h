#pragma once
// `HomeEdition` says how the app centre differs between the editions of the application. There is an edition
// with all sub-apps, and others that are built around one of them.
#include <array>
#include <span>
#include <string_view>

#include "engine/core/Geometry.h"

namespace sprout {

enum class HomeKind { Literacy, Knowledge, Partner, Pinyin };

struct HomeEdition {
  HomeKind kind;
  int pages;    // number of pages that come from the scene file; each page shows one sub-app
  bool hasAll;  // whether the app centre also gets pages for sub-apps that aren't in the scene file
  // Recordings in which the mascot says the names of the pages, in their order.
  std::span<const std::string_view> voices;

  // The font sizes of the names below the pages, for the current page and for the others, and the colour of
  // the other names.
  float nameSize, otherSize;
  std::optional<Color> otherColor;

  // The following fields describe how the mascot walks. Positions are world coordinates.
  float leaveSeconds;  // how long the mascot takes to walk off the screen
  Vec2 standsAt;
  float arrivalSeconds, firstArrivalSeconds;
  bool jumpsOnArrival;

  float lockSeconds;  // how long further taps are ignored after a tap on a button
  // Whether the app centre opens directly on the last page that was used, instead of scrolling to it.
  bool opensAtPage;
  // Whether only the first hint with the pointing finger has a voice; otherwise every hint has one.
  bool greetsOnce;
  float tapSeconds;  // how long the pointing finger taps; 0 means that it taps three times
  bool limitsPlay;   // whether play is limited to 30 minutes as long as parents haven't chosen a limit
  bool keepsScreenAwake;
  // Whether a tap on the learner's profile picture opens the page of the tablet's manufacturer, if the
  // manufacturer has its own accounts. There parents can bind their account.
  bool leadsPartnersToBinding;
  // When the store page of the literacy edition is opened: whether the store also gets the address from which
  // the application can be downloaded.
  bool tellsStorePage;
};

extern const HomeEdition LiteracyHome, KnowledgeHome, PartnerHome, PinyinHome;

}  // namespace sprout
