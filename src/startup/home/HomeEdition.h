#pragma once
// By what the home screens of the editions differ.
#include <array>
#include <span>
#include <string_view>

#include "engine/core/Geometry.h"

namespace sprout {

enum class HomeKind { Literacy, Knowledge, Partner, Pinyin };

struct HomeEdition {
  HomeKind kind;
  int pages;                                 // in its scene
  bool hasAll;                               // also the islands that sub-apps bring along
  std::span<const std::string_view> voices;  // the mascot names each page

  // Names of the pages below the islands: their sizes, and the colour of those that are not the present one.
  float nameSize, otherSize;
  std::optional<Color> otherColor;

  // The mascot's ways, in the world.
  float leaves;  // seconds
  Vec2 standsAt;
  float comes, comesFirst;
  bool turns;  // comes with a turn of its own

  float lock;        // seconds until the next press counts
  bool opensAtPage;  // without gliding there
  bool greetsOnce;   // later hints are silent
  float hint;        // seconds that the finger stays; 0: as long as it points three times
  bool limitsPlay;   // to half an hour, unless the parents have chosen
  bool keepsScreenAwake;
  bool leadsPartnersToBinding;  // a tap on the learner's picture opens the partner's own page
  bool tellsStorePage;          // where the literacy application can be fetched
};

extern const HomeEdition LiteracyHome, KnowledgeHome, PartnerHome, PinyinHome;

}  // namespace sprout
