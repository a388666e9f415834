/*
 * Holds the constant settings from which HomeScreen takes its page count, recordings, fonts and
 * timing, one set per edition. A screen keeps a reference to its set and reads it as long as it
 * lives. The sets only point to the lists of recordings, so those lists are static and outlive
 * every screen.
 */
#include "startup/home/HomeEdition.h"

namespace sprout {

// FindPages copies the first `pages` entries, so their order must match the pages and the list
// must not be shorter than `pages`. The literacy edition uses four of these six, the knowledge
// edition five and the partner edition all.
static constexpr std::array<std::string_view, 6> Voices{"Main/new_abc", "Main/new_py",  "Main/new_chinese",
                                                        "Main/new_sw",  "Main/new_kvc", "Main/new_song"};
static constexpr std::array<std::string_view, 5> PinyinVoices{
    "Main/spell/new_abc", "Main/spell/new_py", "Main/spell/new_chinese", "Main/spell/new_sw", "Main/new_kvc"};
// Channels run from 0 to 1, so 56 of 255 becomes about 0.22.
static constexpr Color Blue{56 / 255.f, 142 / 255.f, 200 / 255.f, 1},
    Violet{142 / 255.f, 112 / 255.f, 200 / 255.f, 1}, Ink{59 / 255.f, 58 / 255.f, 90 / 255.f, 1};

// The four pages match the four places that HomeScreen.cpp has for the progress dot.
const HomeEdition LiteracyHome{.kind = HomeKind::Literacy,
                               .pages = 4,
                               .hasAll = false,
                               .voices = Voices,
                               .nameSize = 36,
                               .otherSize = 30,
                               .otherColor = Ink,
                               .leaveSeconds = 1.2f,
                               .standsAt = {-2.8f, -2},
                               .arrivalSeconds = 1,
                               .firstArrivalSeconds = 1,
                               .jumpsOnArrival = false,
                               .lockSeconds = 2.5f,
                               .opensAtPage = false,
                               .greetsOnce = false,
                               .tapSeconds = 3,
                               .limitsPlay = false,
                               .keepsScreenAwake = false,
                               .leadsPartnersToBinding = true,
                               .tellsStorePage = false};
// This is constexpr because PartnerHome is computed from it at compile time. AddIsland can append
// further pages to these five, each with its own recording.
constexpr HomeEdition KnowledgeHome{.kind = HomeKind::Knowledge,
                                    .pages = 5,
                                    .hasAll = true,
                                    .voices = Voices,
                                    .nameSize = 34,
                                    .otherSize = 28,
                                    .otherColor = Blue,
                                    .leaveSeconds = 0.8f,
                                    .standsAt = {-2.75f, -2},
                                    .arrivalSeconds = 0.5f,
                                    .firstArrivalSeconds = 0.5f,
                                    .jumpsOnArrival = false,
                                    .lockSeconds = 1.5f,
                                    .opensAtPage = true,
                                    .greetsOnce = true,
                                    .tapSeconds = 3,
                                    .limitsPlay = true,
                                    .keepsScreenAwake = true,
                                    .leadsPartnersToBinding = false,
                                    .tellsStorePage = true};
// Starts as a copy, so a change to KnowledgeHome also applies here unless the field is overwritten
// below. With `hasAll` off, FindPages adds no islands to the six pages.
constexpr HomeEdition PartnerHome = [] {
  HomeEdition home = KnowledgeHome;
  home.kind = HomeKind::Partner;
  home.pages = 6;
  home.hasAll = false;
  home.leadsPartnersToBinding = true;
  return home;
}();
// With `tapSeconds` at 0, the finger plays its tap three times and stays for as long as that
// lasts. The mascot's walk takes 1 second at the first arrival and 0.5 seconds after a page turn.
const HomeEdition PinyinHome{.kind = HomeKind::Pinyin,
                             .pages = 5,
                             .hasAll = true,
                             .voices = PinyinVoices,
                             .nameSize = 38,
                             .otherSize = 30,
                             .otherColor = Violet,
                             .leaveSeconds = 0.8f,
                             .standsAt = {-3.3f, -2},
                             .arrivalSeconds = 0.5f,
                             .firstArrivalSeconds = 1,
                             .jumpsOnArrival = true,
                             .lockSeconds = 1.5f,
                             .opensAtPage = true,
                             .greetsOnce = false,
                             .tapSeconds = 0,
                             .limitsPlay = false,
                             .keepsScreenAwake = false,
                             .leadsPartnersToBinding = false,
                             .tellsStorePage = true};

}  // namespace sprout
