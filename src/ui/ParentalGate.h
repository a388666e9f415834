#pragma once
// Asks for a grown-up before something that children shall not do alone. The gates of the applications derive
// from it; the template of the global user interface holds one on a child whose name ends with
// "ParentalgateUI".
#include <string>

#include "engine/core/Frame.h"
#include "engine/core/Object.h"

namespace sprout {

class ParentalGate : public Component {
 public:
  virtual void ShowParentalgate(Action correctAction, Action cancelAction, std::string msg,
                                std::string txt) = 0;
  // With another voice.
  virtual void ShowParentalgate2(Action correctAction, Action cancelAction, std::string msg,
                                 std::string txt) {
    ShowParentalgate(std::move(correctAction), std::move(cancelAction), std::move(msg), std::move(txt));
  }
  virtual bool IsShowParentalgate() const = 0;
  virtual void HideParentalgate() {}  // as its close button does
};

}  // namespace sprout
