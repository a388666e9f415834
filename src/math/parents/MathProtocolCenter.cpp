// The agreements of mathematics, as its settings show them.
#include "accounts/consent/ProtocolCenter.h"

namespace sprout {

class MathProtocolCenter : public ProtocolCenter {
  std::string_view Folder() const override { return AgreementFolder(AppType::Math); }
};

DESCRIBE(MathProtocolCenter, Base(ProtocolCenter));

}  // namespace sprout
