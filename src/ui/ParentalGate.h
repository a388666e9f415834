#pragma once
// The parental gate asks a question that only adults can answer. It protects things that children must not do
// alone. Each sub-app has its own version in the template of its global user interface, on the child object
// whose name ends with "ParentalgateUI".
#include <string>

#include "engine/core/Frame.h"
#include "engine/core/Object.h"

namespace sprout {

class ParentalGate : public Component {
 public:
  virtual void ShowParentalgate(Action correctAction, Action cancelAction, std::string msg,
                                std::string txt) = 0;
  // Shows the parental gate like ShowParentalgate, but with another spoken prompt.
  virtual void ShowParentalgate2(Action correctAction, Action cancelAction, std::string msg,
                                 std::string txt) {
    ShowParentalgate(std::move(correctAction), std::move(cancelAction), std::move(msg), std::move(txt));
  }
  virtual bool IsShowParentalgate() const = 0;
  virtual void HideParentalgate() {}  // closes the parental gate as its close button does
};

}  // namespace sprout
