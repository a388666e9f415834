// The agreements of English, as its parents' page shows them.
#include "accounts/consent/ProtocolCenter.h"

namespace sprout {

class EnglishProtocolCenter : public ProtocolCenter {
  std::string_view Folder() const override { return AgreementFolder(AppType::English); }
};

DESCRIBE(EnglishProtocolCenter, Base(ProtocolCenter));

}  // namespace sprout
