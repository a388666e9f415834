#pragma once
// The numbers and pictures of the 46 letter cards in the spelling game. "v" stands for ü.
#include <optional>
#include <string>
#include <string_view>

#include "platform/Singleton.h"

namespace sprout {

class AlphabeticList : public Singleton<AlphabeticList> {
 public:
  // clang-format off
  enum Card {
    C_A = 1, C_B, C_C, C_D, C_E, C_F, C_G, C_H, C_I, C_J, C_K, C_L, C_M, C_N, C_O, C_P, C_Q, C_R, C_S, C_T,
    C_U, C_V, C_W, C_X, C_Y, C_Z, C_AI, C_EI, C_UI, C_AO, C_OU, C_IU, C_IE, C_VE, C_ER, C_AN, C_EN, C_IN,
    C_UN, C_ANG, C_ENG, C_ING, C_ONG, C_ZH, C_CH, C_SH
  };
  // clang-format on
  static inline const std::string _imagePath = "Sprites/Spells/";

  // Returns the number of the card with this letter or these letters; for unknown ones the number of "a".
  int changeAlphabeticList(std::string_view value) const;
  // returns the picture of a letter in the answer; only single letters have one
  std::string getImageContentByIndex(int value) const;
  std::string getImageContentByName(std::string_view value) const;
  // Returns the letter's red picture; the red i has no dot.
  std::string getRedImageByName(std::string_view value) const;
  // Returns the path of the picture for the chosen letter card with this number; empty if there is no such
  // card.
  std::optional<std::string> getChooseImageContentByIndex(int value) const;
  std::string getChooseImageContentByName(std::string_view value) const;
};

}  // namespace sprout
