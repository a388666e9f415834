// The page in the settings of the mathematics sub-app that lists the legal agreements.
#include "accounts/consent/ProtocolCenter.h"

namespace sprout {

class MathProtocolCenter : public ProtocolCenter {
  std::string_view Folder() const override { return AgreementFolder(AppType::Math); }
};

DESCRIBE(MathProtocolCenter, Base(ProtocolCenter));

}  // namespace sprout
