#pragma once
// Reports errors from the log to the developers. Each error is reported only once until the application is
// closed.
#include "engine/core/Log.h"
#include "engine/core/Object.h"

namespace sprout {

// Sends the error reports. If several of these components exist, only the newest one sends. Nothing is sent
// before the user has accepted the privacy agreement.
class ExceptionBehaviour : public Component {
 public:
  bool IsQuitWhenException = false;
  void Handler(const std::string& logString, const std::string& stackTrace, LogKind type);
  void Awake() override;
  void OnDestroy() override;

 protected:
  virtual void TellRepeat(bool exists) const { LogInfo("exist={}", exists ? "True" : "False"); }
  virtual void Report(const std::string& title, std::string content) const;
};

class ExceptionBehaviourSpell : public ExceptionBehaviour {
 public:
  void Awake() override;

 protected:
  void TellRepeat(bool) const override {}
  void Report(const std::string& title, std::string content) const override;
};

}  // namespace sprout
